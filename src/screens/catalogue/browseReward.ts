import type { RewardCard } from '@/features/rewards/rewardCard';
import { earnTaskReward } from '@/features/rewards/taskRewards';
import type { Id } from '@/records';

/** In heights of the first card. */
const FAR_ENOUGH = 3;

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
      return earnTaskReward('browse_collection', { fits: (task) => task.browsing_collection_id === collectionId });
    },
  };
}
