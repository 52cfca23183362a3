import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { findBySku, findProduct, findVariant, stockOf } from '../catalogue';
import { deliverySentence } from '../catalogue/delivery';
import { photograph } from '../catalogue/studio';
import { article } from '../content/articles';
import { picture } from '../content/gallery';
import { COIN_OFFERS, dynamicPage } from '../content/pages';
import { combinedStatics, giftFinder, REMOTE_CONFIG, resolveLink, sideMenu, socialProof } from '../content/statics';
import { file, ok, plain, refuse, type Call, type Routes } from '../http';
import { forAccount } from '../shoppers/accounts';
import { afterSellOffer } from '../shoppers/afterSell';
import { COUPONS, discountOf, refusalOf } from '../shoppers/coupons';
import { coinPercentOf, EXCLUDED } from '../shoppers/offers';
import { addOnce } from '../shoppers/lists';
import { areaOf, stores } from '../shoppers/places';
import { spend } from '../shoppers/purse';
import type { Account } from '../shoppers/types';

const FILM = readFileSync(join(__dirname, '../content/media/turning-ring.mp4'));
const MADE_TO_ORDER_DAYS = 28;

/** When an order would reach a pincode, and where the piece can be had today. */
const deliveryTime = ({ query }: Call) => {
  const area = areaOf(query.pin);
  if (!area)
    return plain({
      error: true,
      message: /^[1-8]\d{5}$/.test(query.pin ?? '') ? 'We don’t deliver to this pincode yet' : 'Please enter a valid pincode',
    });
  const found = findBySku(query.sku);
  const madeToOrder = query.isMto === 'yes';
  const preparing = madeToOrder ? MADE_TO_ORDER_DAYS : (found?.product.deliveryDays ?? (query.isPersonalised === 'true' ? 7 : 2));
  const onShelf = found && !madeToOrder && found.product.jewelleryType !== 'personalised' && stockOf(found.variant.id) > 1;
  const nearby = onShelf
    ? stores()
        .filter(({ address }) => address.includes(`, ${area.City},`))
        .slice(0, 2)
    : [];
  const message = deliverySentence(
    area.days + preparing - 1,
    nearby.map(({ name, shareLink }) => ({ name: name.replace('RUVO ', ''), link: shareLink })),
    Date.now(),
  );
  return plain({ error: false, message });
};

/** The lowest price of a variant with a coupon, then coins for the piece's share of it, then cash. */
const bestPrice = ({ body }: Call) => {
  const found =
    findVariant(body.product_id) ??
    (findProduct(body.product_id) && { product: findProduct(body.product_id)!, variant: findProduct(body.product_id)!.variants[0] });
  if (!found) return refuse('We couldn’t find this piece');
  const price = Number(body.price) || found.variant.price;
  const line = { ...found, price, quantity: 1 };
  const forAll = COUPONS.filter((offer) => !offer.firstOrder && !offer.prepaidOnly && !offer.abroad);
  const [coupon] = forAll.filter((offer) => !refusalOf(offer, [line])).sort((a, b) => discountOf(b, [line]) - discountOf(a, [line]));
  const off = coupon ? discountOf(coupon, [line]) : 0;
  const payable = EXCLUDED.fromCoins.includes(found.variant.id) ? 0 : price - off;
  const coins = Math.floor(Math.min(Number(body.promotional_wallet_balance) || 0, (payable * coinPercentOf(found.product)) / 100));
  const cash = Math.floor(Math.min(Number(body.primary_wallet_balance) || 0, payable - coins));
  return ok({
    steal_the_deal_price: price - off - coins - cash,
    final_price: price - off - coins - cash,
    extra_off: 0,
    promotional_wallet_used: coins,
    primary_wallet_used: cash,
    discount_title: coupon?.headline ?? '',
    discount_code: coupon?.name ?? '',
    discount_coupon_amount: off,
    show_wallet_recharge_extra: false,
  });
};

const shared = new WeakMap<Account, string[]>();
const sharedBy = (account: Account) => shared.get(account) ?? shared.set(account, []).get(account)!;

