import { useEffect, useEffectEvent, useState } from 'react';
import { showAlert } from '@/components/alerts';
import { openTarget } from '@/shell/navigation/openTarget';
import { store } from '@/store';
import { setCurrentRewardIdAction } from '@/store/actions';
import type { Id } from '@/store/models';
import type { browseReward } from './browseReward';
import type { RewardCard } from './slots';

const TASK_DONE_MS = 5000;

/** Where the claimed card leads. */
function claimTarget(card: RewardCard) {
  if (card.locked) return { pageToOpen: card.navigation?.pageToOpen, pageData: card };
  if (card.reward_type === 'promo_coin') return { pageToOpen: 'WalletSummary' };
  return card.navigation?.pageData?.navigation;
}

/** The scratch card for looking through a collection, and the task that is done by looking at one for a while. */
export function useBrowseReward(reward: ReturnType<typeof browseReward>, isFocused: () => boolean, collectionId?: Id) {
  const [card, setCard] = useState<RewardCard | null>(null);

  const endTask = useEffectEvent(() => {
    const task = store.getState().settings.currentRewardId;
    if (isFocused() && task?.type === 'collection_scroll') store.dispatch(setCurrentRewardIdAction(null));
  });
  useEffect(() => {
    const timer = setTimeout(endTask, TASK_DONE_MS);
    return () => clearTimeout(timer);
  }, []);

  const hide = () => setCard(null);
  return {
    card,
    hide,
    async followScroll(offset: number) {
      const won = collectionId ? await reward.scrolledTo(offset, collectionId) : null;
      if (won) setCard(won);
    },
    claim() {
      if (card) openTarget(claimTarget(card));
      hide();
    },
    close(isKept?: boolean) {
      if (isKept) showAlert('Scratch card added to your rewards section', true);
      hide();
    },
  };
}
