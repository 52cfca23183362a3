/*
 * Puts together the texts, picture addresses, button styles and navigation targets that the demo
 * shop hands to the app. Builders take `origin`, the address under which the client reached the
 * shop, and put it before their file paths, so that pictures and fonts load from the same place.
 * Percentages, the membership price and shipping come from the shopper modules, so what the app
 * shows follows the values kept there. Nothing here holds changing state: a result follows from
 * its arguments, apart from the clock that `socialProof` reads by default.
 */
import { collection, collections } from '../catalogue/collections';
import { MADE_TO_ORDER_DAYS } from '../catalogue/delivery';
import { FONT_FILES } from '../catalogue/engraving';
import { entry } from '../lookup';
import { COINS_PERCENT, MEMBERS_PERCENT, MEMBERSHIP_PRICE } from '../shoppers/membership';
import { COIN_PERCENT, SHIPPING, SHOP_MORE, SKU_PAIRS } from '../shoppers/offers';
import { TO_FAQ } from './faq';
import { benefits, slides } from './membership';
import { sideMenu, WITH_YOUR_NAME } from './menu';
import { toCollection, toPage, toProduct, toRoute, type Target } from './sections';
import { WALLET_CASHBACK_TEXTS } from './wallet';

/**
 * Makes one entry of the tab bar. The target is spread last, so a field of it with the same name
 * as one above would win.
 */
const tab = (origin: string, name: string, eventName: string, target: Target) => {
  // The label also names the icon files: "Home" gives `tab-home.svg` and `tab-home-active.svg`, so
  // a renamed tab needs renamed pictures.
  const icon = `${origin}/pictures/app/tab-${name.toLowerCase()}`;
  return {
    name,
    active_icon: `${icon}-active.svg`,
    inactive_icon: `${icon}.svg`,
    lottie_url: '',
    showAnimation: true,
    eventName,
    ...target,
  };
};

const homeStatics = (origin: string) => {
  // Adds the folder and the extension, so callers pass a bare path such as "app/search-banner".
  const picture = (path: string) => `${origin}/pictures/${path}.webp`;
  const search = (name: string, subject: string) => ({ name, img: picture(`app/search-${subject}`) });
  // The font addresses get no extension here, unlike the pictures, so the names in `FONT_FILES`
  // must bring their own. `fromEntries` keeps the family names as keys and changes only the
  // values.
  return {
    tab_icons: [
      tab(origin, 'Home', 'HOME_BUTTON', toRoute('Home')),
      tab(
        origin,
        'Gifts',
        'GIFTS_BUTTON',
        toRoute('DynamicSectionPage', {
          pageName: 'gift_page',
          displayTitle: 'Gift Store',
          show_tab: true,
          tab_name: 'Gifts',
          show_search: 'yes',
        }),
      ),
      tab(origin, 'Offers', 'OFFERS_BUTTON', toRoute('NewArrivalsScreen', { id: collection('new-arrivals').id, name: 'New Arrivals' })),
      tab(origin, 'Stores', 'STORELOCATOR_BUTTON', toRoute('StoreLocator')),
      tab(origin, 'Profile', 'SETTINGS_BUTTON', toRoute('SettingsNew')),
    ],
    wallet_cashback_texts: WALLET_CASHBACK_TEXTS,
    top_searches: [
      search('Mangalsutras', 'mangalsutras'),
      search('Men’s', 'mens'),
      search('Rings', 'rings'),
      search('Gold', 'gold'),
      search('Silver', 'silver'),
      search('Evil eye', 'evil-eye'),
    ],
    search_texts: ['Search "Jhumkas"', 'Search "Evil eye"', 'Search "Name necklace"', 'Search "Gold rings"'],
    trending_search_banner_data: {
      title: '14K & 18K\nGold Jewellery',
      sub_title: 'NEW DESIGNS',
      image_url: picture('app/search-banner'),
      navigation: toCollection('gold-jewellery'),
    },
    latest_app_version: 97,
    show_cart_nudge: true,
    show_loyalty_tavin: true,
    ruvo_profile_gift_cards_navigation: toRoute('GiftCardStep1'),
    mto_edt: MADE_TO_ORDER_DAYS,
    fonts: Object.fromEntries(Object.entries(FONT_FILES).map(([family, name]) => [family, `${origin}/fonts/${name}`])),
    pdp_orders_by: 'week',
    wish_list_share_image: picture('app/wishlist-share'),
    ruvo_tavin_benefit_image: picture('app/tavin-benefit'),
    with_chain_title: 'With Chain',
    without_chain_title: 'Without Chain',
    shippingCharges: SHIPPING,
    cartVariables: { mandatory_login: false, sku_pairs: SKU_PAIRS, gift_card_max_chars: 248, gift_card_cta: 'Update' },
    shop_more_coupon_data: SHOP_MORE,
    login: { app_logo: picture('brand/logo'), launcherImages: [], bottom_sheet_banner: picture('app/login-banner') },
    loginContent: {
      title: 'Find Perfect Silver Jewellery',
      subtitle: 'Get access to your orders, wishlist, recommendations, weekly deals, wallet and more...',
      login_input_text: 'Phone number or email id',
      login_input_text_placeholder: 'Enter 10 digit phone number or email',
      btn_text: 'Request OTP',
      info_images: ['pure-silver', 'free-shipping', 'returns'].map((badge) => picture(`app/badge-${badge}`)),
    },
    zennoPoints: {
      features: benefits(origin),
      price: MEMBERSHIP_PRICE,
      inbound_numbers: { inbound_line: '8000000100', ostra: '8000000101' },
      show_locator: true,
      show_locator_on_profile: true,
      support_chat_link: '',
      promo_cashback_percentage: COIN_PERCENT,
      discount_percent: MEMBERS_PERCENT,
      discount_percent_cashback: COINS_PERCENT,
    },
    promoContent: slides(origin),
    timestamps: { hamburger_menu_last_updated: 0 },
    fomoTimer: { timer: 60, play_time: 6, close_timer: 300 },
  };
};

