/*
 * Plays whole re-platings against a simulated shop and checks that each ends with one charge, one
 * filed request and a message to the shopper. The connection is cut at one request after another,
 * and the shopper then presses again, reopens the sheet or restarts the app. ClaimSheet is mocked,
 * so tests read its props to see the state and call `onSend` to press the button. `told` collects
 * alerts, toasts and sheet texts, and is emptied after each check. Modules are reached through
 * `app`, which startApp replaces, so nothing may hold on to an earlier one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import type { UserAddress } from '@/records';
import { afterOneSecond, HOUR, pass, until } from '../../../../demo/purchaseFaults';
import { REPLATING } from '../../../../demo/shoppers/claimReasons';
import { openWire, type TestShopper } from '../../../../demo/wire';
import type { ClaimSheetState } from './useClaimSheet';

/** The test fills in the draft itself, without going through the steps. */
jest.mock('./ClaimSheet', () => ({ ClaimSheet: 'ClaimSheet' }));
jest.mock('@/platform/WebPage', () => ({ WebPage: 'WebPage' }));

/** The tests restart the app, so its modules are required again at each start. */
const appModules = () => ({
  ...(require('@/api/identity') as typeof import('@/api/identity')),
  ...(require('@/platform/vendors/gatewayStandIn') as typeof import('@/platform/vendors/gatewayStandIn')),
  ...(require('@/shopper/account') as typeof import('@/shopper/account')),
  ...(require('@/store') as typeof import('@/store')),
  ...(require('@/utils/toast') as typeof import('@/utils/toast')),
  ...(require('../replatingPayment') as typeof import('../replatingPayment')),
  ...(require('./ReplatingBottomSheets') as typeof import('./ReplatingBottomSheets')),
  ...(require('./flows') as typeof import('./flows')),
});

/** What happens to the first payment. Every later one succeeds at once. */
type AtGateway = 'pays' | 'pays, and closes it before it says so' | 'pays late';
/**
 * In the last case finishReplatings is not called, so opening the sheet must itself finish the
 * earlier payment.
 */
type Next = 'presses again' | 'closes the sheet and opens it again' | 'starts the app anew' | 'starts the app anew and opens the sheet at once';
type Answer = 'Wait' | 'Pay again';
type Story = { gateway: AtGateway; next: Next; says: Answer };

const MINUTE = 60_000;
/**
 * Matches the title of the last step and the messages of finishReplatings.
 */
const FILED = /Replating Initiated|request for order \S+ has been placed/;

const wire = openWire();
let app: ReturnType<typeof appModules>;
/** The messages shown since the shopper's last action. */
let told: string[] = [];
let atGateway: AtGateway;
/**
 * The label of the button that is pressed in an alert. An alert without such a button is only
 * recorded.
 */
let answer: Answer;

async function startApp() {
  app = appModules();
  told = [];
  app.registerToastFunction((message) => void (message && told.push(message)));
  jest.spyOn(Alert, 'alert').mockImplementation((title, _message, buttons) => {
    told.push(title);
    buttons?.find(({ text }) => text === answer)?.onPress?.();
  });
  // The wanted behaviour is used up by the first checkout, so later payments succeed. Returning
  // false means that the gateway was closed without reporting success, although the payment itself
  // is settled as paid.
  app.gatewayStandIn.checkout = async (_gateway, reference) => {
    const how = atGateway;
    atGateway = 'pays';
    wire.settle(reference, how === 'pays late' ? 'late' : 'paid');
    return how !== 'pays, and closes it before it says so';
  };
  // The saved state must be restored first, or the sheet would open before the app knows what an
  // earlier run left.
  await until(() => app.persistor.getState().bootstrapped);
}

async function signIn({ login }: TestShopper) {
  await app.updateToken(login.token);
  await afterOneSecond(app.refreshMembership());
}

/**
 * Takes the first order with a closed line. The shopper's data must contain one.
 */
const orderOf = ({ account }: TestShopper) => account.orders.find(({ lines }) => lines.some(({ item_status }) => item_status === 'closed'))!;

type SheetProps = { sheet: ClaimSheetState; onSend: () => void };

