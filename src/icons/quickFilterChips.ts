/*
 * Builds the pictures of the filter chips as strings, once, when the module loads. Path data and
 * small colour functions are shared between the plain and the `_ACTIVE` picture of a chip, so a
 * change to such a shape reaches both. The root that `svgText` writes has no fill, which keeps
 * mere strokes hollow. Elements are painted in the order in which they are joined, later ones on
 * top.
 */
import { fastTruck, rupee } from './figures';
import { svgText } from './picture';
import { box, burst, circle, disc, glow, line, moved, ring, sharpLine, solid, star } from './shapes';

/**
 * The quick filters of a listing, as bare SVG texts: outlines, and in colour for a chip that is chosen. To show one, pass
 * it through `xmlTemplate`.
 */

const PINK = '#E9708A';
const ROSE = '#E9718B';

/**
 * The tips only steer curves and are not reached: at size 8.3 the upper one is at y 2.2, while the
 * outline turns at about y 2.7.
 */
const softStar = (size: number) => burst([10.1, 10.5], size, size * 0.5, 5);

export const TOP_RATED = svgText({ width: 20, height: 20, body: line(softStar(8.3), 1, 'black') });
export const TOP_RATED_ACTIVE = svgText({
  width: 20,
  height: 20,
  body: line(softStar(8.3), 1, '#FF9900') + solid(softStar(8.3), '#FF9900'),
});

const price = (colour: string) => rupee({ left: 7.6, top: 6.8, width: 4.7, height: 7.2 }, colour);

/**
 * Half the stroke lies outside the radius, 9.5 + 0.5 = 10, so the ring is as large as the disc
 * below.
 */
export const BUDGET_BUYS = svgText({ width: 20, height: 20, body: ring([10, 10], 9.5, 1, 'black') + price('black') });
export const BUDGET_BUYS_ACTIVE = svgText({ width: 20, height: 20, body: disc([10, 10], 10, ROSE) + price('white') });

/**
 * Only the paper is turned, by 14 degrees about (11.4, 7.6). The hole and its string are placed
 * where they end up, so a new angle means moving them too. The hole is painted over the paper, not
 * cut, and so needs a colour. A positive `shift` moves everything left.
 */
const label = (shift: number, paper: string, hole: string) =>
  moved(
    `translate(${-shift} 0)`,
    moved(
      'rotate(14 11.4 7.6)',
      solid(
        'M2 3.3h15a1.4 1.4 0 0 1 .8.25l3 2.1a1.4 1.4 0 0 1 .6 1.15v1.6a1.4 1.4 0 0 1-.6 1.15l-3 2.1a1.4 1.4 0 0 1-.8.25H2a.9.9 0 0 1-.9-.9V4.2A.9.9 0 0 1 2 3.3Z',
        paper,
      ),
    ) +
      disc([18.584, 9.68362], 1.55667, hole) +
      line('M18.6 9.7C18.7 6.4 20.3 4.1 21.9 4.5 23.4 4.9 23.4 7.2 21.9 7.3', 0.783052, 'black'),
  );

export const NEW_ARRIVALS = svgText({ width: 24, height: 16, body: label(0, '#D9D9D9', '#848484') });
export const NEW_ARRIVALS_ACTIVE = svgText({ width: 24, height: 16, body: label(0.42, ROSE, '#FFF5F7') });

export const PURE_GOLD = svgText({
  width: 11,
  height: 15,
  body:
    ring([5.57812, 9.95117], 4.34746, 0.773823, '#D3B303') +
    line('M4 .8h3.1l1.2 1.5-2.75 2.7L2.8 2.3ZM2.8 2.3h5.5M4.5 2.3l1.05 2.7L6.6 2.3', 0.502985, '#D3B303'),
});

/**
 * Path data, not an element, so it can be joined to `shoulders`. The head ends at y 7.6 + 3.1 =
 * 10.7 and the shoulders start at 12.9; if they overlapped, the even-odd fill would leave a hole
 * there.
 */
const head = circle([10.3, 7.6], 3.1);
const shoulders = 'M3.6 17.1C4.7 14.3 7.1 12.9 10.3 12.9S15.9 14.3 17 17.1C15.3 18.7 13 19.5 10.3 19.5S5.3 18.7 3.6 17.1Z';

export const MENS = svgText({ width: 20, height: 20, body: line(head + shoulders, 1, 'black') });
export const MENS_ACTIVE = svgText({
  width: 21,
  height: 20,
  body: moved('translate(0.2 0)', solid(head + shoulders, ROSE) + line(head + shoulders, 1, ROSE)),
});

/**
 * The even-odd fill cuts the star out of the circle. The ribbons start on an arc of radius 6.5,
 * which leaves a gap of about 1 around the circle's 5.5.
 */
const rosette = (colour: string) =>
  solid(
    `${circle([10, 7.5], 5.5)}${star([10, 7.6], 3.3, 1.45)}M5.5 12.1L3.2 17.6l2.5-.2L7.2 19.1 9.1 14A6.5 6.5 0 0 1 5.5 12.1ZM14.5 12.1l2.3 5.5-2.5-.2L12.8 19.1 10.9 14A6.5 6.5 0 0 0 14.5 12.1Z`,
    colour,
  );

