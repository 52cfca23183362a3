/*
 * Supplies a product's reviews, mixing invented ones with those that shoppers add while the
 * program runs. The invented ratings are drawn once per product and cached; texts, names and dates
 * are worked out from the product's handle and the review's index on each call. Added reviews are
 * kept in memory per product and come before the invented ones. Summary, tags and lists read both
 * sources, so their figures agree.
 */
import { filmsOf } from './films';
import { choose, seed, share } from './seeded';
import type { Product } from './types';

/**
 * Both invented and added reviews have this shape. Absent pictures are an empty string or an empty
 * list, which is what the filter for pictures tests.
 */
export type Review = {
  id: string;
  email: string;
  nick_name: string;
  rating: number;
  review: string;
  /** When it was written, in milliseconds. */
  date: number;
  img: string;
  image_urls: string[];
  user_dp: string;
};

/** A review by a signed-in shopper. `isWritten` is false as long as she has only given stars. */
export type OwnReview = { accountId: string; review: Review; tagIds: string[]; isWritten: boolean };

/**
 * A name also gives the reviewer's e-mail address, with everything but the letters a to z removed.
 */
const NAMES = [
  'Ananya S.',
  'Ritika M.',
  'Kavya R.',
  'Sneha P.',
  'Ishita G.',
  'Neha K.',
  'Pooja D.',
  'Shreya B.',
  'Aditi V.',
  'Divya N.',
  'Rahul T.',
  'Arjun M.',
  'Megha J.',
  'Nandini C.',
  'Sana F.',
  'Tanvi L.',
  'Harleen K.',
  'Lakshmi I.',
  'Farah A.',
  'Vivek S.',
];
// These texts must suit any piece. No list may be shorter than a page of reviews, or texts would repeat on it.
const PRAISE = [
  'Looks exactly like the pictures, maybe better.',
  'Light enough to wear all day.',
  'The finish is smooth and nothing catches on my clothes.',
  'Delivered a day early.',
  'The {piece} is better made than I had expected.',
  'Simple, beautiful, and the size is just right.',
  'It still shines as on the first day.',
  'My fourth order here, and as good as the first.',
  'So much nicer in the hand than on the screen.',
  'Worth every rupee.',
  'I was unsure about buying a {piece} online, and needn’t have been.',
  'Exactly what I was looking for.',
  'Beautiful work, also from behind.',
];
/**
 * Follows a sentence of the first list. The lists have 13 and 11 entries, which share no divisor,
 * so a pair returns only after 143 reviews. No text here should contain {piece}, as only the first
 * one in the joined text is replaced.
 */
const MORE_PRAISE = [
  'Bought one as a gift and ended up ordering a second for myself.',
  'The box is beautiful and there was a handwritten note.',
  'Got so many compliments at work.',
  'I have sensitive skin and this gives me no trouble at all.',
  'My mother loves it, and she never likes anything I buy.',
  'Goes with a kurta and with a shirt.',
  'I hardly take it off.',
  'It catches the light so well in the evening.',
  'Already looking for something to match it.',
  'I would order it again without thinking twice.',
  'Two friends have asked me where it is from.',
];
/**
 * For exactly three stars, which the last text mentions.
 */
const MIXED = [
  'Pretty {piece}, though a little smaller than I had imagined. Check the measurements.',
  'Nice piece, delivery took longer than promised.',
  'Good quality, but I had hoped for a little more weight.',
  'Lovely, though the colour is warmer than on my screen.',
  'It is fine. The pictures make it look larger.',
  'Pretty, but it wants a wipe after every wearing.',
  'The {piece} is good, the box had a dent.',
  'Well made. For the price I expected a little more sparkle.',
  'Right for the office, a little plain for a wedding.',
  'I like it, my sister doesn’t. So three stars.',
];
/**
 * For one or two stars.
 */
