import { showAlert } from '@/utils/toast';
import { openRewardTarget } from './claim';
import { LoyaltyScratchCardModal } from './LoyaltyScratchCardModal';
import type { RewardCard } from './rewardCard';

type EarnedRewardProps = {
  card: RewardCard | null;
  /** The screen that the shopper earned it on. */
  pageName: string;
  /** Handed to the wallet, where coins are claimed. */
  walletData?: { isWriteReview?: boolean };
  /** The card goes away: with true when the reward's own screen opens. */
  onDone: (isClaimed: boolean) => void;
};

/** The card of a reward that was just earned, over the screen where that happened. */
export function EarnedReward({ card, pageName, walletData, onDone }: EarnedRewardProps) {
  const claim = () => {
    if (card) openRewardTarget(card, walletData);
    onDone(true);
  };
  const close = (isKept?: boolean) => {
    if (isKept) showAlert('Scratch card added to your rewards section', true);
    onDone(false);
  };
  return (
    <LoyaltyScratchCardModal
      visible={!!card}
      data={card}
      pageName={pageName}
      isLoyaltyScreen={pageName === 'LoyaltyScreen'}
      hideModal={() => onDone(true)}
      onClaim={claim}
      onClose={close}
    />
  );
}
