import type { ReactElement } from 'react';
import { Alert } from 'react-native';
import { updateToken } from '@/api/identity';
import * as windows from '@/components/windows/RootLayer';
import { KEYS, paymentJournalKey } from '@/config/storageKeys';
import { entriesOf, GUEST, payerNow, removeEntry, writeEntry } from '@/features/payments/journal';
import { NO_CARD } from '@/features/payments/options';
import { withReservations } from '@/features/payments/taking';
import { go } from '@/navigation/go';
import type { CheckoutParams } from '@/navigation/routeParams';
import { keyValue } from '@/platform/keyValue';
import { tokenStore } from '@/platform/tokenStore';
import { gatewayStandIn } from '@/platform/vendors/gatewayStandIn';
import { vendorCalls } from '@/platform/vendors/record';
import type { CartItem, UserAddress } from '@/records';
import type { BillData, CheckoutData } from '@/records/purchase';
import { saveAddresss } from '@/shopper/addresses';
import { openTestShop } from '@/shopper/testShop';
import { store } from '@/store';
import { setUserProfileAction } from '@/store/actions';
import { placedElsewhere } from './afterOrder';
import type { CashTrace } from './cashOrder';
import { createDelivery, emailOf } from './delivery';
import { finishOrders, keepForCheckout } from './finishOrders';
import { endGuestCheckout } from './guestAccount';
import { createPlacement, type Attempt } from './placement';
import { ADDRESS, ORDER } from './testOrder';

jest.mock('@/platform/WebPage', () => ({}));

const ORDERS = 'v2/features/orders/';
/**
 * Differs from `ADDRESS` in id and street, so tests can tell by the id, 54 or 55, where an order
 * went.
 */
const OLDER = { ...ADDRESS, id: 54, address1: '3 Hill Road' };

/**
 * Counts up over the whole file, so each test signs in as a shopper with a new id.
 */
let shopper = 0;
let shop: ReturnType<typeof openTestShop>;
let opened: jest.SpyInstance;
const showMessage = jest.fn();

/** Changes the stored cart as another browser tab would: the app doesn't notice. */
const keepCart = (items: CartItem[]) => keyValue.set(KEYS.cartItems, JSON.stringify({ items }));

// The stored cart has to hold the order's lines, as an order from the cart is refused when one of
// its lines is gone from there. `go.to` is replaced, so a confirmation is recorded in `opened` and
// no page opens.
beforeEach(async () => {
  jest.useFakeTimers();
  await updateToken('token');
  store.dispatch(setUserProfileAction({ id: ++shopper }));
  await saveAddresss([]);
  await keepCart(ORDER.cartItems);
  shop = openTestShop();
  shop.instead = {
    'apps/users/getMyAddresses': () => ({ data: [OLDER, ADDRESS] }),
    [`${ORDERS}createTempOrder`]: () => ({ data: { id: 'P1' } }),
    [`${ORDERS}createOrder`]: () => ({ data: { name: '#1' } }),
  };
  opened = jest.spyOn(go, 'to').mockImplementation();
});
// `showMessage` is one mock for the whole file, so its calls are dropped here or they would count
// in the next test.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  showMessage.mockClear();
});

/**
 * Opens a checkout and lets its first requests finish before it returns. The same placement and
 * attempt serve later presses, so what the placement remembers between presses is tested too.
 * Calling this twice imitates a second visit or, within one test, a second tab.
 */
async function openCheckout(params: CheckoutParams = { data: ORDER }, option = 'cod') {
  const delivery = createDelivery();
  const placement = createPlacement(delivery);
  delivery.typeEmail('asha@example.com');
  delivery.load();
  const attempt: Attempt = { params, details: { option, upiId: null, cardInfo: NO_CARD }, showMessage };
  // The presses start together before any timer runs, so `press(2)` is a double tap. The timers
  // run beside them, because `onCheckout` may wait for one.
  const press = (times = 1) => Promise.all([...Array.from({ length: times }, () => placement.onCheckout(attempt)), jest.runAllTimersAsync()]);
  await jest.runAllTimersAsync();
  return { delivery, press };
}

/**
 * Presses the first button whose text contains the given word, right when the message is shown. If
 * no button matches, the message stays open and whoever waits for it keeps waiting.
 */
const answerWith = (button: string) =>
  jest.spyOn(Alert, 'alert').mockImplementation((_title, _message, buttons = []) => buttons.find(({ text }) => text?.includes(button))?.onPress?.());

/**
 * Collects the bodies of the requests that place an order. The slash in the ending keeps
 * `createTempOrder`, which just prepares one, out of the count.
 */
const sentOrders = () =>
  jest.mocked(fetch).mock.calls.flatMap(([address, init]) => (String(address).endsWith('/createOrder') ? [JSON.parse(String(init?.body))] : []));

test('pressing again during and after an order places no second one, and its reports contain no PIN', async () => {
  const { press } = await openCheckout();
  await press(2);
  await press();
  expect(sentOrders()).toMatchObject([{ temp_order_id: 'P1', shipping_address: { id: 55 } }]);
  expect(opened.mock.calls).toMatchObject([['OrderConfirm', { orderTitle: '#1' }]]);
  const reports = JSON.stringify(vendorCalls);
  // Checks first that these events were reported at all; otherwise the check for the PIN below
  // would pass on an empty record.
  ['BeginCheckout', 'OrderCompleted', 'GoldRevenue', 'Ordercomp_id', 'NonPartnershipPurchase', 'couponCodeApplied'].forEach((name) =>
    expect(reports).toContain(name),
  );
  expect(reports).not.toContain(ORDER.appliedGiftCards![0].pin);
});

// A 429 tells that the order was refused, unlike a lost answer. So the entry has to leave the
// journal at once, and the next press may send the order without a lookup.
test('a cash order that is one of too many requests wasn’t placed: she reads so at once, and can press again', async () => {
  shop.instead[`${ORDERS}createOrder`] = () => ({ status: 429 });
  const { press } = await openCheckout();
  await press();
  expect([showMessage.mock.calls, await entriesOf(payerNow())]).toEqual([[[expect.stringContaining('Please try again')]], []]);
  shop.instead[`${ORDERS}createOrder`] = () => ({ data: { name: '#1' } });
  await press();
  expect(opened.mock.calls).toMatchObject([['OrderConfirm', { orderTitle: '#1' }]]);
});

