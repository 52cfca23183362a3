import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import { products, returnStock, stockOf } from '../../../demo/catalogue';
import { openWire, type TestShopper } from '../../../demo/wire';
import type { GatewayOption } from '@/features/payments/options';

jest.mock('@/platform/WebPage', () => ({ WebPage: 'WebPage' }));
// Most of the time would go to a clock that ticks for minutes, and to a sheet that the stand-ins never open.
jest.mock('@/components/timers/Timer', () => ({ Timer: 'Timer' }));
jest.mock('@/features/payments/askForMethod', () => ({}));

/** The app ends in the middle, so its modules are required anew at each launch. */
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
  ...jest.requireActual<typeof import('./ordersUnderWay')>('./ordersUnderWay'),
  ...jest.requireActual<typeof import('./placement')>('./placement'),
});

const METHODS: Record<string, { option: GatewayOption; set: 'razorpay' | 'cashfree' }> = {
  cash: { option: 'cod', set: 'razorpay' },
  Razorpay: { option: 'razorpay_netbanking:HDFC', set: 'razorpay' },
  Cashfree: { option: 'gateway', set: 'cashfree' },
  Simpl: { option: 'simpl_paylater', set: 'razorpay' },
  'a UPI app': { option: 'upi:gpay', set: 'razorpay' },
};

/** How the first payment goes at the gateway. The next one is paid at once. */
type AtGateway = 'pays' | 'pays, but leaves as if she had not' | 'pays late';
type Fault = 'the line breaks' | 'the app ends';
type Next = 'presses again' | 'opens the checkout anew';

const HOUR = 3600_000;
const PIECE = products.find(({ jewelleryType, variants }) => jewelleryType === 'silver' && stockOf(variants[0].id) > 20)!;

const wire = openWire();
let app: ReturnType<typeof appModules>;
/** What the shopper has been told since she last did something: notices, questions and screens. */
let told: string[] = [];
let atGateway: AtGateway;
/** Asked a question, she takes the button that changes nothing. Otherwise she goes on, as to pay again. */
let isCautious = false;
let wasAsked = false;
/** How many requests had gone out when the confirmation opened. Those after it decide nothing. */
let askedUntilConfirmed: number | undefined;

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function until(isOver: () => boolean) {
  for (let waited = 0; !isOver(); waited += 1000) {
    if (waited > HOUR) throw new Error('This never ends');
    await pass(1000);
    visitSimpl();
    leaveUpiApp();
  }
}

async function soon<Value>(work: Promise<Value>): Promise<Value> {
  await pass(1000);
  return work;
}

/** Whether the gateway tells the app that she is through. */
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

/** A UPI app tells the app nothing. Whoever leaves it early ends the countdown. */
function leaveUpiApp() {
  if (!isBackFromUpi) return;
  isBackFromUpi = false;
  fireEvent.press(screen.getByText('Cancel Payment'));
  fireEvent.press(screen.getByText('Yes'));
}

