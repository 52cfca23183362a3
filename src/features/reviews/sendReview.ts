import { accepted } from '@/api/answers';
import { ProductApi } from '@/api/products';
import type { Id } from '@/records';
import { holder, useHeld } from '@/utils/holder';

/** By product. */
const counts = holder<Record<string, number>>({});

/** A whole review or its stars alone. Gives the server's words, and rejects unless the server took it. */
export async function sendReview(review: Parameters<typeof ProductApi.addMobileReview>[0]): Promise<string> {
  const { message } = await accepted(ProductApi.addMobileReview(review));
  const id = String(review.productId);
  counts.change({ [id]: (counts.get()[id] ?? 0) + 1 });
  return message ?? '';
}

/** Grows whenever the shopper reviews this product: what shows its reviews asks for them again. */
export const useReviewsSent = (productId?: Id): number => useHeld(counts)[String(productId)] ?? 0;

/** The stars that the shopper gave earlier: 0 without any, and when nobody answers. */
export const fetchUserRating = (productId: Id): Promise<number> =>
  ProductApi.fetchUserReview(productId).then(
    ({ data: answer }) => Number(answer.data?.rating) || 0,
    () => 0,
  );
