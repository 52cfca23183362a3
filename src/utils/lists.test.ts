/*
 * Checks the scroll threshold at its exact boundary and the padding of short gradients.
 */
import { getGradientColors, isCloseToBottom } from './lists';

test('a list nears its end within the threshold', () => {
  // The view ends at 800 + 1000 = 1800, exactly 2000 - 200, so 200 passes and 199 fails.
  const event = { layoutMeasurement: { height: 800 }, contentOffset: { y: 1000 }, contentSize: { height: 2000 } };
  expect([isCloseToBottom(event), isCloseToBottom(event, 199), isCloseToBottom(null)]).toEqual([true, false, false]);
});

test.each([
  [['red'], ['red', 'red']],
  [
    ['a', 'b', 'c'],
    ['a', 'b', 'c'],
  ],
  ['red', ['pink', 'pink']],
])('a gradient of %j', (colors, expected) => {
  expect(getGradientColors(colors, 'pink')).toEqual(expected);
});
