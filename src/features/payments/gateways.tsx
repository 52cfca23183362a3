/*
 * Takes an online payment in two steps. `requestToken` picks a function by gateway, which gets a
 * token from the backend and returns the pending order's id together with `open`. No gateway is
 * shown until the caller runs `open` with that pending order. Each gateway then waits for its own
 * sign of an ending, such as a callback or a visited address, and the pending order settles the
 * result. `cashfreeCheckouts` is the state that several payments share.
 */
import { dataOf } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { showAtRoot } from '@/components/windows/RootLayer';
import { settings } from '@/config/settings';
import { platform } from '@/platform/device';
import { cashfree } from '@/platform/vendors/cashfree';
import { GatewayUnavailable } from '@/platform/vendors/gatewayStandIn';
import { PhonePeSDKManager, upiLinks } from '@/platform/vendors/upiApps';
import type { Id, UserAddress } from '@/records';
import { INK, LIGHT_PINK, MUTED } from '@/utils/colors';
import { showAlert } from '@/utils/toast';
import { openRazorPay } from './openRazorPay';
import { codeOf, isUpiApp, SIMPL, type OnlineGateway, type UpiGateway } from './options';
import { UPI_WINDOW_MS, type PendingOrder } from './pendingOrder';
import { SimpleWebviewModal } from './SimpleWebviewModal';
import type { Payment, PaymentResult } from './types';
import { getProviderBasedOnPlatform } from './upiApps';
import { UpiTimerModal } from './UpiTimerModal';

/** The id of the pending order that the backend made for this payment, and the function that opens the gateway and returns the result. */
type Token = { id: Id; open: (pending: PendingOrder) => Promise<PaymentResult> };

const SIMPL_TRIES = 10;

/**
 * Throws on every falsy value, also on 0. The token functions call it before they return, so an
 * incomplete answer rejects `requestToken` and no gateway opens.
 */
function required<Value>(value: Value | undefined): Value {
  if (!value) throw new Error('The token is incomplete');
  return value;
}

/**
 * For the one kind of failure in which no checkout began. The cancelling isn't awaited, so the
 * message arrives at once. After other errors money may have moved, so those go through
 * `cancelUnlessPaid`.
 */
function neverOpened({ message }: GatewayUnavailable, pending: PendingOrder): PaymentResult {
  pending.cancel();
  return { status: 'notStarted', message, isError: false };
}

/** Whatever a gateway's checkout reports, the pending order decides. */
const afterCheckout = (checkout: Promise<void>, pending: PendingOrder): Promise<PaymentResult> =>
  checkout.then(
    () => pending.checkPayment(),
    (error: unknown) => (error instanceof GatewayUnavailable ? neverOpened(error, pending) : pending.cancelUnlessPaid('failed')),
  );

async function razorpayToken({ request, details }: Payment): Promise<Token> {
  const token = await dataOf(OrderApi.generateRazorpayTokenV2(request));
  const checkout = {
    // In paise, as no payment goes to Razorpay while `amount` is in rupees. That of a re-plating is charged without the paise of its price.
    amount: Number(request.amount),
    order_id: required(token.id),
    key: token.api_key ?? settings.razorpayKey,
    email: request.customer_email || settings.fallbackEmail,
    phone: request.customer_phone,
    gateway: details?.option,
    upiId: details?.upiId,
    cardInfo: details?.cardInfo,
  };
  return { id: required(token.temp_order_id), open: (pending) => afterCheckout(openRazorPay(checkout), pending) };
}

/**
 * Cashfree has one pair of callbacks for the whole app. This maps the id of each open checkout to its promise, which only the first
 * callback settles.
 */
const cashfreeCheckouts = new Map<string, { resolve: () => void; reject: (error: unknown) => void }>();

// Registered once, when the module loads. If checkout A and then B are open, an error without an
// id rejects B, because a Map keeps the order of insertion. An id that is no longer in the map
// does nothing.
cashfree.setCallback({
  onVerify: (orderId) => cashfreeCheckouts.get(orderId)?.resolve(),
  // An error without an order id comes from a checkout that is only starting, so from the latest.
  onError: (error, orderId) => (orderId ? cashfreeCheckouts.get(orderId) : [...cashfreeCheckouts.values()].at(-1))?.reject(error),
});

const startCheckout = (payment_session_id: string, orderId: string) =>
  new Promise<void>((resolve, reject) => {
    // Stored before `doPayment`, so that even an immediate callback finds it. `finally` removes it
    // after either outcome, as a leftover could be mistaken for the latest checkout.
    cashfreeCheckouts.set(orderId, { resolve, reject });
    cashfree.doPayment({
      session: { payment_session_id, orderId, environment: settings.cashfreeEnvironment },
      modes: ['CARD', 'UPI', 'NB', 'WALLET', 'PAY_LATER'],
      theme: {
        navigationBarBackgroundColor: LIGHT_PINK,
        navigationBarTextColor: '#FFFFFF',
        buttonBackgroundColor: LIGHT_PINK,
        buttonTextColor: '#FFFFFF',
        primaryTextColor: INK,
        secondaryTextColor: MUTED,
      },
    });
  }).finally(() => cashfreeCheckouts.delete(orderId));

