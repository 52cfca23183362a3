import { sparkle } from '@/icons/shapes';

/** With so many percent of its cover gone, a card counts as scratched. */
export const ENOUGH = 25;

/** Rows of sparkles, every other one moved by half a step; one in the middle is large. */
export function sparkles(width: number, height: number): string {
  const step = width / 5;
  const small = Array.from({ length: 35 }, (_, index) => {
    const row = Math.floor(index / 5);
    const place: [number, number] = [((index % 5) + (row % 2 ? 0.25 : 0.75)) * step, (row + 0.5) * (height / 7)];
    const isCovered = Math.hypot(place[0] - width / 2, place[1] - height / 2) < step;
    return isCovered ? '' : sparkle(place, row % 2 ? 5 : 8);
  });
  return [sparkle([width / 2, height / 2], step * 0.75), ...small].join('');
}
