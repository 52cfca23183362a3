/*
 * Tests the loading hooks and `ScreenNotice` with requests that are settled by hand. `ask` stores
 * each promise's `resolve` and `reject` in `requests`; `answer` and `refuse` settle one by its
 * index, which is the order of sending, so answers can come late or out of order. Toasts go to a
 * mock. Tests about pauses use fake timers, which also move `Date.now()`.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Refusal } from '@/api/answers';
import { RequestError } from '@/api/client';
import { network } from '@/platform/network';
import { registerToastFunction } from '@/utils/toast';
import { ScreenNotice, useAction, useLoaded, useOptional, useRetries } from '.';

const toast = jest.fn();
let requests: { resolve: (data: string) => void; reject: (error: unknown) => void }[];
const ask = () => new Promise<string>((resolve, reject) => requests.push({ resolve, reject }));
/**
 * The async `act` lets the promise callbacks and the renders they cause finish before the next
 * line runs.
 */
const answer = (index: number, data: string) => act(async () => requests[index].resolve(data));
const refuse = (index: number, message: string) => act(async () => requests[index].reject(new Refusal(message)));

beforeEach(() => {
  requests = [];
  toast.mockClear();
  // Passes on the message alone, so that tests can compare whole calls without the other
  // arguments.
  registerToastFunction((message) => toast(message));
});

test('only the newest key’s answer shows, also on a return to an earlier key', async () => {
  const { result, rerender } = renderHook((key: string | null) => useLoaded(key, ask), { initialProps: null });
  expect(requests).toHaveLength(0);
  rerender('ring');
  await answer(0, 'a ring');
  rerender('chain');
  expect(result.current.status).toBe('loading');
  // The return to 'ring' sends request 2. The answer to request 0 isn't reused, so the hook is
  // still loading when the chain's late answer arrives.
  rerender('ring');
  await answer(1, 'a chain');
  expect(result.current.status).toBe('loading');
  await answer(2, 'the ring again');
  expect(result.current.data).toBe('the ring again');
});

test('a reload keeps the data on screen, shows why it failed, and is ignored once a newer one has begun', async () => {
  const { result } = renderHook(() => useLoaded('wallet', ask));
  await answer(0, '₹100');
  act(() => result.current.reload());
  expect(result.current).toMatchObject({ data: '₹100', isReloading: true });
  await refuse(1, 'The wallet is closed');
  expect(result.current).toMatchObject({ status: 'ready', data: '₹100', isReloading: false });
  expect(toast.mock.calls).toEqual([['The wallet is closed']]);

  // These are requests 2 and 3. The newer one is answered first, so ₹200 arrives late and must not
  // replace ₹300.
  act(() => result.current.reload());
  act(() => result.current.reload());
  await answer(3, '₹300');
  await answer(2, '₹200');
  expect(result.current).toMatchObject({ data: '₹300', isReloading: false });
});

test('a screen that failed to load says why and loads on another try', async () => {
  function Order() {
    const order = useLoaded('order', ask);
    // The hook's result is spread into the notice, so its `status`, `error` and `retry` must keep
    // fitting the notice's props.
    return order.status === 'ready' ? <Text>{order.data}</Text> : <ScreenNotice {...order} />;
  }
  render(<Order />);
  await refuse(0, 'No such order');
  expect(screen.getByText('No such order')).toBeTruthy();
  fireEvent.press(screen.getByText('Try Again'));
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  await answer(1, 'Order #7');
  expect(screen.getByText('Order #7')).toBeTruthy();
  expect(toast).not.toHaveBeenCalled();
});

test('what something waits for is asked again after a lost connection, but only while the screen is in view', async () => {
  jest.useFakeTimers();
  const { result, rerender } = renderHook(
    (isHidden: boolean) => useOptional('gift', ask, 'none', { isUrgent: true, longestWaitMs: 20_000, isHidden }),
    {
      initialProps: false,
    },
  );
  const lose = (index: number) => act(async () => requests[index].reject(new RequestError('No line')));
  // Longer than the first pause of 1500 ms, so one `pass` is enough for the next try.
  const pass = () => act(() => jest.advanceTimersByTimeAsync(2000));
  await lose(0);
  await pass();
  await lose(1);
  expect([requests.length, result.current.isPending]).toEqual([2, true]);
  rerender(true);
  await pass();
  expect(requests).toHaveLength(2);
  rerender(false);
  await pass();
  await answer(2, 'a ring');
  await pass();
  expect([requests.length, result.current.data, result.current.isPending]).toEqual([3, 'a ring', false]);
  jest.useRealTimers();
});

