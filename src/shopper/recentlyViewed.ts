import { CartApi } from '@/api/cart';
import { sameLogin } from '@/api/identity';
import { ProductApi } from '@/api/products';
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import type { ProductMini } from '@/records';
import { parseJson } from '@/utils/json';
import { queuesByKey } from './queues';
import { noChangeInWishList, productIds, stampNow } from './unchanged';

const MOST_KEPT = 10;

const enqueue = queuesByKey<'change'>();

/** Oldest first. Rejects when the device can't read them, so that they aren't overwritten. */
async function viewedProducts(): Promise<ProductMini[]> {
  const stored = parseJson(await keyValue.read(KEYS.RecentlyViewedItems));
  return Array.isArray(stored) ? stored.filter((product) => product?.id) : [];
}

/** Removes duplicates. A product keeps the position of its first entry and the data of its last. */
const withoutRepeats = (products: ProductMini[]) => [...new Map(products.map((product) => [product.id, product])).values()];

const keep = (products: ProductMini[]) => keyValue.set(KEYS.RecentlyViewedItems, JSON.stringify(withoutRepeats(products)));

async function refresh(): Promise<void> {
  const isSameLogin = sameLogin();
  const { data: answer } = await CartApi.fetchRecentlyViewed();
  if (answer.success !== true || !Array.isArray(answer.data)) return;
  const serverIds = productIds(answer.data);
  const localIds = (await viewedProducts()).map(({ id }) => id);
  if (!serverIds.length || (await noChangeInWishList(localIds, serverIds, KEYS.lastUpdatedRecentlyViewed))) return;

  const { data: loaded } = await ProductApi.fetchMultipleProductMini({ product_ids: serverIds });
  if (loaded.success !== true || !Array.isArray(loaded.data) || !isSameLogin()) return;
  const products = loaded.data.filter((product) => product?.id);
  await enqueue('change', () => keep(products));
  await stampNow(KEYS.lastUpdatedRecentlyViewed);
}

/** Replaces the stored list by the server's. Without a usable answer it stays. Never rejects. */
export const fetchRecentlyViewedItems = (): Promise<void> => refresh().catch(() => undefined);

/** Newest first. Never rejects. */
export const recentlyViewed = async (): Promise<ProductMini[]> => (await enqueue('change', viewedProducts).catch(() => [])).reverse();

/** Waits for the changes before it, or a product that is just being stored would remain. */
export const forgetRecentlyViewed = (): Promise<void> => enqueue('change', () => keyValue.remove(KEYS.RecentlyViewedItems));

/** Call it when the shopper opens a product. It needn't be awaited. */
export function updateRecentlyViewedItems(product: ProductMini): Promise<void> {
  CartApi.updateRecentlyViewed({ product_id: product.id }).catch(() => undefined);
  const add = async () => {
    const products = await viewedProducts();
    await keep([...(products.length < MOST_KEPT ? products : products.slice(1)), product]);
  };
  return enqueue('change', add).catch(() => undefined);
}
