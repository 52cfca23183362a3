import { useEffect, useEffectEvent } from 'react';
import { network } from '@/platform/network';

const FIRST_MS = 4000;
const LAST_MS = 60_000;

/** Calls `retry` while `isNeeded`: after ever longer pauses, and as soon as the network is back. */
export function useRetries(isNeeded: boolean, retry: () => void): void {
  const onTime = useEffectEvent(retry);
  useEffect(() => {
    if (!isNeeded) return;
    let timer: ReturnType<typeof setTimeout>;
    const wait = (pause: number) => {
      timer = setTimeout(() => {
        onTime();
        wait(Math.min(pause * 2, LAST_MS));
      }, pause);
    };
    wait(FIRST_MS);

    let wasAway = false;
    const endWatch = network.onReachable((reachable) => {
      if (reachable && wasAway) onTime();
      wasAway = !reachable;
    });
    return () => {
      clearTimeout(timer);
      endWatch();
    };
  }, [isNeeded]);
}
