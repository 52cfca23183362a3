/*
 * Checks the rules that turn a filled checkout into an order: the payload, the amount to pay,
 * whether cash on delivery is allowed, what an address must contain, and which payment options are
 * suggested again. The cases spread their changes over copies of the shared ORDER and ADDRESS, so
 * none depends on another having run before it. Most rules are tables of rows, in which a new edge
 * case is one more row.
 */
import type { UserAddress } from '@/records';
import type { CheckoutData } from '@/records/purchase';
import { validateAndParseAddress } from './addressCheck';
import { recommendedOf } from './lastUsed';
import { buildOrderPayload, type PayloadInput } from './orderPayload';
import { getCodDetails, payableBill } from './orderRules';
import { ADDRESS, ORDER } from './testOrder';

/**
 * Returns an object with nothing but billData, so it can be spread over ORDER as well as into the
 * input of buildOrderPayload.
 */
const billed = (bill: Partial<CheckoutData['billData']>) => ({ billData: { ...ORDER.billData, ...bill } });
/**
 * The bill goes in twice, inside data and as billData, and an override replaces a whole top-level
 * key. Another billData therefore leaves data.billData as it was.
 */
const input = (more: Partial<PayloadInput> = {}): PayloadInput => ({
  data: ORDER,
  billData: ORDER.billData,
  gateway: 'razorpay_app',
  shipping_address: ADDRESS,
  billing_address: ADDRESS,
  billingEmail: '',
  userProfile: { email: 'asha@example.com', primary_wallet_balance: 300 },
  ...more,
});
const sale = { kind: 'sale', currency: 'INR', status: 'success' };

test('an order with a coupon, a gift card, coins, cash and a wrapped line', () => {
  const address = { ...ADDRESS, email: 'asha@example.com' };
  // The amounts add up: 7597 less 500 for the coupon, 120.5 promo balance, 300 from the wallet and
  // 200 from the gift card leaves 6476.5 for the gateway. toEqual also fails on an extra key with
  // a defined value, so a new payload field has to be added here.
  expect(buildOrderPayload(input())).toEqual({
    billing_address: address,
    shipping_address: address,
    financial_status: 'paid',
    referral_gift_added: false,
    reward_usage_id: null,
    complexDiscountLogic: null,
    discounts: [{ discountData: ORDER.discountData, discountApplied: '500.0' }],
    discount_codes: [ORDER.discountCodes, ORDER.discountCodes],
    line_items: [
      {
        ...{ quantity: 2, variant_id: 9001, gift_card: true, sku: 'SR0101', price: 999, title: 'Aster Silver Ring', src: '101.jpg', product_id: 101 },
        ...{ gift_note_starter: 'Asha', gift_note_body: 'Happy birthday', gift_note_end: '-' },
      },
      { quantity: 1, variant_id: 9002, gift_card: false, sku: 'GDL0102', price: 5499, title: 'Fern Gold Pendant', src: '102.jpg', product_id: 102 },
    ],
    remove_invoice: false,
    email: 'asha@example.com',
    items: [
      { title: 'Aster Silver Ring', price: 999, src: '101.jpg' },
      { title: 'Fern Gold Pendant', price: 5499, src: '102.jpg' },
    ],
    user_values: {
      ...{ items: 3, total_mrp: 11997, discount_on_mrp: -4500, zenno_club_discount: 0, used_promo_balance: 120.5, used_wallet_amount: 300 },
      ...{ coupon_discount: 500, shipping: 0, total_amount: 6476.5, bill_data: ORDER.billData },
    },
    transactions: [
      { ...sale, amount: '6476.5', gateaway: 'razorpay_app' },
      { ...sale, amount: '120.5', gateway: 'promo_wallet', parent_id: null },
      { ...sale, amount: '300.0', gateway: 'primary_wallet', parent_id: null },
      { ...sale, amount: '200.0', gateway: 'qwikcilver', parent_id: null },
    ],
    giftCardDetails: ORDER.appliedGiftCards,
    qc_coupons: [{ card_number: '6000000000000001', amount: 200 }],
    usedWalletAmount: '300.0',
    initialWalletBalance: '300.0',
    initialCheckoutAmount: '7597.0',
    discountAmount: '500.0',
    checkoutFinalAmount: '6476.5',
    usedPromoBalance: '120.5',
    giftCardAmount: '200.0',
    shipping_charges: 0,
    process_cashback: true,
    isMembershipAdded: false,
  });
  // The e-mail must be filled in on copies, because a changed ADDRESS would carry over into the
  // later tests.
  expect(ADDRESS.email).toBeUndefined();
});

test.each([
  [6476.5, 'pending'],
  [0.5, 'paid'],
])('cash on delivery of %d is "%s" and has no gateway’s transaction', (totalAmount, status) => {
  // Both rows have the same data, so the status follows the separate billData: 0.5 counts as paid
  // even with cash on delivery.
  const payload = buildOrderPayload(input({ gateway: 'cod', ...billed({ totalAmount }) }));
  // The gateway's own transaction has the key gateaway, while those of the wallets and the gift
  // card have gateway and so don't count here.
  expect([payload.financial_status, payload.transactions.some(({ gateaway }) => gateaway)]).toEqual([status, false]);
});

