import {
  isPriceGroup,
  withChosenValues,
  withPriceRange,
  withValues,
  type AppliedFilters,
  type FilterGroup,
  type PriceRange,
  type ValueGroup,
} from './filters';

type Effect =
  | { kind: 'sort'; sortValue: string }
  | { kind: 'price'; range: PriceRange }
  /** Values of a group that the listing may offer as a filter too. */
  | { kind: 'values'; group: string; values: string[] }
  /** Values that the server knows and no collection offers as a filter. */
  | { kind: 'custom'; group: string; values: string[] };

export type QuickFilterEntry = { title: string; effect: Effect };

export const CUSTOM = 'custom';

const sort = (title: string, sortValue: string): QuickFilterEntry => ({ title, effect: { kind: 'sort', sortValue } });
const values = (title: string, group: string, ...chosen: string[]): QuickFilterEntry => ({
  title,
  effect: { kind: 'values', group, values: chosen },
});
const custom = (title: string, value: string): QuickFilterEntry => ({ title, effect: { kind: 'custom', group: CUSTOM, values: [value] } });

/** By the key that a collection's details name. */
export const QUICK_FILTERS = {
  top_rated: sort('Top Rated', 'top_rated'),
  budget_buys: { title: 'Budget Buys', effect: { kind: 'price', range: [0, 1799] } } as QuickFilterEntry,
  new: sort('New', 'latest'),
  rose_gold: values('Colour: Rose Gold', 'color', 'Rose Gold'),
  gold: values('Pure Gold', 'metal', '14K Gold', '18K Gold'),
  mens: values("Men's", 'gender', 'Mens'),
  bestseller_60: custom('BestSeller', 'bestseller_60'),
  trending: custom('Trending', 'trending'),
  popular_30: custom('Popular', 'popular_30'),
  fast_selling: custom('Fast Selling', 'fast_selling'),
  price_drop: custom('Price Drop', 'price_drop'),
  fast_delivery: values('Fast Delivery', 'delivery', 'Get it by Tomorrow'),
  express_delivery: values('Express Delivery', 'delivery', 'Get It In 2 days'),
};

export type QuickFilterKey = keyof typeof QUICK_FILTERS;

const NEEDS_FAST_DELIVERY: QuickFilterKey[] = ['fast_delivery', 'express_delivery'];

/** The quick filters to show, in the server's order. Those for fast delivery are shown only where it is possible. */
export function shownQuickFilters(keys: unknown, deliversFast: boolean): QuickFilterKey[] {
  const known = (key: unknown): key is QuickFilterKey => typeof key === 'string' && Object.hasOwn(QUICK_FILTERS, key);
  return (Array.isArray(keys) ? keys : []).filter(known).filter((key) => deliversFast || !NEEDS_FAST_DELIVERY.includes(key));
}

/** `requested` is sent. `stored` is the part that the filter sheet and the chips show; the quick filter itself shows the rest. */
type Outcome = { stored: FilterGroup[]; requested: FilterGroup[]; sortValue?: string };

const isGroup =
  (title: string) =>
  (group: FilterGroup): group is ValueGroup =>
    !isPriceGroup(group) && group.title === title;

/** Chooses those values that the listing offers. If it offers none, all are requested, so that the shopper sees "no matches". */
function withTarget(groups: FilterGroup[], title: string, target: string[]): FilterGroup[] {
  if (target.some((value) => offersAll(groups, title, [value]))) {
    return withChosenValues(groups, (value, group) => group.title === title && target.includes(value));
  }
  return [...groups.filter((group) => group.title !== title), { title, filters: target.map((value) => ({ value, applied: true })) }];
}

const offersAll = (groups: FilterGroup[], title: string, target: string[]) =>
  groups.some((group) => isGroup(title)(group) && target.every((wanted) => group.filters?.some(({ value }) => value === wanted)));

export function applyQuickFilter(groups: FilterGroup[], { effect }: QuickFilterEntry): Outcome {
  const cleared = withChosenValues(groups, () => false);
  switch (effect.kind) {
    case 'sort':
      return { stored: cleared, requested: cleared, sortValue: effect.sortValue };
    case 'price':
      return { stored: withPriceRange(cleared, [null, null]), requested: withPriceRange(cleared, effect.range) };
    case 'values': {
      const requested = withTarget(cleared, effect.group, effect.values);
      return { stored: offersAll(groups, effect.group, effect.values) ? requested : cleared, requested };
    }
    case 'custom': {
      const others = cleared.filter((group) => group.title !== effect.group);
      return { stored: others, requested: withTarget(others, effect.group, effect.values) };
    }
  }
}

export function removeQuickFilter(groups: FilterGroup[], { effect }: QuickFilterEntry): FilterGroup[] {
  if (effect.kind === 'price') return withPriceRange(groups, [null, null]);
  if (effect.kind === 'sort') return groups;
  const { group: title, values: target } = effect;
  return groups.map((group) => (isGroup(title)(group) ? withValues(group, target, false) : group));
}

/** Whether a request contains exactly the quick filter's choices, so that it counts as active. */
export function carriesQuickFilter(filter: AppliedFilters | null, { effect }: QuickFilterEntry): boolean {
  if (!filter) return false;
  if (effect.kind === 'sort') return filter.sort_by === effect.sortValue;
  if (effect.kind === 'price') return filter.min_price === effect.range[0] && filter.max_price === effect.range[1];
  const requested = filter[effect.group];
  return Array.isArray(requested) && requested.length === effect.values.length && effect.values.every((value) => requested.includes(value));
}

/** The quick filter that chooses exactly these values of the custom group. */
export function customQuickFilter(values: AppliedFilters[string]): QuickFilterKey | null {
  const keys = Object.keys(QUICK_FILTERS) as QuickFilterKey[];
  return keys.find((key) => carriesQuickFilter({ [CUSTOM]: values }, QUICK_FILTERS[key])) ?? null;
}