export const BESTSELLER = svgText({ width: 20, height: 20, body: rosette('black') });
export const BESTSELLER_ACTIVE = svgText({ width: 21, height: 20, body: moved('translate(0.15625 0)', rosette(PINK)) });

const rise = 'M1.2 8.2L6.1 3.3 9.3 6.5 14.1 1.7H11.5V.3H17V5.8H15.6V3.2L9.3 9.5 6.1 6.3 2.6 9.7Z';

export const TRENDING = svgText({ width: 18, height: 10, body: line(rise, 0.4, 'black') });
export const TRENDING_ACTIVE = svgText({ width: 18, height: 10, body: moved('translate(0.5 -0.3)', solid(rise, PINK)) });

const flame =
  'M10.7 1C11 4.4 12.8 6 14.5 7.9 16.1 9.7 17.1 11.3 17.1 13.1 17.1 16.5 14.1 19 10 19S2.9 16.4 2.9 12.6C2.9 10.1 4 8.1 5.5 6.4 5.7 8 6.3 9 7.3 9.5 7 6 8.3 3 10.7 1Z';

export const POPULAR = svgText({
  width: 20,
  height: 20,
  body: line(
    `${flame}M10 19C7.7 19 6.2 17.6 6.2 15.7 6.2 13.9 7.4 12.9 8.6 11.5 8.9 12.5 9.5 13.1 10.3 13.4 10.3 11.9 10.7 10.7 11.7 9.7 11.9 12 13.9 13.2 13.9 15.7 13.9 17.6 12.3 19 10 19Z`,
    0.8,
    'black',
  ),
});

/**
 * `fire` is written out because `glow` takes a single radius and this gradient is stretched to 11
 * by 18.1. The flame is scaled first, then shifted: its foot (10, 19) lands at (10.05, 19.625).
 * `core` lies over it, opaque down to about y 8.45 + 0.793 × 11.5 = 17.6, then fades so that the
 * fire shows through.
 */
export const POPULAR_ACTIVE = svgText({
  width: 21,
  height: 20,
  body: [
    `<radialGradient id="fire" cx="0" cy="0" r="1" gradientUnits="userSpaceOnUse" gradientTransform="translate(9.87722 19.4223) scale(11 18.1)"><stop offset="0.314" stop-color="#FF9800"/><stop offset="0.662" stop-color="#FF6D00"/><stop offset="0.972" stop-color="#F44336"/></radialGradient>`,
    glow('core', [10.497, 8.44533], 11.5, [
      [0.214, '#FFF176'],
      [0.328, '#FFF27D'],
      [0.487, '#FFF48F'],
      [0.672, '#FFF7AD'],
      [0.793, '#FFF9C4'],
      [0.822, '#FFF8BD', 0.804],
      [0.863, '#FFF6AB', 0.529],
      [0.91, '#FFF38D', 0.209],
      [0.941, '#FFF176', 0],
    ]),
    moved('translate(-0.4 -0.23) scale(1.045)', solid(flame, 'url(#fire)')),
    solid(
      'M10.5 19.4C8 19.4 6.5 17.8 6.5 15.7 6.5 13.6 7.8 12.5 9.1 10.9 9.4 12 9.9 12.6 10.7 12.9 10.7 10.9 11 8.9 12.3 7.1 12.5 10.3 15 12.2 15 15.5 15 17.8 13.1 19.4 10.5 19.4Z',
      'url(#core)',
    ),
  ].join(''),
});

const stopwatch = (colour: string) =>
  line('M6 8.1A6.2 6.2 0 1 1 11.3 17.5M11.3 8V11.3M9.5 2.5h3.6M11.3 2.5V5.1M2.5 11.3H6.3M3.9 14.4H7.6M6 17.5H8.6', 1.2, colour);

export const FAST_SELLING = svgText({ width: 20, height: 20, body: stopwatch('black') });
export const FAST_SELLING_ACTIVE = svgText({ width: 21, height: 20, body: moved('translate(0.16 0)', stopwatch(ROSE)) });

const fall = 'M6.7 4.5H14.4V10.6H16.4L10.55 16.3 4.7 10.6H6.7Z';
/**
 * `second` colours the lower bar alone; the upper bar, the bowl and the leg take `first`.
 */
const rupeeStrokes = (first: string, second: string) =>
  sharpLine('M8.8 6.7H12.3M8.8 6.7H9.7C11.8 6.7 11.8 10 9.7 10H9L11.4 12.7', 0.75, first) + sharpLine('M8.8 8.36H12.3', 0.75, second);

/**
 * The white square has to come first, or it would hide the arrow.
 */
export const PRICE_DROP = svgText({
  width: 20,
  height: 21,
  body: box([0, 0.863281, 20, 20], 'white') + sharpLine(fall, 1, 'black') + rupeeStrokes('black', 'black'),
});
export const PRICE_DROP_ACTIVE = svgText({
  width: 20,
  height: 21,
  body: solid(fall, PINK) + sharpLine(fall, 1.07205, PINK) + rupeeStrokes('white', '#FFFCFC'),
});

export const FAST_DELIVERY = svgText({ width: 15, height: 12, body: fastTruck });
/** The truck looks the same on a chosen chip. */
export const FAST_DELIVERY_ACTIVE = FAST_DELIVERY;
