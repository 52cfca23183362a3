import { useEffect, useEffectEvent } from 'react';
import { network } from '@/platform/network';
import { preloadPicture } from '@/platform/Picture';
import { useAppActive } from '@/platform/useAppActive';
import { useScreenFocus } from '../useScreenFocus';

const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 30_000;

type RecoveryProps = { uri: string; onCome: () => void };

/**
 * Asks again for a picture that failed, while the shopper could see it: less and less often, and at once when the network
 * is back. Out of sight, so that what holds the picture's place doesn't flicker.
 */
export function Recovery({ uri, onCome }: RecoveryProps) {
  const isSeen = useScreenFocus();
  const isActive = useAppActive();
  const come = useEffectEvent(onCome);

  useEffect(() => {
    if (!isSeen || !isActive) return undefined;
    let isWanted = true;
    let wasReachable = true;
    let timer: ReturnType<typeof setTimeout>;
    const ask = () => preloadPicture(uri).then((hasCome) => hasCome && isWanted && come());
    const askAfter = (pause: number) => {
      timer = setTimeout(() => {
        ask();
        askAfter(Math.min(2 * pause, LONGEST_PAUSE_MS));
      }, pause);
    };
    askAfter(FIRST_PAUSE_MS);
    const stopListening = network.onReachable((isReachable) => {
      if (isReachable && !wasReachable) ask();
      wasReachable = isReachable;
    });
    return () => {
      isWanted = false;
      clearTimeout(timer);
      stopListening();
    };
  }, [uri, isSeen, isActive]);

  return null;
}
