import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { GatewayOption } from '@/features/payments/options';
import { products, returnStock, stockOf } from '../../../demo/catalogue';
import { afterOneSecond, failAtEachRequest, HOUR, pass, readMessages, until } from '../../../demo/purchaseFaults';
import { openWire, type TestShopper } from '../../../demo/wire';

jest.mock('@/platform/WebPage', () => ({ WebPage: 'WebPage' }));
// Replaced to save time: a countdown that ticks for minutes, and a sheet that the simulated gateways never open.
jest.mock('@/components/timers/Timer', () => ({ Timer: 'Timer' }));
jest.mock('@/features/payments/askForMethod', () => ({}));

/** The tests end the app in the middle of an order, so each start loads its modules again. */
const appModules = () => ({
  ...jest.requireActual<typeof import('@/api/answers')>('@/api/answers'),
  ...jest.requireActual<typeof import('@/api/identity')>('@/api/identity'),
  ...jest.requireActual<typeof import('@/api/orders')>('@/api/orders'),
  ...jest.requireActual<typeof import('@/components/windows/RootLayer')>('@/components/windows/RootLayer'),
  ...jest.requireActual<typeof import('@/features/cards/cartLine')>('@/features/cards/cartLine'),
  ...jest.requireActual<typeof import('@/features/cart/bill')>('@/features/cart/bill'),
  ...jest.requireActual<typeof import('@/features/cart/checkoutData')>('@/features/cart/checkoutData'),
  ...jest.requireActual<typeof import('@/features/payments/options')>('@/features/payments/options'),
  ...jest.requireActual<typeof import('@/navigation/go')>('@/navigation/go'),
  ...jest.requireActual<typeof import('@/platform/vendors/gatewayStandIn')>('@/platform/vendors/gatewayStandIn'),
  ...jest.requireActual<typeof import('@/shopper/account')>('@/shopper/account'),
  ...jest.requireActual<typeof import('@/shopper/addToCart')>('@/shopper/addToCart'),
  ...jest.requireActual<typeof import('@/shopper/sync')>('@/shopper/sync'),
  ...jest.requireActual<typeof import('@/store')>('@/store'),
  ...jest.requireActual<typeof import('@/utils/toast')>('@/utils/toast'),
  ...jest.requireActual<typeof import('./delivery')>('./delivery'),
  ...jest.requireActual<typeof import('./finishOrders')>('./finishOrders'),
  ...jest.requireActual<typeof import('./placement')>('./placement'),
});

const METHODS: Record<string, { option: GatewayOption; set: 'razorpay' | 'cashfree' }> = {
  cash: { option: 'cod', set: 'razorpay' },
  Razorpay: { option: 'razorpay_netbanking:HDFC', set: 'razorpay' },
  Cashfree: { option: 'gateway', set: 'cashfree' },
  Simpl: { option: 'simpl_paylater', set: 'razorpay' },
  'a UPI app': { option: 'upi:gpay', set: 'razorpay' },
};

/** How the first payment ends at the gateway. Any later one succeeds at once. */
type AtGateway = 'pays' | 'pays, but leaves as if she had not' | 'pays late';
type Fault = 'the connection breaks' | 'the app ends';
type Next = 'presses again' | 'opens the checkout anew';

const PIECE = products.find(({ jewelleryType, variants }) => jewelleryType === 'silver' && stockOf(variants[0].id) > 20)!;

const wire = openWire();
let app: ReturnType<typeof appModules>;
/** What the shopper has seen since her last action: messages, questions and screens. */
let seen: string[] = [];
let atGateway: AtGateway;
/** How many requests had been sent when the confirmation opened. Later ones don't affect the order. */
let requestsUntilConfirmed: number | undefined;

/** Ends the payment at the gateway. Returns whether the gateway reports success to the app. */
function payAtGateway(reference: string): boolean {
  const how = atGateway;
  atGateway = 'pays';
  wire.settle(reference, how === 'pays late' ? 'late' : 'paid');
  return how !== 'pays, but leaves as if she had not';
}

function visitSimpl() {
  const page = screen.queryByTestId('simpl_page');
  if (!page) return;
  const address = new URL(page.props.url);
  if (payAtGateway(address.searchParams.get('id')!)) return act(() => page.props.onLoadStart(`${address.origin}/demo/simpl/success`));
  fireEvent.press(screen.getByLabelText('Close'));
  fireEvent.press(screen.getByText('Yes'));
}

let isBackFromUpi = false;

/** A UPI app reports nothing to the app. A shopper who leaves it early also cancels the countdown. */
function leaveUpiApp() {
  if (!isBackFromUpi) return;
  isBackFromUpi = false;
  fireEvent.press(screen.getByText('Cancel Payment'));
  fireEvent.press(screen.getByText('Yes'));
}

function visitGateways() {
  visitSimpl();
  leaveUpiApp();
}

async function startApp() {
  app = appModules();
  seen = [];
  readMessages(app, (text) => seen.push(text));
  jest.spyOn(app.go, 'to').mockImplementation((route) => {
    seen.push(route);
    if (route === 'OrderConfirm') requestsUntilConfirmed ??= wire.requests.length;
  });
  jest.spyOn(app.go, 'push').mockImplementation((route) => void seen.push(route));
  app.gatewayStandIn.checkout = async (gateway, reference) => {
    const isThrough = payAtGateway(reference);
    isBackFromUpi = gateway === 'UPI app' && !isThrough;
    return isThrough;
  };
  render(
    <Provider store={app.store}>
      <app.RootLayer />
    </Provider>,
  );
  await until(() => app.persistor.getState().bootstrapped);
}

