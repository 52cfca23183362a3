import type { Id } from '@/records';
import { holder, useHeld } from '@/utils/holder';
import type { ClaimLine, ClaimMode, Outcome, Progress } from '../claim';

type Run = { mode: ClaimMode; lines: ClaimLine[]; title?: string; result: Promise<Outcome> };

/** By order id. Sending goes on when the sheet is closed; until it ends, no other sheet may send a claim for the same order. */
const runs = holder<Partial<Record<Id, Run>>>({});

const hold = (orderId: Id, run?: Run) => runs.set({ ...runs.get(), [orderId]: run });

export const runningClaim = (orderId: Id) => runs.get()[orderId];

export const useRunningClaim = (orderId: Id) => useHeld(runs)[orderId];

/** Does nothing while another claim for the order is being sent. */
export function runClaim(orderId: Id, about: Pick<Run, 'mode' | 'lines'>, task: (progress: Progress) => Promise<Outcome>) {
  if (runningClaim(orderId)) return undefined;
  const result: Promise<Outcome> = Promise.resolve()
    .then(() => task((title) => hold(orderId, { ...about, result, title })))
    .finally(() => hold(orderId));
  hold(orderId, { ...about, result });
  return result;
}
