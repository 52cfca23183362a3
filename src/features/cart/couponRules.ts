import type { DiscountPayload } from '@/api/products';
import type { CartItem } from '@/records';
import type { BoxCoupon, CouponEntry } from '@/records/purchase';
import { skusOf, subtotalOf, unitPriceOf, unitsOf } from './lineValues';

/** The lines as the backend judges coupons by them. */
export const couponPayload = (lines: CartItem[]): DiscountPayload => ({
  numProducts: unitsOf(lines),
  totalPrice: subtotalOf(lines),
  products: lines.map(({ id }) => id),
  skus: skusOf(lines),
  products_with_price: lines.map((line) => ({
    id: line.id,
    variant_id: line.variant?.id,
    sku: line.variant?.sku,
    price: unitPriceOf(line),
    quantity: line.quantity,
  })),
});

/** A coupon holds for as many pieces as it was checked with, and for none that the check didn't see. */
export const stillHolds = (checked: DiscountPayload, now: DiscountPayload): boolean =>
  checked.numProducts === now.numProducts && now.skus.every((sku) => checked.skus.includes(sku));

const boxEntry = ({ code, title, info_description = '', new_info_description = '' }: BoxCoupon): CouponEntry => ({
  name: code,
  type: 'coupon',
  info_text: title,
  info_description,
  new_info_text: title,
  new_info_description,
  rank: 1,
  isEligible: true,
  errorMsg: '',
});

/** A box's own coupon first; one without a rank takes its place in the list. */
export const rankedCoupons = (offered: CouponEntry[], box?: BoxCoupon | null): CouponEntry[] =>
  [...(box ? [boxEntry(box)] : []), ...offered].map((coupon, at) => ({ ...coupon, rank: coupon.rank || at }));

export const bestCoupon = (ranked: CouponEntry[]): CouponEntry | null =>
  ranked.reduce<CouponEntry | null>((best, coupon) => (coupon.isEligible && (!best || (coupon.rank ?? 0) < (best.rank ?? 0)) ? coupon : best), null);

/** Why a coupon can't be applied: what the cart lacks, else the backend's words. */
export function getEligibleText({ prerequisite_subtotal_range: minimum, errorMsg }: CouponEntry, total: number): string {
  if (minimum && minimum > total) return `Add items worth Rs ${Number((minimum - total).toFixed(2))} more to avail this coupon`;
  return errorMsg ?? '';
}
