import { accepted } from '@/api/answers';
import { ProductApi } from '@/api/products';
import type { Id } from '@/records';
import { holder, useHeld } from '@/utils/holder';

/** How many reviews were sent since the app started, by product id. */
const counts = holder<Record<string, number>>({});

/** Has whatever shows the product's reviews load them again. */
export function reviewArrived(productId: Id): void {
  const id = String(productId);
  counts.change({ [id]: (counts.get()[id] ?? 0) + 1 });
}

/** Sends a review, or only its stars. Resolves with the server's message, and rejects unless the server accepts it. */
export async function sendReview(review: Parameters<typeof ProductApi.addMobileReview>[0]): Promise<string> {
  const { message } = await accepted(ProductApi.addMobileReview(review));
  reviewArrived(review.productId);
  return message ?? '';
}

/** Changes whenever the shopper reviews this product, so that whatever shows its reviews can load them again. */
export const useReviewsSent = (productId?: Id): number => useHeld(counts)[String(productId)] ?? 0;

/** The stars that the shopper gave earlier; 0 when there are none or the request fails. */
export const fetchUserRating = (productId: Id): Promise<number> =>
  ProductApi.fetchUserReview(productId).then(
    ({ data: answer }) => Number(answer.data?.rating) || 0,
    () => 0,
  );
