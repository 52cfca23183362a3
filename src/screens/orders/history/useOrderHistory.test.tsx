/*
 * Tests how the order history fills in lists that failed to load, and when it must leave the rows
 * alone. The hook runs against a demo wire with fake timers, inside a navigation context whose
 * focus the tests control. A test usually queues failures, opens the history, lets time pass and
 * compares the kinds of orders shown. Failures must be queued before the load that is to meet
 * them.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ComponentProps, ReactNode } from 'react';
import { RequestError } from '@/api/client';
import { updateToken } from '@/api/identity';
import { OrderApi } from '@/api/orders';
import { registerToastFunction } from '@/utils/toast';
import { pass } from '../../../../demo/purchaseFaults';
import { openWire } from '../../../../demo/wire';
import { useOrderHistory } from './useOrderHistory';

type History = ReturnType<typeof useOrderHistory>;
type Navigation = ComponentProps<typeof NavigationContext.Provider>['value'];

/**
 * The kinds in the order in which their rows come, as `shown` joins them. Another order of the
 * lists would fail the comparison too.
 */
const ALL = 'pending,mto,placed';

jest.useFakeTimers();
const wire = openWire();
const toast = jest.fn();
let isOnTop: boolean;
/**
 * Filled by the hook's subscriptions, so that a test can announce a change of `isOnTop` itself.
 */
let focusChanged: Set<() => void>;

/**
 * Has only the two functions that the tests supply, hence the cast. The event's name is ignored:
 * calling the listeners stands for gaining focus as well as for losing it.
 */
const navigation = {
  isFocused: () => isOnTop,
  addListener(_event: string, listener: () => void) {
    focusChanged.add(listener);
    return () => focusChanged.delete(listener);
  },
} as unknown as Navigation;
const wrapper = ({ children }: { children: ReactNode }) => <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>;

/** In steps, as what is rendered meanwhile can end the requests. */
async function minutes(count: number) {
  for (let second = 0; second < 60 * count; second++) await pass(1000);
}

/** The request fails once for each status, without any answer for a 0. */
function failOnce(list: 'getTempOrders' | 'getMtoOrders' | 'fetchOrdersItem', ...statuses: number[]) {
  const request = jest.spyOn(OrderApi, list);
  // The failures queue up on the spy, one for each call, and once they are used up the real method
  // answers again. So [0, 502] fails the first load and the first retry, and the second retry
  // succeeds.
  for (const status of statuses) request.mockRejectedValueOnce(new RequestError('Failed', status ? { status, headers: {}, data: {} } : undefined));
}

/** Opens the history of a shopper who has an order of each kind. */
async function openHistory() {
  await updateToken(wire.newShopper().login.token);
  const { result } = renderHook(() => useOrderHistory({}), { wrapper });
  await pass(1000);
  // Forgets the requests of the opening, so that tests count only what comes later.
  wire.requests.length = 0;
  // These read result.current when they are called, so they see the latest render. Without any
  // rows the joined text is empty, and `shown` gives the view instead, such as "failed".
  return {
    /** The kinds of orders that she sees. */
    shown: () => [...new Set(result.current.rows.orderList.map(({ order }) => order.kind))].join() || result.current.view,
    text: () => result.current.text,
    // `void` drops what the action returns, so act doesn't wait for a promise; the tests let time
    // pass themselves.
    does: (what: (history: History) => unknown) => act(() => void what(result.current)),
  };
}

beforeEach(() => {
  isOnTop = true;
  focusChanged = new Set();
  toast.mockClear();
  registerToastFunction((message) => toast(message));
});
// Restoring also removes queued failures that no call has used. Reconnecting is needed because a
// test may end while answers are still held.
afterEach(() => {
  jest.restoreAllMocks();
  wire.reconnect();
});

// After 0 or 502 the list is asked for again, while a 400 is final and what was shown stays. A
// failure of fetchOrdersItem fails the whole view, even though the other lists have answered.
test.each([
  ['getTempOrders', [0, 502], 'mto,placed', ALL],
  ['getTempOrders', [400], 'mto,placed', 'mto,placed'],
  ['getMtoOrders', [0], 'pending,placed', ALL],
  ['fetchOrdersItem', [502, 0], 'failed', ALL],
  ['fetchOrdersItem', [502, 400], 'failed', 'failed'],
] as const)('if %s fails with %j, she sees “%s”, and then, without a word, “%s”', async (list, statuses, first, then) => {
  failOnce(list, ...statuses);
  const { shown, text, does } = await openHistory();
  expect(shown()).toBe(first);
  does(({ setText }) => setText('ring'));
  await minutes(1);
  expect([shown(), text(), toast.mock.calls]).toEqual([then, 'ring', []]);
  // By now the retries have ended, through success or through the 400, so ten more minutes may not
  // add a request.
  const { length } = wire.requests;
  await minutes(10);
  expect(wire.requests).toHaveLength(length);
});

