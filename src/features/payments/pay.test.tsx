/*
 * Runs `payPendingOrder` against mocked order requests and a mocked checkout, and checks the
 * result, the requests and what is left on the screen. Timers are faked, so a test starts a
 * payment without awaiting it, moves the clock with `pass` and then looks at `payment.result`.
 * `beforeEach` prepares token answers and a checkout that succeeds; a test that needs something
 * else replaces those mocks afterwards. `RootLayer` is rendered for the windows that a payment
 * opens, which tests operate through `press` and `goTo`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import * as client from '@/api/client';
import { OrderApi, type TempOrder } from '@/api/orders';
import { answer as answerOf } from '@/api/testAnswer';
import { RootLayer } from '@/components/windows/RootLayer';
import { settings } from '@/config/settings';
import { links } from '@/platform/links';
import { cashfree } from '@/platform/vendors/cashfree';
import { cashfreeWeb } from '@/platform/vendors/cashfreeWeb';
import { gatewayStandIn } from '@/platform/vendors/gatewayStandIn';
import { razorpay } from '@/platform/vendors/razorpay';
import { vendorCalls } from '@/platform/vendors/record';
import { store } from '@/store';
import { NO_CARD, type OnlineGateway, type PaymentDetails } from './options';
import { payPendingOrder, tokenAmounts } from './pay';
import type { Payment, PaymentResult } from './types';

// A plain `View` keeps the props it is given, so the tests can call the page's `onLoadStart` and
// `onMessage` themselves. The factory requires React Native on its own because Jest hoists this
// call above the imports.
jest.mock('@/platform/WebPage', () => ({ WebPage: jest.requireActual('react-native').View }));

const standIn = { ...gatewayStandIn };
/**
 * `NoInfer` stops the argument from deciding `Data`, so the type comes from the place where the
 * answer is used, and data that doesn't fit there is a type error.
 */
async function answer<Data>(data: NoInfer<Data> | null, success?: boolean, message?: string) {
  return answerOf<Data>(data, success, message);
}
const noAnswer = () => Promise.reject(new client.RequestError('No answer'));
/**
 * Advances the fake clock and lets promise callbacks run in between, with React's updates applied.
 * `pass(0)` moves no time but still settles promises that are ready.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/**
 * `TAKEN` has a status but no order name, while `NAMED` below has both. That difference decides
 * the cases in which `needsName` is true.
 */
const [OPEN, TAKEN, FAILED] = ['pending', 'processing', 'failed'].map((payment_status): TempOrder => ({ payment_status }));
const NAMED = { ...TAKEN, order_name: '#ZX1' };

/** The answers to the requests for the pending order; the last one repeats. Null: no answer. */
function reads(...states: (TempOrder | null)[]) {
  let count = 0;
  return jest.spyOn(OrderApi, 'getTempOrder').mockImplementation(() => {
    const state = states[Math.min(count++, states.length - 1)];
    return state ? answer(state) : noAnswer();
  });
}

const customer = { customer_id: 7, customer_name: 'Asha', customer_phone: '9876543210', customer_email: '' };

/**
 * 8.5 rupees become 800 paise, as `tokenAmounts` rounds down to whole rupees. The result goes into
 * an object because awaiting the promise here would block before the test can move the clock;
 * while the payment is running, `result` is undefined.
 */
function start(gateway: OnlineGateway, more: Partial<Payment> = {}, transaction_type: Payment['request']['transaction_type'] = 'order') {
  const payment: { result?: PaymentResult } = {};
  payPendingOrder({ gateway, request: { ...tokenAmounts(8.5), ...customer, transaction_type }, onStarted: () => {}, ...more }).then(
    (result) => (payment.result = result),
  );
  return payment;
}

/**
 * The address has the origin of the mocked `redirection_url`; the path tells how the payment at
 * Simpl went.
 */
const goTo = (path: string) => act(() => screen.getByTestId('simpl_page').props.onLoadStart(`https://simpl.test${path}`));
function press(...texts: string[]) {
  texts.forEach((text) => fireEvent.press(screen.getByText(text)));
}

let checkout: jest.SpyInstance;

