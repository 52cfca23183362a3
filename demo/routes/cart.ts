/*
 * Answers the app's requests about the cart and about the pieces in it, such as promises,
 * exclusions, coin shares and delivery times. `forAnyone` gives the cart handlers the lists to
 * work on, and an account if there is one. Request values can have any type, so handlers check
 * what they need first. A refusal still has HTTP status 200, and only `success` tells it from a
 * good answer.
 */
import type { CartWishItem, CartWishRow } from '../../src/api/cart';
import { findBySku, findProduct, products, stockOf } from '../catalogue';
import { daysFromShelf } from '../catalogue/listing';
import { ok, refuse, type Routes } from '../http';
import { forAccount, forAnyone } from '../shoppers/accounts';
import { addRow, remove } from '../shoppers/lists';
import { coinPercentOf, EXCLUDED, excludedOf, getsReferralGift, REFERRAL_GIFT } from '../shoppers/offers';
import { daysTo } from '../shoppers/places';

/**
 * A list of records with one key each, because an occasion can have several texts, which a single
 * record couldn't hold.
 */
const GIFT_MESSAGES: Record<string, string>[] = [
  { Birthday: 'Happy birthday! May this year shine as brightly as you do.' },
  { Birthday: 'Another year, another reason to sparkle. Happy birthday!' },
  { Anniversary: 'Happy anniversary! Here is to every year that we have yet to share.' },
  { Anniversary: 'You still make my heart skip. Happy anniversary, my love.' },
  { Wedding: 'Wishing you both a lifetime of love and laughter.' },
  { 'Thank you': 'A small sparkle for someone who means a lot. Thank you!' },
  { 'Just because': 'No occasion needed. I saw this and thought of you.' },
];

const LOVE_LETTERS = [
  'Every day with you feels like the first page of my favourite book. I can’t wait to read on.',
  'You are my calm on loud days and my laughter on quiet ones. This is for you, with all my love.',
  'I looked for words that shine as you do and found none. So I am sending something that tries.',
];

/**
 * `typeof` says "object" for null and arrays too, so both are ruled out separately. The fields of
 * the item are not checked.
 */
const isItem = (item: unknown): item is CartWishItem => typeof item === 'object' && item !== null && !Array.isArray(item);

const cartOnly = (itemType: unknown) => itemType === 'cart';

/**
 * The first case that fits decides: a reward that is also made to order gets only the reward's
 * line.
 */
export function promises(productId: unknown, madeToOrder = false, jackpot = false): string[] {
  if (jackpot) return ['<b> Free </b> with your reward'];
  if (madeToOrder) return ['<b> Made for you </b> in four weeks', '<b> Lifetime </b> exchange'];
  // An unknown product has no type and gets the texts for silver, with 30-day returns.
  const type = findProduct(productId)?.jewelleryType;
  if (type === 'gold') return ['<b> BIS hallmarked </b> gold', '<b> Lifetime </b> exchange'];
  // Engraved pieces can't be returned.
  return ['<b> 925 </b> pure silver', '<b> 6-month </b> warranty', type === 'personalised' ? '<b> Made </b> for you' : '<b> 30-day </b> returns'];
}

/** What reaches a pincode today, tomorrow and the day after. */
function fastDelivery(pincode: string) {
  // Compares for equality, so a product is in one of the three lists at most. Variants without
  // stock are left out, even if others of the same product are listed.
  const arriving = (days: number) =>
    products
      .filter((product) => daysFromShelf(product, daysTo(pincode)) === days)
      .flatMap(({ variants }) => variants.filter(({ id }) => stockOf(id) > 0).map(({ sku }) => sku));
  return { same_day_delivery_skus: arriving(0), one_day_delivery_skus: arriving(1), two_day_delivery_skus: arriving(2) };
}

const coinShares = (skus: unknown) =>
  (Array.isArray(skus) ? skus : []).flatMap((sku) => {
    // Unknown SKUs are dropped, so the answer can be shorter than the request. Each share names
    // its SKU and must be matched by that, not by position.
    const found = findBySku(sku);
    return found ? [{ sku: found.variant.sku, percentage: coinPercentOf(found.product) }] : [];
  });

export const cartRoutes: Routes = {
  'POST v2/features/cart/add': forAnyone((lists, { body }) =>
    cartOnly(body.item_type) && isItem(body.item) ? ok({ id: addRow(lists, body.item).id }) : refuse('This piece can’t be added'),
  ),
  'POST v2/features/cart/update': forAnyone((lists, { body }) => {
    const row = lists.cart.find(({ id }) => id === body.id);
    if (!row || !isItem(body.item)) return refuse('This piece is not in the cart');
    // Replaces the whole item without merging, so the request must send all its fields. The row
    // keeps its id and its place.
    row.item = body.item;
    return ok();
  }),
  'GET v2/features/cart/remove': forAnyone((lists, { query }) =>
    remove(lists.cart, ({ id }) => id === query.id) ? ok() : refuse('This piece is not in the cart'),
  ),
  'GET v2/features/cart/removeAll': forAnyone((lists, { query }) => {
    if (!cartOnly(query.item_type)) return refuse('Which list?');
    // Empties the existing array, so everything that refers to it sees the empty cart.
    lists.cart.length = 0;
    return ok();
  }),
  'GET v2/features/cart/fetch': forAnyone((lists, { query }, account) => {
    // The spread makes new rows, so the two added fields appear in the answer but are not stored
    // in the cart.
    const rows = lists.cart.map((row): CartWishRow => ({ ...row, item_type: 'cart', user_type: account ? 'registered' : 'random' }));
    return cartOnly(query.item_type) ? ok(rows) : refuse('Which list?');
  }),
  // Converts carts of an earlier version, of which this shop has none.
  'GET v2/cartWish/migrate': forAccount(() => ok()),

  'POST v2/features/cart/itemPromises': ({ body }) => ok({ items: promises(body.product_id, body.is_mto === true, body.is_jackpot === true) }),
  'POST v2/promoExcluded': ({ body }) => ok(excludedOf(EXCLUDED.fromCoins, body.variant_ids)),
  'POST v2/internationalShippingExcluded': ({ body }) => ok(excludedOf(EXCLUDED.fromAbroad, body.variant_ids)),
  'POST v2/giftExcluded': () => ok(EXCLUDED.fromGiftWrap),
  'GET apps/referral/referralActive': forAnyone((_lists, _call, account) =>
    ok(getsReferralGift(account) ? { is_active: true, product_id: REFERRAL_GIFT.id, price: 0 } : { is_active: false }),
  ),
  'GET v2/giftMessages': () => ok({ data: { messages: GIFT_MESSAGES } }),
  'GET v2/loveLetterMessages': () => ok(LOVE_LETTERS),
  'POST v4/screens/products/customPromoPercentage': ({ body }) => ok(coinShares(body.skus)),
  'GET apps/productScreen/getFastDeliverySkus': ({ query }) => ok(fastDelivery(query.pincode)),
};
