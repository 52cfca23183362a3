/*
 * Reports the start of a checkout, and completes an order once it exists: gift cards are redeemed,
 * the cart and the shopper's data are brought up to date, the purchase is reported and the
 * confirmation opens. The frozen order supplies the cart data and the payment type, the payload
 * the amounts. Side tasks go through `quietly`, apart from the redemption, and the navigation
 * doesn't wait for them.
 */
import { GOOGLE_EVENT, sendGenericEvent } from '@/analytics/events';
import { quietly } from '@/analytics/quietly';
import { fbLogPurchase } from '@/analytics/reports';
import { updateToken } from '@/api/identity';
import { constants } from '@/config/constants';
import { factsOf } from '@/features/checkout/afterOrder';
import { BeginCheckoutEvent, contentIdsOf, reportToBoth } from '@/features/checkout/checkoutEvents';
import type { FrozenOrder } from '@/features/checkout/frozenOrder';
import type { Go } from '@/navigation/go';
import { engagement } from '@/platform/vendors/engagement';
import type { OrderPayload } from '@/records/purchase';
import { refreshMembership, refreshSecondaryProfile } from '@/shopper/account';
import { takeOutOrdered } from '@/shopper/cartLines';
import { redeemGiftBalance } from './giftCards';
import { SEZZLE } from './payload';

/** The payment type. An order with nothing left to pay counts as cash on delivery, whatever was chosen. */
const paymentTypeOf = ({ gateway, details }: FrozenOrder): string => (gateway === 'cod' ? 'cod' : (details.option ?? ''));

/**
 * Shares `paymentTypeOf` with the purchase report, so both name the same type for an order.
 */
export const logInitiateCheckout = (order: FrozenOrder): void => void BeginCheckoutEvent(order.payload, paymentTypeOf(order));

function reportPurchase(payload: OrderPayload, type: string, orderName: string) {
  const { line_items, discount_codes } = payload;
  const contentIds = contentIdsOf(payload);
  // 0 for cash on delivery, 1 for every other type.
  const payInfo = type === 'cod' ? 0 : 1;
  // Both amounts are converted to numbers first, and the result is rounded down: 1299.5 less 200
  // is reported as 1099.
  const discountedPrice = Math.floor(Number(payload.initialCheckoutAmount) - Number(payload.discountAmount));
  if (type === SEZZLE && payload.isMembershipAdded) {
    engagement.setAttribute('is_tuli_member', 'yes');
    reportToBoth('ZennoMemberActivation', { app_version: constants.versionNumber });
  }
  fbLogPurchase(contentIds, contentIds.length, payInfo, discountedPrice);
  sendGenericEvent([GOOGLE_EVENT], 'Purchase', { contentIds, numItems: contentIds.length, payInfo, discountedPrice, line_items });
  const skus = line_items.map(({ sku }) => sku);
  // Spreading false adds nothing, so a key that doesn't apply is left out and not sent as
  // undefined. Sezzle orders have no `skus`, and only cash on delivery has `order_name`, with "NA"
  // for an empty name.
  reportToBoth('Ordercomp_id', { ...(type !== SEZZLE && { skus }), contentIds, payInfo, ...(type === 'cod' && { order_name: orderName || 'NA' }) });
  reportToBoth('WalletUsed', { usedAmount: payload.usedWalletAmount });
  if (discount_codes) reportToBoth('couponCodeApplied', { code: discount_codes[0]?.code, discountUsed: `${payload.discountAmount}` });
  BeginCheckoutEvent(payload, type, {});
}

/** Called once the order exists. Opens the confirmation, and does the rest in the background. */
export function confirmOrder(go: Go, order: FrozenOrder, payload: OrderPayload, orderName: string): void {
  // Taken from the frozen order, so later changes to the cart screen's choices don't alter what
  // the confirmation receives.
  const { appliedGiftCards = [], cartItems, cartIdsToDelete, isBuyNow, afterSellOrder } = order.params.data;
  redeemGiftBalance(appliedGiftCards, Number(payload.checkoutFinalAmount), orderName);
  quietly(() => takeOutOrdered(factsOf(order).lines));
  quietly(refreshSecondaryProfile);
  if (payload.isMembershipAdded) quietly(refreshMembership);
  quietly(() => reportPurchase(payload, paymentTypeOf(order), orderName));
  // Replaces the checkout, so that going back doesn't lead to the form of an order that exists
  // already.
  go.replace('OrderConfirm', {
    orderTitle: orderName,
    cartItems,
    cartIdsToDelete,
    isBuyNow,
    afterSellOrder,
    checkoutObj: payload,
    membershipAdded: payload.isMembershipAdded,
  });
  // Handed over last, after the tasks that concern the guest's cart and profile.
  if (order.isGuest) quietly(() => updateToken(''));
}
