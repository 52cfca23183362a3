import { useEffect, useState } from 'react';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { useLeaveGuard } from '@/components/useLeaveGuard';
import { useScreenFocus } from '@/components/useScreenFocus';
import { useHeld } from '@/utils/holder';
import { isIndian } from '@/features/addresses/addressHelpers';
import { createDelivery, type AddressKind } from '@/features/checkout/delivery';
import { getCodDetails, payableBill } from '@/features/checkout/orderRules';
import { keepForCheckout } from '@/features/checkout/ordersUnderWay';
import { createPlacement } from '@/features/checkout/placement';
import { usePaymentChoice, type FullList } from '@/features/payments';
import type { ScreenProps } from '@/navigation/routes';
import { useAppSelector } from '@/store';
import { showAlert, showNativeAlert } from '@/utils/toast';

/** The checkout's state. What is typed is not in it: `delivery` and `choice` tell only those who show it. */
export function useCheckout(params: ScreenProps<'Checkout'>['route']['params'], scrollTo: (section: AddressKind, then: () => void) => void) {
  const data = params?.data ?? undefined;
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

  // Back in the cart she could order again, and a guest would lose the account that her payment belongs to.
  useLeaveGuard(status === 'placing', () => showNativeAlert('Please wait while we confirm your order'));

  const showErrors = (at: AddressKind) => {
    setFullList(null);
    // The form is longer than the window: the focus brings a late field into view.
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
    onCheckout: (): void => void placement.onCheckout({ params: data && { ...params, data }, details: choice.get(), showMessage: fullList ? showNativeAlert : showAlert, showErrors }),
  };
}

export type CheckoutState = ReturnType<typeof useCheckout>;
