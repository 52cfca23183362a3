/*
 * Plays a host and an invited friend against each other: the friend's orders and their progress
 * decide what the host receives. Accounts are created anew for each test, and the local order
 * helper turns a refused order into an exception.
 */
import { findByHandle } from '../catalogue';
import { createAccount, REFERRAL_AMOUNT, welcomeInvited } from './accounts';
import { balance } from './ledger';
import { priceOf } from './lines';
import { getsReferralGift, REFERRAL_GIFT } from './offers';
import { cancelOrder, placeOrder } from './orders';
import { applyStep } from './progress';
import type { Account } from './types';

const [STUDS] = findByHandle('rose-gold-moonlit-solitaire-studs')!.variants;

function order(account: Account, withGift = false) {
  // The gift is a line of its own at price 0, so the final amount stays that of the studs.
  const gift = withGift ? [{ variant_id: REFERRAL_GIFT.variants[0].id, quantity: 1, price: 0 }] : [];
  const data = { line_items: [{ variant_id: STUDS.id, quantity: 1 }, ...gift], referral_gift_added: withGift, checkoutFinalAmount: priceOf(STUDS) };
  const placed = placeOrder(account, data, priceOf(STUDS));
  if (typeof placed === 'string') throw new Error(placed);
  return placed;
}

function friends() {
  const [host, friend] = [createAccount(), createAccount()];
  // The code is passed in lower case, so this also covers how it is matched.
  welcomeInvited(friend, host.referralCode.toLowerCase());
  return { host, friend };
}

test('an invitation pays the friend at once and the host with the first order, each once', () => {
  const { host, friend } = friends();
  expect([balance(friend.coins), balance(host.cash)]).toEqual([REFERRAL_AMOUNT, 0]);
  cancelOrder(friend, order(friend));
  order(friend);
  order(friend);
  expect(balance(host.cash)).toBe(REFERRAL_AMOUNT);
});

test.each([
  [['delivered'], false],
  [['delivered', 'returned', 'a month old'], false],
  [['a month old'], true],
])('after the friend’s order was %j, a gift for the host: %s', (steps, isDue) => {
  const { host, friend } = friends();
  const placed = order(friend);
  steps.forEach((step) => applyStep(friend, placed, step));
  expect(getsReferralGift(host)).toBe(isDue);
});

test('the host’s gift comes with one order, whatever she got as a welcome', () => {
  const { host, friend } = friends();
  welcomeInvited(host, 'SPARKLE');
  order(host, true);
  applyStep(friend, order(friend), 'a month old');
  order(host, true);
  // The first gift passed before the friend had ordered, the second after her order was a month
  // old. Nothing is left for a third.
  expect(() => order(host, true)).toThrow();
});
