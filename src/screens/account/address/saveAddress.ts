import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { accepted, Refusal } from '@/api/answers';
import type { ApiResponse } from '@/api/client';
import { fetchToken, sameLogin, updateToken } from '@/api/identity';
import { UserApi } from '@/api/user';
import { addAddress, asSaved } from '@/features/addresses/addAddress';
import { refreshAddresses } from '@/features/addresses/refreshAddresses';
import type { UserAddress } from '@/records';
import type { Purpose } from './addressRules';

const FAILED = 'Something went wrong. Please try again.';

const failed = () => Promise.reject(new Refusal(FAILED));

/** A link can open the form with `isGuest` for anybody, so a shopper who is signed in keeps her login. */
async function signupGuest({ email = '', phone }: UserAddress) {
  if (await fetchToken()) return;
  const isSameLogin = sameLogin();
  const { data, message } = await accepted(UserApi.fbLogin({ email, loginType: 'guest', phone: phone || undefined }));
  if (!data?.token) throw new Refusal(message);
  // The token is used from now on, even if the device fails to store it.
  if (isSameLogin()) await updateToken(data.token).catch(() => undefined);
}

/** The first message about a field, or else the message of the whole answer. */
function reasonOf({ data, message }: ApiResponse) {
  const [first] = data && typeof data === 'object' ? Object.values(data).flat() : [];
  return (typeof first === 'string' && first) || message || FAILED;
}

/** Resolves with the server's message and the saved address; rejects with the reason when it wasn't saved. */
export async function saveAddress(address: UserAddress, { isGuest, isEdit }: Pick<Purpose, 'isGuest' | 'isEdit'>) {
  if (isGuest) await signupGuest(address);
  const { data: answer } = await (isEdit ? UserApi.updateAddresss(address) : addAddress(address)).catch(failed);
  const { first_name, last_name, address1, address2, zipcode: pincode, city } = address;
  const report = { fullName: `${first_name} ${last_name}`, address1, address2, pincode, city, page: 'New Address' };
  sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], isEdit ? 'UpdateAddress' : 'AddAddress', report);
  if (!isEdit || answer.success === true) refreshAddresses();
  if (answer.success !== true) throw new Refusal(reasonOf(answer));
  return { message: answer.message, saved: asSaved(address, answer.data) };
}
