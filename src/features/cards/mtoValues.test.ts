/*
 * Checks how option titles and values are turned into cart values and display titles, using one
 * ring with four options and a single unknown option.
 */
import { formatMtoValues, shownTitle } from './mtoValues';

/**
 * The last title only contains "Choice of Metal": `shownTitle` shortens it, but `formatMtoValues`
 * needs an exact match, so "Silver" doesn't replace "18k".
 */
const RING = [
  { title: 'Select Ring Size', value: '12' },
  { title: 'Choice of Metal', value: '18K' },
  { title: 'Choice of Colour', value: 'Pale Rose Gold' },
  { title: 'Choice of Metal (band)', value: 'Silver' },
];
const PRICES = { price: 900, originalPrice: 900, compareAtPrice: 990, additionalPrice: 0, additionalCompareAtPrice: 0 };

test('a piece’s usual options go into the cart in the server’s spelling, and unknown ones are left out', () => {
  expect(formatMtoValues(RING, 900, 990)).toEqual({ size: '12', metal: '18k', color: 'pale_rose gold', ...PRICES });
  expect(formatMtoValues([{ title: 'Stone', value: 'Ruby' }], 900, 990)).toEqual(PRICES);
  expect(RING.map(({ title }) => shownTitle(title))).toEqual(['Ring Size', 'Metal', 'Colour', 'Metal']);
  expect(shownTitle('Stone')).toBe('Stone');
});
