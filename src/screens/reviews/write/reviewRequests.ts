import { reportTwice } from '@/analytics/reports';
import { ProductApi } from '@/api/products';
import { earnTaskReward } from '@/features/rewards/taskRewards';
import type { Id } from '@/records';

/** Whether the shop has her review of the product. Rejects if the request fails. */
export const findReview = (productId: Id): Promise<boolean> =>
  ProductApi.getUserUniqueReview(productId).then(({ data: answer }) => answer.data?.reviewed === true);

/** False also if the request fails: the server checks again when the review is sent. */
export const isReviewed = (productId: Id): Promise<boolean> => findReview(productId).catch(() => false);

export function reportRated(productId: Id, rating: number, review: string): void {
  reportTwice('ProductRated', { reviewWritten: String(review !== ''), rating: String(rating), isRecommended: 'false', productId });
}

/** Requests the reward for reviewing a product of an order. Null if there is none or a request fails, as the review itself is saved by then. */
export const earnReward = (productId: Id, orderId: Id | undefined, hasMedia: boolean) =>
  earnTaskReward(hasMedia ? 'photo_review' : 'review', { about: { primary_order_id: orderId, product_id: productId } });
