import { useState } from 'react';
import { dataOf } from '@/api/answers';
import { CartApi } from '@/api/cart';
import { useOptional } from '@/components/async';
import { useScreenFocus } from '@/components/useScreenFocus';
import { fetchGiftMessages, getCustomPromo } from '@/features/cart/cartRequests';
import { fetchReferralItem } from '@/features/cart/freshLines';
import { skusOf, variantIdsOf } from '@/features/cart/lineValues';
import { getActiveGateways, USUAL_SWITCHES } from '@/features/payments/switches';
import type { CartParams } from '@/navigation/routeParams';
import { useAppActive } from '@/platform/useAppActive';
import type { CartItem } from '@/records';
import { useAppSelector } from '@/store';
import { checkToken, fetchAddOns, fetchFreeGiftApiInfo, fetchReferral } from './cartExtras';
import type { CartVariant } from './cartVariant';

/** Keeps the previous list while it contains all `values`, so that removing a line causes no new request. */
function useStableList<Value>(values: Value[]): Value[] {
  const [held, hold] = useState(values);
  if (values.every((value) => held.includes(value))) return held;
  hold(values);
  return values;
}

/** Everything the cart loads in addition to its lines, again on each `visit`. Nothing is requested while `visit` is null. */
export function useCartExtras(visit: string | null, lines: CartItem[], { isMto, isByob, is_loyalty_gift }: CartParams, variant: CartVariant) {
  const pincode = useAppSelector((state) => (variant.hasFastDelivery ? state.pincode.pincode : null));
  const variant_ids = useStableList(variantIdsOf(lines));
  const skus = useStableList(skusOf(lines));
  const hasCoinsBySku = variant.billRules?.billCoinPercent === undefined;
  const [isOnTop, isInFront] = [useScreenFocus(), useAppActive()];
  /**
   * For what decides what an order costs, holds or can be paid with: each request with these options is repeated, and holds up an order, at
   * most for as long as a request can take. Only the free gift's holds up none (`useCart`).
   */
  const needed = { longestWaitMs: 20_000, isHidden: !isOnTop || !isInFront };
  const referral = useOptional(isMto || isByob || is_loyalty_gift ? null : visit, fetchReferral, null, needed);
  const gift = referral.data;
  const fetchGift = async () => gift && fetchReferralItem(gift.product_id, gift.price);
  return {
    profile: useOptional<boolean>(visit, checkToken, false, needed),
    switches: useOptional(visit, getActiveGateways, USUAL_SWITCHES, needed),
    referral,
    referralGift: useOptional(gift && visit && `${visit} ${gift.product_id} ${gift.price}`, fetchGift, null, needed),
    giftExcluded: useOptional(visit, () => dataOf(CartApi.getGiftExcluded()), [], needed),
    promoExcluded: useOptional(
      variant_ids.length ? `${visit} ${variant_ids}` : null,
      () => dataOf(CartApi.getPromoExcluded({ variant_ids }), []),
      [],
      needed,
    ),
    coinPercentages: useOptional(hasCoinsBySku && skus.length ? `${skus}` : null, () => getCustomPromo({ skus }), null, needed),

    freeGift: useOptional(visit, fetchFreeGiftApiInfo, null, needed),
    addOns: useOptional(visit, fetchAddOns, { products: [], title: '' }),
    giftMsgs: useOptional(visit, fetchGiftMessages, {}),
    letters: useOptional(visit, () => dataOf(CartApi.fetchLoveLetterMsgs()), []),
    fastDelivery: useOptional(pincode || null, () => dataOf(CartApi.fetchFastDeliverySkus(pincode ?? '')), {}),
  };
}
