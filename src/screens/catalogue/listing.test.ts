/*
 * These tests follow a listing's filter from the server's options and an opening filter to groups,
 * and from changed groups back to the filter that is requested. Quick filters are checked in both
 * directions: what they add to the groups, what they take away, and when a request still counts as
 * carrying one. The layout of rows is tested apart from this, with plain products and no filters.
 * Most cases share the options below, so a change there shifts many expected values.
 */
import type { ProductMini } from '@/records';
import { chosenIn, groupsFromOptions } from './filterOptions';
import { getAppliedFilters, isPriceGroup, type FilterGroup } from './filters';
import { choiceOfFilter, choiceOfGroups, choiceOfQuickFilter } from './listingChoice';
import { listingRows } from './listingRows';
import { applyQuickFilter, carriesQuickFilter, QUICK_FILTERS, removeQuickFilter, shownQuickFilters, type QuickFilterKey } from './quickFilters';

/**
 * The mix is deliberate in form: values as joined text and as a list, a price as a number and as
 * text, a key that is no filter, and a null entry that has to be skipped.
 */
const options = [
  { key: 'id', value: 7 },
  { key: 'metal', value: 'Silver,14K Gold,18K Gold' },
  { key: 'color', value: ['Silver', 'Rose Gold'] },
  { key: 'min_price', value: 199 },
  { key: 'max_price', value: '25000' },
  null,
];

describe('the groups of a listing', () => {
  test('the price is in second place; the filter that the listing was opened with is chosen', () => {
    // chosenIn turns the highest price of 0 into no limit, so the range ends as [500, null] and
    // the resulting filter has no max_price.
    const groups = groupsFromOptions(options, chosenIn({ color: ['Rose Gold'], min_price: 500, max_price: 0 }));
    expect(groups.map(({ title, index }) => [title, index])).toEqual([
      ['metal', 0],
      ['Price', 1],
      ['color', 2],
    ]);
    expect(groups[1]).toMatchObject({ value: [199, 25000], applied: [500, null] });
    expect(getAppliedFilters(groups)).toEqual({ color: ['Rose Gold'], min_price: 500 });
  });

  // 'free' isn't a number and max_price is missing, so the span falls back to 0 and 100000. With
  // no other group to stand behind, the price takes index 0.
  test('without groups and prices there is still a price to set', () => {
    expect(
      groupsFromOptions([
        { key: 'updated_at', value: 1 },
        { key: 'min_price', value: 'free' },
      ]),
    ).toEqual([{ title: 'Price', index: 0, value: [0, 100000], applied: [null, null] }]);
  });
});

describe('the filter that a listing is opened with', () => {
  // None of these values is among the options. The sort isn't a list, so it makes no group: it
  // travels in the choice's sort and is added again when the filter is rebuilt.
  const filter = { color: ['Black'], shop_for: ['Men'], custom: ['price_drop'], min_price: 500, sort_by: 'price' };
  const opened = choiceOfFilter(filter);

  test.each([
    ['offer none of it', options],
    ['have not loaded', []],
  ])('is kept by the next choice if the options %s', (_name, offered) => {
    // Chosen values survive because groupsFromOptions merges them with the offered ones, even when
    // nothing is offered. Passing `opened` as the second argument is what brings sort_by back.
    expect(choiceOfGroups(groupsFromOptions(offered, opened.chosen), opened).filter).toEqual(filter);
  });

  test('is shown by the footer and a quick filter, which can be switched off', () => {
    const groups = groupsFromOptions(options, opened.chosen);
    expect(opened).toMatchObject({ sort: { title: 'Price, low to high' }, quickFilter: 'price_drop' });
    // Groups known only from the chosen filter follow the offered ones, so custom comes last. Its
    // value is a code, which is why it gets a label.
    expect(groups.at(-1)?.filters).toEqual([{ value: 'price_drop', applied: true, label: 'Price Drop' }]);
    // Switching off starts from NO_CHOICE, so the sort goes along with the quick filter's value,
    // while the other values and the price stay.
    expect(choiceOfQuickFilter(groups, 'price_drop', true).filter).toEqual({ color: ['Black'], shop_for: ['Men'], min_price: 500 });
  });
});

