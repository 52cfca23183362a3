import { sameLogin } from '@/api/identity';
import { KEYS } from '@/config/storageKeys';
import { store } from '@/store';
import { addCartItemsAction } from '@/store/actions';
import type { CartItem, Id } from '@/records';
import { isUnsent, withLineId, withLines, withSentLine, type KeptCart } from './cartChanges';
import { addCartRow, removeCartItemFromCloud, updateCartItemInCloud } from './rows';
import { storedList } from './storedList';

/** Each reading of the device gives new records. The shared state keeps its own for lines that are as they were, so their rows rest. */
function publish(lines: CartItem[]): void {
  const shown = new Map(store.getState().cart.items.map((line) => [JSON.stringify(line), line]));
  store.dispatch(addCartItemsAction(lines.map((line) => shown.get(JSON.stringify(line)) ?? line)));
}

/** The shopper's cart on this device. Screens change it through `changeCart` and `cartLines`. */
export const cartList = storedList<CartItem>(KEYS.cartItems, publish);

export const cartContents = cartList.contents;

export const isCart = async (): Promise<boolean> => (await cartContents()).length > 0;

/** Resolves when the changes made so far, to one product or to any, were answered by the server or have failed. */
export const cartSent = cartList.sent;

async function uploadLine(line: CartItem, isSameLogin: () => boolean): Promise<void> {
  const rowId = await (line.row_id ? updateCartItemInCloud(line) : addCartRow(line));
  if (rowId && isSameLogin()) await cartList.change((kept) => withSentLine(kept, line, rowId));
}

async function removeRow(rowId: Id): Promise<void> {
  if (!(await removeCartItemFromCloud(rowId))) return;
  await cartList.change(({ items, removed }) => ({ items, removed: removed.filter(({ row_id }) => row_id !== rowId) }));
}

/** Tells the server what it doesn't know yet about a product's lines, as they then are. Never rejects. */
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
 * The one way to change the cart: the rule gets the lines as they are now and returns them changed. Resolves when
 * storage and the shared state have them. The server follows; what doesn't reach it is kept, and sent again with the
 * product's next change or the next refresh. Rejects when the device doesn't give its cart.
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
