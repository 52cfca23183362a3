/*
 * Starts one timer at mount that may end the current task, and separately hands scroll offsets to
 * the reward object, whose answer decides whether a card appears. A won card stays in state until
 * hide is called.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import type { RewardCard } from '@/features/rewards/rewardCard';
import { REWARD_IDS } from '@/features/rewards/rewardIds';
import type { Id } from '@/records';
import { store } from '@/store';
import { setCurrentRewardIdAction } from '@/store/actions';
import type { browseReward } from './browseReward';

const TASK_DONE_MS = 5000;

/** Shows the scratch card for scrolling through a collection, and ends the loyalty task of looking at one for a while. */
export function useBrowseReward(reward: ReturnType<typeof browseReward>, isFocused: () => boolean, collectionId?: Id) {
  const [card, setCard] = useState<RewardCard | null>(null);

  const endTask = useEffectEvent(() => {
    // Read when the timer fires, so a task that changed in the meantime is judged by its current
    // type.
    const task = store.getState().settings.currentRewardId;
    if (isFocused() && task?.type === REWARD_IDS.COLLECTION_SCROLL) store.dispatch(setCurrentRewardIdAction(null));
  });
  useEffect(() => {
    const timer = setTimeout(endTask, TASK_DONE_MS);
    return () => clearTimeout(timer);
  }, []);

  return {
    card,
    hide: () => setCard(null),
    async followScroll(offset: number) {
      const won = collectionId ? await reward.scrolledTo(offset, collectionId) : null;
      if (won) setCard(won);
    },
  };
}
