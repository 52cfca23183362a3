/** Payments for which the shop has yet to deliver. Each payer's stay on the device, through a sign-out and the end of the app. */
import { holder, useHeld } from '@/utils/holder';
import { keptPaymentsKey } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { store, useAppSelector } from '@/store';
import type { Id, UserProfile } from '@/records';
import { parseJson } from '@/utils/json';

export type KeptPayment<Thing = unknown> = {
  id: Id;
  /** What it is for. Stored as it stands, so it holds no secret. */
  thing?: Thing;
  since: number;
  /** Set while it is undecided: until then it bars a new payment. */
  awaitedUntil?: number;
  /** How the last request for the thing ended; while it is `unknown` the shop may have delivered. */
  answer?: 'unknown' | 'refused';
};

type ByKey = Record<string, KeptPayment | undefined>;

/** The seven working days in which money that bought nothing is refunded. After them it mustn't bar a new payment. */
const KEPT_MS = 10 * 24 * 60 * 60 * 1000;

/** By payer. Also serves a device that refuses to write. */
const held = holder<Record<string, ByKey | undefined>>({});

const hold = (payer: string, payments: ByKey) => held.set({ ...held.get(), [payer]: payments });

const payerOf = (profile?: UserProfile | null) => String(profile?.id ?? 'guest');

export const payerNow = () => payerOf(store.getState().settings.userProfile);

/** Never rejects. */
export async function paymentsOf(payer: string): Promise<ByKey> {
  if (!held.get()[payer]) {
    const stored = parseJson<ByKey>(await keyValue.get(keptPaymentsKey(payer)));
    if (!held.get()[payer]) hold(payer, { ...stored });
  }
  return Object.fromEntries(Object.entries(held.get()[payer] ?? {}).filter(([, payment]) => payment && Date.now() - payment.since < KEPT_MS));
}

/** Without a `payment` the key's is forgotten. Never rejects. */
export async function keepPayment(payer: string, key: string, payment?: KeptPayment): Promise<void> {
  await paymentsOf(payer);
  hold(payer, { ...held.get()[payer], [key]: payment });
  const [name, payments] = [keptPaymentsKey(payer), await paymentsOf(payer)];
  await (Object.keys(payments).length ? keyValue.set(name, JSON.stringify(payments)) : keyValue.remove(name)).catch(() => undefined);
}

/** The keys under which the shopper has an undelivered or undecided payment. */
export const keptKeys = async () => Object.keys(await paymentsOf(payerNow()));

/** The payment under `key` whose money was taken, whichever screen began it or will finish it. */
export function usePaidFor<Thing>(key: string): KeptPayment<Thing> | undefined {
  const payer = useAppSelector(({ settings }) => payerOf(settings.userProfile));
  const payment = useHeld(held)[payer]?.[key] as KeptPayment<Thing> | undefined;
  return payment?.awaitedUntil ? undefined : payment;
}