async function cashfreeToken({ request }: Payment): Promise<Token> {
  const token = await dataOf(OrderApi.generateCFTokenV2(request));
  // The id serves twice: for the pending order and, as a string, for the key under which the
  // callbacks look up the checkout.
  const [id, session] = [required(token.orderId), required(token.payment_session_id)];
  return { id, open: (pending) => afterCheckout(startCheckout(session, String(id)), pending) };
}

/** Shows a countdown until the payment is decided, the time is up or the shopper cancels. */
async function payInUpiApp(intentUrl: string, target: string, pending: PendingOrder): Promise<PaymentResult> {
  let isOver = false;
  const decided = await new Promise<PaymentResult | undefined>((resolve) => {
    const end = (result?: PaymentResult) => {
      isOver = true;
      hide();
      resolve(result);
    };
    // `end` needs `hide`, which exists only once `showAtRoot` has returned. So the visit that may
    // call `end` starts after this line.
    const hide = showAtRoot(<UpiTimerModal closeTime={Date.now() + UPI_WINDOW_MS} onCancel={() => end()} />);
    const visit =
      platform === 'ios'
        ? upiLinks.open(intentUrl)
        : new Promise<void>((done, fail) => PhonePeSDKManager.startUPITransaction(intentUrl, target, done, fail));
    // An opened app is no payment yet, so success only starts the reconciliation. It gets `isOver`
    // as a function, to see the change when the shopper cancels. Her `end()` settles the promise,
    // and a later result can't replace it.
    visit.then(
      () => pending.startPhonePayReconciliation(() => isOver).then(end),
      () => end(neverOpened(new GatewayUnavailable('This UPI app'), pending)),
    );
  });
  if (decided) return decided;
  // Nothing was decided, but the money may have arrived at the last moment. So the alert depends
  // on the status that comes back, not on the press of the button.
  const result = await pending.cancelUnlessPaid('cancelled');
  if (result.status === 'cancelled') showAlert('Payment Cancelled');
  return result;
}

async function upiToken({ request, gateway }: Payment): Promise<Token> {
  const target_app = getProviderBasedOnPlatform(codeOf(gateway) ?? '');
  const token = await dataOf(OrderApi.generatePhonepeToken({ ...request, target_app, platform: platform.toUpperCase() }));
  const intentUrl = required(token.data?.instrumentResponse?.intentUrl);
  return { id: required(token.temp_order_id), open: (pending) => payInUpiApp(intentUrl, target_app, pending) };
}

async function payAtSimpl(url: string, pending: PendingOrder): Promise<PaymentResult> {
  const ending = await new Promise<'success' | 'failure' | 'closed'>((resolve) => {
    const end: typeof resolve = (how) => {
      hide();
      resolve(how);
    };
    const hide = showAtRoot(<SimpleWebviewModal url={url} onResult={end} onClose={() => end('closed')} />);
  });
  // A closed page tells nothing about the payment. Even the success address only leads to a check,
  // and the failure address cancels only what is unpaid.
  if (ending === 'closed') return pending.afterClose();
  return ending === 'success' ? pending.checkPayment(SIMPL_TRIES) : pending.cancelUnlessPaid('failed');
}

/**
 * A missing address becomes five empty strings, so the request still carries both address objects.
 */
const simplAddress = ({ address1 = '', address2 = '', city = '', province = '', country = '' }: UserAddress = {}) => ({
  line1: address1,
  line2: address2,
  city,
  state: province,
  country,
});

async function simplToken({ request, addresses }: Payment): Promise<Token> {
  const addressFields = { shipping_address: simplAddress(addresses?.shipping), billing_address: simplAddress(addresses?.billing) };
  const token = await dataOf(OrderApi.generateSimplToken({ ...request, ...addressFields }));
  const url = required(token.redirection_url);
  return { id: required(token.temp_order_id), open: (pending) => payAtSimpl(url, pending) };
}

const TOKENS: Record<'upi' | Exclude<OnlineGateway, UpiGateway>, (payment: Payment) => Promise<Token>> = {
  upi: upiToken,
  [SIMPL]: simplToken,
  cashfree_app: cashfreeToken,
  razorpay_app: razorpayToken,
};

/**
 * All UPI apps share one function, so they are mapped to `upi` first. `upiToken` still finds the
 * app in `payment.gateway`.
 */
export const requestToken = (payment: Payment): Promise<Token> => TOKENS[isUpiApp(payment.gateway) ? 'upi' : payment.gateway](payment);
