import { quietly } from '@/analytics/quietly';
import { accepted, TRY_AGAIN } from '@/api/answers';
import { checkToken } from '@/api/identity';
import { UserApi } from '@/api/user';
import { useAction } from '@/components/async';
import { SelectGenderModal } from '@/components/prompts';
import { isProfileCompleted } from '@/features/rewards/isProfileCompleted';
import type { RewardCard } from '@/features/rewards/rewardCard';
import { earnTaskReward } from '@/features/rewards/taskRewards';
import { refreshProfile, refreshSecondaryProfile } from '@/shopper/account';
import { store } from '@/store';
import { showAlert } from '@/utils/toast';

const profileNow = () => store.getState().settings.userProfile;

/** The button's title. Null for a guest, and for a shopper whose gender is known. */
export const genderButton = async () => ((await checkToken()) && isProfileCompleted(profileNow(), true)) || null;

/** Resolves with a reward if the gender was the last thing missing in the profile. */
async function saveGender(choice: string): Promise<RewardCard | null> {
  const completes = isProfileCompleted(profileNow(), true) === 'Save and Earn';
  await accepted(UserApi.updateProfile({ profile: { ...profileNow(), gender: choice.toLowerCase() }, checkShopify: true }));
  // Otherwise the stored profile would still have no gender, and the next save of any field would send that.
  quietly(refreshProfile);
  quietly(refreshSecondaryProfile);
  return completes ? earnTaskReward('profile_completion') : null;
}

type GenderPromptProps = { buttonTitle: string; onReward: (card: RewardCard | null) => void; onClose: () => void };

export function GenderPrompt({ buttonTitle, onReward, onClose }: GenderPromptProps) {
  const save = useAction(
    (choice: string) => saveGender(choice).then(onReward).finally(onClose),
    () => showAlert(TRY_AGAIN),
  );
  const handleApply = (choice: string) => (choice ? save.run(choice) : onClose());
  return <SelectGenderModal visible buttonTitle={buttonTitle} loading={save.isBusy} onApply={handleApply} onClose={onClose} />;
}
