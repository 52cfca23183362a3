import { showAlert } from '@/utils/toast';
import { openRewardTarget } from './claim';
import { LoyaltyScratchCardModal } from './LoyaltyScratchCardModal';
import type { RewardCard } from './rewardCard';

type EarnedRewardProps = {
  card: RewardCard | null;
  /** The screen on which the shopper earned it. */
  pageName: string;
  /** Passed to the wallet when the reward is coins. */
  walletData?: { isWriteReview?: boolean };
  /** Called when the card closes. `isClaimed`: the shopper has gone on to use the reward. */
  onDone: (isClaimed: boolean) => void;
};

/** Shows the card of a reward that was just earned, above the current screen. */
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
