/*
 * Walks a list from one rendered slice to the next with `stepTowards`, as scrolling would, and
 * checks where it settles, how many rows a step adds and which come first. `rowsWithin` supplies
 * both the visible and the wanted rows.
 */
import { rowsWithin, stepTowards, type Slice } from './rowWindow';

/**
 * Uneven on purpose: each three rows take 340, so row 33 starts at 3740.
 */
const heights = Array.from({ length: 50 }, (_, row) => (row % 3 ? 100 : 140));

/** The rendered rows after each step, until nothing changes any more. */
function walk(from: Slice, top: number): Slice[] {
  const visible = rowsWithin(heights, top, top + 300);
  const wanted = rowsWithin(heights, top - 300, top + 600);
  const steps = [from];
  for (;;) {
    const now = steps[steps.length - 1];
    const next = stepTowards(now, wanted, visible);
    if (next.first === now.first && next.last === now.last) return steps;
    steps.push(next);
  }
}

test.each([
  ['from the start', { first: 0, last: 1 }, 0, { first: 0, last: 6 }],
  ['a little down', { first: 0, last: 6 }, 500, { first: 1, last: 10 }],
  ['a little up', { first: 10, last: 20 }, 900, { first: 5, last: 13 }],
  ['far away', { first: 0, last: 6 }, 4000, { first: 32, last: 41 }],
  ['to the very end', { first: 0, last: 6 }, 5400, { first: 45, last: 50 }],
])('%s, rows are added one at a time', (_name, from, top, end) => {
  const steps = walk(from, top);
  expect(steps[steps.length - 1]).toEqual(end);
  steps.slice(1).forEach((now, step) => {
    // `slice(1)` shifts the index by one, so this is the slice just before `now`.
    const before = steps[step];
    const kept = Math.max(0, Math.min(now.last, before.last) - Math.max(now.first, before.first));
    expect(now.last - now.first - kept).toBeLessThanOrEqual(1);
  });
});

test('after a jump the rows in the window come first', () => {
  const visible = rowsWithin(heights, 4000, 4300);
  // At 4000 rows 35 to 37 are visible, so three steps must render them: 35, then 36, then 37.
  const soon = walk({ first: 0, last: 6 }, 4000)[visible.last - visible.first];
  expect(soon.first).toBeLessThanOrEqual(visible.first);
  expect(soon.last).toBeGreaterThanOrEqual(visible.last);
});