describe('a cash order whose answer is lost', () => {
  // Sets the shop's record of the pending order, which the app reads to learn whether an order was
  // placed. A name in it means placed, an empty name means not placed so far.
  const pendingIs = (answer: object) => (shop.instead[`${ORDERS}tempOrder`] = () => answer);

  // Sends an order whose result stays unknown: both placing it and looking it up answer 504. The
  // expectation makes sure of the starting point, which is one message, no confirmation and one
  // order sent. Tests then change the record to say what really became of it.
  async function lose(params?: CheckoutParams) {
    shop.instead[`${ORDERS}createOrder`] = () => ({ status: 504 });
    pendingIs({ status: 504 });
    const { press } = await openCheckout(params);
    await press();
    expect([showMessage.mock.calls.length, opened.mock.calls.length, sentOrders().length]).toEqual([1, 0, 1]);
    return press;
  }

  // The second press finds the record still unreadable and sends nothing. The third finds the name
  // #7 and confirms that order, so the count of sent orders stays at 1.
  test('isn’t sent again while its state is unknown, and is confirmed once it has a name', async () => {
    const press = await lose();
    await press();
    pendingIs({ data: { order_name: '#7' } });
    await press();
    expect(sentOrders()).toHaveLength(1);
    expect(opened.mock.calls).toMatchObject([['OrderConfirm', { orderTitle: '#7' }]]);
  });

  // Sending P1 twice is harmless where a second pending order would not be: the shop places one
  // order for one pending order, even if the first request arrives late.
  test('is sent again with the same pending order if it was never placed', async () => {
    const press = await lose();
    pendingIs({ data: { order_name: '' } });
    await press();
    expect([shop.countRequests('createTempOrder'), sentOrders().map((order) => order.temp_order_id)]).toEqual([1, ['P1', 'P1']]);
  });

  test('is sent again with the same pending order after a visit to the cart, as the backend may only be slow', async () => {
    await lose();
    pendingIs({ data: { order_name: '' } });
    // Between the two visits the background looks up the journal. It must leave this entry there,
    // or the new checkout wouldn't know of P1 and would create another pending order.
    await Promise.all([finishOrders(), jest.runAllTimersAsync()]);
    await (await openCheckout()).press();
    expect([shop.countRequests('createTempOrder'), sentOrders().map((order) => order.temp_order_id)]).toEqual([1, ['P1', 'P1']]);
    // The order's details show the bill that is stored there.
    expect(shop.countRequests('updateTempOrderContent')).toBe(1);
  });

  // The rings are two pieces of one variant, the pendant is a single piece. An empty engraving has
  // to count as none, which the first case below relies on.
  const [rings, pendant] = ORDER.cartItems;
  const withText = (Text: string) => [rings, { ...pendant, variant: { ...pendant.variant!, properties: { Text } } }];

  // Each row gives what the earlier order had differently, the address now, and the expected
  // message. The new checkout wants the plain `ORDER`. With three rings ordered earlier and two
  // wanted now, one is left over: "another piece". With one ordered, the second ring finds no
  // match and is "Not ordered". A total of 6976.5 is shown as ₹6,977.
  test.each<[string, Partial<CheckoutData>, UserAddress, string | undefined]>([
    ['nothing if she wants the same', { cartItems: withText('') }, ADDRESS, undefined],
    ['nothing if her address isn’t typed yet', {}, { country: 'India' }, undefined],
    ['which piece wasn’t ordered', { cartItems: [rings] }, ADDRESS, 'Not ordered: Fern Gold Pendant.'],
    ['that it has more pieces', { cartItems: [{ ...rings, quantity: 3 }, pendant] }, ADDRESS, 'It also has another piece.'],
    ['which of two equal pieces wasn’t ordered', { cartItems: [{ ...rings, quantity: 1 }, pendant] }, ADDRESS, 'Not ordered: Aster Silver Ring.'],
    ['that it has another name on it', { cartItems: withText('Mira') }, ADDRESS, 'Not ordered: Fern Gold Pendant.'],
    ['that it has another photo', { cartItems: [rings, { ...pendant, photo_booth_url: 'a.jpg' }] }, ADDRESS, 'Not ordered: Fern Gold Pendant.'],
    [
      'that it is made in another colour',
      { cartItems: [rings, { ...pendant, mtoConfig: { color: 'Rose Gold' } }] },
      ADDRESS,
      'Not ordered: Fern Gold Pendant.',
    ],
    ['that her coupon came too late', { billData: { ...ORDER.billData, totalAmount: 6976.5 } }, ADDRESS, 'It costs ₹6,977.'],
    ['that her new address came too late', {}, OLDER, 'It goes to Asha Rao, MG Road, 12 Lake View, Bengaluru, Karnataka, 560001'],
  ])('and that was placed all the same is confirmed as the earlier one, and she is told %s', async (_what, ordered, address, told) => {
    await lose({ data: { ...ORDER, ...ordered } });
    pendingIs({ data: { order_name: '#7' } });
    const { delivery, press } = await openCheckout();
    delivery.drafts.shipping.setAddress(address);
    const alert = answerWith('OK');
    await press();
    expect(sentOrders()).toHaveLength(1);
    expect(opened.mock.calls).toMatchObject([['OrderConfirm', { orderTitle: '#7' }]]);
    // Without a difference there must be no message at all, so the expected list is empty, not a
    // list with an empty text.
    expect(alert.mock.calls.map(([title, message]) => `${title}: ${message}`)).toEqual(told ? [expect.stringContaining(told)] : []);
  });

  // Each row gives the name found after the call-off, the status of its answer, the pending orders
  // sent and the names confirmed. P1 is in each list because the lost order was sent already. The
  // status 200 alone proves nothing: in the second row the record has the name #7 by then, so that
  // order is confirmed and P2 is never sent.
  test.each([
    ['was never placed, so the new one gets its own pending order', '', 200, ['P1', 'P2'], ['#9']],
    ['is placed in that moment, and confirmed as the earlier one', '#7', 200, ['P1'], ['#7']],
    ['may still be placed when that gets no answer, so nothing is ordered', '', 504, ['P1'], []],
  ])('is cancelled if she now orders to another address: it %s', async (_what, order_name, status, pendingIds, confirmed) => {
    await lose();
    pendingIs({ data: { order_name: '' } });
    // The record changes before the answer goes out, so whatever the app reads after the call-off
    // is already the new state.
    shop.instead[`${ORDERS}cancelTempOrder`] = () => (pendingIs({ data: { order_name } }), { status });
    shop.instead[`${ORDERS}createTempOrder`] = () => ({ data: { id: 'P2' } });
    shop.instead[`${ORDERS}createOrder`] = () => ({ data: { name: '#9' } });
    const { delivery, press } = await openCheckout();
    delivery.drafts.shipping.setAddress(OLDER);
    answerWith('OK');
    await press();
    expect(sentOrders().map((order) => order.temp_order_id)).toEqual(pendingIds);
    expect(opened.mock.calls.map(([, params]) => params.orderTitle)).toEqual(confirmed);
  });

  // The first two orders share no piece, so the second can stand beside the first. The third has
  // pieces of both, so both must be called off and leave the journal. Stopping at the first match
  // would leave the other one able to be placed as well.
  test('is cancelled, and a second one too, before all their pieces are ordered together', async () => {
    await lose({ data: { ...ORDER, cartItems: [rings] } });
    pendingIs({ data: { order_name: '' } });
    shop.instead[`${ORDERS}createTempOrder`] = () => ({ data: { id: 'P2' } });
    await (await openCheckout({ data: { ...ORDER, cartItems: [pendant] } })).press();
    shop.instead[`${ORDERS}createOrder`] = () => ({ data: { name: '#9' } });
    await (await openCheckout()).press();
    expect(shop.countRequests('cancelTempOrder')).toBe(2);
    expect(await entriesOf(payerNow())).toEqual([]);
  });

  // The list of orders shows #8, but with variant 77, which isn't among her pieces. It must not be
  // taken for the lost order; the press goes on and confirms #9.
  test('doesn’t take another order for its own', async () => {
    const press = await lose();
    pendingIs({ data: { order_name: '' } });
    shop.instead['apps/orders/fetchOrders'] = () => ({ data: [{ id: 8, name: '#8' }] });
    shop.instead['apps/orders/orderDetailsV2'] = () => ({ data: { items: [{ variant_id: 77 }] } });
    shop.instead[`${ORDERS}createOrder`] = () => ({ data: { name: '#9' } });
    await press();
    expect(opened.mock.calls).toMatchObject([['OrderConfirm', { orderTitle: '#9' }]]);
  });
});

