import { useEffect, useEffectEvent, useState } from 'react';
import { accepted, dataOf, Refusal } from '@/api/answers';
import { ProductApi, type DiscountPayload } from '@/api/products';
import { useNewest } from '@/components/async';
import type { CouponEntry } from '@/records/purchase';

async function withEligibility(coupon: CouponEntry, payload?: DiscountPayload): Promise<CouponEntry> {
  const eligibility = await accepted(ProductApi.checkDiscount({ name: coupon.name ?? '', ...payload })).then(
    () => ({ isEligible: true, errorMsg: '' }),
    (error: unknown) => ({ isEligible: false, errorMsg: error instanceof Refusal ? error.message : '' }),
  );
  return { ...coupon, is_exclusive: true, ...eligibility };
}

async function loadRewardCoupons(payload?: DiscountPayload): Promise<CouponEntry[]> {
  const won = await dataOf(ProductApi.getRewardCoupons(), []).catch(() => []);
  return Promise.all((Array.isArray(won) ? won : []).map((coupon) => withEligibility(coupon, payload)));
}

/** How long the cart's offers wait for the won coupons, which are listed above them. */
const LONGEST_WAIT_MS = 1500;

type Rewards = { won: CouponEntry[] | null; isLate: boolean };
const LOADING: Rewards = { won: null, isLate: false };

/**
 * The coupons that the shopper has won. They are loaded and checked for the cart whenever the sheet opens; until then `won` is null. `isLate` tells
 * that they took too long to be listed first, as the cart's offers were there before them.
 */
export function useRewardCoupons(isOpen: boolean, hasOffers: boolean, payload?: DiscountPayload): Rewards {
  const [rewards, setRewards] = useState(LOADING);
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    if (isOpen) setRewards(LOADING);
  }

  const load = useEffectEvent(() => loadRewardCoupons(payload));
  const isBehindOffers = useEffectEvent(() => hasOffers);
  const begin = useNewest();
  useEffect(() => {
    const isNewest = begin();
    if (!isOpen) return;
    const timer = setTimeout(() => setRewards({ won: null, isLate: true }), LONGEST_WAIT_MS);
    load().then((won) => {
      clearTimeout(timer);
      const isBehind = isBehindOffers();
      if (isNewest()) setRewards(({ isLate }) => ({ won, isLate: isLate && isBehind }));
    });
    return () => clearTimeout(timer);
  }, [begin, isOpen]);
  return rewards;
}
