/*
 * Pins down the formatters with tables of inputs and expected texts, mostly at the values where
 * rounding, a unit or a calendar day changes. Times are passed in or built from fixed parts, so
 * results depend neither on the clock nor on the device's time zone.
 */
import { isValidElement, type ReactElement } from 'react';
import {
  areConsecutive,
  avgRating,
  formatDate,
  formateDate,
  formatIndianCurrency,
  formatReviewsCount,
  getAge,
  getAppVersion,
  getDateString,
  getFormatedText,
  getOfferPercentage,
  getReadableDate,
  getTimeAgo,
  humanReadbleDate,
  imageResizing,
} from './format';

const DAY = 24 * 60 * 60 * 1000;

// Rounding precedes grouping: 999.999 becomes 1000.00, then 1,000.00. A request for 0 decimals
// still gives two; only the false flag removes them.
test.each<[Parameters<typeof formatIndianCurrency>, string]>([
  [[1234567], '12,34,567.00'],
  [[1234567, false], '12,34,567'],
  [[999.999], '1,000.00'],
  [[1499.5, false], '1,500'],
  [['1299.00'], '1,299.00'],
  [[0.5, true, 1], '0.5'],
  [[100, true, 0], '100.00'],
  [[-150000, false], '-1,50,000'],
  [[null], ''],
  [[undefined], ''],
  [['1,299'], ''],
  [[NaN], ''],
])('an amount of %j reads %s', (input, expected) => {
  expect(formatIndianCurrency(...input)).toBe(expected);
});

// A decimal appears once the remainder reaches a tenth of the unit: 1050 leaves 50, below 100, so
// 1k; 1999 leaves 999, so 2.0k.
test.each([
  [999, '999'],
  [1050, '1k'],
  [1500, '1.5k'],
  [1999, '2.0k'],
  [999999, '1000.0k'],
  [1000000, '1L'],
  ['2300', '2.3k'],
  [0, 0],
  [null, 0],
  ['many', 0],
])('%s reviews read %s', (count, expected) => {
  expect(formatReviewsCount(count)).toBe(expected);
});

// A missing price becomes NaN, which fails every comparison and ends at "0".
test.each([
  [750, 1000, '25'],
  [1000, 1000, '0'],
  [1200, 1000, '0'],
  [750, 0, '0'],
  [null, 1000, '0'],
  [750, undefined, '0'],
])('price %s on an MRP of %s is %s percent off', (price, mrp, expected) => {
  expect(getOfferPercentage(price, mrp)).toBe(expected);
});

test('a rating is the mean of whole stars', () => {
  // '4.9' is cut to 4, so 13 / 3 gives 4.3.
  expect(avgRating([{ rating: 5 }, { rating: '4.9' }, { rating: 4 }])).toBe('4.3');
  // A review without a rating adds 0 but still counts in the divisor: 5 / 2.
  expect(avgRating([{ rating: 5 }, {}])).toBe('2.5');
  expect(avgRating([])).toBe('5.0');
  expect(avgRating(null)).toBe(0);
});

test('the backend sends times as digits, and the shopper reads them in local time', () => {
  // Built from local parts, as the formatter reads local ones; month 2 is March.
  const morning = new Date(2024, 2, 5, 9);
  expect(humanReadbleDate(`${morning.getTime()}`)).toBe('March 05, 2024');
  expect(humanReadbleDate(morning, true)).toBe('March 05');
  expect(humanReadbleDate('')).toBe('');
  expect(humanReadbleDate('soon')).toBe('');
  expect(getReadableDate(morning)).toBe('05/03/2024');
  expect(getReadableDate('05/03/2024')).toBe('');
});

