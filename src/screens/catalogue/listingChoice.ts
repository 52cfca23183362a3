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

/** What a listing is asked for, and how its controls tell it. It travels with the request, so they always tell what is on screen. */
export type Choice = {
  /** As it is sent. Null asks for the collection as it is. */
  filter: AppliedFilters | null;
  /** What the chips, the badge and the sheet show. */
  chosen: AppliedFilters | null;
  /** Named by the footer. */
  sort: SortOption | null;
  /** The lit pill. */
  quickFilter: QuickFilterKey | null;
  /** The chips of the server's filter strip that were sent. */
  stripTitles: string[];
};

export const NO_CHOICE: Choice = { filter: null, chosen: null, sort: null, quickFilter: null, stripTitles: [] };

/** Of a ready filter: the one that the listing is opened with, or the strip's. */
export const choiceOfFilter = (filter: AppliedFilters | null, stripTitles: string[] = []): Choice => ({
  filter,
  chosen: chosenIn(filter),
  sort: LISTING_SORTS.find(({ value }) => value === filter?.sort_by) ?? null,
  quickFilter: customQuickFilter(filter?.[CUSTOM]),
  stripTitles,
});

/** With other groups or another sort. The pill stays lit only while the request still asks for what it stands for. */
export function choiceOfGroups(groups: FilterGroup[], { sort, quickFilter, stripTitles }: Choice): Choice {
  const filter = getAppliedFilters(groups, sort?.value);
  const isStillLit = quickFilter !== null && carriesQuickFilter(filter, QUICK_FILTERS[quickFilter]);
  return { filter, chosen: filter, sort, quickFilter: isStillLit ? quickFilter : null, stripTitles };
}

/** After a press on a pill, which takes it off when it is lit. */
export function choiceOfPill(groups: FilterGroup[], key: QuickFilterKey, isLit: boolean): Choice {
  if (isLit) return choiceOfGroups(removeQuickFilter(groups, QUICK_FILTERS[key]), NO_CHOICE);
  const { stored, asked, sortValue } = applyQuickFilter(groups, QUICK_FILTERS[key]);
  return { ...NO_CHOICE, filter: getAppliedFilters(asked, sortValue), chosen: getAppliedFilters(stored), quickFilter: key };
}
