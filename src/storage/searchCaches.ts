/*
 * Keeps lists for search on the device as JSON text of the form {items}, and saves the time beside
 * them under a second key. Saving is not awaited and its failures are dropped; reading ignores the
 * time and turns text without an items array into an empty list.
 */
import { keyValue } from '@/platform/keyValue';
import { KEYS } from '@/shell/config/storageKeys';
import { parseJson } from '@/utils/json';

type Entry = Record<string, unknown>;

function save(key: string, stampKey: string, list: { items: Entry[] }): void {
  Promise.all([keyValue.set(key, JSON.stringify(list)), keyValue.set(stampKey, String(Date.now()))]).catch(() => undefined);
}

async function read(key: string): Promise<Entry[]> {
  const stored = parseJson<{ items?: unknown }>(await keyValue.get(key));
  return Array.isArray(stored?.items) ? stored.items : [];
}

export const saveTrendingList = (list: { items: Entry[] }) => save(KEYS.trending_list, KEYS.trending_list_timestamp, list);
export const fetchTrendingList = () => read(KEYS.trending_list);

/** The collections that search offers. */
export const saveLocalCollections = (list: { items: Entry[] }) =>
  save(KEYS.local_collections, KEYS.local_collections_timestamp, list);
/**
 * Without an argument this reads what `saveLocalCollections` stored.
 */
export const fetchLocalProducts = (products = false) => read(products ? KEYS.local_products : KEYS.local_collections);
