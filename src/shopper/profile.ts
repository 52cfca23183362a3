import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import type { UserProfile } from '@/records';
import { parseJson } from '@/utils/json';

const ignored = () => undefined;

/** Balances aren't stored: screens merge the stored profile into the shared state, where they would replace newer ones. */
const withoutBalances = ({
  primary_wallet_balance: _cash,
  promotional_wallet_balance: _coins,
  wallet_balance: _both,
  ...profile
}: UserProfile): UserProfile => profile;

/** Never rejects: a profile that isn't stored is loaded again. */
export const setProfile = (profile: UserProfile): Promise<void> =>
  keyValue.set(KEYS.user_profile, JSON.stringify(withoutBalances(profile))).catch(ignored);

/** Null when nobody is signed in. Balances that earlier versions stored are left out. */
export async function fetchProfile(): Promise<UserProfile | null> {
  const profile = withoutBalances(parseJson<UserProfile>(await keyValue.get(KEYS.user_profile)) ?? {});
  return Object.keys(profile).length ? profile : null;
}

export function setReferralCode(code: string): void {
  keyValue.set(KEYS.referralCode, code).catch(ignored);
}

/** Not in use. Stores a placeholder for a new user, unless the device has had a user before. */
export async function checkProfile(): Promise<void> {
  if (!(await keyValue.get(KEYS.userProfile))) await keyValue.set(KEYS.userProfile, JSON.stringify({ id: 'new_user' })).catch(ignored);
}

/** The visitor's id from before the sign-in. The sign-in screen creates it. */
export const getRandomId = (): Promise<string | null> => keyValue.get(KEYS.random_id);
