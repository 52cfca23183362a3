/*
 * Tests what payForReplating returns and how often it charges when payments end in different ways.
 * payPendingOrder is a mock, so each test decides how a payment ends, while the spies on OrderApi
 * and ReplatingApi decide what the shop answers afterwards. Pressing twice with the same claim
 * shows what the first press left behind for the second.
 */
import { OrderApi, ReplatingApi } from '@/api/orders';
import { store } from '@/store';
import { setUserProfileAction } from '@/store/actions';
import { payPendingOrder } from '../payments';
import { payForReplating } from './replatingPayment';

jest.mock('../payments', () => ({ payPendingOrder: jest.fn() }));

const pay = jest.mocked(payPendingOrder);
const answer = (success: boolean, data?: unknown) => ({ data: { success, data } }) as never;

/**
 * Raised once per pressFor, not per press: presses of one test share an order, while the same item
 * id 5 in another test belongs to a different order and so matches none of its payments.
 */
let orders = 0;

/** The press of an order of its own, whose payments all end so. */
function pressFor(status: 'paid' | 'failed' | 'undecided', lines = [{ order_item_id: 5, id: 1 }]) {
  pay.mockReset().mockImplementation(async ({ onStarted }) => {
    onStarted?.('T1');
    return { status, id: 'T1', order: {} };
  });
  const claim = { lines, order: { id: ++orders } };
  return async () => (await payForReplating({ claim, price: 9.5, gateway: 'cashfree' })).status;
}

const pendingIs = (payment_status: string) => jest.spyOn(OrderApi, 'getTempOrder').mockResolvedValue(answer(true, { payment_status }));
const filingIs = (success: boolean) => jest.spyOn(ReplatingApi, 'createTempReplating').mockResolvedValue(answer(success));
const lineIs = (item_status: string) => jest.spyOn(OrderApi, 'getOrderItems').mockResolvedValue(answer(true, [{ order_item_id: 5, item_status }]));

// The profile needs an id, because without one no run starts and the result is `failed`.
beforeEach(() => {
  store.dispatch(setUserProfileAction({ id: 3 }));
  filingIs(true);
  lineIs('closed');
});

// Only a cancelled payment lets the second press charge again, hence 2 payments in the last row.
test.each([
  ['undecided', 'processing', ['owed', 'filed'], 1],
  ['undecided', 'pending', ['owed', 'owed'], 1],
  ['failed', 'processing', ['unpaid', 'filed'], 1],
  ['failed', 'cancelled', ['unpaid', 'unpaid'], 2],
] as const)('a payment that ended %s and is now %s', async (ending, now, results, payments) => {
  const press = pressFor(ending);
  pendingIs(now);
  expect([await press(), await press()]).toEqual(results);
  expect(pay).toHaveBeenCalledTimes(payments);
});

// The shop refuses the filing both times. The second press still ends as `filed`, because the
// line's new status matches /replat/i.
test('a paid request stays owed until the order shows it', async () => {
  const press = pressFor('paid');
  filingIs(false);
  expect(await press()).toBe('owed');
  lineIs('replating requested');
  expect(await press()).toBe('filed');
  expect(pay).toHaveBeenCalledTimes(1);
});

// The second press joins the run of the first. The price 9.5 is sent as the text 9.50 and as 950
// cents.
test('two presses pay once, and one without lines not at all', async () => {
  const press = pressFor('paid');
  await Promise.all([press(), press()]);
  expect(pay).toHaveBeenCalledTimes(1);
  expect(pay.mock.calls[0][0].request).toMatchObject({ amount: '9.50', amount_in_cents: 950 });
  expect(await pressFor('paid', [])()).toBe('failed');
  expect(pay).not.toHaveBeenCalled();
});
