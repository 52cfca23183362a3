import type { JewelleryType } from '../catalogue';
import { rupees } from '../wording';
import { validOrders } from './accounts';
import { subtotalOf, type PricedLine } from './lines';
import type { Account } from './types';

export type Coupon = {
  name: string;
  headline: string;
  description: string;
  /** Percent off, or rupees off. */
  percent?: number;
  amount?: number;
  /** The most that percents take off. */
  cap?: number;
  /** What the pieces must cost together. */
  minimum: number;
  /** Counts only pieces of this kind. */
  only?: JewelleryType;
  prepaidOnly?: boolean;
  firstOrder?: boolean;
};

export const COUPONS: Coupon[] = [
  { name: 'RUVO10', headline: 'Get 10% off, up to ₹500', description: 'On orders of ₹999 and more', percent: 10, cap: 500, minimum: 999 },
  { name: 'FLAT200', headline: 'Flat ₹200 off', description: 'On orders of ₹1,499 and more', amount: 200, minimum: 1499 },
  {
    name: 'FIRST15',
    headline: '15% off your first order, up to ₹750',
    description: 'For your first order after signing in',
    percent: 15,
    cap: 750,
    minimum: 499,
    firstOrder: true,
  },
  {
    name: 'PREPAID5',
    headline: 'Extra 5% off, up to ₹250',
    description: 'On orders paid online',
    percent: 5,
    cap: 250,
    minimum: 0,
    prepaidOnly: true,
  },
  {
    name: 'GOLD1000',
    headline: '₹1,000 off gold jewellery',
    description: 'On gold pieces of ₹10,000 and more',
    amount: 1000,
    minimum: 10000,
    only: 'gold',
  },
];


const counted = (coupon: Coupon, lines: PricedLine[]) =>
  coupon.only ? lines.filter((line) => line.product.jewelleryType === coupon.only) : lines;

/** Why the coupon doesn't suit these lines, "" when it does. */
export function refusalOf(coupon: Coupon, lines: PricedLine[], account?: Account): string {
  const suited = counted(coupon, lines);
  if (!suited.length) return coupon.only ? `This coupon is only for ${coupon.only} jewellery` : 'Your cart is empty';
  const missing = coupon.minimum - subtotalOf(suited);
  if (missing > 0) return `Add items worth ${rupees(missing)} more to use this coupon`;
  if (coupon.firstOrder && !account) return 'Please sign in to use this coupon';
  if (coupon.firstOrder && account && validOrders(account).length) return 'This coupon is only for your first order';
  return '';
}

export function discountOf(coupon: Coupon, lines: PricedLine[]): number {
  const base = subtotalOf(counted(coupon, lines));
  const off = coupon.percent ? Math.min(Math.ceil((coupon.percent * base) / 100), coupon.cap ?? Infinity) : (coupon.amount ?? 0);
  return Math.min(off, base);
}

/** The coupon as the cart reckons with it. */
export const couponTerms = (coupon: Coupon, lines: PricedLine[]) => ({
  name: coupon.name,
  value_type: coupon.percent ? 'percentage' : 'fixed_amount',
  value: coupon.percent ?? coupon.amount,
  max_discount: coupon.cap ?? 0,
  inclusion_type: coupon.only ? 'include_selected' : 'all',
  included_skus: coupon.only ? counted(coupon, lines).map((line) => line.variant.sku) : [],
  excluded_skus: [],
  custom_logic: null,
  product_id: null,
  international_order: false,
  prepaid_only: coupon.prepaidOnly === true,
  free_gift: false,
});

/** The coupon as lists of offers show it; the best discount ranks first. */
export const couponCard = (coupon: Coupon, rank: number, refusal = '') => ({
  name: coupon.name,
  type: 'coupon',
  rank,
  info_text: coupon.headline,
  info_description: coupon.description,
  new_info_text: coupon.headline,
  new_info_description: coupon.description,
  prerequisite_subtotal_range: coupon.minimum,
  prerequisite_quantity_range: 0,
  prepaid_only: coupon.prepaidOnly === true,
  login_only: coupon.firstOrder === true,
  free_gift: false,
  offer_end_time: '',
  isEligible: !refusal,
  errorMsg: refusal,
});
