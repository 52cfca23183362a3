import { sameLogin } from '@/api/identity';
import { KEYS } from '@/config/storageKeys';
import { askFastDelivery } from '@/features/delivery/fastDelivery';
import { keyValue } from '@/platform/keyValue';
import { store } from '@/store';
import { setPincode } from '@/store/actions';

let picks = 0;

/**
 * Makes it the app's pincode at once, and without fast delivery until the shop has said otherwise. Only the last pick's
 * answer counts. Tells whether a listing has reason to ask again; never rejects.
 */
export async function pickPincode(pincode: string): Promise<boolean> {
  if (!pincode) return false;
  const pick = ++picks;
  const isSameLogin = sameLogin();
  store.dispatch(setPincode(pincode, false));
  // A product's page begins with the stored one.
  keyValue.set(KEYS.deliveryPincode, pincode).catch(() => undefined);

  const answer = await askFastDelivery(pincode).catch(() => null);
  if (!answer || pick !== picks || !isSameLogin()) return false;
  store.dispatch(setPincode(pincode, answer.isFast));
  return !answer.isRefused;
}
