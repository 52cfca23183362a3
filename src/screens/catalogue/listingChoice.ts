import { LISTING_SORTS, type SortOption } from './CollectionSort';
import { chosenIn } from './filterOptions';
import { getAppliedFilters, type AppliedFilters, type FilterGroup } from './filters';
import {
  applyQuickFilter,
  carriesQuickFilter,
  CUSTOM,
  customQuickFilter,
  QUICK_FILTERS,
  removeQuickFilter,
  type QuickFilterKey,
} from './quickFilters';

/** The chosen filters and sort of a listing. They are kept with each request, so the controls always match the products on screen. */
export type Choice = {
  /** What is sent to the server. Null loads the collection unfiltered. */
  filter: AppliedFilters | null;
  /** What the chips, the badge and the sheet show. */
  chosen: AppliedFilters | null;
  /** Shown in the footer. */
  sort: SortOption | null;
  quickFilter: QuickFilterKey | null;
  /** The chips that were chosen in the server's filter strip. */
  stripTitles: string[];
};

export const NO_CHOICE: Choice = { filter: null, chosen: null, sort: null, quickFilter: null, stripTitles: [] };

/** The choice for a complete filter: the one that the listing is opened with, or one from the server's filter strip. */
export const choiceOfFilter = (filter: AppliedFilters | null, stripTitles: string[] = []): Choice => ({
  filter,
  chosen: chosenIn(filter),
  sort: LISTING_SORTS.find(({ value }) => value === filter?.sort_by) ?? null,
  quickFilter: customQuickFilter(filter?.[CUSTOM]),
  stripTitles,
});

/** The choice after a change of groups or sort. The quick filter stays active only while the request still contains its values. */
export function choiceOfGroups(groups: FilterGroup[], { sort, quickFilter, stripTitles }: Choice): Choice {
  const filter = getAppliedFilters(groups, sort?.value);
  const isStillActive = quickFilter !== null && carriesQuickFilter(filter, QUICK_FILTERS[quickFilter]);
  return { filter, chosen: filter, sort, quickFilter: isStillActive ? quickFilter : null, stripTitles };
}

/** The choice after a press on a quick filter, which switches it on or off. */
export function choiceOfQuickFilter(groups: FilterGroup[], key: QuickFilterKey, isActive: boolean): Choice {
  if (isActive) return choiceOfGroups(removeQuickFilter(groups, QUICK_FILTERS[key]), NO_CHOICE);
  const { stored, requested, sortValue } = applyQuickFilter(groups, QUICK_FILTERS[key]);
  return { ...NO_CHOICE, filter: getAppliedFilters(requested, sortValue), chosen: getAppliedFilters(stored), quickFilter: key };
}
