/*
 * Checks the price calculations of the filter window: where the slider ends, which bands exist,
 * what a tap selects and how typed text is read.
 */
import type { FilterGroup, PriceRange } from '../filters';
import { bandLabel, priceBands, rangeAfterTap, sliderMax, tickedBands, typedPrice } from './priceRange';

/**
 * The cast lets a case pass undefined, which the type forbids.
 */
const price = (value: unknown): FilterGroup[] => [{ title: 'Price', value: value as PriceRange, applied: [null, null] }];

test.each([
  [price([199, 24999.5]), 24999],
  [price([null, null]), 10000],
  [price([0, 0]), 10000],
  [price(undefined), 0],
  [[], 0],
])('the slider of %j ends at %d', (groups, max) => expect(sliderMax(groups)).toBe(max));

// At 3500 the last band keeps its own end, 3999; at 5999 the band's end equals the maximum, so it
// reads "Above".
test.each([
  [400, []],
  [3500, ['₹ 500 - ₹ 999', '₹ 1000 - ₹ 1999', '₹ 2000 - ₹ 2999', '₹ 3000 - ₹ 3999']],
  [5999, ['₹ 500 - ₹ 999', '₹ 1000 - ₹ 1999', '₹ 2000 - ₹ 2999', '₹ 3000 - ₹ 3999', '₹ 4000 - ₹ 4999', '₹ 5000 - Above']],
])('bands up to %d', (max, labels) => expect(priceBands(max).map((band) => bandLabel(band, max))).toEqual(labels));

describe('a tap on a band', () => {
  const max = 10000;
  const bands = priceBands(max);
  // Unticking the middle of three leaves positions 0 and 2, which are no run, so the tapped band
  // alone is chosen.
  test.each([
    ['the first one', [0, max], 0, [500, 999]],
    ['its neighbour', [500, 999], 1, [500, 1999]],
    ['one further away', [500, 999], 2, [2000, 2999]],
    ['the middle one of three', [500, 2999], 1, [1000, 1999]],
    ['the only one', [500, 999], 0, [0, max]],
    ['the last one', [5000, 5999], 6, [5000, max]],
  ])('%s', (_name, [low, high], tapped, range) => {
    expect(rangeAfterTap(bands, tickedBands(bands, low, high, max), tapped, max)).toEqual(range);
  });
});

// The decimal point is dropped like any other non-digit, so 99.5 becomes 995.
test.each([
  ['1,500', 1500],
  ['', 0],
  ['₹ 99.5', 995],
])('typed %j is %d', (text, value) => expect(typedPrice(text)).toBe(value));
