/*
 * Turns stored orders into what the app shows: history rows, order details, refunds and progress
 * bars. A search goes through `searchOrders`, which picks the matching lines and hands each to
 * `orderRow`, which in turn asks small helpers for the picture and the date text. Progress bars
 * come from `timeline`, which chooses the steps by status and lets `steps` colour them. The
 * functions build new objects and leave the orders as they are; `origin` is passed down to build
 * picture and page addresses.
 */
import type { OrderDetail, OrderLineItem, OrderMini } from '../../src/records/orders';
import { findProduct, productMini } from '../catalogue';
import { rupees } from '../wording';
import { claimOn, STAGES } from './claims';
import { dayText } from './orders';
import type { Order, OrderLine } from './types';

const DAY = 24 * 60 * 60 * 1000;

/**
 * An id without a product gives "", so `src` stays a string.
 */
const catalogued = (id: unknown, origin: string) => {
  const product = findProduct(id);
  return product ? productMini(product, origin).image_url : '';
};

/** The picture that the shopper saw in her cart. */
const pictureOf = (line: OrderLine, origin: string) => line.src || catalogued(line.id, origin);

/**
 * Leaves the refund record out of the answer. `src` comes after the spread, as it has to replace a
 * stored `src` that may be empty.
 */
export const lineView = ({ refund: _, ...line }: OrderLine, origin: string) =>
  ({ ...line, product_id: line.id, src: pictureOf(line, origin) }) satisfies OrderLineItem;

/** Adds missing picture addresses: the sample orders were created before the shop knew its own address. */
export function withPictures(data: Record<string, unknown> | null, origin: string) {
  // Anything but an array, or no data at all, counts as no lines.
  const lines: Partial<OrderLineItem>[] = Array.isArray(data?.line_items) ? data.line_items : [];
  return data && { ...data, line_items: lines.map((line) => ({ ...line, src: line.src || catalogued(line.product_id, origin) })) };
}

/**
 * The order of the cases matters: a refund hides the delivery, and a delivery hides the estimate.
 * `estimated_delivery` is already text, while the other dates are timestamps and need `dayText`.
 */
const dateLine = (order: Order, line: OrderLine) => {
  if (line.refund) return `Refund of ${rupees(line.refund.amount)} ${line.refund.arn ? 'completed' : 'initiated'}`;
  if (line.delivered_on) return `Delivered on ${dayText(line.delivered_on)}`;
  // A cancelled order without a refund, such as one that wasn't paid yet, falls back to the day of
  // ordering.
  const isComing = order.order_status !== 'cancelled' && line.estimated_delivery;
  return isComing ? `Arriving by ${line.estimated_delivery}` : `Ordered on ${dayText(order.created_at)}`;
};

/**
 * `placeOrder` sets this tag, so both must spell it alike.
 */
const isBox = (order: Order) => order.tags.includes('BYOB_Order');

