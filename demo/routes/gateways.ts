import { bankConfig, gateways, logo, switchesOf } from '../content/gateways';
import { simplPage, simplResultPage } from '../content/simpl';
import { file, ok, refuse, type Routes } from '../http';
import { forAccount, isMember } from '../shoppers/accounts';
import { MEMBERSHIP_PRICE } from '../shoppers/membership';
import { activatePaidMembership, OUTCOMES, PAID_FOR, paymentAtGateway, settle, startPayment, type Payment } from '../shoppers/payments';

const SIMPL_LIMIT = 25000;

const page = (html: string) => file('text/html; charset=utf-8', html, 'no-store');

/** Starts a payment at a gateway and answers what that gateway's checkout needs. */
const token = <Data>(gateway: string, answer: (payment: Payment, origin: string) => Data) =>
  forAccount((account, { body, origin }) => {
    const amount = Number(body.amount_in_cents) / 100;
    const type = PAID_FOR.find((known) => known === body.transaction_type);
    if (type === 'zenno') {
      activatePaidMembership(account);
      if (isMember(account)) return refuse('You are a member already');
      if (amount !== MEMBERSHIP_PRICE) return refuse(`The membership costs ₹${MEMBERSHIP_PRICE}`);
    }
    return type && amount >= 1 ? ok(answer(startPayment(account, type, amount, null, gateway), origin)) : refuse('Nothing to pay');
  });

/** The backend's side of the payment gateways, and below "demo/" the gateways' own. */
export const gatewayRoutes: Routes = {
  // The app names no set; a journey does, to have one for itself alone.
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
  'GET apps/orders/generateCFToken': forAccount((account, { query }) => {
    const amount = Math.floor(Number(query.amount));
    if (!(amount >= 1)) return refuse('Nothing to pay');
    const { id } = startPayment(account, 'untold', amount, null, 'Cashfree');
    return ok({ orderId: id, cftoken: `token_${id}` });
  }),

  /** Tells the app's stand-ins that they may report here, and what a gateway would know of a payment. */
  'GET demo/gateway': ({ query }) => {
    const payment = paymentAtGateway(query.reference?.replace(/^order_/, ''));
    return ok({ isDemoShop: true, payment: payment && { id: payment.id, amount: payment.amount } });
  },
  /** Where a payment gateway reports how a payment ended. Nothing else makes one paid. */
  'POST demo/pay': ({ body }) => {
    const outcome = OUTCOMES.find((known) => known === body.outcome);
    if (!outcome) return refuse(`The outcome is one of: ${OUTCOMES.join(', ')}`);
    const payment = settle(body.temp_order_id, outcome);
    return payment ? ok({ payment_status: payment.status, order_name: payment.order_name }) : refuse('There is no such payment');
  },
  'GET demo/simpl/pay': ({ query }) => {
    const payment = paymentAtGateway(query.id);
    return page(payment ? simplPage(payment) : simplResultPage);
  },
  'GET demo/simpl/success': () => page(simplResultPage),
  'GET demo/simpl/failure': () => page(simplResultPage),
};
