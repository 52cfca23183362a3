/*
 * Checks the total that `useCheckout` gives for orders abroad, by changing the country in the
 * shipping draft and reading the bill again. Both tests open the test shop first and render the
 * hook inside the real store's provider.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { HomeStaticsData } from '@/config/homeStatics';
import { ORDER } from '@/features/checkout/testOrder';
import { convertToNewFormat } from '@/features/rewards/convertToNewFormat';
import { openTestShop } from '@/shopper/testShop';
import { store } from '@/store';
import { useCheckout } from './useCheckout';

jest.mock('@/platform/WebPage', () => ({}));
// The hook calls this guard on each render; here the call does nothing.
jest.mock('@/components/useLeaveGuard', () => ({ useLeaveGuard: jest.fn() }));

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

const USUAL = { min_amount: 450, shipping_charges: 99, international_shipping_charges: 400 };

test('an order abroad costs the shop’s shipping, also if that is known only after the checkout has opened', () => {
  openTestShop();
  const { result } = renderHook(() => useCheckout({ data: { ...ORDER, shippingInfo: USUAL } }, jest.fn()), { wrapper });
  // Kept as a number before the country changes, since `result.current` is replaced by later
  // renders. The expected sum adds the updated 1500 and not the 400 that the order was opened
  // with.
  const inland = result.current.bill?.totalAmount ?? 0;
  act(() => result.current.delivery.drafts.shipping.setAddress({ country: 'Singapore' }));
  act(() => HomeStaticsData.update({ shippingCharges: { ...USUAL, international_shipping_charges: 1500 } }));
  expect(result.current.bill?.totalAmount).toBe(inland + 1500);
});

test('a prize from the rewards, which is handed over without shipping charges, never costs any', () => {
  openTestShop();
  const { result } = renderHook(() => useCheckout({ data: convertToNewFormat(ORDER.cartItems[0]), isLoyalty: true }, jest.fn()), { wrapper });
  act(() => result.current.delivery.drafts.shipping.setAddress({ country: 'Singapore' }));
  expect(result.current.bill?.totalAmount).toBe(0);
});
