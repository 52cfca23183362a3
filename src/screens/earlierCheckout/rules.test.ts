/*
 * Checks the checkout's pure rules with small orders and addresses: the total after deductions,
 * when cash on delivery is refused, and which typed addresses are accepted. Orders are built by
 * the cart's own `buildCheckoutData`, so the amounts start out as they would on leaving the cart.
 */
import { buildCheckoutData } from '@/features/cart/checkoutData';
import { ADDRESS } from '@/features/checkout/testOrder';
import type { CartItem } from '@/records';
import type { CheckoutData } from '@/records/purchase';
import { billingFault, shippingErrors } from './addressRules';
import { billOf, codRefusal, discountNumberSet, removeDiscount } from './amounts';

const TEN = { name: 'TEN', value_type: 'percentage', value: 10 };
const COINS = { balance: 50, percentage: 20 };

/**
 * One item at `price`. Below 450 it costs 99 to ship, and an order from abroad costs 400 more.
 */
const orderOf = (price: number, more = {}) =>
  buildCheckoutData({
    lines: [{ id: 1, price, quantity: 1, variant: { id: 11, sku: 'R1', price } } as CartItem],
    shippingInfo: { min_amount: 450, shipping_charges: 99, international_shipping_charges: 400 },
    ...more,
  });

describe('what is charged', () => {
  // 999 less 100 for the code, 50 coins and 200 from the wallet leaves 649. Without the code it is
  // 749, and with 300 off instead it is 449.
  const reduced = orderOf(999, { discountData: TEN, coinBalance: 50, walletBalance: 200 });

  test.each<[string, CheckoutData, number]>([
    ['the cart’s deductions are subtracted once', reduced, 649],
    ['and once when its code is checked again', discountNumberSet(reduced, TEN, COINS), 649],
    ['the discount of a refused code is added again', removeDiscount(reduced, COINS), 749],
    ['another code replaces the first', discountNumberSet(reduced, { name: 'FLAT', value: 300 }, COINS), 449],
    ['a code that makes the order small adds shipping', discountNumberSet(orderOf(480), TEN, COINS), 531],
    ['a code worth more than the order leaves only the shipping', discountNumberSet(reduced, { name: 'ALL', value: 5000 }, COINS), 99],
  ])('%s', (_, data, total) => {
    // At 480, ten percent off leaves 432, which is below 450, so 99 is added and the total is 531.
    // Each case is billed at home and abroad, and the two must differ by exactly 400.
    expect([billOf(data, false).totalAmount, billOf(data, true).totalAmount]).toEqual([total, total + 400]);
  });
});

// The limit is inclusive: 15000 may still be paid in cash, 15001 may not.
test.each<[CheckoutData, string]>([
  [orderOf(15000), ''],
  [orderOf(15001), 'COD not available for orders above 15k'],
  [orderOf(999, { membershipPrice: 50 }), 'COD not available for purchasing RUVO Ostra membership'],
  [orderOf(999, { discountData: { ...TEN, prepaid_only: true } }), 'Not available with this discount code'],
])('cash on delivery %#', (data, reason) => expect(codRefusal(data, false, true)).toBe(reason));

describe('a typed address', () => {
  const typed = { ...ADDRESS, id: undefined, full_name: 'Asha Rao', email: 'asha@example.com' };

  // Eleven digits fail, and so do ten that start with 5. The same number passes for Nepal, even
  // with no postal code or province.
  test.each([
    [{}, {}],
    [{ phone: '98765432101' }, { phone: 'Please add a valid 10 digit phone number' }],
    [{ phone: '5876543210' }, { phone: 'Please enter your 10 digit phone number' }],
    [{ phone: '5876543210', country: 'Nepal', zipcode: '', province: '' }, {}],
  ])('to ship to, with %j', (change, errors) => expect(shippingErrors({ ...typed, ...change })).toEqual(errors));

  // Unlike for shipping, the number that starts with 5 is refused for Nepal too. Without a second
  // argument nothing is compared.
  test('to bill differs from a typed one to ship to, and has an Indian number wherever it is', () => {
    expect(billingFault(typed)).toBeUndefined();
    expect(billingFault(typed, typed)).toBe('Billing address should not be same as shipping address.');
    expect(billingFault({ ...typed, country: 'Nepal', phone: '5876543210' })).toBe('Please add a valid mobile number');
  });
});
