/*
 * Supplies the static content that the app falls back on: tabs, searches, banners, countries and
 * gift card rules. Picture addresses and the country list are worked out once, when the module
 * loads, from the settings and the platform. The server's fields replace these one by one and as a
 * whole, so a nested object that arrives with one key loses the built-in others. A nested default,
 * such as a gift card category, thus counts only while the server doesn't send its top-level
 * field.
 */
import { platform } from '@/platform/device';
import type { PageTarget } from './pageTarget';
import { settings } from './settings';

/**
 * The name is appended as it stands, so mediaUrl has to bring the slash between them.
 */
const picture = (name: string) => `${settings.mediaUrl}${name}`;

export type TabIcon = {
  name: string;
  /**
   * Addresses of pictures, not names of icons, as is the one for the inactive state.
   */
  active_icon: string;
  inactive_icon: string;
  /** The address of an animation. */
  lottie_url: string;
  showAnimation: boolean;
  eventName: string;
} & PageTarget;

/**
 * Builds a tab whose three picture addresses follow from its name, while the page and its data
 * pass through unchanged. The data is typed as unknown, so the compiler doesn't check here that it
 * suits the page.
 */
export function tab(name: string, pageToOpen: string, pageData: unknown, eventName: string): TabIcon {
  // The name is more than a label: Home leads to tab-home-active.svg, tab-home.svg and
  // tab-home.json. Renaming a tab therefore needs files under the new name, and a space in the
  // name would end up in the address.
  const file = `tab-${name.toLowerCase()}`;
  return {
    name,
    active_icon: picture(`${file}-active.svg`),
    inactive_icon: picture(`${file}.svg`),
    lottie_url: picture(`${file}.json`),
    showAnimation: true,
    pageToOpen,
    pageData,
    eventName,
  };
}

/** Spelt exactly as in `components/countries`. A star marks those that only the Android app offers. */
// prettier-ignore
const COUNTRIES = [
  'India', 'Austria*', 'Australia', 'BANGLADESH', 'Belgium*', 'Canada', 'Switzerland*', 'China', 'CYPRUS', 'Czech Republic*',
  'Germany*', 'Denmark*', 'ESTONIA*', 'Spain*', 'Finland*', 'France*', 'United Kingdom*', 'Gibraltar*', 'Greece*', 'Hong Kong',
  'CROATIA*', 'HUNGARY*', 'Indonesia', 'Ireland*', 'ISRAEL', 'Iceland*', 'Italy*', 'Japan', 'Korea, Republic of SOUTH KOREA',
  'LEBANON', 'SRI LANKA', 'LITHUANIA*', 'Luxembourg*', 'LATVIA*', 'Malta*', 'MALDIVES', 'Malaysia', 'Netherlands*', 'Norway*',
  'New Zealand', 'Philippines', 'Poland*', 'Portugal*', 'ROMANIA*', 'SERBIA*', 'RUSSIAN FEDERATION', 'RUSSIA', 'SAUDI ARABIA',
  'Sweden*', 'SINGAPORE', 'SLOVENIA*', 'SLOVAKIA*', 'Thailand', 'TURKEY', 'Taiwan, Province of China', 'TAIWAN',
  'United States', 'Viet Nam', 'United Arab Emirates', 'BAHRAIN', 'KUWAIT', 'OMAN', 'QATAR',
];
/**
 * The star has to be the last character. It is only a mark in this list and must not reach the
 * finished one, where names are expected in their exact spelling.
 */
const isStarred = (country: string) => country.endsWith('*');
/**
 * On Android every entry stays and loses its star, so 'Austria*' becomes 'Austria'. On other
 * platforms starred entries are dropped whole, and 'India' is kept either way. Order and spelling
 * are untouched, and nothing is merged: 'TAIWAN' and 'Taiwan, Province of China' both remain.
 */
const valid_countries =
  platform === 'android'
    ? COUNTRIES.map((country) => (isStarred(country) ? country.slice(0, -1) : country))
    : COUNTRIES.filter((country) => !isStarred(country));

/** A gift card pays for the products of its category. Cards are known by the start of their number, products by that of their SKU. */
export type GiftCardCategory = { skus: string[]; gift_card_patterns: string[] };

// prettier-ignore
const SILVER_SKUS = [
  'PD', 'ER', 'R0', 'BR', 'GW', 'A0', 'AVBR', 'AVPD', 'AVER', 'AVNP', 'AVR0', 'AVA0', 'NP', 'AVTR', 'CD', 'PX', 'RK', 'TR', 'CA',
  'PR', 'SD', 'CF', 'MT', 'JO', 'CR', 'BH', 'HP', 'WC', 'PU', 'PM', 'TP', 'EX', 'GDTEST',
];
/**
 * Each of these lists contains the one before it. A prefix added to the silver list therefore also
 * counts for the two wider categories, while one added here leaves the silver category as it is.
 */