const COMPLAINTS = [
  'The design is lovely but mine arrived with a scratch. They put it right, I will say that.',
  'Not for me. The colour is warmer than in the pictures.',
  'Too small for me, though I admit that the measurements are on the page.',
  'Came two days after the birthday that it was meant for.',
  'I expected something heavier at this price.',
  'I had hoped for more shine.',
  'Looked better in the pictures than on me.',
  'Mine was polished badly on one side.',
  'The parcel went to my neighbour, and nobody told me.',
  'Pretty, but it caught on my dupatta all evening.',
];

/**
 * The ids are positions in this list. Inserting a tag in the middle would change the meaning of
 * the `tagIds` in added reviews.
 */
export const REVIEW_TAGS = [
  'Elegant design',
  'Shines beautifully',
  'Skin friendly',
  'Perfect gift',
  'Light weight',
  'Great packaging',
  'True to picture',
  'Value for money',
].map((title, index) => ({ id: String(index + 1), title }));

const DAY = 86_400_000;
/**
 * Midnight in UTC, so dates that are counted back from it stay the same throughout a day.
 */
const today = () => Math.floor(Date.now() / DAY) * DAY;
/**
 * `taste` is the share of five stars; the bands above it are 0.2 wide for four stars, 0.06 for
 * three and 0.02 for two. With a taste of 0.7, a mood of 0.85 gives 4 and one of 0.97 gives 2.
 */
const ratingAt = (handle: string, index: number, taste: number) => {
  const mood = share(`${handle}/${index}/rating`);
  return mood < taste ? 5 : mood < taste + 0.2 ? 4 : mood < taste + 0.26 ? 3 : mood < taste + 0.28 ? 2 : 1;
};

/**
 * Between 0.66 and 0.78. From 0.74 on, the three-star band reaches 1, so such pieces get no
 * invented rating below three.
 */
const tasteOf = (product: Product) => 0.66 + share(`${product.handle}/taste`) * 0.12;
/** New pieces have few reviews; some have none yet. */
const writtenCount = ({ handle, popularity, age }: Product) =>
  Math.floor(Math.min(1, age / 240) * popularity ** 2 * 260 * (0.5 + share(`${handle}/talk`)));

/** Reviews that shoppers have written since the demo shop was started, newest first. */
const added = new Map<string, OwnReview[]>();
/**
 * The list in the map itself or a new empty one. Callers only read it; `addReview` puts a new list
 * in its place.
 */
const addedTo = (productId: string) => added.get(productId) ?? [];

/**
 * Invented ratings by product id. Added reviews aren't included, so adding one doesn't make an
 * entry outdated.
 */
const written = new Map<string, number[]>();
function ratingsOf(product: Product): number[] {
  let ratings = written.get(product.id);
  // An empty list counts as present, so a piece without reviews isn't computed again either.
  if (!ratings) {
    const taste = tasteOf(product);
    ratings = Array.from({ length: writtenCount(product) }, (_, index) => ratingAt(product.handle, index, taste));
    written.set(product.id, ratings);
  }
  return ratings;
}

/**
 * Needs only the ratings and builds no texts. Without reviews the average is 0, where the division
 * would give NaN.
 */
export function ratingSummary(product: Product): { review_count: number; avg_review: number } {
  const ratings = [...ratingsOf(product), ...addedTo(product.id).map(({ review }) => review.rating)];
  const sum = ratings.reduce((total, rating) => total + rating, 0);
  return { review_count: ratings.length, avg_review: ratings.length ? Math.round((sum / ratings.length) * 10) / 10 : 0 };
}

/**
 * `index` must be the rating's place in `ratingsOf`, as the date is calculated from it and from
 * the length of that list. A greater index means an older review.
 */
