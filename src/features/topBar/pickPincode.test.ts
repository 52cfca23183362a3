/*
 * Checks what a pick leaves in the store and in the saved key values, and whether it asks for a
 * reload. The delivery request is faked. Answers are saved under the pincode itself, so the tests
 * use different pincodes to keep one from finding the answer of another.
 */
import type { ApiResponse } from '@/api/client';
import { ProductApi } from '@/api/products';
import { plainAnswer } from '@/api/testAnswer';
import { keyValue } from '@/platform/keyValue';
import { store } from '@/store';
import { setPincode } from '@/store/actions';
import { pickPincode } from './pickPincode';

const ask = jest.spyOn(ProductApi, 'checkDeliveryEstimation');
const answer = (body: ApiResponse) => plainAnswer<ApiResponse>(body);

// Starts with fast delivery on, so that a false afterwards must come from the pick.
beforeEach(() => {
  ask.mockReset();
  store.dispatch(setPincode('560001', true));
});

// The last three columns are fastDelivery, the result of the pick and the saved value. A failed
// request saves nothing, and neither does a text that is no pincode, since it would become a key.
test.each([
  ['fast delivery', '400001', { success: true, data: true }, true, true, 'true'],
  ['ordinary delivery', '400002', { success: true, data: null }, false, true, 'false'],
  ['no estimate', '400003', { success: false }, false, false, 'false'],
  ['no answer', '400004', null, false, false, null],
  ['something that is no pincode', 'token', { success: true, data: true }, true, true, null],
])('a pick with %s', async (_, pincode, response, fastDelivery, shouldReload, stored) => {
  ask.mockImplementation(() => (response ? Promise.resolve(answer(response)) : Promise.reject(new Error('offline'))));
  expect(await pickPincode(pincode)).toBe(shouldReload);
  expect(store.getState().pincode).toEqual({ pincode, fastDelivery });
  expect(await keyValue.get(pincode)).toBe(stored);
});

test('the late answer for an earlier pick changes nothing, and a known pincode is not requested again', async () => {
  // Makes 110002 a known pincode, so its pick is settled while the request for 110001 still waits.
  await keyValue.set('110002', 'false');
  let respond = (_: ReturnType<typeof answer>) => {};
  ask.mockReturnValue(new Promise((resolve) => (respond = resolve)));
  const earlier = pickPincode('110001');
  expect(await pickPincode('110002')).toBe(true);
  respond(answer({ success: true, data: true }));
  expect(await earlier).toBe(false);
  expect(store.getState().pincode).toEqual({ pincode: '110002', fastDelivery: false });
  // One request in all: the second pick took the saved value.
  expect(ask.mock.calls).toEqual([['110001']]);
});

test('a late answer doesn’t undo a pincode that a product’s page has set meanwhile', async () => {
  ask.mockResolvedValue(answer({ success: true, data: true }));
  const picked = pickPincode('110003');
  // Dispatched before the answer is handled. The pick must then find that its pincode is no longer
  // the current one and leave the store alone.
  store.dispatch(setPincode('793001'));
  expect(await picked).toBe(false);
  expect(store.getState().pincode).toEqual({ pincode: '793001', fastDelivery: false });
});