/**
 * Both stops of the gradient have the same colour, which gives a flat fill.
 */
const pink = { linearGradient: ['#E9718B', '#E9718B'], start: { x: 0, y: 0 }, end: { x: 1, y: 0 }, fontColor: 'white' };
/**
 * Each style spreads `pink` first and its own fields after it. The order matters for
 * `pdp_buy_now`, whose `fontColor` and `linearGradient` replace the shared ones: pink text on
 * white, with a border. With `pink` last, it would look like the other buttons.
 */
const CTA_STATICS = {
  add_to_cart: { styles: { ...pink, title: 'Add To Cart', fontSize: 12 } },
  pdp_add_to_cart: { styles: { ...pink, title: 'Add To Cart', fontSize: 16 } },
  pdp_buy_now: {
    styles: {
      ...pink,
      title: 'Buy Now',
      fontSize: 16,
      fontColor: '#E9718B',
      linearGradient: ['#FFFFFF', '#FFFFFF'],
      borderWidth: 1,
      borderColor: '#E9718B',
    },
  },
};

/**
 * This is a function because the home data and the menu depend on `origin`. The button styles
 * contain no address, so all calls share one object.
 */
export const combinedStatics = (origin: string) => ({
  home_static_data: homeStatics(origin),
  cta_statics: CTA_STATICS,
  hamburger_menu: sideMenu(origin),
});

/** Values that differ from the app's own defaults. */
export const REMOTE_CONFIG: Record<string, string> = {
  new_product_card: 'yes',
  disable_fomo: 'yes',
  show_pdp_sale_end_comp: 'yes',
  show_items_sold: 'yes',
  show_offer_timer_pdp: 'yes',
  show_plus_minus_on_pdp_add_to_cart: 'yes',
  item_check_cart_Ui: 'yes',
  show_best_coupon: 'yes',
  show_digital_love_letter: 'yes',
  show_loyalty_benefit_cart: 'yes',
  show_shop_more_component: 'yes',
  payment_text_cod: 'Pay when it arrives',
  payment_text_upi: 'The quickest way to pay',
};

/** A notice about one of the bestsellers, another one each minute. */
export function socialProof(origin: string, now = Date.now()) {
  // Whole minutes since the epoch, modulo 12, give an index from 0 to 11: at 780,000 ms it is
  // minute 13, so index 1. Calls within the same minute get the same piece. The collection must
  // hold at least 12 products, or `piece` could be undefined and the next lines would throw.
  const piece = collection('bestsellers').products[Math.floor(now / 60_000) % 12];
  const style = (color: string, fontFamily: string) => ({ fontSize: 13, fontFamily, color });
  return {
    content: {
      image_url: `${origin}/pictures/pieces/${piece.handle}/front.webp`,
      texts: [
        { text: piece.title, styles: style('#25282B', 'demi'), new_line: false },
        { text: 'is one of this week’s bestsellers', styles: style('#6D6D72', 'reg'), new_line: true },
      ],
    },
    naviagtion: toProduct(piece.handle),
  };
}

