/*
 * Drives the payment sheet through its visible texts and placeholders, then checks `gatewayOf` on
 * its own with a table. `open` renders the sheet with two mocks and returns them with `makeBusy`,
 * which renders it again as loading. What counts is the details given to `handlePayNow`, since the
 * sheet itself takes no payment.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store } from '@/store';
import { InAppPaymentModal } from './InAppPaymentModal';
import { gatewayOf, NO_CARD } from './options';

/**
 * All six are on, so a method that is absent from the sheet was left out by the sheet and not by a
 * switch.
 */
const switches = { cod: true, phonepay: true, simpl_paylater: true, razorpay_upi: true, razorpay_cards: true, razorpay_netbanking: true };
const banks = (count: number) => Array.from({ length: count }, (_, index) => ({ code: `B${index + 1}`, title: `Bank ${index + 1}` }));

function open(bankCount = 6) {
  const [handlePayNow, onClose] = [jest.fn(), jest.fn()];
  const sheet = (loading: boolean) => (
    <Provider store={store}>
      <InAppPaymentModal visible enabledGateways={switches} bankConfig={{ netbanking: banks(bankCount) }} {...{ handlePayNow, onClose, loading }} />
    </Provider>
  );
  render(sheet(false));
  return { handlePayNow, onClose, makeBusy: () => screen.rerender(sheet(true)) };
}

const press = (...texts: string[]) => texts.forEach((text) => fireEvent.press(screen.getByText(text)));
const type = (placeholder: string, text: string) => fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);

test('it gives what was typed last, a card or a UPI id, and offers no method that needs an order', () => {
  const { handlePayNow } = open();
  expect(screen.queryByText(/Cash on Delivery|UPI Apps|Pay Later/)).toBeNull();
  press('Cards');
  type('Card Number', '4111-1111');
  // Seventeen digits are refused as a whole, so the eight typed before stay: shown as `4111 1111`,
  // handed over without the space.
  type('Card Number', '41111111111111112');
  type('MM/YY', '1225');
  expect([screen.getByDisplayValue('4111 1111'), screen.getByDisplayValue('12/25')]).toHaveLength(2);
  press('Pay Now');
  const cardInfo = { ...NO_CARD, number: '41111111', expiry_month: '12', expiry_year: '25' };
  expect(handlePayNow).toHaveBeenLastCalledWith({ option: 'razorpay_cards', upiId: null, cardInfo });

  press('UPI', 'UPI ID');
  // Typing a UPI id drops the card, hence `NO_CARD` below. The space at the end is trimmed.
  type('Example@okhdfcbank', 'asha@okbank ');
  press('Pay Now');
  expect(handlePayNow).toHaveBeenLastCalledWith({ option: 'razorpay_upi', upiId: 'asha@okbank', cardInfo: NO_CARD });
});

test('a bank of the full list starts the payment, a second one doesn’t meanwhile, and Back returns to the payment methods', () => {
  const { handlePayNow, onClose, makeBusy } = open();
  press('Netbanking');
  expect(screen.queryByText('Bank 6')).toBeNull();
  press('More Banks', 'Bank 6');
  makeBusy();
  press('Bank 2');
  // Compares the whole list of calls, so a payment started by `Bank 2` would fail here.
  expect(handlePayNow.mock.calls).toEqual([[{ option: 'razorpay_netbanking:B6', upiId: null, cardInfo: NO_CARD }]]);
  fireEvent.press(screen.getByLabelText('Back'));
  expect(screen.getByText('More Banks')).toBeTruthy();
  expect(onClose).not.toHaveBeenCalled();
});

test('five banks need no full list', () => {
  open(5);
  press('Netbanking');
  // The pattern would also match `More Banks`, so five matches mean that only the banks are there.
  expect(screen.getAllByText(/Bank/)).toHaveLength(5);
});

test.each([
  ['upi:gpay', 0.5, true, 'cod'],
  ['upi:gpay', 1, true, 'upi:gpay'],
  ['simpl_paylater', 900, true, 'simpl_paylater'],
  ['razorpay_upi', 900, false, 'razorpay_app'],
  ['razorpay_netbanking:HDFC', 900, true, 'cashfree_app'],
])('%s for ₹%d with Cashfree on: %s goes to %s', (option, payable, cashfree, gateway) => {
  expect(gatewayOf(option, payable, { cashfree })).toBe(gateway);
});
