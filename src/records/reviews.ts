import type { Id } from '.';

export type ProductReview = {
  id?: Id;
  email?: string;
  nick_name?: string;
  rating?: number | string;
  review?: string;
  /** In milliseconds. */
  date?: number | string;
  img?: string | null;
  /** Pictures and films, mixed. */
  image_urls?: string[] | null;
  user_dp?: string | null;
};

/** A picture or film of a review, with its position in the shown list. */
export type ReviewMediaItem = { src: string; index: number; item: ProductReview };

/** The product that a review is about. */
export type ReviewedProduct = { id: Id; title?: string; src?: string | null; image_url?: string | null };

export type UnreviewedOrderItem = ReviewedProduct & { order_id?: Id };
