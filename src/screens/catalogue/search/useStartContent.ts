/*
 * Gathers four independent pieces of content for the search page once it has painted, each in its
 * own state, so that a slow one holds none of the others back. Recents and trending start as empty
 * lists, while sections and collections start as null, which callers can tell apart from loaded
 * data. Collections may be set twice, first from storage and then from the server.
 */
import { startTransition, useEffect, useState } from 'react';
import type { PageSection } from '@/api/home';
import { CollectionApi } from '@/api/products';
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { fetchTrendingList } from '@/shopper/searchCaches';
import { afterPaint } from '@/utils/afterPaint';
import { parseJson } from '@/utils/json';
import { clearRecentSearches, fetchRecentSearches, saveRecentSearch } from './recentSearches';
import { knownCollections, type KnownCollection, type SearchItem } from './searchItems';

/** Shows the stored collections of the last visit at once, then the server's. */
async function loadCollections(show: (collections: KnownCollection[]) => void): Promise<void> {
  // Returns whether the records were usable, so that an answer which knownCollections turns down
  // neither replaces the list on screen nor gets stored.
  const showKnown = (records: unknown) => {
    const known = knownCollections(records);
    if (known) show(known);
    return known !== null;
  };
  // Awaited before the request starts, so the older stored list can't overwrite the server's.
  showKnown(parseJson(await keyValue.get(KEYS.SEARCH_COLLECTION_LIST)));
  try {
    const { data: answer } = await CollectionApi.fetchCollectionSearchList();
    // Stores the records as they were received, because the next visit passes them through
    // knownCollections again.
    if (answer.success === true && showKnown(answer.data)) await keyValue.set(KEYS.SEARCH_COLLECTION_LIST, JSON.stringify(answer.data));
  } catch {
    // The stored collections stay in use.
  }
}

async function fetchSections(): Promise<PageSection[] | null> {
  try {
    const { data: answer } = await CollectionApi.fetchGiftContent('search_page');
    return answer.success === true && Array.isArray(answer.data) ? answer.data : null;
  } catch {
    return null;
  }
}

/** What the search page shows before anything is typed, and the collections that a typed text is compared with. */
export function useStartContent() {
  const [recents, setRecents] = useState<SearchItem[]>([]);
  const [trending, setTrending] = useState<string[]>([]);
  const [sections, setSections] = useState<PageSection[] | null>(null);
  const [collections, setCollections] = useState<KnownCollection[] | null>(null);

  useEffect(
    () =>
      afterPaint(() => {
        fetchRecentSearches().then(setRecents);
        fetchTrendingList().then(setTrending);
        loadCollections(setCollections);
        fetchSections().then((page) => startTransition(() => setSections(page)));
      }),
    [],
  );

  return {
    recents,
    trending,
    sections,
    collections,
    remember: (item: SearchItem) => void saveRecentSearch(item).then(setRecents),
    forgetRecents() {
      setRecents([]);
      clearRecentSearches();
    },
  };
}
