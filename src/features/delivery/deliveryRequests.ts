import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { messageOf } from '@/api/answers';
import { ProductApi } from '@/api/products';
import { KEYS } from '@/config/storageKeys';
import { isIndian, pincodeOf } from '@/features/addresses/addressHelpers';
import { keyValue } from '@/platform/keyValue';
import { getAddresses } from '@/shopper/addresses';
import { store } from '@/store';
import { setPincode } from '@/store/actions';
import { isPincode } from '@/utils/checks';
import { parseEdt, type DeliveryEstimate } from './parseEdt';

const INVALID = 'Please enter a valid pincode';

/** An estimate, or the reason why there is none. `isFailure`: the request failed, so the pincode may be valid. */
export type DeliveryResult = { estimate?: DeliveryEstimate; error?: string; isFailure?: boolean };

type Piece = { sku?: string; isPersonalised?: boolean; isMto?: boolean };

/** Never rejects. */
export async function fetchDelivery(pin: string, { sku, isPersonalised, isMto }: Piece): Promise<DeliveryResult> {
  if (!isPincode(pin)) return { error: INVALID };
  try {
    const query = { pin, isPersonalised: !!isPersonalised, sku: sku || undefined, isMto: isMto ? ('yes' as const) : undefined };
    const { error, message } = (await ProductApi.getDeliveryTimeSecondary(query)).data;
    const pincodeStatus = error ? 'deliveryNotAvailable' : 'deliveryAvailable';
    sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], 'PincodeChecked', { pincode: pin, pincodeStatus });
    return error ? { error: message || INVALID } : { estimate: parseEdt(message ?? '', Date.now()) };
  } catch (failure) {
    return { error: messageOf(failure), isFailure: true };
  }
}

/** Makes it the pincode of the whole app. If it can't be stored on the device, nothing changes. */
export const storePincode = (pincode: string) =>
  keyValue.set(KEYS.deliveryPincode, pincode).then(
    () => void store.dispatch(setPincode(pincode)),
    () => undefined,
  );

/** The pincode that a delivery box starts with; empty if none is known. On the home page, the one in the store is preferred. */
export async function startingPincode(hasSku: boolean, isHome: boolean): Promise<string> {
  const [stored, addresses] = hasSku ? await Promise.all([keyValue.get(KEYS.deliveryPincode), getAddresses()]) : [null, []];
  const current = store.getState().pincode.pincode ?? '';
  const fromAddress = pincodeOf(addresses.find(isIndian) ?? {});
  return isHome ? current || (stored ? '' : fromAddress) : stored || fromAddress || current;
}
