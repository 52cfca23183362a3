import type { CartItem, Id } from '@/records';
import type { ComplexDiscountLogic, ComplexRule, DiscountData } from '@/records/purchase';
import { isAmong } from '@/utils/ids';
import { amountOf, lineTotalOf, skuOf, subtotalOf, sum, unitPriceOf, variantIdsOf } from './lineValues';

export type LineDiscount = {
  variantId?: Id;
  sku?: string;
  /** Of one unit. */
  price: number;
  /** The whole line's share. Each is rounded by itself, so they need not add up to the discount. */
  discountAmount: number;
  /** Of one unit, less its part of the share. */
  finalPrice: number;
};

export type Discount = { discountAmount: number; customLogic: ComplexDiscountLogic | null; itemWiseDiscounts: LineDiscount[] };

/** What the rules take off the making charges or the diamonds. A piece without that cost gets nothing off it. */
const partOff = (rules: ComplexRule[], part: 'making_charges' | 'diamond_price', cost: number) =>
  sum(cost ? rules : [], (rule) => {
    if (rule.type === 'percentage') return (amountOf(rule[part]) / 100) * cost;
    return rule.type === 'fixed' ? amountOf(rule[part]) : 0;
  });

/** Counts once for each entry, whatever the line's quantity: the order's lines carry the same figures. */
function calculateComplexDiscount(logic: DiscountData['custom_logic'], entries: NonNullable<DiscountData['price_variable_data']>): ComplexDiscountLogic {
  const rules = logic?.data ?? [];
  const shares = (logic?.data ? entries : []).map(({ variant_id, price_variables: costs }) => {
    const makingChargesDiscount = partOff(rules, 'making_charges', amountOf(costs?.makingCharges));
    const diamondPriceDiscount = partOff(rules, 'diamond_price', amountOf(costs?.diamondPrice));
    return [variant_id, { makingChargesDiscount, diamondPriceDiscount, totalDiscount: makingChargesDiscount + diamondPriceDiscount }] as const;
  });
  return {
    ...logic,
    makingChargesDiscount: sum(shares, ([, share]) => share.makingChargesDiscount),
    diamondPriceDiscount: sum(shares, ([, share]) => share.diamondPriceDiscount),
    discountPerVariants: Object.fromEntries(shares),
  };
}

/** In whole rupees. The crumbs that binary fractions leave don't count: 1.1 % of 3,000 is 33 and not 34. */
const percentRoundedUp = (percent: number, base: number) => Math.ceil(Number(((percent * base) / 100).toFixed(4)));

function uncapped(coupon: DiscountData, base: number, named: CartItem[]): { amount: number; customLogic: ComplexDiscountLogic | null } {
  if (coupon.value_type === 'complex') {
    const ids = variantIdsOf(named);
    const entries = (coupon.price_variable_data ?? []).filter(({ variant_id }) => isAmong(variant_id, ids));
    const customLogic = calculateComplexDiscount(coupon.custom_logic, entries);
    return { amount: Math.round(Number((customLogic.makingChargesDiscount + customLogic.diamondPriceDiscount).toFixed(2))), customLogic };
  }
  const isPercent = coupon.value_type === 'percentage' || coupon.value_type === 'mixed';
  return { amount: isPercent ? percentRoundedUp(Number(coupon.value), base) : parseInt(`${coupon.value}`, 10), customLogic: null };
}

/** Turns an accepted coupon into money. `total` is the bill before it. Null when its value is no number. */
export function calculateDisount(coupon: DiscountData, lines: CartItem[], total: number): Discount | null {
  const isLimited = coupon.inclusion_type === 'include_selected';
  const named = isLimited ? lines.filter((line) => coupon.included_skus?.includes(skuOf(line))) : [];
  const base = isLimited ? Math.min(total, subtotalOf(named)) : total;

  const { amount, customLogic } = uncapped(coupon, base, named);
  if (Number.isNaN(amount)) return null;
  const cap = amountOf(coupon.max_discount);
  const discountAmount = Math.min(amount, cap > 0 ? cap : Infinity, base);

  const itemWiseDiscounts = lines.map((line) => {
    const takesPart = base > 0 && (!isLimited || named.includes(line));
    const share = takesPart ? Math.round((lineTotalOf(line) / base) * discountAmount) : 0;
    const price = unitPriceOf(line);
    return { variantId: line.variant?.id, sku: line.variant?.sku, price, discountAmount: share, finalPrice: Math.max(0, price - share / line.quantity) };
  });
  return { discountAmount, customLogic, itemWiseDiscounts };
}

/** One excluded line bars coins and wallet cash for the whole bill. */
export const hasExcludedLine = (excluded: Id[], lines: CartItem[]): boolean => lines.some(({ variant }) => isAmong(variant?.id, excluded));

/** The coins that may be used of `amount`. */
export const calculateMaxPromoApplicabe = (excluded: Id[], _percentage: number, lines: CartItem[] = [], amount = 0): number =>
  hasExcludedLine(excluded, lines) ? 0 : Math.max(0, amount);
