import { useEffect, useEffectEvent } from 'react';
import { network } from '@/platform/network';
import { preloadPicture } from '@/platform/Picture';
import { useAppActive } from '@/platform/useAppActive';
import { holder } from '@/utils/holder';
import { useScreenFocus } from '../useScreenFocus';

const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 30_000;

/** The address of the last picture that loaded. If one loads, the failed ones may load too. */
const latest = holder('');
export const reportLoaded = latest.set;

/** Random, so that pictures that failed together retry one after the other. The first to succeed then makes the others retry at once. */
const spread = (pause: number) => pause * (0.5 + Math.random() / 2);

type RecoveryProps = { uri: string; onLoaded: () => void };

/**
 * Loads a failed picture again while its screen is visible: less and less often, but at once when the network is back or
 * another picture has loaded. This happens in the background, so that the placeholder doesn't flicker.
 */
export function Recovery({ uri, onLoaded }: RecoveryProps) {
  const isSeen = useScreenFocus();
  const isActive = useAppActive();
  const loaded = useEffectEvent(onLoaded);

  useEffect(() => {
    if (!isSeen || !isActive) return undefined;
    let isWanted = true;
    let wasReachable = true;
    let timer: ReturnType<typeof setTimeout>;
    let triedAt = Date.now();
    const retry = () => {
      triedAt = Date.now();
      preloadPicture(uri).then((hasLoaded) => hasLoaded && isWanted && loaded());
    };
    const retryAfter = (pause: number) => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        retry();
        retryAfter(Math.min(2 * pause, LONGEST_PAUSE_MS));
      }, spread(pause));
    };
    retryAfter(FIRST_PAUSE_MS);
    const stopFollowing = latest.subscribe(() => {
      // Without this pause, a picture that is broken for good would be requested again with every picture of a list that loads.
      if (Date.now() - triedAt >= FIRST_PAUSE_MS) retry();
      retryAfter(FIRST_PAUSE_MS);
    });
    const stopListening = network.onReachable((isReachable) => {
      if (isReachable && !wasReachable) retry();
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
