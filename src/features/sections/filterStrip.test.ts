import { filterOf, stillApplied } from './filterStrip';

const filters = [
  { title: 'Price', min_price: 100, max_price: 500 },
  { title: 'Today', filter: { delivery: ['Get it by Today'] } },
  { title: 'Soon', filter: { delivery: ['Get it by Today', 'Get it by Tomorrow'], color: 'no list' } },
];

test.each([
  ['nothing but a price that is always asked for', filters, [], { min_price: 0, max_price: 10000 }],
  ['a chip beside the price', filters, ['Today'], { min_price: 0, max_price: 10000, delivery: ['Get it by Today'] }],
  ['the price too', filters, ['Price', 'Today'], { min_price: 100, max_price: 500, delivery: ['Get it by Today'] }],
  ['each value once', filters.slice(1), ['Soon', 'Today'], { delivery: ['Get it by Today', 'Get it by Tomorrow'] }],
])('the strip asks for %s', (_name, strip, titles, asked) => expect(filterOf(strip, titles)).toEqual(asked));

test.each([
  ['all that was sent', { min_price: 100, max_price: 500, delivery: ['Get it by Today'], sort_by: 'price' }, ['Price', 'Today']],
  ['not a price that lost a bound', { min_price: 100, delivery: ['Get it by Today'] }, ['Today']],
  ['not a value that was taken off', { min_price: 100, max_price: 500, delivery: ['Get it by Tomorrow'] }, ['Price']],
  ['nothing of a plain request', null, []],
])('applied is %s', (_name, request, titles) => {
  const page = [{ type: 'filters_on_collection', additional_data: { filters } }];
  expect(stillApplied(page, ['Price', 'Today'], request)).toEqual(titles);
});
