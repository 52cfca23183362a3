import { CartApi } from '@/api/cart';
import { fetchToken } from '@/api/identity';
import { KEYS } from '@/config/storageKeys';
import { store } from '@/store';
import { addCartItemsAction } from '@/store/actions';
import type { CartItem, Id } from '@/store/models';
import { isSameLine } from './lines';
import { addCartRow, removeCartItemFromCloud, updateCartItemInCloud } from './rows';
import { storedList } from './storedList';
import { takeTurns } from './turns';

/** The shopper's cart on this device. Whatever changes it goes through here. */
export const cartList = storedList<CartItem>(KEYS.cartItems, (lines) => store.dispatch(addCartItemsAction(lines)));

export const cartContents = cartList.contents;

/**
 * The one way to change the cart: the rule gets the lines as they are now and returns them changed; storage and the
 * shared state follow. Tell the server with `uploadNewCartItem` or `removeCartItemFromCloud`.
 */
export const changeCart = cartList.change;

export const isCart = async (): Promise<boolean> => (await cartContents()).length > 0;

/** One product's uploads keep their order: a second piece must find the row that the first one made. */
const inTurn = takeTurns<Id>();

async function upload(wanted: CartItem): Promise<void> {
  const line = (await cartContents()).find((stored) => isSameLine(stored, wanted));
  if (!line) return;
  if (line.row_id) return updateCartItemInCloud(line);

  const token = await fetchToken();
  const row_id = await addCartRow(line);
  if (!row_id || token !== (await fetchToken())) return;
  const lines = await changeCart((now) => now.map((stored) => (isSameLine(stored, line) ? { ...stored, row_id } : stored)));
  const wasRemoved = !lines.some((stored) => stored.row_id === row_id);
  if (wasRemoved) removeCartItemFromCloud({ row_id });
}

/** Puts a new or changed line of the stored cart on the server, as it then is. Resolves after the answer, never rejects. */
export const uploadNewCartItem = (line: CartItem): Promise<void> => inTurn(line.id, () => upload(line)).catch(() => undefined);

/** Replaces the whole cart; on the server only the changed line's row is updated, or every row without one. */
export async function updateCartItemsNew(lines: CartItem[], changedLine?: CartItem): Promise<void> {
  try {
    await changeCart(() => lines);
    await Promise.all((changedLine ? [changedLine] : lines).map(uploadNewCartItem));
  } catch {
    // A device that doesn't give its cart keeps it.
  }
}

export const updateCartItems = (lines: CartItem[], skipServer = false): Promise<unknown> =>
  skipServer ? changeCart(() => lines).catch(() => undefined) : updateCartItemsNew(lines);

/** After an order: takes out the lines of these server rows, or everything when none are named. */
export async function cleanupCart(rowIds?: Id[] | null): Promise<void> {
  if (rowIds?.length) {
    rowIds.forEach((row_id) => removeCartItemFromCloud({ row_id }));
    await changeCart((lines) => lines.filter(({ row_id }) => !row_id || !rowIds.includes(row_id))).catch(() => undefined);
  } else {
    CartApi.removeAllCartWishItemV2('cart').catch(() => undefined);
    await changeCart(() => []).catch(() => undefined);
  }
}
