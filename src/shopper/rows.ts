import { CartApi, type CartWishRow } from '@/api/cart';
import { fetchToken } from '@/api/identity';
import type { CartItem, Id, ProductMini } from '@/records';
import { parseItem } from './lines';

// Single requests that change the server's lists. Only `cart` and `wishlist` use them. They reject when no answer comes.

async function rowOf(line: CartItem): Promise<CartWishRow> {
  return { item_type: 'cart', user_type: (await fetchToken()) ? 'registered' : 'random', item: parseItem(line) };
}

/** The id of the line's new row; null when the server refused. */
export async function addCartRow(line: CartItem): Promise<Id | null> {
  const { data: answer } = await CartApi.addCartWishItemV2(await rowOf(line));
  return (answer.success === true && answer.data?.id) || null;
}

/** The id of the updated row; null when the server refused. */
export async function updateCartItemInCloud(line: CartItem): Promise<Id | null> {
  const { data: answer } = await CartApi.updateCartWishItemV2({ ...(await rowOf(line)), id: line.row_id });
  return (answer.success === true && line.row_id) || null;
}

export const removeCartItemFromCloud = async (rowId: Id): Promise<boolean> => (await CartApi.removeCartWishItemV2(rowId)).data.success === true;

export const removeWishItemFromCloud = async ({ id }: Pick<ProductMini, 'id'>): Promise<boolean> =>
  (await CartApi.removeOmniChannelWishlistItem(id)).data.success === true;
