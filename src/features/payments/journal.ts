/**
 * Every payment and order whose end this device hasn't seen. An entry is written before money can move and struck when its
 * end is certain. The device keeps each payer's through a sign-out and the end of the app, so no entry holds a secret.
 */
import { PAYMENT_JOURNAL, paymentJournalKey } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import type { Id, UserProfile } from '@/records';
import { store, useAppSelector } from '@/store';
import { holder, useHeld } from '@/utils/holder';
import { parseJson } from '@/utils/json';

export type Entry<Thing = unknown> = {
  /** The pending order's. */
  id: Id;
  /** What it is for: "order", "recharge 999". */
  key: string;
  /** What is to be delivered, or has been ordered. Never a card, a UPI id, or a gift card's number or PIN. */
  thing?: Thing;
  since: number;
  /** It counts as paid only once an order has been made of it. */
  needsName?: boolean;
  /** The shopper closed the gateway's page: a new payment may call this one off without asking her. */
  isGivenUp?: boolean;
  /** The shop has the money, and only the delivery is missing. */
  isPaid?: boolean;
  /** How the last request for the delivery ended. While it is `unknown`, the shop may have delivered. */
  answer?: 'unknown' | 'refused';
};

/** Money that bought nothing is refunded within seven working days. After them an entry mustn't stand in the way of a new payment. */
const KEPT_MS = 10 * 24 * 60 * 60 * 1000;

/** By payer. Also serves a device that refuses to write. */
const held = holder<Record<string, Entry[] | undefined>>({});

export const GUEST = 'guest';

const payerOf = (profile?: UserProfile | null) => String(profile?.id ?? GUEST);

export const payerNow = () => payerOf(store.getState().settings.userProfile);

const isFresh = ({ since }: Entry) => Date.now() - since < KEPT_MS;

/** Oldest first, those of one key or all. Never rejects. */
export async function entriesOf<Thing = unknown>(payer: string, key?: string): Promise<Entry<Thing>[]> {
  if (!held.get()[payer]) {
    const stored = parseJson<Entry[]>(await keyValue.get(paymentJournalKey(payer)));
    if (!held.get()[payer]) held.change({ [payer]: Array.isArray(stored) ? stored : [] });
  }
  return (held.get()[payer] ?? []).filter((entry) => isFresh(entry) && (!key || entry.key === key)) as Entry<Thing>[];
}

async function change(payer: string, rule: (entries: Entry[]) => Entry[]): Promise<void> {
  await entriesOf(payer);
  const entries = rule((held.get()[payer] ?? []).filter(isFresh));
  held.change({ [payer]: entries });
  const name = paymentJournalKey(payer);
  await (entries.length ? keyValue.set(name, JSON.stringify(entries)) : keyValue.remove(name)).catch(() => undefined);
}

/** Takes the place of the entry with the same id. Resolves when the device has it. Never rejects. */
export const writeEntry = (payer: string, entry: Entry): Promise<void> =>
  change(payer, (entries) => [...entries.filter(({ id }) => String(id) !== String(entry.id)), entry]);

/** Never rejects. */
export const removeEntry = (payer: string, { id }: Pick<Entry, 'id'>): Promise<void> =>
  change(payer, (entries) => entries.filter((entry) => String(entry.id) !== String(id)));

/** For an account that no longer exists. */
export const forgetEntries = (payer: string): Promise<void> => change(payer, () => []);

/** Also of payers who don't come back: an entry may hold the name and number of whoever a gift was for. */
export async function forgetOldEntries(): Promise<void> {
  const payers = (await keyValue.keys()).filter((name) => name.startsWith(PAYMENT_JOURNAL)).map((name) => name.slice(PAYMENT_JOURNAL.length));
  for (const payer of payers) {
    await entriesOf(payer);
    if (!held.get()[payer]?.every(isFresh)) await change(payer, (entries) => entries);
  }
}

/** What the shopper has paid for under `key` and not received, whichever screen began it or will finish it. */
export function usePaidFor<Thing>(key: string): Entry<Thing> | undefined {
  const payer = useAppSelector(({ settings }) => payerOf(settings.userProfile));
  return useHeld(held)[payer]?.find((entry) => entry.key === key && entry.isPaid && isFresh(entry)) as Entry<Thing> | undefined;
}
