/*
 * Answers what the app asks about coupons: whether one may be applied to a cart, how they rank for
 * it, and which to show for a product or as won rewards. The cart routes first turn the request
 * into priced lines, then ask for a refusal, whose text doubles as the message for the shopper.
 * Only the list of won rewards requires an account, so the other handlers must cope with an
 * undefined one.
 */
import { findProduct, pictureOf } from '../catalogue';
import { inOneText, offersFor } from '../content/productOffers';
import { ok, refuse, type Call, type Routes } from '../http';
import { forAccount, forAnyone } from '../shoppers/accounts';
import { couponCard, couponsFor, couponTerms, discountOf, GIFT_COUPON, refusalOf } from '../shoppers/coupons';
import { priced } from '../shoppers/lines';
import { FREE_GIFT } from '../shoppers/offers';
import { findCoupon, wonCoupons } from '../shoppers/rewards';
import type { Account } from '../shoppers/types';

/**
 * Null or undefined from the pricing counts as an empty cart, so callers get an array either way.
 */
const linesOf = ({ body }: Call) => priced(body.products_with_price) ?? [];

/** The coupons for a cart: the best one first, unsuitable ones last, and one for orders sent abroad never first. */
function offers(account: Account | undefined, call: Call) {
  const lines = linesOf(call);
  const checked = [...couponsFor(account), ...(account ? wonCoupons(account) : [])].map((coupon) => {
    const refusal = refusalOf(coupon, lines, account);
    // Refused coupons and those for orders abroad count as 0 here, which moves them behind the
    // coupons that save money. With discounts of 100, refused and 250, the order becomes 250, 100,
    // refused.
    return { coupon, refusal, discount: refusal || coupon.abroad ? 0 : discountOf(coupon, lines) };
  });
  // Sorting is stable, so equal discounts keep the order in which the coupons were gathered. The
  // positions are given after the sort and start at 1.
  return checked.sort((a, b) => b.discount - a.discount).map(({ coupon, refusal }, index) => couponCard(coupon, index + 1, refusal));
}

function apply(account: Account | undefined, call: Call) {
  const coupon = findCoupon(call.body.name, account);
  if (!coupon) return refuse('This coupon doesn’t exist');
  const lines = linesOf(call);
  const refusal = refusalOf(coupon, lines, account);
  return refusal ? refuse(refusal) : ok(couponTerms(coupon, lines), `${coupon.name} applied`);
}

export const couponRoutes: Routes = {
  'POST apps/discount/checkDiscount': forAnyone((_, call, account) => apply(account, call)),
  'POST apps/discount/eligibleCoupons': forAnyone((_, call, account) => ok({ coupons: offers(account, call) })),
  'GET apps/discount/displayCoupons': forAnyone((_, { query }, account) => {
    // Without a product for the id, the answer falls back to cards for all coupons of this
    // shopper.
    const [product, coupons] = [findProduct(query.id), couponsFor(account)];
    return ok({ coupons: product ? offersFor(product, coupons) : coupons.map((coupon, index) => couponCard(coupon, index + 1)) });
  }),
  'GET apps/discount/displayCouponsRewards': forAccount((account) =>
    ok(
      wonCoupons(account).map(({ grant, ...coupon }, index) => ({
        ...couponCard(coupon, index + 1),
        info_description: inOneText(coupon),
        type: 'task',
        reward_id: grant.reward_id,
        reward_usage_id: grant.id,
      })),
    ),
  ),
  'GET apps/discount/couponValidity': ({ query }) => {
    const coupon = findCoupon(query.name);
    return coupon ? ok({ prerequisite_subtotal_range: coupon.minimum }) : refuse('This coupon doesn’t exist');
  },
  'GET apps/discount/freeGiftCheck': ({ origin }) =>
    ok({
      is_active: true,
      title: GIFT_COUPON.headline,
      image: pictureOf(FREE_GIFT, origin),
      applied_text: 'Your free gift is in the cart',
      code: GIFT_COUPON.name,
      slashed_price: FREE_GIFT.variants[0].price,
    }),
};
