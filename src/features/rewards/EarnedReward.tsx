import { openTarget } from '@/navigation/openTarget';
import { showAlert } from '@/utils/toast';
import { LoyaltyScratchCardModal } from './LoyaltyScratchCardModal';
import type { RewardCard } from './rewardCard';

type EarnedRewardProps = {
  card: RewardCard | null;
  /** The screen that the shopper earned it on. */
  pageName: string;
  /** Handed to the wallet, where coins are claimed. */
  walletData?: object;
  /** The card goes away: with true when the reward's own screen opens. */
  onDone: (isClaimed: boolean) => void;
};

/** Where the reward is used. */
function claimTarget(card: RewardCard, walletData?: object) {
  if (card.locked) return { pageToOpen: card.navigation?.pageToOpen, pageData: card };
  if (card.reward_type === 'promo_coin') return { pageToOpen: 'WalletSummary', pageData: walletData };
  return card.navigation?.pageData?.navigation;
}

/** The card of a reward that was just earned, over the screen where that happened. */
export function EarnedReward({ card, pageName, walletData, onDone }: EarnedRewardProps) {
  const claim = () => {
    const target = card && claimTarget(card, walletData);
    if (target) openTarget(target);
    onDone(!!target?.pageToOpen);
  };
  const close = (isKept?: boolean) => {
    if (isKept) showAlert('Scratch card added to your rewards section', true);
    onDone(false);
  };
  return <LoyaltyScratchCardModal visible={!!card} data={card} pageName={pageName} hideModal={() => onDone(!!card?.navigation?.pageToOpen)} onClaim={claim} onClose={close} />;
}
