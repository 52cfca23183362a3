import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useRetries } from '@/components/async';
import { useScreenFocus } from '@/components/useScreenFocus';
import { useAppActive } from '@/platform/useAppActive';
import type { CartItem } from '@/records';
import type { BoxCoupon } from '@/records/purchase';
import { useHeld } from '@/utils/holder';
import { createCouponActions } from './couponActions';
import { bestCoupon, couponPayload, rankedCoupons, isStillValid } from './couponRules';
import { selectedOf } from './lineValues';

export type CouponOptions = {
  freeGiftCode?: string | null;
  /** The coupon of a box, which is applied once by itself. */
  byobDiscountData?: BoxCoupon | null;
  /** See `createCouponActions`. */
  checksOnce?: boolean;
};

/** The coupon of a cart with these lines. It is checked again when the selected lines change. */
export function useCoupons(lines: CartItem[], { freeGiftCode, byobDiscountData, checksOnce }: CouponOptions = {}) {
  const [actions] = useState(() => createCouponActions({ checksOnce }));
  const { offered, offersStatus, applied, checking, acceptedCount } = useHeld(actions.state);
  const isSeen = useScreenFocus();
  const isInFront = useAppActive();
  const discountPayload = couponPayload(selectedOf(lines));

  const valid = applied && isStillValid(applied.checked, discountPayload) ? applied : null;
  const offerUnlocked = !!freeGiftCode && (checking ?? applied?.coupon.name) === freeGiftCode;

  const setOfferUnlocked = (isUnlocked: boolean) => {
    if (!freeGiftCode || isUnlocked === offerUnlocked) return;
    if (isUnlocked) actions.apply(freeGiftCode);
    else actions.resetDiscountState();
  };

  // Whenever the cart is shown, the free gift is locked again.
  const lockOffer = useEffectEvent(() => setOfferUnlocked(false));
  useEffect(() => {
    if (!isSeen) return;
    lockOffer();
    return actions.pause;
  }, [actions, isSeen]);

  const selectionKey = JSON.stringify(discountPayload);
  const follow = useEffectEvent(() => actions.follow(discountPayload));
  useEffect(() => {
    if (isSeen) follow();
  }, [selectionKey, isSeen]);

  useRetries(isSeen && isInFront && offersStatus === 'failing', actions.calculateCouponOffers);

  const boxCode = isSeen && discountPayload.numProducts > 0 ? byobDiscountData?.code : undefined;
  const triedBoxCode = useRef<string>(undefined);
  useEffect(() => {
    if (!boxCode || boxCode === triedBoxCode.current) return;
    triedBoxCode.current = boxCode;
    actions.apply(boxCode);
  }, [actions, boxCode]);

  const coupons = rankedCoupons(offered, byobDiscountData);
  return {
    coupons,
    /** The shop has neither listed nor refused the offers for the selected lines yet. Without any it isn't asked. */
    awaitsOffers: discountPayload.numProducts > 0 && offersStatus !== 'answered',
    couponItem: bestCoupon(coupons),
    couponInfoTextMap: Object.fromEntries(offered.map(({ name = '', info_text = '' }) => [name, info_text])),
    discountPayload,
    /** The applied coupon; null also while it has to be checked again for changed lines. */
    discountData: valid?.coupon ?? null,
    freeProduct: valid?.freeProduct ?? null,
    /** A coupon is being checked and may change the bill, so the checkout has to wait. */
    couponLoading: checking !== null || applied !== valid,
    /** How many coupons have been accepted. It rises in the same render as the bill that includes the new coupon. Repeated checks don't count. */
    acceptedCount,
    offerUnlocked,
    setOfferUnlocked,
    /** Applies a code. Without a code, removes the coupon. */
    handleDiscountCode: (code?: string | null) => void (code ? actions.apply(code) : actions.resetDiscountState()),
  };
}

export type Coupons = ReturnType<typeof useCoupons>;