describe('an earlier order', () => {
  type Answer = object | 'no answer';
  type Earlier = { cash?: Partial<CashTrace>; guestContact?: string; isGivenUp?: boolean; isElsewhere?: boolean };

  const NO_ANSWER = 'no answer';
  const ERROR = { status: 500 };
  const TOO_MANY = { status: 429 };
  const NO_RECORD = { success: false };
  const UNPLACED = { data: { order_name: '' } };
  const PLACED = { data: { payment_status: 'processing', order_name: '#7' } };
  // OPEN can still be paid, OVER can't any more. PAID has taken the money but has no order name
  // yet, which is what sets it apart from PLACED.
  const [OPEN, OVER, PAID] = ['pending', 'cancelled', 'processing'].map((payment_status) => ({ data: { payment_status, order_name: '' } }));

  // Null records that there was no order before this one. A trace without the field, as one case
  // below has it, doesn't tell that, so an older order can't be ruled out.
  const CASH = { cash: { newestBefore: null } };
  const GUESTS = { guestContact: 'asha@example.com' };
  /** A new one for each test, as the app remembers which orders the shop fails to look up. */
  let id: string;
  beforeEach(() => (id = `P0-${shopper}`));

  // These are the variants of `ORDER`, the ring's twice for its quantity of 2. `OTHERS` shares
  // none with them.
  const SAME = ['9001', '9001', '9002'];
  const OTHERS = ['77'];
  const PAYLOAD = { isMtoOrder: true, line_items: [], transactions: [], user_values: { bill_data: {} } };

  // Writes an entry into the journal as an earlier checkout would have left it; a guest's goes to
  // the guests' journal. For cash orders the pending order has the entry's id, unless the case
  // sets another, such as null for none. There is no total or address in it, so these can't add a
  // difference to a message.
  function note(variantIds: string[], { isGivenUp, isElsewhere, cash, ...more }: Earlier = {}) {
    const thing = { variantIds, lines: [], gateway: 'razorpay_app', option: null, cash: cash && { pendingId: id, ...cash }, ...more };
    return writeEntry(more.guestContact ? GUEST : payerNow(), { id, key: 'order', since: Date.now(), needsName: true, isGivenUp, thing });
  }

  // Throwing makes the request fail as if there were no connection, which is not the same as an
  // error status from the shop.
  function sent(answer: Answer) {
    if (answer === NO_ANSWER) throw new TypeError('Network request failed');
    return answer;
  }

  /** The shop's record of the earlier order. If it is called off, `after` follows. */
  function recordIs(record: Answer, after = record) {
    // Calling the order off both switches the record to `after` and answers with it. With OPEN and
    // then PLACED, the payment wins the race against the call-off. If just one record is given,
    // calling it off changes nothing.
    shop.instead[`${ORDERS}tempOrder`] = () => sent(record);
    shop.instead[`${ORDERS}cancelTempOrder`] = () => (recordIs(after), sent(after));
  }

  const isKept = async () => (await Promise.all([entriesOf(payerNow()), entriesOf(GUEST)])).flat().some((entry) => entry.id === id);

  /**
   * Presses three times, and writes down what happens. Each question is first answered with "Wait", and at the last press with the button that
   * orders. "reuses": the new order has the pending order of the earlier one, so the shop places only one of them. "keeps": the earlier one is
   * still in the journal at the end.
   */
  async function storyOf(params?: CheckoutParams): Promise<string> {
    const story: string[] = [];
    // Repeats in a row count once. For a record that answers 500 the first press stops, the second
    // asks, and the third asks again, calls off and orders, which reads "stops, asks, cancels,
    // orders".
    const add = (word: string) => void (story.at(-1) !== word && story.push(word));
    let isPatient = true;
    // A message with several buttons is a question, one with a single button just tells something.
    // The first button is "Wait" and the last one orders; with a single button both are the same.
    jest.spyOn(Alert, 'alert').mockImplementation((_title, _message, buttons = []) => {
      add(buttons.length > 1 ? 'asks' : 'tells');
      buttons.at(isPatient ? 0 : -1)?.onPress?.();
    });
    // Keeps the shop's own answering function, so the requests are noted on the way and still
    // answered as before.
    const answering = jest.mocked(fetch).getMockImplementation()!;
    jest.mocked(fetch).mockImplementation((address, init) => {
      if (String(address).endsWith(`cancelTempOrder?id=${id}`)) add('cancels');
      // The pending order in the body tells whether the earlier order is sent again or a new one
      // is made.
      if (String(address).endsWith('createOrder')) add(JSON.parse(String(init?.body)).temp_order_id === id ? 'reuses' : 'orders');
      return answering(address, init);
    });
    showMessage.mockImplementation(() => add('stops'));
    // Confirming the new order isn't noted, as its name is #1; "confirms" stands for the earlier
    // order, #7.
    opened.mockImplementation((_route, { orderTitle }) => void (orderTitle === '#7' && add('confirms')));
    const { press } = await openCheckout(params);
    // Two patient presses are needed: some cases stop at the first and ask at the second. The last
    // press then shows what happens once she decides to order.
    await press();
    await press();
    isPatient = false;
    await press();
    return [...story, ...((await isKept()) ? ['keeps'] : [])].join(', ');
  }

  let close = () => {};
  // `close` ends what a test has kept open, even if that test failed halfway. `mockReset` is
  // needed because `storyOf` gives `showMessage` an implementation. The guests' journal is the
  // same for all tests, so its entry has to go by hand.
  afterEach(async () => {
    close();
    close = () => {};
    showMessage.mockReset();
    await removeEntry(GUEST, { id });
  });

  // Each row has the entry, the shop's record before and after a call-off, and two stories: for
  // the same pieces and for others. Take "may still be paid": the same pieces would be bought
  // twice, so the third press calls the old payment off, finds it cancelled and orders. Other
  // pieces can be ordered beside it, so nothing is called off and the entry stays. Wherever the
  // outcome of a call-off is unknown, the story ends in "stops" without an order.
  const CASES: [string, Earlier, Answer[], ifSame: string, ifOthers: string][] = [
    ['is placed', {}, [PLACED], 'confirms', 'tells, orders'],
    ['failed', {}, [OVER], 'orders', 'orders, keeps'],
    ['may still be paid', {}, [OPEN, OVER], 'asks, cancels, orders', 'asks, orders, keeps'],
    ['is paid while it is called off', {}, [OPEN, PLACED], 'asks, cancels, confirms', 'asks, orders, keeps'],
    ['is paid and being made when it is called off', {}, [OPEN, PAID], 'asks, cancels, asks, orders, keeps', 'asks, orders, keeps'],
    ['can’t be called off now', {}, [OPEN, NO_ANSWER], 'asks, cancels, stops, keeps', 'asks, orders, keeps'],
    ['the shop no longer knows when it is called off', {}, [OPEN, NO_RECORD], 'asks, cancels, stops, keeps', 'asks, orders, keeps'],
    ['was left at the gateway', { isGivenUp: true }, [OPEN, OVER], 'cancels, orders', 'cancels, orders'],
    [
      'was left at the gateway, and is paid while it is called off',
      { isGivenUp: true },
      [OPEN, PLACED],
      'cancels, confirms',
      'cancels, tells, orders',
    ],
    ['was left at the gateway, but is paid and being made', { isGivenUp: true }, [PAID], 'asks, orders, keeps', 'asks, orders, keeps'],
    ['is paid and being made', {}, [PAID], 'asks, orders, keeps', 'asks, orders, keeps'],
    ['is being paid in another tab', { isElsewhere: true }, [OPEN, OVER], 'asks, cancels, orders, keeps', 'asks, orders, keeps'],
    ['another tab is finishing', { isElsewhere: true }, [PLACED], 'asks, orders, keeps', 'asks, orders, keeps'],
    ['the shop doesn’t know', {}, [NO_RECORD], 'asks, cancels, orders', 'asks, orders, keeps'],
    ['the shop only fails to look up', {}, [ERROR], 'stops, asks, cancels, orders, keeps', 'stops, asks, orders, keeps'],
    ['can’t be looked up now', {}, [NO_ANSWER], 'stops, keeps', 'stops, keeps'],
    ['can’t be looked up among too many requests', {}, [TOO_MANY], 'stops, keeps', 'stops, keeps'],
    ['a guest paid for before the app was restarted', GUESTS, [NO_RECORD], 'asks, orders', 'asks, orders, keeps'],
    ['with cash on delivery is placed', CASH, [PLACED], 'confirms', 'tells, orders'],
    ['with cash on delivery wasn’t placed so far', CASH, [UNPLACED], 'reuses', 'orders, keeps'],
    ['with cash on delivery another tab is placing', { ...CASH, isElsewhere: true }, [UNPLACED], 'asks, orders, keeps', 'asks, orders, keeps'],
    ['with cash on delivery can’t be told from an older one', { cash: {} }, [UNPLACED], 'asks, reuses', 'asks, orders, keeps'],
    ['with cash on delivery never had a pending order', { cash: { newestBefore: null, pendingId: null } }, [], 'asks, orders', 'asks, orders, keeps'],
    ['with cash on delivery the shop only fails to look up', CASH, [ERROR], 'stops, asks, orders', 'stops, asks, orders, keeps'],
    ['with cash on delivery can’t be looked up now', CASH, [NO_ANSWER], 'stops, keeps', 'stops, keeps'],
    [
      'with cash on delivery a guest placed before the app was restarted',
      { ...CASH, ...GUESTS },
      [UNPLACED],
      'asks, cancels, orders',
      'asks, orders, keeps',
    ],
  ];

  test.each(
    CASES.flatMap(([what, earlier, records, ifSame, ifOthers]) => [
      [what, 'the same', SAME, earlier, records, ifSame] as const,
      [what, 'other pieces', OTHERS, earlier, records, ifOthers] as const,
    ]),
  )('that %s, if she now orders %s', async (_what, _now, variantIds, earlier, [record, after], story) => {
    recordIs(record, after);
    // A cash order is also searched for in the list of her orders. The list is empty here, so it
    // can't decide a case, and without a connection it fails like the record does.
    shop.instead['apps/orders/fetchOrders'] = () => sent(record === NO_ANSWER ? record : { data: [] });
    await note(variantIds, earlier);
    const happened = await withReservations(async (reserve) => {
      // Holds the entry's id for the whole story, as a tab that is busy with that order would.
      if (earlier.isElsewhere) await reserve(id);
      return storyOf();
    });
    expect(happened).toBe(story);
  });

  // These statuses don't tell whether the payment was called off. Ordering again could make her
  // pay twice, so the press has to stop and the entry has to stay.
  test.each([408, 429, 502])('that may still be paid isn’t replaced if the shop answers %d to calling it off', async (status) => {
    recordIs(OPEN);
    shop.instead[`${ORDERS}cancelTempOrder`] = () => ({ status });
    await note(SAME);
    expect(await storyOf()).toBe('asks, cancels, stops, keeps');
  });

  /** Orders the pendant, and leaves the checkout without a result. */
  async function orderPendant(option: string, bill: Partial<BillData> = {}) {
    jest.spyOn(gatewayStandIn, 'isAvailable').mockResolvedValue(true);
    jest.spyOn(gatewayStandIn, 'checkout').mockResolvedValue(true);
    shop.instead[`${ORDERS}generateRazorpayToken`] = () => ({ data: { temp_order_id: id, id: 'order_1', api_key: 'key' } });
    shop.instead[`${ORDERS}createTempOrder`] = () => ({ data: { id } });
    shop.instead[`${ORDERS}createOrder`] = () => ({ status: 504 });
    const data = { ...ORDER, cartItems: ORDER.cartItems.slice(1), enabledGateways: {}, billData: { ...ORDER.billData, ...bill } };
    await (await openCheckout({ data }, option)).press();
    showMessage.mockReset();
    shop.instead[`${ORDERS}createTempOrder`] = () => ({ data: { id: 'P1' } });
    shop.instead[`${ORDERS}createOrder`] = () => ({ data: { name: '#1' } });
  }

  // Clears the balances that `ORDER` uses itself, so a case tests just the one that it sets.
  const NO_BALANCES = { usedPromoBalance: 0, usedWalletAmount: 0, giftCardAmount: 0 };

  // She has 450 coins and 1000 in cash. 340 + 110 = 450 coins are enough for both orders, so they
  // can stand side by side. 340 + 450 = 790 coins or 500 + 500.5 = 1000.5 in cash are too much, so
  // the open payment has to be called off first. Two orders with gift cards count as too much at
  // any amount. An unplaced cash order isn't called off for the coins.
  test.each<[string, string, Partial<BillData>, Partial<BillData>, string]>([
    ['her coins pay for both', 'razorpay_wallets:x', { usedPromoBalance: 340 }, { usedPromoBalance: 110 }, 'asks, orders, keeps'],
    ['her coins can’t pay for both', 'razorpay_wallets:x', { usedPromoBalance: 340 }, { usedPromoBalance: 450 }, 'asks, cancels, orders'],
    ['her cash can’t pay for both', 'razorpay_wallets:x', { usedWalletAmount: 500 }, { usedWalletAmount: 500.5 }, 'asks, cancels, orders'],
    ['both use gift cards', 'razorpay_wallets:x', { giftCardAmount: 1 }, { giftCardAmount: 1 }, 'asks, cancels, orders'],
    ['the first has no money to lose', 'cod', { usedPromoBalance: 340 }, { usedPromoBalance: 450 }, 'orders, keeps'],
  ])('beside one of other pieces, where %s', async (_what, option, earlierBill, bill, story) => {
    store.dispatch(setUserProfileAction({ id: shopper, promotional_wallet_balance: 450, primary_wallet_balance: 1000 }));
    recordIs(option === 'cod' ? UNPLACED : OPEN, OVER);
    shop.instead['apps/orders/fetchOrders'] = () => ({ data: [] });
    await orderPendant(option, { ...NO_BALANCES, ...earlierBill });
    const data = { ...ORDER, cartItems: ORDER.cartItems.slice(0, 1), billData: { ...ORDER.billData, ...NO_BALANCES, ...bill } };
    expect(await storyOf({ data })).toBe(story);
  });

  // What the shop reports after the earlier order: of 450 coins, 340 are gone.
  const LEFT = { success: true, data: { promotional_wallet_balance: 110 } };

  // The numbers are the coins in her profile and those that the new order uses. For a placed order
  // the 340 aren't added again, as they have left her balance: 110 of 110 is enough, 450 of 110
  // isn't. Then the new order isn't sent, and the earlier one is confirmed. The profile may still
  // say 450, so without the shop's answer it isn't relied on. A failed order took nothing, and 450
  // of 450 is enough.
  test.each<[string, Answer, number, Answer, number, string]>([
    ['is placed, and the coins that it has left pay for the new one', PLACED, 110, LEFT, 110, 'tells, orders'],
    ['is placed, and has taken the coins for the new one', PLACED, 450, LEFT, 450, 'tells, confirms'],
    ['is placed, while the shop doesn’t say which coins it has left', PLACED, 450, NO_ANSWER, 450, 'tells, confirms'],
    ['has failed, and takes no coins', OVER, 450, LEFT, 450, 'orders, keeps'],
  ])('of other pieces that %s', async (_what, record, promotional_wallet_balance, balances, usedPromoBalance, story) => {
    recordIs(OPEN);
    await orderPendant('razorpay_wallets:x', { ...NO_BALANCES, usedPromoBalance: 340 });
    recordIs(record);
    store.dispatch(setUserProfileAction({ id: shopper, promotional_wallet_balance }));
    shop.instead['apps/users/fetchSecondaryProfile'] = () => sent(balances);
    // Just the rings, while the earlier order has the pendant. With a shared piece the story would
    // depend on the pieces and not on the balances.
    const data = { ...ORDER, cartItems: ORDER.cartItems.slice(0, 1), billData: { ...ORDER.billData, ...NO_BALANCES, usedPromoBalance } };
    expect(await storyOf({ data })).toBe(story);
  });

  test('whose payment fails after all is announced as failed, unless she closed the gateway’s page', async () => {
    const alert = answerWith('OK');
    let reads = 0;
    // Eight reads find the payment open and the later ones find it cancelled, so the failure shows
    // up late, after it looked undecided.
    shop.instead[`${ORDERS}tempOrder`] = () => (++reads > 8 ? OVER : OPEN);
    await orderPendant('razorpay_wallets:x');
    await note(SAME, { isGivenUp: true });
    await Promise.all([finishOrders(), jest.runAllTimersAsync()]);
    expect(alert.mock.calls.map(([, message]) => message)).toEqual([expect.stringMatching(/payment of ₹6,476, so its order wasn’t placed/)]);
    expect(await isKept()).toBe(false);
  });

  // Each row has the pieces of the earlier order, what the shop finally says of it, and the titles
  // of the messages. A failure matters to her just if a piece is missing from the new order: 77
  // is, so she is told. A placed order is announced in any case, as she then has both. The entry
  // is gone afterwards in each row.
  test.each<[string, string[], Answer, string[]]>([
    ['isn’t announced as failed, as she has her new order', SAME, OVER, []],
    ['is announced as failed if one of its pieces isn’t in the new order', ['9001', '77'], OVER, ['Order not placed']],
    ['is announced if it is placed all the same', SAME, PLACED, ['Order placed']],
  ])('that she replaced while the shop failed to look it up %s', async (_what, variantIds, record, told) => {
    recordIs(ERROR);
    await note(variantIds);
    await storyOf();
    recordIs(record);
    // The spy from `storyOf` is still in place and is reused here, so its earlier calls have to be
    // cleared before counting.
    const alert = answerWith('OK').mockClear();
    await Promise.all([finishOrders(), jest.runAllTimersAsync()]);
    expect([alert.mock.calls.map(([title]) => title), await isKept()]).toEqual([told, false]);
  });

  // The new order has 9001 but not 77. If the entry were dropped now, nobody would tell her that
  // 77 isn't coming.
  test('that failed is still to be announced after she has ordered only some of its pieces again', async () => {
    recordIs(OVER);
    await note(['9001', '77']);
    expect(await storyOf()).toBe('orders, keeps');
  });

  // The stored payload holds a gift card's PIN. The page gets the payload without its gift card
  // details, so the PIN doesn't travel along with the navigation.
  test.each([
    ['with what the shop has stored of it, but without its PINs', { order_data: { ...PAYLOAD, giftCardDetails: [{ pin: '4711' }] } }, PAYLOAD],
    ['as it is when the shop has stored nothing of it', {}, undefined],
  ])('that is placed meanwhile opens from its message %s', async (_how, stored, order_data) => {
    const push = jest.spyOn(go, 'push').mockImplementation();
    shop.instead['v2/admin/orderByName'] = () => ({ data: { id: 70, name: '#7' } });
    recordIs({ data: { ...PLACED.data, ...stored } });
    await note(SAME);
    answerWith('View order');
    await Promise.all([finishOrders(), jest.runAllTimersAsync()]);
    expect(push.mock.calls).toEqual([['OrderDetails', { data: { id: 70, name: '#7', order_data } }]]);
  });

  // The change happens inside the lookup, before its answer arrives. The background therefore has
  // to check again after waiting. If it doesn't announce the order, it must also leave the entry,
  // or nobody would learn of it later.
  test.each<[string, () => unknown]>([
    ['a checkout opens, which looks it up itself', () => (close = keepForCheckout())],
    ['another shopper signs in', () => updateToken('hers')],
  ])('that the background is looking up isn’t announced if meanwhile %s', async (_what, happen) => {
    const alert = answerWith('OK');
    await note(SAME);
    shop.instead[`${ORDERS}tempOrder`] = async () => (await happen(), PLACED);
    await Promise.all([finishOrders(), jest.runAllTimersAsync()]);
    expect([alert.mock.calls, await isKept()]).toEqual([[], true]);
  });

  // There are two entries: one with other pieces, and P00 with the same ones. During the first
  // lookup P00 is removed, as a tab does that has confirmed it. One message is right, for the
  // other entry; confirming #7 from the outdated list would show P00 a second time.
  test.each<[string, () => Promise<unknown>]>([
    ['at a press', async () => (await openCheckout()).press()],
    ['in the background', () => Promise.all([finishOrders(), jest.runAllTimersAsync()])],
  ])('that another tab has confirmed meanwhile isn’t confirmed again %s', async (_when, look) => {
    const alert = answerWith('OK');
    await note(OTHERS);
    await writeEntry(payerNow(), { id: 'P00', key: 'order', since: Date.now(), thing: { variantIds: SAME, lines: [] } });
    shop.instead[`${ORDERS}tempOrder`] = () => removeEntry(payerNow(), { id: 'P00' }).then(() => PLACED);
    await look();
    expect([alert.mock.calls.length, opened.mock.calls.filter(([, params]) => params.orderTitle === '#7')]).toEqual([1, []]);
  });

  test('that the background is just looking up isn’t taken for one of another tab', async () => {
    recordIs(UNPLACED);
    shop.instead['apps/orders/fetchOrders'] = () => ({ data: [] });
    await note(SAME, CASH);
    const { press } = await openCheckout();
    const alert = answerWith('Wait');
    // Deliberately not awaited, so the background holds the entry while she presses. The press
    // must see that this very tab holds it: no question, and the pending order is used again.
    finishOrders();
    await press();
    expect([alert.mock.calls, sentOrders().map((order) => order.temp_order_id)]).toEqual([[], [id]]);
  });

  // The address line of an order leaves out the country, so the two addresses read the same and
  // the cost is the one difference. The earlier total includes the surcharge for shipping abroad,
  // while the new one goes to India. Without the surcharge in the journal, the message would lack
  // its last line.
  test('to an address abroad is compared with what she paid for it there', async () => {
    const abroad = { ...ADDRESS, country: 'United Kingdom' };
    shop.instead['apps/users/getMyAddresses'] = () => ({ data: [abroad] });
    recordIs(OPEN);
    await orderPendant('razorpay_wallets:x');
    recordIs(PLACED);
    const { delivery, press } = await openCheckout({ data: { ...ORDER, cartItems: ORDER.cartItems.slice(1) } });
    delivery.drafts.shipping.setAddress({ ...abroad, country: 'India' });
    const alert = answerWith('OK');
    await press();
    expect(alert.mock.calls.map(([, message]) => message)).toEqual([expect.stringMatching(/ordered now\.\nIt costs ₹7,977\.$/)]);
  });

  // The record says that the order wasn't placed, but the list that could confirm it fails. The
  // first press stops, the next one asks, and the last orders. An error that lasts must not lock
  // her out for good.
  test('with cash on delivery doesn’t prevent a new one while the shop fails to list her orders', async () => {
    recordIs(UNPLACED);
    shop.instead['apps/orders/fetchOrders'] = () => ERROR;
    await note(SAME, CASH);
    expect(await storyOf()).toBe('stops, asks, orders');
  });

  // The other tab acts while this one waits for its pending order, so a check at the start of the
  // press can't see it. In the first case they share 9002, in the second the rings have left the
  // cart. One shared or missing piece is enough to hold up the whole order.
  test.each([
    ['begins', () => note(['9002', '77']), 'in another tab'],
    ['has placed', () => keepCart(ORDER.cartItems.slice(1)), 'in your cart any more'],
  ])('of some of the same pieces that another tab %s meanwhile is the only one', async (_what, happen, message) => {
    shop.instead[`${ORDERS}createTempOrder`] = () => happen().then(() => ({ data: { id: 'P1' } }));
    await (await openCheckout()).press();
    expect([sentOrders(), showMessage.mock.calls]).toEqual([[], [[expect.stringContaining(message)]]]);
  });

  test('of the same pieces that another tab begins at the same moment is the only one', async () => {
    const waiting: ((answer: object) => void)[] = [];
    shop.instead[`${ORDERS}createTempOrder`] = () =>
      new Promise<object>((answer) => {
        // `push` returns the new length, so both answers are held back until the second tab has
        // asked too. Then both tabs note their orders at nearly the same time. Each writes before
        // it looks, so both see both entries, and exactly one goes on.
        if (waiting.push(answer) === 2) waiting.forEach((send, at) => send({ data: { id: `P${at}` } }));
      });
    const tabs = [await openCheckout(), await openCheckout()];
    await Promise.all(tabs.map(({ press }) => press()));
    expect([sentOrders().length, showMessage.mock.calls]).toEqual([1, [[expect.stringContaining('in another tab')]]]);
  });

  test('of the same pieces that another tab finishes while this one looks for it is the only one', async () => {
    shop.instead[`${ORDERS}createTempOrder`] = () => note(SAME).then(() => ({ data: { id: 'P1' } }));
    const journal = paymentJournalKey(payerNow());
    // Taken before the spy is set, so that the replacement can read without calling itself.
    const { read } = keyValue;
    // Once this tab has noted its own order, the other one finishes right after whatever this one reads first.
    jest.spyOn(keyValue, 'read').mockImplementation(async (key) => {
      // Reads first and changes the storage afterwards, so the caller gets the state from before
      // the other tab finished. Code that looked at the cart first would see it full and then find
      // a journal without the other order, and would order twice. Reading the journal before the
      // cart finds the other order in one of them.
      const text = await read(key);
      const entries: { id: string }[] = JSON.parse((await read(journal)) ?? '[]');
      if (entries.some((entry) => entry.id === 'P1')) {
        await keyValue.set(journal, JSON.stringify(entries.filter((entry) => entry.id !== id)));
        await keepCart([]);
      }
      return text;
    });
    await (await openCheckout()).press();
    expect([sentOrders(), showMessage.mock.calls.length]).toEqual([[], 1]);
  });

  // The other tab's entry appears while the stored content of the old pending order is updated.
  // The press gives way to that tab, but the entry it wanted to reuse has to stay, as its order
  // could still turn out to be placed.
  test('whose pending order was to be used again stays known if another tab begins to order its pieces meanwhile', async () => {
    recordIs(UNPLACED);
    shop.instead['apps/orders/fetchOrders'] = () => ({ data: [] });
    await note(SAME, CASH);
    const elsewhere = { id: 'P1', key: 'order', since: Date.now(), thing: { variantIds: SAME, lines: [] } };
    shop.instead[`${ORDERS}updateTempOrderContent`] = () => writeEntry(payerNow(), elsewhere).then(() => ({}));
    await (await openCheckout()).press();
    expect([sentOrders(), showMessage.mock.calls, await isKept()]).toEqual([[], [[expect.stringContaining('in another tab')]], true]);
  });

  // By the time the other tab's entry is seen, the payment has already been created at the
  // gateway. Just stopping would leave it open to be paid, so it is called off, once.
  test('that another tab begins while she is about to pay leaves no open payment behind', async () => {
    shop.instead[`${ORDERS}generateRazorpayToken`] = () => note(SAME).then(() => ({ data: { temp_order_id: 'P1', id: 'order_1', api_key: 'key' } }));
    await (await openCheckout({ data: { ...ORDER, enabledGateways: {} } }, 'razorpay_wallets:x')).press();
    expect([showMessage.mock.calls, shop.countRequests('cancelTempOrder')]).toEqual([[[expect.stringContaining('in another tab')]], 1]);
  });

  test('whose gateway she closes before it is paid is called off before the next one, without a question', async () => {
    jest.spyOn(windows, 'showAtRoot').mockImplementation((page) => {
      // Closes the page by a timer, not at once: `showAtRoot` has to return its function first, as
      // it does when a person closes the window.
      setTimeout((page as ReactElement<{ onClose: () => void }>).props.onClose);
      return () => undefined;
    });
    shop.instead[`${ORDERS}generateSimplToken`] = () => ({ data: { temp_order_id: id, redirection_url: 'https://simpl' } });
    recordIs(OPEN, OVER);
    await (await openCheckout(undefined, 'simpl_paylater')).press();
    // No "asks" at the front: by closing the page she has given up that payment herself. It still
    // has to be called off before the new order, because the shop's record is open.
    expect(await storyOf()).toBe('cancels, orders');
  });

  test('isn’t announced while its own checkout still waits for the answer', async () => {
    const alert = answerWith('OK');
    recordIs(PLACED);
    // The background runs while the answer of this very order is on its way, and finds it placed.
    // Announcing it would tell her of the same order twice, by a message and by the confirmation
    // page.
    shop.instead[`${ORDERS}createOrder`] = () => finishOrders().then(() => ({ data: { name: '#7' } }));
    await (await openCheckout()).press();
    expect([alert.mock.calls, opened.mock.calls.length]).toEqual([[], 1]);
  });

  test('that has been placed meanwhile is announced, and the new one is sent once the shopper has closed the message', async () => {
    recordIs(PLACED);
    await note(OTHERS);
    const alert = jest.spyOn(Alert, 'alert').mockImplementation();
    // Not awaited, as the press can't finish while the message is open. Here no button is pressed
    // by itself, which shows that the order waits for her: nothing is sent before and one order
    // after.
    const pressed = (await openCheckout()).press();
    await jest.runAllTimersAsync();
    expect([alert.mock.calls[0]?.[1], sentOrders().length]).toEqual(['Your order #7 has been placed.', 0]);
    alert.mock.calls[0][2]?.[0].onPress?.();
    await pressed;
    await jest.runAllTimersAsync();
    expect(sentOrders()).toHaveLength(1);
  });
});

