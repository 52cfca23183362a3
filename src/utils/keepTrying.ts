import { network } from '@/platform/network';

const FIRST_MS = 4000;
const LONGEST_MS = 60_000;

/** Calls back whenever the network is there again. Returns a function that ends it. */
export function onNetworkBack(callback: () => void): () => void {
  let wasAway = false;
  return network.onReachable((reachable) => {
    if (reachable && wasAway) callback();
    wasAway = !reachable;
  });
}

/**
 * Calls `retry`, even after it has rejected, until the returned function ends that: after ever longer pauses, and as soon as the network is back.
 * The pauses then begin again, as the first try on a new connection often fails. Each begins when the promise of the last try has ended, if
 * it returned one.
 */
export function keepTrying(retry: () => unknown): () => void {
  let newest = 0;
  let timer: ReturnType<typeof setTimeout>;
  const wait = (pause: number) => {
    timer = setTimeout(() => attempt(Math.min(pause * 2, LONGEST_MS)), pause);
  };
  async function attempt(pause: number) {
    clearTimeout(timer);
    const own = ++newest;
    try {
      await retry();
    } catch {
      // The next try follows all the same.
    }
    if (own === newest) wait(pause);
  }
  wait(FIRST_MS);
  const endWatch = onNetworkBack(() => attempt(FIRST_MS));
  return () => {
    newest++;
    clearTimeout(timer);
    endWatch();
  };
}
