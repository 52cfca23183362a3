import { sparkle } from '../../src/icons/shapes';
import { document, ellipse, fill, group, keys, linear, out, path, shadedStroke, shapes, smooth, stroke, trim, type Layer } from './lottie';

/**
 * What shows while the app starts: a ring, and a light that runs round its band and flashes in the stone. It ends as it
 * began, so it may last as long as it has to.
 */

const LOOP = 132;
const middle = [207, 424] as const;
const radius = 70;
const band = ellipse([0, 0], [2 * radius, 2 * radius]);

const facets = [
  ['M-24-30H0L-20-4Z', '#FFEDF1'],
  ['M24-30H0L20-4Z', '#FFD0DA'],
  ['M-24-30L-46-4H-20Z', '#FFB8C8'],
  ['M24-30L46-4H20Z', '#F78FA6'],
  ['M0-30L-20-4H20Z', '#FFFFFF'],
  ['M-46-4H-20L0 42Z', '#F78FA6'],
  ['M46-4H20L0 42Z', '#E9718B'],
  ['M-20-4H20L0 42Z', '#FFC2CF'],
];

const name = [
  'M0 26V0H10A9.6 7.3 0 0 1 10 14.6H0M9 14.6L20 26',
  'M31 0V16A10 10 0 0 0 51 16V0',
  'M62 0L72 26 82 0',
  'M93 10A10 10 0 0 1 113 10V16A10 10 0 0 1 93 16Z',
];

const light = (length: number, width: number, opacity: number) =>
  group([band, trim(0, length, keys([0, 180 - 1.8 * length, linear], [LOOP, 540 - 1.8 * length])), stroke('#FFFFFF', width, { opacity })]);

/** The light reaches the stone when half of the loop is over. */
const flash = LOOP / 2;

const glint = (from: number, at: readonly [number, number], size: number, colour: string): Layer =>
  shapes([group([path(sparkle([0, 0], size)), fill(colour)])], {
    position: at,
    scale: keys([from, [0, 0], out], [from + 16, [100, 100], smooth], [from + 40, [0, 0]]),
    rotation: keys([from, -35, out], [from + 40, 20]),
  });

export const loader = document({ name: 'loader', size: [414, 861], to: LOOP }, [
  glint(flash - 4, [254, 300], 18, '#FF3F6C'),
  glint(flash + 4, [158, 318], 11, '#F3BF6B'),
  glint(flash + 12, [272, 336], 8, '#E9718B'),
  shapes(
    facets.map(([d, colour]) => group([path(d), fill(colour)])),
    {
      anchor: [0, 42],
      position: [middle[0], middle[1] - radius + 8],
      scale: keys([flash - 10, [100, 100], out], [flash + 6, [110, 110], smooth], [flash + 34, [100, 100]]),
    },
  ),
  shapes([light(5, 4, 80), light(10, 4, 40), light(16, 4, 30)], { position: middle }),
  shapes(
    [
      group([
        band,
        shadedStroke(
          13,
          'linear',
          [-radius, -radius],
          [radius, radius],
          [
            [0, '#F9B4C2'],
            [0.5, '#E9718B'],
            [1, '#FF3F6C'],
          ],
        ),
      ]),
    ],
    { position: middle },
  ),
  shapes([group([path(name.join('')), stroke('#1E1F20', 3)])], { position: [middle[0] - 56.5, middle[1] + 112] }),
]);
