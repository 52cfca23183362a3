/*
 * A listing's pages are loaded here, and both the filter asked for and the list received are
 * reported to analytics. A request joins the shopper's choice to the collection, so its pages
 * share one filter and sort, while the pincode is read from the store for each page. Whether there
 * is a filter decides which endpoint is called. A failed call isn't caught and reaches the caller.
 */
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { quietly } from '@/analytics/quietly';
import { CollectionApi } from '@/api/products';
import type { RemoteConfig } from '@/config/remoteConfig';
import type { CollectionProductPageParams } from '@/navigation/routeParams';
import type { ScreenProps } from '@/navigation/routes';
import { firebaseAnalytics } from '@/platform/vendors/firebaseAnalytics';
import type { Id, ProductMini } from '@/records';
import { store } from '@/store';
import type { AppliedFilters } from './filters';
import type { Choice } from './listingChoice';

export type { CollectionProductPageParams };

export type ListingScreen = ScreenProps<'CollectionProductPage'>;

export type ListingRequest = Choice & {
  collection: CollectionProductPageParams & { id: Id };
  /** The sort of a request without filters. */
  plainSort: string;
};

/**
 * With `||`, an empty title falls through to the next one. Unlike reportTitle, this also accepts
 * `name`.
 */
export const shownTitle = ({ displayTitle, name, display_name }: CollectionProductPageParams) => displayTitle || name || display_name || '';

/** The listing's name in analytics. */
export const reportTitle = ({ displayTitle, display_name }: CollectionProductPageParams) => displayTitle || display_name || '';

/** The remote configuration can set the sort for one collection. */
export function plainSortOf(id: Id, { collection_sorting_collection_id: sorted, collection_sort_by: sortBy }: RemoteConfig): string {
  // The comparison is strict, so an id of 7 doesn't match '7'.
  return sorted && sortBy && sorted === id ? sortBy : 'default';
}

function reportFilter(id: Id, filter: AppliedFilters): void {
  // Lists are joined to text: metal with Silver and 14K Gold is reported as 'Silver,14K Gold',
  // while a price stays a number.
  const values = Object.entries(filter).map(([key, value]) => [key || 'NAN', Array.isArray(value) ? value.join(',') : value]);
  sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'CollectionFilterApplied', { ...Object.fromEntries(values), collection_id: id });
}

const reportList = (collection: ListingRequest['collection']) =>
  quietly(() => firebaseAnalytics.listEvent('view_item_list', { item_list_id: String(collection.id), item_list_name: reportTitle(collection) }));

/** Loads one page of a listing, for the pincode that is chosen at that moment. */
export async function fetchListingPage(request: ListingRequest, page: number): Promise<{ items?: ProductMini[] | null }> {
  const { collection, filter, plainSort } = request;
  const place = { collection_id: collection.id, page, pincode: store.getState().pincode.pincode ?? '' };
  // This runs for each page and before the answer, so a request that fails is reported too.
  if (filter) reportFilter(collection.id, filter);
  // A sort chosen alone is a filter as well, so it takes the first branch and plainSort isn't
  // sent. `place` is spread last, so a filter can't override the page or collection.
  const { data: answer } = filter
    ? await CollectionApi.fetchCollectionProductsWithFilter({ ...filter, ...place })
    : await CollectionApi.fetchCollectionProducts({ ...place, sort_by: plainSort });
  // An empty list is still reported; an answer without a list isn't, and is passed on as it is.
  if (Array.isArray(answer.data)) reportList(collection);
  return { items: answer.data };
}
