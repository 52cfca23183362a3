/** The cart waits no longer for an answer that an order can do without. */
export const LONGEST_WAIT_MS = 5000;

/**
 * What the shopper can do in her cart:
 * - `blank`: nothing yet, as no line is known and the shop hasn't said whether there are any
 * - `covered`: nothing yet, as her lines or their prices are still being loaded
 * - `adding`: change her lines, but not order, as something that belongs to the order is still missing
 * - `ready`: order
 */
export type Stage = 'blank' | 'covered' | 'adding' | 'ready';

type Request = { isPending: boolean };
const isPending = (request: Request) => request.isPending;

export function stageOf(isKnown: boolean, ofList: Request[], ofBill: Request[]): Stage {
  if (!isKnown) return 'blank';
  if (ofList.some(isPending)) return 'covered';
  return ofBill.some(isPending) ? 'adding' : 'ready';
}
