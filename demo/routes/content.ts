/*
 * Serves what surrounds the catalogue: page content, menus, settings, offers and reels, and also
 * pictures, fonts, films and web pages. Most handlers wrap their data in ok, while file and plain
 * give answers of another form. Paths that end in an asterisk pass the remainder on as rest, which
 * picks the picture, font, film or page. Routes within forAccount work on one shopper, whose
 * shared products are remembered here in memory.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { findBySku, findProduct, findVariant, stockOf } from '../catalogue';
import { arrivalDays, deliverySentence, MADE_TO_ORDER_DAYS } from '../catalogue/delivery';
import { FONT_FILES, inDevanagari } from '../catalogue/engraving';
import { isFilm, REELS } from '../catalogue/films';
import { withPhotos, photograph } from '../catalogue/studio';
import { article } from '../content/articles';
import { picture } from '../content/gallery';
import { membershipPage, SPARKLES, WEEKLY_DEAL } from '../content/membership';
import { sideMenu } from '../content/menu';
import { COIN_OFFERS, dynamicPage } from '../content/pages';
import { bestPrice } from '../content/productOffers';
import { findReel, reelPage, wornIn } from '../content/reels';
import { combinedStatics, giftFinder, REMOTE_CONFIG, resolveLink, socialProof } from '../content/statics';
import { file, ok, plain, refuse, type Call, type Handler, type Routes } from '../http';
import { entry } from '../lookup';
import { forAccount } from '../shoppers/accounts';
import { afterSellOffer } from '../shoppers/afterSell';
import { spend } from '../shoppers/ledger';
import { addOnce } from '../shoppers/lists';
import { areaOf, stores } from '../shoppers/places';
import type { Account } from '../shoppers/types';

/**
 * Reads whatever name it is given, so callers must pass only names that they found in FONT_FILES
 * or LATO.
 */
const fontFile = (name: string) => file('font/ttf', readFileSync(join(__dirname, '../../src/assets/fonts', name)));
const LATO: Record<string, string> = { 'lato.ttf': 'Lato-Regular.ttf', 'lato-bold.ttf': 'Lato-Bold.ttf' };
/**
 * The address in the face is relative, so the browser asks for the font beside the stylesheet.
 * That is why one stylesheet works under both fonts/ and support/fonts/.
 */
const latoFace = (name: string, weight: number) => `@font-face{font-family:Lato;font-weight:${weight};font-display:swap;src:url(${name})}`;

/** The fonts of engraved names, and the app's own font for the web pages that it shows. */
const font: Handler = ({ rest }) => {
  if (Object.values(FONT_FILES).includes(rest)) return fontFile(rest);
  const name = entry(LATO, rest);
  // Any name that is not a font gets the stylesheet with both weights, so this route doesn't
  // refuse.
  return name ? fontFile(name) : file('text/css', latoFace('lato.ttf', 400) + latoFace('lato-bold.ttf', 700));
};

/** When an order would reach a pincode, and where the piece can be had today. */
const deliveryTime = ({ query }: Call) => {
  // Without an area there are two messages: six digits that start with 1 to 8 count as a real
  // pincode outside the delivery area, while 012345 or a shorter number is called invalid.
  const area = areaOf(query.pin);
  if (!area)
    return plain({
      error: true,
      message: /^[1-8]\d{5}$/.test(query.pin ?? '') ? 'We don’t deliver to this pincode yet' : 'Please enter a valid pincode',
    });
  const found = findBySku(query.sku);
  const madeToOrder = query.isMto === 'yes';
  // For an unknown sku the sentence is still made, from 7 days for a personalised piece and 2 for
  // others.
  const piece = found?.product ?? { deliveryDays: query.isPersonalised === 'true' ? 7 : 2 };
  // More than one must be in stock before stores are named, so the last piece is not promised.
  // Pieces made to order or personalised don't lie in a store at all.
  const onShelf = found && !madeToOrder && found.product.jewelleryType !== 'personalised' && stockOf(found.variant.id) > 1;
  // The city has to stand between commas in the address, so a street that contains its name
  // doesn't count. Two stores at most are named.
  const nearby = onShelf
    ? stores()
        .filter(({ address }) => address.includes(`, ${area.City},`))
        .slice(0, 2)
    : [];
  const message = deliverySentence(
    madeToOrder ? MADE_TO_ORDER_DAYS : arrivalDays(piece, area.days),
    nearby.map(({ name, shareLink }) => ({ name: name.replace('RUVO ', ''), link: shareLink })),
    Date.now(),
  );
  return plain({ error: false, message });
};

/** The app names a variant, or for a personalised piece the product. */
const walletPrice = ({ body }: Call) => {
  // The id is tried as a variant first and as a product second, so an id that fits both is taken
  // as the variant.
  const found = findVariant(body.product_id);
  const product = found?.product ?? findProduct(body.product_id);
  if (!product) return refuse('We couldn’t find this piece');
  const wallet = { coins: Number(body.promotional_wallet_balance) || 0, cash: Number(body.primary_wallet_balance) || 0 };
  // The price sent by the app goes first, then that of the variant found, then that of the
  // product's first variant.
  return ok(bestPrice(product, Number(body.price) || (found?.variant ?? product.variants[0]).price, wallet));
};

/**
 * Keyed weakly by the account object, so the list can be freed together with the account.
 */
const shared = new WeakMap<Account, string[]>();
/**
 * Since set returns the map, the chain ends with the array just stored. Callers thus get the kept
 * list, and what they add to it stays.
 */