beforeEach(() => {
  jest.useFakeTimers();
  let count = 0;
  // One counter serves the four token mocks, so ids follow the order of the requests: a test's
  // first payment is p1 and its second p2, whatever their gateways.
  const next = () => `p${++count}`;
  jest.spyOn(OrderApi, 'generateRazorpayTokenV2').mockImplementation(() => answer({ temp_order_id: next(), id: 'order_1', api_key: 'key' }));
  jest.spyOn(OrderApi, 'generateCFTokenV2').mockImplementation(() => answer({ orderId: next(), payment_session_id: 'session' }));
  jest.spyOn(OrderApi, 'generateSimplToken').mockImplementation(() => answer({ temp_order_id: next(), redirection_url: 'https://simpl.test/pay' }));
  jest
    .spyOn(OrderApi, 'generatePhonepeToken')
    .mockImplementation(() => answer({ temp_order_id: next(), data: { instrumentResponse: { intentUrl: 'upi://pay?tr=1' } } }));
  jest.spyOn(OrderApi, 'updateExtraData').mockImplementation(() => answer(null));
  jest.spyOn(OrderApi, 'cancelTempOrder').mockImplementation(() => answer(null));
  jest.spyOn(gatewayStandIn, 'isAvailable').mockResolvedValue(true);
  checkout = jest.spyOn(gatewayStandIn, 'checkout').mockResolvedValue(true);
  render(
    <Provider store={store}>
      <RootLayer />
    </Provider>,
  );
});

afterEach(async () => {
  // Must come before the mocks are restored: timers left over from a payment then run out against
  // this test's mocks, not against real requests or the next test. The span is the one in which
  // the longest case below makes its 121 reads.
  await pass(400_000);
  jest.restoreAllMocks();
});

describe('the pending order decides how a payment ends', () => {
  // The gateway's report doesn't settle the result: a reported failure with a named order is paid,
  // and a reported success with a failed order is failed. With `TAKEN` alone an "order" stays
  // undecided after six requests, since it needs a name, while a "wallet" is paid at once. For
  // "mto" the gateway matters too: undecided with Razorpay, paid after one read with a UPI app.
  test.each([
    // gateway, what is bought, whether the gateway reports success, the answers, the result, the number of requests
    ['razorpay_app', 'order', true, [OPEN, null, TAKEN, TAKEN, TAKEN, NAMED], 'paid', 6],
    ['razorpay_app', 'order', true, [TAKEN], 'undecided', 6],
    ['razorpay_app', 'mto', true, [TAKEN], 'undecided', 6],
    ['razorpay_app', 'wallet', true, [OPEN, TAKEN], 'paid', 2],
    ['razorpay_app', 'order', true, [OPEN, FAILED], 'failed', 2],
    ['razorpay_app', 'order', false, [OPEN], 'failed', 2],
    ['razorpay_app', 'order', false, [null], 'undecided', 6],
    ['razorpay_app', 'order', false, [null, NAMED], 'paid', 2],
    ['razorpay_app', 'order', false, [NAMED], 'paid', 1],
    ['razorpay_app', 'order', false, [TAKEN, TAKEN, NAMED], 'paid', 3],
    ['cashfree_app', 'order', true, [NAMED], 'paid', 1],
    ['cashfree_app', 'order', true, [null], 'undecided', 6],
    ['cashfree_app', 'order', false, [OPEN], 'failed', 2],
    ['cashfree_app', 'zenno', false, [TAKEN], 'paid', 1],
    ['simpl_paylater', 'order', true, [OPEN], 'undecided', 11],
    ['simpl_paylater', 'order', false, [OPEN], 'failed', 2],
    ['simpl_paylater', 'order', false, [NAMED], 'paid', 1],
    ['upi:gpay', 'order', true, [null, TAKEN, NAMED], 'paid', 3],
    ['upi:gpay', 'mto', true, [TAKEN], 'paid', 1],
    ['upi:paytm', 'order', true, [FAILED], 'failed', 1],
    ['upi:paytm', 'order', true, [OPEN], 'undecided', 121],
  ] as const)('%s for %s, reported success: %s, answers %j: %s', async (gateway, type, isSuccess, states, status, count) => {
    const read = reads(...states);
    checkout.mockResolvedValue(isSuccess);
    const payment = start(gateway, {}, type);
    await pass(0);
    // The page exists once the token request has been answered, hence the `pass(0)` before this;
    // without it `getByTestId` would throw.
    if (gateway === 'simpl_paylater') goTo(isSuccess ? '/simpl/success' : '/simpl/failure');
    await pass(400_000);
    expect(payment.result).toMatchObject({ status, id: 'p1' });
    expect(read).toHaveBeenCalledTimes(count);
    // An undecided payment keeps its pending order, as the money may still arrive; cancelling is
    // right only for a failed one.
    expect(OrderApi.cancelTempOrder).toHaveBeenCalledTimes(status === 'failed' ? 1 : 0);
    expect(screen.toJSON()).toBeNull();
  });
});

