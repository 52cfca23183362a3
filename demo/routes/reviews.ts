import { findProduct } from '../catalogue';
import { addReview, REVIEW_TAGS, reviewBy, reviewsOf, topTags } from '../catalogue/reviews';
import { ok, refuse, type Routes } from '../http';
import { pageOf } from '../lookup';
import { forAccount } from '../shoppers/accounts';
import { lineView } from '../shoppers/orderViews';
import type { Account } from '../shoppers/types';
import { forProduct } from './catalogue';

/** Reviews are known by their writer's e-mail; a shopper without one has a name of the shop's own. */
const writerOf = ({ id, profile }: Account) => String(profile.email ?? `${id}@shopper.invalid`);

const texts = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((entry): entry is string => typeof entry === 'string' && entry !== '') : [];

export const reviewRoutes: Routes = {
  'GET v4/screens/products/reviews': forProduct((product, { query, origin }) =>
    ok({ reviews: pageOf(reviewsOf(product, origin, { order: query.order, picturesOnly: query.image_only === 'yes' }), query.page, 10) }),
  ),
  'GET apps/reviews/fetchReviews': forProduct((product, { origin }) => ok(reviewsOf(product, origin).slice(0, 50)), 'productId'),
  'GET apps/reviews/topReviewTags': forProduct((product, { query }) => ok(topTags(product, Number(query.limit) || 3)), 'product_id'),
  'GET v2/admin/reviews/allReviewTags': () => ok(REVIEW_TAGS),
  // Likes of reviews are not counted.
  'POST upload/reviews/getLikes': () => ok({}),

  'GET v2/admin/reviews/uniqueReview': forAccount((account, { query }) =>
    ok({ reviewed: Boolean(reviewBy(query.product_id, writerOf(account))) }),
  ),
  'GET apps/reviews/fetchUserReview': forAccount((account, { query }) => {
    const review = reviewBy(query.product_id, writerOf(account));
    return review ? ok({ rating: review.rating }) : refuse('You haven’t reviewed this piece yet');
  }),
  'GET apps/reviews/orderItemsNotReviewed': forAccount((account, { origin }) => {
    const delivered = account.orders.flatMap(({ id, lines }) =>
      lines
        .filter(({ delivered_on }) => delivered_on)
        .map((line) => lineView(line, origin))
        .map((line) => ({ id: line.id, title: line.title, src: line.src, image_url: line.src, order_id: id })),
    );
    return ok(
      delivered.filter(({ id }, index) => !reviewBy(id, writerOf(account)) && delivered.findIndex((line) => line.id === id) === index),
    );
  }),
  'POST apps/reviews/addMobileReview': forAccount((account, { body }) => {
    const product = findProduct(body.productId);
    const rating = Math.floor(Number(body.rating));
    if (!product || !(rating >= 1 && rating <= 5)) return refuse('Please choose a rating');
    const { first_name = '', last_name = '' } = account.profile;
    const [img = '', ...image_urls] = texts(body.image_urls);
    addReview(product.id, {
      id: `${account.id}/${product.id}`,
      email: writerOf(account),
      nick_name: `${first_name} ${last_name}`.trim() || 'RUVO shopper',
      rating,
      review: typeof body.review === 'string' ? body.review.slice(0, 2000) : '',
      date: Date.now(),
      img,
      image_urls,
      user_dp: '',
    });
    return ok(null, 'Thank you for your review');
  }),
};
