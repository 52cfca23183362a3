import { digits, type CountdownText } from '@/components/timers/countdownTexts';
import { useCountdown } from '@/components/timers/useCountdown';
import type { DynamicSection } from '../types';

/** Hours, minutes and seconds, separated by colons. Days are shown as hours. */
export const calculatedRemainingTime: CountdownText = (remaining) =>
  remaining > 0 ? [remaining / 3_600_000, (remaining % 3_600_000) / 60_000, (remaining % 60_000) / 1000].map(digits).join(':') : null;

/** Undefined for a section without an end. A null or invalid end counts as past. */
export const endOf = ({ expiry_at: end }: DynamicSection): number | undefined =>
  end === undefined ? undefined : Number(end) || Date.parse(String(end)) || 0;

export const hasEnded = (section: DynamicSection): boolean => Date.now() > (endOf(section) ?? Infinity);

/** The three figures, or undefined when no time is left. */
export const useRemaining = (until?: number, onEnd?: () => void) => useCountdown(until, calculatedRemainingTime, onEnd)?.split(':');
