import type { AppliedFilters } from '@/records';
/** One value of a group, as the server names it. */
export type FilterValue = {
  value: string;
  applied: boolean;
  /** Shown instead of a value that is only a code. */
  label?: string;
};

/** Null means no limit on that side. */
export type PriceRange = [low: number | null, high: number | null];

type GroupBase = {
  /** The server's key of the attribute. */
  title: string;
  /** Shown in place of the title. */
  displayTitle?: string;
  /** The position in its list. */
  index?: number;
};

export type ValueGroup = GroupBase & { filters: FilterValue[]; value?: undefined; applied?: undefined };

/** `value` is the span of the price slider, `applied` the chosen range. */
export type PriceGroup = GroupBase & { value: PriceRange; applied: PriceRange; filters?: undefined };

/** Groups are never modified: a change makes new ones. */
export type FilterGroup = ValueGroup | PriceGroup;

export type { AppliedFilters };

export const PRICE = 'Price';

export const isPriceGroup = (group: FilterGroup): group is PriceGroup => group.title === PRICE;

const isNumber = (bound: unknown): bound is number => typeof bound === 'number';

const priceBounds = ({ applied }: PriceGroup): unknown[] => (Array.isArray(applied) ? applied : []);

export const appliedValues = ({ filters }: ValueGroup): string[] => (filters ?? []).filter(({ applied }) => applied).map(({ value }) => value);

/** Null when nothing is chosen and no sort is given. */
export function getAppliedFilters(groups: FilterGroup[], sortValue?: string | null): AppliedFilters | null {
  const applied: AppliedFilters = sortValue ? { sort_by: sortValue } : {};
  for (const group of groups) {
    if (isPriceGroup(group)) {
      const [low, high] = priceBounds(group);
      if (isNumber(low)) applied.min_price = low;
      if (isNumber(high)) applied.max_price = high;
    } else {
      const values = appliedValues(group);
      if (values.length > 0) applied[group.title] = values;
    }
  }
  return Object.keys(applied).length > 0 ? applied : null;
}

/** Whether a filter leaves products out; a sort alone doesn't. */
export const narrows = (filter: AppliedFilters | null | undefined): boolean => Object.keys(filter ?? {}).some((key) => key !== 'sort_by');

const quoted = (value: string) => `"${value.replace(/["\\]/g, '\\$&')}"`;

function searchPart(group: FilterGroup): string | null {
  if (isPriceGroup(group)) {
    const [low, high] = priceBounds(group).map((bound) => bound ?? null);
    if (isNumber(low) && isNumber(high)) return `price: IN(${low},${high})`;
    if (isNumber(low)) return `price >= ${low}`;
    return isNumber(high) ? `price <= ${high}` : null;
  }
  const values = appliedValues(group);
  return values.length > 0 ? `${group.title}: ANY(${values.map(quoted).join(',')})` : null;
}

/** The filter in the retail search's own syntax. */
export const getAppliedSearchFilters = (groups: FilterGroup[]): string => groups.map(searchPart).filter(Boolean).join(' AND ');

/** The number on the filter button: it counts each chosen value and each limit of the price. */
export function getSublevelAppliedFilters(groups?: FilterGroup[] | null): number {
  const choices = (group: FilterGroup) => (isPriceGroup(group) ? priceBounds(group).filter(isNumber).length : appliedValues(group).length);
  return (groups ?? []).reduce((sum, group) => sum + choices(group), 0);
}

export const withPriceRange = (groups: FilterGroup[], applied: PriceRange): FilterGroup[] =>
  groups.map((group) => (isPriceGroup(group) ? { ...group, applied } : group));

/** Chooses exactly the values that `isChosen` accepts; the price stays as it is. */
export const withChosenValues = (groups: FilterGroup[], isChosen: (value: string, group: ValueGroup) => boolean): FilterGroup[] =>
  groups.map((group) =>
    isPriceGroup(group) ? group : { ...group, filters: (group.filters ?? []).map((entry) => ({ ...entry, applied: isChosen(entry.value, group) })) },
  );

/** Switches the given values of a group on or off; the others stay as they are. */
export const withValues = (group: ValueGroup, values: string[], applied: boolean): ValueGroup => ({
  ...group,
  filters: group.filters.map((entry) => (values.includes(entry.value) ? { ...entry, applied } : entry)),
});

/** The groups with nothing chosen. */
export const getResetFilters = (groups?: FilterGroup[] | null): FilterGroup[] =>
  withPriceRange(
    withChosenValues(groups ?? [], () => false),
    [null, null],
  );
