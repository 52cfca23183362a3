import { CommonActions } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { useForm, type Form } from '@/components/forms';
import { useLeaveGuard } from '@/components/useLeaveGuard';
import { KEYS } from '@/config/storageKeys';
import type { RewardCard } from '@/features/rewards/rewardCard';
import { enterShop } from '@/features/signin/onward';
import { useGo } from '@/navigation/go';
import { dispatchWhenReady } from '@/navigation/navigate';
import { keyValue } from '@/platform/keyValue';
import { store, useAppSelector } from '@/store';
import { MAIN } from '@/store/actions';
import { showAlert } from '@/utils/toast';
import { renewSecondaryProfile } from '../useAccount';
import { checkNames, uneditedChanges, valuesOf, type ProfileValues } from './profileForm';
import { keepGenderAndBirthday, loadProfile, saveProfile } from './saveProfile';

/** How long the screen stays after saving: time to read the toast, and a double tap presses nothing on the next screen. */
const LINGER_MS = 500;

const isInShop = () => store.getState().signed === MAIN;

/** Ends the sign-in and clears the history, so that Back doesn't return to it. */
function leaveSignIn() {
  if (isInShop()) dispatchWhenReady(CommonActions.reset({ index: 0, routes: [{ name: 'LoadingScreen' }] }));
  else enterShop();
}

/** Updates the form when the stored profile changes, except for the fields that the shopper has edited. */
function useFilling(form: Form<ProfileValues>) {
  const profile = useAppSelector(({ settings }) => settings.userProfile);
  const [storedGender, setStoredGender] = useState('');
  const known = useRef(form.get());

  const fill = useEffectEvent(() => {
    const latest = valuesOf({ ...profile, gender: profile?.gender || storedGender });
    // A birthday can be set only once. If the server has one, the field is locked and must show it.
    form.change({ ...uneditedChanges(form.get(), known.current, latest), ...(latest.dob && { dob: latest.dob }) });
    known.current = latest;
  });
  useEffect(() => fill(), [profile, storedGender]);

  useEffect(() => {
    loadProfile();
    renewSecondaryProfile();
    keyValue.get(KEYS.user_gender).then((gender) => setStoredGender(gender ?? ''));
  }, []);
}

/** The title says what the screen was opened for, and so decides where "Save" and Back lead. */
export function useEditProfile(title: string) {
  const go = useGo();
  const isCreating = title === 'Create Profile';
  const leadsHome = isCreating || title === 'Complete Your Profile';
  const [start] = useState(() => valuesOf(store.getState().settings.userProfile));
  const [couponData, setCouponData] = useState<RewardCard | null>(null);

  const goBack = () => (go.canGoBack() ? go.back() : go.to('Home'));
  const handleBackButtonClick = isCreating ? leaveSignIn : goBack;

  async function save(values: ProfileValues) {
    const saved = await saveProfile(values);
    if (!saved) return;
    if (saved.message) showAlert(saved.message, true);
    if (saved.reward && isInShop()) return setCouponData(saved.reward);
    await new Promise((resolve) => setTimeout(resolve, LINGER_MS));
    if (!go.isFocused()) return;
    if (!leadsHome) goBack();
    else if (isInShop()) go.to('Home');
    else enterShop();
  }

  const form = useForm(start, checkNames, save);
  useFilling(form);
  useLeaveGuard(isCreating, leaveSignIn);
  useEffect(() => addPageOpenAnalytics('EditProfile'), []);

  return {
    form,
    isCreating,
    hadAnniversary: !!start.anniversary_date,
    couponData,
    hideReward: () => setCouponData(null),
    handleBackButtonClick,
    skip() {
      sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'ProfileCreationSkipped');
      leaveSignIn();
    },
    submit() {
      keepGenderAndBirthday(form.get());
      form.submit();
    },
  };
}