/**
 * The options are plain texts that refer to each other, so a changed one must be changed
 * everywhere. Each entry of `showHerIf` and `showHisIf` repeats an answer to the first question,
 * and "Friend" is in both. Each entry of `herOptions` and `hisOptions` is a key of
 * `productTypeMap`, where several can lead to one type: "Bracelets" and "Kadas and bracelets" both
 * give "Bracelets". "Gold jewellery" is the only one that contains "Gold".
 */
export const giftFinder = (origin: string) => ({
  infoTitle: 'Not sure what to give?',
  infoSubtitile: 'Three questions, and we will show you pieces that fit.',
  infoButtonTitle: 'Find a gift',
  infoBg: `${origin}/pictures/backdrops/blush.webp`,
  questionBg: `${origin}/pictures/backdrops/blush.webp`,
  questions: [
    { question: 'Who is it for?', type: 'singleselect', options: ['Mother', 'Sister', 'Wife', 'Friend', 'Husband', 'Brother'] },
    {
      question: 'What do they like to wear?',
      question_subtitle: 'Choose as many as you like',
      conditionalOptions: {
        showHerIf: ['Mother', 'Sister', 'Wife', 'Friend'],
        herOptions: ['Earrings', 'Necklaces', 'Rings', 'Bracelets', 'Anklets', 'Gold jewellery'],
        showHisIf: ['Husband', 'Brother', 'Friend'],
        hisOptions: ['Chains', 'Kadas and bracelets', 'Signet rings'],
      },
    },
    {
      question: 'How much would you like to spend?',
      type: 'singleselect',
      conditionalOptions: {
        showGoldIfContains: 'Gold',
        goldOptions: ['₹10,000 - ₹15,000', '₹15,000 - ₹20,000', '₹20,000+'],
        otherOptions: ['₹0 - ₹1,500', '₹1,500 - ₹3,500', '₹3,500+'],
        combineOptions: ['₹0 - ₹3,500', '₹3,500 - ₹20,000', '₹20,000+'],
      },
    },
  ],
  productTypeMap: {
    Earrings: 'Earrings',
    Necklaces: 'Pendants',
    Rings: 'Rings',
    Bracelets: 'Bracelets',
    Anklets: 'Anklets',
    'Gold jewellery': 'Gold Pendant',
    Chains: 'Chains',
    'Kadas and bracelets': 'Bracelets',
    'Signet rings': 'Rings',
  },
  navigation: toCollection('all'),
});

/** Finds the screen for a link that the app doesn't know, by the name of a page or a collection anywhere in its path. */
export function resolveLink(path: string): Target | null {
  // "/Pages/Gift-Store?x=gold" becomes "pages", "gift-store" and "x=gold". A parameter stays in
  // one piece with its value, so its value alone can't match. The filter drops the empty strings
  // that a leading or double slash leaves.
  const pieces = path.toLowerCase().split(/[/?#]/).filter(Boolean);
  // Keys must be in lower case, as the pieces are, or they would never be found.
  const pages: Record<string, Target> = {
    gifts: toPage('gift_page', 'Gift Store'),
    'gift-store': toPage('gift_page', 'Gift Store'),
    wedding: toPage('wedding_edit', 'The Wedding Edit'),
    gold: toPage('gold_store', 'Gold Store'),
    orders: toRoute('MyOrders'),
    wallet: toRoute('WalletSummary'),
    redeem: toRoute('WalletRecharge'),
    'gift-card': toRoute('GiftCardStep1'),
    stores: toRoute('StoreLocator'),
    help: toRoute('Support'),
    faq: TO_FAQ,
    ticket: toRoute('SupportTicket'),
    invite: toRoute('ReferralPage'),
    'with-your-name': WITH_YOUR_NAME,
    'ring-size': toRoute('RingChecker'),
    offers: toRoute('NewArrivalsScreen', { id: collection('new-arrivals').id, name: 'New Arrivals' }),
  };
  // The leftmost piece with a match decides, and for each piece a page goes before a collection:
  // "/wallet/gold" opens the wallet, not the gold store.
  for (const piece of pieces) {
    // A plain `pages[piece]` would find inherited properties for a piece like "constructor";
    // `entry` gives undefined for them, and the search goes on.
    const page = entry(pages, piece);
    if (page) return page;
    // The whole piece must equal the handle; a part of it isn't enough.
    const found = collections.find(({ handle }) => handle === piece);
    if (found) return toCollection(found.handle);
  }
  // Also the result for an empty path or "/", which have no pieces to try.
  return null;
}
