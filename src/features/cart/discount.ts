import type { CartItem, Id } from '@/records';
import type { ComplexDiscountLogic, ComplexRule, DiscountData } from '@/records/purchase';
import { isAmong } from '@/utils/ids';
import { amountOf, lineTotalOf, skuOf, subtotalOf, sum, unitPriceOf, variantIdsOf } from './lineValues';

export type LineDiscount = {
  variantId?: Id;
  sku?: string;
  /** The price of one unit. */
  price: number;
  /** The whole line's share of the discount. The shares are rounded separately, so they may not add up exactly. */
  discountAmount: number;
  /** The price of one unit after the discount. */
  finalPrice: number;
};

export type Discount = { discountAmount: number; customLogic: ComplexDiscountLogic | null; itemWiseDiscounts: LineDiscount[] };

/** The discount that the rules give on the making charges or on the diamonds. 0 if the piece has no such cost. */
const partOff = (rules: ComplexRule[], part: 'making_charges' | 'diamond_price', cost: number) =>
  sum(cost ? rules : [], (rule) => {
    if (rule.type === 'percentage') return (amountOf(rule[part]) / 100) * cost;
    return rule.type === 'fixed' ? amountOf(rule[part]) : 0;
  });

/** Each variant counts once, whatever its quantity, as the order's lines contain the same amounts. */
function calculateComplexDiscount(
  logic: DiscountData['custom_logic'],
  entries: NonNullable<DiscountData['price_variable_data']>,
): ComplexDiscountLogic {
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

/** In whole rupees. Floating-point errors are removed first, as they would make 1.1 % of 3,000 34 instead of 33. */
const percentRoundedUp = (percent: number, base: number) => Math.ceil(Number(((percent * base) / 100).toFixed(4)));

function uncappedDiscount(coupon: DiscountData, base: number, named: CartItem[]): { amount: number; customLogic: ComplexDiscountLogic | null } {
  if (coupon.value_type === 'complex') {
    const ids = variantIdsOf(named);
    const entries = (coupon.price_variable_data ?? []).filter(({ variant_id }) => isAmong(variant_id, ids));
    const customLogic = calculateComplexDiscount(coupon.custom_logic, entries);
    return { amount: Math.round(Number((customLogic.makingChargesDiscount + customLogic.diamondPriceDiscount).toFixed(2))), customLogic };
  }
  const isPercent = coupon.value_type === 'percentage' || coupon.value_type === 'mixed';
  return { amount: isPercent ? percentRoundedUp(Number(coupon.value), base) : parseInt(`${coupon.value}`, 10), customLogic: null };
}

/** Calculates the discount of an accepted coupon. `total` is the bill without it. Null if the coupon's value isn't a number. */
export function calculateDisount(coupon: DiscountData, lines: CartItem[], total: number): Discount | null {
  const isLimited = coupon.inclusion_type === 'include_selected';
  const named = isLimited ? lines.filter((line) => coupon.included_skus?.includes(skuOf(line))) : [];
  const base = isLimited ? Math.min(total, subtotalOf(named)) : total;

  const { amount, customLogic } = uncappedDiscount(coupon, base, named);
  if (Number.isNaN(amount)) return null;
  const cap = amountOf(coupon.max_discount);
  const discountAmount = Math.min(amount, cap > 0 ? cap : Infinity, base);

  const itemWiseDiscounts = lines.map((line) => {
    const takesPart = base > 0 && (!isLimited || named.includes(line));
    const share = takesPart ? Math.round((lineTotalOf(line) / base) * discountAmount) : 0;
    const price = unitPriceOf(line);
    return {
      variantId: line.variant?.id,
      sku: line.variant?.sku,
      price,
      discountAmount: share,
      finalPrice: Math.max(0, price - share / line.quantity),
    };
  });
  return { discountAmount, customLogic, itemWiseDiscounts };
}

/** Whether a line's variant is excluded from coins. One such line means that the whole bill can't use coins or wallet cash. */
export const hasExcludedLine = (excluded: Id[], lines: CartItem[]): boolean => lines.some(({ variant }) => isAmong(variant?.id, excluded));

/** How many coins can be used: `amount`, or none if a line is excluded. The percentage is ignored, as `amount` already contains it. */
export const calculateMaxPromoApplicabe = (excluded: Id[], _percentage: number, lines: CartItem[] = [], amount = 0): number =>
  hasExcludedLine(excluded, lines) ? 0 : Math.max(0, amount);
