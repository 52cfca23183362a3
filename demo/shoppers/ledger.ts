import { pageOf } from '../lookup';

const DAY = 24 * 60 * 60 * 1000;

type Movement = {
  /** Identifies the reason of the movement, so that nothing is booked twice. */
  id: string;
  amount: number;
  credited: boolean;
  /** The part of a credit that isn't spent yet. */
  left: number;
  title: string;
  subtitle?: string;
  order?: string;
  at: number;
  expiresAt?: number;
};

/** All movements of one shopper's money or coins. */
export type Ledger = Movement[];

type Reason = Pick<Movement, 'id' | 'title'> & Partial<Pick<Movement, 'subtitle' | 'order' | 'expiresAt'>>;

/** Rounds to whole paise. */
export const rounded = (amount: number) => Math.round(amount * 100) / 100;

const live = (ledger: Ledger, now: number) => ledger.filter((entry) => entry.left > 0 && (entry.expiresAt ?? Infinity) > now);

export const balance = (ledger: Ledger, now = Date.now()) => rounded(live(ledger, now).reduce((sum, entry) => sum + entry.left, 0));

/** Adds an amount. False when it was added before or isn't positive. */
export function credit(ledger: Ledger, amount: number, reason: Reason, now = Date.now()): boolean {
  if (!(amount > 0) || !Number.isFinite(amount) || ledger.some((entry) => entry.id === reason.id)) return false;
  ledger.push({ ...reason, amount: rounded(amount), left: rounded(amount), credited: true, at: now });
  return true;
}

/** Takes an amount, first from credits that expire soon. If the balance is too low, it takes nothing and returns false. */
export function spend(ledger: Ledger, amount: number, reason: Reason, now = Date.now()): boolean {
  if (!(amount > 0) || amount > balance(ledger, now) || ledger.some((entry) => entry.id === reason.id)) return false;
  let due = rounded(amount);
  for (const entry of live(ledger, now).sort((a, b) => (a.expiresAt ?? Infinity) - (b.expiresAt ?? Infinity))) {
    const part = Math.min(entry.left, due);
    entry.left = rounded(entry.left - part);
    due = rounded(due - part);
  }
  ledger.push({ ...reason, amount: rounded(amount), left: 0, credited: false, at: now });
  return true;
}

/** The amount that expires within a month, and the first day on which some of it does. */
export function expiringSoon(ledger: Ledger, now = Date.now()) {
  const soon = live(ledger, now).filter((entry) => (entry.expiresAt ?? Infinity) < now + 30 * DAY);
  return soon.length
    ? { amount: rounded(soon.reduce((sum, entry) => sum + entry.left, 0)), at: Math.min(...soon.map((entry) => entry.expiresAt!)) }
    : null;
}

/** One page of the movements, the newest first, as the wallet screens list them. */
export function statement(ledger: Ledger, page: unknown, now = Date.now()) {
  const newestFirst = [...ledger].sort((a, b) => b.at - a.at);
  return pageOf(newestFirst, page).map((entry) => ({
    id: entry.id,
    amount: entry.amount,
    is_credited: entry.credited,
    is_expired: (entry.expiresAt ?? Infinity) <= now,
    title: entry.title,
    subtitle: entry.subtitle,
    order_id: entry.order,
    timestamp: entry.at,
    expiry_date: entry.expiresAt,
  }));
}
