import { tabs, type Release } from '@/platform/tabs';
import type { Id } from '@/records';

/** Reserves a payment of the journal. False while another tab, or other work of this one, is taking, reporting or delivering it. */
export type Reserve = (id: Id) => Promise<boolean>;

const reserved = new Set<string>();

/** What `work` reserves stays reserved until it ends. A closed tab loses its reservations, so that its payments can be finished elsewhere. */
export async function withReservations<Result>(work: (reserve: Reserve) => Promise<Result>): Promise<Result> {
  const own = new Map<string, Release>();
  async function reserve(id: Id): Promise<boolean> {
    const name = `payment ${id}`;
    if (own.has(name)) return true;
    if (reserved.has(name)) return false;
    reserved.add(name);
    const release = await tabs.reserve(name);
    if (release) own.set(name, release);
    else reserved.delete(name);
    return !!release;
  }
  try {
    return await work(reserve);
  } finally {
    for (const [name, release] of own) {
      await release();
      reserved.delete(name);
    }
  }
}

let taking = 0;

/** Whether this tab is taking a payment or sending an order now, which a reload would interrupt. */
export const isTakingPayment = () => taking > 0;

/**
 * Runs from before the gateway opens, or the order is sent, until its end is known or the shopper leaves it. `work` reserves a payment
 * before it writes it into the journal.
 */
export async function whileTaking<Result>(work: (reserve: Reserve) => Promise<Result>): Promise<Result> {
  taking++;
  try {
    return await withReservations(work);
  } finally {
    taking--;
  }
}