function openSheet({ id, name, lines }: ReturnType<typeof orderOf>, home: UserAddress, price = REPLATING.price) {
  const items = lines.map(({ order_item_id, price, quantity, item_status }) => ({ id: order_item_id, order_item_id, price, quantity, item_status }));
  render(
    <Provider store={app.store}>
      <app.ReplatingBottomSheets visible items={items} orderMini={{ id, name }} replatingPrice={price} onClose={() => {}} onFinish={() => {}} />
    </Provider>,
  );
  // Reads the props afresh at each call, since every render can pass a new `sheet` and an old one
  // would show an outdated draft.
  const props = () => screen.UNSAFE_getByType('ClaimSheet' as never).props as SheetProps;
  // Records what the sheet shows at rest: the ending, the note or the failed payment. Toasts and
  // alerts are already in `told` by then.
  const read = () => {
    const { note, draft } = props().sheet;
    if (draft.step === 'done') told.push(draft.ending?.status === 'refused' ? draft.ending.message : app.FLOWS.Replating.done.title);
    if (note) told.push(note);
    if (screen.queryByText('Payment Failed')) told.push('Payment Failed');
  };
  return {
    // Waits until the sheet is no longer busy, or until `isOver` says that waiting is pointless,
    // for instance because the connection is down.
    async rest(isOver = () => false) {
      await pass(0);
      await until(() => isOver() || !props().sheet.isBusy);
      read();
    },
    /** Presses the button twice. The draft is filled in first, unless the sheet opened at its last step. */
    async press(isOver?: () => boolean) {
      const { sheet } = props();
      if (sheet.draft.step === 'done') return;
      // A sheet with a note is already at its last step, so its draft is left alone.
      if (!sheet.note) {
        // Four images are as many as a claim can hold, so no photo requirement can block the
        // press.
        const chosen = { ...sheet.draft.items[0], selected: true, images: ['1', '2', '3', '4'] };
        act(() => sheet.change((now) => ({ ...app.withItems(now, [chosen]), pickup: home, delivery: home, step: 'terms' })));
      }
      // Emptied just before the press, so that only messages caused by it count.
      told = [];
      const retry = screen.queryByText('Retry');
      // Both calls happen in one `act`, before a render can show the button as busy. This proves
      // that the double press is caught by the payment code and not by the display.
      if (retry) fireEvent.press(retry);
      else act(() => [0, 1].forEach(() => props().onSend()));
      await this.rest(isOver);
    },
  };
}

/** Plays a story in which the connection breaks at the n-th request after "Pay". Returns where it broke, and what went wrong. */
async function tell({ gateway, next, says }: Story, at: number): Promise<{ where?: string; faults: string[] }> {
  await wire.newPhone();
  await wire.asStaff('payments/use', { set: 'cashfree' });
  const her = wire.newShopper();
  const order = orderOf(her);
  const home = her.account.addresses[0];
  // Set before the app starts, because its alerts and checkout read these variables whenever they
  // run.
  [atGateway, answer] = [gateway, says];
  await startApp();
  await signIn(her);

  const faults: string[] = [];
  let isTold = false;
  // Notes whether the filing was announced, and counts it as a fault if nothing at all was said.
  // `isTold` stays true once set, although `told` is emptied.
  const listen = (when: string) => {
    isTold ||= told.some((words) => FILED.test(words));
    if (!told.length) faults.push(`silence ${when}`);
    told = [];
  };
  const isInterrupted = next !== 'presses again';
  const endsApp = next.startsWith('starts');

  let sheet = openSheet(order, home);
  await sheet.rest();
  const before = wire.requests.length;
  // Counting starts only now, after the sheet has loaded, so 0 is the first request that the press
  // causes.
  wire.cut(at, { hangs: endsApp });
  await sheet.press(() => isInterrupted && wire.isDown());
  // Stays undefined if the story made too few requests to reach the break, which tells the caller
  // that all positions have been tried.
  const where = wire.isDown() ? `${at} ${wire.requests[before + at].name}` : undefined;
  if (endsApp) {
    // Must come before startApp, which empties `told`.
    isTold = told.some((words) => FILED.test(words));
    await wire.endApp();
    wire.reconnect();
    await startApp();
    await afterOneSecond(app.ensureProfile());
  } else if (isInterrupted) {
    screen.unmount();
    // The connection is still down during this minute, so the shopper must hear of the problem
    // even with the sheet closed.
    await pass(MINUTE);
    listen('after she closed the sheet');
  } else listen('after the first press');
  wire.reconnect();

  // The shopper keeps trying until the app says that it has her request.
  for (const wait of [0, HOUR, HOUR]) {
    await pass(wait);
    // Messages from finishing at the start may settle the matter, and then the sheet is not opened
    // again.
    if (next === 'starts the app anew') told.push(...(await afterOneSecond(app.finishReplatings())));
    if (isInterrupted && !isTold) {
      sheet = openSheet(order, home);
      await sheet.rest();
    }
    // Silence is no fault here, because merely opening the sheet may have nothing to report.
    if (told.length) listen('');
    if (isTold) break;
    await sheet.press();
    listen('after another press');
    if (isInterrupted) screen.unmount();
  }
  // Another hour passes before counting, so that a late second charge would still be noticed.
  await pass(HOUR);

  // Only payments with the status `processing` count as charges; an abandoned one may remain.
  const charges = her.holdings().payments.filter(({ status }) => status === 'processing');
  if (order.lines[0].item_status !== 'replating requested') faults.push('not filed');
  if (charges.length !== 1) faults.push(`${charges.length} charges`);
  if (!isTold) faults.push('never told that it is filed');
  return { where, faults };
}

