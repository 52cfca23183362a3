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

/** What the button says that uses the reward. */
export const getClaimText = ({ locked, claim_text, claim_reward_type }: RewardCard) =>
  (!locked && CLAIM_TEXTS.get(claim_reward_type ?? '')) || claim_text;

let underWay: Promise<unknown> = Promise.resolve();

/** Cards that are asked for before this could be still covered, or already paid. Never rejects. */
export const changesRecorded = () => underWay;

function track(change: Promise<unknown>): void {
  underWay = Promise.allSettled([underWay, change]).then(() => undefined);
}

/** Tells the shop, once, that the card is open. The count of waiting cards follows. */
export function recordScratch({ userReward }: RewardCard): void {
  track(LoyaltyApi.updateScratchCard({ id: String(userReward?.id) }).then(() => void updateRewardsData()));
}

/** Puts a reward's coins into the wallet, and gives the shop's answer. Rejects when none comes and the reward is still to be claimed. */
export async function claimCoins({ promo_amount, userReward }: RewardCard) {
  const body = { transaction_id: null, amount: promo_amount ?? 0, reward_usage_id: userReward?.id, isTuliSpecial: true };
  const credit = changesRecorded().then(() => OrderApi.walletRecharge(body));
  track(credit);
  const answer = await credit.then(
    ({ data: { success, message } }) => ({ success: success === true, message }),
    (error: unknown) => ({ error }),
  );
  // Also after a refusal or a lost answer: the coins may be there all the same.
  const rewards = updateRewardsData();
  quietly(() => refreshSecondaryProfile());
  if (!('error' in answer)) return answer;
  // The shop lists only rewards that are still to be claimed.
  const left = isResultUnknown(answer.error) ? await rewards : null;
  if (!left || holds(left, userReward?.id ?? null)) throw answer.error;
  return { success: true, message: undefined };
}

/** A claim from the list or the reward's own page: the wallet opens whatever the shop answers, unless she has gone on meanwhile. */
export async function claimIntoWallet(card: RewardCard, isStillHere: () => boolean): Promise<void> {
  const { success, message } = await claimCoins(card);
  showAlert(message || (success ? 'Reward added successfully' : 'something went wrong'), success);
  if (isStillHere()) go.to('WalletSummary');
}

export const openRewardInfo = (card: RewardCard) => go.to('RewardsInfoScreen', { data: card });

/** Where the reward is used, if it names such a place. */
export function ownTarget(card: RewardCard) {
  const target = card.navigation?.pageData?.navigation;
  return routeOf(target) ? target : null;
}

/**
 * Where a scratched card leads: coins, once claimed, to the wallet (with `walletData`), a coupon to where it is used.
 * One that is locked, or names no such place, as a gift, opens its own page.
 */
export function openRewardTarget(card: RewardCard, walletData?: { isWriteReview?: boolean }): void {
  const target = ownTarget(card);
  if (!card.locked && card.reward_type === 'promo_coin') go.to('WalletSummary', walletData && { data: walletData });
  else if (!card.locked && target) openTarget(target);
  else openRewardInfo({ ...card, scratched: true });
}
