import type { Id } from '@/records';
import { holder, useHeld } from '@/utils/holder';
import type { ClaimMode, Progress } from '../claim';

type Run = { mode: ClaimMode; title?: string; result: Promise<{ status: string }> };

/** By order id. Sending goes on when the sheet is closed; until it ends, no other sheet may send a claim for the same order. */
const runs = holder<Partial<Record<Id, Run>>>({});

const hold = (orderId: Id, run?: Run) => runs.set({ ...runs.get(), [orderId]: run });

export const runningClaim = (orderId: Id) => runs.get()[orderId];

export const useRunningClaim = (orderId: Id) => useHeld(runs)[orderId];

/** Does nothing while another claim for the order is being sent. */
export function runClaim<Result extends { status: string }>(orderId: Id, mode: ClaimMode, task: (progress: Progress) => Promise<Result>) {
  if (runningClaim(orderId)) return undefined;
  const result: Promise<Result> = Promise.resolve()
    .then(() => task((title) => hold(orderId, { mode, result, title })))
    .finally(() => hold(orderId));
  hold(orderId, { mode, result });
  return result;
}