/** A row of the order history, which stands for one line of an order. */
export function orderRow(order: Order, line: OrderLine, origin: string): OrderMini {
  const src = pictureOf(line, origin);
  // The defaults keep a missing part from appearing as "undefined". With a first name alone, the
  // `trim` below removes the space after it.
  const { first_name = '', last_name = '', full_name } = order.shipping_address;
  return {
    id: order.id,
    name: order.name,
    created_at: order.created_at,
    updated_at: order.created_at,
    order_status: order.order_status,
    payment_status: order.cardsOwe ? 'pending' : order.payment_status,
    tags: order.tags.join(','),
    item: {
      id: line.order_item_id,
      product_id: line.id,
      title: line.title,
      src,
      item_status: line.item_status,
      byob_items: isBox(order) ? order.lines.map((piece) => ({ src: pictureOf(piece, origin) })) : [],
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
/** To a shopper a piece is still "delivered" after the time for returns and the warranty have ended. */
const STATUSES: Record<string, string[]> = {
  delivered: ['delivered', 'archived', 'closed'],
  cancelled: ['cancelled', 'RTO'],
  returned: [...STAGES.map((stage) => `return ${stage}`), 'refunded'],
};

type Search = { search_text?: string; item_status?: string; time_period?: string };

/**
 * Keeps the order of `orders`. Each row shows its line's own share of the cashback, as the order's
 * whole amount would otherwise appear once per line; a box has one row and keeps the whole.
 */
export function searchOrders(orders: Order[], search: Search, origin: string, now = Date.now()) {
  // Without any words `every` is true, so an empty search keeps all lines.
  const words = (search.search_text ?? '').toLowerCase().split(/\s+/).filter(Boolean);
  // A missing or unknown period gives -Infinity, which no order is older than.
  const since = now - (PERIODS[search.time_period ?? ''] ?? Infinity);
  // A status that isn't in the table is compared literally.
  const wanted = search.item_status && (STATUSES[search.item_status] ?? [search.item_status]);
  return orders
    .filter((order) => order.created_at >= since)
    .flatMap((order) => {
      // One matching piece is enough to find a box. The row then takes its title from the first
      // match, but its pictures from all pieces.
      const found = order.lines
        .filter((line) => !wanted || wanted.includes(line.item_status))
        .filter((line) => words.every((word) => `${line.title} ${line.sku} ${order.name}`.toLowerCase().includes(word)));
      // A box is one row, which shows all its pieces.
      return found.slice(0, isBox(order) ? 1 : undefined).map((line) => ({ order, line }));
    })
    .map(({ order, line }) => ({
      ...orderRow(order, line, origin),
      cashback_amount: isBox(order) ? order.cashback_amount : line.item_cashback,
    }));
}

const DONE = '#0EAD69';
const FAILED = '#C50024';
const OPEN = '#e3e3e3';

/** A progress bar with `reached` steps done. There are two segments between neighbouring steps. */
const steps = (statuses: string[], reached: number, colour = DONE) => ({
  statuses,
  boxColors: statuses.slice(1).flatMap((_, index) => Array(2).fill(index + 1 < reached ? colour : OPEN)),
  checkBoxColors: statuses.map((_, index) => (index < reached ? colour : OPEN)),
});

const DELIVERY = ['Ordered', 'Packed', 'Shipped', 'Delivered'];

export const MAKING = steps(['Ordered', 'In Production', 'Shipped', 'Delivered'], 2);

/**
 * One entry for each refunded line, whatever its quantity, under the number of its first piece:
 * 900101-1 for a line with 900101-1 to 900101-3.
 */
export const refundsOf = (order: Order, origin: string) =>
  order.lines.flatMap(({ refund, sequence_number: [sequence] }) => {
    if (!refund) return [];
    const { amount, claimed, arn } = refund;
    const status = arn ? 'Refund Completed' : 'Refund Initiated';
    return [{ sequence, status, type: 'full', refundAmount: amount, arn, claimed, url: `${origin}/pages/refunds` }];
  });

/**
 * The refund is looked up before the plain cancellation, which would otherwise hide it. Without
 * `order`, a cancelled status gets the two red steps.
 */
export function timeline(status: string, order?: Order) {
  const refund = status === 'cancelled' && order?.lines.find((line) => line.refund)?.refund;
  if (refund) return steps(['Ordered', 'Cancelled', 'Refund Initiated', 'Refund complete'], refund.arn ? 4 : 3);
  const claim = claimOn({ item_status: status });
  // The position in `STAGES` decides how far the bar is filled, so the first stage fills one step.
  if (claim) return steps(['Requested', 'Picked up', 'Checked', 'Done'], STAGES.indexOf(claim.stage) + 1);
  if (status === 'cancelled') return steps(['Ordered', 'Cancelled'], 2, FAILED);
  // "in transit" reaches 3: three ticks and four of the six segments are coloured. An unlisted
  // status gives empty lists.
  const reached = { received: 1, 'in transit': 3, delivered: 4, archived: 4, closed: 4 }[status];
  return reached ? steps(DELIVERY, reached) : { statuses: [], boxColors: [], checkBoxColors: [] };
}