describe('races', () => {
  test('a UPI payment that is cancelled before its first read is no longer polled, and the next one isn’t affected', async () => {
    const read = reads(OPEN);
    const first = start('upi:gpay');
    await pass(1000);
    press('Cancel Payment', 'Yes');
    await pass(0);
    expect(first.result).toEqual({ status: 'cancelled', id: 'p1' });
    expect(OrderApi.cancelTempOrder).toHaveBeenCalledWith('p1', undefined);

    const second = start('upi:phonepe');
    await pass(20_000);
    // Filtered by id because both payments read through the same spy. Polling that outlived the
    // cancellation would have raised the count of p1 during these 20 seconds.
    expect(read.mock.calls.filter(([id]) => id === 'p1')).toHaveLength(2);
    expect(screen.getByText('Transaction Initiated')).toBeTruthy();
    // Replaces the answers behind the existing spy, so the second payment's next read finds the
    // named order.
    reads(NAMED);
    await pass(2500);
    expect(second.result).toMatchObject({ status: 'paid', id: 'p2' });
  });

  test('whoever cancels after the money has arrived gets the order', async () => {
    reads(NAMED);
    const payment = start('upi:gpay');
    await pass(1000);
    // Confirming leads to a read of the pending order before anything is cancelled. Here it finds
    // a named order, so the payment ends as paid.
    press('Cancel Payment', 'Yes');
    await pass(0);
    expect(payment.result?.status).toBe('paid');
    expect(OrderApi.cancelTempOrder).not.toHaveBeenCalled();
  });

  test('an app that was suspended for the whole UPI window still reads once more', async () => {
    reads(OPEN, NAMED);
    const payment = start('upi:gpay');
    await pass(5000);
    // Moves the date by ten minutes without running timers, as when an app is suspended. The timer
    // that is still waiting fires within the next 2.5 seconds, and its read must happen although
    // the time is already up.
    jest.setSystemTime(Date.now() + 600_000);
    await pass(2500);
    expect(payment.result?.status).toBe('paid');
  });

  test('only Cashfree’s first callback counts, and only for the payment that it names', async () => {
    const read = reads(OPEN, NAMED);
    const report: Record<string, (isSuccess: boolean) => void> = {};
    const doPayment = cashfree.doPayment;
    // Holds back the real `doPayment` and files a trigger under the order's id. Calling a trigger
    // repeatedly makes one payment report several times, with a success or failure chosen for that
    // call.
    jest.spyOn(cashfree, 'doPayment').mockImplementation((dropIn) => {
      report[dropIn.session.orderId] = (isSuccess) => {
        checkout.mockResolvedValueOnce(isSuccess);
        doPayment(dropIn);
      };
    });
    const [first, second] = [start('cashfree_app'), start('cashfree_app')];
    await pass(0);
    // The first success counts. If the later failure did too, p1 would be read more than twice or
    // be cancelled. p2 must stay without a result, as nothing has been reported for it.
    [true, true, false].forEach(report.p1);
    await pass(3000);
    expect([first.result?.status, second.result]).toEqual(['paid', undefined]);
    expect(read.mock.calls).toEqual([['p1'], ['p1']]);
    expect(OrderApi.cancelTempOrder).not.toHaveBeenCalled();
    // Lets the second payment end as well, so it isn't left waiting when the test is over.
    report.p2(true);
  });

  test('Simpl’s page ignores other origins, asks before it closes, and doesn’t cancel its pending order', async () => {
    const read = reads(OPEN);
    const payment = start('simpl_paylater');
    await pass(0);
    // The path alone would mean failure, but the origin isn't Simpl's, so the payment must go on.
    act(() => screen.getByTestId('simpl_page').props.onMessage('/simpl/failure', 'https://other.test'));
    fireEvent.press(screen.getByLabelText('Close'));
    await pass(0);
    // Closing has only raised the question so far; the result comes with the answer "Yes".
    expect(payment.result).toBeUndefined();
    press('Yes');
    await pass(0);
    expect(payment.result?.status).toBe('cancelled');
    expect([read.mock.calls, jest.mocked(OrderApi.cancelTempOrder).mock.calls]).toEqual([[['p1', undefined]], []]);
  });
});

