/*
 * Feeds small hand-made block and section lists to the page content readers. The lists include
 * null entries, missing fields and values that aren't lists, since the readers take unchecked
 * input.
 */
import { extractOfferSnackBarConfig, extractSearchHeaderConfig, filterPresentNewData, filterQuote, filterReplace } from './pageContent';

test('the quote block keeps its first four active quotes', () => {
  const quote = (id: number, isActive = true) => ({ id, isActive });
  const blocks = [
    null,
    { type: 'replace' },
    { type: 'quote', content: { quoteArr: [quote(1), quote(2, false), quote(3), quote(4), quote(5), quote(6)] } },
  ];
  // Inactive quotes go before the cut to four: 2 is dropped, so 5 still fits and 6 doesn't.
  expect(filterQuote(blocks)?.content?.quoteArr).toEqual([quote(1), quote(3), quote(4), quote(5)]);
  expect(filterQuote([{ type: 'quote' }])).toEqual({ type: 'quote' });
});

test('a block is found by its exact type, the gifts block in any case', () => {
  const blocks = [{}, { type: 'Replace' }, { type: 'PRESENT' }];
  expect(filterReplace(blocks)).toBeNull();
  // `toBe` requires the very block from the list, not a copy.
  expect(filterPresentNewData(blocks)).toBe(blocks[2]);
  expect(filterReplace({ success: false })).toBeNull();
});

test("a page's settings fall back field by field", () => {
  const sections = [
    { type: 'search_header_config', additional_data: { search_header_config: { fade_offset: 0, hamburger_color: '#fff', ruvo_logo: '' } } },
    { type: 'offer_snack_bar', additional_data: { offer_snack_bar_config: { offers: ['a'] } } },
  ];
  // A 0 counts as unset, so the offset becomes 500; likewise the empty logo becomes null.
  expect(extractSearchHeaderConfig(sections)).toMatchObject({ fadeOffset: 500, hamburgerColor: '#fff', ruvoIcon: null, gradient: null });
  // A section without data still yields the defaults; only a missing section gives null.
  expect(extractSearchHeaderConfig([{ type: 'search_header_config' }])).toMatchObject({ fadeOffset: 500 });
  expect(extractSearchHeaderConfig([])).toBeNull();
  expect(extractOfferSnackBarConfig(sections)).toEqual({ offers: ['a'], visibleScrollOffset: 0 });
  expect(extractOfferSnackBarConfig(undefined)).toBeNull();
});
