import { credit } from './ledger';
import type { PricedLine } from './lines';
import type { Account, Order } from './types';

export const MEMBERSHIP_PRICE = 50;
/** The app shows members prices that are this many percent lower, but bills the full ones. So the shop pays the difference back. */
export const MEMBERS_PERCENT = 10;
/** The cashback in coins on everybody's orders. Together with `MEMBERS_PERCENT` it makes the 15% in the title of the app's membership screen. */
export const COINS_PERCENT = 5;

const TWO_YEARS = 2 * 365 * 24 * 60 * 60 * 1000;

export function becomeMember(account: Account) {
  account.memberUntil = Date.now() + TWO_YEARS;
  account.membershipPaymentAt = undefined;
}

/** Pays the price of a membership back, once for each membership. */
export const returnMembershipPrice = (account: Account, now = Date.now()) =>
  credit(account.cash, MEMBERSHIP_PRICE, { id: `membership ${account.memberUntil}`, title: 'RUVO Ostra cashback' }, now);

/** The difference between what the lines are billed at and the prices that a member was shown. */
export const aboveMembersPrices = (lines: PricedLine[]) =>
  lines.reduce((sum, { price, quantity }) => sum + (price - Math.trunc(price - price * (MEMBERS_PERCENT / 100))) * quantity, 0);

/** Call it on delivery, so that a cancelled order earns nothing. */
export function payMemberRefund(account: Account, order: Order, now: number) {
  credit(account.cash, order.memberRefund ?? 0, { id: `members ${order.id}`, title: 'Your Ostra price', order: order.name.slice(1) }, now);
  if (order.tags.includes('Membership_Added')) returnMembershipPrice(account, now);
}
