/*
 * Drives `useOrder` through a first load, a reload that fails and one that succeeds, with
 * `loadOrder` replaced by a mock whose answers are used up in that order.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Refusal } from '@/api/answers';
import { changedOrder } from '@/features/orders/changedOrder';
import { readOrder } from '@/features/orders/order';
import { registerToastFunction } from '@/utils/toast';
import { loadOrder, type ShownOrder } from './loadOrder';
import { useOrder } from './useOrder';

// The module's other functions stay real, since the hook imports them too.
jest.mock('./loadOrder', () => ({ ...jest.requireActual('./loadOrder'), loadOrder: jest.fn() }));

test('an order that the app has changed is loaded again, and if that fails no toast hides the news', async () => {
  const toast = jest.fn();
  registerToastFunction((message) => toast(message));
  const [before, after] = [{ loadedAt: 1 }, { loadedAt: 2 }] as ShownOrder[];
  const load = jest.mocked(loadOrder).mockResolvedValueOnce(before).mockRejectedValueOnce(new Refusal('Not found')).mockResolvedValueOnce(after);
  const { result } = renderHook(() => useOrder(readOrder({ id: 7, order_status: 'closed' })));
  // Lets the first load finish, so that there is an order to fall back on.
  await act(async () => {});
  // Another order's id must not cause a request.
  await act(async () => changedOrder.set({ id: 8 }));
  expect(load).toHaveBeenCalledTimes(1);
  await act(async () => changedOrder.set({ id: 7 }));
  // The second load was made and failed, yet the old order is still shown.
  expect([load.mock.calls.length, result.current.shown, toast.mock.calls]).toEqual([2, before, []]);
  await act(async () => changedOrder.set({ id: 7 }));
  expect(result.current.shown).toBe(after);

  // What she has asked for herself fails aloud.
  load.mockRejectedValueOnce(new Refusal('Not found'));
  await act(async () => result.current.loaded.reload());
  expect(toast.mock.calls).toEqual([['Not found']]);
});
