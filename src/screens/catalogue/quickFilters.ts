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
const values = (title: string, group: string, ...chosen: string[]): QuickFilterEntry => ({ title, effect: { kind: 'values', group, values: chosen } });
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

/** The keys to show in the server's order; the two of delivery only where it is fast. */
export function shownQuickFilters(keys: unknown, deliversFast: boolean): QuickFilterKey[] {
  const known = (key: unknown): key is QuickFilterKey => typeof key === 'string' && Object.hasOwn(QUICK_FILTERS, key);
  return (Array.isArray(keys) ? keys : []).filter(known).filter((key) => deliversFast || !NEEDS_FAST_DELIVERY.includes(key));
}

/** What the listing is asked for, and the part of it that the sheet and the chips show; the lit pill stands for the rest. */
type Outcome = { stored: FilterGroup[]; asked: FilterGroup[]; sortValue?: string };

const isGroup = (title: string) => (group: FilterGroup): group is ValueGroup => !isPriceGroup(group) && group.title === title;

/** Chooses those of the values that the listing offers. Where it offers none, all are asked for: the answer is then an honest "no matches". */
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
      return { stored: cleared, asked: cleared, sortValue: effect.sortValue };
    case 'price':
      return { stored: withPriceRange(cleared, [null, null]), asked: withPriceRange(cleared, effect.range) };
    case 'values': {
      const asked = withTarget(cleared, effect.group, effect.values);
      return { stored: offersAll(groups, effect.group, effect.values) ? asked : cleared, asked };
    }
    case 'custom': {
      const others = cleared.filter((group) => group.title !== effect.group);
      return { stored: others, asked: withTarget(others, effect.group, effect.values) };
    }
  }
}

/** The groups without what the quick filter chose in them. */
export function removeQuickFilter(groups: FilterGroup[], { effect }: QuickFilterEntry): FilterGroup[] {
  if (effect.kind === 'price') return withPriceRange(groups, [null, null]);
  if (effect.kind === 'sort') return groups;
  const { group: title, values: target } = effect;
  return groups.map((group) => (isGroup(title)(group) ? withValues(group, target, false) : group));
}

/** Whether a request still asks for what the quick filter stands for, so that its pill may stay lit. */
export function carriesQuickFilter(filter: AppliedFilters | null, { effect }: QuickFilterEntry): boolean {
  if (!filter) return false;
  if (effect.kind === 'sort') return filter.sort_by === effect.sortValue;
  if (effect.kind === 'price') return filter.min_price === effect.range[0] && filter.max_price === effect.range[1];
  const asked = filter[effect.group];
  return Array.isArray(asked) && asked.length === effect.values.length && effect.values.every((value) => asked.includes(value));
}

/** The quick filter that stands for just these values of the custom group. */
export function customQuickFilter(values: AppliedFilters[string]): QuickFilterKey | null {
  const keys = Object.keys(QUICK_FILTERS) as QuickFilterKey[];
  return keys.find((key) => carriesQuickFilter({ [CUSTOM]: values }, QUICK_FILTERS[key])) ?? null;
}
