import { sameLogin } from '@/api/identity';
import { LoyaltyApi } from '@/api/user';
import type { Id } from '@/records';
import type { LoyaltyTask } from '@/records/rewards';
import { getFinalRewards, type RewardCard } from './rewardCard';

/** All tasks of the loyalty programme that are about this; null when nobody answers. */
export async function fetchMultipleRewardInfo(category: string): Promise<LoyaltyTask[] | null> {
  try {
    const { data: answer } = await LoyaltyApi.fetchLoyaltySummary();
    const tasks = answer.success === true ? answer.data?.tasks : null;
    return Array.isArray(tasks) ? tasks.filter((task) => task?.category === category) : null;
  } catch {
    return null;
  }
}

/** The first of them, if any. */
export const fetchRewardInfo = async (category: string) => (await fetchMultipleRewardInfo(category))?.[0] ?? null;

type Deed = {
  /** Which task of the category was done; without it, the first. */
  fits?: (logic: NonNullable<LoyaltyTask['logic']>) => boolean;
  /** What a review is booked against. */
  about?: { primary_order_id?: Id; product_id?: Id };
};

/** Asks for the reward of a task that was just done. Gives its card, for `EarnedReward`; null when there is none or a step fails. */
export async function earnTaskReward(category: string, { fits, about }: Deed = {}): Promise<RewardCard | null> {
  const isSameLogin = sameLogin();
  try {
    const task = fits ? (await fetchMultipleRewardInfo(category))?.find(({ logic }) => fits(logic ?? {})) : await fetchRewardInfo(category);
    if (!task || !isSameLogin()) return null;
    const { data: answer } = await LoyaltyApi.updateAssignTaskReward({ reward_id: task.id, ...about });
    const card = answer.data ? await getFinalRewards(answer.data) : null;
    return isSameLogin() ? card : null;
  } catch {
    return null;
  }
}
