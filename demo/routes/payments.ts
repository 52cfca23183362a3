import { file, ok, refuse, type Call, type Routes } from '../http';
import { forAccount } from '../shoppers/accounts';
import { placeOrder, reckon } from '../shoppers/orders';
import { findPayment, PAID_FOR, settle, startPayment, type Payment } from '../shoppers/payments';
import type { Account, Order } from '../shoppers/types';

export const paymentView = (payment: Payment) => ({
  id: payment.id,
  payment_status: payment.status,
  transaction_type: payment.type,
  order_name: payment.order_name,
  order_data: payment.order_data,
  updated_at: String(payment.updated_at),
});

const orderAnswer = (order: Order) => ({
  id: order.id,
  name: order.name,
  total_price: order.total_amount,
  line_items: order.lines.map(({ id, sku, title, price, quantity }) => ({ id, sku, title, price, quantity })),
});

const BANKS = {
  SBIN: 'State Bank of India',
  HDFC: 'HDFC Bank',
  ICIC: 'ICICI Bank',
  UTIB: 'Axis Bank',
  KKBK: 'Kotak Mahindra Bank',
  YESB: 'Yes Bank',
  PUNB_R: 'Punjab National Bank',
  IDFB: 'IDFC First Bank',
};
const WALLETS = { amazonpay: 'Amazon Pay', mobikwik: 'MobiKwik', freecharge: 'Freecharge' };
const PAY_LATER = { lazypay: 'LazyPay' };

const entries = (names: Record<string, string>, origin: string) =>
  Object.entries(names).map(([code, title]) => ({ code, title, logo: `${origin}/logos/${code}.svg`, offer: '' }));

/** A name's first letters on a disc whose colour belongs to the name. */
function logo(code: string): string {
  const title = { ...BANKS, ...WALLETS, ...PAY_LATER }[code] ?? '';
  const letters = title
    .split(' ')
    .map((word) => word[0])
    .join('')
    .slice(0, 2);
  const hue = [...title].reduce((sum, char) => sum + char.charCodeAt(0) * 7, 0) % 360;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48" width="48" height="48"><circle cx="24" cy="24" r="24" fill="hsl(${hue} 55% 42%)"/><text x="24" y="31" text-anchor="middle" font-family="sans-serif" font-size="19" font-weight="700" fill="#fff">${letters}</text></svg>`;
}

/** Starts a payment at a gateway and answers what that gateway's checkout needs. */
const token = <Data>(answer: (payment: Payment) => Data) =>
  forAccount((account, { body }) => {
    const amount = Number(body.amount_in_cents) / 100;
    const type = PAID_FOR.find((known) => known === body.transaction_type);
    return type && amount >= 1 ? ok(answer(startPayment(account, type, amount))) : refuse('Nothing to pay');
  });

/** An order that is paid at the door, or by coins, wallet and gift cards alone. */
function createOrder(account: Account, { body }: Call) {
  const payment = body.temp_order_id ? findPayment(account, body.temp_order_id) : undefined;
  const placed = payment && account.orders.find(({ name }) => name === payment.order_name);
  if (placed) return ok(orderAnswer(placed), 'Order placed successfully');
  if (payment?.amount) return refuse('We are still waiting for your payment');
  const order = placeOrder(account, body, 0);
  if (typeof order === 'string') return refuse(order);
  if (payment) Object.assign(payment, { status: 'processing', order_name: order.name });
  return ok(orderAnswer(order), 'Order placed successfully');
}

export const paymentRoutes: Routes = {
  'GET apps/finalPaymentGateways': ({ origin }) =>
    ok({
      cod: true,
      cashfree: false,
      razorpay: true,
      razorpay_cards: true,
      razorpay_netbanking: true,
      razorpay_wallets: true,
      razorpay_paylater: true,
      razorpay_upi: true,
      phonepay: true,
      simpl_paylater: false,
      qwickcilver: true,
      qwickcilver_new: true,
      bank_config: {
        offers: { upiOffer: '', cardOffer: '', netBankingOffer: '', walletOffer: '', payLaterOffer: '' },
        upiSpecificOffer: { offer: '' },
        netbanking: entries(BANKS, origin),
        suggestedBanks: entries(BANKS, origin).slice(0, 4),
        wallet: entries(WALLETS, origin),
        paylater: entries(PAY_LATER, origin),
      },
    }),
  'GET logos/*': ({ rest }) => file('image/svg+xml', logo(rest.replace('.svg', ''))),
  'POST v2/features/orders/checkPartnershipTag': () => ok(false),
  'POST v2/features/orders/simpl/checkEligibility': forAccount(() => ok({ data: { eligibility: [{ status: 'not_eligible' }] } })),
  'POST v2/features/orders/generateSimplToken': forAccount(() => refuse('Simpl is not available for this order')),

  'POST v2/features/orders/generateRazorpayToken': token(({ id }) => ({ id: `order_${id}`, temp_order_id: id, api_key: 'rzp_demo' })),
  'POST v2/features/orders/generateCFToken3': token(({ id }) => ({ orderId: id, payment_session_id: `session_${id}` })),
  'POST v2/features/orders/generatePhonepayToken': token(({ id, amount }) => ({
    temp_order_id: id,
    data: { instrumentResponse: { intentUrl: `upi://pay?pa=ruvo@demo&pn=RUVO&tr=${id}&am=${amount.toFixed(2)}&cu=INR` } },
  })),
  'GET apps/orders/generateCFToken': forAccount((account, { query }) => {
    const amount = Math.floor(Number(query.amount));
    if (!(amount >= 1)) return refuse('Nothing to pay');
    const { id } = startPayment(account, 'wallet', amount);
    return ok({ orderId: id, cftoken: `token_${id}` });
  }),

  'POST v2/features/orders/createTempOrder': forAccount((account, { body }) =>
    ok({ id: startPayment(account, 'order', 0, body.order_data ?? null).id }),
  ),
  'POST v2/features/orders/createOrder': forAccount(createOrder),
  'POST v2/features/orders/updateTempOrderContent': forAccount((account, { body }) => {
    const payment = findPayment(account, body.id);
    if (payment?.status !== 'pending') return refuse('This payment has ended. Please try again.');
    const reckoning = reckon(account, body.order_data ?? {}, payment.amount);
    if (typeof reckoning === 'string') return refuse(reckoning);
    payment.order_data = body.order_data;
    return ok();
  }),
  // An order has its name from the moment it exists.
  'POST v2/features/orders/addOrderName': forAccount((account, { body }) => {
    const payment = findPayment(account, body.id);
    return payment && payment.order_name === body.order_name ? ok() : refuse('This is another order');
  }),
  'GET v2/features/orders/tempOrder': forAccount((account, { query }) => {
    const payment = findPayment(account, query.id);
    return payment ? ok(paymentView(payment)) : refuse('We couldn’t find this payment');
  }),
  'GET v2/features/orders/cancelTempOrder': forAccount((account, { query }) => {
    const payment = findPayment(account, query.id);
    if (payment) settle(payment.id, 'failed');
    return ok();
  }),

  /** Where a payment gateway reports how a payment ended. Nothing else makes one paid. */
  'POST demo/pay': ({ body }) => {
    if (!['paid', 'failed', 'pending'].includes(body.outcome)) return refuse('The outcome is paid, failed or pending');
    const payment = settle(body.temp_order_id, body.outcome);
    return payment ? ok({ payment_status: payment.status, order_name: payment.order_name }) : refuse('There is no such payment');
  },
};