export const contentRoutes: Routes = {
  'GET v2/appKeys': () => ok({}),
  // The payload says whether the shopper must update.
  'GET apps/versionCheck': () => ok(false),
  'GET v2/combinedHomeStatics': ({ origin }) => ok(combinedStatics(origin)),
  'GET remote-config.json': () => plain(REMOTE_CONFIG),
  'GET retail-events/*': () => ok(),
  'GET apps/homeScreen/hamburgerMenu': ({ origin }) => ok(sideMenu(origin)),
  'GET apps/homeScreen/menuActive': () => ok({}),
  'GET apps/collectionScreen/offerContent': () => ok({ new_arrival_active: true }),
  'GET v2/dynamic-pages/getDynamic': ({ query, origin }) => {
    const sections = dynamicPage(query.page_name || 'home_page', origin);
    return sections ? ok(sections) : refuse('There is no such page');
  },
  'GET v2/ads/fomo': ({ origin }) => ok(socialProof(origin)),
  'GET v2/giftFinderConfig': ({ origin }) => ok(giftFinder(origin)),
  'GET v2/features/zenno/zennoImages': ({ origin }) => {
    const [member, join] = ['ostra-member', 'ostra-join'].map((name) => `${origin}/pictures/banners/${name}.webp`);
    return ok({ member, non_member: join, partial_member: join });
  },
  'POST apps/handleDeep': ({ body }) => {
    const target = resolveLink(String(body.path ?? ''));
    return target ? ok(target) : refuse('We couldn’t find this page');
  },

  'GET v2/dynamic-pages/getOfferIdsByUserId': forAccount((account) => ok({ offer_ids: account.unlockedOffers })),
  'POST v2/dynamic-pages/redeemOfferWithPromo': forAccount((account, { body }) => {
    const id = String(body.offer_id);
    if (!Object.hasOwn(COIN_OFFERS, id)) return refuse('This offer has ended');
    if (account.unlockedOffers.includes(id)) return ok();
    if (!spend(account.coins, COIN_OFFERS[id], { id: `offer ${id}`, title: 'Offer unlocked' }))
      return refuse('You don’t have enough coins');
    account.unlockedOffers.push(id);
    return ok();
  }),
  'POST v2/products/sharedProduct': forAccount((account, { body }) => {
    const product = findProduct(body.product_id);
    if (!product) return refuse('We couldn’t find this piece');
    addOnce(sharedBy(account), product.id);
    return ok();
  }),
  'GET v2/products/sharedProductCount': forAccount((account) => ok(sharedBy(account).length)),
  'POST v2/products/getWalletBestPrice': bestPrice,
  // A guest's checkout has ended by now, so this needs no account.
  'GET v2/products/aftersellProducts': ({ origin }) => ok({ data: afterSellOffer(origin) }),

  'GET secondary/getDeliveryTime': deliveryTime,
  'GET secondary/getHindi': () => refuse('Our engravers work in English letters'),

  // No films of pieces yet: both feeds are empty.
  'GET apps/reelsScreen/reels': () => ok([]),
  'GET apps/reelsScreen/sharedReel': () => refuse('This reel is gone'),
  'GET apps/reelsScreen/styleProducts': () => ok([]),
  'GET apps/reelsScreen/reelsTicker': () => ok(''),

  'GET pictures/*': async ({ rest, query }) => {
    const svg = picture(rest);
    if (!svg) return refuse('There is no such picture');
    if (!rest.endsWith('.webp')) return file('image/svg+xml', svg);
    const { type, body } = await photograph(svg, Number(query.w));
    return file(type, body);
  },
  'GET media/turning-ring.mp4': () => file('video/mp4', FILM),
  'GET pages/*': ({ rest }) => page(rest),
  'GET support/pages/*': ({ rest }) => page(rest.replace(/\.html$/, '')),
};

function page(name: string) {
  const html = article(name);
  return html ? file('text/html; charset=utf-8', html) : refuse('There is no such page');
}
