import { useEffect, useEffectEvent, useState } from 'react';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { CollectionApi } from '@/api/products';
import { getCurrentRemoteConfig } from '@/config/remoteConfig';
import { store, useAppSelector } from '@/store';
import type { Id } from '@/store/models';
import type { SortOption } from './CollectionSort';
import { groupsFromOptions, priceBound, type FilterOption } from './filterOptions';
import {
  getAppliedFilters,
  getResetFilters,
  isPriceGroup,
  withChosenValues,
  withPriceRange,
  withValues,
  type AppliedFilters,
  type FilterGroup,
  type PriceRange,
} from './filters';
import { fetchDetails, NO_DETAILS } from './listingDetails';
import { fetchListingPage, plainSortOf, reportTitle, type CollectionProductPageParams } from './listingRequests';
import { applyQuickFilter, carriesQuickFilter, QUICK_FILTERS, removeQuickFilter, shownQuickFilters, type QuickFilterKey } from './quickFilters';
import { usePagedList } from '@/components/loading/usePagedList';

/** What the shopper has chosen, as the sheets and chips show it. */
type Choice = {
  /** Null until the collection's filters came. */
  groups: FilterGroup[] | null;
  sort: SortOption | null;
  /** The chosen tiles of the server's filter strip. */
  stripTitles: string[] | null;
};

const NO_CHOICE: Choice = { groups: null, sort: null, stripTitles: null };
const BOTH = [GOOGLE_EVENT, MO_ENGAGE_EVENT];
const FAST_DELIVERY_EVENTS: Partial<Record<QuickFilterKey, string>> = {
  fast_delivery: 'fastdelivery_quick_filter_click',
  express_delivery: 'expressdelivery_quick_filter_click',
};

/** The choice as the server's filter strip wants it. */
const chosenBy = (groups: FilterGroup[], filter: AppliedFilters): FilterGroup[] =>
  withPriceRange(
    groups.map((group) => {
      const wanted = filter[group.title];
      if (isPriceGroup(group) || !Object.hasOwn(filter, group.title)) return group;
      return withChosenValues([group], (value) => Array.isArray(wanted) && wanted.includes(value))[0];
    }),
    [priceBound(filter.min_price), priceBound(filter.max_price)],
  );

async function fetchOptions(id: Id): Promise<FilterOption[] | null> {
  const { pincode } = store.getState().pincode;
  const { data: answer } = await CollectionApi.fetchCollectionFilter(id, { pincode: pincode || undefined });
  return Array.isArray(answer.data) ? answer.data : null;
}

/** Loads a collection's listing and decides what each choice of the shopper asks for. */
export function useListing(params: CollectionProductPageParams) {
  const { id } = params;
  const [config] = useState(getCurrentRemoteConfig);
  const [details, setDetails] = useState(NO_DETAILS);
  const [choice, setChoice] = useState(NO_CHOICE);
  /** The quick filters pressed since the details came, newest first. */
  const [pressed, setPressed] = useState<QuickFilterKey[]>([]);
  const { list, ...products } = usePagedList(fetchListingPage);
  const deliversFast = useAppSelector(({ pincode }) => !!pincode.pincode && pincode.fastDelivery === true);

  const groups = choice.groups ?? [];
  const lit = products.shown?.quickFilter ?? null;
  const offered = shownQuickFilters(details.quickFilters, deliversFast);
  const quickFilters = [...new Set([lit, ...pressed, ...offered])].filter((key) => key !== null && offered.includes(key)) as QuickFilterKey[];

  const load = (filter: AppliedFilters | null, quickFilter: QuickFilterKey | null) =>
    id ? list.load({ collection: { ...params, id }, filter, plainSort: plainSortOf(id, config), quickFilter }) : Promise.resolve();

  /** The pill stays lit only while the new request still asks for what it stands for. */
  const loadChosen = (next: FilterGroup[], sort: SortOption | null) => {
    const filter = getAppliedFilters(next, sort?.value);
    load(filter, lit && carriesQuickFilter(filter, QUICK_FILTERS[lit]) ? lit : null);
  };

  const loadDetails = () => {
    if (!id) return;
    fetchDetails(id, config).then(
      (found) => {
        setDetails(found);
        setPressed([]);
      },
      () => undefined,
    );
  };

  const loadGroups = async () => {
    const options = id ? await fetchOptions(id).catch(() => null) : null;
    if (options) setChoice((now) => ({ ...now, groups: groupsFromOptions(options, list.latest?.filter) }));
  };

  const open = useEffectEvent(() => {
    loadDetails();
    load(params.filter ?? null, null).then(loadGroups);
    addPageOpenAnalytics('CollectionProductPage', { collection_id: id, display_title: params.displayTitle ?? '' });
  });
  useEffect(() => open(), []);

  return {
    config,
    details,
    ...choice,
    products,
    isLoading: products.status === 'loading' || (products.status === 'idle' && !!id),
    quickFilters,
    lit,
    loadMore: list.loadMore,

    refresh() {
      loadDetails();
      list.refresh();
    },

    chooseSort(sort: SortOption) {
      setChoice({ ...choice, sort });
      loadChosen(groups, sort);
      sendGenericEvent(BOTH, 'CollectionSorting', { action: sort.title, collectionName: reportTitle(params) });
    },

    applyGroups(next: FilterGroup[], isCleared = false) {
      if (isCleared) {
        setChoice({ ...NO_CHOICE, groups: next });
        load(null, null);
      } else {
        setChoice({ ...choice, groups: next });
        loadChosen(next, choice.sort);
      }
    },

    pressQuickFilter(key: QuickFilterKey) {
      const quickFilter = QUICK_FILTERS[key];
      const isLit = key === lit;
      const values = { name: quickFilter.title, action: isLit ? 'remove' : 'apply' };
      const special = FAST_DELIVERY_EVENTS[key];
      if (special) sendGenericEvent(BOTH, special, values);
      sendGenericEvent(BOTH, 'QuickFilterAction', values);

      if (isLit) {
        const rest = removeQuickFilter(groups, quickFilter);
        setChoice({ ...NO_CHOICE, groups: choice.groups && rest });
        load(getAppliedFilters(rest), null);
      } else {
        const { stored, asked, sortValue } = applyQuickFilter(groups, quickFilter);
        setPressed([key, ...pressed.filter((other) => other !== key)]);
        setChoice({ ...NO_CHOICE, groups: choice.groups && stored });
        load(getAppliedFilters(asked, sortValue), key);
      }
    },

    removePrice(applied: PriceRange) {
      const next = withPriceRange(groups, applied);
      setChoice({ ...choice, groups: next });
      load(getAppliedFilters(next, choice.sort?.value), null);
    },

    removeValue(group: FilterGroup, removed: string) {
      const next = groups.map((held) =>
        held === group && !isPriceGroup(held) ? withValues(held, [removed], false) : held,
      );
      setChoice({ ...choice, groups: next, stripTitles: choice.stripTitles?.filter((title) => title !== removed) ?? null });
      load(getAppliedFilters(next, choice.sort?.value), null);
    },

    /** Asked for by the server's filter strip among the products. */
    showProducts(filter: AppliedFilters, stripTitles: string[], isCleared: boolean) {
      const next = isCleared ? getResetFilters(groups) : chosenBy(groups, filter);
      setChoice({ groups: choice.groups && next, sort: isCleared ? null : choice.sort, stripTitles });
      load(isCleared ? null : filter, null);
    },
  };
}
