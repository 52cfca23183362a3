import { appliedValues, isPriceGroup, PRICE, type FilterGroup, type PriceGroup } from '../filters';

type FacetValue = { value?: string; count?: number; minValue?: number; maxValue?: number };

/** What the results have in common, as the retail search counts it. */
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

/** The filters that the results offer: the first group, the price, the others. Chosen is what the request asked for. */
export function parseFacets(facets: (Facet | null)[], asked: FilterGroup[] | null): FilterGroup[] {
  const byKey = new Map(facets.flatMap((facet) => (typeof facet?.key === 'string' ? [[facet.key, valuesOf(facet)] as const] : [])));
  const span = byKey.get('price')?.[0];
  const price: PriceGroup = {
    title: PRICE,
    value: [span?.minValue || 0, span?.maxValue || 100000],
    applied: asked?.find(isPriceGroup)?.applied ?? [null, null],
  };

  const chosen = new Map((asked ?? []).map((group) => [group.title, isPriceGroup(group) ? [] : appliedValues(group)]));
  const groups = [...byKey].flatMap(([title, counted]): FilterGroup[] => {
    const values = NOT_FILTERS.includes(title) ? [] : mostFrequent(counted);
    if (values.length === 0) return [];
    const filters = values.map((value) => ({ value, applied: chosen.get(title)?.includes(value) ?? false }));
    return [{ title, displayTitle: getFilterDisplayTitle(title), filters }];
  });
  return [...groups.slice(0, 1), price, ...groups.slice(1)];
}
