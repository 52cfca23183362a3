import { startTransition, useEffect, useState } from 'react';
import { ProductApi } from '@/api/products';
import { useReviewsSent } from '@/features/reviews/sendReview';
import type { Id } from '@/records';

/** Finds out which products the shopper may still review. Each is requested only once, as scrolling mounts the same rows again and again. */
export function createReviewChecks() {
  const requests = new Map<string, Promise<void>>();
  const reviewable = new Map<string, boolean>();
  return {
    canReview: (productId: Id) => reviewable.get(String(productId)) ?? false,
    /** Requests it again after the shopper has sent another review of it, and after a failure. */
    check(productId: Id, reviewsSent: number): Promise<void> {
      const key = `${productId} ${reviewsSent}`;
      const answer =
        requests.get(key) ??
        ProductApi.getUserUniqueReview(productId).then(
          ({ data: { data } }) => void reviewable.set(String(productId), !!data && data.reviewed !== true),
          () => void requests.delete(key),
        );
      requests.set(key, answer);
      return answer;
    },
  };
}

export type ReviewChecks = ReturnType<typeof createReviewChecks>;

/** False and without a request when there is no `productId`. */
export function useCanReview(checks: ReviewChecks, productId: Id | undefined): boolean {
  const sent = useReviewsSent(productId);
  const [canReview, setCanReview] = useState(() => productId !== undefined && checks.canReview(productId));
  useEffect(() => {
    if (productId === undefined) return;
    // The answer may come while the shopper scrolls, so the stars are rendered with low priority.
    checks.check(productId, sent).then(() => startTransition(() => setCanReview(checks.canReview(productId))));
  }, [checks, productId, sent]);
  return productId !== undefined && canReview;
}
