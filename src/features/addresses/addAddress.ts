import { dataOf, isResultUnknown } from '@/api/answers';
import type { ApiAnswer } from '@/api/client';
import { fetchToken, sameLogin } from '@/api/identity';
import { UserApi } from '@/api/user';
import type { UserAddress } from '@/records';
import { nameOf, pincodeOf } from './addressHelpers';

/** Set while the answer to the last new address is missing, so that the shop may have saved it. */
let isStillHers: (() => boolean) | undefined;

/** The backend may trim what it saves, and write the phone number with its dialling code or as a number. */
const textOf = (address: UserAddress) =>
  [nameOf(address), address.address1, address.address2, address.city, address.province, pincodeOf(address), String(address.phone ?? '').slice(-10)]
    .map((part) =>
      String(part ?? '')
        .trim()
        .toLowerCase(),
    )
    .join('\n');

/** Saves a new address. After a lost answer it first looks whether the shop has the address, as it would otherwise be saved twice. */
export async function addAddress(address: UserAddress): Promise<ApiAnswer<UserAddress>> {
  // A guest's account lists no addresses.
  if (isStillHers?.() && (await fetchToken())) {
    const saved = (await dataOf(UserApi.fetchAddress())).find((one) => textOf(one) === textOf(address));
    isStillHers = undefined;
    if (saved) return { status: 200, headers: {}, data: { success: true, message: 'Address saved', data: saved } };
  }
  const isSameLogin = sameLogin();
  return UserApi.addNewAddress(address).catch((error: unknown) => {
    isStillHers = isResultUnknown(error) ? isSameLogin : undefined;
    throw error;
  });
}

/** The address as it was typed, with everything that the backend has answered about it. */
export const asSaved = (typed: UserAddress, answer: UserAddress | null | undefined): UserAddress => ({
  ...typed,
  ...Object.fromEntries(Object.entries(answer ?? {}).filter(([, value]) => value !== null && value !== '')),
});