// Whichever preparation fails, the cash order must not go out: without a pending order or the list
// of last orders, a lost answer couldn't be cleared up later. The second press, with the
// connection back, shows that the failure left nothing blocked.
test.each([
  ['any request', ''],
  ['the request for a pending order', 'createTempOrder'],
  ['the request for the last orders', 'fetchOrders'],
])('a cash order isn’t sent before the next press when the backend doesn’t answer %s', async (_what, request) => {
  const { press } = await openCheckout();
  const answering = jest.mocked(fetch).getMockImplementation()!;
  jest
    .mocked(fetch)
    .mockImplementation((address, init) =>
      String(address).includes(request) ? Promise.reject(new TypeError('Network request failed')) : answering(address, init),
    );
  await press();
  expect([showMessage.mock.calls.length, sentOrders().length]).toEqual([1, 0]);
  jest.mocked(fetch).mockImplementation(answering);
  await press();
  expect(sentOrders()).toMatchObject([{ temp_order_id: 'P1' }]);
});

// Each row has the stored cart, whether it is a "Buy Now", and how many orders go out. One missing
// line holds up the whole order, and extra lines don't matter. A "Buy Now" was never in the cart,
// so the cart says nothing about it.
test.each<[string, CartItem[], boolean, number]>([
  ['were all ordered in another tab are not ordered again', [], false, 0],
  ['were partly ordered in another tab are not ordered again', ORDER.cartItems.slice(1), false, 0],
  ['are in the cart beside others are ordered', [...ORDER.cartItems, { id: 3, line_id: 'other', quantity: 1 }], false, 1],
  ['never were in the cart are ordered', [], true, 1],
])('pieces that %s', async (_, cart, isBuyNow, orders) => {
  const { press } = await openCheckout({ data: { ...ORDER, isBuyNow } });
  // Changed after the checkout has opened, as another tab would do it; the checkout still has the
  // old lines.
  await keepCart(cart);
  await press();
  // Either an order is sent or a message is shown, never both or neither.
  expect([sentOrders().length, showMessage.mock.calls.length]).toEqual([orders, 1 - orders]);
});