test('a refresh keeps the rows of a list that fails', async () => {
  const { shown, does } = await openHistory();
  failOnce('getTempOrders', 0);
  failOnce('getMtoOrders', 502);
  does(({ onRefresh }) => onRefresh());
  // One second is too short for a retry, so the rows seen here are the kept ones.
  await pass(1000);
  expect(shown()).toBe(ALL);
});

test('a row doesn’t disappear because another list fails at the next try', async () => {
  // One failure is for the opening and one for the first retry. At that same retry the made-up
  // failure of getMtoOrders comes too, and its rows must survive it.
  failOnce('getTempOrders', 0, 0);
  const { shown } = await openHistory();
  failOnce('getMtoOrders', 0);
  await pass(5000);
  expect(shown()).toBe('mto,placed');
  await minutes(1);
  expect(shown()).toBe(ALL);
});

const byStatus = (status: string) => (history: History) => history.search({ status, time: 'anytime' });

// The retry is already under way and its answer held when she acts. `soon` is what she sees once
// the answer is let through, `later` what she sees after further retries had their chance. After
// scrolling down both stay the same, as late rows would move what she reads.
test.each<[string, (history: History) => unknown, string, string]>([
  ['scrolls down, nothing moves', ({ rows }) => rows.onScroll(300), 'mto,placed', 'mto,placed'],
  ['filters the orders, the filter stays', byStatus('delivered'), 'placed', 'placed'],
  ['filters them in vain, it still comes', byStatus('never heard of'), 'mto,placed', ALL],
  ['pulls to refresh, all comes at once', ({ onRefresh }) => onRefresh(), ALL, ALL],
  ['hands over to another shopper, their orders aren’t mixed', () => updateToken(wire.newShopper().login.token), 'mto,placed', ALL],
])('if a missing list comes late, and meanwhile she %s', async (_what, meanwhile, soon, later) => {
  failOnce('getTempOrders', 0);
  const { shown, does } = await openHistory();
  const held = wire.holdAnswers();
  await pass(5000);
  expect(held).toHaveLength(1);
  does(meanwhile);
  wire.reconnect();
  await pass(1000);
  expect(shown()).toBe(soon);
  await minutes(1);
  expect(shown()).toBe(later);
});

test('a missing list comes as soon as she is at the top again', async () => {
  failOnce('getTempOrders', 0);
  const { shown, does } = await openHistory();
  does(({ rows }) => rows.onScroll(300));
  await minutes(10);
  does(({ rows }) => rows.onScroll(0));
  // One second is enough, because onScroll asks at once when the offset returns from 300 to 0.
  await pass(1000);
  expect(shown()).toBe(ALL);
});

test('a slow shop isn’t asked again before it has answered', async () => {
  failOnce('getTempOrders', 0);
  await openHistory();
  const held = wire.holdAnswers();
  // Long enough for another retry to fall due; a second request would make the count 2.
  await pass(15_000);
  expect(held).toHaveLength(1);
});

test('a search that takes long isn’t replaced by the whole history', async () => {
  failOnce('getTempOrders', 0);
  const { shown, does } = await openHistory();
  wire.holdAnswers();
  does(byStatus('delivered'));
  // While the search is loading the list isn't at rest, so no retry may start. Once it has
  // answered, the filter rules retries out.
  await pass(10_000);
  wire.reconnect();
  await minutes(1);
  expect(shown()).toBe('placed');
});

test('a missing list still comes when she has pulled twice, and the first answer comes last', async () => {
  failOnce('getTempOrders', 0);
  const { shown, does } = await openHistory();
  let endFirst = () => {};
  // The first pull takes this open promise and the second the failure queued below. The promise
  // calls its function at once, so endFirst is set before it is used.
  jest.spyOn(OrderApi, 'getTempOrders').mockReturnValueOnce(new Promise((_, reject) => (endFirst = () => reject(new Error('Late')))));
  does(({ onRefresh }) => onRefresh());
  failOnce('getTempOrders', 0);
  does(({ onRefresh }) => onRefresh());
  await pass(1000);
  endFirst();
  await pass(1000);
  expect(shown()).toBe('mto,placed');
  await minutes(1);
  expect(shown()).toBe(ALL);
});

// isOnTop changes before the listeners run, since they ask isFocused. Likewise the token is
// emptied before the refresh, which then finds no login.
test.each<[string, (history: History) => unknown]>([
  ['another screen is on top', () => [(isOnTop = false), focusChanged.forEach((listener) => listener())]],
  ['she has signed out', ({ onRefresh }) => [updateToken(''), onRefresh()]],
])('nothing is asked for while %s', async (_when, leave) => {
  failOnce('getTempOrders', 0);
  const { does } = await openHistory();
  does(leave);
  await minutes(1);
  expect(wire.requests).toEqual([]);
});
