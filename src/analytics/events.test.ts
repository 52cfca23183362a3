/*
 * Checks which vendor calls come out of one sendGenericEvent call, in which order and with which
 * values. The vendor modules write what they are asked into the shared vendorCalls list, which is
 * emptied before each test and read back as plain arrays. The long table covers the GOOGLE_EVENT
 * tag; two shorter tests cover the other tags and a service that rejects.
 */
import { firebaseAnalytics } from '@/platform/vendors/firebaseAnalytics';
import { vendorCalls } from '@/platform/vendors/record';
import { FB_EVENT, GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from './events';

// Emptied in place, because the vendor modules write to this same array.
beforeEach(() => vendorCalls.splice(0));
afterEach(() => jest.restoreAllMocks());

const reported = () => vendorCalls.map(({ service, call, values }) => [service, call, ...values]);

const piece = { id: 7, name: 'Halo ring', price: 129.5 };
/**
 * The piece as Firebase gets it: 129.5 is cut to 129, and so is the "129.9" of the order line
 * below, so one expectation fits both.
 */
const item = { item_id: 7, item_name: 'Halo ring', price: 129 };
const line_items = [{ product_id: 7, title: 'Halo ring', price: '129.9' }];
const bought = { ...item, item_brand: '', item_category: '' };
const paid = { discountedPrice: 120.7, payInfo: 1, order_name: '#R1', line_items };
const purchase = (values: object) => ['firebaseAnalytics', 'shopEvent', 'purchase', { value: 120, currency: 'INR', items: [bought], ...values }];
/**
 * Its fourth entry is used again for add_payment_info, as a purchase sends the same values in both
 * steps.
 */
const shipping = ['firebaseAnalytics', 'shopEvent', 'add_shipping_info', { value: 120, currency: 'INR', items: [bought] }];

test.each([
  [
    'any other name',
    'CartOffer',
    piece,
    [
      ['firebaseAnalytics', 'event', 'CartOffer', piece],
      ['attribution', 'event', 'CartOffer', piece],
    ],
  ],
  [
    'added to the cart',
    'AddToCart',
    piece,
    [
      ['firebaseAnalytics', 'shopEvent', 'add_to_cart', { value: 129.5, currency: 'INR', items: [item] }],
      ['attribution', 'event', 'af_add_to_cart', { af_content_id: 7, af_currency: 'INR', price: 129.5 }],
    ],
  ],
  [
    'removed from the cart',
    'RemoveFromCart',
    piece,
    [
      ['firebaseAnalytics', 'shopEvent', 'remove_from_cart', { value: 129, currency: 'INR', items: [item] }],
      ['firebaseAnalytics', 'event', 'RemoveFromCart', piece],
      ['attribution', 'event', 'RemoveFromCart', piece],
    ],
  ],
  [
    'checkout begun without an amount',
    'BeginCheckout',
    { page: 'Cart' },
    [
      ['firebaseAnalytics', 'shopEvent', 'begin_checkout', { value: 0, currency: 'INR', items: [item] }],
      ['firebaseAnalytics', 'event', 'BeginCheckout', { page: 'Cart' }],
      ['attribution', 'event', 'BeginCheckout', { page: 'Cart' }],
    ],
  ],
  [
    'checkout begun, its price in the checkout’s own spelling',
    'BeginCheckout',
    { discounedPrice: 999 },
    [
      ['firebaseAnalytics', 'shopEvent', 'begin_checkout', { value: 999, currency: 'INR', items: [item] }],
      ['firebaseAnalytics', 'event', 'BeginCheckout', { discounedPrice: 999 }],
      ['attribution', 'event', 'BeginCheckout', { discounedPrice: 999 }],
    ],
  ],
  [
    'bought online',
    'Purchase',
    paid,
    [shipping, ['firebaseAnalytics', 'shopEvent', 'add_payment_info', shipping[3]], purchase({ transaction_id: '#R1' })],
  ],
  [
    'bought with cash on delivery, the order’s name still missing',
    'Purchase',
    { ...paid, payInfo: 0, order_name: undefined },
    [shipping, purchase({})],
  ],
])('reports to Firebase and AppsFlyer: %s', async (_case, name, values, expected) => {
  // Each case gets the same order, but just BeginCheckout takes its items from there; a Purchase
  // brings line_items in its own values.
  await sendGenericEvent([GOOGLE_EVENT], name, values, { line_items });
  // The order of the calls counts too, and a call too many fails the case, such as an AppsFlyer
  // event for a Purchase.
  expect(reported()).toEqual(expected);
});

test('Facebook gets only some fields of a "NonPartnershipPurchase", MoEngage gets all', async () => {
  // The total is here to show that Facebook doesn't get it, and the two lists show how they are
  // joined with commas.
  const values = { skus: ['A', 'B'], contentIds: [1, 2], payInfo: 0, order_name: '#R1', total: 5 };
  await sendGenericEvent([FB_EVENT, MO_ENGAGE_EVENT], 'NonPartnershipPurchase', values);
  expect(reported()).toEqual([
    ['engagement', 'track', 'NonPartnershipPurchase', values],
    ['facebookEvents', 'event', 'NonPartnershipPurchase', { sku: 'A,B', contentIds: '1,2', payInfo: 0, order_name: '#R1' }],
  ]);
});

test('a failing service causes no unhandled rejection', async () => {
  jest.spyOn(firebaseAnalytics, 'event').mockRejectedValue(new Error('refused'));
  // Must stay without await: with it, the rejection would reach the test and fail it.
  sendGenericEvent([GOOGLE_EVENT], 'CartOffer');
  // A rejection that stays unhandled until here fails the test by itself.
  await new Promise((resolve) => setTimeout(resolve, 0));
});
