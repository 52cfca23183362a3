import { pageOf } from '../lookup';

const DAY = 24 * 60 * 60 * 1000;

type Movement = {
  /** Names what the money moved for, so that the same thing never moves it twice. */
  id: string;
  amount: number;
  credited: boolean;
  /** What is left of a credit. */
  left: number;
  title: string;
  subtitle?: string;
  order?: string;
  at: number;
  expiresAt?: number;
};

/** Money or coins of one shopper, as the list of everything that went in and out. */
export type Purse = Movement[];

type Reason = Pick<Movement, 'id' | 'title'> & Partial<Pick<Movement, 'subtitle' | 'order' | 'expiresAt'>>;

/** To whole paise. */
export const rounded = (amount: number) => Math.round(amount * 100) / 100;

const live = (purse: Purse, now: number) => purse.filter((entry) => entry.left > 0 && (entry.expiresAt ?? Infinity) > now);

export const balance = (purse: Purse, now = Date.now()) => rounded(live(purse, now).reduce((sum, entry) => sum + entry.left, 0));

/** Adds an amount; false when it was added before or is nothing. */
export function credit(purse: Purse, amount: number, reason: Reason, now = Date.now()): boolean {
  if (!(amount > 0) || !Number.isFinite(amount) || purse.some((entry) => entry.id === reason.id)) return false;
  purse.push({ ...reason, amount: rounded(amount), left: rounded(amount), credited: true, at: now });
  return true;
}

/** Takes the whole amount, from what expires first, or nothing and false. */
export function spend(purse: Purse, amount: number, reason: Reason, now = Date.now()): boolean {
  if (!(amount > 0) || amount > balance(purse, now) || purse.some((entry) => entry.id === reason.id)) return false;
  let due = rounded(amount);
  for (const entry of live(purse, now).sort((a, b) => (a.expiresAt ?? Infinity) - (b.expiresAt ?? Infinity))) {
    const part = Math.min(entry.left, due);
    entry.left = rounded(entry.left - part);
    due = rounded(due - part);
  }
  purse.push({ ...reason, amount: rounded(amount), left: 0, credited: false, at: now });
  return true;
}

/** What is lost within a month unless it is used, and the first day on which something is. */
export function expiringSoon(purse: Purse, now = Date.now()) {
  const soon = live(purse, now).filter((entry) => (entry.expiresAt ?? Infinity) < now + 30 * DAY);
  return soon.length
    ? { amount: rounded(soon.reduce((sum, entry) => sum + entry.left, 0)), at: Math.min(...soon.map((entry) => entry.expiresAt!)) }
    : null;
}

/** One page of the movements, the newest first, as the wallet screens list them. */
export function statement(purse: Purse, page: unknown, now = Date.now()) {
  const newestFirst = [...purse].sort((a, b) => b.at - a.at);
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
