/*
 * Runs whole checkouts with fake timers against a test shop whose answers are stubbed by path,
 * then checks what was requested and where the shopper was sent. The setup signs in a shopper,
 * stores a cart and fills `shop.instead` with answers that let an order succeed. A test changes an
 * answer first and then calls `placeOrder`, because the requests are already made when that
 * returns. What follows is read from the recorded fetch calls, the navigation mocks and the
 * holders that the ordering exposes.
 */
import { updateToken } from '@/api/identity';
import { basicCallToActionAlert } from '@/components/alerts/dialogs';
import { KEYS } from '@/config/storageKeys';
import { createDelivery } from '@/features/checkout/delivery';
import { ADDRESS, ORDER } from '@/features/checkout/testOrder';
import { NO_CARD } from '@/features/payments/options';
import { go } from '@/navigation/go';
import { keyValue } from '@/platform/keyValue';
import { razorpay } from '@/platform/vendors/razorpay';
import { openTestShop } from '@/shopper/testShop';
import { store } from '@/store';
import { setUserProfileAction } from '@/store/actions';
import { createOrdering } from './ordering';

jest.mock('@/platform/WebPage', () => ({}));
jest.mock('@/components/alerts/dialogs');

const ORDERS = 'v2/features/orders/';
const REDEEM = 'v3/tools/qwikcilver/giftCardRedeem';

/**
 * Raised before each test, so no two tests share a profile id.
 */
let shopper = 0;
let shop: ReturnType<typeof openTestShop>;
const navigation = { ...go, to: jest.fn(), replace: jest.fn() };

