import { LoyaltyApi } from '@/api/user';
import type { Id } from '@/store/models';

/** All tasks of the loyalty programme that are about this; null when nobody answers. */
export async function fetchMultipleRewardInfo(category: string) {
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

/** Grants the reward of a task that was just done. Tells whether there was one to grant. */
export async function claimTaskReward(category: string): Promise<boolean> {
  try {
    const task = await fetchRewardInfo(category);
    if (!task) return false;
    const { data: answer } = await LoyaltyApi.updateAssignTaskReward({ reward_id: task.id as Id });
    return !!answer.data;
  } catch {
    return false;
  }
}
