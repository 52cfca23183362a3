/*
 * Shows shoppers their orders in the shapes that the different screens expect, and lets them
 * cancel an order or claim a refund. Routes about a single order share one helper that finds it,
 * refuses if there is none, and otherwise hands it to a view. Made-to-order orders that are still
 * "received" are listed apart from the searchable order items. Invoice and tracking pages need no
 * account: the secret in their address leads to the order.
 */
import { findProduct } from '../catalogue';
import { invoicePage, trackingPage } from '../content/orderPages';
import { file, ok, refuse, type Routes } from '../http';
import { pageOf } from '../lookup';
import { allAccounts, forAccount } from '../shoppers/accounts';
import { sendMessage } from '../shoppers/messages';
import { cancelOrder, findOrder, findOrderByName } from '../shoppers/orders';
import { lineView, MAKING, orderDetail, orderRow, refundsOf, searchOrders, timeline, withPictures } from '../shoppers/orderViews';
import { openPayments } from '../shoppers/payments';
import type { Account, Order } from '../shoppers/types';
import { paymentView, withoutPins } from './payments';

const UNKNOWN = 'We couldn’t find this order';

/** For routes about one order of the shopper. */
const aboutOrder = <Data>(
  key: string,
  answer: (order: Order, origin: string) => Data,
  find: (account: Account, value: unknown) => Order | undefined = findOrder,
) =>
  forAccount((account, { query, body, origin }) => {
    // The value may come in the query or, as for refundStatus, in the body, and the query takes
    // precedence. The account goes along with the search, so a finder has to look among that
    // shopper's orders.
    const order = find(account, query[key] ?? body[key]);
    return order ? ok(answer(order, origin)) : refuse(UNKNOWN);
  });

/**
 * Only a real true counts. An order whose data lacks the flag, or has it as text, is an ordinary
 * one.
 */
const isMade = (order: Order) => order.order_data.isMtoOrder === true;
/**
 * An order leaves this list as soon as its status changes, and from then on appears among the
 * items of fetchOrderItems.
 */
const inTheMaking = (account: Account) => account.orders.filter((order) => isMade(order) && order.order_status === 'received');

/**
 * Totals already include this tax, so the tax route takes it out of the total instead of adding
 * it. For a total of 1030 it answers 30, not 30.9.
 */
const GST = 0.03;

/** A page about an order. The address ends in the order's secret. */
function pageAbout(address: string, draw: (order: Order) => string) {
  // There is no signed-in shopper here, so the orders of all accounts are searched. Comparing only
  // the end lets a bare secret work as well as the full invoice address that view-invoice
  // receives.
  const order = allAccounts()
    .flatMap(({ orders }) => orders)
    .find(({ secret }) => address.endsWith(secret));
  return order ? file('text/html; charset=utf-8', draw(order), 'no-store') : refuse(UNKNOWN);
}

