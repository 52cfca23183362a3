/*
 * Combines the reviews that came with the product's details with those loaded later, and gives the
 * section its sort order, figures and handlers. Sorting by rating or sending a review changes the
 * key of a request, which loads a new list. Until such a list is there, the reviews from the
 * details are shown.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { dataOf, messageOf } from '@/api/answers';
import { ProductApi } from '@/api/products';
import { getReviewLikes } from '@/api/uploads';
import { useLoaded } from '@/components/async';
import { getReviewImages, MOST_RECENT, TOP_REVIEWS, useReviewsSent } from '@/features/reviews';
import { useGo } from '@/navigation/go';
import { useAppSelector } from '@/store';
import { showAlert } from '@/utils/toast';
import { usePage, usePageState } from '../page';
import { reportOnProduct } from '../reports';
import { writeReview } from '../writeReview';

/** The data and the actions of the review section. */
export function useReviewSection() {
  const go = useGo();
  const page = usePage();
  const product = usePageState((state) => state.product);
  const details = usePageState((state) => state.details);
  const userId = useAppSelector(({ settings }) => settings.userProfile?.id);
  const [sort, sortBy] = useState(MOST_RECENT);

  const { id } = product;
  // Part of the keys below, so a review the shopper has just sent leads to fresh lists.
  const sent = useReviewsSent(id);
  const tags = useLoaded(`${id}`, () => dataOf(ProductApi.fetchProductTopReviewTags(id)));
  // The likes are requested, but no card shows them.
  useLoaded(`${id} ${userId}`, () => getReviewLikes({ id, user_id: userId ?? 'guest' }));
  // The product's details contain the most recent reviews, so these are loaded only once the shopper has added one.
  const recent = useLoaded(sent ? `${id} ${sent}` : null, () => dataOf(ProductApi.getProductReviewNew({ id })));
  // The key is null unless the top reviews are chosen, so that list isn't requested before it is
  // needed.
  const top = useLoaded(sort === TOP_REVIEWS ? `${id} ${sent}` : null, () => dataOf(ProductApi.getProductReviewNew({ id, order: 'rating' })));
  // The top reviews come first. While they load or after they fail, the recent ones stand in, and
  // then those from the details.
  const loaded = top.data ?? recent.data;
  const isUnsorted = top.status === 'failed';
  const showFailure = useEffectEvent(() => showAlert(messageOf(top.status === 'failed' && top.error)));
  // Depends on the flag alone, so a failure is announced once and not again on each render.
  useEffect(() => {
    if (isUnsorted) showFailure();
  }, [isUnsorted]);
  const gallery = getReviewImages(details.recent_image_reviews);

  // The figures may be missing or text. A missing count becomes 0 and a missing average '0.0',
  // while an average of '4' is shown as '4.0'.
  return {
    product,
    reviews: loaded?.reviews?.length ? loaded.reviews : (details.recent_reviews ?? []),
    count: Number(loaded?.review_count ?? product.review_count) || 0,
    average: (Number(loaded?.avg_review ?? product.avg_review) || 0).toFixed(1),
    tags: tags.data ?? [],
    gallery,
    totalImageReviews: details.image_reviews_count,
    sort: isUnsorted ? MOST_RECENT : sort,
    // After a failure the control shows `MOST_RECENT` again, but `sort` still holds `TOP_REVIEWS`.
    // Choosing the top reviews once more wouldn't change the state, so the request is repeated by
    // hand.
    handleSorting: (next: string) => (isUnsorted && next === sort ? top.retry() : sortBy(next)),
    writeReview: () => writeReview(page, go),
    viewAll() {
      go.push('Reviews', { data: product, filterImagesData: gallery, totalImageReviews: details.image_reviews_count });
      reportOnProduct('ViewAllReviews', product);
    },
  };
}
