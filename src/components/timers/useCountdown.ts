import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { useScreenFocus } from '../useScreenFocus';
import type { CountdownText } from './countdownTexts';

const TICK_MS = 1000;
const nothing = () => {};

/**
 * The text of a countdown to a moment of the device's clock: null once it is over, undefined while there was no moment
 * to count to. Only a changed text redraws its component, so keep the digits in a component of their own.
 * Under another screen the countdown rests; when that closes it catches up, its end included.
 */
export function useCountdown(endTime: number | null | undefined, textOf: CountdownText, onEnd?: () => void): string | null | undefined {
  const isSeen = useScreenFocus();
  /** Stays when the caller takes the end away: what is over doesn't come back. */
  const [end, setEnd] = useState(endTime || 0);
  if (endTime && endTime !== end) setEnd(endTime);

  const read = () => (end ? textOf(end - Date.now()) : undefined);
  const tick = (listener: () => void) => {
    if (!endTime || !isSeen || read() === null) return nothing;
    const timer = setInterval(() => {
      if (read() === null) clearInterval(timer);
      listener();
    }, TICK_MS);
    return () => clearInterval(timer);
  };
  const text = useSyncExternalStore(tick, read, read);

  const isOver = text === null;
  const finish = useEffectEvent(() => onEnd?.());
  useEffect(() => {
    if (isOver) finish();
  }, [isOver, end]);

  return text;
}