export const orderRoutes: Routes = {
  'GET apps/orders/fetchOrders': forAccount(({ orders }, { query, origin }) =>
    ok(pageOf(orders, query.page).map((order) => orderRow(order, order.lines[0], origin))),
  ),
  'GET apps/orders/fetchOrderItems': forAccount((account, { query, origin }) => {
    // Worked out once for the filter below, which compares the order objects themselves. Filtering
    // and searching come before the paging, since otherwise pages would have gaps.
    const making = inTheMaking(account);
    return ok(
      pageOf(
        searchOrders(
          account.orders.filter((order) => !making.includes(order)),
          query,
          origin,
        ),
        query.page,
      ),
    );
  }),
  'GET apps/orders/orderDetailsV2': aboutOrder('id', orderDetail),
  'GET v2/features/orders/getItemStatusFromOrderId': aboutOrder('order_id', (order, origin) => order.lines.map((line) => lineView(line, origin))),
  'GET v2/admin/orderByName': aboutOrder(
    'name',
    (order, origin) => ({ ...orderRow(order, order.lines[0], origin), estimated_delivery: order.estimated_delivery }),
    findOrderByName,
  ),
  'GET v2/features/orders/tempOrders': forAccount((account, { origin }) =>
    ok(openPayments(account).map((payment) => paymentView({ ...payment, order_data: withPictures(payment.order_data, origin) }))),
  ),
  'GET v2/features/orders/tempOrderByOrderName': aboutOrder(
    'order_name',
    (order) => ({
      payment_status: 'processing',
      transaction_type: isMade(order) ? 'mto' : 'order',
      order_name: order.name,
      order_data: withoutPins(order.order_data),
      updated_at: String(order.created_at),
    }),
    findOrderByName,
  ),
  'GET v2/features/mto/activeAppOrdersV2': forAccount((account, { origin }) =>
    ok(
      inTheMaking(account).map((order) => ({
        ...orderRow(order, order.lines[0], origin),
        status: 'In Production',
        order_data: withoutPins(withPictures(order.order_data, origin)),
      })),
    ),
  ),
  'GET v2/features/mto/mtoOrderDetailsV2': aboutOrder('id', (order) => ({
    id: order.id,
    name: order.name,
    app_timeline: order.order_status === 'received' ? MAKING : timeline(order.order_status, order),
  })),
  'GET v2/features/orders/statusTimeline': forAccount((account, { query }) => ok(timeline(query.status, findOrder(account, query.orderId)))),
  'GET v2/features/orders/totalTaxFromOrderId': aboutOrder(
    'order_name',
    (order) => Math.round((order.total_amount * GST * 100) / (1 + GST)) / 100,
    findOrderByName,
  ),
  'GET v2/features/orders/invoice': aboutOrder('name', ({ secret }, origin) => `${origin}/invoices/${secret}`, findOrderByName),
  'GET invoices/*': ({ rest }) => pageAbout(rest, invoicePage),
  'GET view-invoice*': ({ query }) => pageAbout(query.url ?? '', invoicePage),
  'GET apps/orders/trackingUrl': forAccount(({ orders }, { query, origin }) => {
    // A parcel belongs to a line, but the tracking page belongs to the whole order, so any line
    // with this fulfillment_id leads to it. If none has it, the answer is an empty list and not a
    // refusal.
    const order = orders.find(({ lines }) => lines.some(({ fulfillment_id }) => fulfillment_id === query.fulfillment_id));
    return ok({ tracking_urls: order ? [`${origin}/parcels/${order.secret}`] : [] });
  }),
  'GET parcels/*': ({ rest }) => pageAbout(rest, trackingPage),
  'POST v2/features/orderFeatures/refundStatus': aboutOrder('order_id', (order, origin) => ({ data: refundsOf(order, origin) })),
  'POST v2/refundSms': forAccount((account, { body }) => {
    // Comparing with false leaves out lines that have no refund at all, as well as claimed ones.
    // What remains is the refund object of the order, so marking it below changes the order.
    const due = findOrder(account, body.order_id)?.lines.find(({ sku, refund }) => sku === body.sku && refund?.claimed === false)?.refund;
    if (!due) return refuse('No refund is waiting to be claimed');
    // This must come before the refund is marked, or a shopper without a phone number would use up
    // the claim and get no message.
    if (!account.profile.phone) return refuse('Please add a phone number to your profile first');
    // A repeated request finds no unclaimed refund for this line any more, so the message isn't
    // sent twice.
    due.claimed = true;
    sendMessage(account.profile.phone, `Please tell us where to send your refund: ${body.url}`);
    return ok(null, 'We have sent you a message');
  }),
  'GET apps/orders/lastOrdersAddress': forAccount(({ orders }) => {
    const address = orders[0]?.shipping_address;
    // The app expects the zipcode under the name pincode too. It is added to a copy, so the stored
    // address stays as it was.
    return address ? ok({ ...address, pincode: address.zipcode }) : refuse('No orders yet');
  }),
  'GET apps/orders/checkAuthencity': forAccount(({ orders }, { query }) => {
    const line = orders.flatMap(({ lines }) => lines).find(({ variant_id }) => variant_id === query.variant_id);
    // Only gold has its own wording, and everything else is described as silver. The text is used
    // only if the line was found among the shopper's orders.
    const metal = findProduct(line?.id)?.jewelleryType === 'gold' ? 'BIS hallmarked 14KT gold' : '925 sterling silver';
    return line ? ok(true, `${line.title} is made of ${metal}. RUVO vouches for its purity.`) : ok(false);
  }),
  'GET v2/blockDetailsScreen': () => ok(['FREEGIFT']),
  'POST apps/orders/cancelOrder1': forAccount((account, { body }) => {
    // A result here is the reason why the order can't be cancelled, and an empty one means that it
    // has been.
    const refusal = cancelOrder(account, body.id);
    return refusal ? refuse(refusal) : ok(null, 'Your order has been cancelled');
  }),
};
