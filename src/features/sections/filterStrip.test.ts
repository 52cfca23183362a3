import { filterOf } from './filterStrip';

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
