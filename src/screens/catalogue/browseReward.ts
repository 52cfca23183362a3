import { LoyaltyApi } from '@/api/user';
import { getFinalRewards, type RewardCard, type UserReward } from '@/features/rewards/rewardCard';
import { fetchMultipleRewardInfo } from '@/features/rewards/taskRewards';
import type { Id } from '@/store/models';

type BrowseTask = { id?: Id; logic?: { browsing_collection_id?: Id } | null };

/** In heights of the first card. */
const FAR_ENOUGH = 3;

async function grantReward(collectionId: Id): Promise<RewardCard | null> {
  const tasks = (await fetchMultipleRewardInfo('browse_collection')) as BrowseTask[] | null;
  const task = tasks?.find(({ logic }) => logic?.browsing_collection_id === collectionId);
  if (!task?.id) return null;
  const { data: answer } = await LoyaltyApi.updateAssignTaskReward({ reward_id: task.id });
  return answer.data ? getFinalRewards(answer.data as UserReward) : null;
}

/** Rewards a shopper who looks through a collection: tried once in a visit, whatever comes of it. */
export function browseReward() {
  let tellHeight: (height: number) => void;
  const cardHeight = new Promise<number>((resolve) => (tellHeight = resolve));
  let isTried = false;
  return {
    cardMeasured(height: number): void {
      if (height > 0) tellHeight(height);
    },
    /** Gives the card to scratch when this scroll has earned one. */
    async scrolledTo(offset: number, collectionId: Id): Promise<RewardCard | null> {
      // On a slow device the only scroll may come before the card is measured.
      const farEnough = (await cardHeight) * FAR_ENOUGH;
      if (isTried || offset <= farEnough) return null;
      isTried = true;
      return grantReward(collectionId).catch(() => null);
    },
  };
}