describe('an order that another tab places', () => {
  const BUY_NOW = { data: { ...ORDER, isBuyNow: true } };
  const told = (...names: string[]) =>
    names.map((name) => `Your order ${name} has been placed. `).join('') + 'If you want this one too, press again.';

  test.each<[string, boolean, number[]]>([
    ['a "Buy Now" once, and she is told', true, [0, 1]],
    ['nothing from the cart, whose lines would be gone', false, [1, 1]],
  ])('while the checkout is open holds up %s', async (_what, isBuyNow, orders) => {
    // #5 was placed before this checkout opened, so it isn't mentioned. #6 and #7 come while it is
    // open, and one message names them together. For a "Buy Now" the first press just tells, which
    // gives 0 orders, and the second orders, which gives 1. An order from the cart goes out at the
    // first press, as its lines are still there.
    placedElsewhere.push('#5');
    const { press } = await openCheckout({ data: { ...ORDER, isBuyNow } });
    placedElsewhere.push('#6', '#7');
    const alert = answerWith('OK');
    const sent: number[] = [];
    for (let presses = 0; presses < 2; presses++) {
      await press();
      sent.push(sentOrders().length);
    }
    expect(sent).toEqual(orders);
    expect(alert.mock.calls.map(([, message]) => message)).toEqual(isBuyNow ? [told('#6', '#7')] : []);
  });

  // The second tap comes while the message of the first is still open. If it counted as the "press
  // again" that the message asks for, she would order without having read it.
  test('isn’t ordered a second time by the second tap of a double tap', async () => {
    const { press } = await openCheckout(BUY_NOW);
    placedElsewhere.push('#6');
    const alert = jest.spyOn(Alert, 'alert').mockImplementation();
    const first = press();
    await jest.runAllTimersAsync();
    await press();
    alert.mock.calls[0][2]?.[0].onPress?.();
    await first;
    expect(sentOrders()).toEqual([]);
  });

  test('while this one prepares the same is noticed before anything is sent', async () => {
    const { press } = await openCheckout(BUY_NOW);
    // The other order appears after the check at the start of the press. So the list has to be
    // looked at once more right before sending.
    shop.instead[`${ORDERS}createTempOrder`] = () => (placedElsewhere.push('#6'), { data: { id: 'P1' } });
    const alert = answerWith('OK');
    await press();
    expect([sentOrders(), alert.mock.calls.map(([, message]) => message)]).toEqual([[], [told('#6')]]);
  });

  // She chose to wait, then the other tab finished: its entry is gone and #6 is in the list before
  // the next checkout opens. Normally such a name counts as old, but she was waiting for this one,
  // so she has to hear of it even in a new checkout, and for the cart too.
  test.each([
    ['"Buy Now"', BUY_NOW],
    ['order from the cart', { data: ORDER }],
  ])('and for which she waits is told before her next %s, also if she has left the checkout', async (_what, params) => {
    const id = 'P-elsewhere';
    const elsewhere = { id, key: 'order', since: Date.now(), thing: { variantIds: ['9001'], lines: [] } };
    await writeEntry(payerNow(), elsewhere);
    shop.instead[`${ORDERS}tempOrder`] = () => ({ data: { payment_status: 'pending', order_name: '' } });
    answerWith('Wait');
    await (await openCheckout(params)).press();
    await removeEntry(payerNow(), elsewhere);
    placedElsewhere.push('#6');
    const alert = answerWith('OK').mockClear();
    await (await openCheckout(params)).press();
    expect([sentOrders(), alert.mock.calls.map(([, message]) => message)]).toEqual([[], [told('#6')]]);
  });
});

