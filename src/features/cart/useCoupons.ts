import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useScreenFocus } from '@/components/useScreenFocus';
import { useHeld } from '@/utils/holder';
import type { CartItem } from '@/records';
import type { BoxCoupon } from '@/records/purchase';
import { createCouponActions } from './couponActions';
import { bestCoupon, couponPayload, rankedCoupons, stillHolds } from './couponRules';
import { selectedOf } from './lineValues';

export type CouponOptions = {
  /** Of the free-gift offer. */
  freeGiftCode?: string | null;
  /** A box's coupon is applied once, unasked. */
  byobDiscountData?: BoxCoupon | null;
  /** See `createCouponActions`. */
  checksOnce?: boolean;
};

/** The coupon of a cart with these lines. It follows their selection by itself. */
export function useCoupons(lines: CartItem[], { freeGiftCode, byobDiscountData, checksOnce }: CouponOptions = {}) {
  const [actions] = useState(() => createCouponActions({ checksOnce }));
  const { offered, applied, checking, wins } = useHeld(actions.state);
  const isSeen = useScreenFocus();
  const discountPayload = couponPayload(selectedOf(lines));

  const holding = applied && stillHolds(applied.checked, discountPayload) ? applied : null;
  const offerUnlocked = !!freeGiftCode && (checking ?? applied?.coupon.name) === freeGiftCode;

  const setOfferUnlocked = (isUnlocked: boolean) => {
    if (!freeGiftCode || isUnlocked === offerUnlocked) return;
    if (isUnlocked) actions.apply(freeGiftCode);
    else actions.resetDiscountState();
  };

  // The free gift is unlocked anew on every visit.
  const lockOffer = useEffectEvent(() => setOfferUnlocked(false));
  useEffect(() => {
    if (!isSeen) return;
    lockOffer();
    return actions.rest;
  }, [actions, isSeen]);

  const selectionKey = JSON.stringify(discountPayload);
  const follow = useEffectEvent(() => actions.follow(discountPayload));
  useEffect(() => {
    if (isSeen) follow();
  }, [selectionKey, isSeen]);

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
    couponItem: bestCoupon(coupons),
    couponInfoTextMap: Object.fromEntries(offered.map(({ name = '', info_text = '' }) => [name, info_text])),
    discountPayload,
    /** Null also while it waits to be checked for a changed selection. */
    discountData: holding?.coupon ?? null,
    freeProduct: holding?.freeProduct ?? null,
    /** The bill may be about to change: no checkout meanwhile. */
    couponLoading: checking !== null || applied !== holding,
    /** Rises together with the bill that shows a coupon just chosen, and not after a recheck. */
    wins,
    offerUnlocked,
    setOfferUnlocked,
    /** Applies a code; without one it removes the coupon. */
    handleDiscountCode: (code?: string | null) => void (code ? actions.apply(code) : actions.resetDiscountState()),
  };
}

export type Coupons = ReturnType<typeof useCoupons>;
