import type { ShopMoreSettings } from '@/config/homeStatics';
import { amountOf } from '@/features/cart/lineValues';
import type { CouponEntry } from '@/records/purchase';

export type ShopMoreOffer = { triggered: boolean; shop_more_amount: number; discount_amount: number; progress: number; trigger_offer_code: string };

/** The promoted coupon is the second of `eligible_coupons`. It is promoted only when all of them are offered for this cart. */
export function promotedCoupon({ eligible_coupons: needed = [], collection_id }: ShopMoreSettings, offered: CouponEntry[]) {
  return collection_id && needed.every(({ name }) => offered.some((coupon) => coupon.name === name)) ? needed[1] : undefined;
}

/** What the bar shows for this subtotal. Show a `triggered` offer only to a shopper who has seen the invitation before. */
export function checkShopMoreEligibility(settings: ShopMoreSettings, subtotal: number): ShopMoreOffer | null {
  const coupon = settings.eligible_coupons?.[1];
  if (!coupon || subtotal <= 0) return null;
  const [low, high] = (settings.activation_range ?? []).map(amountOf);
  const goal = amountOf(settings.trigger_amount);
  const discount = coupon.value_type === 'percentage' ? Math.round((subtotal * amountOf(coupon.value)) / 100) : amountOf(coupon.value);
  const trigger_offer_code = coupon.name ?? '';
  if (subtotal >= low && subtotal <= high) {
    return {
      triggered: false,
      shop_more_amount: Number((goal - subtotal).toFixed(2)),
      discount_amount: settings.dynamic_more_discount_amount ? discount : amountOf(settings.more_discount_amount),
      progress: ((subtotal - low) / (goal - low)) * 100,
      trigger_offer_code,
    };
  }
  return subtotal >= goal ? { triggered: true, shop_more_amount: 0, discount_amount: discount, progress: 100, trigger_offer_code } : null;
}