/** What the app does after a start: it restores the stored lists, and looks up the payments that were still pending. */
async function afterRestart() {
  await afterOneSecond(app.restoreLists());
  await afterOneSecond(app.ensureProfile());
  await afterOneSecond(app.finishOrders());
}

async function signIn({ login }: TestShopper) {
  await app.updateToken(login.token);
  await afterOneSecond(app.refreshMembership());
}

async function fillCart() {
  const { obstacle } = await afterOneSecond(app.loadPiece(PIECE.id).then(({ line }) => app.putIntoCart(line)));
  if (obstacle) throw new Error(obstacle);
}

async function openCheckout(option: GatewayOption) {
  const [lines, enabledGateways] = await afterOneSecond(Promise.all([app.loadCart(), app.dataOf(app.OrderApi.getActiveGateways())]));
  const params = { data: app.buildCheckoutData({ lines, shippingInfo: app.shippingInfoOf(undefined) }, { enabledGateways }) };
  const delivery = app.createDelivery();
  const placement = app.createPlacement(delivery);
  await afterOneSecond(delivery.load());
  return {
    /** False if the cart is empty, and after the checkout has opened another screen. */
    isOpen: () => lines.length > 0 && placement.status.get() !== 'done',
    /** Presses "Pay" twice, as people do. Resolves when the app shows a result, or when `isOver` is true. */
    async press(isOver = () => false) {
      placement.dismissFailure();
      seen = [];
      const attempt = { params, details: { option, upiId: null, cardInfo: app.NO_CARD } };
      placement.onCheckout(attempt);
      placement.onCheckout(attempt);
      await until(() => isOver() || placement.status.get() !== 'placing', visitGateways);
      if (placement.status.get() === 'failed') seen.push('PaymentFailed');
    },
  };
}

type Story = { method: string; gateway: AtGateway; fault: Fault; next: Next };

/** The shopper buys one piece. `at` is the request at which the fault happens, counted from when she presses "Pay". */
async function buy({ method, gateway, fault, next }: Story, at?: number) {
  const { option, set } = METHODS[method];
  await wire.newPhone();
  await wire.asStaff('payments/use', { set });
  const her = wire.newShopper();
  atGateway = gateway;
  await startApp();
  await signIn(her);
  await fillCart();

  const checkout = await openCheckout(option);
  const before = wire.requests.length;
  requestsUntilConfirmed = undefined;
  const endsApp = fault === 'the app ends';
  const faults: string[] = [];
  const checkFeedback = (when: string) => void (seen.length || faults.push(`no feedback after ${when}`));
  if (at !== undefined) wire.cut(at, { hangs: endsApp });
  await checkout.press(() => endsApp && wire.isDown());
  if (at !== undefined && !wire.isDown()) throw new Error(`There was no request ${at}`);
  const requests = wire.requests.slice(before, requestsUntilConfirmed).map(({ name }) => name);
  let isConfirmed = seen.includes('OrderConfirm');
  if (endsApp && wire.isDown() && !isConfirmed) {
    await wire.endApp();
    wire.reconnect();
    await startApp();
    await afterRestart();
  } else checkFeedback('the first press');
  wire.reconnect();

  // She wants one piece, and tries again until the app or her order history says that it was ordered.
  for (const wait of [0, HOUR]) {
    await pass(wait);
    isConfirmed ||= seen.includes('OrderConfirm') || (wait > 0 && her.holdings().orders.length > 0);
    if (isConfirmed) break;
    const again = next === 'presses again' && !wait ? checkout : await openCheckout(option);
    if (again.isOpen()) await again.press();
    checkFeedback('her return');
  }
  await pass(HOUR);

  const { orders, payments } = her.holdings();
  const charges = payments.filter(({ amount, status }) => amount && status === 'processing');
  returnStock(PIECE.variants[0].id, orders.length);
  if (orders.length !== 1 || charges.length !== (option === 'cod' ? 0 : 1)) faults.push(`${orders.length} orders and ${charges.length} charges`);
  return { requests, faults: faults.join(', ') };
}

const ONLINE = Object.keys(METHODS).filter((method) => method !== 'cash');
const GATEWAYS: AtGateway[] = ['pays', 'pays, but leaves as if she had not', 'pays late'];
const ENDS: [Fault, Next][] = [
  ['the connection breaks', 'presses again'],
  ['the connection breaks', 'opens the checkout anew'],
  ['the app ends', 'opens the checkout anew'],
];

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('one order, one charge, and the shopper is told, whichever request the fault happens at', () => {
  test.each([
    ...ENDS.map(([fault, next]) => ['cash', 'pays', fault, next] as const),
    ...ONLINE.flatMap((method) => GATEWAYS.flatMap((gateway) => ENDS.map(([fault, next]) => [method, gateway, fault, next] as const))),
  ])('%s: she %s, %s, and she %s', async (method, gateway, fault, next) => {
    expect(await failAtEachRequest((at) => buy({ method, gateway, fault, next }, at))).toEqual([]);
  });
});
