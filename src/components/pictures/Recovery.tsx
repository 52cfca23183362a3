import { useEffect, useEffectEvent } from 'react';
import { network } from '@/platform/network';
import { preloadPicture } from '@/platform/Picture';
import { useAppActive } from '@/platform/useAppActive';
import { holder } from '@/utils/holder';
import { useScreenFocus } from '../useScreenFocus';

const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 30_000;

/** The address of the last picture that came: where one comes, others may. */
const latest = holder('');
export const tellCome = latest.set;

/** Pictures that failed together don't ask together, so that the first of them comes soon after the line does. */
const spread = (pause: number) => pause * (0.5 + Math.random() / 2);

type RecoveryProps = { uri: string; onCome: () => void };

/**
 * Asks again for a picture that failed, while the shopper could see it: less and less often, and at once when the network
 * is back or another picture comes. Out of sight, so that what holds the picture's place doesn't flicker.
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
    let askedAt = Date.now();
    const ask = () => {
      askedAt = Date.now();
      preloadPicture(uri).then((hasCome) => hasCome && isWanted && come());
    };
    const askAfter = (pause: number) => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        ask();
        askAfter(Math.min(2 * pause, LONGEST_PAUSE_MS));
      }, spread(pause));
    };
    askAfter(FIRST_PAUSE_MS);
    const stopFollowing = latest.subscribe(() => {
      // One that is broken for good would otherwise be asked for with every picture of a list.
      if (Date.now() - askedAt >= FIRST_PAUSE_MS) ask();
      askAfter(FIRST_PAUSE_MS);
    });
    const stopListening = network.onReachable((isReachable) => {
      if (isReachable && !wasReachable) ask();
      wasReachable = isReachable;
    });
    return () => {
      isWanted = false;
      clearTimeout(timer);
      stopFollowing();
      stopListening();
    };
  }, [uri, isSeen, isActive]);

  return null;
}
