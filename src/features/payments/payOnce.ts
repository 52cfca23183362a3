/** For what is paid now and delivered by a later request, such as a recharge. As that request can fail, the journal keeps the payment until then. */
import { Refusal, TRY_AGAIN } from '@/api/answers';
import { isSignedOut, sameLogin } from '@/api/identity';
import type { Id } from '@/records';
import { ensureProfile } from '@/shopper/account';
import { isSameId } from '@/utils/ids';
import { lookUp, settlePayment, type Earlier, type Standing } from './earlierPayment';
import { entriesOf, GUEST, payerNow, removeEntry, writeEntry, type Entry } from './journal';
import { whileTaking, withReservations, type Reserve } from './taking';
import { isOpen, type PaymentResult } from './types';

type Unpaid = Exclude<PaymentResult, { status: 'paid' }>;
export type Charge = { status: 'paid'; id: Id } | Unpaid;

export type PurchaseResult<Receipt> =
  | { status: 'delivered'; id: Id; receipt: Receipt }
  /** Paid, but `deliver` rejected: show the `error`. The next call with this key only repeats the delivery. */
  | { status: 'owed'; id: Id; error: unknown }
  /** An earlier call with this key is still running, and will get the result. */
  | { status: 'underWay' }
  | Unpaid;

/**
 * Requests what payment `id` has bought, and rejects unless it was delivered. The shop delivers once for each id, so it can be asked
 * again (`isRepeat`).
 */
export type Deliver<Receipt, Thing> = (id: Id, isRepeat: boolean, thing?: Thing) => Promise<Receipt>;

/** Takes the payment. It waits for `onStarted`, which writes the journal, before it opens the gateway. */
export type Pay = (onStarted: (id: Id) => Promise<void>) => Promise<Charge>;

const running = new Set<string>();

/** Undefined while a signed-in shopper's profile can't be loaded: her earlier payments can't be found then, and a new one would count as a guest's. */
async function findPayer(): Promise<string | undefined> {
  if (payerNow() !== GUEST) return payerNow();
  const isSameLogin = sameLogin();
  const profile = await ensureProfile();
  // If she has signed out meanwhile, neither a guest nor the next shopper pays for what she pressed.
  return isSameLogin() && (profile || isSignedOut()) ? payerNow() : undefined;
}

const PAYER_UNKNOWN = { status: 'notStarted', message: TRY_AGAIN, isError: false } as const;