// The request for the token is refused, so the payment ends right there and just its body is
// checked. Both amounts are in rupees with two decimals, and the one in cents is 6476 × 100 =
// 647600.
test('while the shop’s switch for Cashfree is on, a UPI app’s payment is requested in rupees too', async () => {
  shop.instead[`${ORDERS}generatePhonepayToken`] = () => ({ success: false });
  await (await openCheckout({ data: { ...ORDER, enabledGateways: { cashfree: true } } }, 'upi:gpay')).press();
  const [body] = jest.mocked(fetch).mock.calls.flatMap(([address, init]) => (String(address).endsWith('PhonepayToken') ? [String(init?.body)] : []));
  expect(JSON.parse(body)).toMatchObject({ amount: '6476.00', order_amount: '6476.00', amount_in_cents: 647600 });
});

// With a total of 0 there is nothing to collect at the door, so the ban on cash doesn't apply, and
// the payload says "paid", not "pending".
test('an order with nothing to pay is placed although cash on delivery isn’t allowed', async () => {
  const data = { ...ORDER, disableCod: true, billData: { ...ORDER.billData, totalAmount: 0 } };
  await (await openCheckout({ data, isLoyalty: true })).press();
  expect(sentOrders()).toMatchObject([{ financial_status: 'paid' }]);
});

