/** Between a payment and what it buys lies a request that can fail. Money once taken is remembered until the shop has delivered. */
import { Refusal } from '@/api/answers';
import { sameLogin } from '@/api/identity';
import { PAYMENT_WAIT_MS } from '@/shopper/account';
import type { Id } from '@/records';
import { keepPayment, payerNow, paymentsOf, type KeptPayment } from './keptPayments';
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
type Deliver<Receipt, Thing> = (id: Id, isRepeat: boolean, thing?: Thing) => Promise<Receipt>;

/** Takes the payment. One that has a pending order tells `onStarted` of it. */
type Pay = (onStarted: (id: Id) => void) => Promise<Charge>;

const underWay = new Set<string>();

/** The steps of one purchase, for whoever is signed in when it begins. */
function purchase<Receipt, Thing>(key: string, deliver: Deliver<Receipt, Thing>, wanted?: Thing) {
  const [payer, isSameLogin] = [payerNow(), sameLogin()];
  const keep = (payment?: KeptPayment<Thing>) => keepPayment(payer, key, payment);

  async function handOver({ id, since, answer, thing }: KeptPayment<Thing>): Promise<PurchaseResult<Receipt>> {
    // Only after a refusal can the money buy something else: a lost answer may have delivered the first thing.
    const paid = { id, since, thing: answer === 'refused' ? (wanted ?? thing) : thing };
    await keep({ ...paid, answer: 'unknown' });
    // Whoever is signed in now didn't pay. It waits for the one who did.
    if (!isSameLogin() && payerNow() !== payer) return { status: 'cancelled', id };
    try {
      const receipt = await deliver(id, !!answer, paid.thing);
      await keep();
      return { status: 'delivered', id, receipt };
    } catch (error) {
      if (error instanceof Refusal) await keep({ ...paid, answer: 'refused' });
      return { status: 'owed', id, error };
    }
  }

  async function settleKept(): Promise<PurchaseResult<Receipt> | undefined> {
    const payment = (await paymentsOf(payer))[key] as KeptPayment<Thing> | undefined;
    if (!payment) return undefined;
    if (!payment.awaitedUntil) return handOver(payment);
    const status = (await readPendingOrder(payment.id))?.payment_status;
    if (status === PAID) return handOver(payment);
    if (status === 'failed' || status === 'cancelled') await keep();
    else if (Date.now() < payment.awaitedUntil) return { status: 'undecided', id: payment.id };
    return undefined;
  }

  async function settleNew(pay: Pay): Promise<PurchaseResult<Receipt>> {
    // The phone may end the app while the shopper is at her bank, and a gateway's "failed" may be wrong: kept, but not waited for.
    let started: Promise<void> | undefined;
    const charge = await pay((id) => (started = keep({ id, since: Date.now(), thing: wanted, awaitedUntil: Date.now() })));
    await started;
    const payment = { since: Date.now(), thing: wanted };
    if (charge.status === 'paid') return handOver({ ...payment, id: charge.id });
    if (charge.status === 'undecided') await keep({ ...payment, id: charge.id, awaitedUntil: payment.since + PAYMENT_WAIT_MS });
    return charge;
  }

  async function alone<Result>(run: () => Promise<Result>): Promise<Result | { status: 'underWay' }> {
    const name = `${payer} ${key}`;
    if (underWay.has(name)) return { status: 'underWay' };
    underWay.add(name);
    return run().finally(() => underWay.delete(name));
  }

  return { settleKept, settleNew, alone };
}

/** Finishes an earlier payment for `key`, as before a payment sheet opens. Nothing means that a new one may begin. */
export function resumePurchase<Receipt, Thing = undefined>(key: string, deliver: Deliver<Receipt, Thing>): Promise<PurchaseResult<Receipt> | undefined> {
  const { alone, settleKept } = purchase(key, deliver);
  return alone(settleKept);
}

/**
 * Pays and delivers. `key` names what is bought, and its price where that varies. While an earlier payment for it is undelivered
 * or undecided, that one is finished and `pay` isn't called. `thing` is stored with the payment, and `deliver` gets it back.
 */
export function payOnce<Receipt, Thing = undefined>(
  key: string,
  pay: Pay,
  deliver: Deliver<Receipt, Thing>,
  thing?: Thing,
): Promise<PurchaseResult<Receipt>> {
  const { alone, settleKept, settleNew } = purchase(key, deliver, thing);
  return alone(async () => (await settleKept()) ?? settleNew(pay));
}