test('a made-to-order line includes its chosen options, and a membership is included in the order', () => {
  const mtoConfig = { metal: '14kt', price: 6000, additionalPrice: 501 };
  const data = { ...ORDER, membershipAdded: true, cartItems: [{ ...ORDER.cartItems[1], mtoConfig }] };
  // The configured price of 6000 replaces that of the line, and the 501 isn't added to it but
  // joins the product's own price_variables as addon_price.
  expect(buildOrderPayload(input({ data }), { products: [{ price_variables: { makingCharges: 900 } }], goldPrice: 7000 })).toMatchObject({
    line_items: [{ price: 6000, metal: '14kt', mtoConfig, price_variables: { makingCharges: 900, addon_price: 501 } }],
    ...{ isMtoOrder: true, today_gold_price: 7000, isMembershipAdded: true, isZennoMember: true },
  });
});

// The total already includes shipping, so abroad the domestic charge is taken out first: 498 - 99
// + 1500 = 1899.
test.each([
  [498, 99, true, 1899, 1500],
  [999, 0, true, 2499, 1500],
  [498, 99, false, 498, 99],
])('a bill of %d with shipping %d, abroad %s, comes to %d', (totalAmount, shipping, abroad, toPay, shown) => {
  expect(payableBill({ ...ORDER, ...billed({ totalAmount, shipping }) }, abroad)).toMatchObject({ totalAmount: toPay, shipping: shown });
});

// The first row meets three obstacles at once and pins down that made-to-order is named first. The
// last two rows fix the limit: exactly 15,000 is still allowed.
test.each<[string, Partial<CheckoutData>, boolean, string]>([
  ['a made-to-order piece', { mtoOrder: true, disableCod: true }, true, 'COD is not available for "Made to Order" orders'],
  [
    'a delivery abroad',
    { shippingInfo: { min_amount: 450, shipping_charges: 99, international_shipping_charges: 0 } },
    true,
    'Not applicable for shipping outside India',
  ],
  ['a piece that has to be prepaid', { disableCod: true }, false, 'One or more items in your cart are not eligible for COD'],
  ['a coupon for prepaid orders', { discountData: { prepaid_only: true } }, false, 'Not available with applied discount code'],
  ['more than 15,000', billed({ totalAmount: 15000.1 }), false, 'COD not available for orders above 15k'],
  ['15,000', billed({ totalAmount: 15000 }), false, ''],
])('cash on delivery: %s', (_, more, abroad, reason) => {
  expect(getCodDetails({ ...ORDER, ...more }, abroad)).toEqual({ disabled: !!reason, reason });
});

const TYPED = { ...ADDRESS, id: undefined, full_name: ' Asha  Devi Rao', email: 'a@b.in' };

// The phone and pincode formats apply to India, so the same kind of input passes abroad. A second
// line of spaces counts as empty.
test.each<[string, UserAddress, object]>([
  ['complete', TYPED, {}],
  ['a number that is no Indian mobile', { ...TYPED, phone: '5876543210' }, { phone: 'Please enter your 10 digit phone number' }],
  ['a short number and a British postcode, abroad', { ...TYPED, phone: '587', zipcode: 'SW1A 1AA', country: 'United Kingdom' }, {}],
  ['without a second line', { ...TYPED, address1: ' ' }, { address1: 'Please add Address line 2' }],
  [
    'an apostrophe in the e-mail, and a short pincode',
    { ...TYPED, email: "o'hara@b.in", zipcode: '5600' },
    { email: 'Please enter a valid email', zipcode: 'Please enter a valid pincode' },
  ],
  ['without a phone, as saved', { ...ADDRESS, phone: '' }, {}],
  ['a digit in the name', { ...ADDRESS, first_name: 'A5ha', address2: 'सड़क' }, { first_name: 'Name cannot contain numbers' }],
])('an address: %s', (_, address, errors) => {
  // Comparing the whole object shows that all errors of an address are reported together, and no
  // others.
  expect(validateAndParseAddress(address).errors).toEqual(errors);
});

test('extra spaces are removed from a name', () => {
  // The first word becomes the first name and all the rest the last name.
  expect(validateAndParseAddress(TYPED).address).toMatchObject({ first_name: 'Asha', last_name: 'Devi Rao' });
});

test('only payment options that are still offered and need no input are recommended', () => {
  // Cash and cards have no entry to suggest, gpay isn't among the UPI apps, Simpl has its switch
  // on but no entry passed in, and ola is listed but its wallets switch is missing. The two that
  // remain keep their order.
  const used = ['cod', 'razorpay_cards', 'upi:gpay', 'upi:paytm', 'simpl_paylater', 'razorpay_netbanking:SBIN', 'razorpay_wallets:ola'];
  const switches = { cod: true, razorpay_cards: true, phonepay: true, simpl_paylater: true, razorpay_netbanking: true };
  const bankConfig = { netbanking: [{ code: 'SBIN', title: 'State Bank' }], wallet: [{ code: 'ola', title: 'Ola' }] };
  expect(recommendedOf(used, { switches, bankConfig, upiApps: ['paytm'] }).map(({ title }) => title)).toEqual(['Paytm UPI', 'State Bank']);
});
