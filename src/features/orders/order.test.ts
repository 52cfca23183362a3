/*
 * Tests how a backend row becomes an `Order`, and what is derived from it: the status text, the
 * icon, the parameters of the details page and the coins used.
 */
import type { OrderMini } from '@/records/orders';
import { getPromo, orderDetailsParams, readOrder } from './order';
import { getOrderIconStatus, statusLine } from './statuses';

const placed = (item_status?: string): OrderMini => ({ id: 1, item: { id: 2, item_status } });
/**
 * Has no `item`, as the title and picture of such an order come from `line_items`.
 */
const made = { isMtoOrder: true, line_items: [{ title: 'Ring', src: 'ring.webp' }] };

// "return order cancelled" keeps the return icon because "return" is searched before "cancelled".
// "replacement order cancelled" contains no claim word, so "cancelled" decides. Gold in the making
// is "Confirmed" even if its line says "cancelled", as its kind is checked first.
test.each<[OrderMini, string, string | undefined]>([
  [placed('archived'), 'Delivered', 'delivered'],
  [placed('received'), 'Confirmed', 'confirmed'],
  [placed('RTO'), 'Delivery Not Accepted', 'cancelled'],
  [placed('user requested to cancel'), 'User Requested To Cancel', 'pending'],
  [placed('return order cancelled'), 'Return Order Cancelled', 'return'],
  [placed('replacement order cancelled'), 'Replacement Order Cancelled', 'cancelled'],
  [placed('replacement approved'), 'Replacement Approved', 'confirmed'],
  [placed(), '', undefined],
  [{ ...placed('cancelled'), order_data: made }, 'Confirmed', 'confirmed'],
  [{ id: 1, transaction_type: 'order', order_data: made }, 'Verifying Payment', 'pending'],
])('the status of %j is shown as "%s"', (row, words, icon) => {
  const order = readOrder(row);
  expect([statusLine(order), getOrderIconStatus(order)]).toEqual([words, icon]);
});

test('an order without lines shows the first piece of its payload, and its details open with one flag', () => {
  // `transaction_type` alone makes the order pending here, although its payload is marked as made
  // to order.
  const pending = readOrder({ id: 1, transaction_type: 'order', order_data: made });
  expect(pending).toMatchObject({ status: 'received', line: { title: 'Ring', picture: 'ring.webp' } });
  expect(orderDetailsParams(pending)).toEqual({ ...pending.row, isPending: true });
  expect(orderDetailsParams(readOrder({ id: 1, order_data: made }))).toEqual({ id: 1, order_data: made, isMto: true });
  // A placed order gets no flag, so its row is passed on with the same content.
  expect(orderDetailsParams(readOrder(placed()))).toEqual(placed());
});

// Spaces are removed before the tags are split at commas, so the first case still finds 120.
// Decimals are cut, not rounded: 12.9 gives 12. Text that isn't a number gives 0.
test.each([
  ['paid', 'Membership_Added, promo_wallet_used_amount_120 ,POS', 120],
  ['pending', 'promo_wallet_used_amount_120', 0],
  ['paid', 'promo_wallet_used_amount_12.9', 12],
  ['paid', 'promo_wallet_used_amount_none', 0],
  ['paid', undefined, 0],
])('a %s order tagged %j used %d coins', (payment_status, tags, coins) => expect(getPromo({ payment_status, tags })).toBe(coins));
