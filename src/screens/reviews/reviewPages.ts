/*
 * Fetches one page of a product's reviews and reshapes the answer into the items and totals that
 * the paged lists use.
 */
import { ProductApi } from '@/api/products';
import type { Id } from '@/records';
import type { ProductReview } from '@/records/reviews';

/**
 * Lists use the id for keys, so it is required here. The cast below asserts it without checking.
 */
export type ListedReview = ProductReview & { id: Id };
export type ReviewQuery = { id: Id; order?: 'rating'; image_only?: 'yes' };
export type ReviewPage = { items: ListedReview[]; average?: number | string; count?: number | string };

/** A page without reviews ends the list; an answer without data is a failure. */
export async function fetchReviewPage({ id, ...choice }: ReviewQuery, page: number): Promise<ReviewPage> {
  const { data } = (await ProductApi.getProductReviewNew({ id, page, ...choice })).data;
  if (!data) throw new Error('The answer holds no reviews');
  return { items: (data.reviews ?? []) as ListedReview[], average: data.avg_review, count: data.review_count };
}
