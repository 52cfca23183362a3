import { sameLogin } from '@/api/identity';
import { LoyaltyApi } from '@/api/user';
import type { Id } from '@/records';
import type { LoyaltyTask } from '@/records/rewards';
import { getFinalRewards, type RewardCard } from './rewardCard';

/** The loyalty programme's tasks of this category; null when they can't be loaded. */
export async function fetchMultipleRewardInfo(category: string): Promise<LoyaltyTask[] | null> {
  try {
    const { data: answer } = await LoyaltyApi.fetchLoyaltySummary();
    const tasks = answer.success === true ? answer.data?.tasks : null;
    return Array.isArray(tasks) ? tasks.filter((task) => task?.category === category) : null;
  } catch {
    return null;
  }
}

/** The first task of this category, if any. */
export const fetchRewardInfo = async (category: string) => (await fetchMultipleRewardInfo(category))?.[0] ?? null;

type TaskOptions = {
  /** Chooses the task among those of the category. Without it, the first is taken. */
  fits?: (logic: NonNullable<LoyaltyTask['logic']>) => boolean;
  /** The order and the product of a review. */
  about?: { primary_order_id?: Id; product_id?: Id };
};

/** Requests the reward of a task that was just done. Resolves with its card, for `EarnedReward`; null when there is none or a request fails. */
export async function earnTaskReward(category: string, { fits, about }: TaskOptions = {}): Promise<RewardCard | null> {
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
