/*
 * Checks both scalings with fixed windows passed in as arguments, so the results don't depend on a
 * device.
 */
import { designScale, percentScale } from './scale';

const phone = { width: 414, height: 861 };
const small = { width: 360, height: 760 };
const tablet = { width: 800, height: 1280 };

// On the small phone 1 × 360 / 414 is about 0.87, cut to 0. On the tablet 20 × 800 / 414 is about
// 38.6, cut to 38 and only then divided by 1.5.
test.each([
  ['whole sizes stay on the reference phone', phone, 1, 24, 24],
  ['fractions are cut, not rounded', phone, 1, 16.9, 16],
  ['a small size vanishes on a small phone', small, 1, 1, 0],
  ['a negative size is cut toward zero', small, 1, -8.75, -7],
  ['a tablet divides after the cut', tablet, 1.5, 20, 38 / 1.5],
])('%s', (_, window, factor, size, expected) => {
  expect(designScale(window, factor).getDynamicWidth(size)).toBe(expected);
});

test('percentages refer to the shorter side even when the app starts in landscape', () => {
  const scale = percentScale({ width: 1280, height: 800 }, 1.5);
  // Half of the shorter side, 800, is 400, then divided by 1.5.
  expect(scale.responsiveWidth(50)).toBeCloseTo(266.667, 2);
  expect(scale.exactHeight(50)).toBe(640);
});

test('on a phone, exact sizes are the same as the others', () => {
  for (const window of [phone, small]) {
    const scale = percentScale(window, 1);
    // `toBe` can be strict here because dividing by 1 leaves a number unchanged.
    for (const percent of [22.2, 30, 100 / 3, 44, 100]) expect(scale.exactWidth(percent)).toBe(scale.responsiveWidth(percent));
  }
});
