import { wholeNumber } from './sectionStyles';
import type { DynamicSectionItem } from './types';

/** How long each announcement shows, in milliseconds. One without a usable time is passed over. */
export const showingTimes = (items: DynamicSectionItem[]): number[] => items.map(({ switch_time }) => Math.max(0, wholeNumber(switch_time)));

/** The first announcement from a place on that shows for any time, going round; the first of all when none does. */
export function shownFrom(times: number[], start: number): number {
  const order = times.map((_, step) => (start + step) % times.length);
  return order.find((index) => times[index] > 0) ?? 0;
}
