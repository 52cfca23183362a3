/** Neighbouring rows of a list, from `first` up to but without `last`. */
export type Slice = { first: number; last: number };

export const heightOf = (heights: number[]): number => heights.reduce((sum, height) => sum + height, 0);

/** The rows that touch a stretch, when they stand one below the other. */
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
 * The next rows to exist on the way to the wanted ones. What is no longer wanted goes at once; a new row comes alone, as
 * several in one frame would hold up the scrolling, and first where the shopper is nearer to the edge.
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
