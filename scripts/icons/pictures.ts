/**
 * Paints the pictures that the feature icons hold as pixels.
 * Run it after a change of the art: npx tsx scripts/icons/pictures.ts
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Picture } from '../../src/icons/picture';
import { box, circle, disc, glow, gradient, line, moved, ring, sharpLine, solid } from '../../src/icons/shapes';
import { dataAddress, withPainter } from '../painter';

/**
 * Starts from this file's folder, so the script can be run from anywhere.
 */
const src = (...names: string[]) => join(__dirname, '../../src', ...names);

/**
 * Four arcs of one circle of radius 80 about (120, 120), each beginning where the one before ends.
 * The last goes on from (200, 120) to the left as the bar of the G.
 */
const googlePay: Picture = {
  width: 240,
  height: 240,
  body: [
    sharpLine('M184.5 73.5A80 80 0 0 0 50.7 80', 36, '#EA4335'),
    sharpLine('M50.7 80A80 80 0 0 0 50.7 160', 36, '#FBBC04'),
    sharpLine('M50.7 160A80 80 0 0 0 171.4 181.3', 36, '#34A853'),
    sharpLine('M171.4 181.3A80 80 0 0 0 200 120H122', 36, '#4285F4'),
  ].join(''),
};

/**
 * The disc finds its gradient by the id 'metal', so both names have to change together. The rim is
 * 2 wide about a radius of 44 and so ends at 45, flush with the disc.
 */
const roseGold: Picture = {
  width: 96,
  height: 96,
  body:
    gradient(
      'metal',
      [16, 8],
      [80, 88],
      [
        [0, '#FBE0D3'],
        [0.45, '#E8AE9B'],
        [1, '#B76E79'],
      ],
    ) +
    disc([48, 48], 45, 'url(#metal)') +
    ring([48, 48], 44, 2, '#B76E79') +
    line('M24 42A27 27 0 0 1 42 24', 6, 'white', 'stroke-opacity="0.7"'),
};

/**
 * The facets about the point (0, 0), 92 wide and 72 high. The first shape is the whole outline and
 * lies under the others, so no background shows through at their seams.
 */
const stone = [
  solid('M-24-30H24L46-4 0 42-46-4Z', '#CFEBFF'),
  solid('M-24-30H0L-20-4Z', '#F2FAFF'),
  solid('M24-30H0L20-4Z', '#E0F3FF'),
  solid('M-24-30L-46-4H-20Z', '#A9DBFF'),
  solid('M24-30L46-4H20Z', '#8FD0FA'),
  solid('M0-30L-20-4H20Z', '#FFFFFF'),
  solid('M-46-4H-20L0 42Z', '#8FD0FA'),
  solid('M46-4H20L0 42Z', '#6FB4F2'),
  solid('M-20-4H20L0 42Z', '#BDE4FF'),
].join('');

/**
 * The stone comes last because it covers the band: its tip lies at 186 + 42 × 1.25 = 238.5, while
 * the band's top reaches from 217 to 237.
 */
const solitaire: Picture = {
  width: 500,
  height: 500,
  body:
    solid(circle([250, 305], 88) + circle([250, 305], 68), '#F3B94D') +
    solid(circle([250, 305], 76) + circle([250, 305], 68), '#D9942B') +
    moved('translate(250 186) scale(1.25)', stone),
};

/**
 * The shadow is a circle of radius 1 stretched to 330 by 52, so it spans 760 to 864 in height. The
 * jewel at double size ends at 2 × 393 − 48 = 738, just above it.
 */
const product: Picture = {
  width: 1024,
  height: 1024,
  body: [
    glow('light', [430, 380], 800, [
      [0, '#FFF8F8'],
      [0.6, '#FBDDE2'],
      [1, '#EFB6C1'],
    ]),
    glow('shade', [0, 0], 1, [
      [0, '#B56B7A', 0.55],
      [1, '#B56B7A', 0],
    ]),
    box([0, 0, 1024, 1024], 'url(#light)'),
    moved('translate(530 812) scale(330 52)', '<circle r="1" fill="url(#shade)"/>'),
    moved('translate(12 -48) scale(2)', solitaire.body),
  ].join(''),
};

void withPainter(async ({ soft }) => {
  writeFileSync(src('assets', 'gpay-icon.png'), await soft(googlePay, 'image/png'));
  writeFileSync(src('assets', 'rose_gold.png'), await soft(roseGold, 'image/png'));
  // The background fills this picture, so it can be a JPEG; the jewel has a transparent ground and
  // needs a PNG.
  const photo = await soft(product, 'image/jpeg', 0.5);
  const jewel = await soft(solitaire, 'image/png');
  const lines = [
    '// Made by scripts/icons/pictures.ts, which holds the art.',
    `export const productPhoto =\n  '${dataAddress('image/jpeg', photo)}';`,
    `export const jewel =\n  '${dataAddress('image/png', jewel)}';`,
  ];
  // The whole file is replaced at each run, so a change made there by hand is lost.
  writeFileSync(src('icons', 'features', 'embedded.ts'), `${lines.join('\n')}\n`);
  console.log('photo', photo.length, 'jewel', jewel.length, 'bytes');
});
