import { quietly } from '@/analytics/quietly';
import { isResultUnknown } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { LoyaltyApi } from '@/api/user';
import { go } from '@/navigation/go';
import { openTarget, routeOf } from '@/navigation/openTarget';
import { refreshSecondaryProfile } from '@/shopper/account';
import { holds } from '@/utils/ids';
import { showAlert } from '@/utils/toast';
import { updateRewardsData, type RewardCard } from './rewardCard';

const CLAIM_TEXTS = new Map([
  ['promo_coins', 'Add to your wallet'],
  ['coupon', 'Shop & Redeem'],
]);

/** The title of the button that uses the reward. */
export const getClaimText = ({ locked, claim_text, claim_reward_type }: RewardCard) =>
  (!locked && CLAIM_TEXTS.get(claim_reward_type ?? '')) || claim_text;

let unrecorded: Promise<unknown> = Promise.resolve();

/** Resolves when the shop knows of all scratched and claimed cards. Cards that are loaded earlier may be out of date. Never rejects. */
export const changesRecorded = () => unrecorded;

function track(change: Promise<unknown>): void {
  unrecorded = Promise.allSettled([unrecorded, change]).then(() => undefined);
}

/** Reports to the shop that the card is scratched, and then loads the shopper's rewards again. */
export function recordScratch({ userReward }: RewardCard): void {
  track(LoyaltyApi.updateScratchCard({ id: String(userReward?.id) }).then(() => void updateRewardsData()));
}

/** Credits a reward's coins to the wallet and resolves with the shop's answer. Rejects when there is no answer and the reward can still be claimed. */
export async function claimCoins({ promo_amount, userReward }: RewardCard) {
  const body = { transaction_id: null, amount: promo_amount ?? 0, reward_usage_id: userReward?.id, isTuliSpecial: true };
  const credit = changesRecorded().then(() => OrderApi.walletRecharge(body));
  track(credit);
  const answer = await credit.then(
    ({ data: { success, message } }) => ({ success: success === true, message }),
    (error: unknown) => ({ error }),
  );
  // Refreshed even after a refusal or a lost answer, as the coins may have been credited.
  const rewards = updateRewardsData();
  quietly(() => refreshSecondaryProfile());
  if (!('error' in answer)) return answer;
  // The shop lists only rewards that are still to be claimed.
  const left = isResultUnknown(answer.error) ? await rewards : null;
  if (!left || holds(left, userReward?.id ?? null)) throw answer.error;
  return { success: true, message: undefined };
}

/** Claims coins in the list of rewards or on the reward's own page. The wallet opens whatever the shop answers, unless the shopper has left. */
export async function claimIntoWallet(card: RewardCard, isStillHere: () => boolean): Promise<void> {
  const { success, message } = await claimCoins(card);
  showAlert(message || (success ? 'Reward added successfully' : 'something went wrong'), success);
  if (isStillHere()) go.to('WalletSummary');
}

export const openRewardInfo = (card: RewardCard) => go.to('RewardsInfoScreen', { data: card });

/** The target where the reward is used, if it has one. */
export function ownTarget(card: RewardCard) {
  const target = card.navigation?.pageData?.navigation;
  return routeOf(target) ? target : null;
}

/**
 * Opens what follows a scratched card: the wallet for coins (with `walletData`), or the target of a coupon. A locked reward, or one without
 * a target, such as a gift, opens its own page.
 */
export function openRewardTarget(card: RewardCard, walletData?: { isWriteReview?: boolean }): void {
  const target = ownTarget(card);
  if (!card.locked && card.reward_type === 'promo_coin') go.to('WalletSummary', walletData && { data: walletData });
  else if (!card.locked && target) openTarget(target);
  else openRewardInfo({ ...card, scratched: true });
}
