/*
 * Plays both sides of a payment: it starts payments for the app's checkout, and below "demo/" it
 * serves the pages where they are paid and takes the report of how they ended. Starting a payment
 * yields an id, which each gateway's answer carries under its own field names or inside an
 * address. The payment page finds the payment by that id, and the reported outcome is then settled
 * under it.
 */
import { bankConfig, gateways, logo, switchesOf } from '../content/gateways';
import { lenderPage, lenderResultPage } from '../content/lenders';
import { file, ok, refuse, type Call, type Routes } from '../http';
import { forAccount, isMember } from '../shoppers/accounts';
import { MEMBERSHIP_PRICE } from '../shoppers/membership';
import { OUTCOMES, PAID_FOR, paymentAtGateway, settle, startPayment, type Payment } from '../shoppers/payments';

/**
 * In rupees, whereas the eligibility request counts in paise. The check multiplies by 100, so
 * 2500000 paise are still eligible and 2500001 are not.
 */
const SIMPL_LIMIT = 25000;

/**
 * The header keeps pages about a payment out of caches, so that each visit asks the server again.
 */
const page = (html: string) => file('text/html; charset=utf-8', html, 'no-store');

/** Starts a payment at a gateway and answers what that gateway's checkout needs. */
const token = <Data>(gateway: string, answer: (payment: Payment, origin: string) => Data) =>
  forAccount((account, { body, origin }) => {
    // An amount of 99900 becomes 999 rupees. A missing or unreadable one becomes NaN, which fails
    // the comparisons below and so ends in a refusal.
    const amount = Number(body.amount_in_cents) / 100;
    // Looking the type up in the list narrows it for startPayment and turns an unknown one into
    // undefined, which is refused at the end.
    const type = PAID_FOR.find((known) => known === body.transaction_type);
    if (type === 'zenno') {
      if (isMember(account)) return refuse('You are a member already');
      // The amount comes from the app, so it has to equal the fixed price exactly before a
      // membership payment starts.
      if (amount !== MEMBERSHIP_PRICE) return refuse(`The membership costs ₹${MEMBERSHIP_PRICE}`);
    }
    // The null is the order data, which isn't known yet. For an order, the app adds it through
    // updateTempOrderContent while the payment is pending.
    return type && amount >= 1 ? ok(answer(startPayment(account, type, amount, null, gateway), origin)) : refuse('Nothing to pay');
  });

/**
 * Builds the routes of one lender for spreading into the table below. The addresses must match
 * those handed out by the Simpl token and the Sezzle session, such as "demo/simpl/pay".
 */
const lenderPages = (lender: string): Routes => ({
  [`GET demo/${lender}/pay`]: ({ query }: Call) => {
    // An id that belongs to no payment leads to the result page, as there is nothing to pay.
    const payment = paymentAtGateway(query.id);
    return page(payment ? lenderPage(payment) : lenderResultPage);
  },
  [`GET demo/${lender}/success`]: () => page(lenderResultPage),
  [`GET demo/${lender}/failure`]: () => page(lenderResultPage),
});

/** The backend's side of the payment gateways, and below "demo/" the gateways' own. */
export const gatewayRoutes: Routes = {
  // Only journeys send a `set`, so that they don't change the gateways for others.
  'GET apps/finalPaymentGateways': ({ origin, query }) => ok({ ...switchesOf(query.set ?? gateways.set), bank_config: bankConfig(origin) }),
  'GET logos/*': ({ rest }) => file('image/svg+xml', logo(rest.replace('.svg', ''))),
  'POST v2/features/orders/simpl/checkEligibility': forAccount((_, { body }) =>
    ok({ data: { eligibility: [{ status: Number(body.amount_in_paise) <= SIMPL_LIMIT * 100 ? 'eligible' : 'not_eligible' }] } }),
  ),

  'POST v2/features/orders/generateRazorpayToken': token('Razorpay', ({ id }) => ({ id: `order_${id}`, temp_order_id: id, api_key: 'rzp_demo' })),
  'POST v2/features/orders/generateCFToken3': token('Cashfree', ({ id }) => ({ orderId: id, payment_session_id: `session_${id}` })),
  'POST v2/features/orders/generatePhonepayToken': token('UPI app', ({ id, amount }) => ({
    temp_order_id: id,
    data: { instrumentResponse: { intentUrl: `upi://pay?pa=ruvo@demo&pn=RUVO&tr=${id}&am=${amount.toFixed(2)}&cu=INR` } },
  })),
  'POST v2/features/orders/generateSimplToken': token('Simpl', ({ id }, origin) => ({
    temp_order_id: id,
    redirection_url: `${origin}/demo/simpl/pay?id=${id}`,
  })),
  'POST v2/features/orders/generateSezzleSession': forAccount((account, { body, origin }) => {
    const amount = Number(body.amount_in_cents) / 100;
    // Written with a negation because NaN fails every comparison: "amount < 1" would let a missing
    // amount through.
    if (!(amount >= 1)) return refuse('Nothing to pay');
    const { id } = startPayment(account, 'order', amount, null, 'Sezzle');
    const site = `${origin}/demo/sezzle`;
    return ok({
      temp_order_id: id,
      order: { checkout_url: `${site}/pay?id=${id}` },
      checkout_complete_url: `${site}/success`,
      checkout_cancel_url: `${site}/failure`,
    });
  }),
  'GET apps/orders/generateCFToken': forAccount((account, { query }) => {
    // Paise are dropped, so 499.99 starts a payment of 499.
    const amount = Math.floor(Number(query.amount));
    if (!(amount >= 1)) return refuse('Nothing to pay');
    const { id } = startPayment(account, 'unspecified', amount, null, 'Cashfree');
    return ok({ orderId: id, cftoken: `token_${id}` });
  }),

  /** Tells the app's stand-in gateways that this is the demo shop, and what a gateway would know about a payment. */
  'GET demo/gateway': ({ query }) => {
    // The Razorpay token puts "order_" before the payment's id, so it has to come off before the
    // lookup. A reference without it is used as it stands.
    const payment = paymentAtGateway(query.reference?.replace(/^order_/, ''));
    return ok({ isDemoShop: true, payment: payment && { id: payment.id, amount: payment.amount } });
  },
  /** A payment gateway reports here how a payment ended. Only this marks it as paid. */
  'POST demo/pay': ({ body }) => {
    // Only a listed outcome goes on to settle. Any other is refused with the list of valid ones,
    // and the payment stays untouched.
    const outcome = OUTCOMES.find((known) => known === body.outcome);
    if (!outcome) return refuse(`The outcome is one of: ${OUTCOMES.join(', ')}`);
    const payment = settle(body.temp_order_id, outcome);
    return payment ? ok({ payment_status: payment.status, order_name: payment.order_name }) : refuse('There is no such payment');
  },
  ...lenderPages('simpl'),
  ...lenderPages('sezzle'),
};
