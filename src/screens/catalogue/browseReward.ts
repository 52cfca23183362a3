import type { RewardCard } from '@/features/rewards/rewardCard';
import { earnTaskReward } from '@/features/rewards/taskRewards';
import type { Id } from '@/records';

/** How far the shopper must scroll for the reward, in heights of the first card. */
const FAR_ENOUGH = 3;

/** Rewards a shopper who scrolls through a collection. The reward is requested only once a visit, even if that fails. */
export function browseReward() {
  let setHeight: (height: number) => void;
  const cardHeight = new Promise<number>((resolve) => (setHeight = resolve));
  let isTried = false;
  return {
    cardMeasured(height: number): void {
      if (height > 0) setHeight(height);
    },
    /** Resolves with a scratch card if this scroll has earned one. */
    async scrolledTo(offset: number, collectionId: Id): Promise<RewardCard | null> {
      // On a slow device the only scroll may come before the card is measured.
      const farEnough = (await cardHeight) * FAR_ENOUGH;
      if (isTried || offset <= farEnough) return null;
      isTried = true;
      return earnTaskReward('browse_collection', { fits: (task) => task.browsing_collection_id === collectionId });
    },
  };
}
