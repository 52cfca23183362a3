import type { Order } from '@/features/orders/order';
import { VERIFYING_PAYMENT } from '@/features/orders/statuses';
import type { Id } from '@/records';
import type { OrderLineItem, RefundEntry } from '@/records/orders';
import { isAmong, isSameId } from '@/utils/ids';

/** The lines of an order that is only paid for, or in the making, name their product in `product_id` alone. */
export const productOf = (line: OrderLineItem): Id | undefined => (line.mtoConfig ? (line.product_id ?? line.id) : (line.id ?? line.product_id));

/** The line that the history's row stands for, and with it all the others when they came in one box. */
export function ownLines(order: Order, lines: OrderLineItem[]): { itemId?: Id; lines: OrderLineItem[] } {
  const itemId = order.line.id ?? lines[0]?.order_item_id;
  return { itemId, lines: order.isBox ? lines : lines.filter((line) => isSameId(line.order_item_id, itemId)) };
}

/** One line for each status row that is about these lines, the row's values on top. */
export function mergeItems(lines: OrderLineItem[], rows: unknown): OrderLineItem[] {
  const ids = lines.map((line) => line.order_item_id);
  const own = (Array.isArray(rows) ? (rows as OrderLineItem[]) : []).filter((row) => isAmong(row.order_item_id, ids));
  if (own.length === 0) return lines;
  return own.map((row) => {
    const alike = lines.filter((line) => line.sku === row.sku);
    return { ...(alike.find((line) => isSameId(line.order_item_id, row.order_item_id)) ?? alike[0]), ...row };
  });
}

/** An order's stages, each after the one before. */
export const LIFE = ['received', 'in transit', 'delivered', 'archived', 'closed'];

/** By the shopper or the shop, or turned away at the door. */
const CALLED_OFF = ['cancelled', 'RTO'];

/**
 * How the order stands by its lines, since the row that opened it is as old as the history. `own` are the lines on the
 * screen. The pieces travel together, so once any has left none can be called off.
 */
export function statusByLines(status: string, own: OrderLineItem[], all: OrderLineItem[]): string {
  if (!LIFE.includes(status)) return status;
  if (all.length > 0 && all.every(({ item_status = '' }) => CALLED_OFF.includes(item_status))) return 'cancelled';
  const furthest = (lines: OrderLineItem[]) => Math.max(0, ...lines.map((line) => LIFE.indexOf(line.item_status ?? '')));
  return LIFE[Math.max(LIFE.indexOf(status), furthest(own), Math.min(furthest(all), 1))];
}

/** Every line of a cancelled order is cancelled, whatever it says itself. */
export const withEffectiveStatus = (order: Order, lines: OrderLineItem[]): OrderLineItem[] =>
  order.status === 'cancelled' ? lines.map((line) => ({ ...line, item_status: 'cancelled' })) : lines;

/** Of an order that the backend has no details of yet: what the checkout stored. */
export function showPendingData({ kind, row: { order_data: data, status } }: Order): OrderLineItem[] {
  const stored = (data?.line_items?.[0]?.title ? data.line_items : (data?.items ?? [])) as OrderLineItem[];
  return stored.map((line) => ({ ...line, item_status: kind === 'pending' ? VERIFYING_PAYMENT : status }));
}

export function refundOf(line: OrderLineItem, refunds: RefundEntry[]): RefundEntry | undefined {
  const { sequence_number: numbers } = line;
  const sequences = Array.isArray(numbers) ? numbers : String(numbers ?? '').match(/[\w-]+/g);
  return refunds.find(({ sequence }) => isAmong(sequence, sequences));
}

/** The line's own coins, or its share of the order's at a whole percentage. */
export function getCashBackAmount(order: Order, line: OrderLineItem): number {
  if (line.item_cashback != null) return Number(line.item_cashback) || 0;
  const share = Math.round((Number(line.price) * Math.round((order.cashback / order.total) * 100)) / 100);
  return order.cashback >= 1 && Number.isFinite(share) && share > 0 ? share : 0;
}
