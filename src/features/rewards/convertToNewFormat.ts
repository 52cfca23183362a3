/*
 * Builds checkout data for one free item, where the whole list price appears as a discount and the
 * totals are zero.
 */
import type { CartItem } from '@/records';
import type { CheckoutData } from '@/records/purchase';

/** The checkout's data for a single piece that costs nothing. */
export function convertToNewFormat(product: CartItem): CheckoutData {
  // A missing or non-numeric price counts as 0.
  const mrp = Number(product.compare_at_price) || 0;
  // A price of 999 gives a `discountMrp` of -999. Subtracting from 0 keeps a zero price at 0,
  // where a plain minus sign would give -0.
  return {
    cartItems: [{ ...product }],
    totalItems: 1,
    excludedPromoSkus: [],
    excludedShippingSkus: [],
    afterSellOrder: false,
    mtoOrder: false,
    disableCod: false,
    referral_gift_added: false,
    isGift: false,
    isPer: false,
    membershipAdded: false,
    isBuyNow: true,
    savingBlockData: null,
    discountCodes: null,
    giftMsg: '',
    zennoDiscount: 0,
    totalPerItems: 0,
    billData: {
      items: 1,
      mrp,
      discountMrp: 0 - mrp,
      zennoClubDiscount: 0,
      cashbackAmount: 0,
      shipping: 0,
      normalPrice: 0,
      zennoPrice: 0,
      cashbackPrice: 0,
      totalAmount: 0,
      giftTotal: 0,
      initialTotalAmount: 0,
      totalWithoutTransactions: 0,
    },
  };
}
