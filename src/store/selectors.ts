import { useAppSelector } from './index';
import type { CartItem, Id, ProductMini } from '@/records';

/** Goes through a list once for all cards that ask about it. */
function indexed<Entry extends object, Index>(build: (list: Entry[]) => Index) {
  const built = new WeakMap<Entry[], Index>();
  return (list: Entry[]): Index => {
    const index = built.get(list) ?? build(list);
    built.set(list, index);
    return index;
  };
}

const wishedIds = indexed((entries: ProductMini[]) => new Set(entries.map(({ id }) => id)));

/** By product; of several lines the first one counts. */
const quantities = indexed((lines: CartItem[]) => new Map([...lines].reverse().map(({ id, quantity }) => [id, quantity || 1])));

/** Redraws its card only when this product's own heart changes. */
export const useIsWished = (productId: Id): boolean => useAppSelector(({ cart }) => wishedIds(cart.wishlistItems).has(productId));

/** How many pieces of the product are in the cart; redraws its card only when that changes. */
export const useCartQuantity = (productId: Id): number =>
  useAppSelector(({ cart }) => quantities(cart.items).get(productId) ?? 0);

export const useCartCount = (): number => useAppSelector(({ cart }) => cart.items?.length ?? 0);
export const useWishlistCount = (): number => useAppSelector(({ cart }) => cart.wishlistItems?.length ?? 0);

/** What she has in RUVO Cash, and in coins; 0 also while it isn't known. */
export const useCash = (): number => useAppSelector(({ settings }) => Number(settings.userProfile?.primary_wallet_balance) || 0);
export const useCoins = (): number => useAppSelector(({ settings }) => Number(settings.userProfile?.promotional_wallet_balance) || 0);
