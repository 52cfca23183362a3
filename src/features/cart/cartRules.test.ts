/*
 * Checks the cart's rules for the checkout, quantity changes, guest sign-in and coupons. The carts
 * are built from small line helpers, whose SKU prefixes decide whether a line counts as gold or as
 * a chain. Refusals show up as returned texts at the checkout, and as toasts when a quantity
 * changes.
 */
import type { CartItem } from '@/records';
import { registerToastFunction } from '@/utils/toast';
import { checkoutRefusal, confirmUpdateQty, hasSignInGate } from './cartRules';
import { bestCoupon, getEligibleText, rankedCoupons } from './couponRules';
import { line } from './testLines';

const gold = (quantity: number, more?: Partial<CartItem>) => line('GDLP1', 9000, quantity, more);
const chain = (quantity: number) => line('GDCH1', 9000, quantity);
const engraved = (properties: object) => line('PX1', 900, 1, { jewellery_type: 'personalised', variant: { id: 1, sku: 'PX1', properties } });

// The endings matter: two refusals differ only in having three dots or one, so `$` tells them
// apart.
test.each<[string, CartItem[], RegExp | null]>([
  ['a child without its parent', [line('CH1', 900), line('PD1', 900, 1, { isSelected: false })], /addon items\.\.\.$/],
  ['a child with its parent', [line('CH1', 900), line('PD1', 900)], null],
  ['add-ons alone', [line('NP1', 400)], /addon items\.$/],
  ['an add-on beside a piece', [line('NP1', 400), line('ER1', 900)], null],
  ['nothing selected', [gold(1, { isSelected: false })], /at least one item selected$/],
  ['an engraving without a text', [engraved({})], /add text/],
  ['an engraving with one', [engraved({ Text: 'Asha' })], null],
  ['more chains than gold', [gold(1), chain(2)], /match the quantity/],
  ['as many chains as gold', [gold(2), chain(2)], null],
])('the checkout with %s', (_, lines, reason) => {
  // A `null` reason skips the matcher, so the result itself must be `null`.
  expect(checkoutRefusal(lines, [{ parent: 'PD', child: 'CH' }], ['p-NP1'])).toEqual(reason && expect.stringMatching(reason));
});

// Taking one from two gold pieces leaves 1 for 2 chains, which is refused; taking one from three
// leaves 2, which is enough. Without any gold, a second chain passes.
test.each([
  ['less gold than chains', false, [gold(2), chain(2)], 0, 'refused'],
  ['less gold, with enough left', false, [gold(3), chain(2)], 0, 'step'],
  ['the last chain', false, [gold(1), chain(1)], 1, 'ask to remove'],
  ['more chains than gold', true, [gold(1), chain(1)], 1, 'refused'],
  ['more chains without any gold', true, [chain(1)], 0, 'step'],
])('changing the quantity to %s', (_, plus, lines, index, outcome) => {
  // Each row registers a new mock, so toasts of earlier rows aren't counted.
  const toast = jest.fn();
  registerToastFunction(toast);
  expect(confirmUpdateQty(plus, lines, index)).toBe(outcome);
  expect(toast).toHaveBeenCalledTimes(outcome === 'refused' ? 1 : 0);
});

test('remote configuration decides whether guests must sign in, and its default leaves that to the static content', () => {
  // The first two cases contradict the static setting on purpose, to show that "yes" and "no"
  // override it.
  expect([hasSignInGate('yes', true), hasSignInGate('no', false), hasSignInGate('default', true), hasSignInGate('default', false)]).toEqual([
    false,
    true,
    true,
    false,
  ]);
});

test('the best coupon is the first eligible one of the lowest rank', () => {
  const offered = [
    { name: 'A', rank: 0, isEligible: true },
    { name: 'B', rank: 5, isEligible: true },
  ];
  // The box coupon wins even against an eligible coupon of rank 0.
  expect(bestCoupon(rankedCoupons(offered, { code: 'BOX' }))?.name).toBe('BOX');
  // `NO` has the lowest rank but isn't marked as eligible, so rank 2 wins over rank 5.
  expect(bestCoupon(rankedCoupons([{ name: 'NO', rank: 1 }, offered[1], { name: 'C', rank: 2, isEligible: true }]))?.name).toBe('C');
  expect(bestCoupon(rankedCoupons([{ name: 'NO' }]))).toBeNull();
});

test('the amount that is missing for a coupon is shown rather than the backend’s reason', () => {
  const coupon = { prerequisite_subtotal_range: 1500, errorMsg: 'Not today' };
  expect(getEligibleText(coupon, 999.9)).toBe('Add items worth Rs 500.1 more to avail this coupon');
  // At exactly 1500 nothing is missing, so the backend's text appears.
  expect(getEligibleText(coupon, 1500)).toBe('Not today');
});
