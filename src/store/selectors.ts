import type { CartItem, Id, ProductMini } from '@/records';
import { useAppSelector } from './index';

/** Builds the index of a list only once, for all cards that need it. */
function indexed<Entry extends object, Index>(build: (list: Entry[]) => Index) {
  const built = new WeakMap<Entry[], Index>();
  return (list: Entry[]): Index => {
    const index = built.get(list) ?? build(list);
    built.set(list, index);
    return index;
  };
}

const wishedIds = indexed((entries: ProductMini[]) => new Set(entries.map(({ id }) => id)));

/** Quantities by product id. If a product has several lines, the first one counts. */
const quantities = indexed((lines: CartItem[]) => new Map([...lines].reverse().map(({ id, quantity }) => [id, quantity || 1])));

/** The card renders again only when this product's own heart changes. */
export const useIsWished = (productId: Id): boolean => useAppSelector(({ cart }) => wishedIds(cart.wishlistItems).has(productId));

/** How many pieces of the product are in the cart. The card renders again only when that changes. */
export const useCartQuantity = (productId: Id): number => useAppSelector(({ cart }) => quantities(cart.items).get(productId) ?? 0);

export const useCartCount = (): number => useAppSelector(({ cart }) => cart.items?.length ?? 0);
export const useWishlistCount = (): number => useAppSelector(({ cart }) => cart.wishlistItems?.length ?? 0);

/** The shopper's balance of RUVO Cash, and of coins. 0 while it isn't known. */
export const useCash = (): number => useAppSelector(({ settings }) => Number(settings.userProfile?.primary_wallet_balance) || 0);
export const useCoins = (): number => useAppSelector(({ settings }) => Number(settings.userProfile?.promotional_wallet_balance) || 0);