test('once nothing waits for it any more, the pauses grow up to a minute, each from the end of the last try', async () => {
  jest.useFakeTimers();
  renderHook(() => useOptional('gift', ask, 'none', { isUrgent: true, longestWaitMs: 20_000 }));
  const pauses: number[] = [];
  for (let at = 0; at < 10; at++) {
    // However long the try takes, it doesn't count.
    await act(() => jest.advanceTimersByTimeAsync(300));
    await act(async () => requests[at].reject(new RequestError('No line')));
    const failed = Date.now();
    // Goes timer by timer and stops at the one that sends the next request, so the fake clock
    // gives the exact pause. Counted from the start of a try, the first would be 1.2 s instead of
    // 1.5.
    while (requests.length === at + 1) await act(() => jest.advanceTimersToNextTimerAsync());
    pauses.push((Date.now() - failed) / 1000);
  }
  // After three equal pauses each is double the one before, until 96 would exceed the limit and
  // becomes 60.
  expect(pauses).toEqual([1.5, 1.5, 1.5, 3, 6, 12, 24, 48, 60, 60]);
  jest.useRealTimers();
});

test('what has failed is asked again as soon as the network is back, and soon once more, but nothing that is answered', async () => {
  jest.useFakeTimers();
  const listeners = new Set<(isReachable: boolean) => void>();
  jest.spyOn(network, 'onReachable').mockImplementation((listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
  // Reports the network as lost before it returns, so that listeners see a change and not just
  // another `true`.
  const returnNetwork = () => act(async () => [false, true].forEach((isReachable) => listeners.forEach((listener) => listener(isReachable))));
  const lose = (index: number) => act(async () => requests[index].reject(new RequestError('No line')));
  const { result } = renderHook(() => useOptional('gift', ask, 'none', { isUrgent: true, longestWaitMs: 20_000 }));
  for (let at = 0; at < 9; at++) {
    await lose(at);
    await act(() => jest.advanceTimersToNextTimerAsync());
  }
  // After ten failures the pause is long. Request 10 must go out without the clock moving, and
  // request 11 within 3 s, so the pauses are short again.
  await lose(9);
  await returnNetwork();
  await lose(10);
  await act(() => jest.advanceTimersByTimeAsync(3000));
  await answer(11, 'a ring');
  await returnNetwork();
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect([requests.length, result.current.data]).toEqual([12, 'a ring']);
  jest.useRealTimers();
});

test('what is retried while it is needed goes on after a try that rejects', async () => {
  jest.useFakeTimers();
  const retry = jest.fn().mockRejectedValue(new Error('No line'));
  const { rerender } = renderHook((isNeeded: boolean) => useRetries(isNeeded, retry), { initialProps: true });
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  const tries = retry.mock.calls.length;
  expect(tries).toBeGreaterThan(2);
  rerender(false);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(retry).toHaveBeenCalledTimes(tries);
  jest.useRealTimers();
});

test('an action ignores a second press, shows why it failed, and can then be tried again', async () => {
  const { result } = renderHook(() => useAction(ask));
  const runs: Promise<boolean>[] = [];
  // Both calls come from the same render, before `isBusy` can show as true, so the hook can't rely
  // on that rendered value to ignore the second.
  act(() => void runs.push(result.current.run(), result.current.run()));
  expect([requests.length, result.current.isBusy]).toEqual([1, true]);
  await refuse(0, 'Already shipped');
  expect(toast.mock.calls).toEqual([['Already shipped']]);
  act(() => void runs.push(result.current.run()));
  await answer(1, 'done');
  // In order: the refused run, the ignored one and the one that succeeded.
  expect([await Promise.all(runs), result.current.isBusy]).toEqual([[false, false, true], false]);
});
