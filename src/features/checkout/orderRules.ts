/*
 * Decides what an order costs, where it may go and whether it can be paid in cash. `surchargeOf`
 * feeds `payableBill`, which returns a changed copy and leaves the checkout's own bill as it was.
 */
import { amountOf } from '@/features/cart/lineValues';
import type { BillData, CheckoutData } from '@/records/purchase';
import { isAmong } from '@/utils/ids';

export const COD_LIMIT = 15000;

/** How much more shipping abroad costs than the shipping that the bill already includes. */
export function surchargeOf({ shippingInfo, billData }: CheckoutData, abroad: boolean): number {
  if (!abroad) return 0;
  const charge = amountOf(shippingInfo?.international_shipping_charges);
  // With a charge of 1500 and 99.5 already billed, the surcharge is 1500 - 99 = 1401. If no
  // shipping was billed, the charge counts in full with its decimals. A cheaper charge abroad
  // gives 0, not a refund.
  return Math.max(0, billData.shipping > 0 ? Math.trunc(charge) - Math.trunc(billData.shipping) : charge);
}

export const getShippingCharge = (surcharge: number, shipping: unknown): number => amountOf(shipping) + Math.max(0, surcharge);

/** The bill that the checkout shows and charges. */
export function payableBill(data: CheckoutData, abroad: boolean): BillData {
  const { billData } = data;
  const surcharge = surchargeOf(data, abroad);
  // A negative total counts as 0 before the surcharge is added, so it can't eat up part of it.
  const totalAmount = Number((Math.max(0, amountOf(billData.totalAmount)) + surcharge).toFixed(2));
  return { ...billData, totalAmount, shipping: getShippingCharge(surcharge, billData.shipping) };
}

/**
 * The first reason that applies is the one shown; an empty text means that cash is allowed.
 * Exactly 15000 still passes. The total here lacks the surcharge, which doesn't matter, as orders
 * abroad are refused before.
 */
function codRefusal(data: CheckoutData | undefined, abroad: boolean): string {
  if (data?.mtoOrder === true) return 'COD is not available for "Made to Order" orders';
  if (abroad) return 'Not applicable for shipping outside India';
  if (data?.disableCod === true) return 'One or more items in your cart are not eligible for COD';
  if (data?.discountData?.prepaid_only) return 'Not available with applied discount code';
  return data && data.billData.totalAmount > COD_LIMIT ? 'COD not available for orders above 15k' : '';
}

export function getCodDetails(data: CheckoutData | undefined, abroad: boolean): { disabled: boolean; reason: string } {
  const reason = codRefusal(data, abroad);
  return { disabled: !!reason, reason };
}

/** Whether the order can be shipped only within India, as some pieces and all prizes can. */
export const staysInIndia = (data: CheckoutData, isLoyalty?: boolean | null): boolean =>
  !!isLoyalty || data.cartItems.some(({ variant }) => isAmong(variant?.id, data.excludedShippingSkus));

export const hasPendantWithChain = ({ cartItems }: CheckoutData, withChainTitle: string): boolean =>
  cartItems.some((line) => line.product_type === 'Gold Pendant' && line.jewellery_type === 'gold' && line.variant?.title === withChainTitle);
