import { reportTwice } from '@/analytics/reports';
import { ProductApi } from '@/api/products';
import { earnTaskReward } from '@/features/rewards/taskRewards';
import type { Id } from '@/records';

/** False also when nobody answers: the server decides again when the review comes. */
export const isReviewed = (productId: Id): Promise<boolean> =>
  ProductApi.getUserUniqueReview(productId).then(
    ({ data: answer }) => answer.data?.reviewed === true,
    () => false,
  );

export function reportRated(productId: Id, rating: number, review: string): void {
  reportTwice('ProductRated', { reviewWritten: String(review !== ''), rating: String(rating), isRecommended: 'false', productId });
}

/** Books the loyalty task against the order. Null when there is nothing to win, or a step fails: the review stands anyway. */
export const earnReward = (productId: Id, orderId: Id | undefined, hasMedia: boolean) =>
  earnTaskReward(hasMedia ? 'photo_review' : 'review', { about: { primary_order_id: orderId, product_id: productId } });
