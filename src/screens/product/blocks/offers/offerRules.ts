import { ProductApi } from '@/api/products';
import type { Id } from '@/records';
import type { CouponEntry } from '@/records/purchase';
import { getFloatPercentageOfNew } from '@/utils/format';
import { listOf } from '../records';

/** The shopper's own coupons, then everyone's. If one list fails, the other is still shown. */
export async function getCoupons(id: Id): Promise<CouponEntry[]> {
  const won = await ProductApi.getRewardCoupons({ id }).catch(() => null);
  const open = await ProductApi.displayCoupons({ id }).catch(() => null);
  return [...listOf(won?.data?.data).map((coupon) => ({ ...coupon, is_exclusive: true })), ...listOf(open?.data?.data?.coupons)];
}

/** How many coins can be used for this price, and what is left to pay. Only an estimate, as the cart has rules of its own. */
export function coinOffer(price: number, balance: number, percentage: number): { coins: number; rest: number } | null {
  const coins = Math.min(balance, getFloatPercentageOfNew(percentage, price));
  return coins > 0 ? { coins: Math.round(coins), rest: Math.round(Math.max(0, price - coins)) } : null;
}
