/*
 * Writes the web pages for an order's invoice and for its parcel, each as a title and a list of
 * paragraphs for `webPage`. Product titles and the address are escaped first, since paragraphs may
 * contain markup such as `<b>`.
 */
import { dayText } from '../shoppers/orders';
import type { Order } from '../shoppers/types';
import { escaped, rupees } from '../wording';
import { webPage } from './articles';

const placeOf = ({ shipping_address: { city, zipcode } }: Order) => escaped(`${city ?? ''} ${zipcode ?? ''}`);

/**
 * The total is the order's own amount, not the sum of the lines, which are listed at price times
 * quantity before deductions.
 */
export const invoicePage = (order: Order) =>
  webPage(`Invoice ${order.name}`, [
    `Ordered on ${dayText(order.created_at)}, for ${placeOf(order)}.`,
    ...order.lines.map(({ quantity, title, price }) => `${quantity} × ${escaped(title)}: ${rupees(price * quantity)}`),
    `<b>Total after discounts, coins and wallet: ${rupees(order.total_amount)}</b>, all taxes included.`,
  ]);

export function trackingPage(order: Order) {
  // The parcel is described by the first line alone, so the order must have at least one.
  const [{ fulfillment_id, delivered_on }] = order.lines;
  // Shown only while there is no delivery date; a date wins even for a cancelled order.
  const coming = order.order_status === 'cancelled' ? 'On its way back to the workshop.' : `On its way, arriving by ${order.estimated_delivery}.`;
  return webPage(`Parcel ${fulfillment_id}`, [
    `Order ${order.name}, from our workshop to ${placeOf(order)}.`,
    `<b>${delivered_on ? `Delivered on ${dayText(delivered_on)}.` : coming}</b>`,
  ]);
}
