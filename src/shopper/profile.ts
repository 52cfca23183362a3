import { keyValue } from '@/platform/keyValue';
import { KEYS } from '@/config/storageKeys';
import type { UserProfile } from '@/records';
import { parseJson } from '@/utils/json';

const ignored = () => undefined;

/** Screens merge the stored copy into the shared state, where its balances would replace newer ones. */
const withoutBalances = ({ primary_wallet_balance: _cash, promotional_wallet_balance: _coins, wallet_balance: _both, ...profile }: UserProfile): UserProfile =>
  profile;

/** Never rejects: without it the app asks the shop again. */
export const setProfile = (profile: UserProfile): Promise<void> =>
  keyValue.set(KEYS.user_profile, JSON.stringify(withoutBalances(profile))).catch(ignored);

/** Null when nobody is signed in. Copies that earlier versions stored still hold balances. */
export async function fetchProfile(): Promise<UserProfile | null> {
  const profile = withoutBalances(parseJson<UserProfile>(await keyValue.get(KEYS.user_profile)) ?? {});
  return Object.keys(profile).length ? profile : null;
}

export function setReferralCode(code: string): void {
  keyValue.set(KEYS.referralCode, code).catch(ignored);
}

/** A device that has met no shopper yet is a new user's. */
export async function checkProfile(): Promise<void> {
  if (!(await keyValue.get(KEYS.userProfile))) await keyValue.set(KEYS.userProfile, JSON.stringify({ id: 'new_user' })).catch(ignored);
}

/** What a visitor was called before signing in; the sign-in screen makes it. */
export const getRandomId = (): Promise<string | null> => keyValue.get(KEYS.random_id);
