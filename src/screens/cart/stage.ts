/**
 * What the shopper can do in her cart:
 * - `blank`: nothing yet, as no line is known and the shop hasn't said whether there are any
 * - `covered`: nothing yet, as her lines or their prices are still being loaded
 * - `adding`: change her lines, but not order, as something that the order needs is still missing
 * - `ready`: order
 */
export type Stage = 'blank' | 'covered' | 'adding' | 'ready';

type Request = { isPending: boolean; isFailing: boolean };

/**
 * `wasOpen`: she could already change her lines during this visit, and still can whatever is loaded again. After a first failure she
 * can as well, but an order waits while the requests are repeated.
 */
export function stageOf(isKnown: boolean, wasOpen: boolean, ofList: Request[], needed: Request[]): Stage {
  if (!isKnown) return 'blank';
  if (!wasOpen && ofList.some(({ isPending, isFailing }) => isPending && !isFailing)) return 'covered';
  return [...ofList, ...needed].some(({ isPending }) => isPending) ? 'adding' : 'ready';
}
