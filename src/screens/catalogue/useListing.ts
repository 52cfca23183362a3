/*
 * Turns each action of the shopper on a collection's listing into a Choice and loads the paged
 * list with it. The choice in force isn't stored here but read back from the products on screen,
 * so the groups, the quick filters and the next action build on what was really loaded and not on
 * a request still running. Details, filter options and sections have their own requests beside the
 * list, and the sections wait until the details give them a place.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { dataOf } from '@/api/answers';
import { CollectionApi } from '@/api/products';
import { useLoaded, usePagedList } from '@/components/async';
import { useRemoteConfig } from '@/config/remoteConfig';
import type { Id } from '@/records';
import { store, useAppSelector } from '@/store';
import type { SortOption } from './CollectionSort';
import { groupsFromOptions, type FilterOption } from './filterOptions';
import { isPriceGroup, withPriceRange, withValues, type AppliedFilters, type FilterGroup, type PriceRange } from './filters';
import { choiceOfFilter, choiceOfGroups, choiceOfQuickFilter, NO_CHOICE, type Choice } from './listingChoice';
import { fetchDetails, NO_DETAILS } from './listingDetails';
import { fetchListingPage, plainSortOf, reportTitle, type CollectionProductPageParams } from './listingRequests';
import { QUICK_FILTERS, shownQuickFilters, type QuickFilterKey } from './quickFilters';
import { useSectionPage } from './useSectionPage';

const BOTH = [GOOGLE_EVENT, MO_ENGAGE_EVENT];
const FAST_DELIVERY_EVENTS: Partial<Record<QuickFilterKey, string>> = {
  fast_delivery: 'fastdelivery_quick_filter_click',
  express_delivery: 'expressdelivery_quick_filter_click',
};

async function fetchOptions(id: Id): Promise<FilterOption[]> {
  const { pincode } = store.getState().pincode;
  const options = await dataOf(CollectionApi.fetchCollectionFilter(id, { pincode: pincode || undefined }));
  // An answer that isn't a list counts as having no filters, not as a failure.
  return Array.isArray(options) ? options : [];
}

/** Loads a collection's listing, and loads it again for each choice of filters or sort. */
export function useListing(params: CollectionProductPageParams) {
  const { id } = params;
  const config = useRemoteConfig();
  const [details, setDetails] = useState(NO_DETAILS);
  /** The quick filters pressed since the details were loaded, newest first. */
  const [pressed, setPressed] = useState<QuickFilterKey[]>([]);
  const { list, ...products } = usePagedList(fetchListingPage);
  // Loaded after the first products, which matter more.
  const options = useLoaded(id && products.shown ? `filters ${id}` : null, () => fetchOptions(id!));
  const deliversFast = useAppSelector(({ pincode }) => !!pincode.pincode && pincode.fastDelivery === true);

  const choice: Choice = products.shown ?? NO_CHOICE;
  // A null name means there is nothing to request: that holds while sectionAfter is 0 or the id is
  // missing.
  const section = useSectionPage(details.sectionAfter > 0 && id ? `plp-dynamic-${id}` : null, choice, products.version);
  const groups = groupsFromOptions(options.data ?? [], choice.chosen);
  const active = choice.quickFilter;
  // The quick filters are ordered as the active one, then the pressed ones still offered, then the
  // rest, and the Set keeps only the first place of a repeated key. With A, B, C offered, C
  // pressed and then B, and B active, the list B, B, C, A, B, C becomes B, C, A.
  const offered = shownQuickFilters(details.quickFilters, deliversFast);
  // The active one is shown even if it isn't offered, as a press on it is the way to switch it off.
  const quickFilters = [...new Set([...(active ? [active] : []), ...pressed.filter((key) => offered.includes(key)), ...offered])];

  // Every changed choice is loaded through here, and without an id nothing happens. The collection
  // and the plain sort are set after the spread, so they win over anything the choice carries.
  const load = (next: Choice) => {
    if (id) list.load({ ...next, collection: { ...params, id }, plainSort: plainSortOf(id, config) });
  };
  // Removing a single price or value also switches off the active quick filter, but keeps the
  // sort.
  const loadWithoutChip = (rest: FilterGroup[]) => load(choiceOfGroups(rest, { ...choice, quickFilter: null }));

  const loadDetails = () => {
    if (!id) return;
    fetchDetails(id, config).then(
      (found) => {
        // The presses are dropped together with the details they were made on, so after a refresh
        // only the active filter stands ahead of the offered order. If the request fails, both
        // stay as they are.
        setDetails(found);
        setPressed([]);
      },
      () => undefined,
    );
  };
  const retryOptions = () => {
    if (options.status === 'failed') options.retry();
  };

  const open = useEffectEvent(() => {
    loadDetails();
    load(choiceOfFilter(params.filter ?? null));
    addPageOpenAnalytics('CollectionProductPage', { collection_id: id, display_title: params.displayTitle ?? '' });
  });
  // Runs once per mount, so a later change of params doesn't load the list by itself.
  useEffect(() => open(), []);

  return {
    config,
    details,
    choice,
    options,
    groups,
    section,
    products,
    isLoading: products.status === 'loading' || (products.status === 'idle' && !!id),
    quickFilters,
    loadMore: list.loadMore,
    retryOptions,

    // Details and products are always fetched again, options and sections only if their last
    // attempt failed.
    refresh() {
      loadDetails();
      retryOptions();
      section.retryIfFailed();
      list.refresh();
    },

    chooseSort(sort: SortOption) {
      load(choiceOfGroups(groups, { ...choice, sort }));
      sendGenericEvent(BOTH, 'CollectionSorting', { action: sort.title, collectionName: reportTitle(params) });
    },

    applyGroups: (next: FilterGroup[], isCleared = false) => load(isCleared ? NO_CHOICE : choiceOfGroups(next, choice)),

    pressQuickFilter(key: QuickFilterKey) {
      const isActive = key === active;
      const values = { name: QUICK_FILTERS[key].title, action: isActive ? 'remove' : 'apply' };
      const special = FAST_DELIVERY_EVENTS[key];
      if (special) sendGenericEvent(BOTH, special, values);
      sendGenericEvent(BOTH, 'QuickFilterAction', values);

      // A repeated press moves the key to the front: A, B becomes B, A when B is pressed.
      // Switching a filter off leaves the order alone.
      if (!isActive) setPressed([key, ...pressed.filter((other) => other !== key)]);
      load(choiceOfQuickFilter(groups, key, isActive));
    },

    removePrice: (applied: PriceRange) => loadWithoutChip(withPriceRange(groups, applied)),

    removeValue: ({ title }: FilterGroup, removed: string) =>
      loadWithoutChip(groups.map((group) => (group.title === title && !isPriceGroup(group) ? withValues(group, [removed], false) : group))),

    /** Called by the server's filter strip among the products. */
    showProducts: (filter: AppliedFilters, titles: string[], isCleared: boolean) => load(isCleared ? NO_CHOICE : choiceOfFilter(filter, titles)),
  };
}
