import type { DiscountPayload } from '@/api/products';
import type { CartItem } from '@/records';
import type { BoxCoupon, CouponEntry } from '@/records/purchase';
import { skusOf, subtotalOf, unitPriceOf, unitsOf } from './lineValues';

/** The lines in the form that the backend needs to check coupons. */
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

/** Whether a coupon is valid without another check: the number of pieces is the same, and no other products were added. */
export const isStillValid = (checked: DiscountPayload, now: DiscountPayload): boolean =>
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

/** The coupon of a box comes first. A coupon without a rank is ranked by its position. */
export const rankedCoupons = (offered: CouponEntry[], box?: BoxCoupon | null): CouponEntry[] =>
  [...(box ? [boxEntry(box)] : []), ...offered].map((coupon, at) => ({ ...coupon, rank: coupon.rank || at }));

export const bestCoupon = (ranked: CouponEntry[]): CouponEntry | null =>
  ranked.reduce<CouponEntry | null>((best, coupon) => (coupon.isEligible && (!best || (coupon.rank ?? 0) < (best.rank ?? 0)) ? coupon : best), null);

/** Why a coupon can't be applied: the amount that is missing in the cart, otherwise the backend's reason. */
export function getEligibleText({ prerequisite_subtotal_range: minimum, errorMsg }: CouponEntry, total: number): string {
  if (minimum && minimum > total) return `Add items worth Rs ${Number((minimum - total).toFixed(2))} more to avail this coupon`;
  return errorMsg ?? '';
}
