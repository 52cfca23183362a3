import { CartApi } from '@/api/cart';
import { fetchToken } from '@/api/identity';
import { engagement } from '@/platform/vendors/engagement';
import { KEYS } from '@/config/storageKeys';
import { store } from '@/store';
import { addWishlistItemsAction } from '@/store/actions';
import type { Id, ProductMini } from '@/store/models';
import { removeWishItemFromCloud } from './rows';
import { storedList } from './storedList';
import { takeTurns } from './turns';

/** The shopper's wishlist on this device. An entry has a `row_id` once the server knows it. */
export const wishList = storedList<ProductMini>(KEYS.wishListItems, (entries) => store.dispatch(addWishlistItemsAction(entries)));

export const wishlistContent = wishList.contents;

export const isWishList = async (): Promise<boolean> => (await wishlistContent()).length > 0;

export const isAddedInWishlist = async (id: Id): Promise<boolean> => (await wishlistContent()).some((entry) => entry.id === id);

async function change(rule: (entries: ProductMini[]) => ProductMini[]): Promise<void> {
  try {
    const entries = await wishList.change(rule);
    engagement.setAttribute('current_wishlist_qty', entries.length);
  } catch {
    // A device that doesn't give its wishlist keeps it.
  }
}

/** Replaces the whole wishlist on the device; the server is the caller's business. */
export const updateWishList = (entries: ProductMini[]): Promise<void> => change(() => entries);

/** What concerns one product reaches the server in the order of the taps on its heart. */
const inTurn = takeTurns<Id>();

async function upload(id: Id): Promise<void> {
  const { data: answer } = await CartApi.addOmniChannelWishlist({ product_id: id });
  if (answer.success !== true) return;
  const row_id = answer.data?.id ?? id;
  await wishList.change((entries) => entries.map((entry) => (entry.id === id ? { ...entry, row_id } : entry)));
}

/** Adds a product of the stored wishlist to the server's. Never rejects. */
export const uploadWishItem = ({ id }: Pick<ProductMini, 'id'>): Promise<void> =>
  inTurn(id, () => upload(id)).catch(() => undefined);

/** Resolves when the device has it; the server is told without waiting. */
export async function addNewWishItem(product: ProductMini): Promise<void> {
  await change((entries) => (entries.some(({ id }) => id === product.id) ? [...entries] : [...entries, product]));
  uploadWishItem(product);
}

/** Takes a product out of the server's wishlist. Never rejects. */
export const removeUploadedWishItem = (id: Id): Promise<unknown> =>
  inTurn(id, () => removeWishItemFromCloud({ id })).catch(() => undefined);

/** Gone from the device at once; resolves when the server was told too, which needs a signed-in shopper. */
export async function deleteWishlistContent(id: Id): Promise<void> {
  await change((entries) => entries.filter((entry) => entry.id !== id));
  if (await fetchToken()) await removeUploadedWishItem(id);
}