const GATEWAYS: AtGateway[] = ['pays', 'pays, and closes it before it says so', 'pays late'];
const NEXTS: Next[] = [
  'presses again',
  'closes the sheet and opens it again',
  'starts the app anew',
  'starts the app anew and opens the sheet at once',
];

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// Three gateways with four continuations make 12 stories, and the late payment with "Pay again"
// adds 4. The shopper may ask to pay again there, but must still end with one charge.
test.each([
  ...GATEWAYS.flatMap((gateway) => NEXTS.map((next) => [gateway, next, 'Wait'] as const)),
  ...NEXTS.map((next) => ['pays late', next, 'Pay again'] as const),
])('she %s, the line breaks at any request, she %s and would rather "%s": one claim, one charge, and she was told', async (gateway, next, says) => {
  const ends = [await tell({ gateway, next, says }, 0)];
  // `ends.length` is the next position to break: after the run for 0 it is 1. The last run is the
  // one without a break, and it must be free of faults too.
  while (ends.at(-1)?.where) ends.push(await tell({ gateway, next, says }, ends.length));
  expect(ends.filter(({ faults }) => faults.length)).toEqual([]);
  // At least four runs must have been cut, so the test cannot pass because the breaks never
  // happened.
  expect(ends.length).toBeGreaterThan(4);
});

test('a payment that ends after another shopper has signed in waits for its payer, and the other sees nothing of it', async () => {
  await wire.newPhone();
  await wire.asStaff('payments/use', { set: 'cashfree' });
  const [her, other] = [wire.newShopper(), wire.newShopper()];
  const order = orderOf(her);
  await startApp();
  await signIn(her);
  let leaveGateway = () => {};
  // The payment is settled at once, but the checkout stays open until `leaveGateway` is called.
  // This leaves time to sign in the other shopper in between.
  app.gatewayStandIn.checkout = (_gateway, reference) => {
    wire.settle(reference, 'paid');
    return new Promise((resolve) => (leaveGateway = () => resolve(true)));
  };
  const sheet = openSheet(order, her.account.addresses[0], 9.5);
  await sheet.rest();
  // The sheet stays busy while the gateway is open, so waiting ends as soon as the payment exists.
  await sheet.press(() => her.holdings().payments.length > 0);
  expect(wire.requests.find(({ name }) => name.includes('generateCFToken'))?.body).toMatchObject({ amount: '9.50', amount_in_cents: 950 });

  screen.unmount();
  await signIn(other);
  told = [];
  leaveGateway();
  await pass(HOUR);
  told.push(...(await afterOneSecond(app.finishReplatings())));
  // The other shopper's session neither announces nor files the request. It is filed only after
  // the payer signs in again, under her own id.
  expect([told, order.lines[0].item_status]).toEqual([[], 'closed']);
  await signIn(her);
  await afterOneSecond(app.finishReplatings());
  expect(her.holdings().payments).toMatchObject([{ status: 'processing' }]);
  expect(wire.requests.filter(({ name }) => name.includes('newTempReplating'))).toMatchObject([
    { body: { user_id: her.account.id, order_id: order.id } },
  ]);
});

