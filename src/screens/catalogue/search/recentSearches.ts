import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { queuesByKey } from '@/shopper/queues';
import { parseJson } from '@/utils/json';
import type { SearchItem } from './searchItems';

const MOST_KEPT = 5;
const enqueue = queuesByKey<'recents'>();

/** Invalid data count as an empty list. If the device can't be read, this rejects, so that the stored list isn't overwritten. */
async function stored(): Promise<SearchItem[]> {
  const items = parseJson<(SearchItem | null)[]>(await keyValue.read(KEYS.recent_searches));
  return Array.isArray(items) ? items.filter((item): item is SearchItem => !!item && typeof item.name === 'string') : [];
}

/** The newest first. */
export const fetchRecentSearches = (): Promise<SearchItem[]> => enqueue('recents', stored).catch(() => []);

/** Returns the list with the new entry first, even if it couldn't be stored. */
export const saveRecentSearch = (item: SearchItem): Promise<SearchItem[]> =>
  enqueue('recents', async () => {
    const others = (await stored()).filter(({ name }) => name !== item.name);
    const items = [item, ...others].slice(0, MOST_KEPT);
    await keyValue.set(KEYS.recent_searches, JSON.stringify(items)).catch(() => undefined);
    return items;
  }).catch(() => [item]);

export const clearRecentSearches = () => enqueue('recents', () => keyValue.remove(KEYS.recent_searches).catch(() => undefined));
