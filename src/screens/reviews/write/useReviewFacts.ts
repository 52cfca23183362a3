/*
 * Loads the extras of the review form from four independent requests and merges them into one
 * object. They start anew whenever the screen comes into view or the product changes.
 */
import { useEffect, useState } from 'react';
import { dataOf } from '@/api/answers';
import { ProductApi, type ReviewTag } from '@/api/products';
import { useScreenFocus } from '@/components/useScreenFocus';
import { fetchUserRating } from '@/features/reviews';
import type { Id } from '@/records';
import type { UnreviewedOrderItem } from '@/records/reviews';

type Facts = { promises?: { url?: string | null }[]; allReviewTags?: ReviewTag[]; recentProducts?: UnreviewedOrderItem[]; prevRated?: number };

/** What the form shows besides the review. It is loaded again at each visit, and the form works without any of it. */
export function useReviewFacts(productId?: Id): Facts {
  const [facts, setFacts] = useState<Facts>({});
  const isSeen = useScreenFocus();
  useEffect(() => {
    // Leaving the screen turns `isSeen` false, so the next visit changes it again and reruns the
    // effect.
    if (productId === undefined || !isSeen) return;
    // An earlier rating of 0 adds no key, so the caller's default applies.
    const requests: Promise<Facts>[] = [
      dataOf(ProductApi.getProductInfo(productId, 0)).then((info) => ({ promises: info.new_images as Facts['promises'] })),
      dataOf(ProductApi.getAllReviewTags()).then((allReviewTags) => ({ allReviewTags })),
      dataOf(ProductApi.getRecentNotReviewedOrders()).then((recentProducts) => ({ recentProducts })),
      fetchUserRating(productId).then((prevRated) => (prevRated ? { prevRated } : {})),
    ];
    // Each part is merged into the latest state, so answers may come in any order without erasing
    // one another. A failed request leaves its key as it was.
    for (const answer of requests) answer.then((part) => setFacts((known) => ({ ...known, ...part }))).catch(() => undefined);
  }, [productId, isSeen]);
  return facts;
}