test('a payment answers only for its own piece', async () => {
  await wire.newPhone();
  await wire.asStaff('payments/use', { set: 'cashfree' });
  const her = wire.newShopper();
  const order = orderOf(her);
  const [first] = order.lines;
  // Copies of the first line with ids 1,000,000 and 2,000,000 higher, so the order has three
  // separate pieces.
  const [second, third] = [1, 2].map((place) => ({ ...first, order_item_id: first.order_item_id + place * 1_000_000 }));
  order.lines.push(second, third);
  atGateway = 'pays';
  await startApp();
  await signIn(her);
  const open = async (...lines: typeof order.lines) => {
    told = [];
    const sheet = openSheet({ ...order, lines }, her.account.addresses[0]);
    await sheet.rest();
    return sheet;
  };
  const statuses = () => order.lines.map(({ item_status }) => item_status);

  const { ReplatingApi } = require('@/api/orders') as typeof import('@/api/orders');
  // Only the first filing fails, which leaves a payment for the first piece that is taken but not
  // filed.
  const filing = jest.spyOn(ReplatingApi, 'createTempReplating').mockRejectedValueOnce(new Error('Not filed'));
  await (await open(first)).press();
  screen.unmount();
  filing.mockRestore();

  const sheet = await open(second);
  // The owed payment is for another piece of the same order, so opening this sheet must neither
  // file nor mention it.
  expect([told, statuses()]).toEqual([[], ['closed', 'closed', 'closed']]);
  await sheet.press();
  screen.unmount();
  expect([told, statuses()]).toEqual([['Replating Initiated'], ['closed', 'replating requested', 'closed']]);

  // The first piece is filed now, and the third can still be chosen.
  await open(first, third);
  // One shared piece is enough to find the earlier payment, so opening the sheet files the first
  // piece alone. The count stays at two payments.
  expect([told, statuses()]).toEqual([[expect.stringMatching(/^Replating Initiated\./)], ['replating requested', 'replating requested', 'closed']]);
  expect(her.holdings().payments).toHaveLength(2);
});

/** Opens the sheet of a new shopper on a new phone. */
async function openNewSheet(status = 'closed') {
  await wire.newPhone();
  await wire.asStaff('payments/use', { set: 'cashfree' });
  const her = wire.newShopper();
  const order = orderOf(her);
  order.lines[0].item_status = status;
  atGateway = 'pays';
  await startApp();
  await signIn(her);
  const sheet = openSheet(order, her.account.addresses[0]);
  await sheet.rest();
  return { her, order, sheet };
}

// Each row gives the status the sheet was opened with, the status at the press, the expected
// message and the number of charges. A completed re-plating does not prevent a new one.
test.each([
  ['has been claimed since the order was loaded', 'closed', 'replating requested', /^Your earlier request has been placed/, 0],
  ['was being re-plated already', 'replating picked up', 'replating picked up', /^Your earlier request has been placed/, 0],
  ['was re-plated once', 'replating completed', 'replating completed', /^Replating Initiated/, 1],
])('a piece that %s is paid for only if the shop takes it', async (_what, seen, now, words, charges) => {
  const { her, order, sheet } = await openNewSheet(seen);
  // Changed after the sheet has opened, so only a new question to the shop can reveal it.
  order.lines[0].item_status = now;
  await sheet.press();
  expect([told, her.holdings().payments.length]).toEqual([[expect.stringMatching(words)], charges]);
});

// An answer that settles nothing but will not improve by waiting still lets her pay. A busy or
// failing server stops the payment, so nothing is charged.
test.each([
  ['keeps no status of its lines', 404, {}, 1],
  ['refuses to say', 200, { success: false }, 1],
  ['answers without a list', 200, { success: true, data: {} }, 1],
  ['has no time to say', 429, {}, 0],
  ['fails to say', 502, {}, 0],
])(
  'before she pays, the order is read once more: if the shop %s (%d), she is charged as often as she should be',
  async (_what, status, body, charges) => {
    const { her, order, sheet } = await openNewSheet();
    // Kept before the spy replaces it, so that all requests except the status question still reach
    // the simulated shop.
    const answering = globalThis.fetch;
    const line = jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, init) => {
      const isAsked = String(address).includes('getItemStatusFromOrderId');
      return isAsked ? new Response(JSON.stringify(body), { status }) : answering(address, init);
    });
    await sheet.press();
    line.mockRestore();
    // Charge and filing go together: either both happened or the line is still closed.
    expect([her.holdings().payments.length, order.lines[0].item_status]).toEqual([charges, charges ? 'replating requested' : 'closed']);
    expect(told).toHaveLength(1);
  },
);
