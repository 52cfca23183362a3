import { useState } from 'react';
import { dataOf } from '@/api/answers';
import { ProductApi } from '@/api/products';
import { getReviewLikes } from '@/api/uploads';
import { useLoaded } from '@/components/loading';
import { useGo } from '@/navigation/go';
import { useAppSelector } from '@/store';
import { usePage, usePageState } from '../page';
import { reportOnProduct } from '../reports';
import { writeReview } from '../writeReview';

export const REVIEW_SORTS = ['Top Reviews', 'Most Recent'];

/** What the block of reviews shows and does. `gallery` is the customers' pictures. */
export function useReviewSection<Picture extends { src: string }>(gallery: Picture[]) {
  const go = useGo();
  const page = usePage();
  const product = usePageState((state) => state.product);
  const details = usePageState((state) => state.details);
  const userId = useAppSelector(({ settings }) => settings.userProfile?.id);
  const [sort, handleSorting] = useState('Most Recent');

  const { id } = product;
  const tags = useLoaded(`${id}`, () => dataOf(ProductApi.fetchProductTopReviewTags(id)));
  const likes = useLoaded(`${id} ${userId}`, () => getReviewLikes({ id, user_id: userId ?? 'guest' }));
  const top = useLoaded(sort === 'Top Reviews' ? `${id}` : null, () => dataOf(ProductApi.getProductReviewNew({ id, order: 'rating' })));

  return {
    reviews: top.data?.reviews?.length ? top.data.reviews : (details.recent_reviews ?? []),
    tags: tags.data ?? [],
    reviewLikes: likes.data?.data.data ?? {},
    userId,
    handleSorting,
    writeReview: () => writeReview(page, go),
    viewAll() {
      go.push('Reviews', { data: product, filterImagesData: gallery, totalImageReviews: details.image_reviews_count });
      reportOnProduct('ViewAllReviews', product);
    },
    openImageZoom(index: number, viewAll?: boolean) {
      const images = [gallery[index], ...gallery.filter((_, place) => place !== index)];
      go.push(viewAll ? 'ReviewImageListScreen' : 'ReviewImageScreen', { data: { id, selectedImage: images[0].src, images, index: 0 } });
      if (viewAll) reportOnProduct('ViewAllImageReviews', product);
    },
  };
}
