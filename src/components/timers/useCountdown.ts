import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { useScreenFocus } from '../useScreenFocus';
import type { CountdownText } from './countdownTexts';

const TICK_MS = 1000;
const nothing = () => {};

/**
 * The text of a countdown to `endTime`: null once it is over, undefined if there was no `endTime` yet. The component
 * renders again with each new text, so use this in a small one that shows only the time. Under another screen the countdown
 * pauses; when that closes it catches up, and calls `onEnd` if it is over by then.
 */
export function useCountdown(endTime: number | null | undefined, textOf: CountdownText, onEnd?: () => void): string | null | undefined {
  const isSeen = useScreenFocus();
  /** Kept even if the caller removes `endTime`, so that a countdown that is over stays over. */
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