test('day keys are made of UTC parts', () => {
  // One minute before midnight UTC, local getters would already give 1 February east of Greenwich.
  const lastMinute = Date.UTC(2024, 0, 31, 23, 59);
  expect(getDateString(lastMinute)).toBe('31:1:2024');
  expect(getDateString(new Date(lastMinute))).toBe('31:1:2024');
  expect(getDateString(null)).toBe('00:00:00');
  expect(formatDate(new Date(lastMinute))).toBe('31/01/24');
  expect(formateDate('05-11-1995')).toBe('1995-11-05T12:00:00Z');
});

// Compares UTC midnights, so month and year ends need no special case; 29 February separates the
// 2024 pair.
test.each([
  ['31/12/23', '01/01/24', true],
  ['28/02/23', '01/03/23', true],
  ['28/02/24', '01/03/24', false],
  ['05/05/24', '05/05/24', false],
  ['06/05/24', '05/05/24', false],
])('%s, then %s: consecutive %s', (first, second, expected) => {
  expect(areConsecutive(first, second)).toBe(expected);
});

// Months last 30.44 days and are rounded down: 30 days give 0, 31 give 1, 365 give 11, and 366
// give 12, hence a year.
test.each([
  [59 * 1000, 'Just now'],
  [60 * 1000, '1 Minute ago'],
  [2 * 60 * 60 * 1000, '2 Hours ago'],
  [30 * DAY, '30 Days ago'],
  [31 * DAY, '1 Month ago'],
  [365 * DAY, '11 Months ago'],
  [366 * DAY, '1 Year ago'],
  [-1, 'Future date'],
])('%d ms back is "%s"', (elapsed, expected) => {
  const now = Date.UTC(2024, 5, 1);
  expect(getTimeAgo(`${now - elapsed}`, now)).toBe(expected);
});

test('a year of age counts from the birthday on', () => {
  // The day before the birthday takes one off: 2024 - 1995 - 1 = 28.
  expect(getAge(new Date(1995, 10, 5), new Date(2024, 10, 4))).toBe(28);
  expect(getAge(new Date(1995, 10, 5), new Date(2024, 10, 5))).toBe(29);
});

// The size goes before the first dot of the last path segment, so dots in folders don't matter.
test.each([
  ['https://cdn/a.b/ring.jpg?v=16', 'https://cdn/a.b/ring_450x450.jpg'],
  ['https://cdn/ring.front.png?w=2', 'https://cdn/ring_450x450.front.png?w=2'],
  ['https://cdn/ring?v=1', 'https://cdn/ring'],
  [null, ''],
])('the small copy of %s', (url, expected) => {
  expect(imageResizing(url)).toBe(expected);
});

test('tags in a server’s text become styled elements', () => {
  const shown = (text: unknown) => {
    // Elements are reduced to their props, so the comparison covers style and children but no
    // React internals.
    const pieces = getFormatedText(text);
    return pieces && pieces.map((piece) => (isValidElement(piece) ? (piece as ReactElement<{ style: object; children: string }>).props : piece));
  };
  expect(shown('Up to <b> 100% off </b> now <strike> 999 </strike> <b> lost')).toEqual([
    'Up ',
    'to ',
    { children: '100% off ', style: { fontFamily: 'demi', textDecorationLine: 'none' } },
    'now ',
    { children: '999 ', style: { fontFamily: 'reg', textDecorationLine: 'line-through' } },
  ]);
  expect(shown('')).toEqual([' ']);
  expect(shown(null)).toBe('');
});

test('the version includes the running script update', async () => {
  const { scriptUpdates } = jest.requireActual('@/platform/vendors/scriptUpdates');
  jest.spyOn(scriptUpdates, 'getConfiguration').mockResolvedValue({ appVersion: '8.4.1' });
  await expect(getAppVersion()).resolves.toBe('v8.4.1');
  // The label loses its first character: v37 reads rev.37.
  jest.spyOn(scriptUpdates, 'getUpdateMetadata').mockResolvedValue({ label: 'v37' });
  await expect(getAppVersion()).resolves.toBe('v8.4.1 rev.37');
});
