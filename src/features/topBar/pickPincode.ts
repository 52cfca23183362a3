import { KEYS } from '@/config/storageKeys';
import { fetchFastDelivery } from '@/features/delivery/fastDelivery';
import { keyValue } from '@/platform/keyValue';
import { store } from '@/store';
import { setPincode } from '@/store/actions';

/**
 * Sets the app's pincode at once, without fast delivery until the shop confirms it. The shop's answer is ignored if the pincode has changed
 * meanwhile. Returns whether a listing should load again. Never rejects.
 */
export async function pickPincode(pincode: string): Promise<boolean> {
  if (!pincode) return false;
  store.dispatch(setPincode(pincode, false));
  // Stored for the product pages, which start with it.
  keyValue.set(KEYS.deliveryPincode, pincode).catch(() => undefined);

  const answer = await fetchFastDelivery(pincode).catch(() => null);
  if (!answer || store.getState().pincode.pincode !== pincode) return false;
  store.dispatch(setPincode(pincode, answer.isFast));
  return !answer.isRefused;
}
