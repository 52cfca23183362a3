/*
 * Credits a received payment to the cash purse and its cashback, rounded down to whole coins, to
 * the coin purse.
 */
import { isMember } from './accounts';
import { credit } from './ledger';
import type { Account } from './types';

const COINS_LIVE = 180 * 24 * 60 * 60 * 1000;

export const CASHBACK_PERCENT = { anyone: 5, member: 10 };

/** Coins for money that is added to the wallet. */
export const cashback = (amount: number, member: boolean) => Math.floor((amount * CASHBACK_PERCENT[member ? 'member' : 'anyone']) / 100);

/** A payment that a gateway has received. */
type Taken = { id: string; amount: number };

/**
 * Keep the "recharge " prefix: rewards.ts finds recharges by it.
 */
export const creditRecharge = (account: Account, { id, amount }: Taken) =>
  credit(account.cash, amount, { id: `recharge ${id}`, title: 'Wallet recharge' });

/**
 * Membership counts as of this call: 999 brings 49 coins, or 99 for a member.
 */
export const creditCashback = (account: Account, { id, amount }: Taken) =>
  credit(account.coins, cashback(amount, isMember(account)), {
    id: `cashback ${id}`,
    title: 'Cashback on your recharge',
    expiresAt: Date.now() + COINS_LIVE,
  });
