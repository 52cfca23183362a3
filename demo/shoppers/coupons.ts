import type { Product } from '../catalogue';
import { GIFT_BOX } from '../catalogue/box';
import { collection } from '../catalogue/collections';
import { priceParts } from '../catalogue/details';
import { rupees } from '../wording';
import { validOrders } from './accounts';
import { subtotalOf, type PricedLine } from './lines';
import { FREE_GIFT, SHOP_MORE } from './offers';
import type { Account } from './types';

export type Coupon = {
  name: string;
  headline: string;
  description: string;
  /** Percent off, or rupees off. */
  percent?: number;
  amount?: number;
  /** Percent off the making charges and rupees off the diamonds, once for each line. */
  parts?: { makingPercent: number; diamonds: number };
  /** Comes free with the order. */
  gift?: Product;
  /** The order must contain this. */
  needs?: Product;
  /** The highest discount, for a coupon with `percent`. */
  cap?: number;
  /** The minimum price of all pieces together. */
  minimum: number;
  /** Counts only the pieces of the collection with this handle. */
  only?: string;
  /** Only for orders that leave India. */
  abroad?: boolean;
  prepaidOnly?: boolean;
  firstOrder?: boolean;
};

export const GIFT_COUPON: Coupon = {
  name: 'FREEGIFT',
  headline: `Free ${FREE_GIFT.title}`,
  description: 'On orders of ₹2,999 and more',
  minimum: 2999,
  gift: FREE_GIFT,
};

/** The minimum price of all pieces in a box together. */
export const BOX_VALUE = 1999;
const BOX_PRICE = GIFT_BOX.variants[0].price;

/** Not offered in any list: the app adds it to the cart with the box. */
export const BOX_COUPON: Coupon = {
  name: 'FREEBOX',
  headline: 'The keepsake box comes free',
  description: `With pieces of ${rupees(BOX_VALUE)} and more in it`,
  amount: BOX_PRICE,
  minimum: BOX_VALUE + BOX_PRICE,
  needs: GIFT_BOX,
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
    only: 'gold-jewellery',
  },
  {
    name: 'MAKING20',
    headline: '20% off making charges',
    description: 'And ₹300 off the diamonds of each design',
    parts: { makingPercent: 20, diamonds: 300 },
    minimum: 0,
    only: 'lab-grown-diamonds',
  },
  {
    name: 'EARRINGS15',
    headline: '15% off earrings',
    description: 'On earrings of ₹2,500 and more',
    percent: 15,
    minimum: SHOP_MORE.trigger_amount,
    only: 'earrings',
  },
  { name: 'ABROAD500', headline: 'Flat ₹500 off', description: 'On orders sent outside India', amount: 500, minimum: 1999, abroad: true },
  GIFT_COUPON,
];

/** All coupons, but the one for a first order only if the shopper has no orders yet. For a guest that isn't known, so she sees it. */
export const couponsFor = (account?: Account) => COUPONS.filter(({ firstOrder }) => !firstOrder || !account || !validOrders(account).length);

const counted = ({ only }: Coupon, lines: PricedLine[]) =>
  only ? lines.filter(({ product }) => collection(only).products.includes(product)) : lines;

/** Why the coupon doesn't suit these lines, "" when it does. */
export function refusalOf(coupon: Coupon, lines: PricedLine[], account?: Account): string {
  const suited = counted(coupon, lines);
  if (!suited.length) return coupon.only ? `This coupon is only for ${collection(coupon.only).name.toLowerCase()}` : 'Your cart is empty';
  if (coupon.needs && !lines.some(({ product }) => product === coupon.needs)) return `This coupon is only for ${coupon.needs.title}`;
  const missing = coupon.minimum - subtotalOf(suited);
  if (missing > 0) return `Add items worth ${rupees(missing)} more to use this coupon`;
  if (coupon.firstOrder && !account) return 'Please sign in to use this coupon';
  if (coupon.firstOrder && account && validOrders(account).length) return 'This coupon is only for your first order';
  return '';
}

function offParts({ makingPercent, diamonds }: NonNullable<Coupon['parts']>, lines: PricedLine[]): number {
  const offs = lines.map(({ product, price }) => {
    const { makingCharges, diamondPrice } = priceParts(product, price);
    return (makingPercent / 100) * makingCharges + (diamondPrice ? diamonds : 0);
  });
  return Math.round(offs.reduce((sum, off) => sum + off, 0));
}

/** The coupon's discount on these lines. The shop calculates it only here. */
export function discountOf(coupon: Coupon, lines: PricedLine[]): number {
  if (coupon.parts) return offParts(coupon.parts, counted(coupon, lines));
  const base = subtotalOf(counted(coupon, lines));
  const off = coupon.percent ? Math.min(Math.ceil((coupon.percent * base) / 100), coupon.cap ?? Infinity) : (coupon.amount ?? 0);
  return Math.min(off, base);
}

/** The coupon's terms, from which the app's cart calculates the discount. */
export const couponTerms = (coupon: Coupon, lines: PricedLine[]) => ({
  name: coupon.name,
  value_type: coupon.parts ? 'complex' : coupon.percent ? 'percentage' : 'fixed_amount',
  value: coupon.percent ?? coupon.amount ?? 0,
  max_discount: coupon.cap ?? 0,
  inclusion_type: coupon.only ? 'include_selected' : 'all',
  included_skus: coupon.only ? counted(coupon, lines).map((line) => line.variant.sku) : [],
  excluded_skus: [],
  custom_logic: coupon.parts && {
    data: [
      { type: 'percentage', making_charges: coupon.parts.makingPercent },
      { type: 'fixed', diamond_price: coupon.parts.diamonds },
    ],
  },
  product_id: coupon.gift?.id ?? null,
  international_order: coupon.abroad === true,
  prepaid_only: coupon.prepaidOnly === true,
  free_gift: !!coupon.gift,
});

/** The coupon for lists of offers. The best one has rank 1. */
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
  free_gift: !!coupon.gift,
  offer_end_time: '',
  isEligible: !refusal,
  errorMsg: refusal,
});
