/** How long a request may hold up the cart that she can order without. */
export const LONGEST_WAIT_MS = 5000;

/**
 * - `blank`: no line is known, and the shop hasn't said yet whether there are any
 * - `covered`: the lines may still change, so the list takes no touches
 * - `adding`: she can change her lines, but not yet order, as something is still missing in the bill
 * - `ready`: she can order
 */
export type Stage = 'blank' | 'covered' | 'adding' | 'ready';

type Request = { isPending: boolean };
const isPending = (request: Request) => request.isPending;

export function stageOf(isKnown: boolean, ofList: Request[], ofBill: Request[]): Stage {
  if (!isKnown) return 'blank';
  if (ofList.some(isPending)) return 'covered';
  return ofBill.some(isPending) ? 'adding' : 'ready';
}
