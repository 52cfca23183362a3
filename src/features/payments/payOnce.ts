/** Between a payment and what it buys lies a request that can fail. The journal remembers the money until the shop has delivered. */
import { Refusal } from '@/api/answers';
import { sameLogin } from '@/api/identity';
import type { Id } from '@/records';
import { lookUp, lookUpOrCancel } from './earlierPayment';
import { entriesOf, payerNow, removeEntry, writeEntry, type Entry } from './journal';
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
export type Deliver<Receipt, Thing> = (id: Id, isRepeat: boolean, thing?: Thing) => Promise<Receipt>;

/** Takes the payment. It waits for `onStarted` before the gateway opens, so that the end of the app loses no money. */
export type Pay = (onStarted: (id: Id) => Promise<void>) => Promise<Charge>;

const underWay = new Set<string>();

/** The steps of one purchase, for whoever is signed in when it begins. */
function purchase<Receipt, Thing>(key: string, deliver: Deliver<Receipt, Thing>, wanted?: Thing) {
  const [payer, isSameLogin] = [payerNow(), sameLogin()];

  /** Whoever is signed in now didn't pay, and hears nothing of it. The entry waits for the one who did. */
  const isLeftBehind = () => !isSameLogin() && payerNow() !== payer;

  async function handOver(entry: Entry<Thing>): Promise<PurchaseResult<Receipt>> {
    const { id, answer, thing } = entry;
    // Only after a refusal can the money buy something else: a lost answer may have delivered the first thing.
    const paid: Entry<Thing> = { ...entry, isPaid: true, thing: answer === 'refused' ? (wanted ?? thing) : thing };
    await writeEntry(payer, { ...paid, answer: 'unknown' });
    if (isLeftBehind()) return { status: 'cancelled', id };
    try {
      const receipt = await deliver(id, !!answer, paid.thing);
      if (isLeftBehind()) return { status: 'cancelled', id };
      await removeEntry(payer, paid);
      return { status: 'delivered', id, receipt };
    } catch (error) {
      if (isLeftBehind()) return { status: 'cancelled', id };
      if (error instanceof Refusal) await writeEntry(payer, { ...paid, answer: 'refused' });
      return { status: 'owed', id, error };
    }
  }

  /** Delivers what is paid for, oldest first. `look` tells how an open payment stands. */
  async function settleEarlier(look: typeof lookUp): Promise<PurchaseResult<Receipt> | undefined> {
    for (const entry of await entriesOf<Thing>(payer, key)) {
      const state = entry.isPaid ? 'paid' : (await look(entry)).state;
      if (state === 'paid') return handOver(entry);
      if (state === 'open') return { status: 'undecided', id: entry.id };
      await removeEntry(payer, entry);
    }
    return undefined;
  }

  async function settleNew(pay: Pay): Promise<PurchaseResult<Receipt>> {
    const entryOf = (id: Id): Entry<Thing> => ({ id, key, thing: wanted, since: Date.now() });
    let started: Entry<Thing> | undefined;
    const charge = await pay((id) => writeEntry(payer, (started = entryOf(id))));
    if (charge.status === 'paid') return handOver(started ?? entryOf(charge.id));
    if (started && isLeftBehind()) return { status: 'cancelled', id: started.id };
    if (charge.status === 'undecided') await writeEntry(payer, started ?? entryOf(charge.id));
    else if (charge.status === 'cancelled' && charge.isOpen) await writeEntry(payer, { ...(started ?? entryOf(charge.id)), isGivenUp: true });
    else if (started) await removeEntry(payer, started);
    return charge;
  }

  async function alone<Result>(run: () => Promise<Result>): Promise<Result | { status: 'underWay' }> {
    const name = `${payer} ${key}`;
    if (underWay.has(name)) return { status: 'underWay' };
    underWay.add(name);
    return run().finally(() => underWay.delete(name));
  }

  return { settleEarlier, settleNew, alone };
}

/** Delivers what was paid for earlier under `key`, as at a launch. It asks nothing and calls nothing off. Nothing means that no payment is open. */
export function finishPurchase<Receipt, Thing = undefined>(key: string, deliver: Deliver<Receipt, Thing>): Promise<PurchaseResult<Receipt> | undefined> {
  const { alone, settleEarlier } = purchase(key, deliver);
  return alone(() => settleEarlier(lookUp));
}

/** The same before a payment sheet opens: an open payment may be called off. Nothing means that a new one may begin. */
export function resumePurchase<Receipt, Thing = undefined>(key: string, deliver: Deliver<Receipt, Thing>): Promise<PurchaseResult<Receipt> | undefined> {
  const { alone, settleEarlier } = purchase(key, deliver);
  return alone(() => settleEarlier(lookUpOrCancel));
}

/**
 * Pays and delivers. `key` names what is bought, and its price where that varies. An earlier payment for it is finished first, or
 * called off if the shopper wishes, and until then `pay` isn't called. `thing` is stored with the payment, and `deliver` gets it back.
 */
export function payOnce<Receipt, Thing = undefined>(
  key: string,
  pay: Pay,
  deliver: Deliver<Receipt, Thing>,
  thing?: Thing,
): Promise<PurchaseResult<Receipt>> {
  const { alone, settleEarlier, settleNew } = purchase(key, deliver, thing);
  return alone(async () => (await settleEarlier(lookUpOrCancel)) ?? settleNew(pay));
}
