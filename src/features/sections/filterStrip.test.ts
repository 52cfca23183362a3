/*
 * Checks the filter strip in both directions: `filterOf` turns chosen chip titles into a request,
 * and `stillApplied` finds the chips that a request still contains. Both tables use the same
 * chips.
 */
import { filterOf, stillApplied } from './filterStrip';

/**
 * 'Soon' repeats a value of 'Today', which tests merging without duplicates. Its `color` is no
 * array, so `filterOf` drops it.
 */
const filters = [
  { title: 'Price', min_price: 100, max_price: 500 },
  { title: 'Today', filter: { delivery: ['Get it by Today'] } },
  { title: 'Soon', filter: { delivery: ['Get it by Today', 'Get it by Tomorrow'], color: 'no list' } },
];

test.each([
  ['only the default price range', filters, [], { min_price: 0, max_price: 10000 }],
  ['a chip and the default price range', filters, ['Today'], { min_price: 0, max_price: 10000, delivery: ['Get it by Today'] }],
  ['a chip and the chosen price range', filters, ['Price', 'Today'], { min_price: 100, max_price: 500, delivery: ['Get it by Today'] }],
  ['each value once', filters.slice(1), ['Soon', 'Today'], { delivery: ['Get it by Today', 'Get it by Tomorrow'] }],
])('the strip requests %s', (_name, strip, titles, expected) => expect(filterOf(strip, titles)).toEqual(expected));

// In the second case the absent `max_price` counts as 0, which isn't the chip's 500, so 'Price' is
// dropped.
test.each([
  ['all chips that the request contains', { min_price: 100, max_price: 500, delivery: ['Get it by Today'], sort_by: 'price' }, ['Price', 'Today']],
  ['no price range without its upper limit', { min_price: 100, delivery: ['Get it by Today'] }, ['Today']],
  ['no value that was removed', { min_price: 100, max_price: 500, delivery: ['Get it by Tomorrow'] }, ['Price']],
  ['nothing without a request', null, []],
])('still applied: %s', (_name, request, titles) => {
  const page = [{ type: 'filters_on_collection', additional_data: { filters } }];
  expect(stillApplied(page, ['Price', 'Today'], request)).toEqual(titles);
});
