import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { ProductApi } from '@/api/products';
import { LoyaltyApi } from '@/api/user';
import { getFinalRewards, type RewardCard, type UserReward } from '@/features/rewards/rewardCard';
import { fetchRewardInfo } from '@/features/rewards/taskRewards';
import { engagement } from '@/platform/vendors/engagement';
import type { Id } from '@/store/models';

/** False also when nobody answers: the server decides again when the review comes. */
export const isReviewed = (productId: Id): Promise<boolean> =>
  ProductApi.getUserUniqueReview(productId).then(
    ({ data: answer }) => answer.data?.reviewed === true,
    () => false,
  );

export function reportRated(productId: Id, rating: number, review: string): void {
  const values = { reviewWritten: String(review !== ''), rating: String(rating), isRecommended: 'false', productId };
  engagement.track('ProductRated', values);
  sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'ProductRated', values);
}

/** Books the loyalty task against the order. Null when there is nothing to win, or a step fails: the review stands anyway. */
export async function earnReward(productId: Id, orderId: Id | undefined, hasMedia: boolean): Promise<RewardCard | null> {
  try {
    const task = await fetchRewardInfo(hasMedia ? 'photo_review' : 'review');
    if (!task) return null;
    const { data: answer } = await LoyaltyApi.updateAssignTaskReward({ reward_id: task.id as Id, primary_order_id: orderId, product_id: productId });
    return answer.data ? await getFinalRewards(answer.data as UserReward) : null;
  } catch {
    return null;
  }
}