describe('quick filters', () => {
  const chosen = { metal: ['Silver'], min_price: 300 };
  const groups = groupsFromOptions(options, chosen);
  // This listing lacks 18K Gold and has no color group, so a quick filter can find its values
  // offered in part or not at all.
  const withoutGold = groupsFromOptions([{ key: 'metal', value: 'Silver,14K Gold' }], chosen);

  // The last two columns are the filter requested and the one stored for the chips. They differ
  // where the chips can't show the whole quick filter: with only 14K Gold offered, gold requests
  // that value but stores just the price. A price filter replaces the earlier limit, so 300 gives
  // way to 0 and 1799.
  test.each<[string, QuickFilterKey, FilterGroup[], unknown, unknown]>([
    ['a sort clears the values and keeps the price', 'top_rated', groups, { sort_by: 'top_rated', min_price: 300 }, { min_price: 300 }],
    ['a price adds no chip', 'budget_buys', groups, { min_price: 0, max_price: 1799 }, null],
    [
      'values that the listing offers show in the chips',
      'gold',
      groups,
      { metal: ['14K Gold', '18K Gold'], min_price: 300 },
      { metal: ['14K Gold', '18K Gold'], min_price: 300 },
    ],
    [
      'of values that it offers only in part, that part is requested',
      'gold',
      withoutGold,
      { metal: ['14K Gold'], min_price: 300 },
      { min_price: 300 },
    ],
    [
      'values of a group that it does not offer are requested',
      'rose_gold',
      withoutGold,
      { color: ['Rose Gold'], min_price: 300 },
      { min_price: 300 },
    ],
    ['so is a value that its group lacks', 'rose_gold', groupsFromOptions([{ key: 'color', value: 'Silver' }]), { color: ['Rose Gold'] }, null],
    ['a value that only the server knows never shows', 'bestseller_60', groups, { custom: ['bestseller_60'], min_price: 300 }, { min_price: 300 }],
  ])('%s', (_name, key, before, requested, stored) => {
    const outcome = applyQuickFilter(before, QUICK_FILTERS[key]);
    expect(getAppliedFilters(outcome.requested, outcome.sortValue)).toEqual(requested);
    expect(getAppliedFilters(outcome.stored)).toEqual(stored);
    // getAppliedFilters skips a group with nothing chosen, so the comparison above would miss an
    // unchosen custom group. This checks that the group itself is absent.
    expect(outcome.stored.some(({ title }) => title === 'custom')).toBe(false);
  });

  test('switching one off removes its own choices and nothing else', () => {
    const gold = groupsFromOptions(options, { metal: ['14K Gold', 'Silver'], color: ['Rose Gold'] });
    expect(getAppliedFilters(removeQuickFilter(gold, QUICK_FILTERS.gold))).toEqual({ metal: ['Silver'], color: ['Rose Gold'] });
    // These groups hold a lowest price of 300, not the quick filter's own range, yet both limits
    // are cleared. The slider's span stays.
    const priced = removeQuickFilter(groups, QUICK_FILTERS.budget_buys);
    expect(priced.find(isPriceGroup)).toMatchObject({ applied: [null, null], value: [199, 25000] });
  });

  // A quick filter that is a sort needs exactly that sort, while one made of values or a price
  // allows another sort beside it. An extra value in its group, such as Silver next to the golds,
  // ends it.
  test.each<[QuickFilterKey, Parameters<typeof carriesQuickFilter>[0], boolean]>([
    ['top_rated', { sort_by: 'top_rated' }, true],
    ['top_rated', { sort_by: 'price' }, false],
    ['budget_buys', { min_price: 0, max_price: 1799, sort_by: 'price' }, true],
    ['gold', { metal: ['14K Gold', '18K Gold'], sort_by: 'price' }, true],
    ['gold', { metal: ['14K Gold', '18K Gold', 'Silver'] }, false],
    ['trending', null, false],
  ])('%s is active for %j: %s', (key, filter, isActive) => {
    expect(carriesQuickFilter(filter, QUICK_FILTERS[key])).toBe(isActive);
  });

  test('unknown ones are left out, as are those for fast delivery where it is slow', () => {
    // A plain object inherits toString, so a lookup that didn't check for own keys would accept it
    // as a quick filter.
    const keys = ['express_delivery', 'top_rated', 'toString', null];
    expect(shownQuickFilters(keys, false)).toEqual(['top_rated']);
    expect(shownQuickFilters(keys, true)).toEqual(['express_delivery', 'top_rated']);
    expect(shownQuickFilters(null, true)).toEqual([]);
  });
});

describe('the rows of a listing', () => {
  const pieces = (count: number): ProductMini[] => Array.from({ length: count }, (_, index) => ({ id: index + 1, price: 100 }));
  // A row of products becomes its ids, as in '1 2', and another row its kind, so an expected list
  // reads like the screen.
  const rendered = (listing: Parameters<typeof listingRows>[0]) =>
    listingRows(listing).map((row) => (row.kind === 'products' ? row.products.map(({ id }) => id).join(' ') : row.kind));

  // A section cuts the row short: after 3 products in 2 columns, '3' stands alone and the next row
  // starts with 4. `similarTo` is a product's id, and its rail comes under the whole row, before a
  // section due at the same place. Products without a price are dropped before rows are formed,
  // but app_price is enough to stay.
  test.each([
    ['the sections after 4 products', { products: pieces(6), columns: 2, sectionAfter: 4 }, ['1 2', '3 4', 'section', '5 6']],
    ['an odd number leaves a gap', { products: pieces(5), columns: 2, sectionAfter: 3 }, ['1 2', '3', 'section', '4 5']],
    ['fewer products than that', { products: pieces(3), columns: 2, sectionAfter: 6 }, ['1 2', '3', 'section']],
    ['nothing to sell', { products: [{ id: 1, price: 0 }, { id: 2 }], columns: 2, sectionAfter: 6 }, []],
    ['similar products under the row', { products: pieces(6), columns: 4, similarTo: 2 }, ['1 2 3 4', 'similar', '5 6']],
    ['both', { products: pieces(5), columns: 2, sectionAfter: 2, similarTo: 2 }, ['1 2', 'similar', 'section', '3 4', '5']],
    ['a product without a price', { products: [{ id: 9 }, ...pieces(2), { id: 8, app_price: 5 }], columns: 2 }, ['1 2', '8']],
  ])('%s', (_name, listing, rows) => expect(rendered(listing)).toEqual(rows));

  test('cells are counted through the rows between the products', () => {
    // The rows are '1 2', '3', the section, '4 5' and '6'. Each takes two cells, even the short
    // one and the section, so positions rise by 2.
    expect(listingRows({ products: pieces(6), columns: 2, sectionAfter: 3 }).map(({ position }) => position)).toEqual([0, 2, 4, 6, 8]);
  });
});
