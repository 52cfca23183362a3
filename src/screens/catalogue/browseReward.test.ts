/*
 * Runs one browse reward through three scrolls and a late measurement, with the loyalty requests
 * mocked.
 */
import { answer } from '@/api/testAnswer';
import { LoyaltyApi } from '@/api/user';
import type { LoyaltyTask } from '@/records/rewards';
import { browseReward } from './browseReward';

test('scrolls that come before the first card is measured count, and the reward is requested once', async () => {
  const tasks = ['chains', 'rings'].map((id, index): LoyaltyTask => ({
    id: 6 + index,
    category: 'browse_collection',
    logic: { browsing_collection_id: id },
  }));
  jest.spyOn(LoyaltyApi, 'fetchLoyaltySummary').mockResolvedValue(answer({ tasks }));
  const grant = jest.spyOn(LoyaltyApi, 'updateAssignTaskReward').mockResolvedValue(answer());
  const reward = browseReward();
  // These must not be awaited yet, as they wait for the measurement. A height of 300 puts the
  // limit at 900: 500 falls short, 1500 requests reward 7, and 1600 comes too late.
  const scrolls = [500, 1500, 1600].map((offset) => reward.scrolledTo(offset, 'rings'));
  reward.cardMeasured(300);
  await Promise.all(scrolls);
  expect(grant.mock.calls).toEqual([[{ reward_id: 7 }]]);
});
