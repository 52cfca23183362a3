import { sameLogin } from '@/api/identity';
import { LoyaltyApi } from '@/api/user';
import type { Id } from '@/records';
import type { LoyaltyReward, UserReward } from '@/records/rewards';
import { store } from '@/store';
import { unlessOvertaken } from '@/utils/newest';

export type { UserReward };

const CARD_TYPES = { jackpot: 'gold', reward: 'dark', task: 'light' } as const;

/** Whether it is too early to claim the reward, and the title of its button. */
function claimState({ created_at, claim_timestamp }: Partial<UserReward>, now: number) {
  if (claim_timestamp === created_at) return { locked: false, claim_text: 'Claim Now' };
  if (claim_timestamp === null) return { locked: true, claim_text: 'Order Reaching You Soon' };
  const day = parseInt(String(claim_timestamp), 10);
  if (day > now) return { locked: true, claim_text: `Claim on ${new Date(day).toDateString().slice(4, 10)}` };
  return { locked: !day, claim_text: 'Claim Now' };
}

/** A reward in the form that all reward screens show. */
export function parseRewardObject(reward: LoyaltyReward & { userReward?: UserReward | null }, now = Date.now()) {
  const { userReward, logic, reward_type, type } = reward;
  return {
    task_title: reward.description || null,
    userReward: userReward ?? null,
    ...claimState(userReward ?? {}, now),
    reward_type: reward_type === 'promo_coins' ? ('promo_coin' as const) : ('navigation' as const),
    reward_domain: type || null,
    scratched: userReward?.scratched ?? null,
    claim_date: userReward?.claim_timestamp || null,
    type: type && Object.hasOwn(CARD_TYPES, type) ? CARD_TYPES[type as keyof typeof CARD_TYPES] : null,
    congrats_title: reward.congrats_title || null,
    congrats_subtitle: reward.congrats_subtitle || null,
    offer_text: reward.offer_title || null,
    jackpot_image: reward.img_url || null,
    promo_amount: logic?.promo_amount || null,
    claim_reward_type: reward_type || null,
    bogo_text: logic?.type === 'bogo' ? (logic.value ?? '') : '',
    /** Opens the reward's own page, which also gets the target where the reward is used. */
    navigation:
      reward_type === 'promo_coin'
        ? null
        : {
            pageToOpen: 'RewardsInfoScreen',
            pageData: {
              rewards_condition_data: reward.info_data?.rewards_condition_data || null,
              product_sku: userReward?.product_sku || null,
              coupon_code: userReward?.coupon_code || null,
              dynamic_collection_id: logic?.dynamic_collection_id || null,
              navigation: logic?.navigation || null,
            },
          },
  };
}

export type RewardCard = ReturnType<typeof parseRewardObject>;

const begin = unlessOvertaken();

/** Loads the shopper's rewards into the store. With `noStamp` they count as outdated, so the next screen that shows them loads them again. */
export async function updateRewardsData(noStamp = false): Promise<UserReward[] | null> {
  const isSameLogin = sameLogin();
  const isInTime = begin();
  try {
    const { data: answer } = await LoyaltyApi.getUserActiveRewards();
    if (answer.success !== true || !Array.isArray(answer.data) || !isSameLogin()) return null;
    // An outdated answer could bring back a reward that was claimed meanwhile.
    if (isInTime()) store.dispatch({ type: 'SET_USER_ACTIVE_REWARDS', payload: { rewards: answer.data, last_updated: noStamp ? null : Date.now() } });
    return answer.data;
  } catch {
    return null;
  }
}

async function catalogueReward(id: Id): Promise<LoyaltyReward | undefined> {
  const { data: answer } = await LoyaltyApi.getActiveRewards();
  const catalogue = answer.success === true && Array.isArray(answer.data) ? answer.data : [];
  return catalogue.find((entry) => entry?.id === id);
}

/** The card of a reward that was just granted; null when the shop no longer offers it. */
export async function getFinalRewards(userReward: UserReward): Promise<RewardCard | null> {
  try {
    const reward = await catalogueReward(userReward.reward_id);
    if (!reward) return null;
    await updateRewardsData();
    return parseRewardObject({ ...reward, userReward });
  } catch {
    return null;
  }
}

const capitalised = (text?: string) => (text ? text[0].toUpperCase() + text.slice(1) : 'NA');

/**
 * What an order's events report of the reward that it used, found by its coupon or by the id of the granted reward. Null without one
 * or after a failure.
 */
export async function getTaskEventData(couponCode?: string | null, rewardId?: Id | null) {
  if (!couponCode && !rewardId) return null;
  try {
    // Once the order exists, the shop no longer lists the reward that it used.
    const stored = store.getState().cache.userActiveRewards.rewards;
    const rewards = [...((await updateRewardsData()) ?? []), ...stored];
    const used = rewards.find((own) => (couponCode && own.coupon_code === couponCode) || (rewardId && own.id === rewardId));
    const reward = used && (await catalogueReward(used.reward_id));
    if (!reward) return null;
    return {
      couponUsed: couponCode ? 'Yes' : 'No',
      type: capitalised(reward.type),
      title: capitalised(reward.description),
      rewardId: reward.id || 'NA',
    };
  } catch {
    return null;
  }
}
