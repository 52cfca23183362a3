/*
 * Draws the offer pictures once, when the module loads, and exports them as finished strings, not
 * as functions. Three of them end with `discount`, which must stay last to lie over the picture;
 * its argument is the x of the badge's centre, while the height is fixed at 19.47. The lock goes
 * without the badge.
 */
import { svgText } from './picture';
import { box, frame, line, moved, ring, seal, solid } from './shapes';

/**
 * The kinds of offers on a product page, as bare SVG texts. To show one, pass it through `xmlTemplate`.
 */

/** The discount badge that lies over the lower right of an offer's picture. */
const discount = (x: number) =>
  moved(
    `translate(${x} 19.47)`,
    line(seal([0, 0], 7.85, 6.9, 10), 0.965854, '#727272') +
      solid(seal([0, 0], 8.4, 7.4, 10), '#E9708A') +
      ring([-2.4, -2.4], 0.97, 0.965854, 'white') +
      ring([2.4, 2.4], 0.97, 0.965854, 'white') +
      line('M2.33-3.59L-2.5 3.17', 0.965854, 'white'),
  );

/**
 * The hole lies on the diagonal of the tag, 4.97 from both the top and the right edge.
 */
export const OFFER_TAG = svgText({
  width: 35,
  height: 30,
  body:
    line(
      'M15.9 3h9.6a1.5 1.5 0 0 1 1.5 1.5v9.6a1.5 1.5 0 0 1-.44 1.06L15.16 26.56a1.5 1.5 0 0 1-2.12 0l-9.6-9.6a1.5 1.5 0 0 1 0-2.12L14.84 3.44A1.5 1.5 0 0 1 15.9 3Z',
      1,
      'black',
    ) +
    ring([22.03, 7.97], 1.84375, 1, 'black') +
    discount(23.85),
});

/**
 * The canvas is wider than the bank to hold the badge, which reaches 28.54 + 8.4 = 36.94. The
 * inner triangle runs against the roof's outline and so stays open.
 */
export const BANK_OFFER = svgText({
  width: 40,
  height: 30,
  body:
    solid(
      'M15 3.3L27.3 9.4v2.5H2.7V9.4ZM15 5.35L6.2 9.7v.4h17.6v-.4ZM4.4 13h2.4v6.6H4.4ZM10.7 13h2.4v6.6h-2.4ZM16.9 13h2.4v6.6h-2.4ZM23.2 13h2.4v6.6h-2.4ZM2.9 20.6h24.2v1.4H2.9ZM1.4 23.2h27.2v1.6H1.4Z',
      'black',
    ) + discount(28.54),
});

/**
 * The band starts at 2.3, not 2.77, because the frame's stroke of .94 reaches .47 beyond its path.
 * Its width of 25.4 is likewise 24.46 + .94, so the band ends flush with the outer edges.
 */
export const WALLET_OFFER = svgText({
  width: 37,
  height: 30,
  body:
    frame([2.77, 6.57, 24.46, 16.86, 1.6], 0.94, 'black') +
    box([2.3, 10.5, 25.4, 0.94], 'black') +
    box([5.5, 19, 5, 0.94, 0.47], 'black') +
    box([12, 19, 3.2, 0.94, 0.47], 'black') +
    discount(25.54),
});

/**
 * Body and shackle are both centred on x 12.7. The shackle is left open below, where it meets the
 * top edge of the body at 10.2.
 */
export const LOCK_OUTLINED = svgText({
  width: 26,
  height: 26,
  body: line(
    'M6.6 10.2h12.2a1 1 0 0 1 1 1v10.2a1 1 0 0 1-1 1H6.6a1 1 0 0 1-1-1V11.2a1 1 0 0 1 1-1ZM9.15 10.2V6.65a3.55 3.55 0 0 1 7.1 0v3.55',
    1.4,
    'black',
  ),
});
