/** Neighbouring rows of a list, from `first` up to but without `last`. */
export type Slice = { first: number; last: number };

export const heightOf = (heights: number[]): number => heights.reduce((sum, height) => sum + height, 0);

/** The rows that lie, at least partly, between two heights of the list. */
export function rowsWithin(heights: number[], from: number, to: number): Slice {
  const slice = { first: 0, last: 0 };
  let top = 0;
  heights.forEach((height, index) => {
    if (top + height <= from) slice.first = index + 1;
    if (top < to) slice.last = index + 1;
    top += height;
  });
  return { first: Math.min(slice.first, slice.last), last: slice.last };
}

/**
 * The next rows to render on the way to the wanted ones. Rows that aren't wanted any more are removed at once. New ones are
 * added one at a time, as several in one frame would make the scrolling stutter, and first at the end that the shopper is
 * nearer to.
 */
export function stepTowards(now: Slice, wanted: Slice, visible: Slice): Slice {
  const first = Math.max(now.first, wanted.first);
  const last = Math.min(now.last, wanted.last);
  if (first >= last) return { first: visible.first, last: Math.min(visible.first + 1, wanted.last) };
  const lacksBefore = first > wanted.first;
  const lacksAfter = last < wanted.last;
  const isNearerBefore = visible.first - first < last - visible.last;
  if (lacksBefore && (isNearerBefore || !lacksAfter)) return { first: first - 1, last };
  return { first, last: lacksAfter ? last + 1 : last };
}
