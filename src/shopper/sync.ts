import { CartApi } from '@/api/cart';
import { fetchToken } from '@/api/identity';
import { ProductApi } from '@/api/products';
import { KEYS } from '@/config/storageKeys';
import { tabs } from '@/platform/tabs';
import type { CartItem, Id, ProductMini } from '@/records';
import { cartList, cartSent, uploadUnsentLines } from './cart';
import { withAllJoining, withAllUnsent, withLineId, withServerRows, type KeptCart } from './cartChanges';
import type { Kept } from './storedList';
import { noChangeInWishList, productIds, stampNow } from './unchanged';
import { asUnsent, hasEntry, uploadWishItem, wishList, wishlistContent } from './wishlist';

export { fetchRecentlyViewedItems, updateRecentlyViewedItems } from './recentlyViewed';

const ignored = () => undefined;

/** The lines that an earlier version has stored have no `line_id`. */
const withLineIds = (kept: KeptCart): KeptCart =>
  kept.items.every(({ line_id }) => line_id) ? kept : { ...kept, items: kept.items.map(withLineId) };

/**
 * Call it at launch. It copies the stored lists into the shared state, whose own saved copy may be older or unreadable. It stores nothing
 * that is unchanged, as another tab may be emptying the lists. Never rejects.
 */
export const restoreLists = (): Promise<unknown> => Promise.allSettled([cartList.change(withLineIds), cartList.reread(), wishList.reread()]);

const markCartUnsent = () => cartList.change(withAllUnsent);
const markWishlistUnsent = () => wishList.change(({ items, removed }) => ({ items: items.map(asUnsent), removed }));

/**
 * Call it when the shopper continues under another account, where the server may not have her lists. The next refresh
 * then sends them instead of dropping them. Never rejects.
 */
export const markListsUnsent = (): Promise<unknown> => Promise.allSettled([cartList.change(withAllJoining), markWishlistUnsent()]);

/**
 * Call it with the request that moves a guest's cart into her account. Until that has ended, no tab of the browser synchronises the cart, as
 * it would add the same pieces once more.
 */
export const whileJoining = <Result>(work: () => Promise<Result>): Promise<Result> => tabs.takeTurn('joining an account', work);

async function refreshCart(): Promise<void> {
  await whileJoining(async () => undefined);
  const taken = await cartList.refresh(async (kept) => {
    const { data: answer } = await CartApi.fetchCartWishItemV2('cart');
    return answer.success === true && Array.isArray(answer.data) ? withServerRows(kept, answer.data) : null;
  });
  if (taken) uploadUnsentLines(taken);
}

/** Synchronises the cart of an account with the server. Rejects if that fails, so that it can be tried again. */
export async function syncCart(): Promise<void> {
  if (await fetchToken()) await refreshCart();
}

/** The cart to show. For an account it is first synchronised with the server; if that fails, it is the stored one. */
export async function loadCart(): Promise<CartItem[]> {
  await syncCart().catch(ignored);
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

/** Turns the server's products into the wishlist. The shopper's unsent changes are kept. */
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

async function loadServerWishes(kept: Kept<ProductMini>) {
  const ids = await serverWishIds();
  return ids && withServerWishes(kept, ids);
}

/** The server's current wishlist, or the stored one if that can't be loaded. */
const currentWishlist = async (): Promise<ProductMini[]> =>
  (await wishList.refresh(loadServerWishes, true).catch(ignored))?.items ?? wishlistContent();

/** Loads the wishlist with current prices, even if it was loaded a moment ago. False if that fails. */
export async function loadWishlist(): Promise<boolean> {
  const taken = await wishList.refresh(loadServerWishes).catch(ignored);
  if (taken) unsentWishes(taken).forEach(uploadWishItem);
  return !!taken;
}

/** Refreshes the stored wishlist. With `returnOnly` the result is returned and not stored. Never rejects. */
export async function fetchOmniChannelWishlistItems(returnOnly: true): Promise<ProductMini[]>;
export async function fetchOmniChannelWishlistItems(returnOnly?: false): Promise<void>;
/** Not in use. */
export async function fetchOmniChannelWishlistItems(returnOnly = false): Promise<ProductMini[] | void> {
  return returnOnly ? currentWishlist() : refreshWishlist().catch(ignored);
}

/**
 * Synchronises the cart or the wishlist with the server. Pass `uploadFirst` after a sign-in, to add to the account what
 * was collected before. Never rejects.
 */
export async function fetchCartItems(kind: 'cart' | 'wish', uploadFirst = false): Promise<void> {
  try {
    if (kind === 'cart') {
      if (uploadFirst) await markCartUnsent();
      await refreshCart();
      await cartSent();
    } else {
      if (uploadFirst) await markWishlistUnsent();
      await refreshWishlist();
    }
  } catch {
    // The stored lists stay; the next launch tries again.
  }
}
