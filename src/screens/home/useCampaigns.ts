/*
 * Turns in-app campaign events into state that the home screen can draw: a flag for the review
 * window and a button title for the gender prompt. Events are listened to while isReady is true. A
 * gender chosen in the prompt is saved to the profile, and a reward is claimed if the prompt had
 * promised one.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { handleSelfHandledInapp } from '@/analytics/campaigns';
import { fetchToken } from '@/api/identity';
import { UserApi } from '@/api/user';
import { engagement } from '@/platform/vendors/engagement';
import { claimTaskReward } from '@/features/rewards/taskRewards';
import { isProfileCompleted } from '@/features/rewards/isProfileCompleted';
import { store } from '@/store';
import { setMoeRecommendedIdsAction } from '@/store/actions';
import { showAlert } from '@/utils/toast';

/**
 * Reads the store at the moment of the call and doesn't subscribe, so a save builds on the latest
 * profile, not on the one from when the prompt opened.
 */
const profileNow = () => store.getState().settings.userProfile;

/** The answer is "Female", "Male" or "Other". */
async function saveGender(choice: string, isWorthReward: boolean) {
  // The whole profile is sent with the gender replaced, in lower case: "Female" becomes "female".
  const profile = { ...profileNow(), gender: choice.toLowerCase() };
  const { data: answer } = await UserApi.updateProfile({ profile, checkShopify: true });
  // The reward needs both an explicit success and the promise made by the button's title.
  if (answer.success !== true || !isWorthReward) return;
  if (await claimTaskReward('profile_completion')) showAlert('Scratch card added to your rewards section', true);
}

/** Shows what in-app campaigns ask for, once `isReady`; those that came earlier wait until then. */
export function useCampaigns(isReady: boolean) {
  const [inAppReviewModal, setInAppReviewModal] = useState(false);
  /** The title of the gender prompt's button while it asks. */
  const [genderButton, setGenderButton] = useState<'Save' | 'Save and Earn' | null>(null);
  const [saveGenderLoading, setSaveGenderLoading] = useState(false);

  const handleShowInAppReviewModal = () => setInAppReviewModal(true);
  const handleShowInAppGenderSelectModal = async () => {
    const label = isProfileCompleted(profileNow(), true);
    // Without a label there is nothing to ask, and the token isn't even fetched. Without a token
    // the prompt stays closed.
    if (label && (await fetchToken())) setGenderButton(label);
  };
  // As an effect event it runs with the latest handlers, while the effect below depends on isReady
  // alone and doesn't subscribe anew at each render.
  const onCampaign = useEffectEvent((event: Parameters<typeof handleSelfHandledInapp>[0]) =>
    handleSelfHandledInapp(
      event,
      (productIds) => store.dispatch(setMoeRecommendedIdsAction(productIds)),
      handleShowInAppReviewModal,
      handleShowInAppGenderSelectModal,
      // The wishlist to share, the cart's reminder and the gift finder have no windows yet.
    ),
  );
  // What the subscription returns becomes the effect's cleanup, run when isReady changes or the
  // screen unmounts.
  useEffect(() => (isReady ? engagement.onSelfHandledCampaign((event) => onCampaign(event)) : undefined), [isReady]);

  return {
    inAppReviewModal,
    handleCloseInAppReviewModal: () => setInAppReviewModal(false),
    genderButton,
    saveGenderLoading,
    closeGender: () => setGenderButton(null),
    async handleApply(choice: string) {
      setSaveGenderLoading(true);
      // The failure is swallowed here so that the two lines below run in any case; otherwise the
      // prompt would stay open and loading.
      await saveGender(choice, genderButton === 'Save and Earn').catch(() => undefined);
      setSaveGenderLoading(false);
      setGenderButton(null);
    },
  };
}
