import { findProduct } from '../catalogue';
import { ok, refuse, type Routes } from '../http';
import { pageOf } from '../lookup';
import { forAccount } from '../shoppers/accounts';
import { cancelOrder, findOrder, findOrderByName } from '../shoppers/orders';
import { lineView, orderDetail, orderRow, searchOrders, timeline } from '../shoppers/orderViews';
import { openPayments } from '../shoppers/payments';
import type { Account, Order } from '../shoppers/types';
import { paymentView, withoutPins } from './payments';

const UNKNOWN = 'We couldn’t find this order';

/** Answers about one order of the shopper. */
const aboutOrder = <Data>(
  key: string,
  answer: (order: Order, origin: string) => Data,
  find: (account: Account, value: unknown) => Order | undefined = findOrder,
) =>
  forAccount((account, { query, body, origin }) => {
    const order = find(account, query[key] ?? body[key]);
    return order ? ok(answer(order, origin)) : refuse(UNKNOWN);
  });

const isMade = (order: Order) => order.order_data.isMtoOrder === true;
const inTheMaking = (account: Account) => account.orders.filter((order) => isMade(order) && order.order_status === 'received');

const GST = 0.03;

export const orderRoutes: Routes = {
  'GET apps/orders/fetchOrders': forAccount(({ orders }, { query, origin }) =>
    ok(pageOf(orders, query.page).map((order) => orderRow(order, order.lines[0], origin))),
  ),
  'GET apps/orders/fetchOrderItems': forAccount((account, { query, origin }) => {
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
  'GET v2/features/orders/getItemStatusFromOrderId': aboutOrder('order_id', (order, origin) =>
    order.lines.map((line) => lineView(line, origin)),
  ),
  'GET v2/admin/orderByName': aboutOrder('name', (order, origin) => orderRow(order, order.lines[0], origin), findOrderByName),
  'GET v2/features/orders/tempOrders': forAccount((account) => ok(openPayments(account).map(paymentView))),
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
        status: 'In the making',
        order_data: withoutPins(order.order_data),
      })),
    ),
  ),
  'GET v2/features/mto/mtoOrderDetailsV2': aboutOrder('id', (order) => ({
    id: order.id,
    name: order.name,
    app_timeline: timeline(order.order_status),
  })),
  'GET v2/features/orders/statusTimeline': forAccount((_, { query }) => ok(timeline(query.status))),
  'GET v2/features/orders/totalTaxFromOrderId': aboutOrder(
    'order_name',
    (order) => Math.round((order.total_amount * GST * 100) / (1 + GST)) / 100,
    findOrderByName,
  ),
  // Invoices and parcels of the demo shop exist on no other site.
  'GET v2/features/orders/invoice': forAccount(() => refuse('The invoice comes with your parcel')),
  'GET apps/orders/trackingUrl': forAccount(() => ok({ tracking_urls: [] })),
  'GET apps/orders/lastOrdersAddress': forAccount(({ orders }) => {
    const address = orders[0]?.shipping_address;
    return address ? ok({ ...address, pincode: address.zipcode }) : refuse('No orders yet');
  }),
  'GET apps/orders/checkAuthencity': forAccount(({ orders }, { query }) => {
    const line = orders.flatMap(({ lines }) => lines).find(({ variant_id }) => variant_id === query.variant_id);
    const metal = findProduct(line?.id)?.jewelleryType === 'gold' ? 'BIS hallmarked 14KT gold' : '925 sterling silver';
    return line ? ok(true, `${line.title} is made of ${metal}. RUVO vouches for its purity.`) : ok(false);
  }),
  'GET v2/blockDetailsScreen': () => ok([]),
  'POST apps/orders/cancelOrder1': forAccount((account, { body }) => {
    const refusal = cancelOrder(account, body.id);
    return refusal ? refuse(refusal) : ok(null, 'Your order has been cancelled');
  }),
};
