import { CartApi, type CartWishRow } from '@/api/cart';
import { fetchToken } from '@/api/identity';
import type { CartItem, Id, ProductMini } from '@/store/models';
import { parseItem } from './lines';

async function rowOf(line: CartItem): Promise<CartWishRow> {
  return { item_type: 'cart', user_type: (await fetchToken()) ? 'registered' : 'random', item: parseItem(line) };
}

/** The id of the line's new row; null when the server refused or never answered. */
export async function addCartRow(line: CartItem): Promise<Id | null> {
  try {
    const { data: answer } = await CartApi.addCartWishItemV2(await rowOf(line));
    return (answer.success === true && answer.data?.id) || null;
  } catch {
    return null;
  }
}

/** Brings the line's row up to date. A failure is ignored: the next change sends the whole line again. */
export async function updateCartItemInCloud(line: CartItem): Promise<void> {
  await CartApi.updateCartWishItemV2({ ...(await rowOf(line)), id: line.row_id }).catch(() => undefined);
}

/** Nobody waits for it. */
export function removeCartItemFromCloud({ row_id }: Pick<CartItem, 'row_id'>): void {
  if (row_id) CartApi.removeCartWishItemV2(row_id).catch(() => undefined);
}

export const removeWishItemFromCloud = ({ id }: Pick<ProductMini, 'id'>) => CartApi.removeOmniChannelWishlistItem(id);
