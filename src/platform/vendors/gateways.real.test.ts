/*
 * Runs the payment modules for Razorpay, Cashfree and Android's UPI apps over fake native modules.
 * A helper in each group loads the module for a chosen system, and the test then plays the phone's
 * part: it emits native events, moves the app to the background or answers attempts to open a
 * link. Time is faked, so waits of many minutes take none. Promises that may have to stay pending
 * are watched through `outcomeOf` instead of being awaited.
 */
import { overNative, type FakeModule } from './fakeNative';
import type { RazorPayOptions } from './razorpay';

// The package's CommonJS entry requires a file that doesn't exist. The bundler uses this entry too.
jest.mock('react-native-cashfree-pg-sdk', () => jest.requireActual('react-native-cashfree-pg-sdk/src/index.ts'));

type Os = 'android' | 'ios';
/**
 * The async variant also lets promise callbacks run, so `pass(0)` delivers what has already
 * settled without moving the clock.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

/**
 * Makes a promise's state readable at any moment. A result of undefined or null reads as
 * 'resolved', while `false` stays `false`. The second handler also keeps an expected rejection
 * from counting as unhandled.
 */
function outcomeOf(promise: Promise<unknown>) {
  const outcome: { is: unknown } = { is: 'waiting' };
  promise.then(
    (value) => (outcome.is = value ?? 'resolved'),
    () => (outcome.is = 'rejected'),
  );
  return outcome;
}

/** Also returns `become`, which moves the app to the background or to the front. */
function onPhone<Form>(os: Os, modules: Record<string, FakeModule>, load: () => Form) {
  const loaded = overNative(os, modules, load);
  const listeners = new Set<(state: 'active' | 'background') => void>();
  // Set after the module has loaded, so `become` reaches only listeners added later, such as
  // during a payment. Removing a subscription takes its listener out of the set, as on a phone.
  jest.spyOn(loaded.phone.AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  });
  return { ...loaded, become: (state: 'active' | 'background') => listeners.forEach((listener) => listener(state)) };
}