describe('before the gateway opens', () => {
  // The CVV starts with a zero to show that it reaches Razorpay as text.
  const card = { ...NO_CARD, number: '4111111111111111', expiry_month: '08', expiry_year: '27', cvv: '0123', name: 'Asha Rao' };
  const byCard = (change: object = {}): PaymentDetails => ({ option: 'razorpay_cards', upiId: null, cardInfo: { ...card, ...change } });
  const by = (option: string, upiId = ''): PaymentDetails => ({ option, upiId, cardInfo: NO_CARD });

  // The third case has two faults, a short number and an empty CVV, and expects the message about
  // the number, which fixes the order of the checks. The last number has sixteen digits but fails
  // the Luhn checksum, as its final digit is 2 and not 1.
  test.each([
    ['Please enter a valid UPI ID', by('razorpay_upi', 'asha')],
    ['Invalid UPI ID. Please check and try again.', by('razorpay_upi', 'asha@')],
    ['Please enter a valid card number', byCard({ number: '41111111111', cvv: '' })],
    ['Please enter card expiry date', byCard({ expiry_year: '2' })],
    ['Please enter a valid CVV', byCard({ cvv: '12' })],
    ['Please enter name on card', byCard({ name: '' })],
    ['Invalid card number. Please check and try again.', byCard({ number: '4111111111111112' })],
  ])('the error “%s” comes before a token is requested', async (message, details) => {
    const payment = start('razorpay_app', { details });
    await pass(0);
    expect(payment.result).toMatchObject({ status: 'notStarted', message });
    expect(OrderApi.generateRazorpayTokenV2).not.toHaveBeenCalled();
  });

  // 4111111111111111 lies below the largest safe integer, 9007199254740991, and is sent as a
  // number; 9792020000000001 lies above it and stays a string. From "razorpay_netbanking:HDFC:x"
  // the bank is "HDFC", the part between the first two colons.
  test.each([
    [undefined, {}],
    [by('razorpay_upi', 'asha@okbank'), { method: 'upi', vpa: 'asha@okbank' }],
    [by('razorpay_netbanking:HDFC:x'), { method: 'netbanking', bank: 'HDFC' }],
    [by('razorpay_wallets:mobikwik'), { method: 'wallet', wallet: 'mobikwik' }],
    [by('razorpay_paylater:lazypay'), { method: 'paylater', provider: 'lazypay' }],
    [byCard(), { method: 'card', card: { number: 4111111111111111, name: 'Asha Rao', expiry_month: 8, expiry_year: 27, cvv: '0123' } }],
    [byCard({ number: '9792020000000001' }), { method: 'card', card: expect.objectContaining({ number: '9792020000000001' }) }],
  ])('Razorpay gets whole rupees and the method, and no secret is recorded (%#)', async (details, method) => {
    reads(NAMED);
    const open = jest.spyOn(razorpay, 'open');
    start('razorpay_app', { details });
    await pass(0);
    const base = { description: 'purchase of product', currency: 'INR', key_id: 'key', order_id: 'order_1', amount: 800 };
    // The customer's email is empty, yet Razorpay must get one with an "@".
    expect(open).toHaveBeenCalledWith({ ...base, email: expect.stringContaining('@'), contact: '9876543210', ...method });
    expect(JSON.stringify(vendorCalls.map(({ values }) => values))).not.toMatch(/4111|9792|0123|okbank/);
  });

  test('the gateway’s own transaction contains the id of the pending order', async () => {
    reads(NAMED);
    start('razorpay_app', { orderData: { transactions: [{ gateaway: 'razorpay_app' }, { gateway: 'promo_wallet', parent_id: null }] } });
    await pass(0);
    const transactions = [
      { gateaway: 'razorpay_app', parent_id: 'p1', receipt: { x_reference: 'p1' } },
      { gateway: 'promo_wallet', parent_id: null },
    ];
    expect(OrderApi.updateExtraData).toHaveBeenCalledWith({ id: 'p1', order_data: { transactions } });
  });

  // A refusal is final and its message reaches the shopper. After a lost answer the pending order
  // is read instead: without `order_data` the payment doesn't start, with it the content has
  // arrived and the gateway opens. The empty object counts as arrived, because it is truthy.
  test.each([
    ['refused', () => answer(null, false, 'Aster Ring is out of stock'), OPEN, { status: 'notStarted', message: 'Aster Ring is out of stock' }],
    ['lost on the way there', noAnswer, OPEN, { status: 'notStarted', isError: true }],
    ['lost on the way back', noAnswer, { ...NAMED, order_data: {} }, { status: 'paid' }],
  ])('an order’s content that is %s is not sent again', async (_, update, state, result) => {
    reads(state);
    jest.mocked(OrderApi.updateExtraData).mockImplementation(update);
    const payment = start('razorpay_app', { orderData: {} });
    await pass(0);
    expect(payment.result).toMatchObject(result);
    expect(OrderApi.updateExtraData).toHaveBeenCalledTimes(1);
    expect(checkout).toHaveBeenCalledTimes(result.status === 'paid' ? 1 : 0);
  });

  test.each(['razorpay_app', 'cashfree_app'] as const)(
    'outside the demo shop %s is not available, and its stand-in reports no payment',
    async (gateway) => {
      checkout.mockImplementation(standIn.checkout);
      // Makes a new `Response` per call, as a body can be read only once. The single GET expected
      // below shows that no payment was posted.
      const fetch = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{"success":true,"data":{}}'));
      const payment = start(gateway);
      await pass(0);
      expect(payment.result).toMatchObject({ status: 'notStarted', message: expect.stringContaining('is not available') });
      expect(fetch.mock.calls.map(([, request]) => request?.method)).toEqual(['GET']);
      expect(OrderApi.cancelTempOrder).toHaveBeenCalledWith('p1', undefined);
    },
  );
});

