/*
 * Checks the zoom arithmetic as plain functions, without a view: each row holds a computed zoom
 * and the one expected.
 */
import { atRest, movedBy, scaledBy, toggled, WHOLE } from './zoom';

/**
 * At scale 2 the square is 800 wide, so it can shift by (800 - 400) / 2 = 200 sideways, but only
 * (800 - 700) / 2 = 50 up or down.
 */
const FRAME = { width: 400, height: 700, side: 400 };
const TWICE = { scale: 2, x: 0, y: 0 };

it.each([
  ['keeps the spot under the fingers', scaledBy(WHOLE, 2, { x: 100, y: 20 }, FRAME), { scale: 2, x: -100, y: -20 }],
  ['is enlarged to twice its size at most', scaledBy(TWICE, 3, { x: 100, y: 0 }, FRAME), TWICE],
  ['comes back to the middle when pinched small', scaledBy({ scale: 2, x: 180, y: 40 }, 0.2, { x: 90, y: 90 }, FRAME), WHOLE],
  ['is dragged up to its edges', movedBy(TWICE, { x: 999, y: -999 }, FRAME), { scale: 2, x: 200, y: -50 }],
  ['is not dragged before it is zoomed', movedBy(WHOLE, { x: 50, y: -50 }, FRAME), WHOLE],
  ['is whole again after a second double tap', toggled(toggled(WHOLE, { x: 30, y: 0 }, FRAME), { x: 0, y: 0 }, FRAME), WHOLE],
  ['lets the pages turn when it is left nearly whole', atRest({ scale: 1.02, x: 3, y: 0 }), WHOLE],
])('a picture %s', (_, zoom, expected) => expect(zoom).toEqual(expected));
