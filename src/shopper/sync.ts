import { CartApi } from '@/api/cart';
import { fetchToken } from '@/api/identity';
import { ProductApi } from '@/api/products';
import { KEYS } from '@/config/storageKeys';
import type { CartItem, Id, ProductMini } from '@/records';
import { cartList, cartSent, uploadUnsentLines } from './cart';
import { withAllUnsent, withLineId, withServerRows } from './cartChanges';
import type { Kept } from './storedList';
import { noChangeInWishList, productIds, stampNow } from './unchanged';
import { asUnsent, hasEntry, uploadWishItem, wishList, wishlistContent } from './wishlist';

export { fetchRecentlyViewedItems, updateRecentlyViewedItems } from './recentlyViewed';

const ignored = () => undefined;

/** At launch: the shared state, which may be older or was unreadable, takes the lists as they are stored. Never rejects. */
export const restoreLists = (): Promise<unknown> =>
  Promise.allSettled([
    cartList.change(({ items, removed }) => ({ items: items.map(withLineId), removed })),
    wishList.change((kept) => ({ ...kept })),
  ]);

const unsendCart = () => cartList.change(withAllUnsent);
const unsendWishlist = () => wishList.change(({ items, removed }) => ({ items: items.map(asUnsent), removed }));

/**
 * The server is about to know the shopper by another name, under which it may hold nothing of hers. From here on no
 * refresh drops what the device has: it sends what is missing. Never rejects.
 */
export const takeListsAlong = (): Promise<unknown> => Promise.allSettled([unsendCart(), unsendWishlist()]);

async function refreshCart(): Promise<void> {
  const taken = await cartList.refresh(async (kept) => {
    const { data: answer } = await CartApi.fetchCartWishItemV2('cart');
    return answer.success === true && Array.isArray(answer.data) ? withServerRows(kept, answer.data) : null;
  });
  if (taken) uploadUnsentLines(taken);
}

/** The cart to show: an account's is brought in line with the server first. Without an answer it is the stored one. */
export async function loadCart(): Promise<CartItem[]> {
  if (await fetchToken()) await refreshCart().catch(ignored);
  return cartList.reread();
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

const unsentWishes = ({ items, removed }: Kept<ProductMini>) => [...removed, ...items.filter(({ row_id }) => !row_id)];

/** The server's products as the wishlist. Taps that it hasn't learnt of yet still hold. */
async function withServerWishes({ items, removed }: Kept<ProductMini>, ids: Id[]): Promise<Kept<ProductMini> | null> {
  const products = await loadProducts(ids.filter((id) => !hasEntry(removed, id)));
  if (!products) return null;
  const waiting = items.filter(({ id, row_id }) => !row_id && !ids.includes(id));
  return {
    items: [...products.map((product) => ({ ...product, row_id: product.id })), ...waiting],
    removed: removed.filter(({ id }) => ids.includes(id)),
  };
}

async function refreshWishlist(): Promise<void> {
  const taken = await wishList.refresh(async (kept) => {
    const ids = await serverWishIds();
    if (!ids) return null;
    const storedIds = kept.items.map(({ id }) => id);
    const isUnchanged = !unsentWishes(kept).length && (await noChangeInWishList(storedIds, ids, KEYS.lastWishUpdated));
    return isUnchanged ? null : withServerWishes(kept, ids);
  });
  if (taken) await Promise.all([stampNow(KEYS.lastWishUpdated), ...unsentWishes(taken).map(uploadWishItem)]);
}

async function askWishlist(kept: Kept<ProductMini>) {
  const ids = await serverWishIds();
  return ids && withServerWishes(kept, ids);
}

/** The server's wishlist as it is now, the stored one when the server doesn't say. */
const currentWishlist = async (): Promise<ProductMini[]> => (await wishList.refresh(askWishlist, true).catch(ignored))?.items ?? wishlistContent();

/** Stores the server's wishlist at today's prices, however fresh the stored one is. False when the server doesn't say. */
export async function loadWishlist(): Promise<boolean> {
  const taken = await wishList.refresh(askWishlist).catch(ignored);
  if (taken) unsentWishes(taken).forEach(uploadWishItem);
  return !!taken;
}

/** Refreshes the stored wishlist, or only returns what that would give. Never rejects. */
export async function fetchOmniChannelWishlistItems(returnOnly: true): Promise<ProductMini[]>;
export async function fetchOmniChannelWishlistItems(returnOnly?: false): Promise<void>;
export async function fetchOmniChannelWishlistItems(returnOnly = false): Promise<ProductMini[] | void> {
  return returnOnly ? currentWishlist() : refreshWishlist().catch(ignored);
}

/**
 * Brings the device's cart or wishlist and the server's in line. After a sign-in `uploadFirst` takes along what was
 * collected before it. Never rejects.
 */
export async function fetchCartItems(kind: 'cart' | 'wish', uploadFirst = false): Promise<void> {
  try {
    if (kind === 'cart') {
      if (uploadFirst) await unsendCart();
      await refreshCart();
      await cartSent();
    } else {
      if (uploadFirst) await unsendWishlist();
      await refreshWishlist();
    }
  } catch {
    // The device keeps its lists; the next launch asks again.
  }
}
