import { LoyaltyApi } from '@/api/user';
import { store } from '@/store';
import { getFinalRewards, parseRewardObject } from './rewardCard';

const now = new Date(2026, 2, 7, 12).getTime();
const answer = (data: unknown) => ({ status: 200, headers: {}, data: { success: true, message: '', data } }) as never;

test.each([
  ['at once, even when both lie ahead', now + 9, now + 9, false, 'Claim Now'],
  ['once the order has come', 1, null, true, 'Order Reaching You Soon'],
  ['on a day to come', 1, now + 1, true, 'Claim on Mar 07'],
  ['since a moment ago, sent as text', 1, String(now - 1), false, 'Claim Now'],
  ['on no known day', 1, undefined, true, 'Claim Now'],
  ['whatever is missing', undefined, undefined, false, 'Claim Now'],
])('a reward is to be claimed %s', (_name, created_at, claim_timestamp, locked, claim_text) => {
  const userReward = { id: 1, reward_id: 2, created_at, claim_timestamp };
  expect(parseRewardObject({ userReward }, now)).toMatchObject({ locked, claim_text });
});

test('coins and coupons lead to the page of the reward, which knows where it is used', () => {
  const userReward = { id: 1, reward_id: 2, scratched: false, coupon_code: 'MINE' };
  const coins = parseRewardObject({ type: 'jackpot', reward_type: 'promo_coins', logic: { promo_amount: 20 }, userReward }, now);
  expect(coins).toMatchObject({ type: 'gold', reward_type: 'promo_coin', claim_reward_type: 'promo_coins', promo_amount: 20, scratched: false });
  const used = { pageToOpen: 'Home' };
  const coupon = parseRewardObject({ type: 'gift', reward_type: 'coupon', logic: { navigation: used }, userReward }, now);
  expect(coupon).toMatchObject({
    type: null,
    reward_type: 'navigation',
    navigation: { pageToOpen: 'RewardsInfoScreen', pageData: { coupon_code: 'MINE', navigation: used } },
  });
});

test('a granted reward becomes a card while the shop offers it, and joins the shopper’s others', async () => {
  const granted = { id: 5, reward_id: 12 };
  jest.spyOn(LoyaltyApi, 'getActiveRewards').mockResolvedValue(answer([null, { id: 12, offer_title: '20 coins' }]));
  jest.spyOn(LoyaltyApi, 'getUserActiveRewards').mockResolvedValue(answer([granted]));
  expect(await getFinalRewards(granted)).toMatchObject({ offer_text: '20 coins', userReward: granted });
  expect(store.getState().cache.userActiveRewards.rewards).toEqual([granted]);
  expect(await getFinalRewards({ id: 6, reward_id: '12' })).toBeNull();
  jest.mocked(LoyaltyApi.getActiveRewards).mockRejectedValue(new Error('offline'));
  expect(await getFinalRewards(granted)).toBeNull();
});
