import { dataOf } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import type { CartItem } from '@/records';
import type { OrderLineItem, OrderMini } from '@/records/orders';
import { takeOutOrdered } from '@/shopper/cartLines';
import { isSameLine } from '@/shopper/lines';
import { loadCart } from '@/shopper/sync';
import { isSameId } from '@/utils/ids';
import { finishOrders } from './finishOrders';

/** An order counts as just placed for this long. The web site opens the app right after the payment. */
const JUST_PLACED_MS = 15 * 60 * 1000;

/** Whether an ordered item is this line of the cart. An engraved piece must also have the same names. */
const isOrdered = (line: CartItem, { variant_id, properties }: OrderLineItem) =>
  !!line.variant && isSameId(line.variant.id, variant_id) && isSameLine({ ...line, variant: { ...line.variant, properties } }, line);

/**
 * Removes the pieces of an order that was placed on the shop's web site from the cart, once. Returns false if the order is
 * old, or if its pieces have already been removed, as is the case for orders placed in the app.
 */
export async function settleWebOrder({ id, name = '', created_at }: OrderMini): Promise<boolean> {
  if (!(Math.abs(Date.now() - Number(created_at)) < JUST_PLACED_MS)) return false;
  await finishOrders();
  if ((await keyValue.get(KEYS.settledOrder)) === name) return false;
  const { items = [] } = await dataOf(OrderApi.orderDetails({ id }));
  await keyValue.set(KEYS.settledOrder, name);
  const lines = await loadCart();
  const ordered = lines.map((line) => ({
    line_id: line.line_id,
    quantity: items.filter((item) => isOrdered(line, item)).reduce((sum, { quantity = 1 }) => sum + quantity, 0),
  }));
  await takeOutOrdered(ordered.filter(({ quantity }) => quantity > 0));
  return true;
}
