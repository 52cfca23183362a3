import { sameLogin } from '@/api/identity';
import { KEYS } from '@/config/storageKeys';
import type { CartItem, Id } from '@/records';
import { store } from '@/store';
import { addCartItemsAction } from '@/store/actions';
import { isUnsent, withLineId, withLines, withSentLine, type KeptCart } from './cartChanges';
import { addCartRow, removeCartItemFromCloud, updateCartItemInCloud } from './rows';
import { storedList } from './storedList';

/** Reading the device creates new objects. The shared state keeps the old ones for unchanged lines, so that those don't render again. */
function publish(lines: CartItem[]): void {
  const shown = new Map(store.getState().cart.items.map((line) => [JSON.stringify(line), line]));
  store.dispatch(addCartItemsAction(lines.map((line) => shown.get(JSON.stringify(line)) ?? line)));
}

/** The shopper's cart on this device. Screens change it through `changeCart` and `cartLines`. */
export const cartList = storedList<CartItem>(KEYS.cartItems, publish);

export const cartContents = cartList.contents;

/** Not in use. */
export const isCart = async (): Promise<boolean> => (await cartContents()).length > 0;

/** Resolves when all changes so far, or those of one product, were answered by the server or have failed. */
export const cartSent = cartList.sent;

async function uploadLine(line: CartItem, isSameLogin: () => boolean): Promise<void> {
  const rowId = await (line.row_id ? updateCartItemInCloud(line) : addCartRow(line));
  if (rowId && isSameLogin()) await cartList.change((kept) => withSentLine(kept, line, rowId));
}

async function removeRow(rowId: Id): Promise<void> {
  if (!(await removeCartItemFromCloud(rowId))) return;
  await cartList.change(({ items, removed }) => ({ items, removed: removed.filter(({ row_id }) => row_id !== rowId) }));
}

/** Sends the unsent changes of a product's lines to the server. Never rejects. */
export const uploadNewCartItem = ({ id }: Pick<CartItem, 'id'>): Promise<void> =>
  cartList.send(id, async () => {
    const isSameLogin = sameLogin();
    const { items, removed } = await cartList.current();
    await Promise.allSettled([
      ...removed.map((line) => line.id === id && line.row_id && removeRow(line.row_id)),
      ...items.map((line) => line.id === id && isUnsent(line) && uploadLine(line, isSameLogin)),
    ]);
  });

const uploadEach = (lines: CartItem[]) => new Set(lines.map(({ id }) => id)).forEach((id) => uploadNewCartItem({ id }));

export const uploadUnsentLines = ({ items, removed }: KeptCart): void => uploadEach([...removed, ...items.filter(isUnsent)]);

/**
 * Every change of the cart goes through here: `rule` gets the current lines and returns the new ones. Resolves when they
 * are in storage and in the shared state. Then they are sent to the server; if that fails, they are sent again with the
 * product's next change or the next refresh. Rejects when the stored cart can't be read.
 */
export async function changeCart(rule: (lines: CartItem[]) => CartItem[]): Promise<CartItem[]> {
  let touched: CartItem[] = [];
  const { items } = await cartList.change((stored) => {
    const before = { ...stored, items: stored.items.map(withLineId) };
    const lines = rule(before.items);
    if (lines === before.items) return stored;
    const after = withLines(before, lines);
    touched = [...after.removed.slice(before.removed.length), ...after.items.filter((line) => isUnsent(line) && !before.items.includes(line))];
    return after;
  });
  uploadEach(touched);
  return items;
}
