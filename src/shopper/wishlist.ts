import { CartApi } from '@/api/cart';
import { sameLogin } from '@/api/identity';
import { KEYS } from '@/config/storageKeys';
import { engagement } from '@/platform/vendors/engagement';
import type { Id, ProductMini } from '@/records';
import { store } from '@/store';
import { addWishlistItemsAction } from '@/store/actions';
import { removeWishItemFromCloud } from './rows';
import { storedList, type Kept } from './storedList';

/** The shopper's wishlist on this device. An entry has a `row_id` once the server knows it. */
export const wishList = storedList<ProductMini>(KEYS.wishListItems, (entries) => store.dispatch(addWishlistItemsAction(entries)));

export const wishlistContent = wishList.contents;

/** Resolves when the taps so far were answered by the server or have failed. */
export const wishlistSent = wishList.sent;

/** Compared by value and type, as in `noChangeInWishList`. */
export const hasEntry = (entries: ProductMini[], id: Id): boolean => entries.some((entry) => entry.id === id);
const without = (entries: ProductMini[], id: Id) => entries.filter((entry) => entry.id !== id);

export const asUnsent = ({ row_id, ...entry }: ProductMini): ProductMini => entry;

/** Not in use. */
export const isWishList = async (): Promise<boolean> => (await wishlistContent()).length > 0;

/** Not in use. */
export const isAddedInWishlist = async (id: Id): Promise<boolean> => hasEntry(await wishlistContent(), id);

async function upload(id: Id): Promise<void> {
  const isSameLogin = sameLogin();
  const kept = await wishList.current();
  if (hasEntry(kept.removed, id)) {
    if (!(await removeWishItemFromCloud({ id })) || !isSameLogin()) return;
    await wishList.change(({ items, removed }) => ({ items, removed: without(removed, id) }));
  } else if (kept.items.some((entry) => entry.id === id && !entry.row_id)) {
    const { data: answer } = await CartApi.addOmniChannelWishlist({ product_id: id });
    if (answer.success !== true || !isSameLogin()) return;
    const row_id = answer.data?.id ?? id;
    await wishList.change(({ items, removed }) => ({ items: items.map((entry) => (entry.id === id ? { ...entry, row_id } : entry)), removed }));
  }
}

/** Sends the latest state of a product's heart to the server, if it isn't sent yet. Never rejects. */
export const uploadWishItem = ({ id }: Pick<ProductMini, 'id'>): Promise<void> => wishList.send(id, () => upload(id));

/** Resolves when the change is stored. Then it is sent to the server; if that fails, the next refresh sends it again. */
async function updateWishList(id: Id, rule: (kept: Kept<ProductMini>) => Kept<ProductMini>): Promise<boolean> {
  try {
    const { items } = await wishList.change(rule);
    uploadWishItem({ id });
    engagement.setAttribute('current_wishlist_qty', items.length);
    return true;
  } catch {
    // The stored wishlist can't be read, so it must not be overwritten.
    return false;
  }
}

/** False when the stored wishlist can't be read. */
export const addNewWishItem = (product: ProductMini): Promise<boolean> =>
  updateWishList(product.id, ({ items, removed }) => ({
    items: hasEntry(items, product.id) ? items : [...items, asUnsent(product)],
    removed: without(removed, product.id),
  }));

/** Also removes a product that is only in the server's list. */
export const deleteWishlistContent = (id: Id): Promise<boolean> =>
  updateWishList(id, ({ items, removed }) => ({ items: without(items, id), removed: [...without(removed, id), { id }] }));