test('neither a guest’s order nor leaving her checkout changes the login and the profile of who signed in in another tab meanwhile', async () => {
  await updateToken('');
  const hers = JSON.stringify({ id: 'hers' });
  shop.instead['v2/users/newAddress'] = () => ({ data: ADDRESS });
  shop.instead['apps/users/fetchProfile'] = () => ({ data: { id: 9 } });
  shop.instead['apps/users/fbLogin'] = async () => {
    // The other login is stored while the guest's own login request is still on its way. When the
    // guest's answer comes, it must not overwrite the stored token or profile, and leaving the
    // checkout must not delete them.
    await Promise.all([tokenStore.write('hers'), keyValue.set(KEYS.user_profile, hers)]);
    return { data: { token: 'guest', userProfile: { id: 9 } } };
  };
  const { delivery, press } = await openCheckout();
  delivery.drafts.shipping.setAddress({ ...ADDRESS, id: undefined, full_name: 'Asha Rao', email: 'asha@example.com' });
  await press();
  expect(opened.mock.calls).toMatchObject([['OrderConfirm', { orderTitle: '#1' }]]);
  await endGuestCheckout();
  expect([await tokenStore.read(), await keyValue.get(KEYS.user_profile)]).toEqual(['hers', hers]);
});

describe('an address whose number and pincode the shop writes in its own way', () => {
  // An address without an id has yet to be saved at the shop, which answers with `WRITTEN`: the
  // same address with a country code before the number and a space in the pincode.
  const TYPED = { ...ADDRESS, id: undefined, full_name: 'Asha Rao', email: 'asha@example.com' };
  const WRITTEN = { ...ADDRESS, phone: '+919876543210', zipcode: '560 001' };
  beforeEach(() => (shop.instead['v2/users/newAddress'] = () => ({ data: WRITTEN })));

  // After the refusal the form is compared with what the shop saved. If the spelling of the number
  // or pincode counted, the address would look changed and be saved again. One request for two
  // orders, both to 55, shows that it isn't.
  test('doesn’t keep a guest from trying again when her order was refused', async () => {
    await updateToken('');
    shop.instead['apps/users/fbLogin'] = () => ({ data: { token: 'guest', userProfile: { id: 9 } } });
    shop.instead[`${ORDERS}createOrder`] = () => ({ success: false });
    const { delivery, press } = await openCheckout();
    delivery.drafts.shipping.setAddress(TYPED);
    await press();
    shop.instead[`${ORDERS}createOrder`] = () => ({ data: { name: '#1' } });
    await press();
    expect(opened.mock.calls).toMatchObject([['OrderConfirm', { orderTitle: '#1' }]]);
    expect([shop.countRequests('newAddress'), sentOrders().map(({ shipping_address }) => shipping_address.id)]).toEqual([1, [55, 55]]);
  });

  // The journal was written at the first visit, and the second visit gets the address from the
  // shop's list in the shop's spelling. If the spelling differed in the comparison, she would be
  // told that her order goes elsewhere, to her own address.
  test('is no other address when her order is found to be placed at the next visit', async () => {
    const addressesAre = (...data: object[]) => (shop.instead['apps/users/getMyAddresses'] = () => ({ data }));
    addressesAre();
    shop.instead[`${ORDERS}createOrder`] = shop.instead[`${ORDERS}tempOrder`] = () => ({ status: 504 });
    const { delivery, press } = await openCheckout();
    delivery.drafts.shipping.setAddress(TYPED);
    await press();
    addressesAre(WRITTEN);
    shop.instead[`${ORDERS}tempOrder`] = () => ({ data: { order_name: '#7' } });
    const alert = answerWith('OK');
    await (await openCheckout()).press();
    expect(opened.mock.calls).toMatchObject([['OrderConfirm', { orderTitle: '#7' }]]);
    expect(alert).not.toHaveBeenCalled();
  });
});

