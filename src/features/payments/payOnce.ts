/** Between a payment and what it buys lies a request that can fail. Money once taken is remembered here until the shop has delivered. */
import { sameLogin } from '@/api/identity';
import { PAYMENT_WAIT_MS } from '@/storage/account';
import type { Id } from '@/store/models';
import { PAID, readPendingOrder } from './pendingOrder';
import type { PaymentResult } from './types';

type Unpaid = Exclude<PaymentResult, { status: 'paid' }>;
export type Charge = { status: 'paid'; id: Id } | Unpaid;

export type PurchaseResult<Receipt> =
  | { status: 'delivered'; id: Id; receipt: Receipt }
  /** Paid, but `deliver` rejected: tell the `error`. The next call with this key only delivers. */
  | { status: 'owed'; id: Id; error: unknown }
  /** An earlier call with this key still runs, and has the result. */
  | { status: 'underWay' }
  | Unpaid;

/** Asks the shop for what payment `id` bought, and rejects unless it is there. The shop settles each id once. */
type Deliver<Receipt> = (id: Id, isRepeat: boolean) => Promise<Receipt>;

type Kept = { id: Id; isSameLogin: () => boolean; awaitedUntil?: number; wasAsked?: boolean };

const kept = new Map<string, Kept>();
const underWay = new Map<string, () => boolean>();

async function handOver<Receipt>(key: string, { id, isSameLogin, wasAsked = false }: Kept, deliver: Deliver<Receipt>): Promise<PurchaseResult<Receipt>> {
  // Whoever is signed in now didn't pay.
  if (!isSameLogin()) return { status: 'cancelled', id };
  kept.set(key, { id, isSameLogin, wasAsked: true });
  try {
    const receipt = await deliver(id, wasAsked);
    if (isSameLogin()) kept.delete(key);
    return { status: 'delivered', id, receipt };
  } catch (error) {
    return { status: 'owed', id, error };
  }
}

async function settleKept<Receipt>(key: string, deliver: Deliver<Receipt>): Promise<PurchaseResult<Receipt> | undefined> {
  const payment = kept.get(key);
  if (!payment?.isSameLogin()) return undefined;
  if (!payment.awaitedUntil) return handOver(key, payment, deliver);
  const status = (await readPendingOrder(payment.id))?.payment_status;
  if (status === PAID) return handOver(key, payment, deliver);
  if (status !== 'failed' && status !== 'cancelled' && Date.now() < payment.awaitedUntil) return { status: 'undecided', id: payment.id };
  kept.delete(key);
  return undefined;
}

async function alone<Result>(key: string, run: () => Promise<Result>): Promise<Result | { status: 'underWay' }> {
  if (underWay.get(key)?.()) return { status: 'underWay' };
  const isSameLogin = sameLogin();
  underWay.set(key, isSameLogin);
  try {
    return await run();
  } finally {
    if (underWay.get(key) === isSameLogin) underWay.delete(key);
  }
}

/** Finishes an earlier payment for `key`, as before a payment sheet opens. Nothing means that a new one may begin. */
export const resumePurchase = <Receipt>(key: string, deliver: Deliver<Receipt>): Promise<PurchaseResult<Receipt> | undefined> =>
  alone(key, () => settleKept(key, deliver));

/**
 * Pays and delivers. `key` names the thing, and its price where that varies. While an earlier payment for it is undelivered
 * or undecided, that one is finished and `pay` isn't called. It outlives the screen, and ends with the login or the app.
 */
export function payOnce<Receipt>(key: string, pay: () => Promise<Charge>, deliver: Deliver<Receipt>): Promise<PurchaseResult<Receipt>> {
  const isSameLogin = sameLogin();
  return alone(key, async () => {
    const earlier = await settleKept(key, deliver);
    if (earlier) return earlier;
    const charge = await pay();
    if (charge.status === 'paid') return handOver(key, { id: charge.id, isSameLogin }, deliver);
    if (charge.status === 'undecided' && isSameLogin()) kept.set(key, { id: charge.id, isSameLogin, awaitedUntil: Date.now() + PAYMENT_WAIT_MS });
    return charge;
  });
}
