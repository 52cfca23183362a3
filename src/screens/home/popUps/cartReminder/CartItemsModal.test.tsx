/*
 * Checks that the reminder's checkout gets the shop's own switches for the ways to pay, even if
 * the first request for them fails or hangs. Each case renders the sheet over a test shop, lets
 * fake time pass, checks whether the button is busy, then restores the answer and presses the
 * button.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { line } from '@/features/cart/testLines';
import { go } from '@/navigation/go';
import { openTestShop } from '@/shopper/testShop';
import { store } from '@/store';
import { CartItemsModal } from './CartItemsModal';

// The wait for the ways to pay takes this as its isHidden flag, so the app has to count as active
// here.
jest.mock('@/platform/useAppActive', () => ({ useAppActive: () => true }));

const WAYS_TO_PAY = 'apps/finalPaymentGateways';
const NO_LINE = () => Promise.reject(new TypeError('Failed to fetch'));
const NO_ANSWER = () => new Promise<never>(() => {});

/** In small steps, as the screen renders only after each. */
async function pass(seconds: number) {
  // Five steps of 200 ms make a second, so pass(2) takes ten steps.
  for (let step = 0; step < seconds * 5; step++) await act(() => jest.advanceTimersByTimeAsync(200));
}

beforeEach(() => void jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] }));
afterEach(() => jest.useRealTimers());

// The numbers are the seconds before the button is checked and those between the answer's return
// and the press. The sheet waits 20 seconds at the longest: after 15 the button is still busy,
// after 21 it is ready.
test.each([
  ['are answered by a 502 first', () => ({ status: 502 }), 1, 2, 'busy'],
  ['come late', NO_ANSWER, 15, 2, 'busy'],
  ['were given up on a lost line', NO_LINE, 10, 0, 'ready'],
  ['were given up without an answer', NO_ANSWER, 21, 0, 'ready'],
])('she is never sent to a gateway that the shop has switched off, although the ways to pay %s', async (_what, answer, before, after, state) => {
  const opened = jest.spyOn(go, 'to').mockClear().mockReturnValue();
  const shop = openTestShop();
  let reconnect = () => {};
  const back = new Promise<void>((resolve) => (reconnect = resolve));
  const switches = { data: { razorpay: true, cashfree: false } };
  // A hanging first answer loses the race once reconnect is called, while a failure or a 502 has
  // settled it before.
  shop.instead[WAYS_TO_PAY] = () => Promise.race([answer(), back.then(() => switches)]);
  render(
    <Provider store={store}>
      <CartItemsModal visible cartItems={[{ ...line('ring', 1500), line_id: 'a' }]} onClose={jest.fn()} />
    </Provider>,
  );
  await pass(before);
  const button = screen.getByRole('button', { name: 'Checkout Securely' });
  expect(button.props.accessibilityState?.busy ? 'busy' : 'ready').toBe(state);
  shop.instead[WAYS_TO_PAY] = () => switches;
  reconnect();
  await pass(after);
  fireEvent.press(button);
  await pass(2);
  const data = expect.objectContaining({ enabledGateways: expect.objectContaining({ razorpay: true, cashfree: false }) });
  // Comparing the whole list of calls also proves that the checkout opens just once.
  expect(opened.mock.calls).toEqual([['Checkout', expect.objectContaining({ data })]]);
});
