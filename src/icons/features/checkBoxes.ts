/*
 * Draws the two states of a check box, with other pictures for the flags `isNew` and `isLoyalty`.
 */
import { box, frame, gradient, line, solid } from '../shapes';
import { scaled } from './boxes';
import { featureIcon } from './featureIcon';
import { INK } from './motifs';

/**
 * With half the frame's stroke added, the square reaches from about 0.39 to 14.61, inside the
 * picture of 15.
 */
const softSquare = [0.799, 0.799, 13.403, 13.403, 4.54068] as const;
/**
 * Has to be part of any body that paints with `url(#pink)`.
 */
const pink = (from: string, to: string) =>
  gradient(
    'pink',
    [7.5, 0.8],
    [7.5, 14.2],
    [
      [0, from],
      [1, to],
    ],
  );

/**
 * `isNew` stands first and so wins if both flags are set. The looks name their own colours, so
 * `fill` recolours just the plain box.
 */
export const CheckedBoxIcon = featureIcon({
  box: scaled,
  tint: 'fill',
  ink: INK,
  picture: { width: 24, height: 24, body: box([2, 2, 20, 20, 3]) + line('M7 12.4l3.4 3.4L17 9', 2, 'white') },
  looks: {
    isNew: {
      width: 15,
      height: 15,
      body:
        pink('#F4A6B7', '#E9718B') +
        box(softSquare, 'url(#pink)') +
        frame(softSquare, 0.825578, 'white') +
        line('M4.5 7.8l2.1 2.1 4-4.3', 1.23837, 'white'),
    },
    isLoyalty: {
      width: 16,
      height: 16,
      body:
        gradient(
          'gold',
          [0.4, 0.4],
          [15.6, 15.6],
          [
            [0.197917, '#FFD385'],
            [1, '#CBA05A'],
          ],
        ) +
        box([0.383, 0.383, 15.2347, 15.2347, 2.76995], 'url(#gold)') +
        line('M4.7 8.3l2.3 2.3 4.4-4.8', 1.5, 'white'),
    },
  },
});

/**
 * The inner outline runs the opposite way to the outer one, which cuts the hole and leaves a band
 * 2 wide.
 */
export const UncheckedBoxIcon = featureIcon({
  box: scaled,
  picture: {
    width: 24,
    height: 24,
    body: solid(
      'M5 2h14a3 3 0 0 1 3 3v14a3 3 0 0 1-3 3H5a3 3 0 0 1-3-3V5a3 3 0 0 1 3-3ZM5 4a1 1 0 0 0-1 1v14a1 1 0 0 0 1 1h14a1 1 0 0 0 1-1V5a1 1 0 0 0-1-1Z',
      INK,
    ),
  },
  looks: {
    isNew: {
      width: 15,
      height: 15,
      body: pink('#FDCED6', '#ED849B') + box(softSquare, 'white', 'fill-opacity="0.5"') + frame(softSquare, 0.825578, 'url(#pink)'),
    },
  },
});
