/*
 * Tests both histories with the order API replaced by mocks. The whole history is called directly,
 * to see which pending payments become rows. The short one runs through its hook with fake timers,
 * to see how long it waits for the list of gold in the making.
 */
import { act, renderHook } from '@testing-library/react-native';
import { RequestError } from '@/api/client';
import { OrderApi, type TempOrder } from '@/api/orders';
import { answer } from '@/api/testAnswer';
import type { OrderMini } from '@/records/orders';
import { fetchOrderHistory, useOrderPages, WHOLE_HISTORY } from './history';
import { statusLine } from './statuses';

test('a pending payment has a row only when it is for jewellery, made to order or not', async () => {
  // Each type serves as the id too, so the expected rows show which payments were kept.
  const payments = ['order', 'wallet', 'mto', 'zenno', 'replating'].map((type): TempOrder & OrderMini => ({
    id: type,
    transaction_type: type,
    order_data: { isMtoOrder: type === 'mto' },
  }));
  jest.spyOn(OrderApi, 'getTempOrders').mockResolvedValue(answer(payments));
  jest.spyOn(OrderApi, 'getMtoOrders').mockResolvedValue(answer([]));
  jest.spyOn(OrderApi, 'fetchOrdersItem').mockResolvedValue(answer([]));

  const { items } = await fetchOrderHistory(WHOLE_HISTORY, 1);
  // The "mto" payment reads "Verifying Payment" and not "Confirmed", as being pending goes before
  // being made to order.
  expect(items.map(({ order }) => [order.id, statusLine(order)])).toEqual([
    ['order', 'Verifying Payment'],
    ['mto', 'Verifying Payment'],
  ]);
});

const tellGold = async () => answer<OrderMini[]>([{ id: 71, order_data: { isMtoOrder: true } }]);

// Order 70 is "placed" in each case, and the last column is the kind expected for order 71.
test.each([
  ['tells gold that is being made, as that can’t be cancelled', 0, tellGold, 'mto'],
  ['tells such gold also when the orders themselves come late', 4000, tellGold, 'mto'],
  ['is there although the list of such gold fails', 0, () => Promise.reject(new RequestError('No line')), 'placed'],
  ['is there although the list of such gold never comes', 0, () => new Promise<never>(() => {}), 'placed'],
])('the short history %s', async (_what, delay, making, kind) => {
  // Has to come before the mocks run, so that their delays and the history's time limit follow the
  // same fake clock.
  jest.useFakeTimers();
  const orders = answer([{ id: 70 }, { id: 71 }]);
  jest.spyOn(OrderApi, 'fetchOrders').mockImplementation(() => new Promise((resolve) => setTimeout(resolve, delay, orders)));
  jest.spyOn(OrderApi, 'getMtoOrders').mockImplementation(making);
  const { result } = renderHook(useOrderPages);
  // The load and the clock must advance together, as the load waits for timers. The 5000 ms cover
  // the 4000 ms delay and the limit of 3000 ms. That limit starts only after the orders have
  // arrived, so the late orders still get their gold told.
  await act(() => Promise.all([result.current.list.load('all'), jest.advanceTimersByTimeAsync(5000)]));
  expect(result.current.items.map(({ order }) => order.kind)).toEqual(['placed', kind]);
  jest.useRealTimers();
});