beforeEach(async () => {
  jest.useFakeTimers();
  await updateToken('token');
  store.dispatch(setUserProfileAction({ id: ++shopper }));
  await keyValue.set(KEYS.cartItems, JSON.stringify({ items: ORDER.cartItems }));
  shop = openTestShop();
  shop.instead = {
    'apps/users/getMyAddresses': () => ({ data: [ADDRESS, { ...ADDRESS, id: 56 }] }),
    [`${ORDERS}createTempOrder`]: () => ({ data: { id: 'P1' } }),
    [`${ORDERS}createOrder`]: () => ({ data: { name: '#1' } }),
    [`${ORDERS}generateRazorpayToken`]: () => ({ data: { id: 'order_P1', temp_order_id: 'P1' } }),
    [`${ORDERS}generateSezzleSession`]: () => ({ data: { temp_order_id: 'P1', order: { checkout_url: 'https://pay.example' } } }),
    [`${ORDERS}tempOrder`]: () => ({ data: { payment_status: 'pending' } }),
    [`${ORDERS}confirmTempOrder`]: () => ({ data: { name: '#1' } }),
  };
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

/**
 * `more` is merged into the checkout's data, not into the route's params. The timers run twice:
 * first so that the addresses are loaded before checkout is pressed, then until the order has
 * ended or waits for something that only the test can trigger.
 */
async function placeOrder(option: string, more = {}) {
  const delivery = createDelivery({ startsAtOldest: true });
  const ordering = createOrdering(delivery, navigation);
  delivery.typeEmail('asha@example.com');
  delivery.load();
  await jest.runAllTimersAsync();
  ordering.onCheckout({
    params: { data: { ...ORDER, enabledGateways: { razorpay: true }, ...more } },
    details: { option, upiId: null, cardInfo: NO_CARD },
  });
  await jest.runAllTimersAsync();
  return ordering;
}

/**
 * The parsed bodies of the requests whose address ends with `path`, in the order they were sent.
 * Other calls give an empty array, which flatMap drops.
 */
const sentTo = (path: string) =>
  jest.mocked(fetch).mock.calls.flatMap(([address, init]) => (String(address).endsWith(path) ? [JSON.parse(String(init?.body))] : []));

test('an order goes to the first address without its gift card, which is charged afterwards', async () => {
  await placeOrder('cod', { cartIdsToDelete: [7] });
  const [order] = sentTo('/createOrder');
  expect(order).toMatchObject({ shipping_address: { id: 55 }, checkoutFinalAmount: 6476, usedPromoBalance: 120.5, giftCardAmount: 200 });
  // Searches the whole body, so the card number may not slip in under another key either.
  expect(JSON.stringify(order)).not.toContain('6000000000000001');
  expect(sentTo(REDEEM)).toMatchObject([{ CardNumber: '6000000000000001', Amount: 200, BillAmount: 6476, order_name: '#1' }]);
  expect(navigation.replace.mock.calls).toMatchObject([['OrderConfirm', { orderTitle: '#1', cartIdsToDelete: [7] }]]);
});

test('the e-mail typed above the list replaces the one that the address was saved with', async () => {
  // `placeOrder` types an e-mail before the list loads, so `typedEmail` is not null and must win
  // over the saved one.
  shop.instead['apps/users/getMyAddresses'] = () => ({ data: [{ ...ADDRESS, email: 'mistyped@example.com' }] });
  await placeOrder('cod');
  expect(sentTo('/createOrder')).toMatchObject([{ email: 'asha@example.com' }]);
});

// A refusal is tried again with 3, 2, 1 and 0 retries left, which makes 4 requests. A 502 leaves
// it open whether the card was charged, so the first request must stay the only one.
test.each([
  ['refused', { success: false }, 4],
  ['lost', { status: 502 }, 1],
])('a redemption that is %s', async (_, answer, requests) => {
  shop.instead[REDEEM] = () => answer;
  await placeOrder('cod');
  expect(shop.countRequests(REDEEM)).toBe(requests);
});

test('a gift that is out of stock stops before any payment', async () => {
  shop.instead['apps/productScreen/checkStock1'] = () => ({ success: false });
  const ordering = await placeOrder('gateaway', { isGift: true });
  // The stub refuses whatever line it is asked about, so both lines of the order are reported.
  expect(ordering.shown.get().outOfStockItems).toHaveLength(2);
  expect(shop.countRequests(ORDERS)).toBe(0);
});

test('going back from a running payment asks, and then cancels its pending order', async () => {
  // A promise that never settles keeps the gateway open, so only the cancellation can end the
  // payment.
  jest.spyOn(razorpay, 'open').mockReturnValue(new Promise(() => {}));
  const ordering = await placeOrder('gateaway');
  ordering.confirmPaymentCancellation();
  expect(ordering.status.get()).toBe('placing');
  // Index 5 is the callback behind the dialog's confirming button. Until it is called, the status
  // must stay 'placing'.
  jest.mocked(basicCallToActionAlert).mock.lastCall![5]!();
  await jest.runAllTimersAsync();
  expect([ordering.status.get(), ordering.shown.get().wasCancelled, shop.countRequests('cancelTempOrder')]).toEqual(['failed', true, 1]);
});

// The columns are what Sezzle's page stored, the final status, and the numbers of confirming and
// cancelling requests. With null nothing is stored, so the 'success' left from before would
// wrongly confirm the order if it weren't cleared.
test.each([
  ['success', 'done', 1, 0],
  ['failed', 'failed', 0, 1],
  [null, 'idle', 0, 0],
])('back from Sezzle with %s, whatever an earlier visit left', async (outcome, status, confirmed, cancelled) => {
  await keyValue.set('sezzleCheckoutStatus', 'success');
  const ordering = await placeOrder('sezzle');
  expect(navigation.to.mock.calls).toMatchObject([['SezzleWebview', { data: { url: 'https://pay.example', sezzleCheckout: true } }]]);
  if (outcome) await keyValue.set('sezzleCheckoutStatus', outcome);
  // Stands for the screen coming back into view, which ends the wait for Sezzle's page.
  ordering.onReturn();
  await jest.runAllTimersAsync();
  expect([ordering.status.get(), shop.countRequests('confirmTempOrder'), shop.countRequests('cancelTempOrder')]).toEqual([
    status,
    confirmed,
    cancelled,
  ]);
});
