import type { Order } from '@/features/orders/order';
import { VERIFYING_PAYMENT } from '@/features/orders/statuses';
import type { Id } from '@/records';
import type { OrderLineItem, RefundEntry } from '@/records/orders';
import { isAmong, isSameId } from '@/utils/ids';

/** A line made to order has its product's id in `product_id`, any other line in `id`. */
export const productOf = (line: OrderLineItem): Id | undefined => (line.mtoConfig ? (line.product_id ?? line.id) : (line.id ?? line.product_id));

/** The line of the history's row. For a box that the shopper composed herself, all lines. */
export function ownLines(order: Order, lines: OrderLineItem[]): { itemId?: Id; lines: OrderLineItem[] } {
  const itemId = order.line.id ?? lines[0]?.order_item_id;
  return { itemId, lines: order.isBox ? lines : lines.filter((line) => isSameId(line.order_item_id, itemId)) };
}

/** Adds the status rows to their lines; a row's values replace the line's. Without matching rows the lines stay unchanged. */
export function mergeItems(lines: OrderLineItem[], rows: unknown): OrderLineItem[] {
  const ids = lines.map((line) => line.order_item_id);
  const own = (Array.isArray(rows) ? (rows as OrderLineItem[]) : []).filter((row) => isAmong(row.order_item_id, ids));
  if (own.length === 0) return lines;
  return own.map((row) => {
    const alike = lines.filter((line) => line.sku === row.sku);
    return { ...(alike.find((line) => isSameId(line.order_item_id, row.order_item_id)) ?? alike[0]), ...row };
  });
}

/** The statuses of an order, in the order in which they follow each other. */
export const LIFE = ['received', 'in transit', 'delivered', 'archived', 'closed'];

/** Cancelled by the shopper or the shop, or not accepted at delivery. */
const CALLED_OFF = ['cancelled', 'RTO'];

/** The statuses of claims. Only a delivered piece can have one. */
const CLAIMED = /return|exchange|replace|warranty|replating|refunded/;

const stageOf = ({ item_status = '' }: OrderLineItem): number => LIFE.indexOf(CLAIMED.test(item_status) ? 'delivered' : item_status);

/**
 * The order's current status, calculated from its lines: the status in the history's row can be out of date. `own` are the
 * lines on the screen. All pieces are shipped together, so once one has left the order can't be cancelled.
 */
export function statusByLines(status: string, own: OrderLineItem[], all: OrderLineItem[]): string {
  if (!LIFE.includes(status)) return status;
  if (all.length > 0 && all.every(({ item_status = '' }) => CALLED_OFF.includes(item_status))) return 'cancelled';
  const furthest = (lines: OrderLineItem[]) => Math.max(0, ...lines.map(stageOf));
  return LIFE[Math.max(LIFE.indexOf(status), furthest(own), Math.min(furthest(all), 1))];
}

/** In a cancelled order every line counts as cancelled, whatever its own status. */
export const withEffectiveStatus = (order: Order, lines: OrderLineItem[]): OrderLineItem[] =>
  order.status === 'cancelled' ? lines.map((line) => ({ ...line, item_status: 'cancelled' })) : lines;

/** The lines that the checkout stored, for an order without details in the backend. */
export function showPendingData({ kind, row: { order_data: data, status } }: Order): OrderLineItem[] {
  const stored = (data?.line_items?.[0]?.title ? data.line_items : (data?.items ?? [])) as OrderLineItem[];
  return stored.map((line) => ({ ...line, item_status: kind === 'pending' ? VERIFYING_PAYMENT : status }));
}

export function refundOf(line: OrderLineItem, refunds: RefundEntry[]): RefundEntry | undefined {
  const { sequence_number: numbers } = line;
  const sequences = Array.isArray(numbers) ? numbers : String(numbers ?? '').match(/[\w-]+/g);
  return refunds.find(({ sequence }) => isAmong(sequence, sequences));
}

/** The coins earned with a line: its own number, or its share of the order's coins, by a percentage rounded to a whole number. */
export function getCashBackAmount(order: Order, line: OrderLineItem): number {
  if (line.item_cashback != null) return Number(line.item_cashback) || 0;
  const share = Math.round((Number(line.price) * Math.round((order.cashback / order.total) * 100)) / 100);
  return order.cashback >= 1 && Number.isFinite(share) && share > 0 ? share : 0;
}
