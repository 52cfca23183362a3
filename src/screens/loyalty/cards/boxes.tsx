import { useState } from 'react';
import { useAction } from '@/components/async/useAction';
import { claimIntoWallet, openRewardInfo } from '@/features/rewards/claim';
import { EarnedReward } from '@/features/rewards/EarnedReward';
import type { RewardCard } from '@/features/rewards/rewardCard';
import { useGo } from '@/navigation/go';
import { LOCKED, UNLOCKED } from '../pictures';
import { reportCard } from '../reports';
import { TitledBox } from '../TitledBox';
import { ScratchCardView } from './ScratchCardView';

type BoxProps = { couponData: RewardCard[] };

/** The rewards that can be claimed. A press puts coins into the wallet at once, and opens the page of any other reward. */
export function ReadyToClaim({ couponData }: BoxProps) {
  const go = useGo();
  const { run: handleOnPress, isBusy } = useAction((card: RewardCard) => {
    reportCard(card);
    return card.reward_type === 'promo_coin' ? claimIntoWallet(card, go.isFocused) : openRewardInfo(card);
  });
  return (
    <TitledBox title="Ready to Claim" picture={UNLOCKED}>
      {couponData.map((card) => (
        <ScratchCardView
          key={card.userReward?.id}
          data={card}
          promoLoader={isBusy}
          onItemPress={() => handleOnPress(card)}
          onClaim={() => handleOnPress(card)}
        />
      ))}
    </TitledBox>
  );
}

/** The rewards that aren't scratched yet or are still locked. A card that is being scratched stays open even if the list becomes empty. */
export function ToBeCaimed({ couponData, onChange }: BoxProps & { onChange: () => void }) {
  const [selected, select] = useState<RewardCard | null>(null);
  const handleOnPress = (card: RewardCard) => {
    reportCard(card);
    if (card.scratched === true) openRewardInfo(card);
    else select(card);
  };
  const handleModalClose = (isLeaving: boolean) => {
    select(null);
    // Returning from another screen loads the cards again anyway.
    if (!isLeaving) onChange();
  };
  return (
    <>
      {couponData.length > 0 && (
        <TitledBox title="Waiting to be claimed" picture={LOCKED}>
          {couponData.map((card) => (
            <ScratchCardView key={card.userReward?.id} data={card} onItemPress={() => handleOnPress(card)} onClaim={() => openRewardInfo(card)} />
          ))}
        </TitledBox>
      )}
      <EarnedReward card={selected} pageName="LoyaltyScreen" onDone={handleModalClose} />
    </>
  );
}
