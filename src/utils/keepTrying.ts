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
 * Calls `retry`, which must not reject, until the returned function ends that: after ever longer pauses, and as soon as the network is back.
 * A pause begins when the promise of the last try has ended, if it returned one.
 */
export function keepTrying(retry: () => unknown): () => void {
  let isOver = false;
  let timer: ReturnType<typeof setTimeout>;
  const wait = (pause: number) => {
    timer = setTimeout(async () => {
      await retry();
      if (!isOver) wait(Math.min(pause * 2, LONGEST_MS));
    }, pause);
  };
  wait(FIRST_MS);
  const endWatch = onNetworkBack(retry);
  return () => {
    isOver = true;
    clearTimeout(timer);
    endWatch();
  };
}
