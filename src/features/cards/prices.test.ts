/*
 * Pins down the prices, discounts, dates and flags that a card shows. The tests are mostly tables
 * of inputs and expected results, and the present moment is passed in as an argument, so no clock
 * has to be replaced. Where a remote setting matters, REMOTE_CONFIG_DEFAULTS supplies it, so
 * changing a default can change results here.
 */
import { REMOTE_CONFIG_DEFAULTS } from '@/config/remoteConfig';
import { cardLook } from './cardLook';
import { deliveryDate } from './madeToOrder';
import { shownDiscount } from './PriceRow';
import { memberPrice, percentOff, withAppPrice } from './prices';
import { flagOf } from './ProductFlag';
import { timeLeft } from './SaleEndComp';

test.each([
  [{ price: 1299, app_price: 999 }, 999],
  [{ price: 1299, app_price: '999' }, 999],
  [{ price: 1299, app_price: 0 }, 1299],
  [{ price: 1299, app_price: null }, 1299],
  [{ price: 1299, app_price: 'soon' }, 1299],
])('%j sells for %d, and the record itself isn’t changed', (prices, expected) => {
  // Strict mode makes a write to a frozen object throw, so changing the record in place would fail
  // the test.
  const product = Object.freeze({ id: 1, ...prices });
  expect(withAppPrice(product).price).toBe(expected);
});

// 600 of 899 is 66.7 %, hence 66 and 67. 71 instead of 100 must give 29: dividing before
// multiplying yields 28.999…, which rounds down to 28.
test.each([
  // price, MRP, rounded down, rounded
  [299, 899, 66, 67],
  [749, 999, 25, 25],
  [71, 100, 29, 29],
  [899, 799, 0, 0],
  [899, null, 0, 0],
])('%d instead of %p is %d %% off on the usual card, %d %% on the wide one', (price, mrp, roundedDown, rounded) => {
  const product = { id: 1, price, compare_at_price: mrp, jewellery_type: 'silver' };
  expect(shownDiscount(product, cardLook(REMOTE_CONFIG_DEFAULTS))).toBe(roundedDown);
  expect(Math.max(0, Math.round(percentOff(price, mrp)))).toBe(rounded);
});

test('gold and silver each have a setting that hides the discount, and anklets never show one', () => {
  const product = { id: 1, price: 749, compare_at_price: 999 };
  const look = { ...cardLook(REMOTE_CONFIG_DEFAULTS), showsGoldOff: false };
  expect(shownDiscount({ ...product, jewellery_type: 'gold' }, look)).toBe(0);
  expect(shownDiscount({ ...product, jewellery_type: 'silver' }, look)).toBe(25);
  expect(shownDiscount({ ...product, product_type: 'Anklets' }, look)).toBe(0);
});

// 1000 * (1 - 0.07) comes to just under 930 in floating point and would be cut to 929; subtracting
// the discount of 70 gives 930.
test.each([
  [1299, 0.1, 1169],
  [999, 0.05, 949],
  [1000, 0.07, 930],
])('a price of %d with a members’ discount of %d is %d', (price, share, expected) => expect(memberPrice(price, share)).toBe(expected));

const MINUTE = 60_000;
test.each([
  [25 * 60 * MINUTE, '1 day'],
  [120 * MINUTE, '2 hours'],
  [60 * MINUTE - 1000, '59 mins'],
  [119_000, '1 min'],
  [45_000, 'Less than a minute'],
  [-1, '00'],
  [NaN, '00'],
])('a sale that ends in %d ms says "%s"', (end, expected) => expect(timeLeft(end, 0)).toBe(expected));

// Undefined and 0 days both count as 28. Noon without a zone is read as local time; a bare date
// would be read as UTC and could fall on the day before.
test.each([
  ['2026-01-25', 28, '22nd Feb'],
  ['2026-01-25', undefined, '22nd Feb'],
  ['2026-03-01', 0, '29th Mar'],
  ['2026-03-01', 10, '11th Mar'],
  ['2026-03-01', 12, '13th Mar'],
  ['2026-03-01', 30, '31st Mar'],
  ['2026-03-01', 2, '3rd Mar'],
])('ordered on %s, made in %p days: %s', (today, days, expected) => expect(deliveryDate(new Date(`${today}T12:00:00`), days)).toBe(expected));

const HIDDEN = REMOTE_CONFIG_DEFAULTS.hide_product_tags;
// A tag with a leading space, or an array of tags, gives no flag.
test.each([
  ['new_badge,popular_badge', HIDDEN, 'NEW LAUNCH'],
  ['bestseller_badge', HIDDEN, undefined],
  ['bestseller_badge', '', 'BESTSELLER'],
  [' new_badge', HIDDEN, undefined],
  [['new_badge'], HIDDEN, undefined],
  [null, HIDDEN, undefined],
])('a product tagged %p, with %p switched off, is flagged %p', (tags, hidden, expected) => expect(flagOf(tags, hidden)?.text).toBe(expected));
