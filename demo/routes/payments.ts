/*
 * Leads a temporary order from its creation to a placed order. If nothing has to be paid online,
 * createOrder places it; with an online payment, the order arises when the gateway reports, and
 * confirmTempOrder only fetches it. The order's name on the payment links the two, and both routes
 * search by it, which is how a repeated request gets the same order again.
 */
import { ok, refuse, type Call, type Routes } from '../http';
import { forAccount } from '../shoppers/accounts';
import { placeOrder, checkOrder, redeemForOrder } from '../shoppers/orders';
import { cancelPayment, findPayment, startPayment, type Payment } from '../shoppers/payments';
import type { Account, Order } from '../shoppers/types';

/** Removes the PINs of gift cards, which the app sends with an order and must never get back. */
export const withoutPins = <Data>(orderData: Data): Data =>
  JSON.parse(JSON.stringify(orderData, (key, value: unknown) => (key === 'pin' ? undefined : value)));

/**
 * Takes out the PINs itself, so callers can pass a payment just as it is stored.
 */
export const paymentView = (payment: Payment) => ({
  id: payment.id,
  payment_status: payment.status,
  transaction_type: payment.type,
  order_name: payment.order_name,
  order_data: withoutPins(payment.order_data),
  updated_at: String(payment.updated_at),
});

/**
 * Shared by placing and confirming, so that the app gets the same shape whichever way the order
 * came about.
 */
const orderAnswer = (order: Order) => ({
  id: order.id,
  name: order.name,
  total_price: order.total_amount,
  line_items: order.lines.map(({ id, sku, title, price, quantity }) => ({ id, sku, title, price, quantity })),
});

/** Places an order with cash on delivery, or one that coins, wallet and gift cards pay for entirely. */
function createOrder(account: Account, { body }: Call) {
  // Without a temp_order_id there is no payment, and the checks below let the request through to
  // placing the order.
  const payment = body.temp_order_id ? findPayment(account, body.temp_order_id) : undefined;
  const placed = payment && account.orders.find(({ name }) => name === payment.order_name);
  // The app may ask again after losing an answer. It then gets the order that exists, before any
  // check could refuse it or a second order could be placed.
  if (placed) return ok(orderAnswer(placed), 'Order placed successfully');
  // An amount other than 0 has to come in through a gateway. Temporary orders from createTempOrder
  // start at 0 and pass.
  if (payment?.amount) return refuse('We are still waiting for your payment');
  if (payment?.status === 'cancelled') return refuse('This order was called off. Please try again.');
  const order = placeOrder(account, body, 0);
  // A string is the reason why the order couldn't be placed.
  if (typeof order === 'string') return refuse(order);
  // Happens only after success, so a refused order leaves the payment as it was for another
  // attempt. The name set here is what a repeated request is recognised by.
  if (payment) Object.assign(payment, { status: 'processing', order_name: order.name });
  return ok(orderAnswer(order), 'Order placed successfully');
}

export const paymentRoutes: Routes = {
  'POST v2/features/orders/checkPartnershipTag': () => ok(false),

  'POST v2/features/orders/createTempOrder': forAccount((account, { body }) =>
    ok({ id: startPayment(account, 'order', 0, body.order_data ?? null).id }),
  ),
  'POST v2/features/orders/createOrder': forAccount(createOrder),
  'POST v2/features/orders/updateTempOrderContent': forAccount((account, { body }) => {
    const payment = findPayment(account, body.id);
    // Covers an unknown payment too, whose status is undefined.
    if (payment?.status !== 'pending') return refuse('This payment has ended. Please try again.');
    // The new content is checked together with the payment's amount before it is stored, so
    // refused content never replaces the earlier one.
    const result = checkOrder(account, body.order_data ?? {}, payment.amount);
    if (typeof result === 'string') return refuse(result);
    payment.order_data = body.order_data;
    return ok();
  }),
  // The order has its name already, so this only compares.
  'POST v2/features/orders/addOrderName': forAccount((account, { body }) => {
    const payment = findPayment(account, body.id);
    return payment && payment.order_name === body.order_name ? ok() : refuse('This is another order');
  }),
  'GET v2/features/orders/tempOrder': forAccount((account, { query }) => {
    const payment = findPayment(account, query.id);
    return payment ? ok(paymentView(payment)) : refuse('We couldn’t find this payment');
  }),
  // The order was placed when the gateway reported the payment, so this only looks it up.
  'GET v2/features/orders/confirmTempOrder': forAccount((account, { query }) => {
    const payment = findPayment(account, query.id);
    const order = account.orders.find(({ name }) => name === payment?.order_name);
    if (order) return ok(orderAnswer(order), 'Order placed successfully');
    return refuse(payment?.status === 'pending' ? 'We are still waiting for your payment' : 'This payment has ended. Please try again.');
  }),
  'POST v3/tools/qwikcilver/giftCardRedeem': ({ body }) =>
    redeemForOrder(body.order_name, body.CardNumber, body.cardPin, Number(body.Amount)) ? ok() : refuse('This card can’t pay for this order'),
  'GET v2/features/orders/cancelTempOrder': forAccount((account, { query }) => {
    const payment = findPayment(account, query.id);
    // An unknown id is no error, as there is nothing to call off.
    if (payment) cancelPayment(payment);
    return ok();
  }),
};
