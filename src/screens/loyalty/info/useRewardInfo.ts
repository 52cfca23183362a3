/*
 * Provides the state and actions behind a reward's page. `handlePress` chooses how a reward is
 * claimed and throws a `Refusal` if there is no way, and the hook runs it through `useAction`,
 * which also gives the bar its busy flag.
 */
import { useState } from 'react';
import { Refusal } from '@/api/answers';
import { useAction } from '@/components/async/useAction';
import { claimIntoWallet, ownTarget } from '@/features/rewards/claim';
import { convertToNewFormat } from '@/features/rewards/convertToNewFormat';
import type { RewardCard } from '@/features/rewards/rewardCard';
import { useGo, type Go } from '@/navigation/go';
import { openTarget } from '@/navigation/openTarget';
import { clipboard } from '@/platform/clipboard';
import { showAlert } from '@/utils/toast';
import { reportClaim, reportCopy } from '../reports';
import { checkClaimStatus } from '../rules';
import { getItem, NO_REWARD } from './freeGift';

/** Claims a reward: coins go into the wallet, a gift opens the checkout, any other reward the screen where it is used. */
export async function handlePress(card: RewardCard, go: Go): Promise<void> {
  // Reported before the outcome is known, so a claim that is refused later counts too.
  reportClaim(card);
  if (card.reward_type === 'promo_coin') return claimIntoWallet(card, go.isFocused);
  const collectionId = card.navigation?.pageData?.dynamic_collection_id;
  if (collectionId) {
    // If the gift can't be had, `getItem` throws here and the checkout isn't opened.
    const data = convertToNewFormat(await getItem(collectionId));
    return go.push('Checkout', { data, isLoyalty: true, reward_usage_id: card.userReward?.id });
  }
  const target = ownTarget(card);
  if (!target) throw new Refusal(NO_REWARD);
  openTarget(target);
}

export function useRewardInfo(card: RewardCard) {
  const go = useGo();
  // Calculated once per mount, so the number stays the same while the page is open.
  const [remainingDays] = useState(() => checkClaimStatus(card.claim_date));
  const [couponCopied, setCouponCopied] = useState(false);
  // A locked card hides its code, which also removes the copy button from the page.
  const code = card.locked ? null : card.navigation?.pageData?.coupon_code;
  const claim = useAction(() => handlePress(card, go));
  const copy = useAction(async () => {
    reportCopy(card);
    // The mark and the message wait for the clipboard, so a failed copy doesn't claim success.
    await clipboard.set(String(code));
    setCouponCopied(true);
    showAlert('Coupon copied successfully', true);
  });
  // The wrapper keeps the press event from being passed to `run` as an argument.
  return { remainingDays, code, couponCopied, handleCopy: () => copy.run(), claim };
}
