import { useEffect, useEffectEvent, useState } from 'react';
import { accepted, dataOf, Refusal } from '@/api/answers';
import { ProductApi, type DiscountPayload } from '@/api/products';
import { useNewest } from '@/components/async';
import type { CouponEntry } from '@/records/purchase';

async function judged(coupon: CouponEntry, payload?: DiscountPayload): Promise<CouponEntry> {
  const verdict = await accepted(ProductApi.checkDiscount({ name: coupon.name ?? '', ...payload })).then(
    () => ({ isEligible: true, errorMsg: '' }),
    (error: unknown) => ({ isEligible: false, errorMsg: error instanceof Refusal ? error.message : '' }),
  );
  return { ...coupon, is_exclusive: true, ...verdict };
}

async function loadRewardCoupons(payload?: DiscountPayload): Promise<CouponEntry[]> {
  const won = await dataOf(ProductApi.getRewardCoupons(), []).catch(() => []);
  return Promise.all((Array.isArray(won) ? won : []).map((coupon) => judged(coupon, payload)));
}

/** How long the cart's own offers are held back for the won coupons, which stand above them. */
const PATIENCE_MS = 1500;

type Rewards = { won: CouponEntry[] | null; isLate: boolean };
const AWAITED: Rewards = { won: null, isLate: false };

/** The coupons that the shopper has won, checked against the cart at each opening; null until that opening's answers are in. */
export function useRewardCoupons(isOpen: boolean, payload?: DiscountPayload): Rewards {
  const [rewards, setRewards] = useState(AWAITED);
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    if (isOpen) setRewards(AWAITED);
  }

  const load = useEffectEvent(() => loadRewardCoupons(payload));
  const begin = useNewest();
  useEffect(() => {
    const isNewest = begin();
    if (!isOpen) return;
    const patience = setTimeout(() => setRewards({ won: null, isLate: true }), PATIENCE_MS);
    load().then((won) => {
      clearTimeout(patience);
      if (isNewest()) setRewards(({ isLate }) => ({ won, isLate }));
    });
    return () => clearTimeout(patience);
  }, [begin, isOpen]);
  return rewards;
}
