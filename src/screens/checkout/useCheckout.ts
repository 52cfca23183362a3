import { useEffect, useState } from 'react';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { useLeaveGuard } from '@/components/useLeaveGuard';
import { useScreenFocus } from '@/components/useScreenFocus';
import { useStatics } from '@/config/homeStatics';
import { isIndian } from '@/features/addresses/addressHelpers';
import { shippingInfoOf } from '@/features/cart/bill';
import { createDelivery, type AddressKind } from '@/features/checkout/delivery';
import { keepForCheckout } from '@/features/checkout/finishOrders';
import { getCodDetails, payableBill } from '@/features/checkout/orderRules';
import { createPlacement } from '@/features/checkout/placement';
import { usePaymentChoice, type FullList } from '@/features/payments';
import type { ScreenProps } from '@/navigation/routes';
import { useAppSelector } from '@/store';
import { useHeld } from '@/utils/holder';
import { showAlert, showNativeAlert } from '@/utils/toast';

/** The state of the checkout. Typed text is kept in `delivery` and `choice`, so that typing re-renders only the field itself. */
export function useCheckout(params: ScreenProps<'Checkout'>['route']['params'], scrollTo: (section: AddressKind, then: () => void) => void) {
  const { shippingCharges } = useStatics();
  const handed = params?.data ?? undefined;
  // At a first visit the shop's charges may come only after the cart has handed over the order. A prize from the rewards has none.
  const data = handed?.shippingInfo ? { ...handed, shippingInfo: shippingInfoOf(shippingCharges) } : handed;
  const isLoyalty = !!params?.isLoyalty;
  const [delivery] = useState(() => createDelivery());
  const [placement] = useState(() => createPlacement(delivery));
  const choice = usePaymentChoice(isLoyalty ? 'cod' : null);
  const [fullList, setFullList] = useState<FullList | null>(null);
  const status = useHeld(placement.status);
  const abroad = useHeld(delivery, ({ shipping }) => !isIndian(shipping));
  const profile = useAppSelector((state) => state.settings.userProfile);
  const isSeen = useScreenFocus();

  useEffect(keepForCheckout, []);
  useEffect(() => addPageOpenAnalytics('Checkout'), []);
  useEffect(() => {
    if (profile) delivery.takeContact(profile);
  }, [delivery, profile]);
  useEffect(() => {
    if (isSeen) delivery.load();
  }, [delivery, isSeen]);

  // In the cart the shopper could order again, and a guest would lose the account that the payment belongs to.
  useLeaveGuard(status === 'placing', () => showNativeAlert('Please wait while we confirm your order'));

  const showErrors = (at: AddressKind) => {
    setFullList(null);
    // The form can be longer than the window: focusing the field scrolls it into view.
    scrollTo(at, delivery.drafts[at].focusFirstError);
  };

  return {
    data,
    isLoyalty,
    delivery,
    choice,
    bill: data && payableBill(data, abroad),
    cod: getCodDetails(data, abroad),
    isPlacing: status === 'placing' || status === 'done',
    hasFailed: status === 'failed',
    dismissFailure: placement.dismissFailure,
    fullList,
    setFullList,
    onCheckout: (): void =>
      void placement.onCheckout({
        params: data && { ...params, data },
        details: choice.get(),
        showMessage: fullList ? showNativeAlert : showAlert,
        showErrors,
      }),
  };
}

export type CheckoutState = ReturnType<typeof useCheckout>;
