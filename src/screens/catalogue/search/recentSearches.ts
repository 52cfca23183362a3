import { keyValue } from '@/platform/keyValue';
import { KEYS } from '@/config/storageKeys';
import { takeTurns } from '@/shopper/turns';
import { parseJson } from '@/utils/json';
import type { SearchItem } from './searchItems';

const MOST_KEPT = 5;
const inTurn = takeTurns<'recents'>();

/** Nonsense counts as nothing kept; a device that gives nothing rejects, so that nothing is written over. */
async function stored(): Promise<SearchItem[]> {
  const items = parseJson<(SearchItem | null)[]>(await keyValue.read(KEYS.recent_searches));
  return Array.isArray(items) ? items.filter((item): item is SearchItem => !!item && typeof item.name === 'string') : [];
}

/** The newest first. */
export const fetchRecentSearches = (): Promise<SearchItem[]> => inTurn('recents', stored).catch(() => []);

/** Gives the list with the new entry at its head, kept or not. */
export const saveRecentSearch = (item: SearchItem): Promise<SearchItem[]> =>
  inTurn('recents', async () => {
    const others = (await stored()).filter(({ name }) => name !== item.name);
    const items = [item, ...others].slice(0, MOST_KEPT);
    await keyValue.set(KEYS.recent_searches, JSON.stringify(items)).catch(() => undefined);
    return items;
  }).catch(() => [item]);

export const clearRecentSearches = () => inTurn('recents', () => keyValue.remove(KEYS.recent_searches).catch(() => undefined));