async function startApp() {
  app = appModules();
  told = [];
  app.registerToastFunction((message) => void (message && told.push(message)));
  jest.spyOn(app.go, 'to').mockImplementation((route) => {
    told.push(route);
    if (route === 'OrderConfirm') askedUntilConfirmed ??= wire.requests.length;
  });
  jest.spyOn(app.go, 'push').mockImplementation((route) => void told.push(route));
  jest.spyOn(Alert, 'alert').mockImplementation((title, message, buttons = []) => {
    told.push(`${title} ${message}`);
    if (buttons.length > 1) wasAsked = true;
    const chosen = buttons.length > 1 ? buttons.find(({ style }) => (style === 'cancel') === isCautious) : buttons[0];
    chosen?.onPress?.();
  });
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

/** A launch: what the device has stored, then the payments whose end the last one didn't see. */
async function afterRestart() {
  await soon(app.restoreLists());
  await soon(app.ensureProfile());
  await soon(app.finishOrders());
}

async function signIn({ login }: TestShopper) {
  await app.updateToken(login.token);
  await soon(app.refreshMembership());
}

async function fillCart() {
  const { obstacle } = await soon(app.loadPiece(PIECE.id).then(({ line }) => app.putIntoCart(line)));
  if (obstacle) throw new Error(obstacle);
}

async function openCheckout(option: GatewayOption) {
  const [lines, enabledGateways] = await soon(Promise.all([app.loadCart(), app.dataOf(app.OrderApi.getActiveGateways())]));
  const params = { data: app.buildCheckoutData({ lines, shippingInfo: app.shippingInfoOf(undefined) }, { enabledGateways }) };
  const delivery = app.createDelivery();
  const placement = app.createPlacement(delivery);
  await soon(delivery.load());
  return {
    /** Not with an empty cart, nor once it has led on to another screen. */
    isOpen: () => lines.length > 0 && placement.status.get() !== 'done',
    /** Twice, as people do. Over when the app has an answer for her, or nobody is left to give one. */
    async press(isOver = () => false) {
      placement.dismissFailure();
      told = [];
      const attempt = { params, details: { option, upiId: null, cardInfo: app.NO_CARD } };
      placement.onCheckout(attempt);
      placement.onCheckout(attempt);
      await until(() => isOver() || placement.status.get() !== 'placing');
      if (placement.status.get() === 'failed') told.push('PaymentFailed');
    },
  };
}

type Story = { method: string; gateway: AtGateway; fault: Fault; next: Next };

/** She buys one piece. With `at`, something goes wrong at that request after she has pressed "Pay". */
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
  askedUntilConfirmed = undefined;
  const endsApp = fault === 'the app ends';
  const faults: string[] = [];
  const listen = (when: string) => void (told.length || faults.push(`silence after ${when}`));
  if (at !== undefined) wire.cut(at, { isSilent: endsApp });
  await checkout.press(() => endsApp && wire.isDown());
  if (at !== undefined && !wire.isDown()) throw new Error(`There was no request ${at}`);
  const requests = wire.requests.slice(before, askedUntilConfirmed).map(({ name }) => name);
  let isConfirmed = told.includes('OrderConfirm');
  if (endsApp && wire.isDown() && !isConfirmed) {
    await wire.endApp();
    wire.mend();
    await startApp();
    await afterRestart();
  } else listen('the first press');
  wire.mend();

  // She wants the piece once, and tries again until the app or her order history says that it is hers.
  for (const wait of [0, HOUR]) {
    await pass(wait);
    isConfirmed ||= told.includes('OrderConfirm') || (wait > 0 && her.holdings().orders.length > 0);
    if (isConfirmed) break;
    const again = next === 'presses again' && !wait ? checkout : await openCheckout(option);
    if (again.isOpen()) await again.press();
    listen('her return');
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
  ['the line breaks', 'presses again'],
  ['the line breaks', 'opens the checkout anew'],
  ['the app ends', 'opens the checkout anew'],
];

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('one order, one charge, and she was told, whichever request it happens at', () => {
  test.each([
    ...ENDS.map(([fault, next]) => ['cash', 'pays', fault, next] as const),
    ...ONLINE.flatMap((method) => GATEWAYS.flatMap((gateway) => ENDS.map(([fault, next]) => [method, gateway, fault, next] as const))),
  ])('%s: she %s, %s, and she %s', async (method, gateway, fault, next) => {
    const found: string[] = [];
    async function tryOut(when: string, at?: number) {
      wasAsked = isCautious = false;
      const first = await buy({ method, gateway, fault, next }, at);
      if (first.faults) found.push(`${when}: ${first.faults}`);
      if (!wasAsked) return first;
      isCautious = true;
      const { faults } = await buy({ method, gateway, fault, next }, at);
      if (faults) found.push(`${when}, and she is cautious: ${faults}`);
      return first;
    }
    const { requests } = await tryOut('at no request');
    for (const [at, name] of requests.entries()) {
      // While the app polls, one request is like the other.
      if (name !== requests[at - 1] || name !== requests[at - 2]) await tryOut(`${at} ${name}`, at);
    }
    expect(found).toEqual([]);
  });
});
