import { network } from '@/platform/network';

const FIRST_MS = 4000;
const LONGEST_MS = 60_000;

/**
 * Calls `retry`, which must not reject, until the returned function ends that: after ever longer pauses, each counted from the end of the
 * last try, and as soon as the network is back.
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

  let wasAway = false;
  const endWatch = network.onReachable((reachable) => {
    if (reachable && wasAway) retry();
    wasAway = !reachable;
  });
  return () => {
    isOver = true;
    clearTimeout(timer);
    endWatch();
  };
}
