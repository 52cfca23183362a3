import { startTransition, useEffect, useState } from 'react';
import { ProductApi } from '@/api/products';
import { useReviewsSent } from '@/features/reviews/sendReview';
import type { Id } from '@/records';

/** Which products the shopper may still review. Rows come and go while she scrolls: each product is asked about once. */
export function createReviewChecks() {
  const asked = new Map<string, Promise<void>>();
  const open = new Map<string, boolean>();
  return {
    isOpen: (productId: Id) => open.get(String(productId)) ?? false,
    /** Asks again once she has sent more reviews of it, and after a failure. */
    check(productId: Id, reviewsSent: number): Promise<void> {
      const key = `${productId} ${reviewsSent}`;
      const answer =
        asked.get(key) ??
        ProductApi.getUserUniqueReview(productId).then(
          ({ data: { data } }) => void open.set(String(productId), !!data && data.reviewed !== true),
          () => void asked.delete(key),
        );
      asked.set(key, answer);
      return answer;
    },
  };
}

export type ReviewChecks = ReturnType<typeof createReviewChecks>;

/** Without a product nothing is asked. */
export function useCanReview(checks: ReviewChecks, productId: Id | undefined): boolean {
  const sent = useReviewsSent(productId);
  const [isOpen, setIsOpen] = useState(() => productId !== undefined && checks.isOpen(productId));
  useEffect(() => {
    if (productId === undefined) return;
    // The answer comes while the shopper scrolls: the stars are drawn between the frames.
    checks.check(productId, sent).then(() => startTransition(() => setIsOpen(checks.isOpen(productId))));
  }, [checks, productId, sent]);
  return productId !== undefined && isOpen;
}
