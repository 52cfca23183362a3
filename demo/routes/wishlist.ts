/*
 * Keeps a shopper's wishlist, viewed pieces and stock subscriptions, and shares wishlists by link
 * or by a scheduled message. The list routes use `forAnyone`, which hands them the lists to
 * change, while sharing needs an account. Products are looked up before they are added, so the
 * lists receive ids from the catalogue and not raw input. Shared copies live in memory and end
 * with the server process.
 */
import { randomBytes } from 'node:crypto';

import { findProduct } from '../catalogue';
import { toCollection } from '../content/sections';
import { ok, refuse, type Routes } from '../http';
import { forAccount, forAnyone } from '../shoppers/accounts';
import { phoneIn } from '../shoppers/contacts';
import { findLetter } from '../shoppers/letters';
import { addOnce, remove, view } from '../shoppers/lists';
import { scheduleMessage } from '../shoppers/messages';

/**
 * The app expects records, not bare ids: `['7']` becomes `[{ product_id: '7' }]`.
 */
const rows = (ids: string[]) => ids.map((id) => ({ product_id: id }));

/** Copies of shared lists. Later changes of the wishlist don't affect them. */
const shared = new Map<string, { owner: string; ids: string[] }>();

/**
 * The same offer goes out with each letter. These are only texts to show; the discount itself
 * isn't calculated here.
 */
const LETTER_OFFER = {
  scratch_card_title: 'One more surprise',
  scratch_card_subtitle: 'Scratch the card',
  scratch_card_title_after_scratched: 'It’s yours!',
  scratch_card_subtitle_after_scratched: 'A little something from us',
  offer_heading: 'Just for you',
  offer_title: 'Flat ₹200 off',
  offer_description: 'on orders from ₹1,499',
  coupon_code: 'FLAT200',
  navigation: toCollection('all'),
};

export const wishlistRoutes: Routes = {
  'GET v2/omnichannel/getWishlist': forAnyone((lists) => ok(rows(lists.wishlist))),
  'POST v2/omnichannel/addToWishlist': forAnyone((lists, { body }) => {
    const product = findProduct(body.product_id);
    if (!product) return refuse('This piece is no longer sold');
    addOnce(lists.wishlist, product.id);
    return ok({ id: product.id });
  }),
  'DELETE v2/omnichannel/removeFromWishlist': forAnyone((lists, { body }) => {
    // Compares ids without a look-up in the catalogue, so a piece that is no longer sold can still
    // be removed. An id that isn't in the list is no error.
    remove(lists.wishlist, (id) => id === String(body.product_id));
    return ok();
  }),

  'GET v2/omnichannel/viewedProducts': forAnyone((lists) => ok(rows(lists.viewed))),
  'POST v2/omnichannel/productView': forAnyone((lists, { body }) => {
    const product = findProduct(body.product_id);
    if (!product) return refuse('This piece is no longer sold');
    view(lists, product.id);
    return ok();
  }),

  'GET v2/omnichannel/createShareableWishlist': forAccount((account) => {
    if (!account.lists.wishlist.length) return refuse('Your wishlist is empty');
    // Nine random bytes give 12 characters that need no escaping in an address.
    const name = randomBytes(9).toString('base64url');
    // The spread makes the copy. Storing the array itself would let later changes show up in the
    // shared list.
    shared.set(name, { owner: account.profile.first_name ?? '', ids: [...account.lists.wishlist] });
    return ok(name);
  }),
  'GET v2/omnichannel/getShareableWishlist': ({ query }) => {
    const list = shared.get(query.name);
    // The owner's first name travels in the second argument of `ok`, where other routes put a
    // message. It is '' when the profile has none.
    return list ? ok(list.ids, list.owner) : refuse('This wishlist is no longer shared');
  },
  'GET v2/fetchLoveLetterById': ({ query }) => {
    const letter = findLetter(query.id);
    return letter ? ok({ ...letter, offer_data: LETTER_OFFER }) : refuse('This letter has not been found');
  },
  'POST apps/homeScreen/scheduleWishlistShare': forAccount((_, { body }) => {
    // Unknown ids are dropped, so two known pieces and one unknown give two titles. Only when none
    // is left is the request refused.
    const pieces = Array.isArray(body.product_ids) ? body.product_ids.flatMap((id: unknown) => findProduct(id)?.title ?? []) : [];
    const phone = phoneIn(body.phone);
    // The time is compared with `Date.now()`, so it must be in milliseconds. A missing time makes
    // the comparison false and is refused too.
    if (!phone || !pieces.length || !(body.schedule_time > Date.now())) return refuse('Please choose pieces, a phone number and a day to come');
    scheduleMessage(phone, `${body.partner_name}, ${body.name} would love these: ${pieces.join(', ')}`, body.schedule_time);
    return ok();
  }),

  'POST apps/userSubscriptions/outOfStockSubscription': forAnyone((lists, { body }) => {
    const product = findProduct(body.productId);
    if (!product) return refuse('This piece is no longer sold');
    addOnce(lists.waitingFor, product.id);
    return ok(null, 'We’ll notify you');
  }),
  // Nothing to do: a guest's subscriptions are moved to the account with her other lists.
  'POST apps/userSubscriptions/unsubscribeNewUser': forAccount(() => ok()),
};
