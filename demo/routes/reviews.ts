/*
 * Answers requests about product reviews. The lists, summaries, tags and likes of a product need
 * no account, while the `forAccount` routes tell a shopper what she has reviewed, what she can
 * still review, and save her review. What separates the cases is `isWritten`: a bare star rating
 * is stored as well, but doesn't count as reviewed and can still be followed by a text.
 */
import { randomUUID } from 'node:crypto';

import { findProduct } from '../catalogue';
import { addReview, likesOf, ratingSummary, REVIEW_TAGS, reviewBy, reviewsOf, topTags } from '../catalogue/reviews';
import { ok, refuse, type Routes } from '../http';
import { pageOf } from '../lookup';
import { forAccount } from '../shoppers/accounts';
import { lineView } from '../shoppers/orderViews';
import { forProduct } from './catalogue';

/**
 * Request bodies can hold anything, so a value that isn't an array becomes an empty list, and
 * other entries are dropped: `['a', 7, '']` gives `['a']`.
 */
const texts = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((entry): entry is string => typeof entry === 'string' && entry !== '') : [];

export const reviewRoutes: Routes = {
  'GET v4/screens/products/reviews': forProduct((product, { query, origin }) =>
    ok({
      reviews: pageOf(reviewsOf(product, origin, { order: query.order, picturesOnly: query.image_only === 'yes' }), query.page, 10),
      ...ratingSummary(product),
    }),
  ),
  'GET apps/reviews/fetchReviews': forProduct((product, { origin }) => ok(reviewsOf(product, origin).slice(0, 50)), 'productId'),
  'GET apps/reviews/topReviewTags': forProduct((product, { query }) => ok(topTags(product, Number(query.limit) || 3)), 'product_id'),
  'GET v2/admin/reviews/allReviewTags': () => ok(REVIEW_TAGS),
  'POST upload/reviews/getLikes': ({ body }) => {
    const product = findProduct(body.id);
    return ok(product ? likesOf(product) : {});
  },

  'GET v2/admin/reviews/uniqueReview': forAccount((account, { query }) =>
    ok({ reviewed: Boolean(reviewBy(query.product_id, account.id)?.isWritten) }),
  ),
  'GET apps/reviews/fetchUserReview': forAccount((account, { query }) => {
    const review = reviewBy(query.product_id, account.id)?.review;
    return review ? ok({ rating: review.rating }) : refuse('You haven’t reviewed this piece yet');
  }),
  'GET apps/reviews/orderItemsNotReviewed': forAccount((account, { origin }) => {
    // One entry per delivered order line, so a piece that was ordered twice is in here twice, with
    // different `order_id`s.
    const delivered = account.orders.flatMap(({ id, lines }) =>
      lines
        .filter(({ delivered_on }) => delivered_on)
        .map((line) => lineView(line, origin))
        .map((line) => ({ id: line.id, title: line.title, src: line.src, image_url: line.src, order_id: id })),
    );
    // `findIndex` keeps only the first entry of each piece, so its `order_id` is that of the first
    // order in `account.orders` that delivered it. Pieces with only a star rating stay in the
    // list.
    return ok(delivered.filter(({ id }, index) => !reviewBy(id, account.id)?.isWritten && delivered.findIndex((line) => line.id === id) === index));
  }),
  'POST apps/reviews/addMobileReview': forAccount((account, { body }) => {
    const product = findProduct(body.productId);
    // Fractions are cut off, so 4.7 counts as 4. A missing or unreadable rating becomes NaN, which
    // fails both comparisons below; that is why the condition is a negated range.
    const rating = Math.floor(Number(body.rating));
    if (!product || !(rating >= 1 && rating <= 5)) return refuse('Please choose a rating');
    const earlier = reviewBy(product.id, account.id);
    // Only the review form sends `isReco`. A review from there counts as written even without a text.
    const isWritten = typeof body.review === 'string' && (body.review !== '' || 'isReco' in body);
    // Only a second written review is refused. A bare rating after a written review goes on and
    // changes its stars.
    if (earlier?.isWritten && isWritten) return refuse('You have already reviewed this piece');
    const { first_name = '', last_name = '' } = account.profile;
    // The first picture goes into `img` and the others into `image_urls`. Without pictures they
    // are '' and an empty list.
    const [img = '', ...image_urls] = texts(body.image_urls);
    // A rating that gets its text later keeps its id, and so the e-mail address built from it.
    const id = earlier?.review.id ?? randomUUID();
    const review = {
      id,
      // Everybody can read this, so it must not be the shopper's real address.
      email: `${id}@shopper.invalid`,
      nick_name: `${first_name} ${last_name}`.trim() || 'RUVO shopper',
      rating,
      review: isWritten ? body.review.slice(0, 2000) : '',
      date: Date.now(),
      img,
      image_urls,
      user_dp: '',
    };
    // A new rating keeps the text and photos of the earlier review.
    const own = earlier?.isWritten
      ? { ...earlier, review: { ...earlier.review, rating } }
      : { accountId: account.id, review, tagIds: texts(body.review_tag_ids), isWritten };
    // With a written review of 3 stars, a bare rating of 5 saves that review with 5 stars and its
    // old date, and the `review` built above is dropped.
    addReview(product.id, own);
    return ok(null, 'Thank you for your review');
  }),
};
