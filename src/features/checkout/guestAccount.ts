import { quietly } from '@/analytics/quietly';
import { dataOf } from '@/api/answers';
import { UserApi } from '@/api/user';
import { CommonStateData } from '@/config/commonState';
import { attribution } from '@/platform/vendors/attribution';
import { engagement } from '@/platform/vendors/engagement';
import type { UserProfile } from '@/records';
import { refreshProfile } from '@/shopper/account';

async function fetchProfileOnly(): Promise<void> {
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
