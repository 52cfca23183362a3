import type { OrderDetail, OrderLineItem, OrderMini } from '../../src/store/orderRecords';
import { findProduct, productMini } from '../catalogue';
import { dayText } from './orders';
import type { Order, OrderLine } from './types';

const DAY = 24 * 60 * 60 * 1000;

const pictureOf = (line: OrderLine, origin: string) => {
  const product = findProduct(line.id);
  return product ? productMini(product, origin).image_url : line.src;
};

export const lineView = (line: OrderLine, origin: string) =>
  ({ ...line, product_id: line.id, src: pictureOf(line, origin) }) satisfies OrderLineItem;

const dateLine = (order: Order, line: OrderLine) => {
  if (line.item_status === 'cancelled') return 'Cancelled';
  if (line.delivered_on) return `Delivered on ${dayText(line.delivered_on)}`;
  return line.estimated_delivery ? `Arriving by ${line.estimated_delivery}` : `Ordered on ${dayText(order.created_at)}`;
};

/** An order as the history lists it: one row for one of its lines. */
export function orderRow(order: Order, line: OrderLine, origin: string): OrderMini {
  const src = pictureOf(line, origin);
  const { first_name = '', last_name = '', full_name } = order.shipping_address;
  return {
    id: order.id,
    name: order.name,
    created_at: order.created_at,
    updated_at: order.created_at,
    order_status: order.order_status,
    payment_status: order.payment_status,
    tags: order.tags.join(','),
    item: {
      id: line.order_item_id,
      product_id: line.id,
      title: line.title,
      src,
      item_status: line.item_status,
      byob_items: [],
    },
    sku: line.sku,
    first_item_image: src,
    full_name: String(full_name || `${first_name} ${last_name}`).trim(),
    action_date_text: dateLine(order, line),
    total_items: order.lines.reduce((sum, { quantity }) => sum + quantity, 0),
    cashback_amount: order.cashback_amount,
    total_amount: order.total_amount,
    estimated_delivery: line.estimated_delivery,
  };
}

export const orderDetail = (order: Order, origin: string): OrderDetail => ({
  items: order.lines.map((line) => lineView(line, origin)),
  discount_codes: order.discount_codes,
  shipping_address: order.shipping_address,
  billing_address: order.billing_address,
});

const PERIODS: Record<string, number> = { last_30_days: 30 * DAY, last_three_months: 91 * DAY, last_year: 365 * DAY };
/** A shopper calls a piece delivered also after its return and warranty phases. */
const STATUSES: Record<string, string[]> = {
  delivered: ['delivered', 'archived', 'closed'],
  returned: ['return requested', 'returned', 'refunded'],
};

type Search = { search_text?: string; item_status?: string; time_period?: string };

export function searchOrders(orders: Order[], search: Search, origin: string, now = Date.now()) {
  const words = (search.search_text ?? '').toLowerCase().split(/\s+/).filter(Boolean);
  const since = now - (PERIODS[search.time_period ?? ''] ?? Infinity);
  const wanted = search.item_status && (STATUSES[search.item_status] ?? [search.item_status]);
  return orders
    .filter((order) => order.created_at >= since)
    .flatMap((order) => order.lines.map((line) => ({ order, line })))
    .filter(({ line }) => !wanted || wanted.includes(line.item_status))
    .filter(({ order, line }) => words.every((word) => `${line.title} ${line.sku} ${order.name}`.toLowerCase().includes(word)))
    .map(({ order, line }) => orderRow(order, line, origin));
}

const DONE = '#0EAD69';
const FAILED = '#C50024';
const OPEN = '#e3e3e3';

/** Steps with the first ones reached; two bars lie between neighbouring steps. */
const steps = (statuses: string[], reached: number, colour = DONE) => ({
  statuses,
  boxColors: statuses.slice(1).flatMap((_, index) => Array(2).fill(index + 1 < reached ? colour : OPEN)),
  checkBoxColors: statuses.map((_, index) => (index < reached ? colour : OPEN)),
});

const DELIVERY = ['Ordered', 'Packed', 'Shipped', 'Delivered'];

export function timeline(status: string) {
  const request = /^(return|exchange|replacement|warranty|replating) requested$/.exec(status);
  if (request) return steps(['Requested', 'Picked up', 'Checked', 'Done'], 1);
  if (status === 'cancelled') return steps(['Ordered', 'Cancelled'], 2, FAILED);
  const reached = { received: 1, 'in transit': 3, delivered: 4, archived: 4, closed: 4 }[status];
  return reached ? steps(DELIVERY, reached) : { statuses: [], boxColors: [], checkBoxColors: [] };
}
