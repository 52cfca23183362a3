import { openTarget } from '@/navigation/openTarget';
import { showAlert } from '@/utils/toast';
import { LoyaltyScratchCardModal } from './LoyaltyScratchCardModal';
import type { RewardCard } from './rewardCard';

type EarnedRewardProps = {
  card: RewardCard | null;
  /** The screen that the shopper earned it on. */
  pageName: string;
  /** The card goes away. */
  onDone: () => void;
};

/** Where the reward is used. */
function claimTarget(card: RewardCard) {
  if (card.locked) return { pageToOpen: card.navigation?.pageToOpen, pageData: card };
  if (card.reward_type === 'promo_coin') return { pageToOpen: 'WalletSummary' };
  return card.navigation?.pageData.navigation;
}

/** The card of a reward that was just earned, over the screen where that happened. */
export function EarnedReward({ card, pageName, onDone }: EarnedRewardProps) {
  const claim = () => {
    if (card) openTarget(claimTarget(card));
    onDone();
  };
  const close = (isKept?: boolean) => {
    if (isKept) showAlert('Scratch card added to your rewards section', true);
    onDone();
  };
  return <LoyaltyScratchCardModal visible={!!card} data={card} pageName={pageName} hideModal={onDone} onClaim={claim} onClose={close} />;
}
