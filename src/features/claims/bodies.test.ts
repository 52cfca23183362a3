/*
 * These tests cover the request bodies of a claim, the errors of a typed address and the toast
 * after saving one. The body tests pass one shared claim straight to the builders and send
 * nothing. The saving tests swap the test shop's answer for one endpoint, then compare the toasts
 * that `saveNewAddress` caused.
 */
import { openTestShop } from '@/shopper/testShop';
import { registerToastFunction } from '@/utils/toast';
import { exchangeBody, pickupCheckBody, returnBody, warrantyPickupBody } from './bodies';
import type { Claim } from './claim';
import { BLANK_ADDRESS, returnAddressErrors, saveNewAddress } from './claimAddress';

/**
 * The pickup has its pincode only in `zip` and the delivery only in `zipcode`, so both ways to
 * fill `zip` are covered. The second line has no `selectedQuantity` and falls back to `quantity`.
 */
const claim: Claim = {
  order: { id: 7, name: '#ZX7' },
  lines: [
    { id: 1, order_item_id: 1, price: 1299.5, quantity: 3, selectedQuantity: 2, reason: 'Size issue - Too big' },
    { id: 2, order_item_id: 2, price: 899, quantity: 1, reason: 'Others - dull' },
  ],
  pickup: { zip: '400050' },
  delivery: { zipcode: '560038' },
};

test('a return holds the chosen number of pieces and the first reason', () => {
  expect(returnBody(claim)).toMatchObject({ reason: 'Size issue - Too big', line_items: [{ quantity: 2, price: 1299.5 }, { quantity: 1 }] });
});

test('each request holds both addresses with their `zip`, in the fields that it requires', () => {
  const [custom_address, delivery] = [{ zip: '400050' }, { zip: '560038' }];
  // The check cuts 1299.5 to 1299, while a return sends the price unchanged.
  expect(pickupCheckBody(claim)).toMatchObject({ custom_address, return_address: delivery, data: { skuData: [{ price: 1299 }, { price: 899 }] } });
  expect(exchangeBody(claim, 'Replacement')).toMatchObject({ custom_address, return_address: delivery, req_type: 'replace' });
  expect(warrantyPickupBody(claim)).toMatchObject({ custom_address, deliveryAddress: delivery });
});

const place = { address1: '7', address2: 'Palm Grove', province: 'Maharashtra', zipcode: '400050' };
const typed = { ...BLANK_ADDRESS, ...place, full_name: 'Mira Shah', phone: '9876501234', email: 'mira@example.com' };

// `typed` has no fault of its own, which the empty case proves, so an error can come only from the
// field replaced here.
test.each([{}, { full_name: 'Mira 2' }, { address1: ' ' }, { zipcode: '40005' }, { phone: '98765012345' }, { email: 'mira' }])(
  'only the wrong field of a typed address gets an error: %j',
  (fault) => expect(Object.keys(returnAddressErrors({ ...typed, ...fault }))).toEqual(Object.keys(fault)),
);

test.each([
  ['saves', { data: { id: 8 }, message: 'Address saved' }, 'Address saved'],
  ['refuses', { success: false, message: 'We don’t deliver there' }, 'We don’t deliver there'],
  ['fails to save', { status: 502 }, 'Oops! Failed to add new address. Please try again'],
])('she is told how it went when the shop %s a new address', async (_what, answer, told) => {
  const toasts: string[] = [];
  registerToastFunction((message) => toasts.push(message));
  openTestShop().instead['v2/users/newAddress'] = () => answer;
  await saveNewAddress(typed);
  // Comparing the whole list also fails on a second toast.
  expect(toasts).toEqual([told]);
});