const sharedBy = (account: Account) => shared.get(account) ?? shared.set(account, []).get(account)!;

export const contentRoutes: Routes = {
  'GET v2/appKeys': () => ok({}),
  // True would force the shopper to update the app.
  'GET apps/versionCheck': () => ok(false),
  'GET v2/combinedHomeStatics': ({ origin }) => ok(combinedStatics(origin)),
  'GET remote-config.json': () => plain(REMOTE_CONFIG),
  'GET retail-events/*': () => ok(),
  'GET apps/homeScreen/hamburgerMenu': ({ origin }) => ok(sideMenu(origin)),
  'GET apps/homeScreen/menuActive': () => ok({}),
  'GET apps/collectionScreen/offerContent': () => ok({ new_arrival_active: true }),
  'GET v2/dynamic-pages/getDynamic': ({ query, origin }) => {
    // Without a page name the home page is sent. The weekly deal travels beside the sections, not
    // among them.
    const sections = dynamicPage(query.page_name || 'home_page', origin);
    return sections ? ok(sections, '', { weeklyDeal: WEEKLY_DEAL }) : refuse('There is no such page');
  },
  'GET v2/ads/fomo': ({ origin }) => ok(socialProof(origin)),
  'GET v2/giftFinderConfig': ({ origin }) => ok(giftFinder(origin)),
  'GET v2/features/zenno/zennoImages': ({ origin }) => {
    const banner = (name: string) => `${origin}/pictures/banners/ostra-${name}.webp`;
    return ok({ member: banner('member'), non_member: banner('join'), partial_member: banner('partial') });
  },
  'POST apps/handleDeep': ({ body }) => {
    const target = resolveLink(String(body.path ?? ''));
    return target ? ok(target) : refuse('We couldn’t find this page');
  },

  'GET v2/dynamic-pages/getOfferIdsByUserId': forAccount((account) => ok({ offer_ids: account.unlockedOffers })),
  'POST v2/dynamic-pages/redeemOfferWithPromo': forAccount((account, { body }) => {
    const id = String(body.offer_id);
    // Looks at own keys only, so a name that every object inherits, such as toString, is not taken
    // for an offer.
    if (!Object.hasOwn(COIN_OFFERS, id)) return refuse('This offer has ended');
    // Must come before the coins are spent: a repeated request succeeds without paying twice.
    if (account.unlockedOffers.includes(id)) return ok();
    // The offer is unlocked only after the coins are gone, so too small a balance leaves the
    // account unchanged.
    if (!spend(account.coins, COIN_OFFERS[id], { id: `offer ${id}`, title: 'Offer unlocked' })) return refuse('You don’t have enough coins');
    account.unlockedOffers.push(id);
    return ok();
  }),
  'POST v2/products/sharedProduct': forAccount((account, { body }) => {
    const product = findProduct(body.product_id);
    if (!product) return refuse('We couldn’t find this piece');
    // Stores the id of the product found, not the one sent, so the same id as text and as number
    // counts once.
    addOnce(sharedBy(account), product.id);
    return ok();
  }),
  'GET v2/products/sharedProductCount': forAccount((account) => ok(sharedBy(account).length)),
  'POST v2/products/getWalletBestPrice': walletPrice,
  // Needs no account, as a guest has left her checkout by now.
  'GET v2/products/aftersellProducts': ({ origin }) => ok({ data: afterSellOffer(origin) }),

  'GET secondary/getDeliveryTime': deliveryTime,
  'GET secondary/getHindi': ({ query }) => ok(inDevanagari(query.text ?? '')),

  'GET apps/reelsScreen/reels': ({ query }) => ok(reelPage(query.reelType, Number(query.page) || 1)),
  'GET apps/reelsScreen/sharedReel': ({ query }) => {
    const reel = findReel(query.shared_id);
    return reel ? ok(reel) : refuse('This reel is gone');
  },
  'GET apps/reelsScreen/styleProducts': ({ query, origin }) => ok(wornIn(query.styleId, origin)),
  'GET apps/reelsScreen/reelsTicker': () => ok('New pieces every week'),

  'GET pictures/*': async ({ rest, query }) => {
    const svg = picture(rest);
    if (!svg) return refuse('There is no such picture');
    // Only names that end in .webp are turned into a photograph. Others stay vector drawings, with
    // their photos put in.
    if (!rest.endsWith('.webp')) return file('image/svg+xml', await withPhotos(svg, 2));
    // The width comes from the query as text. Without it, photograph receives NaN.
    const { type, body } = await photograph(svg, Number(query.w));
    return file(type, body);
  },
  'GET media/sparkles.json': () => file('application/json', JSON.stringify(SPARKLES)),
  'GET fonts/*': font,
  'GET support/fonts/*': font,
  'GET media/pieces/*': ({ rest }) => (isFilm(rest) ? file('video/mp4', readFileSync(join(REELS, rest))) : refuse('There is no such film')),
  'GET pages/*': ({ rest, origin }) => page(rest, membershipPage(rest, origin)),
  'GET support/pages/*': ({ rest }) => page(rest.replace(/\.html$/, '')),
};

/**
 * The default also applies when undefined is passed, so a name for which membershipPage returns
 * undefined is looked up among the articles. Support pages pass no html and go straight there.
 */
function page(name: string, html = article(name)) {
  return html ? file('text/html; charset=utf-8', html) : refuse('There is no such page');
}
