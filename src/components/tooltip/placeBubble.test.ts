/*
 * Checks the placing of a bubble with round numbers, for both sides, both directions and the
 * window's edges.
 */
import { placeBubble } from './placeBubble';

const area = { width: 400, height: 800 };
const bubble = { width: 200, height: 100 };
const icon = (x: number, y: number) => ({ x, y, width: 20, height: 20 });

// First case: left is 300 + 20 + 20 - 200 = 140, so the pointer is at 310 - 140 = 170. In the
// third, left would be -150 and becomes 8.
test.each([
  ['below, to the left', icon(300, 400), {}, { isAbove: false, left: 140, top: 430, pointer: 170 }],
  ['above, to the right', icon(100, 400), { above: true, toRight: true }, { isAbove: true, left: 80, top: 290, pointer: 30 }],
  ['pushed in from the edge', icon(10, 400), {}, { isAbove: false, left: 8, top: 430, pointer: 12 }],
  ['above, as there is no space below', icon(300, 750), {}, { isAbove: true, left: 140, top: 640, pointer: 170 }],
  ['below, as there is no space above', icon(300, 50), { above: true }, { isAbove: false, left: 140, top: 80, pointer: 170 }],
])('%s', (_, at, preferences, place) => {
  expect(placeBubble(at, bubble, area, { gap: 10, reach: 20, above: false, toRight: false, ...preferences })).toEqual(place);
});
