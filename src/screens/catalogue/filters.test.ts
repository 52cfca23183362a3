/*
 * These tests pin down how one list of filter groups becomes three results: the object for one
 * server, the search text for the other and the number on the button. A single table feeds the
 * same groups to all three, so a change in how one of them reads a group shows up beside the
 * others. The rest covers a sort without groups, and a reset that must build new groups.
 */
import { getAppliedFilters, getAppliedSearchFilters, getResetFilters, getSublevelAppliedFilters, type FilterGroup, type PriceRange } from './filters';

/**
 * Unchosen values come first: Silver chosen and Brass not gives Brass, then Silver, the order that
 * the reset test expects.
 */
const values = (title: string, chosen: string[], others: string[] = []): FilterGroup => ({
  title,
  filters: [...others.map((value) => ({ value, applied: false })), ...chosen.map((value) => ({ value, applied: true }))],
});
/**
 * The bounds are unknown so that a row can pass text such as '500', which PriceRange forbids.
 */
const price = (applied: unknown): FilterGroup => ({ title: 'Price', value: [0, 25000], applied: applied as PriceRange });
/**
 * A value group without its list, hence the cast. It must read as nothing chosen, and a reset
 * gives it an empty list.
 */
const broken = { title: 'style' } as unknown as FilterGroup;

describe('the chosen filters as sent to both servers, and their number', () => {
  // A bound counts by its type, not its size: 0 is a limit, so the whole slider gives 2, while
  // '500' as text gives none.
  test.each<[string, FilterGroup[], ReturnType<typeof getAppliedFilters>, string, number]>([
    ['nothing to choose from', [], null, '', 0],
    ['nothing chosen', [values('metal', [], ['Silver']), price([null, null]), broken], null, '', 0],
    ['a lowest price', [price([500, null])], { min_price: 500 }, 'price >= 500', 1],
    ['a highest price', [price([null, 999])], { max_price: 999 }, 'price <= 999', 1],
    ['the whole slider', [price([0, 100000])], { min_price: 0, max_price: 100000 }, 'price: IN(0,100000)', 2],
    ['a price that came as text', [price(['500', null])], null, '', 0],
    [
      'values and a price, in the order of the groups',
      [values('metal', ['Silver', '14K Gold'], ['Brass']), price([500, 999]), values('color', ['Rose Gold'])],
      { metal: ['Silver', '14K Gold'], min_price: 500, max_price: 999, color: ['Rose Gold'] },
      'metal: ANY("Silver","14K Gold") AND price: IN(500,999) AND color: ANY("Rose Gold")',
      5,
    ],
    ['a value that could end its own quotes', [values('style', ['a" OR \\'])], { style: ['a" OR \\'] }, 'style: ANY("a\\" OR \\\\")', 1],
  ])('%s', (_name, groups, applied, searchText, count) => {
    expect(getAppliedFilters(groups)).toEqual(applied);
    expect(getAppliedSearchFilters(groups)).toBe(searchText);
    expect(getSublevelAppliedFilters(groups)).toBe(count);
  });

  test('a sort alone is a filter too', () => {
    expect(getAppliedFilters([], 'latest')).toEqual({ sort_by: 'latest' });
    expect(getAppliedFilters([], '')).toBeNull();
  });
});

test('a reset unselects everything, keeps the options and does not modify the old list', () => {
  const groups = [{ ...values('metal', ['Silver'], ['Brass']), index: 0 } as FilterGroup, price([500, null]), broken];
  // The copy has to be taken before the reset, or a modified list would be compared with itself
  // and pass.
  const before = structuredClone(groups);
  expect(getResetFilters(groups)).toEqual([
    {
      title: 'metal',
      index: 0,
      filters: [
        { value: 'Brass', applied: false },
        { value: 'Silver', applied: false },
      ],
    },
    { title: 'Price', value: [0, 25000], applied: [null, null] },
    { title: 'style', filters: [] },
  ]);
  expect(groups).toEqual(before);
  expect(getResetFilters(null)).toEqual([]);
});
