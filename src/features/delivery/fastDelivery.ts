import { ProductApi } from '@/api/products';
import { isPincode } from '@/utils/checks';
import { getPincodeStatusFromStorage, setPincodeStatus } from '@/utils/pincodeStatus';

/** Whether the shop has fast delivery to a pincode. The answer is stored, so each pincode is requested once. `isRefused`: the server had no estimate just now. */
export async function fetchFastDelivery(pincode: string): Promise<{ isFast: boolean; isRefused: boolean }> {
  // The pincode is the storage key, but an address may have any text as its pincode.
  const canStore = isPincode(pincode);
  const stored = canStore ? await getPincodeStatusFromStorage(pincode) : null;
  if (stored !== null) return { isFast: !!stored, isRefused: false };

  const { data: answer } = await ProductApi.checkDeliveryEstimation(pincode);
  const status = (answer.success === true && answer.data) || false;
  if (canStore) setPincodeStatus(pincode, status);
  return { isFast: !!status, isRefused: answer.success !== true };
}
