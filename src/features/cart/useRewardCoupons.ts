import { useEffect, useEffectEvent, useState } from 'react';
import { accepted, dataOf, Refusal } from '@/api/answers';
import { ProductApi, type DiscountPayload } from '@/api/products';
import type { CouponEntry } from '@/store/purchase';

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

/** The coupons that the shopper has won, checked against the cart at each opening; null until the first answers are in. */
export function useRewardCoupons(isOpen: boolean, payload?: DiscountPayload): CouponEntry[] | null {
  const [rewards, setRewards] = useState<CouponEntry[] | null>(null);
  const load = useEffectEvent(() => loadRewardCoupons(payload));
  useEffect(() => {
    if (!isOpen) return;
    let isNewest = true;
    load().then((coupons) => isNewest && setRewards(coupons));
    return () => {
      isNewest = false;
    };
  }, [isOpen]);
  return rewards;
}
