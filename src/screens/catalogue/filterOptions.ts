import { PRICE, type AppliedFilters, type FilterGroup, type FilterValue, type PriceGroup } from './filters';
import { CUSTOM, customQuickFilter, QUICK_FILTERS } from './quickFilters';

/** One entry of a collection's filter options; values come as a list or joined by commas. */
export type FilterOption = { key?: string; value?: unknown };

const NOT_FILTERS = ['min_price', 'max_price', 'id', 'updated_at', PRICE];

/** The choices of a filter that comes from a link or the server, where a price of 0 or one that isn't a number means no limit. */
export const chosenIn = (filter: AppliedFilters | null | undefined): AppliedFilters | null =>
  filter ? { ...filter, min_price: Number(filter.min_price) || undefined, max_price: Number(filter.max_price) || undefined } : null;

function valuesOf(title: string, offered: string[], chosen: string[]): FilterValue[] {
  return [...new Set([...offered, ...chosen])].map((value) => {
    const pick = title === CUSTOM ? customQuickFilter([value]) : null;
    return { value, applied: chosen.includes(value), ...(pick && { label: QUICK_FILTERS[pick].title }) };
  });
}

const placed = (groups: FilterGroup[]): FilterGroup[] => groups.map((group, index) => ({ ...group, index }));

/**
 * The filter groups of a listing, the price in second place. A chosen value is included even if the options don't offer it or
 * haven't loaded, so that it is shown as a chip and the shopper's next choice keeps it.
 */
export function groupsFromOptions(options: (FilterOption | null)[], chosen?: AppliedFilters | null): FilterGroup[] {
  const span = (key: string, otherwise: number) => {
    const bound = Number(options.find((option) => option?.key === key)?.value ?? NaN);
    return Number.isNaN(bound) ? otherwise : bound;
  };
  const price: PriceGroup = {
    title: PRICE,
    value: [span('min_price', 0), span('max_price', 100000)],
    applied: [chosen?.min_price ?? null, chosen?.max_price ?? null],
  };
  const offered = new Map(options.flatMap((option) => (option?.key ? [[option.key, String(option.value ?? '').split(',')] as const] : [])));
  const wanted = new Map(
    Object.entries(chosen ?? {}).flatMap(([key, values]) => (Array.isArray(values) && values.length ? [[key, values] as const] : [])),
  );
  const groups = [...new Set([...offered.keys(), ...wanted.keys()])]
    .filter((title) => !NOT_FILTERS.includes(title))
    .map((title) => ({ title, filters: valuesOf(title, offered.get(title) ?? [], wanted.get(title) ?? []) }));
  return placed([...groups.slice(0, 1), price, ...groups.slice(1)]);
}
