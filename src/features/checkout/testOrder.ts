/*
 * Sample data for checkout tests: a saved Indian address and an order whose bill adds up. The
 * amounts depend on each other, so a changed price, quantity or deduction has to be carried
 * through `billData`. The pieces cost 2 × 999 + 5499 = 7497, which is also `mrp` 11997 less 4500.
 * Gift wrapping adds 100, giving 7597, and 500 + 200 + 120.5 + 300 come off, leaving 6476.5.
 */
import type { UserAddress } from '@/records';
import type { CheckoutData } from '@/records/purchase';

/**
 * It has an `id`, so the checkout's `saved` step returns it as it is instead of saving it first.
 */
export const ADDRESS: UserAddress = {
  id: 55,
  first_name: 'Asha',
  last_name: 'Rao',
  phone: '9876543210',
  address1: '12 Lake View',
  address2: 'MG Road',
  city: 'Bengaluru',
  province: 'Karnataka',
  zipcode: '560001',
  country: 'India',
};

/** For tests: an order of two lines, one of them gift-wrapped, with a coupon, a gift card, coins and wallet cash. */
export const ORDER = {
  totalItems: 3,
  discountCodes: { code: 'FLAT500', type: 'fixed_amount', amount: '500' },
  discountData: { name: 'FLAT500', value_type: 'fixed_amount', value: 500 },
  appliedGiftCards: [{ code: '6000000000000001', pin: '135790', amount: 200 }],
  shippingInfo: { min_amount: 450, shipping_charges: 99, international_shipping_charges: 1500 },
  cartItems: [
    {
      ...{
        line_id: 'ring',
        id: 101,
        title: 'Aster Silver Ring',
        image_url: '101.jpg',
        price: 999,
        quantity: 2,
        variant: { id: 9001, sku: 'SR0101', price: 999 },
      },
      ...{ gift_card: true, gift_message: '{"to":"Asha","body":"Happy birthday","from":""}' },
    },
    {
      line_id: 'pendant',
      id: 102,
      title: 'Fern Gold Pendant',
      image_url: '102.jpg',
      price: 5499,
      quantity: 1,
      variant: { id: 9002, sku: 'GDL0102', price: 5499 },
      gift_card: false,
    },
  ],
  billData: {
    ...{ items: 3, mrp: 11997, discountMrp: -4500, zennoClubDiscount: 0, shipping: 0, giftTotal: 100, initialTotalAmount: 7597 },
    ...{ discounts: 500, giftCardAmount: 200, usedPromoBalance: 120.5, usedWalletAmount: 300, totalAmount: 6476.5 },
  },
} as CheckoutData;