describe('the address of the last order', () => {
  // This answer has the pincode under another name than the saved addresses do, so the two have to
  // be matched in spite of that.
  const lastAddress = () => ({ data: { ...OLDER, zipcode: undefined, pincode: OLDER.zipcode } });
  const onRequest = (respond: () => object) => (shop.instead['apps/orders/lastOrdersAddress'] = respond);

  const NEW = { ...ADDRESS, id: 56, address1: '7 Lotus Court' };
  const has = (...saved: object[]) => (shop.instead['apps/users/getMyAddresses'] = () => ({ data: saved }));
  // The answer is made when the time is up, not when the request comes, so it shows the shop's
  // state at that later moment.
  const after = (ms: number, answer: () => object) => () => new Promise<object>((resolve) => setTimeout(() => resolve(answer()), ms));
  // The counter is shared by the requests: with 3, the first three fail and the fourth gets the
  // address.
  const afterFailures =
    (count: number, failure: () => object = () => ({ status: 502 })) =>
    () =>
      count-- > 0 ? failure() : lastAddress();
  const silence = () => new Promise<never>(() => {});

  /** Opens a checkout that has just sent its first requests. Tells what it shows, and where a press sends the order. */
  function open() {
    const delivery = createDelivery();
    const placement = createPlacement(delivery);
    const showErrors = jest.fn();
    delivery.typeEmail('asha@example.com');
    delivery.load();
    return {
      delivery,
      showErrors,
      shown: () => delivery.get().shipping.id,
      async press() {
        const attempt: Attempt = { params: { data: ORDER }, details: { option: 'cod', upiId: null, cardInfo: NO_CARD }, showMessage, showErrors };
        await Promise.all([placement.onCheckout(attempt), jest.runAllTimersAsync()]);
        return sentOrders().map(({ shipping_address }) => shipping_address.id);
      },
    };
  }

  beforeEach(() => saveAddresss([OLDER, ADDRESS]));

  // 54 is the address of the last order, 55 the one chosen without it. An answer after 1200 ms is
  // waited for, one after 6000 ms is beyond the limit of five seconds.
  test.each([
    ['is the first one shown, however late the answer', after(1200, lastAddress), 54],
    ['is the first one shown, although the shop’s first answers are broken', afterFailures(3), 54],
    ['is the first one shown, although the first request is never answered', afterFailures(1, silence), 54],
    ['is no longer waited for after five seconds, and changes nothing when it comes', after(6000, lastAddress), 55],
  ])('%s', async (_what, answer, expected) => {
    onRequest(answer);
    const { shown, press } = open();
    const seen = new Set<unknown>();
    // Looks every 100 ms for 8 seconds, so the answer at 6000 ms falls within that time. The set
    // must hold nothing but "no address yet" and the final one: showing 55 first and then
    // switching to 54 would be found here.
    for (let passed = 0; passed < 8000; passed += 100) {
      await jest.advanceTimersByTimeAsync(100);
      seen.add(shown());
    }
    expect([...seen]).toEqual([undefined, expected]);
    expect(await press()).toEqual([expected]);
  });

  test('isn’t waited for when the shop knows none, as before her first order', async () => {
    onRequest(() => ({ success: false }));
    const { shown } = open();
    await jest.advanceTimersByTimeAsync(100);
    expect(shown()).toBe(55);
  });

  // At 1000 ms the answer, due at 1200 ms, is still missing. The press sends nothing and points to
  // the address, since she would otherwise order to one that she hasn't seen. That press runs the
  // timers, so by the second one 54 is shown and used.
  test('isn’t ordered to before it is shown: pressing leads to the address', async () => {
    onRequest(after(1200, lastAddress));
    const { press, showErrors } = open();
    await jest.advanceTimersByTimeAsync(1000);
    expect([await press(), showErrors.mock.calls]).toEqual([[], [['shipping']]]);
    expect(await press()).toEqual([54]);
  });

  // The list of addresses takes 9000 ms, and she chooses at 6000 ms, so the late list finds a
  // choice already made. Afterwards the list has a newer address, 57. Neither may replace what is
  // shown, not even if she left the first choice as it was.
  test.each<[string, (checkout: ReturnType<typeof open>) => void, unknown]>([
    ['another one that she has chosen', ({ delivery }) => delivery.drafts.shipping.setAddress(ADDRESS), 55],
    ['one that she has added', ({ delivery }) => delivery.takeAdded('shipping', NEW), 56],
    ['the first choice', () => {}, 54],
  ])('%s stays while the list of an earlier request comes late, and when she comes back to a changed list', async (_what, choose, expected) => {
    onRequest(lastAddress);
    shop.instead['apps/users/getMyAddresses'] = after(9000, () => ({ data: [OLDER, ADDRESS] }));
    const checkout = open();
    await jest.advanceTimersByTimeAsync(6000);
    choose(checkout);
    await jest.runAllTimersAsync();
    expect(checkout.shown()).toBe(expected);
    has(OLDER, ADDRESS, NEW, { ...NEW, id: 57 });
    await Promise.all([checkout.delivery.load(), jest.runAllTimersAsync()]);
    expect(checkout.shown()).toBe(expected);
  });

  // The shop's list lacks 56 twice, and that means different things. Before it was ever listed,
  // the list is just behind, so 56 stays and is put in front. After it was listed once, its
  // absence means that it was deleted, so 55 takes its place.
  test('gives way to one that she has just added, although the shop’s list is a moment behind, until that is deleted', async () => {
    onRequest(lastAddress);
    const { delivery, shown, press } = open();
    const reload = () => Promise.all([delivery.load(), jest.runAllTimersAsync()]);
    await jest.runAllTimersAsync();
    delivery.takeAdded('shipping', NEW);
    await reload();
    expect([shown(), delivery.get().saved.map(({ id }) => id)]).toEqual([56, [56, 55, 54]]);
    has(OLDER, ADDRESS, NEW);
    await reload();
    has(OLDER, ADDRESS);
    await reload();
    expect(shown()).toBe(55);
    expect(await press()).toEqual([55]);
  });

  // The guest's address 56 was saved without a login. After she signs in, the account's own
  // addresses count, so 56 must not be kept as if it had just been added.
  test('gives way to one of the account when a guest signs in who has saved hers already', async () => {
    await updateToken('');
    const delivery = createDelivery();
    await Promise.all([delivery.load(), jest.runAllTimersAsync()]);
    await delivery.save('shipping', NEW, async () => NEW);
    await updateToken('token');
    await Promise.all([delivery.load(), jest.runAllTimersAsync()]);
    expect(delivery.get().shipping.id).toBe(55);
  });

  test('gives way to the newest one when it no longer exists, but not while an order to it is on its way', async () => {
    onRequest(lastAddress);
    const { delivery, shown, press } = open();
    await jest.runAllTimersAsync();
    has(ADDRESS);
    // The list has changed before the order is sent, as an earlier one is looked up first.
    await writeEntry(payerNow(), { id: 'P0', key: 'order', since: Date.now() });
    // The lookup of the earlier order takes 3 seconds, in which the list without 54 arrives. The
    // order still goes to 54, which she saw when she pressed, and the checkout changes to 55 for
    // later ones.
    shop.instead[`${ORDERS}tempOrder`] = after(3000, () => ({ data: { payment_status: 'failed' } }));
    delivery.load();
    expect(await press()).toEqual([54]);
    expect(shown()).toBe(55);
  });
});

// The first text is a complete address as well, so a field that took it once and then stayed would
// end in ".co". The profile's phone comes after hers and must not replace the typed one.
test('the e-mail field follows the address’s e-mail at every letter, and a profile that loads late replaces nothing that was typed', () => {
  const delivery = createDelivery();
  ['a@gmail.co', 'a@gmail.com'].forEach((email) => delivery.drafts.shipping.change({ email, phone: '9000000000' }));
  delivery.takeContact({ phone: '9876543210' });
  expect([emailOf(delivery.get(), null), delivery.get().shipping.phone]).toEqual(['a@gmail.com', '9000000000']);
});
