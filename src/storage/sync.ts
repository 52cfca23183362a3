import { CartApi, type CartWishRow } from '@/api/cart';
import { ProductApi } from '@/api/products';
import { KEYS } from '@/config/storageKeys';
import type { CartItem, Id, ProductMini } from '@/store/models';
import { cartList, changeCart, uploadNewCartItem } from './cart';
import { isSameLine } from './lines';
import { removeCartItemFromCloud } from './rows';
import { noChangeInWishList, productIds, stampNow } from './unchanged';
import { uploadWishItem, wishList, wishlistContent } from './wishlist';

export { fetchRecentlyViewedItems, updateRecentlyViewedItems } from './recentlyViewed';

/** The server's rows as lines, each piece once, and the rows that repeat one. */
function linesOf(rows: CartWishRow[]): { lines: CartItem[]; repeated: CartItem[] } {
  const lines: CartItem[] = [];
  const repeated: CartItem[] = [];
  for (const row of rows) {
    if (!row?.item?.id) continue;
    const line = { ...row.item, row_id: row.id } as CartItem;
    const isKnown = lines.some((other) => other.variant?.id === line.variant?.id && isSameLine(other, line));
    (isKnown ? repeated : lines).push(line);
  }
  return { lines, repeated };
}

/** What a guest's rows were called means nothing to the account that just signed in. */
const withoutRow = <Entry extends ProductMini>({ row_id, ...entry }: Entry) => entry as Entry;

async function uploadCart(): Promise<void> {
  for (const line of await changeCart((lines) => lines.map(withoutRow))) await uploadNewCartItem(line);
}

async function uploadWishlist(): Promise<void> {
  for (const entry of await wishList.change((entries) => entries.map(withoutRow))) await uploadWishItem(entry);
}

/** The server's rows become the cart. Lines that never reached the server stay and are sent again. */
async function refreshCart(): Promise<void> {
  let repeated: CartItem[] = [];
  let unsent: CartItem[] = [];
  const isTaken = await cartList.refresh(async (stored) => {
    const { data: answer } = await CartApi.fetchCartWishItemV2('cart');
    if (answer.success !== true || !Array.isArray(answer.data)) return null;
    const found = linesOf(answer.data);
    repeated = found.repeated;
    unsent = stored.filter((line) => !line.row_id && !found.lines.some((known) => isSameLine(known, line)));
    return [...found.lines, ...unsent];
  });
  if (!isTaken) return;
  repeated.forEach(removeCartItemFromCloud);
  await Promise.all(unsent.map(uploadNewCartItem));
}

async function serverWishIds(): Promise<Id[] | null> {
  const { data: answer } = await CartApi.fetchOmniChannelWishlist();
  return answer.success === true && Array.isArray(answer.data) ? productIds(answer.data) : null;
}

async function loadProducts(ids: Id[]): Promise<ProductMini[] | null> {
  if (!ids.length) return [];
  const { data: answer } = await ProductApi.fetchMultipleProductMini({ product_ids: ids });
  return answer.success === true && Array.isArray(answer.data) ? answer.data : null;
}

/** The server's products become the wishlist. Entries that never reached the server stay and are sent again. */
async function refreshWishlist(): Promise<void> {
  let unsent: ProductMini[] = [];
  const isTaken = await wishList.refresh(async (stored) => {
    const ids = await serverWishIds();
    const storedIds = stored.map(({ id }) => id);
    if (!ids || (await noChangeInWishList(storedIds, ids, KEYS.lastWishUpdated))) return null;
    const products = await loadProducts(ids);
    if (!products) return null;
    unsent = stored.filter((entry) => !entry.row_id && !ids.includes(entry.id));
    return [...products.map((product) => ({ ...product, row_id: product.id })), ...unsent];
  });
  if (!isTaken) return;
  await stampNow(KEYS.lastWishUpdated);
  await Promise.all(unsent.map(uploadWishItem));
}

/** The server's wishlist as it is now, the stored one when the server doesn't say. */
async function currentWishlist(): Promise<ProductMini[]> {
  const load = async () => {
    const ids = await serverWishIds();
    return ids && loadProducts(ids);
  };
  return (await load().catch(() => null)) ?? wishlistContent();
}

/** Refreshes the stored wishlist, or only returns the server's. Never rejects. */
export async function fetchOmniChannelWishlistItems(returnOnly: true): Promise<ProductMini[]>;
export async function fetchOmniChannelWishlistItems(returnOnly?: false): Promise<void>;
export async function fetchOmniChannelWishlistItems(returnOnly = false): Promise<ProductMini[] | void> {
  return returnOnly ? currentWishlist() : refreshWishlist().catch(() => undefined);
}

/**
 * Brings the device's cart or wishlist in line with the server's. After a sign-in `uploadFirst` takes along what was
 * collected before it. Never rejects.
 */
export async function fetchCartItems(kind: 'cart' | 'wish', uploadFirst = false): Promise<void> {
  try {
    if (kind === 'cart') {
      if (uploadFirst) await uploadCart();
      await refreshCart();
    } else {
      if (uploadFirst) await uploadWishlist();
      await refreshWishlist();
    }
  } catch {
    // The device keeps its lists; the next launch asks again.
  }
}