test('a demo shop that stops answering doesn’t get a real UPI app', async () => {
  Object.assign(gatewayStandIn, standIn);
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  const payment = start('upi:gpay');
  await pass(0);
  expect(open).not.toHaveBeenCalled();
  expect(payment.result?.status).toBe('notStarted');
});

describe('in a real shop', () => {
  let fetch: jest.SpyInstance;
  beforeEach(() => {
    // The outer `beforeEach` has already run, so these settings win over its mocks.
    // `restoreAllMocks` also puts the replaced property back.
    jest.replaceProperty(settings, 'isDemoShop', false);
    jest.mocked(gatewayStandIn.isAvailable).mockResolvedValue(false);
    checkout.mockImplementation(standIn.checkout);
    fetch = jest.spyOn(globalThis, 'fetch');
  });

  test('the web checkout is not available, and nothing is sent to the backend', async () => {
    const order = { appId: 'a', orderId: 'p1', orderAmount: '8', orderCurrency: 'INR', customerPhone: '', customerEmail: '', tokenData: 't' };
    await expect(cashfreeWeb.start(order, 'PRODUCTION')).rejects.toThrow('Cashfree is not available');
    expect(fetch).not.toHaveBeenCalled();
  });

  test('a UPI app that doesn’t open ends the countdown and gives a message', async () => {
    jest.spyOn(links, 'open').mockRejectedValue(new Error('No app'));
    const payment = start('upi:gpay');
    await pass(0);
    expect(payment.result).toMatchObject({ status: 'notStarted', message: expect.stringContaining('This UPI app is not available') });
    expect(OrderApi.cancelTempOrder).toHaveBeenCalledWith('p1', undefined);
    expect(screen.toJSON()).toBeNull();
  });
});

describe('where Razorpay needs a method', () => {
  beforeEach(() => {
    jest.replaceProperty(razorpay, 'needsMethod', true);
    jest.spyOn(OrderApi, 'getActiveGateways').mockImplementation(() => answer({ razorpay_upi: true, cashfree: true }));
    reads(NAMED);
  });

  // Missing details and the option "gateway" both fail `isRazorpayMethod`, so either way the sheet
  // has to ask.
  test.each([undefined, { option: 'gateway', upiId: null, cardInfo: NO_CARD }])(
    'the app’s own sheet asks for one until it is valid (%#)',
    async (details) => {
      const open = jest.spyOn(razorpay, 'open');
      const payment = start('razorpay_app', { details });
      await pass(0);
      expect(screen.queryByText(/Paypal/)).toBeNull();
      press('UPI ID');
      // "asha@" is refused and the sheet stays open. The check at the start of the second round
      // proves that this attempt requested no token; "asha@okbank" then goes through.
      for (const typed of ['asha@', 'asha@okbank']) {
        expect(OrderApi.generateRazorpayTokenV2).not.toHaveBeenCalled();
        fireEvent.changeText(screen.getByPlaceholderText('Example@okhdfcbank'), typed);
        press('Pay Now');
        await pass(0);
      }
      expect(open.mock.calls).toEqual([[expect.objectContaining({ amount: 800, method: 'upi', vpa: 'asha@okbank' })]]);
      expect(payment.result).toMatchObject({ status: 'paid' });
      expect(screen.toJSON()).toBeNull();
    },
  );

  test('leaving the sheet creates no pending order', async () => {
    const payment = start('razorpay_app');
    await pass(0);
    fireEvent.press(screen.getByTestId('header_back_Payment'));
    await pass(0);
    // Leaving counts as a `Refusal`, so its own text is kept and `isError` is false.
    expect(payment.result).toEqual({ status: 'notStarted', message: 'Payment Cancelled', isError: false });
    expect(OrderApi.generateRazorpayTokenV2).not.toHaveBeenCalled();
  });
});
