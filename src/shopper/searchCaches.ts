import { HomeApi } from '@/api/home';
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { itemsIn } from './storedList';

type Entry = Record<string, unknown>;

function save(key: string, stampKey: string, list: { items: unknown[] }): void {
  Promise.all([keyValue.set(key, JSON.stringify(list)), keyValue.set(stampKey, String(Date.now()))]).catch(() => undefined);
}

const read = async (key: string) => itemsIn(await keyValue.get(key));

/** The texts that many shoppers search for. */
export const saveTrendingList = (list: { items: unknown[] }) => save(KEYS.trending_list, KEYS.trending_list_timestamp, list);
export const fetchTrendingList = async (): Promise<string[]> =>
  (await read(KEYS.trending_list)).filter((text): text is string => typeof text === 'string' && text !== '');

/** Keeps the shop's latest trending searches for the search page. Never rejects. */
export async function handleTrendingList(): Promise<void> {
  try {
    const { data: answer } = await HomeApi.trendingList();
    if (answer.success === true && Array.isArray(answer.data)) saveTrendingList({ items: answer.data });
  } catch {
    // The searches from the last start stay.
  }
}

/** Not in use. The collections that search offers. */
export const saveLocalCollections = (list: { items: Entry[] }) => save(KEYS.local_collections, KEYS.local_collections_timestamp, list);
/** Not in use. */
export const fetchLocalProducts = (products = false) => read(products ? KEYS.local_products : KEYS.local_collections) as Promise<Entry[]>;
