import { PRICE, type AppliedFilters, type FilterGroup, type PriceGroup } from './filters';

/** One entry of a collection's filter options; values come as a list or joined by commas. */
export type FilterOption = { key?: string; value?: unknown };

const NOT_FILTERS = ['min_price', 'max_price', 'id', 'updated_at'];

/** A price from outside; 0 and what is no number bound nothing. */
export const priceBound = (value: unknown): number | null => Number(value ?? 0) || null;

const chosen = (filter: AppliedFilters | null | undefined, title: string): unknown[] => {
  const values = filter?.[title];
  return Array.isArray(values) ? values : [];
};

const placed = (groups: FilterGroup[]): FilterGroup[] => groups.map((group, index) => ({ ...group, index }));

/** The groups of a listing: the first one, the price, the others. `filter` says what is chosen already. */
export function groupsFromOptions(options: (FilterOption | null)[], filter?: AppliedFilters | null): FilterGroup[] {
  const span = (key: string, otherwise: number) => {
    const bound = Number(options.find((option) => option?.key === key)?.value ?? NaN);
    return Number.isNaN(bound) ? otherwise : bound;
  };
  const price: PriceGroup = {
    title: PRICE,
    value: [span('min_price', 0), span('max_price', 100000)],
    applied: [priceBound(filter?.min_price), priceBound(filter?.max_price)],
  };
  const groups = options.flatMap((option): FilterGroup[] => {
    if (!option?.key || NOT_FILTERS.includes(option.key)) return [];
    const already = chosen(filter, option.key);
    const values = String(option.value ?? '').split(',');
    return [{ title: option.key, filters: values.map((value) => ({ value, applied: already.includes(value) })) }];
  });
  return placed([...groups.slice(0, 1), price, ...groups.slice(1)]);
}
