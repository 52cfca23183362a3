import type { Account } from './types';

export const MEMBERSHIP_PRICE = 50;

const TWO_YEARS = 2 * 365 * 24 * 60 * 60 * 1000;

export function becomeMember(account: Account) {
  account.memberUntil = Date.now() + TWO_YEARS;
}
