import { calculateDisount } from '@/features/cart/discount';
import { cardsPaying } from '@/features/cart/giftCardRules';
import { amountOf, skuOf, subtotalOf, toOneDecimal } from '@/features/cart/lineValues';
import { COD_LIMIT } from '@/features/checkout/orderRules';
import type { BillData, CheckoutData, DiscountData } from '@/records/purchase';
import { getPercentageOf } from '@/utils/format';
import { isAmong } from '@/utils/ids';

// Calculates with the cart's bill, from which coupon, gift cards, coins and cash are subtracted already. Functions that change the checkout's data return a copy.

export type Coins = { balance: number; percentage: number };

/** The amount on which coins may be spent. */
export const calculateMaxPromoApplicabe = ({ cartItems, excludedPromoSkus = [] }: CheckoutData, discount = 0): number =>
  Math.max(0, subtotalOf(cartItems.filter(({ variant }) => !isAmong(variant?.id, excludedPromoSkus))) - discount);

export const excludedBy = ({ excluded_skus = [] }: DiscountData, { cartItems }: CheckoutData) =>
  cartItems.filter((line) => excluded_skus?.includes(skuOf(line)));

const goodsOf = ({ normalPrice, membershipTotal = 0 }: BillData) => normalPrice + membershipTotal;

/** Gift cards, coins and cash are used in this order, each for what is still to pay. None of them pays the shipping. */
function settled(data: CheckoutData, change: Partial<BillData>): CheckoutData {
  const bill = { ...data.billData, ...change };
  const due = goodsOf(bill) - amountOf(bill.discounts) + amountOf(bill.giftTotal);
  const giftCardAmount = Math.min(amountOf(bill.giftCardAmount), due);
  const usedPromoBalance = toOneDecimal(Math.min(amountOf(bill.usedPromoBalance), due - giftCardAmount));
  const usedWalletAmount = toOneDecimal(Math.min(amountOf(bill.usedWalletAmount), due - giftCardAmount - usedPromoBalance));
  const totalAmount = toOneDecimal(due - giftCardAmount - usedPromoBalance - usedWalletAmount + bill.shipping);
  return {
    ...data,
    appliedGiftCards: data.appliedGiftCards && cardsPaying(data.appliedGiftCards, giftCardAmount),
    billData: { ...bill, giftCardAmount, usedPromoBalance, usedWalletAmount, totalAmount, totalWithoutTransactions: due + bill.shipping },
  };
}

function withDiscount(data: CheckoutData, discounts: number, code: string | undefined, coins: Coins): CheckoutData {
  const { billData: bill, shippingInfo } = data;
  const isSmall = !!shippingInfo && goodsOf(bill) - discounts < shippingInfo.min_amount;
  const share = getPercentageOf(coins.percentage, calculateMaxPromoApplicabe(data, discounts));
  return settled(data, {
    discounts,
    discount_code: code,
    complexDiscountLogic: null,
    shipping: bill.shipping || (isSmall ? shippingInfo.shipping_charges : 0),
    // Never more than in the cart, which knows how many coins each product allows.
    usedPromoBalance: Math.min(coins.balance, share, amountOf(bill.usedPromoBalance)),
  });
}

/** Applies an accepted coupon code. If it is the cart's own, the bill contains its discount already, so it isn't subtracted again. */
export function discountNumberSet(data: CheckoutData, coupon: DiscountData, coins: Coins): CheckoutData {
  const named = {
    discountData: { ...data.discountData, ...coupon },
    discountCodes: { code: coupon.name, type: coupon.value_type, amount: `${coupon.value ?? ''}` },
  };
  if (coupon.name === data.discountCodes?.code) return { ...data, ...named };
  const base = Math.max(0, goodsOf(data.billData) - subtotalOf(excludedBy(coupon, data)));
  const discount = calculateDisount(coupon, data.cartItems, base)?.discountAmount ?? 0;
  return { ...withDiscount(data, discount, coupon.name, coins), ...named, discountData: coupon, freeGiftProductId: coupon.product_id };
}

export const removeDiscount = (data: CheckoutData, coins: Coins): CheckoutData =>
  data.discountCodes ? { ...withDiscount(data, 0, undefined, coins), discountData: undefined, discountCodes: null, freeGiftProductId: null } : data;

export const vaidateWalletUsage = (data: CheckoutData, usedWalletAmount: number): CheckoutData => settled(data, { usedWalletAmount });

/** The bill with the charge for shipping abroad, which is added to the cart's shipping. */
export function billOf({ billData, shippingInfo }: CheckoutData, abroad: boolean): BillData {
  const charge = abroad ? amountOf(shippingInfo?.international_shipping_charges) : 0;
  return { ...billData, shipping: amountOf(billData.shipping) + charge, totalAmount: Math.trunc(amountOf(billData.totalAmount) + charge) };
}

export function discountTextOf({ discountData: coupon, billData }: CheckoutData): string {
  if (!coupon) return '';
  const code = (coupon.name ?? '').toUpperCase();
  if (coupon.free_gift) return `${code} (Free jewellery added to your order)`;
  return `${code} (OFF ${coupon.value_type === 'percentage' ? `${coupon.value}% ~ ` : ''}₹${billData.discounts ?? 0})`;
}

/** Why cash on delivery isn't possible; "" if it is. */
export function codRefusal(data: CheckoutData, abroad: boolean, isSwitchedOn: boolean): string {
  if (data.discountData?.prepaid_only) return 'Not available with this discount code';
  if (billOf(data, abroad).totalAmount > COD_LIMIT) return 'COD not available for orders above 15k';
  if (data.membershipAdded) return 'COD not available for purchasing RUVO Ostra membership';
  if (data.disableCod) return 'One or more items in your cart are not eligible for COD';
  return isSwitchedOn ? '' : 'Only prepaid orders';
}
