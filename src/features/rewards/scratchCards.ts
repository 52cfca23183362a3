import { svgText } from '@/icons/picture';
import { solid, sparkle } from '@/icons/shapes';
import { LIGHT_VIOLET } from '@/utils/colors';

/** A card counts as scratched when this much of its cover is gone. */
export const SCRATCHED_PERCENT = 25;

/** Rows of small sparkles, every other row shifted by half a step, around a large one in the middle. */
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

const LIGHT_COVER = { colors: ['#DDDFFB', '#A9ABE6'], inkColor: 'rgba(255, 255, 255, 0.6)' } as const;
const DARK_COVER = { colors: ['#8587D6', '#4A4B81'], inkColor: 'rgba(255, 255, 255, 0.28)' } as const;

/** The colours of the cover for this type of reward. */
export const coverOf = (type: string | null) => (type === 'light' ? LIGHT_COVER : DARK_COVER);

/** The faint pattern behind a reward's offer. */
export const paper = (width: number, height: number) =>
  svgText({ width, height, body: solid(sparkles(width, height), LIGHT_VIOLET, 'opacity=".16"') });
