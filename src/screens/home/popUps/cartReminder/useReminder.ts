import { useEffect, useEffectEvent, useState } from 'react';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { dataOf, TRY_AGAIN } from '@/api/answers';
import { CartApi } from '@/api/cart';
import { useAction, useLoaded, useNewest } from '@/components/async';
import { reportCartCreated } from '@/features/cart/cartReports';
import { shippingExcluded } from '@/features/cart/cartRequests';
import { variantIdsOf } from '@/features/cart/lineValues';
import { useBill } from '@/features/cart/useBill';
import { getActiveGateways, USUAL_SWITCHES } from '@/features/payments/switches';
import { useGo } from '@/navigation/go';
import type { CartItem } from '@/records';
import { showNativeAlert } from '@/utils/toast';
import { reminderOrder } from './reminder';

const REMOVAL_MS = 1500;

/** What the checkout needs beside the lines. Never rejects: it can do with the usual. */
async function askTerms(lines: CartItem[]) {
  const [switches, promoExcluded] = await Promise.all([
    getActiveGateways().catch(() => USUAL_SWITCHES),
    dataOf(CartApi.getPromoExcluded({ variant_ids: variantIdsOf(lines) })).catch(() => []),
  ]);
  return { switches, promoExcluded };
}

function reportCheckout(cartItems: CartItem[], hasCoupon: boolean): void {
  const to = [MO_ENGAGE_EVENT, GOOGLE_EVENT];
  sendGenericEvent(to, 'HomePageCartItemsCheckOutSecurelyClicked', { addToCartPress: 'yes', cartItems });
  sendGenericEvent(to, 'HomePageCartItemsCouponApplied', { couponApplied: hasCoupon ? 'yes' : 'no' });
  reportCartCreated('CartItemsModal', cartItems);
}

/** The sheet's bill, its one coupon, and the way to the checkout. */
export function useReminder(lines: CartItem[], onClose: () => void) {
  const go = useGo();
  const terms = useLoaded(variantIdsOf(lines).join(), () => askTerms(lines));
  const { billData, billInput, coupon } = useBill({ lines, promoExcluded: terms.data?.promoExcluded });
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
      // A sheet that was closed while its order was being made leads nowhere.
      if (!isOpen()) return;
      const data = reminderOrder(billInput, { ...terms.data?.switches, excludedShippingSkus });
      onClose();
      go.to('Checkout', { data, isLoyalty: false, reward_usage_id: null });
    },
    () => showNativeAlert(TRY_AGAIN),
  );

  // She is charged what she sees: while the coupon changes there is no checkout, and the other way round.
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
    isCheckoutBusy: checkout.isBusy || isCouponBusy || terms.status === 'loading',
    checkOut: () => void checkout.run(),
  };
}
