/*
 * Tests how the shop's rewards become cards, how the stored list is refreshed, and how an order's
 * events find the reward it used. API calls are spied on, but the store is the real one and keeps
 * its contents between tests, so the later ones set their own lists.
 */
import { answer } from '@/api/testAnswer';
import { LoyaltyApi } from '@/api/user';
import type { LoyaltyReward, UserReward } from '@/records/rewards';
import { store } from '@/store';
import { getFinalRewards, getTaskEventData, parseRewardObject, updateRewardsData } from './rewardCard';

/**
 * Noon on 7 March 2026 in local time, as months count from 0. A millisecond later is still the
 * same local day, which gives 'Mar 07' in any time zone.
 */
const now = new Date(2026, 2, 7, 12).getTime();

// Equal times win even when they lie in the future. Null means the order is still awaited, whereas
// an undefined time beside a known `created_at` parses to NaN and stays locked.
test.each([
  ['at once, when both times are the same', now + 9, now + 9, false, 'Claim Now'],
  ['once the order has come', 1, null, true, 'Order Reaching You Soon'],
  ['on a later day', 1, now + 1, true, 'Claim on Mar 07'],
  ['since a moment ago, with the time sent as text', 1, String(now - 1), false, 'Claim Now'],
  ['on no known day', 1, undefined, true, 'Claim Now'],
  ['at once, when both times are missing', undefined, undefined, false, 'Claim Now'],
])('a reward can be claimed %s', (_name, created_at, claim_timestamp, locked, claim_text) => {
  const userReward = { id: 1, reward_id: 2, created_at, claim_timestamp };
  expect(parseRewardObject({ userReward }, now)).toMatchObject({ locked, claim_text });
});

test('coins and coupons open the reward’s page, which gets the target where it is used', () => {
  const userReward = { id: 1, reward_id: 2, scratched: false, coupon_code: 'MINE' };
  const coins = parseRewardObject({ type: 'jackpot', reward_type: 'promo_coins', logic: { promo_amount: 20 }, userReward }, now);
  expect(coins).toMatchObject({ type: 'gold', reward_type: 'promo_coin', claim_reward_type: 'promo_coins', promo_amount: 20, scratched: false });
  const used = { pageToOpen: 'Home' };
  // `gift` is not among the known card types, so the card's `type` is null, while `jackpot` above
  // becomes `gold`.
  const coupon = parseRewardObject({ type: 'gift', reward_type: 'coupon', logic: { navigation: used }, userReward }, now);
  expect(coupon).toMatchObject({
    type: null,
    reward_type: 'navigation',
    navigation: { pageToOpen: 'RewardsInfoScreen', pageData: { coupon_code: 'MINE', navigation: used } },
  });
});

test('a granted reward becomes a card as long as the shop offers it, and the shopper’s rewards are updated', async () => {
  const granted = { id: 5, reward_id: 12 };
  // The null entry checks that a gap in the catalogue doesn't break the search.
  jest.spyOn(LoyaltyApi, 'getActiveRewards').mockResolvedValue(answer([null as never, { id: 12, offer_title: '20 coins' }]));
  jest.spyOn(LoyaltyApi, 'getUserActiveRewards').mockResolvedValue(answer([granted]));
  expect(await getFinalRewards(granted)).toMatchObject({ offer_text: '20 coins', userReward: granted });
  expect(store.getState().cache.userActiveRewards.rewards).toEqual([granted]);
  // Ids are compared strictly, so '12' as text doesn't find the reward 12.
  expect(await getFinalRewards({ id: 6, reward_id: '12' })).toBeNull();
  jest.mocked(LoyaltyApi.getActiveRewards).mockRejectedValue(new Error('offline'));
  expect(await getFinalRewards(granted)).toBeNull();
});

test('an outdated list of rewards doesn’t bring back a claimed one', async () => {
  let answerLate!: () => void;
  jest
    .spyOn(LoyaltyApi, 'getUserActiveRewards')
    .mockReturnValueOnce(new Promise((resolve) => (answerLate = () => resolve(answer([{ id: 5, reward_id: 12 }])))))
    .mockResolvedValueOnce(answer([]));
  // The first request starts before the second but is answered after it, so its list must not
  // replace the newer, empty one.
  const early = updateRewardsData();
  await updateRewardsData();
  answerLate();
  await early;
  expect(store.getState().cache.userActiveRewards.rewards).toEqual([]);
});

test('an order’s events contain the reward that it used, even if the shop no longer lists it', async () => {
  const catalogue: LoyaltyReward[] = [
    { id: 1, type: 'task', description: 'share' },
    { id: 2, type: 'jackpot' },
    { id: 3, type: 'reward', description: 'third order' },
  ];
  const [coins, gift, coupon]: UserReward[] = [
    { id: 2, reward_id: 1, coupon_code: null },
    { id: 7, reward_id: 2 },
    { id: 8, reward_id: 3, coupon_code: 'MINE' },
  ];
  jest.spyOn(LoyaltyApi, 'getActiveRewards').mockResolvedValue(answer(catalogue));
  jest.spyOn(LoyaltyApi, 'getUserActiveRewards').mockResolvedValue(answer([coins, gift, coupon]));
  expect(await getTaskEventData('RUVO10')).toBeNull();
  expect(await getTaskEventData('MINE')).toEqual({ couponUsed: 'Yes', type: 'Reward', title: 'Third order', rewardId: 3 });
  // Reward 7 is now missing from the shop's answer and can be found only in the list stored by the
  // previous call, which is read before the refresh overwrites it.
  jest.mocked(LoyaltyApi.getUserActiveRewards).mockResolvedValue(answer([coins]));
  // The null code must not match the null `coupon_code` of `coins`, which comes first in the list.
  // The jackpot has no description, hence 'NA'.
  expect(await getTaskEventData(null, 7)).toEqual({ couponUsed: 'No', type: 'Jackpot', title: 'NA', rewardId: 2 });
});
