import { isPriceGroup, type FilterGroup, type PriceRange } from '../filters';

export type Band = [from: number, to: number];

const BANDS: Band[] = [
  [500, 999],
  [1000, 1999],
  [2000, 2999],
  [3000, 3999],
  [4000, 4999],
  [5000, 5999],
];
const HIGHEST_FROM = 6000;
const USUAL_MAX = 10000;

/** The highest price on the slider. */
export function sliderMax(groups: FilterGroup[]): number {
  const span = groups.find(isPriceGroup)?.value;
  return span ? Math.trunc(Number(span[1])) || USUAL_MAX : 0;
}

export const priceBands = (max: number): Band[] => [...BANDS, [HIGHEST_FROM, max] as Band].filter(([from]) => from <= max);

export const bandLabel = ([from, to]: Band, max: number) => `₹ ${from} - ${to === max ? 'Above' : `₹ ${to}`}`;

export const isWholeSpan = ([low, high]: PriceRange, max: number) => (low ?? 0) === 0 && (high ?? max) === max;

/** The positions of the bands that a range overlaps. The whole span means that nothing is chosen. */
export function tickedBands(bands: Band[], low: number, high: number, max: number): number[] {
  if (low === 0 && high === max) return [];
  return bands.flatMap(([from, to], index) => (Math.max(from, low) <= Math.min(to, high) ? [index] : []));
}

/** The range after a tap on a band. Bands with a gap between them form no range: then only the tapped one counts. */
export function rangeAfterTap(bands: Band[], ticked: number[], tapped: number, max: number): Band {
  const next = (ticked.includes(tapped) ? ticked.filter((index) => index !== tapped) : [...ticked, tapped]).sort((a, b) => a - b);
  if (next.length === 0) return [0, max];
  const isRun = next.every((index, place) => index === next[0] + place);
  const [first, last] = isRun ? [next[0], next[next.length - 1]] : [tapped, tapped];
  return [bands[first][0], bands[last][1]];
}

/** The whole number in what was typed; nothing typed is 0. */
export const typedPrice = (text: string): number => Number(text.replace(/\D/g, ''));
