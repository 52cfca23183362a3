import { ProductApi } from '@/api/products';
import { isPincode } from '@/utils/checks';
import { getPincodeStatusFromStorage, setPincodeStatus } from '@/utils/pincodeStatus';

/** Whether the shop delivers fast there. It is asked once for each pincode; `isRefused` when it has just given no estimate. */
export async function askFastDelivery(pincode: string): Promise<{ isFast: boolean; isRefused: boolean }> {
  // The pincode is the storage key, and an address may hold any text in its place.
  const isKept = isPincode(pincode);
  const kept = isKept ? await getPincodeStatusFromStorage(pincode) : null;
  if (kept !== null) return { isFast: !!kept, isRefused: false };

  const { data: answer } = await ProductApi.checkDeliveryEstimation(pincode);
  const status = (answer.success === true && answer.data) || false;
  if (isKept) setPincodeStatus(pincode, status);
  return { isFast: !!status, isRefused: answer.success !== true };
}
