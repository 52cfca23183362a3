/*
 * Checks the pure rules behind a server-built page: batch sizes, section order, the settings found
 * for the bars, and when more sections are due.
 */
import type { PageSection } from '@/api/home';
import { sectionsInBatches, handleDynamicContentState, needsMore } from './serverPage';

/**
 * The `!` holds because a successful answer with an array never gives null.
 */
const homePage = (data: PageSection[]) => handleDynamicContentState({ success: true, data })!;
const pageOf = (count: number) => homePage(Array.from({ length: count }, (_, index) => ({ id: index, index })));

// With batches of 6, 13 sections give 6, 12 and then 13 rather than 18; a further batch changes
// nothing.
test.each([
  [0, [0, 0]],
  [4, [4, 4]],
  [13, [6, 12, 13, 13]],
])('a page of %i sections has %j sections after each batch', (count, expected) => {
  const page = pageOf(count);
  expect(expected.map((_, index) => sectionsInBatches(page, index + 1))).toEqual(expected);
});

test('sections are sorted by their index, and some contain the settings of the bars', () => {
  const page = homePage([
    { id: 'last', index: 3 },
    { id: 'first' },
    { id: 'look', type: 'search_header_config', index: 2, additional_data: { search_header_config: { gradient: ['red'] } } },
    { id: 'offers', type: 'offer_snack_bar', index: 1, additional_data: { offer_snack_bar_config: { offers: [{}], visible_scroll_offset: 300 } } },
  ]);
  // A section without an index counts as 0, so `first` moves ahead of index 1.
  expect(page.sections.map(({ id }) => id)).toEqual(['first', 'offers', 'look', 'last']);
  // The input has no fade offset, so 500 is the default.
  expect(page.header).toMatchObject({ gradient: ['red'], fadeOffset: 500 });
  expect(page.offers).toEqual({ offers: [{}], visibleScrollOffset: 300 });
});

// Once scrolled, the margin is 600: 100 + 700 reaches 1400 - 600 exactly, but misses 1401 - 600 by
// one.
test.each([
  ['a first screenful that is too short', { offset: 0, window: 700, content: 650 }, true],
  ['a window that is full only with the spinner', { offset: 0, window: 700, content: 800 }, true],
  ['a full window before any scrolling', { offset: 0, window: 700, content: 1000 }, false],
  ['scrolling far from the end', { offset: 100, window: 700, content: 1401 }, false],
  ['scrolling near the end', { offset: 100, window: 700, content: 1400 }, true],
  ['a page below another screen', { offset: 900, window: 0, content: 0 }, false],
  ['a page that is shown again, before its content is measured', { offset: 900, window: 700, content: 0 }, false],
])('whether more sections are needed: %s', (_, measures, expected) => {
  expect(needsMore(measures)).toBe(expected);
});
