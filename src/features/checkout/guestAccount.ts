import { quietly } from '@/analytics/quietly';
import { dataOf } from '@/api/answers';
import { updateToken } from '@/api/identity';
import { UserApi } from '@/api/user';
import { CommonStateData } from '@/config/commonState';
import { tokenStore } from '@/platform/tokenStore';
import { attribution } from '@/platform/vendors/attribution';
import { engagement } from '@/platform/vendors/engagement';
import type { UserProfile } from '@/records';
import { refreshProfile } from '@/shopper/account';
import { logout } from '@/shopper/logout';

/** Whether the device holds a login. This tab of the browser doesn't know of one that another tab has made since the checkout began. */
const isLoginStored = () =>
  tokenStore.read().then(
    (token) => !!token && token !== 'null',
    () => false,
  );

async function fetchProfileOnly(): Promise<void> {
  // The stored profile is that of the shopper who has signed in elsewhere.
  if (await isLoginStored()) return;
  const profile = await refreshProfile();
  if (!profile) return;
  const { id, email, phone, first_name, last_name } = profile;
  if (id) engagement.setUniqueId(id);
  if (email) engagement.setEmail(email);
  if (first_name) engagement.setAttribute('first_name', first_name);
  if (last_name) engagement.setAttribute('last_name', last_name);
  if (phone) engagement.setPhone(phone);
  if (id) attribution.setCustomerId(id);
}

/** Creates an account for a guest. It ends when she leaves the checkout. */
export async function signUpAsGuest(email: string, phone?: string): Promise<UserProfile | null> {
  const { token, userProfile } = await dataOf(UserApi.fbLogin({ email, loginType: 'guest', phone: phone || undefined }));
  CommonStateData.updateKey('guestToken', token);
  quietly(fetchProfileOnly);
  return userProfile ?? null;
}

/** Ends the login after a guest's order, but not the one of a shopper who has signed in elsewhere meanwhile. */
export async function endGuestLogin(): Promise<void> {
  if (!(await isLoginStored())) await updateToken('');
}

/** Called when a guest leaves her checkout. What a shopper who has signed in elsewhere meanwhile has stored stays hers. */
export async function endGuestCheckout(): Promise<void> {
  CommonStateData.updateKey('guestToken', null);
  if (!(await isLoginStored())) logout();
}
