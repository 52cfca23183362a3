import { appliedValues, isPriceGroup, PRICE, type FilterGroup, type PriceGroup } from '../filters';

type FacetValue = { value?: string; count?: number; minValue?: number; maxValue?: number };

/** An attribute of the results, with the number of products for each of its values, as the retail search returns it. */
export type Facet = { key?: string; values?: FacetValue[] };

const NOT_FILTERS = ['price', 'id', 'updated_at', 'min_price', 'max_price'];
const NAMES: Record<string, string> = { shopFor: 'Shop For', subCategory: 'Sub Category' };

export function getFilterDisplayTitle(key: string): string {
  const name = key.replace(/^attributes\./, '');
  return Object.hasOwn(NAMES, name) ? NAMES[name] : name;
}

const valuesOf = ({ values }: Facet): FacetValue[] => (Array.isArray(values) ? values.filter(Boolean) : []);

/** The most frequent first. A value with commas stands for several. */
const mostFrequent = (values: FacetValue[]): string[] =>
  [...values]
    .sort((a, b) => (b.count ?? 0) - (a.count ?? 0))
    .flatMap(({ value }) => String(value ?? '').split(','))
    .filter(Boolean);

/** The filter groups that the results offer, the price in second place. The values that the request contained are marked as chosen. */
export function parseFacets(facets: (Facet | null)[], requested: FilterGroup[] | null): FilterGroup[] {
  const byKey = new Map(facets.flatMap((facet) => (typeof facet?.key === 'string' ? [[facet.key, valuesOf(facet)] as const] : [])));
  const span = byKey.get('price')?.[0];
  const price: PriceGroup = {
    title: PRICE,
    value: [span?.minValue || 0, span?.maxValue || 100000],
    applied: requested?.find(isPriceGroup)?.applied ?? [null, null],
  };

  const chosen = new Map((requested ?? []).map((group) => [group.title, isPriceGroup(group) ? [] : appliedValues(group)]));
  const groups = [...byKey].flatMap(([title, counted]): FilterGroup[] => {
    const values = NOT_FILTERS.includes(title) ? [] : mostFrequent(counted);
    if (values.length === 0) return [];
    const filters = values.map((value) => ({ value, applied: chosen.get(title)?.includes(value) ?? false }));
    return [{ title, displayTitle: getFilterDisplayTitle(title), filters }];
  });
  return [...groups.slice(0, 1), price, ...groups.slice(1)];
}
