/*
 * Draws the icons of the reels screens: a sheet handle, a heart, jewellery categories, a ribbon
 * and a rating pill. The jewellery outlines are put together as path data first and then stroked
 * by a single line call in one grey. Text in the ribbon and the pill is drawn as strokes, not set
 * in a font.
 */
import { lettering } from '../lettering';
import { box, circle, heart, line, sharpLine, solid, star } from '../shapes';
import { always, ownSize, scaled } from './boxes';
import { featureIcon } from './featureIcon';
import { INK } from './motifs';

const GREY = '#6C6C6C';
/**
 * One box for the three category icons, although their drawings measure 24 by 29, 31 by 32 and 21
 * by 29.
 */
const categoryBox = always({ width: 22, height: 27 });

export const SheetHandleIcon = featureIcon({
  box: scaled,
  picture: { width: 40, height: 4, body: box([0, 0, 40, 4, 2], '#787979') },
});

export const FilledHeartIcon = featureIcon({
  box: scaled,
  picture: { width: 24, height: 22, body: line(heart(2, 1.7, 20), 2, '#FF8EA7', 'fill="#FF8EA7"') },
});

/**
 * Returns path data for an earring hanging at x, with y as its top: hook, bead, then a large drop
 * with a small one inside. The caller strokes it.
 */
const earring = (x: number, y: number) => {
  // Draws from the tip down the right side, round a half circle of radius wide and back up the
  // left. Its height is 0.68 * deep + wide, so 3.6 and 10.3 give about 10.6. Neither may be
  // negative, since minus signs are written directly before them and "--" would break the path.
  const drop = (top: number, wide: number, deep: number) =>
    `M${x} ${top}c${0.35 * wide} ${0.3 * deep} ${wide} ${0.42 * deep} ${wide} ${0.68 * deep}a${wide} ${wide} 0 0 1-${2 * wide} 0c0-${0.26 * deep} ${0.65 * wide}-${0.38 * deep} ${wide}-${0.68 * deep}Z`;
  return `M${x - 3.2} ${y + 5.5}V${y + 2.7}a1.9 1.9 0 0 1 3.8 0q0 2.1-.6 3.2${circle([x, y + 7.1], 1.1)}${drop(y + 8.2, 3.6, 10.3)}${drop(y + 12, 1.5, 4.4)}`;
};

export const EarringsIcon = featureIcon({
  box: categoryBox,
  picture: { width: 24, height: 29, body: line(earring(6.5, 1), 1, GREY) + line(earring(18, 8), 1, GREY) },
});

/**
 * The heart hangs centred under the bead: 10.7 + 9.6 / 2 = 15.5, the bead's x.
 */
export const NecklaceIcon = featureIcon({
  box: categoryBox,
  picture: {
    width: 31,
    height: 32,
    body: line(`M2.5 1.5c0 9.5 5 15.3 13 15.3s13-5.8 13-15.3${circle([15.5, 18.3], 1.5)}${heart(10.7, 19.9, 9.6)}`, 1.2, GREY),
  },
});

export const RingIcon = featureIcon({
  box: categoryBox,
  picture: {
    width: 21,
    height: 29,
    body: line(
      `${circle([10.5, 19.5], 8)}${circle([10.5, 19.5], 6)}M6.9 5.8h7.2l2.1 2.7-5.7 5.3-5.7-5.3ZM4.8 8.5h11.4M8.5 8.5l2 5.3 2-5.3M10.5 1v2M5.2 2l1.1 1.7M15.8 2l-1.1 1.7`,
      1,
      GREY,
    ),
  },
});

export const BestsellerRibbonIcon = featureIcon({
  box: ownSize,
  picture: {
    width: 77,
    height: 18,
    body:
      solid('M0 .5h76.5l-5.5 8.5 5.5 8.5H0Z', '#FA4169') +
      lettering({ text: 'Bestseller', left: 8, right: 59, baseline: 12.8, height: 8, weight: 1.1, colour: 'white' }),
  },
});

/**
 * The figures are fixed strokes in the path, so the pill doesn't follow real ratings. Strokes of
 * length .01 serve as decimal points.
 */
export const SampleRatingPillIcon = featureIcon({
  box: ownSize,
  picture: {
    width: 71,
    height: 16,
    body:
      solid('M0 0h69a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2H0Z', '#ECECEC', 'fill-opacity="0.9"') +
      line(
        'M10 11.6V4.4l-3.8 5h5M13.3 11.5v.01M17.8 4.4a1.7 1.7 0 1 1 0 3.4 1.7 1.7 0 0 1 0-3.4ZM17.8 7.8a1.9 1.9 0 1 1 0 3.8 1.9 1.9 0 0 1 0-3.8ZM46.2 5.6l1.7-1.2v7.2M50.9 11.5v.01M53.2 4.4h3.9l-2.4 7.2M61.2 4.4v7.2M64.5 7l-3.3 2.7M62.4 8.8l2.3 2.8',
        1.1,
        INK,
      ) +
      solid(star([27.3, 8.3], 4.3, 1.9), INK) +
      sharpLine('M37.5 3.5v9', 0.6, INK),
  },
});
