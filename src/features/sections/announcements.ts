import { wholeNumber } from './sectionStyles';
import type { DynamicSectionItem } from './types';

/** How long each announcement is shown, in milliseconds. One without a valid time gets 0 and is skipped. */
export const showingTimes = (items: DynamicSectionItem[]): number[] => items.map(({ switch_time }) => Math.max(0, wholeNumber(switch_time)));

/** The next announcement with a time, from `start` on and then from the beginning. The first one if none has a time. */
export function nextShown(times: number[], start: number): number {
  const order = times.map((_, step) => (start + step) % times.length);
  return order.find((index) => times[index] > 0) ?? 0;
}