/** The steps of one purchase by the shopper who is signed in when it begins. */
function purchase<Receipt, Thing>(payer: string, key: string, deliver: Deliver<Receipt, Thing>, wanted?: Thing) {
  const isSameLogin = sameLogin();

  /** Whoever uses the app by now isn't the payer, so the result isn't shown. The entry stays until the payer signs in again. */
  const hasPayerLeft = () => !isSameLogin() && payerNow() !== payer;

  async function deliverPaid(entry: Entry<Thing>): Promise<PurchaseResult<Receipt>> {
    const { id, answer, thing } = entry;
    // After a refusal the money can buy what is wanted now. After a lost answer the earlier thing may have been delivered.
    const paid: Entry<Thing> = { ...entry, isPaid: true, thing: answer === 'refused' ? (wanted ?? thing) : thing };
    await writeEntry(payer, { ...paid, answer: 'unknown' });
    if (hasPayerLeft()) return { status: 'cancelled', id };
    try {
      const receipt = await deliver(id, !!answer, paid.thing);
      if (hasPayerLeft()) return { status: 'cancelled', id };
      await removeEntry(payer, paid);
      return { status: 'delivered', id, receipt };
    } catch (error) {
      if (hasPayerLeft()) return { status: 'cancelled', id };
      if (error instanceof Refusal) await writeEntry(payer, { ...paid, answer: 'refused' });
      return { status: 'owed', id, error };
    }
  }

  /** Goes through the earlier payments for `key`, and ends at one that is paid, which it delivers, or not over yet. `look` finds out how they stand. */
  async function settleEarlier(reserve: Reserve, look: (entry: Earlier) => Promise<Standing>): Promise<PurchaseResult<Receipt> | undefined> {
    for (const { id } of await entriesOf<Thing>(payer, key)) {
      const isElsewhere = !(await reserve(id));
      // Another tab may have finished it just before.
      const entry = (await entriesOf<Thing>(payer, key)).find((each) => isSameId(each.id, id));
      if (!entry) continue;
      const standing = entry.isPaid && !isElsewhere ? 'paid' : await look({ ...entry, isElsewhere });
      if (standing === 'paid') return deliverPaid(entry);
      if (standing !== 'over') return { status: 'undecided', id };
      if (!isElsewhere) await removeEntry(payer, entry);
    }
    return undefined;
  }

  async function payAndDeliver(reserve: Reserve, pay: Pay): Promise<PurchaseResult<Receipt>> {
    const entryOf = (id: Id): Entry<Thing> => ({ id, key, thing: wanted, since: Date.now() });
    let started: Entry<Thing> | undefined;
    const charge = await pay(async (id) => {
      await reserve(id);
      await writeEntry(payer, (started = entryOf(id)));
    });
    if (charge.status === 'paid') return deliverPaid(started ?? entryOf(charge.id));
    if (started && hasPayerLeft()) return { status: 'cancelled', id: started.id };
    if (isOpen(charge) && 'id' in charge) {
      await writeEntry(payer, { ...(started ?? entryOf(charge.id)), ...(charge.status === 'cancelled' && { isGivenUp: true }) });
    } else if (started) await removeEntry(payer, started);
    return charge;
  }

  async function oneAtATime<Result>(run: () => Promise<Result>): Promise<Result | { status: 'underWay' }> {
    const name = `${payer} ${key}`;
    if (running.has(name)) return { status: 'underWay' };
    running.add(name);
    return run().finally(() => running.delete(name));
  }

  return { settleEarlier, payAndDeliver, oneAtATime };
}

/**
 * Delivers what was paid for earlier under `key`. It asks the shopper nothing and cancels no payment. Undefined when there is nothing to
 * deliver, or her profile can't be loaded.
 */
export async function finishPurchase<Receipt, Thing = undefined>(
  key: string,
  deliver: Deliver<Receipt, Thing>,
): Promise<PurchaseResult<Receipt> | undefined> {
  const payer = await findPayer();
  if (!payer) return undefined;
  const { oneAtATime, settleEarlier } = purchase(payer, key, deliver);
  return oneAtATime(() => withReservations((reserve) => settleEarlier(reserve, async (entry) => (await lookUp(entry)).standing)));
}

/** Like `finishPurchase`, before a payment sheet opens: if an earlier payment is still open, the shopper may cancel it. Undefined when a new one may begin. */
export async function resumePurchase<Receipt, Thing = undefined>(
  key: string,
  deliver: Deliver<Receipt, Thing>,
): Promise<PurchaseResult<Receipt> | undefined> {
  const payer = await findPayer();
  if (!payer) return PAYER_UNKNOWN;
  const { oneAtATime, settleEarlier } = purchase(payer, key, deliver);
  return oneAtATime(() => withReservations((reserve) => settleEarlier(reserve, settlePayment)));
}

/**
 * Pays and delivers. `key` names what is bought, with its price where that varies. `pay` is called only when no earlier payment for `key` is
 * left: a paid one is delivered instead, and an open one cancelled if the shopper wishes. `thing` is stored with the payment and handed to `deliver`.
 * If the delivery fails, the next call repeats it. Only a kind with a line in `FINISHERS` (`screens/home/backgroundTasks/underWay`) is also
 * delivered without her.
 */
export async function payOnce<Receipt, Thing = undefined>(
  key: string,
  pay: Pay,
  deliver: Deliver<Receipt, Thing>,
  thing?: Thing,
): Promise<PurchaseResult<Receipt>> {
  const payer = await findPayer();
  if (!payer) return PAYER_UNKNOWN;
  const { oneAtATime, settleEarlier, payAndDeliver } = purchase(payer, key, deliver, thing);
  return oneAtATime(() => whileTaking(async (reserve) => (await settleEarlier(reserve, settlePayment)) ?? payAndDeliver(reserve, pay)));
}