const WITH_DIAMONDS = [...SILVER_SKUS, 'GDLR', 'GDLE', 'GDLP', 'GDLN', 'GDLB', 'GDLH', 'GDLS', 'GDLG', 'GDLM'];
/**
 * The widest of the three lists, used for the category with the single card pattern 100709005.
 */
const WITH_COINS = [...WITH_DIAMONDS, 'CO', 'ID', 'UT', 'PF', 'GDMT'];

/** Used for what the server's static content leaves out, and, except for the tabs, also before any has come. */
export const BUILT_IN_STATICS = {
  tab_icons: [
    tab('Home', 'Home', null, 'HOME_BUTTON'),
    tab(
      'Rakhi',
      'DynamicSectionPage',
      { pageName: 'gift_page', displayTitle: 'PAGE HEADER TITLE', show_tab: true, tab_name: 'Rakhi' },
      'RAKHI_BUTTON',
    ),
    tab('Offers', 'NewArrivalsScreen', { id: 'fd2f676f-5384-470c-8c6f-ea9046e19c5f', name: 'New Arrivals' }, 'OFFERS_BUTTON'),
    tab('Stores', 'StoreLocator', null, 'STORELOCATOR_BUTTON'),
    tab('Profile', 'SettingsNew', null, 'SETTINGS_BUTTON'),
  ],
  top_searches: [
    { name: 'Mangalsutras', img: picture('search-mangalsutras.svg') },
    { name: 'Men’s', img: picture('search-mens.svg') },
    { name: 'RINGS', img: picture('search-rings.svg') },
    { name: 'Gold', img: picture('search-gold.svg') },
    { name: 'Silver ', img: picture('search-silver.svg') },
    { name: 'Evil eye', img: picture('search-evil-eye.svg') },
  ],
  search_texts: ['Search "Bracelets"', 'Search "Rings"', 'Search "Collection"', 'Search "Gold Jewellery"'],
  trending_search_banner_data: {
    title: '14K & 18K\nGold Jewell..',
    sub_title: 'NEW DESIGNS',
    image_url: picture('search-banner.svg'),
    navigation: {
      pageToOpen: 'CollectionProductPage',
      pageData: { id: '3068110d-6609-47ba-b773-1e1c43875c21', displayTitle: 'Gold Jewellery' },
    } as PageTarget,
  },
  latest_app_version: 88,
  show_cart_nudge: true,
  show_loyalty_tavin: false,
  valid_countries,
  shipping_terms: `${settings.supportUrl}pages/shipping-and-handling.html`,
  /** Days until a piece that is made to order arrives. */
  mto_edt: 28,
  pdp_orders_by: 'week',
  wish_list_share_image: picture('wishlist-share.svg'),
  cart_items_coupon_data: {
    title: 'FLAT 200',
    sub_title: 'Get Rs. 200 OFF on this order',
    coupon_code: 'FLAT200',
    expire: 299700,
    saved_amount: 975,
  },
  ruvo_profile_gift_cards_navigation: { pageToOpen: 'DynamicSectionPage', pageData: { pageName: 'gift_page' } } as PageTarget,
  ruvo_tavin_benefit_image: picture('tavin-benefit.svg'),
  ruvo_tavin_benefit_content:
    'RUVO Tavin Benefit – <b> You will earn 5% of your order value as cashback upon order delivery. </b>. This can be redeemed on your next order.',
  gift_card_config: {
    discount_restricted_gift_cards: ['100709009'],
    banned_skus: ['CH', 'TE', 'FR', 'EL', 'GC', 'GDBR', 'SU', 'GDTE', 'GDCH', 'GDCO', 'PL', 'VP', 'BB', 'LT'],
    categories: {
      categoryA: {
        skus: SILVER_SKUS,
        gift_card_patterns: ['100709001', '100709003', '100709006', '100709007', '100709008', '100709009'],
      },
      categoryB: { skus: WITH_DIAMONDS, gift_card_patterns: ['100709002', '100709004'] },
      categoryC: { skus: WITH_COINS, gift_card_patterns: ['100709005'] },
    } as Record<string, GiftCardCategory>,
  },
  with_chain_title: 'With Chain',
  without_chain_title: 'Without Chain',
};
