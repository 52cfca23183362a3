/*
 * Holds the data behind the offers screen in two hooks. One loads the offers and the switch for
 * new arrivals, and repeats both on each return to the screen. The other loads a collection once
 * on mount and again on refresh, and shows the stored first page until the paged list has
 * something to show.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { quietly } from '@/analytics/quietly';
import { dataOf } from '@/api/answers';
import { CollectionApi } from '@/api/products';
import { useLoaded, usePagedList } from '@/components/async';
import { pageOf } from '@/features/serverPage';
import type { Id } from '@/records';
import { restoreProfile } from '@/shopper/account';
import { arrivalPages, FULL_PAGE, keptFirstPage } from './arrivalPages';

/** The page of offers, and whether new arrivals are shown. Both are loaded again whenever the shopper returns to the screen. */
export function useOffers(inFocus: boolean) {
  const page = useLoaded('offers', () => pageOf(CollectionApi.fetchOfferContent()));
  const active = useLoaded('active', () => dataOf(CollectionApi.getActiveArrival(), {}));
  const [wasInFocus, setWasInFocus] = useState(inFocus);
  // Setting state during rendering makes React render again at once; the comparison prevents a
  // loop. Both values start equal, so the first mount causes no extra reload.
  if (wasInFocus !== inFocus) {
    setWasInFocus(inFocus);
    if (inFocus) [page, active].forEach(({ reload }) => reload());
  }
  const retry = () => [page, active].forEach((part) => part.status === 'failed' && part.retry());
  return { page, showNewArrivals: active.data?.new_arrival_active === true, failure: [page, active].find((part) => part.status === 'failed'), retry };
}

/** The collection below the offers. Until its first page has loaded, the one stored on the last visit is shown. */
export function useArrivals(id: Id | undefined) {
  const key = id ? String(id) : null;
  const kept = useLoaded(key, () => keptFirstPage(key ?? ''));
  const details = useLoaded(key, () => dataOf(CollectionApi.fetchCollectionData(id ?? '')));
  // useState calls arrivalPages once and keeps the returned function. A new one on each render
  // would forget the page size learnt from page 1.
  const [fetchPage] = useState(arrivalPages);
  const { list, status, error, items, shown, isLast } = usePagedList(fetchPage);
  const [isRefreshing, setRefreshing] = useState(false);

  const load = async () => {
    quietly(restoreProfile);
    // allSettled never rejects, so a failed request still lets refresh reach the line that ends
    // its spinner.
    if (id) await Promise.allSettled([list.load({ id }), CollectionApi.fetchCollectionFilter(id)]);
  };
  const onOpen = useEffectEvent(load);
  useEffect(() => void onOpen(), []);

  const products = shown ? items : (kept.data ?? []);
  // While the stored page stands in, viewMore has to load the first page anew instead of the next
  // one, and a failed load is reported only if there are no stored products to show.
  return {
    products,
    cover: details.data?.cover_image || null,
    count: details.data?.num_products ?? 0,
    showLoader: !!id && products.length === 0 && !shown && status !== 'failed',
    failure: status === 'failed' && products.length === 0 ? { error } : undefined,
    hasMore: shown ? !isLast : products.length >= FULL_PAGE,
    isLoadingMore: status === 'loading' || status === 'loadingMore',
    viewMore: shown ? list.loadMore : list.refresh,
    isRefreshing,
    async refresh() {
      setRefreshing(true);
      details.reload();
      await load();
      setRefreshing(false);
    },
  };
}