let log: jest.SpyInstance;
beforeEach(() => {
  jest.useFakeTimers();
  log = jest.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => jest.restoreAllMocks());

describe('Razorpay', () => {
  const card = { number: 4111111111111111, name: 'Asha Rao', expiry_month: 8, expiry_year: 27, cvv: '123' };
  // Has no `method`, so by itself it also serves as the payment that must be refused.
  const order = { description: 'a ring', currency: 'INR', key_id: 'key', order_id: 'order_1', amount: 800, email: 'a@b.in', contact: '9876543210' };
  const byCard: RazorPayOptions = { ...order, method: 'card', card };

  // `load` can be replaced, so that the package's own script runs over the same fakes as our
  // module.
  function razorpayOn(os: Os, load = () => (require('./razorpay.real') as typeof import('./razorpay.real')).razorpay) {
    const native = { initRazorpay: jest.fn(), isValidVpa: jest.fn(), isValidCardNumber: jest.fn(), open: jest.fn() };
    return { native, ...onPhone(os, { RazorpayCustomui: native, ...(os === 'ios' && { RazorpayEventEmitterCustom: {} }) }, load) };
  }

  // Compares with the package's own script, so that this fails if a release renames a call or an event.
  describe.each(['android', 'ios'] as const)('on %s it calls the native module as the package’s own script does', (os) => {
    // Each row holds the call, its argument, the event that answers it, the event's content and
    // the expected outcome. An answer with `error` must reject, but `{ data: false }` is a proper
    // answer about a wrong card number and must resolve.
    test.each([
      ['open', byCard, 'PAYMENT_SUCCESS', undefined, 'resolved'],
      ['open', byCard, 'PAYMENT_ERROR', { code: 5 }, 'rejected'],
      ['isValidVpa', 'asha@okbank', 'VPA_VALIDITY', { success: true }, { success: true }],
      ['isValidVpa', 'asha@okbank', 'VPA_VALIDITY', { error: 'VPA Invalid' }, 'rejected'],
      ['isValidCardNumber', '4111111111111112', 'CARD_NUMBER_VALIDITY', { data: false }, { data: false }],
    ] as const)('%s (%#)', async (call, value, event, answer, expected) => {
      async function through({ form, native, emit }: ReturnType<typeof razorpayOn>) {
        form.initRazorpay('key');
        // Each run gets its own copy, so changes that one script makes to the options can't reach
        // the other's run.
        const outcome = outcomeOf(form[call](structuredClone(value) as never));
        emit(`Razorpay::${event}`, answer);
        await pass(0);
        return { inits: native.initRazorpay.mock.calls, sent: native[call].mock.calls, outcome: outcome.is };
      }
      const ours = await through(razorpayOn(os));
      // The log and the timers are checked before the package's script runs, as both runs share
      // them. A timer left here would mean that an answered call still has its time limit running.
      expect(log).not.toHaveBeenCalled();
      expect(jest.getTimerCount()).toBe(0);
      // Compared with a fixed value first. Otherwise two runs that both stayed at 'waiting' would
      // count as equal.
      expect(ours.outcome).toEqual(expected);
      expect(ours).toEqual(await through(razorpayOn(os, () => require('react-native-customui').default)));
    });
  });

  test('a check during a payment neither replaces its checkout nor loses its answer', async () => {
    const { form: razorpay, native, emit } = razorpayOn('ios');
    const payment = outcomeOf(razorpay.open(byCard));
    expect(razorpay.initRazorpay('key')).toBeUndefined();
    const check = razorpay.isValidVpa('asha@okbank');
    emit('Razorpay::VPA_VALIDITY', { success: true });
    await check;
    // Ten minutes is far beyond the time limit of a check, which must end neither the payment nor
    // its wait for a report.
    await pass(600_000);
    expect(payment.is).toBe('waiting');
    emit('Razorpay::PAYMENT_SUCCESS', {});
    await pass(0);
    expect(payment.is).toBe('resolved');
    expect(native.initRazorpay).not.toHaveBeenCalled();
  });

  test('a check that is never answered ends', async () => {
    const check = outcomeOf(razorpayOn('ios').form.isValidVpa('asha@okbank'));
    // The check must have given up by 20 seconds; the exact limit is left open.
    await pass(20_000);
    expect(check.is).toBe('rejected');
  });

  test('nothing is sent without a method, or during another payment', async () => {
    const { form: razorpay, native, emit } = razorpayOn('ios');
    await expect(razorpay.open(order)).rejects.toThrow('not available');
    const first = razorpay.open(byCard);
    await expect(razorpay.open(byCard)).rejects.toThrow('not available');
    // One call covers both refusals: neither the order without a method nor the second payment got
    // through to the native module.
    expect(native.open).toHaveBeenCalledTimes(1);
    emit('Razorpay::PAYMENT_ERROR', {});
    await expect(first).rejects.toThrow();
    // The reported error has ended the first payment, so a new one is accepted and the count rises
    // to 2.
    razorpay.open(byCard);
    expect(native.open).toHaveBeenCalledTimes(2);
  });

  test('Android’s checkout may stay open for long, and if it closes without a report the payment counts as possibly made', async () => {
    const { form: razorpay, become } = razorpayOn('android');
    const payment = outcomeOf(razorpay.open(byCard));
    // Going to the background shows that the checkout has opened. From then on no time limit may
    // end the payment until the app is back in front; after that, ten seconds without a report
    // must resolve it.
    become('background');
    await pass(600_000);
    expect(payment.is).toBe('waiting');
    become('active');
    await pass(10_000);
    expect(payment.is).toBe('resolved');
  });
});

describe('Cashfree', () => {
  // The six colours differ, so that two swapped ones would be noticed.
  const theme = {
    navigationBarBackgroundColor: '#000001',
    navigationBarTextColor: '#000002',
    buttonBackgroundColor: '#000003',
    buttonTextColor: '#000004',
    primaryTextColor: '#000005',
    secondaryTextColor: '#000006',
  };

  function cashfreeOn(os: Os) {
    const native = { doPayment: jest.fn(), setCallback: jest.fn() };
    const loaded = onPhone(
      os,
      { CashfreePgApi: native, CashfreeEventEmitter: {} },
      () => (require('./cashfree.real') as typeof import('./cashfree.real')).cashfree,
    );
    const reports: string[] = [];
    // Both callbacks write to one list, so a single comparison shows the order of the reports and
    // any duplicates. They are set once and must serve all later payments.
    loaded.form.setCallback({ onVerify: (id) => reports.push(`verify ${id}`), onError: (_, id) => reports.push(`error ${id}`) });
    const pay = (orderId: string, environment = 'PRODUCTION') =>
      loaded.form.doPayment({
        session: { payment_session_id: 'session', orderId, environment },
        modes: ['CARD', 'UPI', 'NB', 'WALLET', 'PAY_LATER'],
        theme,
      });
    return { ...loaded, native, reports, pay };
  }

  test.each([
    ['SANDBOX', 'SANDBOX'],
    ['PROD', 'PRODUCTION'],
  ])('gets its session in %s, the modes in their order and the colours', (given, environment) => {
    const { pay, native } = cashfreeOn('android');
    pay('p1', given);
    // The native module gets one JSON text, in which `orderId` has become `orderID`.
    // `toMatchObject` allows further fields, but the list of modes must match in length and order.
    expect(JSON.parse(native.doPayment.mock.calls[0][0])).toMatchObject({
      session: { payment_session_id: 'session', orderID: 'p1', environment },
      components: ['CARD', 'UPI', 'NB', 'WALLET', 'PAY_LATER'],
      theme,
    });
  });

  test.each(['android', 'ios'] as const)('on %s each report arrives once, however many payments came before', async (os) => {
    const { pay, emit, reports } = cashfreeOn(os);
    pay('p1');
    // A failure is JSON whose `error` is itself a JSON text, while a success is just the order's
    // id.
    emit('cfFailure', JSON.stringify({ error: '{"code":"action_cancelled"}', orderID: 'p1' }));
    // Long enough for a timer left over from p1 to add a second report, which the final comparison
    // would show.
    await pass(60_000);
    pay('p2');
    emit('cfSuccess', 'p2');
    await pass(60_000);
    expect(reports).toEqual(['error p1', 'verify p2']);
  });

  test('a session without an order throws, and a checkout that Android never opens ends by itself', async () => {
    const { pay, reports } = cashfreeOn('android');
    expect(() => pay('')).toThrow();
    pay('p1');
    // The app never went to the background, so the checkout counts as not opened, and the order is
    // still handed over to be verified.
    await pass(60_000);
    expect(reports).toEqual(['verify p1']);
  });

  test('a late report about an earlier order doesn’t leave the open checkout waiting for ever', async () => {
    const { pay, emit, reports } = cashfreeOn('android');
    pay('p2');
    // The report about p1 is passed on but must not end the wait for p2, which then gets its own
    // 'verify p2' within the minute.
    emit('cfSuccess', 'p1');
    await pass(60_000);
    expect(reports).toEqual(['verify p1', 'verify p2']);
  });
});

describe('Android’s UPI apps', () => {
  const [GPAY, PHONEPE, PAYTM] = ['com.google.android.apps.nbu.paisa.user', 'com.phonepe.app', 'net.one97.paytm'];
  // In the replacement text of `replace`, `$&` means the matched part, so a link built that way
  // would come out changed and fail the comparison.
  const QUERY = 'pa=ruvo@bank&tn=Order%20$&am=8.00';

  /** `schemes` are those of the links that some app on the phone opens. */
  function upiWith(schemes: string[], isDemoShop = false) {
    const startActivity = jest.fn(async (_action: string, { data }: { data: string }) => {
      if (!schemes.includes(data.split(':')[0])) throw new Error('No Activity found');
      return { resultCode: 0 };
    });
    const RNShare = { getConstants: () => ({}), isPackageInstalled: async (name: string) => name !== PHONEPE };
    const { form } = overNative('android', { RNShare }, () => {
      // `doMock` affects only later loads, so it must come before `upiApps` is required. The
      // gateway functions are replaced within the same object, which other modules may already
      // hold.
      jest.doMock('expo-intent-launcher/build/ExpoIntentLauncher', () => ({ startActivity }));
      Object.assign(require('./gatewayStandIn').gatewayStandIn, { isAvailable: async () => isDemoShop, checkout: async () => true });
      return (require('./upiApps') as typeof import('./upiApps')).PhonePeSDKManager;
    });
    return { form, startActivity };
  }

  test('those that are installed are listed, and the manifest may ask for each', async () => {
    expect(await upiWith([]).form.getInstalledUPIApps()).toEqual([GPAY, PAYTM]);
    // Since Android 11 an app can't see installed packages that its manifest doesn't name, so one
    // missing there would look as if it weren't installed.
    expect(require('../../../app.json').expo.plugins).toContainEqual(['react-native-share', { android: [GPAY, PHONEPE, PAYTM] }]);
  });

  test.each([
    // the chosen app, the links that the phone opens, in the demo shop, the links that are tried, the outcome
    [GPAY, ['tez', 'upi'], false, ['tez://upi/pay'], 'back'],
    [PHONEPE, ['phonepe', 'upi'], false, ['phonepe://pay'], 'back'],
    [PAYTM, ['upi'], false, ['paytmmp://pay', 'upi://pay'], 'back'],
    ['com.phonepe.app.preprod', ['upi'], false, ['upi://pay'], 'back'],
    [GPAY, [], false, ['tez://upi/pay', 'upi://pay'], 'not opened'],
    [GPAY, ['tez', 'upi'], true, [], 'back'],
  ])('%s on a phone that opens %j (demo shop: %s) is opened by %j: %s', async (app, schemes, isDemoShop, tried, end) => {
    const { form, startActivity } = upiWith(schemes, isDemoShop);
    // Both callbacks resolve, so the wrong ending shows up as a wrong value and not as a test that
    // hangs.
    const ending = new Promise((resolve) =>
      form.startUPITransaction(
        `upi://pay?${QUERY}`,
        app,
        () => resolve('back'),
        () => resolve('not opened'),
      ),
    );
    expect(await ending).toBe(end);
    expect(startActivity.mock.calls).toEqual(tried.map((link) => ['android.intent.action.VIEW', { data: `${link}?${QUERY}` }]));
  });
});
