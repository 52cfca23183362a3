import { LoyaltyApi } from '@/api/user';
import { browseReward } from './browseReward';

jest.mock('@/features/rewards/taskRewards', () => ({
  fetchMultipleRewardInfo: async () => [{ id: 7, logic: { browsing_collection_id: 'rings' } }],
}));

test('scrolls that come before the first card is measured count, and the reward is asked for once', async () => {
  const grant = jest.spyOn(LoyaltyApi, 'updateAssignTaskReward').mockResolvedValue({ data: {} } as never);
  const reward = browseReward();
  const scrolls = [500, 1500, 1600].map((offset) => reward.scrolledTo(offset, 'rings'));
  reward.cardMeasured(300);
  await Promise.all(scrolls);
  expect(grant.mock.calls).toEqual([[{ reward_id: 7 }]]);
});
