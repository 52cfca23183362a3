import { KEYS } from '@/config/storageKeys';
import { askFastDelivery } from '@/features/delivery/fastDelivery';
import { keyValue } from '@/platform/keyValue';
import { store } from '@/store';
import { setPincode } from '@/store/actions';

/**
 * Makes it the app's pincode at once, and without fast delivery until the shop has said otherwise. The answer counts only
 * while the app still holds that pincode. Tells whether a listing has reason to ask again; never rejects.
 */
export async function pickPincode(pincode: string): Promise<boolean> {
  if (!pincode) return false;
  store.dispatch(setPincode(pincode, false));
  // A product's page begins with the stored one.
  keyValue.set(KEYS.deliveryPincode, pincode).catch(() => undefined);

  const answer = await askFastDelivery(pincode).catch(() => null);
  if (!answer || store.getState().pincode.pincode !== pincode) return false;
  store.dispatch(setPincode(pincode, answer.isFast));
  return !answer.isRefused;
}
