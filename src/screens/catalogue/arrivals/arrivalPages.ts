import { quietly } from '@/analytics/quietly';
import { dataOf } from '@/api/answers';
import { CollectionApi } from '@/api/products';
import { collectionKey } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import type { Id, ProductMini } from '@/records';
import { parseJson } from '@/utils/json';

/** A page with fewer products is the last. */
export const FULL_PAGE = 10;

export const getCollectionFromDb = (id: Id): Promise<string | null> => keyValue.get(collectionKey(id));
export const saveCollection = (id: Id, text: string): Promise<void> => keyValue.set(collectionKey(id), text);

/** The first page, stored on an earlier visit. If it can't be read, it is deleted. */
export async function keptFirstPage(id: Id): Promise<ProductMini[]> {
  const text = await getCollectionFromDb(id);
  const products = parseJson<ProductMini[]>(text);
  if (Array.isArray(products)) return products.filter((product) => product?.id);
  if (text) quietly(() => keyValue.remove(collectionKey(id)));
  return [];
}

/** Returns a function that loads a collection page by page, and stores a full first page for the next visit. */
export function arrivalPages() {
  let perPage = FULL_PAGE;
  return async ({ id }: { id: Id }, page: number) => {
    const items = await dataOf(CollectionApi.fetchCollectionProducts({ collection_id: id, page }));
    if (page === 1) perPage = Math.max(items.length, FULL_PAGE);
    if (page === 1 && items.length >= FULL_PAGE) quietly(() => saveCollection(id, JSON.stringify(items)));
    return { items, isLast: items.length < perPage };
  };
}
