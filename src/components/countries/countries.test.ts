/*
 * Guards the country table against bad edits and pins down how names are matched against it.
 */
import { ISD_COUNTRIES } from './countries';
import { countriesNamed } from './CountrySheet';

test('the table has every country once by name, India first', () => {
  expect(ISD_COUNTRIES).toHaveLength(249);
  expect(new Set(ISD_COUNTRIES.map(({ name }) => name)).size).toBe(249);
  expect(ISD_COUNTRIES[0]).toEqual({ name: 'India', flag: '🇮🇳', code: 'IN', dial_code: '+91' });
  expect(ISD_COUNTRIES.filter(({ flag }) => !flag).map(({ name }) => name)).toEqual(['Netherlands Antilles']);
  // A plus, then one to six digits without a leading zero; spaces and dashes fail.
  expect(ISD_COUNTRIES.every(({ dial_code }) => /^\+[1-9]\d{0,5}$/.test(dial_code))).toBe(true);
});

test('the countries on offer keep the order of the table and must be spelled exactly', () => {
  // `false` and the empty text match nothing, India given twice yields one row, and the table has
  // no entry spelled exactly "Croatia".
  const offered = ['United States', false, 'Croatia', 'Canada', 'India', 'India', ''];
  expect(countriesNamed(offered).map(({ name }) => name)).toEqual(['India', 'Canada', 'United States']);
  expect(countriesNamed(undefined)).toEqual([]);
});
