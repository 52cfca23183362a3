import { useEffect, useState } from 'react';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { retail } from '@/analytics/retail';
import { usePagedList } from '@/components/async';
import type { SortOption } from '../CollectionSort';
import type { FilterGroup } from '../filters';
import { loadSearchResults, type SearchPage } from './searchPages';
import { RELEVANCE } from './searchResults';

type ResultsStatus = 'none' | 'searching' | 'failed' | 'nothing' | 'found';

/** The answer with the first page. Later pages repeat its filters, which mustn't change while the shopper is choosing among them. */
function useFirstPage(version: number, answer: SearchPage | null): SearchPage | null {
  const [first, setFirst] = useState({ version, answer });
  if (first.version !== version) setFirst({ version, answer });
  return first.version === version ? first.answer : answer;
}

/** The results of a search. The filters and the sort always belong to the products on screen. */
export function useResults() {
  const { list, status, shown, items, version, answer, isLast } = usePagedList(loadSearchResults, 0);
  const first = useFirstPage(version, answer);
  useEffect(() => {
    if (answer?.report) retail.search(answer.report);
  }, [answer]);

  const statusOfResults = (): ResultsStatus => {
    if (items.length > 0) return 'found';
    if (status === 'loading') return 'searching';
    if (shown) return 'nothing';
    return status === 'idle' ? 'none' : 'failed';
  };
  const groups = first?.groups ?? null;

  return {
    status: statusOfResults(),
    isUpdating: status === 'loading',
    products: items,
    version,
    end: { status, isLast, loadMore: list.loadMore },
    total: first?.total ?? 0,
    token: first?.token ?? '',
    groups,
    sort: shown?.sort ?? RELEVANCE,
    retry: list.refresh,
    clear: list.clear,
    /** Also true for a search that isn't rendered yet. */
    isBegun: () => list.latest !== null,

    search(text: string) {
      list.clear();
      list.load({ text, groups: null, sort: RELEVANCE });
    },
    selectSort(sort: SortOption) {
      if (shown) list.load({ ...shown, groups, sort });
      const values = { action: sort.title, collectionName: 'SEARCH_PAGE' };
      sendGenericEvent([MO_ENGAGE_EVENT], 'SearchSorting', values);
      sendGenericEvent([GOOGLE_EVENT], 'CollectionSorting', values);
    },
    applyGroups(next: FilterGroup[], isCleared = false) {
      if (shown) list.load(isCleared ? { ...shown, groups: null, sort: RELEVANCE } : { ...shown, groups: next });
    },
  };
}
