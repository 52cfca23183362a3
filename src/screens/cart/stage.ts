/**
 * What the shopper can do in her cart:
 * - `blank`: nothing yet, as no line is known and the shop hasn't said whether there are any
 * - `covered`: nothing yet, as her lines or their prices are still being loaded
 * - `adding`: change her lines, but not order, as something that the order needs is still missing
 * - `ready`: order
 */
export type Stage = 'blank' | 'covered' | 'adding' | 'ready';

type Request = { isPending: boolean; longestWaitMs?: number };
const isAwaited = ({ isPending, longestWaitMs }: Request) => isPending && longestWaitMs !== undefined;

/** An order waits for each of the `extras` that has a `longestWaitMs`. */
export function stageOf(isKnown: boolean, ofList: Request[], extras: Request[]): Stage {
  if (!isKnown) return 'blank';
  if (ofList.some(isAwaited)) return 'covered';
  return extras.some(isAwaited) ? 'adding' : 'ready';
}
