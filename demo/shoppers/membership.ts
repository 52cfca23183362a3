import type { PricedLine } from './lines';
import { credit } from './purse';
import type { Account, Order } from './types';

export const MEMBERSHIP_PRICE = 50;
/** The app shows members a price so many percent lower, but bills the plain one: the shop pays the difference back. */
export const MEMBERS_PERCENT = 10;
/** What everybody's orders earn in coins. With a member's own share it makes the 15% that the app's membership screen is titled with. */
export const COINS_PERCENT = 5;

const TWO_YEARS = 2 * 365 * 24 * 60 * 60 * 1000;

export function becomeMember(account: Account) {
  account.memberUntil = Date.now() + TWO_YEARS;
  account.membershipPaymentAt = undefined;
}

/** Once for each membership, however it was bought. */
export const returnMembershipPrice = (account: Account, now = Date.now()) =>
  credit(account.cash, MEMBERSHIP_PRICE, { id: `membership ${account.memberUntil}`, title: 'RUVO Ostra cashback' }, now);

/** What the lines are billed above the prices that a member was shown. */
export const aboveMembersPrices = (lines: PricedLine[]) =>
  lines.reduce((sum, { price, quantity }) => sum + (price - Math.trunc(price - price * (MEMBERS_PERCENT / 100))) * quantity, 0);

/** At the delivery, so that an order that is called off earns nothing. */
export function payMembersDue(account: Account, order: Order, now: number) {
  credit(account.cash, order.membersDue ?? 0, { id: `members ${order.id}`, title: 'Your Ostra price', order: order.name.slice(1) }, now);
  if (order.tags.includes('Membership_Added')) returnMembershipPrice(account, now);
}
