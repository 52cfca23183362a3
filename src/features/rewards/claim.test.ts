/*
 * Tests which screen a reward opens, that a coin claim waits for the scratch to be recorded, and
 * how a claim without an answer is settled by the shop's list. The cards come from the real
 * `parseRewardObject`, while requests and navigation are replaced by mocks.
 */
import { RequestError } from '@/api/client';
import { OrderApi } from '@/api/orders';
import { answer } from '@/api/testAnswer';
import { LoyaltyApi } from '@/api/user';
import { go } from '@/navigation/go';
import { navigate } from '@/navigation/navigate';
import type { LoyaltyReward } from '@/records/rewards';
import { refreshSecondaryProfile } from '@/shopper/account';
import { claimCoins, openRewardTarget, recordScratch } from './claim';
import { parseRewardObject } from './rewardCard';

jest.mock('@/navigation/navigate');
jest.mock('@/shopper/account');

/**
 * By default both times are 1, and equal times mean unlocked. Passing null as `claim_timestamp`
 * gives a locked card.
 */
const cardOf = (reward: LoyaltyReward, claim_timestamp: number | null = 1) =>
  parseRewardObject({ ...reward, userReward: { id: 5, reward_id: 1, created_at: 1, claim_timestamp } });
const COINS = { reward_type: 'promo_coins', logic: { promo_amount: 20 } };
const COUPON = { reward_type: 'coupon', logic: { navigation: { pageToOpen: 'Home' } } };

test.each([
  ['coins', cardOf(COINS), 'WalletSummary'],
  ['a coupon', cardOf(COUPON), 'Home'],
  ['locked coins', cardOf(COINS, null), 'RewardsInfoScreen'],
  ['a locked coupon', cardOf(COUPON, null), 'RewardsInfoScreen'],
  ['a gift', cardOf({ logic: { dynamic_collection_id: 3 } }), 'RewardsInfoScreen'],
  ['a card without any target', cardOf({ reward_type: 'promo_coin' }), 'RewardsInfoScreen'],
])('what %s opens', (_name, card, route) => {
  const to = jest.spyOn(go, 'to').mockClear();
  jest.mocked(navigate).mockClear();
  openRewardTarget(card);
  // A target may open through either function, so both lists of calls are joined. Comparing with a
  // single name also proves that nothing else opened.
  expect([...to.mock.calls, ...jest.mocked(navigate).mock.calls].map(([name]) => name)).toEqual([route]);
});

test('coins are claimed only after the scratched card is recorded, and the balance is refreshed even when the answer is lost', async () => {
  let isScratched = false;
  const seen: boolean[] = [];
  jest.spyOn(LoyaltyApi, 'getUserActiveRewards').mockResolvedValue(answer([]));
  jest.spyOn(LoyaltyApi, 'updateScratchCard').mockImplementation(async () => {
    // Delays the record by a timer turn, so a claim that didn't wait for it would push false into
    // `seen`.
    await new Promise((resolve) => setTimeout(resolve));
    isScratched = true;
    return answer();
  });
  const credit = jest.spyOn(OrderApi, 'walletRecharge').mockImplementation(async () => {
    seen.push(isScratched);
    // A plain `Error` doesn't count as an unknown result, so the claim rejects although the list
    // of rewards is empty.
    throw new Error('offline');
  });
  recordScratch(cardOf(COINS));
  await expect(claimCoins(cardOf(COINS))).rejects.toThrow('offline');
  expect(seen).toEqual([true]);
  expect(credit).toHaveBeenCalledWith({ transaction_id: null, amount: 20, reward_usage_id: 5, isTuliSpecial: true });
  expect(refreshSecondaryProfile).toHaveBeenCalled();
});

// Only the granted reward's own id decides: 6 is another grant of the same `reward_id`, so reward
// 5 counts as claimed, while '5' as text still matches 5.
test.each([
  ['no longer lists the reward', [{ id: 6, reward_id: 1 }], 'claimed'],
  ['still lists it', [{ id: '5', reward_id: 1 }], 'No answer'],
  ['doesn’t answer either', null, 'No answer'],
])('the answer to a claim is lost, and the shop %s: %s', async (_shop, rewards, end) => {
  jest.spyOn(OrderApi, 'walletRecharge').mockRejectedValue(new RequestError('No answer'));
  const list = jest.spyOn(LoyaltyApi, 'getUserActiveRewards');
  if (rewards) list.mockResolvedValue(answer(rewards));
  else list.mockRejectedValue(new RequestError('No answer'));
  // Turns both outcomes into text, so one expectation covers success and failure.
  const claim = claimCoins(cardOf(COINS)).then(
    ({ success }) => success && 'claimed',
    ({ message }: Error) => message,
  );
  expect(await claim).toBe(end);
});
