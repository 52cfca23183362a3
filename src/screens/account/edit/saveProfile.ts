/*
 * Sends the edited profile to the server and passes the result on to the store, the device and the
 * campaign service. The server comes first: nothing is changed in the store until it has accepted.
 * A check taken before the request tells after each wait whether the same shopper is still signed
 * in.
 */
import { accepted, Refusal } from '@/api/answers';
import { sameLogin } from '@/api/identity';
import { UserApi } from '@/api/user';
import { KEYS } from '@/config/storageKeys';
import { fullName } from '@/features/profile/profileCard';
import { isProfileCompleted } from '@/features/rewards/isProfileCompleted';
import { earnTaskReward } from '@/features/rewards/taskRewards';
import { keyValue } from '@/platform/keyValue';
import { engagement } from '@/platform/vendors/engagement';
import type { UserProfile } from '@/records';
import { changeProfile } from '@/shopper/account';
import { store } from '@/store';
import { formateDate, getAge } from '@/utils/format';
import { fetchLocalProfile } from '../useAccount';
import { changesOf, type ProfileValues } from './profileForm';

/**
 * Swallows a failed write to the device, which must not disturb the form.
 */
const ignored = () => undefined;
const OCCASION_ATTRIBUTES = ['anniversary_date', 'second_occasion', 'second_occasion_date', 'surprise_list'];

/**
 * Missing names are sent as empty texts, while a missing id, e-mail address or phone number is not
 * sent at all.
 */
function identify(profile: UserProfile) {
  const name = fullName(profile);
  if (name) engagement.setUserName(name);
  engagement.setFirstName(profile.first_name ?? '');
  engagement.setLastName(profile.last_name ?? '');
  if (profile.id) engagement.setUniqueId(profile.id);
  if (profile.email) engagement.setEmail(profile.email);
  if (profile.phone) engagement.setPhone(profile.phone);
}

/** Reloads the profile, and sends the shopper's name and contacts to the campaign service. */
export async function loadProfile(): Promise<void> {
  const profile = await fetchLocalProfile();
  if (profile) identify(profile);
}

/** Stores both on the device, even if the form has errors. */
export function keepGenderAndBirthday({ gender, dob }: ProfileValues): void {
  // useEditProfile reads this back when the profile has no gender.
  keyValue.set(KEYS.user_gender, gender).catch(ignored);
  keyValue.set(KEYS.user_dob, dob).catch(ignored);
  if (!dob) return;
  engagement.setAttribute('user_age', getAge(formateDate(dob)));
  engagement.setBirthday(formateDate(dob));
}

/** Rejects if the profile wasn't saved. Null if the shopper has signed out meanwhile. */
export async function saveProfile(values: ProfileValues) {
  const isSameLogin = sameLogin();
  const profile = changesOf(values);
  // After a refusal the profile is reloaded, so the store shows what the server holds. Other
  // failures skip that, and either way the error goes on to the caller.
  const { message } = await accepted(UserApi.updateProfile({ profile, checkShopify: true })).catch((error: unknown) => {
    if (error instanceof Refusal && isSameLogin()) loadProfile();
    throw error;
  });
  if (!isSameLogin()) return null;
  changeProfile(profile);
  loadProfile();
  // changesOf leaves out empty optional fields, so those are sent here as empty texts.
  OCCASION_ATTRIBUTES.forEach((name) => engagement.setAttribute(name, profile[name] ?? ''));

  // The form's values go on top, so the test doesn't depend on the reload, which is still running.
  const isComplete = isProfileCompleted({ ...store.getState().settings.userProfile, ...values });
  const reward = isComplete ? await earnTaskReward('profile_completion') : null;
  return isSameLogin() ? { message, reward } : null;
}
