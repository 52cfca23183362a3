import { useEffect, useEffectEvent, useState } from 'react';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { dataOf, TRY_AGAIN } from '@/api/answers';
import { CartApi } from '@/api/cart';
import { useAction, useNewest, useOptional, useReady } from '@/components/async';
import { reportCartCreated } from '@/features/cart/cartReports';
import { shippingExcluded } from '@/features/cart/cartRequests';
import { variantIdsOf } from '@/features/cart/lineValues';
import { useBill } from '@/features/cart/useBill';
import { getActiveGateways, USUAL_SWITCHES } from '@/features/payments/switches';
import { useGo } from '@/navigation/go';
import { useAppActive } from '@/platform/useAppActive';
import type { CartItem } from '@/records';
import { showNativeAlert } from '@/utils/toast';
import { reminderOrder } from './reminder';

const REMOVAL_MS = 1500;

/** The ways to pay, which the order waits for. */
function useWaysToPay() {
  const switches = useOptional('sheet', getActiveGateways, USUAL_SWITCHES, { longestWaitMs: 20_000, isHidden: !useAppActive() });
  const { data, isPending, isLost, loadAgain } = switches;
  const untilKnown = useReady(!isPending, data);
  return {
    isPending,
    /** Asks once more if nothing waits for them any more, although no answer has come. */
    settled() {
      if (isLost) loadAgain();
      return untilKnown();
    },
  };
}

function reportCheckout(cartItems: CartItem[], hasCoupon: boolean): void {
  const to = [MO_ENGAGE_EVENT, GOOGLE_EVENT];
  sendGenericEvent(to, 'HomePageCartItemsCheckOutSecurelyClicked', { addToCartPress: 'yes', cartItems });
  sendGenericEvent(to, 'HomePageCartItemsCouponApplied', { couponApplied: hasCoupon ? 'yes' : 'no' });
  reportCartCreated('CartItemsModal', cartItems);
}

/** The sheet's bill, its coupon and its checkout button. */
export function useReminder(lines: CartItem[], onClose: () => void) {
  const go = useGo();
  const waysToPay = useWaysToPay();
  const variant_ids = variantIdsOf(lines);
  // Coins aren't used here, so nothing waits for this.
  const promoExcluded = useOptional(`${variant_ids}`, () => dataOf(CartApi.getPromoExcluded({ variant_ids }), []), []);
  const { billData, billInput, coupon } = useBill({ lines, promoExcluded: promoExcluded.data });
  const isApplied = !!coupon.discountData;

  const [isRemoving, setRemoving] = useState(false);
  const remove = useEffectEvent(() => {
    coupon.handleDiscountCode(null);
    setRemoving(false);
  });
  useEffect(() => {
    if (!isRemoving) return;
    const timer = setTimeout(remove, REMOVAL_MS);
    return () => clearTimeout(timer);
  }, [isRemoving]);

  const begin = useNewest();
  const checkout = useAction(
    async () => {
      const isOpen = begin();
      reportCheckout(lines, isApplied);
      const excludedShippingSkus = await shippingExcluded(lines);
      const ways = await waysToPay.settled();
      // If the sheet was closed meanwhile, the checkout doesn't open.
      if (!isOpen()) return;
      const data = reminderOrder(billInput, { ...ways, excludedShippingSkus });
      onClose();
      go.to('Checkout', { data, isLoyalty: false, reward_usage_id: null });
    },
    () => showNativeAlert(TRY_AGAIN),
  );

  // The shopper must pay the total that she sees, so the checkout waits while the coupon changes, and the other way round.
  const isCouponBusy = coupon.couponLoading || isRemoving;
  return {
    billData,
    isApplied,
    isCouponBusy,
    toggleCoupon(code: string) {
      if (checkout.isBusy) return;
      if (isApplied) setRemoving(true);
      else coupon.handleDiscountCode(code);
    },
    isCheckoutBusy: checkout.isBusy || isCouponBusy || waysToPay.isPending,
    checkOut: () => void checkout.run(),
  };
}
