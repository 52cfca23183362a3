/**
 * The payment journal: what this device has begun to buy, as long as it doesn't know the result. The life of an entry:
 *
 * 1. `payOnce` or the checkout (`ordersUnderWay`) writes it before the gateway opens, or before an order with cash on delivery is sent.
 *    So nothing is lost when the app ends in the middle.
 * 2. Before the next payment for the same thing, and whenever the home page opens, the backend is asked how the payment stands (`Standing`).
 * 3. The entry is removed when the purchase was delivered or the order exists, or when the payment is `over`. After ten days it is deleted in any case.
 *
 * While a tab of the browser takes a payment or delivers it, the entry is reserved (`taking`): other tabs leave it alone.
 *
 * The entries of each payer are stored on the device and stay after a sign-out, so they must not hold secrets.
 */
import { PAYMENT_JOURNAL, paymentJournalKey } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { tabs } from '@/platform/tabs';
import type { Id, UserProfile } from '@/records';
import { queuesByKey } from '@/shopper/queues';
import { store, useAppSelector } from '@/store';
import { holder, useHeld } from '@/utils/holder';
import { parseJson } from '@/utils/json';

export type Entry<Thing = unknown> = {
  /** The id of the pending order, which is the backend's record of this payment. */
  id: Id;
  /** What is being bought: "order", "recharge 999". */
  key: string;
  /** The details of the order, or what the delivery needs. Never a card, a UPI id, or a gift card's number or PIN. */
  thing?: Thing;
  since: number;
  /** The payment counts as paid only when the backend has also made an order of it. Its `order_name` shows that. */
  needsName?: boolean;
  /**
   * The shopper closed the gateway's page without a result, or has ordered the same again. Before her next payment this one is cancelled
   * without asking her.
   */
  isGivenUp?: boolean;
  /** The money has arrived, and only the delivery is missing. */
  isPaid?: boolean;
  /** How the last request for the delivery ended. `unknown` until it is answered, as the shop may have delivered. */
  answer?: 'unknown' | 'refused';
};

/** The shop refunds undelivered payments within seven working days. Older entries are ignored, or they would block a new payment. */
const KEPT_MS = 10 * 24 * 60 * 60 * 1000;

/** The entries of each payer as they were last read, for what is on the screen. */
const entriesByPayer = holder<Record<string, Entry[] | undefined>>({});

type Change = (entries: Entry[]) => Entry[];

/** The changes that the device couldn't store, by payer. Until the app ends they are made to whatever is stored. */
const unstored = new Map<string, Change[]>();

const enqueue = queuesByKey<string>();

export const GUEST = 'guest';

const payerOf = (profile?: UserProfile | null) => String(profile?.id ?? GUEST);

export const payerNow = () => payerOf(store.getState().settings.userProfile);

const isFresh = ({ since }: Entry) => Date.now() - since < KEPT_MS;

/** Reads the device each time, as another tab of the browser may have changed the journal. Rejects when it can't be read. */
async function read(payer: string): Promise<Entry[]> {
  const stored = parseJson<Entry[]>(await keyValue.read(paymentJournalKey(payer)));
  return (unstored.get(payer) ?? []).reduce((entries, change) => change(entries), Array.isArray(stored) ? stored : []);
}

/** What is on the screen rerenders only when something has changed. */
function publish(payer: string, entries: Entry[]): Entry[] {
  const shown = entriesByPayer.get()[payer];
  if (shown && JSON.stringify(shown) === JSON.stringify(entries)) return shown;
  entriesByPayer.change({ [payer]: entries });
  return entries;
}

const allOf = (payer: string): Promise<Entry[]> =>
  enqueue(payer, () =>
    read(payer).then(
      (entries) => publish(payer, entries),
      () => entriesByPayer.get()[payer] ?? [],
    ),
  );

// What is shown as paid for is no longer so when another tab has delivered it, and the next press would begin a new payment.
tabs.watchStored((name) => void (name.startsWith(PAYMENT_JOURNAL) && allOf(name.slice(PAYMENT_JOURNAL.length))));

/** The payer's entries, oldest first: all, or those with this `key`. Never rejects. */
export const entriesOf = async <Thing = unknown>(payer: string, key?: string): Promise<Entry<Thing>[]> =>
  (await allOf(payer)).filter((entry) => isFresh(entry) && (!key || entry.key === key)) as Entry<Thing>[];

/** One change at a time, also among the browser's tabs, or one could undo the other. */
const update = (payer: string, rule: Change): Promise<void> =>
  enqueue(payer, () =>
    tabs.takeTurn(paymentJournalKey(payer), async () => {
      const change: Change = (entries) => rule(entries.filter(isFresh));
      const name = paymentJournalKey(payer);
      try {
        const entries = publish(payer, change(await read(payer)));
        await (entries.length ? keyValue.set(name, JSON.stringify(entries)) : keyValue.remove(name));
        unstored.delete(payer);
      } catch {
        unstored.set(payer, [...(unstored.get(payer) ?? []), change]);
        publish(payer, change(entriesByPayer.get()[payer] ?? []));
      }
    }),
  );

/** Adds an entry, or replaces the one with the same id. Resolves when it is stored. Never rejects. */
export const writeEntry = (payer: string, entry: Entry): Promise<void> =>
  update(payer, (entries) => [...entries.filter(({ id }) => String(id) !== String(entry.id)), entry]);

/** Never rejects. */
export const removeEntry = (payer: string, { id }: Pick<Entry, 'id'>): Promise<void> =>
  update(payer, (entries) => entries.filter((entry) => String(entry.id) !== String(id)));

/** Called when the payer's account has been deleted. */
export const forgetEntries = (payer: string): Promise<void> => update(payer, () => []);

/** Deletes the old entries of all payers, also of those who never come back: a gift's entry holds somebody's name and phone number. */
export async function forgetOldEntries(): Promise<void> {
  const payers = (await keyValue.keys()).filter((name) => name.startsWith(PAYMENT_JOURNAL)).map((name) => name.slice(PAYMENT_JOURNAL.length));
  for (const payer of payers) {
    if (!(await allOf(payer)).every(isFresh)) await update(payer, (entries) => entries);
  }
}

/** What the shopper has paid for under `key` and not received yet, no matter which screen took the payment. */
export function usePaidFor<Thing>(key: string): Entry<Thing> | undefined {
  const payer = useAppSelector(({ settings }) => payerOf(settings.userProfile));
  return useHeld(entriesByPayer)[payer]?.find((entry) => entry.key === key && entry.isPaid && isFresh(entry)) as Entry<Thing> | undefined;
}