function reviewAt(product: Product, rating: number, index: number, origin: string): Review {
  const key = `${product.handle}/${index}`;
  // In turn, so that neighbouring reviews differ.
  const turn = <T>(choices: T[]) => choices[(seed(product.handle) + index) % choices.length];
  // Four and five stars get two sentences of praise, three stars a mixed text, and fewer a
  // complaint.
  const words = rating > 3 ? `${turn(PRAISE)} ${turn(MORE_PRAISE)}` : turn(rating > 2 ? MIXED : COMPLAINTS);
  // Unhappy reviews have no pictures, and films come only with a picture.
  const pictured = rating > 3 && share(`${key}/picture`) < 0.12;
  const name = turn(NAMES);
  // The index makes the address unique within the product, and `likesOf` depends on that for its
  // keys. The date spreads the reviews over the piece's age, at most 700 days: index 4 of 9
  // reviews with a share of 0.5 and an age of 100 days gives 4.5 / 10 * 100 = 45 days ago. The
  // division by one more than the count keeps reviews younger than the piece.
  return {
    id: key,
    email: `${name.toLowerCase().replace(/[^a-z]/g, '')}${index}@example.com`,
    nick_name: name,
    rating,
    review: words.replace('{piece}', product.productType.toLowerCase().replace('gold ', '').replace(/s$/, '')),
    date: today() - Math.floor(((index + share(key)) / (ratingsOf(product).length + 1)) * Math.min(product.age, 700)) * DAY,
    img: pictured ? `${origin}/pictures/pieces/${product.handle}/${choose(key, ['detail', 'box', 'side'])}.webp` : '',
    image_urls: pictured && share(`${key}/film`) < 0.3 ? filmsOf(product, origin).map(({ link }) => link) : [],
    user_dp: '',
  };
}

/** What shoppers praise most about a piece. */
export function topTags(product: Product, limit: number) {
  // Invented votes are a share of the number of invented reviews, and each added review with the
  // tag counts as one more: 40 reviews with a share of 0.5 and two added ones make 22.
  const votes = ({ id, title }: (typeof REVIEW_TAGS)[number]) =>
    ratingsOf(product).length * share(`${product.handle}/${title}`) + addedTo(product.id).filter(({ tagIds }) => tagIds.includes(id)).length;
  // A tag with 0 votes is dropped, so a piece without reviews has no tags. Filtering makes a new
  // array, so sorting doesn't reorder `REVIEW_TAGS`.
  return REVIEW_TAGS.filter(votes)
    .sort((a, b) => votes(b) - votes(a))
    .slice(0, limit);
}

/** Likes by the reviewer's e-mail address, as the backend stores them. The app can't give any. */
export const likesOf = (product: Product) =>
  Object.fromEntries(reviewsOf(product, '').map(({ id, email }) => [email, { liked: false, count: Math.floor(share(`${id}/likes`) ** 3 * 20) }]));

/** "rating" puts the best first; without an order the newest come first. */
export function reviewsOf(product: Product, origin: string, { order = '', picturesOnly = false } = {}): Review[] {
  // This order is what makes the list newest first: added reviews, then invented ones by index,
  // which also go back in time. Added reviews that have only stars are included, as in the
  // summary.
  const all = [
    ...addedTo(product.id).map(({ review }) => review),
    ...ratingsOf(product).map((rating, index) => reviewAt(product, rating, index, origin)),
  ];
  const wanted = picturesOnly ? all.filter(({ img, image_urls }) => img || image_urls.length) : all;
  // The sort is stable, so reviews with equal ratings remain newest first. It works on the array
  // made above and not on a stored one.
  return order === 'rating' ? wanted.sort((a, b) => b.rating - a.rating) : wanted;
}

/**
 * An account has at most one review per product. A new one replaces the earlier one and moves to
 * the front, so the list stays newest first.
 */
export function addReview(productId: string, own: OwnReview) {
  added.set(productId, [own, ...addedTo(productId).filter(({ accountId }) => accountId !== own.accountId)]);
}

/**
 * Gives undefined if the account hasn't reviewed this product.
 */
export const reviewBy = (productId: string, accountId: string) => addedTo(productId).find((own) => own.accountId === accountId);
