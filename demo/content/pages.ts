/*
 * Composes the app's pages out of sections: the home page, the offers, gift, wedding and gold
 * pages, the search and cart pages, and the strips inside some listings. `dynamicPage` looks a
 * name up in PAGES, gives the builder it finds a `Shop` with the origin, the time and a way to
 * address pictures, and passes the resulting drafts to `page`. The small helpers at the top each
 * make one tile or section, and the page builders only arrange them. Nothing is kept between
 * calls, but making a tile asks the gallery for the picture's shape, which draws the picture if
 * that hasn't happened yet.
 */
import { productMini } from '../catalogue';
import { GIFT_BOX } from '../catalogue/box';
import { collection } from '../catalogue/collections';
import { entry } from '../lookup';
import { lowestPrice } from './banners';
import { shapeOf, STORES } from './gallery';
import { noPadding, page, section, toCollection, toPage, toRoute, type Draft, type Item, type Target } from './sections';

const HOUR = 3_600_000;
/**
 * Times are in milliseconds and whole days are counted in UTC, so `endOfDay` first moves the clock
 * 5.5 hours ahead, rounds to a day and moves it back. At 20:00 UTC it is 01:30 of the next day in
 * India, and the result is 18:30 UTC on that next day. At exactly midnight in India it gives the
 * following midnight, so the end always lies ahead.
 */
const DAY = 24 * HOUR;
/** Midnight in India, when the day's offers end. */
const endOfDay = (now: number, days = 0) => Math.floor((now + 5.5 * HOUR) / DAY + 1 + days) * DAY - 5.5 * HOUR;

/**
 * Takes a path without origin or extension, such as `tiles/rings`, and returns the full address.
 */
type Pictures = (path: string) => string;
/**
 * What a page depends on besides the catalogue. `now` is read once for a page, so that all its
 * countdowns and dates start from the same moment.
 */
type Shop = { pictures: Pictures; origin: string; now: number };

/**
 * The address doubles as the id, so one section shouldn't show the same picture twice. For the
 * shape, everything up to `/pictures/` and a query such as `?w=480` are cut off, which leaves the
 * path that the gallery knows. A path without a picture gives no aspect ratio, and no error
 * either. The target's keys are spread last, beside the tile's own.
 */
const tile = (url: string, width: number, target: Target, itemTitle = ''): Item => ({
  id: url,
  url,
  width,
  aspect_ratio: shapeOf(url.replace(/^.*\/pictures\/|\?.*$/g, '')),
  itemTitle,
  ...target,
});

/**
 * A row that names its collection by id and leaves the pieces out. `fields` can replace the
 * sorting, as the gold store does with "price", but not `additional_data`, which is set after it:
 * settings of that kind belong in the third argument.
 */
const rail = (title: string, handle: string, additional_data: Record<string, unknown> = {}, fields: object = {}): Draft =>
  section('collection', {
    title,
    collection_id: collection(handle).id,
    sort_by: 'default',
    ...fields,
    additional_data: { viewMoreText: 'View all', ...additional_data },
  });

/**
 * A section that says what to show by `custom_type` and brings no pieces itself. The title is
 * free, so the same type can be "Goes with what is in your cart" on the home page and "Often
 * bought together" in the cart.
 */
const custom = (custom_type: string, title: string, fields: object = {}) => section('custom', { custom_type, title, ...fields });

/**
 * Each handle names both the tile's picture and the collection it opens. Eight entries fill two
 * rows of four; another number would leave the second row uneven.
 */
const CATEGORIES: [handle: string, name: string][] = [
  ['rings', 'Rings'],
  ['earrings', 'Earrings'],
  ['necklaces', 'Necklaces'],
  ['bracelets', 'Bracelets'],
  ['anklets', 'Anklets'],
  ['mangalsutras', 'Mangalsutras'],
  ['mens', 'Men’s'],
  ['gold-jewellery', 'Gold'],
];
/**
 * Four widths of 22.2 make 88.8, which leaves 11.2 of 100 for the margins between the tiles.
 */
const categories = ({ pictures }: Shop, title: string) =>
  section('images', {
    title,
    numRows: 2,
    border_radius: 50,
    // Four stand side by side on any phone.
    items: CATEGORIES.map(([handle, name]) => tile(pictures(`tiles/${handle}`), 22.2, toCollection(handle), name)),
    additional_data: { item_margin_right: 5, paddingRight: 6 },
  });

/** Tiles that share one row. */
const row = ({ pictures }: Shop, title: string, tiles: [banner: string, target: Target][], additional_data: Record<string, unknown> = {}) =>
  section('static', {
    title,
    border_radius: 12,
    items: tiles.map(([banner, target]) => tile(pictures(`banners/${banner}`), 100 / tiles.length, target)),
    additional_data: { item_margin_right: 6, paddingRight: 8, ...additional_data },
  });

/**
 * One banner over the full width. `fields` comes last, so a page can replace the rounded corners,
 * as the wedding page and the gold store do with a radius of 0.
 */
const strip = ({ pictures }: Shop, banner: string, target: Target, fields: object = {}) =>
  section('static2', { items: [tile(pictures(`banners/${banner}`), 100, target)], border_radius: 12, ...fields });

/**
 * Opens one of the shop's web pages inside the app. It needs the origin, so unlike the targets of
 * collections it can't be made before a request comes in.
 */
const toArticle = ({ origin }: Shop, name: string, title: string) => toRoute('SimpleWebPage', { url: `${origin}/pages/${name}`, title });

const announcement = (title: string, target: Target) => ({ title, switch_time: 3000, font_size: 14, color: '#6B2438', ...target });

/**
 * Lets the pages write each chip as a short pair of title and filter. The filter's keys are passed
 * on as they are.
 */
const quickFilters = (...filters: [title: string, filter: object][]) => filters.map(([title, filter]) => ({ title, filter }));

/**
 * Carries no items, only settings, and these sit one level deeper than usual, under a key with the
 * same name as the section's type.
 */
const searchHeader = ({ pictures }: Shop) =>
  section('search_header_config', {
    additional_data: {
      search_header_config: {
        gradient: ['#FCDDE3', '#FFF1E9'],
        gradient_image: null,
        fade_offset: 500,
        search_background: '#FFFFFF',
        search_border_color: '#F0B7C2',
        hamburger_color: '#6B2438',
        wishlist_icon: null,
        cart_icon: null,
        ruvo_logo: pictures('brand/logo'),
      },
    },
  });

/**
 * The settings' key ends in `_config` here, while the section's type doesn't. Each picture is a
 * ticket that the gallery draws by its coupon code, so a code added here also needs an entry in
 * its table of tickets.
 */
const offerSnackBar = ({ pictures }: Shop) =>
  section('offer_snack_bar', {
    additional_data: {
      offer_snack_bar_config: {
        visible_scroll_offset: 300,
        offers: [
          { url: pictures('tickets/FLAT200'), navigation: toCollection('offers') },
          { url: pictures('tickets/RUVO10'), navigation: toCollection('bestsellers') },
          { url: pictures('tickets/GOLD1000'), navigation: toCollection('gold-jewellery') },
        ],
      },
    },
  });

/** The pieces of a collection whose price has come down. */
const onSale = (handle: string) => toCollection(handle, { filter: { custom: ['price_drop'] } });

/**
 * Belongs in the fourth argument of `rail`, because the background is a field of the section and
 * not part of `additional_data`.
 */
const GOLD = { background_color: '#FFF8EA' };

/** Offers that can be unlocked with promotional coins, and their prices. The price in a request is ignored. */
export const COIN_OFFERS: Record<string, number> = { 'early-jhumkas': 50, 'members-studs': 100 };

/**
 * The price comes from COIN_OFFERS by id, so an id that is missing there would leave
 * `coinsRequired` undefined. The offer began a day before `now` and ends at the seventh midnight
 * from now, counting tonight's as the first; both dates move along with each request, so it
 * doesn't run out. One aspect ratio does for both pictures, since the gallery draws the locked one
 * with the width and height of the banner it hides.
 */
const coinOffer = ({ pictures, now }: Shop, id: string, banner: string, target: Target, itemTitle: string) => ({
  id,
  width: 45.6,
  aspect_ratio: shapeOf(`banners/${banner}`),
  itemTitle,
  extra_data: {
    states: [
      {
        id,
        startDate: new Date(now - DAY).toISOString(),
        endDate: new Date(endOfDay(now, 6)).toISOString(),
        image: pictures(`locked/${banner}`),
        unlockImage: pictures(`banners/${banner}`),
        coinsRequired: COIN_OFFERS[id],
        minUnlockCoins: 0,
        unlockTimeframe: '7 days',
        ...target,
      },
    ],
  },
});

/**
 * Both states use the same picture, so the active tab differs by the colour of its title. By
 * default the tab has no items and leaves the choice to `sorting_type` and the collection's id.
 * Only the tab for pearls passes "custom" together with a list of ids.
 */
const tab = (
  { pictures }: Shop,
  title: string,
  handle: string,
  colour: string,
  pale: string,
  sorting_type = 'bestsellers',
  items: { id: string }[] = [],
) => ({
  title,
  active_image: pictures(`tiles/${handle}`),
  in_active_image: pictures(`tiles/${handle}`),
  active_title_color: colour,
  inactive_title_color: '#6D6D72',
  card_background_color: '#FFFFFF',
  content_background_color: pale,
  sorting_type,
  items,
  collection: { id: collection(handle).id, name: collection(handle).name },
});

/**
 * Chains are dropped before the list is cut, so they don't use up places: the result is shorter
 * than `count` only when the collection has too few other pieces.
 */
const favourites = ({ origin }: Shop, handle: string, count: number) =>
  collection(handle)
    .products.filter(({ look }) => look.form !== 'chain')
    .slice(0, count)
    .map((product) => productMini(product, origin));

/** A smaller copy of the picture, which is enough for a small tile. */
const closeUp = ({ pictures }: Shop, piece: string) => `${pictures(`pieces/${piece}/detail`)}?w=480`;

/** A film in which somebody wears a piece, with more pieces that she chose. */
const wornBy = (shop: Shop, day: string, piece: string, handle: string, name: string, subTitle: string) => {
  // `handle` must be a collection that contains the piece. Otherwise the film would show something
  // that is missing from the picks beside it.
  const { id, products } = collection(handle);
  // Puts the piece from the film first and fills up with others in the collection's order, five at
  // most. The two filters are opposites, so the piece can't appear twice.
  const picks = [...products.filter((product) => product.handle === piece), ...products.filter((product) => product.handle !== piece)].slice(0, 5);
  // `productIds` and `skus` are made from the same picks in the same order, so equal positions
  // belong together. The sku is that of the first variant, which means each pick needs at least
  // one.
  return {
    ...tile(shop.pictures(`banners/look-${day}`), 38, toCollection(handle), name),
    celebSelectionData: {
      videoUrl: `${shop.origin}/media/pieces/${piece}-upright.mp4`,
      name,
      subTitle,
      profileIcon: shop.pictures(`tiles/${handle}`),
      productIds: picks.map((product) => product.id),
      collectionId: id,
      skus: picks.map(({ variants }) => variants[0].sku),
    },
  };
};

/**
 * Shared by the home page and the wedding page. The second argument of each film completes the
 * name of a banner, so "vows" stands for `banners/look-vows`, and the third is also part of the
 * film's file name.
 */
const looks = (shop: Shop) =>
  section('images', {
    title: 'As worn by',
    border_radius: 12,
    items: [
      wornBy(shop, 'sangeet', 'golden-pearl-jhankar-jhumkas', 'jhumkas', 'Meher Anand', 'Her picks for a long evening'),
      wornBy(shop, 'mehendi', 'golden-gulmohar-bangle', 'bracelets', 'Ira Sethi', 'What shines next to henna'),
      wornBy(shop, 'vows', 'golden-starlit-eternity-band', 'rings', 'Tara Menon', 'For every day after'),
    ],
    additional_data: { subTitle: 'Three short films, and the pieces they chose', item_margin_right: 8, paddingRight: 6 },
  });

/**
 * Shared by the home page and the offers page. The ids have to be keys of COIN_OFFERS, where their
 * prices are. Two widths of 45.6 make 91.2, so both offers fit side by side.
 */
const coinOffers = (shop: Shop) =>
  section('offer_unlock', {
    title: 'Open with your RUVO Coins',
    border_radius: 12,
    items: [
      coinOffer(shop, 'early-jhumkas', 'coins-jhumkas', toCollection('jhumkas'), ''),
      coinOffer(shop, 'members-studs', 'coins-studs', onSale('earrings'), ''),
    ],
    additional_data: { subTitle: 'Earn coins on every order', item_margin_right: 8, paddingRight: 6 },
  });

/** A page of the shop's web site, as a section. */
const promises = ({ origin }: Shop) => section('webview', { collection_id: `${origin}/pages/our-promise` });

const WITH_YOUR_NAME = toRoute('CollectionPersonalisedProductPage', { displayTitle: 'With Your Name' });
/**
 * Made once when the module loads, because neither this target nor the one above depends on the
 * origin or the time.
 */
const OWN_BOX = toRoute('ProductPage', { id: GIFT_BOX.id });

/**
 * The sections are passed on in the order of this list. Of the two countdowns, "Ends at midnight"
 * runs to the next midnight in India, and "The weekend edit" to two days after that: opened on a
 * Friday, it ends when Sunday does. Both are worked out anew for each request, so neither is ever
 * over when the page is built. The price of lab-grown diamonds is looked up in the catalogue as
 * well, so that the text can't fall behind it. Sections with a collection's id leave the pieces to
 * the app, while "What everyone is wearing" sends twelve along.
 */
const home = (shop: Shop) => [
  section('changable_text', {
    background_color: '#FDECEF',
    items: [
      announcement('Free delivery all over India above ₹450', toArticle(shop, 'shipping-and-handling', 'Shipping')),
      announcement('₹200 off above ₹1,499 with FLAT200', toCollection('offers')),
      announcement('30 days to change your mind', toArticle(shop, 'terms-and-conditions', 'Returns')),
    ],
    additional_data: { ...noPadding, paddingTop: 8, paddingBottom: 8, gradient: ['#FCDDE3', '#FFF1E9'] },
  }),
  section('banners', {
    items: [
      tile(shop.pictures('banners/every-day'), 100, toCollection('minimal')),
      tile(shop.pictures('banners/lab-diamonds'), 100, toCollection('lab-grown-diamonds')),
      tile(shop.pictures('banners/wedding-season'), 100, toCollection('jhumkas')),
      tile(shop.pictures('banners/your-name'), 100, WITH_YOUR_NAME),
    ],
    additional_data: { ...noPadding, paginationStyle: 'dotted' },
  }),
  categories(shop, 'Shop by category'),
  rail('Fresh from the workshop', 'new-arrivals', {
    subTitle: 'New designs every Friday',
    filters: quickFilters(
      ['Under ₹1,500', { max_price: 1500 }],
      ['Rose Gold', { color: ['Rose Gold'] }],
      ['Nature', { style: ['Nature'] }],
      ['Men’s', { gender: ['Mens'] }],
    ),
  }),
  row(shop, 'Gifts that fit the budget', [
    ['under-999', toCollection('under-999')],
    ['under-1499', toCollection('under-1499')],
  ]),
  section('timer', {
    title: 'Ends at midnight',
    background_color: '#FFF5F7',
    expiry_at: endOfDay(shop.now),
    show_timer: true,
    items: [
      tile(shop.pictures('banners/sale-rings'), 40, onSale('rings')),
      tile(shop.pictures('banners/sale-earrings'), 40, onSale('earrings')),
      tile(shop.pictures('banners/sale-bracelets'), 40, onSale('bracelets')),
    ],
    additional_data: { ...noPadding, paddingBottom: 0, fontSize: 18 },
  }),
  section('products', {
    title: 'What everyone is wearing',
    items: favourites(shop, 'bestsellers', 12),
    collection_id: collection('bestsellers').id,
    additional_data: { viewMoreText: 'See all bestsellers', min_rating: 3.5, new_product_card: true },
  }),
  section('multi_collection', {
    title: 'Pick your favourite',
    additional_data: {
      paddingTop: 18,
      cards: [
        tab(shop, 'Rings', 'rings', '#D9536F', '#FFF5F7'),
        tab(shop, 'Earrings', 'earrings', '#B47A21', '#FFF9EF'),
        tab(shop, 'Anklets', 'anklets', '#8A5CB4', '#FAF6FD'),
        tab(
          shop,
          'Pearls',
          'pearls',
          '#4F7D5B',
          '#F5FAF3',
          'custom',
          collection('pearls')
            .products.slice(0, 8)
            .map(({ id }) => ({ id })),
        ),
      ],
    },
  }),
  row(
    shop,
    'Who is it for?',
    [
      ['for-her', toCollection('anniversary-gifts')],
      ['for-him', toCollection('mens')],
      ['for-mother', toCollection('gifts-for-mother')],
    ],
    { paddingBottom: 18 },
  ),
  strip(shop, 'own-box', OWN_BOX),
  section('changable_text_pro', {
    background_color: '#3A1F35',
    items: [
      {
        switch_time: 4000,
        font_size: 14,
        background_color: 'transparent',
        content: [
          { text: 'Lab-grown diamonds', bold: true, color: '#FFE9E4' },
          { text: `from ${lowestPrice('lab-grown-diamonds')}`, color: '#F2B6A4' },
          { text: 'Explore', bold: true, underline: true, color: '#FFFFFF' },
        ],
        ...toCollection('lab-grown-diamonds'),
      },
      {
        switch_time: 4000,
        font_size: 14,
        background_color: 'transparent',
        content: [
          { text: 'Lifetime exchange', bold: true, color: '#FFE9E4' },
          { text: 'on all gold pieces', italic: true, color: '#F2B6A4' },
        ],
        ...toCollection('gold-jewellery'),
      },
    ],
    additional_data: noPadding,
  }),
  rail(
    'Gold jewellery',
    'gold-jewellery',
    {
      new_title: [
        { text: 'Solid gold,', color: '#5C3F14', bold: true },
        { text: 'grown diamonds', color: '#B47A21', bold: false },
      ],
      fontSize: 18,
      productImageCard: { image: shop.pictures('banners/gold-post'), navigation: toPage('gold_store', 'Gold Store') },
      product_add_to_cart_styles: { styles: { linearGradient: ['#C8963C', '#B47A21'], fontColor: 'white', fontSize: 12 } },
    },
    GOLD,
  ),
  section('timer_new', {
    title: 'The weekend edit',
    expiry_at: endOfDay(shop.now, 2),
    show_timer: true,
    background_color: '#FDF2E0',
    border_radius: 0,
    items: [
      tile(shop.pictures('banners/evil-eye'), 40, toCollection('evil-eye')),
      tile(shop.pictures('banners/pearls'), 40, toCollection('pearls')),
      tile(shop.pictures('banners/minimal'), 40, toCollection('minimal')),
    ],
    additional_data: {
      ...noPadding,
      backgroundImage: shop.pictures('backdrops/night'),
      titleColor: '#FFFFFF',
      timerTitle: 'Closes in',
      timerTitleColor: '#FFE9E4',
      timerTimeBackgroundColor: '#FFFFFF',
      timerTimeColor: '#6B2438',
    },
  }),
  coinOffers(shop),
  section('carousel', {
    title: 'Shop the look',
    border_radius: 12,
    background_color: '#FFF5F7',
    items: [
      tile(shop.pictures('banners/minimal'), 30, toCollection('minimal')),
      tile(shop.pictures('banners/for-sister'), 30, toCollection('anklets')),
      tile(shop.pictures('banners/pearls'), 30, toCollection('pearls')),
      tile(shop.pictures('banners/oxidised'), 30, toCollection('oxidised-silver')),
      tile(shop.pictures('banners/evil-eye'), 30, toCollection('evil-eye')),
    ],
  }),
  section('heading', {
    title: 'From our workshop',
    additional_data: { subTitle: 'Every piece passes through three pairs of hands', paddingBottom: 0 },
  }),
  section('video', {
    items: [{ id: 'workshop', url: `${shop.origin}/media/pieces/ira-lab-diamond-ring-in-18kt-gold.mp4`, aspect_ratio: 1 }],
    additional_data: { paddingTop: 6, paddingBottom: 0 },
  }),
  section('static', {
    border_radius: 12,
    items: [
      tile(closeUp(shop, 'silver-everyday-band'), 33, toCollection('minimal'), 'Cast in one piece'),
      tile(closeUp(shop, 'silver-moonlit-solitaire-ring'), 33, toCollection('rings'), 'Set under a lens'),
      tile(closeUp(shop, 'silver-chandni-halo-ring'), 33, toCollection('bestsellers'), 'Polished by hand'),
    ],
    additional_data: { item_margin_right: 6, paddingTop: 10, paddingRight: 8 },
  }),
  looks(shop),
  rail('Jhumkas for every function', 'jhumkas'),
  section('masonry', {
    title: 'Find your style',
    border_radius: 12,
    items: [
      tile(shop.pictures('banners/evil-eye'), 50, toCollection('evil-eye')),
      tile(shop.pictures('banners/gifts-post'), 50, toPage('gift_page', 'Gift Store')),
      tile(shop.pictures('banners/wedding-post'), 50, toPage('wedding_edit', 'The Wedding Edit')),
      tile(shop.pictures('banners/oxidised'), 50, toCollection('oxidised-silver')),
      tile(shop.pictures('banners/minimal'), 50, toCollection('minimal')),
      tile(shop.pictures('banners/pearls'), 50, toCollection('pearls')),
    ],
    additional_data: {
      numCols: 2,
      item_margin_right: 8,
      item_margin_bottom: 8,
      paddingRight: 6,
    },
  }),
  section('banners2', {
    border_radius: 12,
    items: [
      tile(shop.pictures('banners/mangalsutras'), 100, toCollection('mangalsutras')),
      tile(shop.pictures('banners/try-in-store'), 100, toRoute('StoreLocator')),
      tile(shop.pictures('banners/care'), 100, toArticle(shop, 'jewellery-care', 'Jewellery care')),
    ],
    additional_data: { paginationStyle: 'dotted', paddingBottom: 0 },
  }),
  section('images', {
    title: 'Come and try it on',
    border_radius: 12,
    items: STORES.map((store) => tile(shop.pictures(`stores/${store}`), 62, toRoute('StoreLocator'))),
    additional_data: { item_margin_right: 10 },
  }),
  promises(shop),
  section('wallet', {
    additional_data: {
      walletNavigation: toCollection('bestsellers'),
      marginLeft: 14,
      marginRight: 14,
      paddingTop: 12,
      paddingBottom: 12,
      paddingLeft: 12,
      paddingRight: 12,
    },
  }),
  section('loyalty_comp'),
  strip(shop, 'tavin-benefit', toRoute('LoyaltyScreen'), { ostra_only: true }),
  custom('Recently Viewed', 'Recently Viewed'),
  custom('Recommended Items (Google Retail Api)', 'Picked for you'),
  custom('Recommended Items (MoEngage)', 'You may have missed'),
  custom('Same Day Delivery', 'With you today', { collection_id: collection('bestsellers').id }),
  custom('Next Day Delivery', 'With you tomorrow', { collection_id: collection('gifts').id }),
  custom('Frequently Bought Items (Google Retail Api)', 'Goes with what is in your cart'),
  // These two are only settings, for the page's header and its snack bar. They come last, so that the first sections fill the screen.
  searchHeader(shop),
  offerSnackBar(shop),
];

/**
 * Reuses the coin offers and the snack bar of the home page, so a change to either shows on both
 * pages. Its row of coupons has all four tickets, whereas the snack bar leaves out `PREPAID5`.
 */
const offers = (shop: Shop) => [
  section('banners', {
    items: [
      tile(shop.pictures('banners/new-arrivals'), 100, toCollection('new-arrivals')),
      tile(shop.pictures('banners/every-day'), 100, toCollection('offers')),
    ],
    additional_data: { ...noPadding, paginationStyle: 'dotted' },
  }),
  section('images', {
    title: 'Coupons for today',
    border_radius: 10,
    items: [
      tile(shop.pictures('tickets/FLAT200'), 56, toCollection('offers')),
      tile(shop.pictures('tickets/RUVO10'), 56, toCollection('bestsellers')),
      tile(shop.pictures('tickets/PREPAID5'), 56, toCollection('new-arrivals')),
      tile(shop.pictures('tickets/GOLD1000'), 56, toCollection('gold-jewellery')),
    ],
    additional_data: { item_margin_right: 10 },
  }),
  row(shop, 'Good silver, kinder prices', [
    ['sale-rings', onSale('rings')],
    ['sale-earrings', onSale('earrings')],
    ['sale-bracelets', onSale('bracelets')],
  ]),
  coinOffers(shop),
  rail('On offer now', 'offers'),
  offerSnackBar(shop),
];

/**
 * The four recipients are split into two rows of two, because `row` divides the width by the
 * number of tiles: 50 each here, but a third each for the three on the home page. The second row
 * has no title and no space above it, so that the two look like one block.
 */
const gifts = (shop: Shop) => [
  section('banners', {
    items: [tile(shop.pictures('banners/gifting'), 100, toCollection('gifts')), tile(shop.pictures('banners/your-name'), 100, WITH_YOUR_NAME)],
    additional_data: { ...noPadding, paginationStyle: 'dotted' },
  }),
  row(shop, 'Who is it for?', [
    ['for-her', toCollection('anniversary-gifts')],
    ['for-him', toCollection('mens')],
  ]),
  row(
    shop,
    '',
    [
      ['for-mother', toCollection('gifts-for-mother')],
      ['for-sister', toCollection('anklets')],
    ],
    { paddingTop: 0 },
  ),
  section('images', {
    title: 'What are we celebrating?',
    items: (
      [
        ['birthday-gifts', 'Birthday'],
        ['anniversary-gifts', 'Anniversary'],
        ['wedding-jewellery', 'Wedding'],
        ['rakhi-gifts', 'Rakhi'],
      ] as const
    ).map(([handle, name]) => tile(shop.pictures(`tiles/${handle}`), 22, toCollection(handle), name)),
    additional_data: { item_margin_right: 5 },
  }),
  rail('Loved by those who got them', 'gifts', {
    filters: quickFilters(
      ['Under ₹1,500', { max_price: 1500 }],
      ['Birthday', { occasion: ['Birthday'] }],
      ['Anniversary', { occasion: ['Anniversary'] }],
    ),
  }),
  row(shop, 'By budget', [
    ['under-999', toCollection('under-999')],
    ['under-1499', toCollection('under-1499')],
  ]),
  strip(shop, 'own-box', OWN_BOX),
  rail('With a name on it', 'personalised'),
  promises(shop),
  searchHeader(shop),
];

/**
 * Opens with a banner from edge to edge: a radius of 0 and `noPadding` undo what a strip has by
 * default. The films and the header's settings are the same as on the home page.
 */
const wedding = (shop: Shop) => [
  strip(shop, 'wedding-season', toCollection('jhumkas'), { border_radius: 0, additional_data: noPadding }),
  rail('For the bride', 'wedding-jewellery', {
    filters: quickFilters(['Gold', { metal: ['14K Gold', '18K Gold'] }], ['Silver', { metal: ['Silver'] }]),
  }),
  looks(shop),
  strip(shop, 'mangalsutras', toCollection('mangalsutras')),
  rail('Mangalsutras', 'mangalsutras'),
  rail('Jhumkas for every function', 'jhumkas'),
  searchHeader(shop),
];

/**
 * The first rail has two filters and the golden background. The second replaces the default
 * sorting with "price" through the last argument, which is what its subtitle promises.
 */
const goldStore = (shop: Shop) => [
  strip(shop, 'lab-diamonds', toCollection('lab-grown-diamonds'), { border_radius: 0, additional_data: noPadding }),
  rail(
    'Lab-grown diamonds',
    'lab-grown-diamonds',
    { filters: quickFilters(['Rose Gold', { color: ['Rose Gold'] }], ['18K Gold', { metal: ['18K Gold'] }]) },
    GOLD,
  ),
  rail('Gold to begin with', 'gold-jewellery', { subTitle: 'Solid pieces, smallest price first' }, { sort_by: 'price' }),
];

/**
 * Uses the same eight categories as the home page, under another title.
 */
const searchPage = (shop: Shop) => [
  categories(shop, 'Browse'),
  rail('Everyone is looking at', 'bestsellers'),
  strip(shop, 'new-arrivals-strip', toCollection('new-arrivals')),
];

/**
 * Needs nothing from the shop, because `custom` sections have neither pictures nor addresses. It
 * can still stand in PAGES, since TypeScript accepts a function with fewer parameters.
 */
const cart = () => [
  custom('Wishlist (Cart Only)', 'From your wishlist'),
  custom('Addon Section (Cart Only)', 'Little extras'),
  custom('Frequently Bought Items (Google Retail Api)', 'Often bought together'),
  custom('Recently Viewed', 'Recently Viewed'),
];

/**
 * Has the wishlist and the recently viewed pieces in common with the full cart. Categories and
 * bestsellers take the place of the sections that add to what is already in it.
 */
const emptyCart = (shop: Shop) => [
  custom('Wishlist (Cart Only)', 'From your wishlist'),
  categories(shop, 'Start with a category'),
  rail('What everyone is wearing', 'bestsellers'),
  custom('Recently Viewed', 'Recently Viewed'),
];

/**
 * The banner about care leads to the support screen here, while the same banner on the home page
 * opens the article on jewellery care.
 */
const confirmation = (shop: Shop) => [
  section('aftersell_comp'),
  strip(shop, 'care', toRoute('Support')),
  rail('Fresh from the workshop', 'new-arrivals'),
];

/** The filter strip between the pieces of a listing. It is the same for everybody, so no filter may depend on a pincode. */
const listingFilters =
  (...filters: object[]) =>
  () => [section('filters_on_collection', { title: 'Narrow it down', additional_data: { filters } })];
/** With this chip the app limits all chips of the strip to ₹10,000. So don't combine it with one that finds gold. */
const PRICE = { title: 'Price', min_price: 0, max_price: 1499 };

/**
 * Maps a page's name to its builder. The values are functions, so a page is only put together when
 * somebody asks for it, with the origin and time of that request. Keys that begin with
 * `plp-dynamic-` end in a collection's id, which is looked up when the module loads; a listing
 * without such a key, like that of necklaces, simply has no extra sections. Renaming a key makes
 * the page unknown to whoever asks for the old name.
 */
export const PAGES: Record<string, (shop: Shop) => Draft[]> = {
  home_page: home,
  offers,
  gift_page: gifts,
  wedding_edit: wedding,
  gold_store: goldStore,
  search_page: searchPage,
  cart_page: cart,
  empty_cart_page: emptyCart,
  order_confirmation_page: confirmation,
  [`plp-dynamic-${collection('rings').id}`]: listingFilters(
    { title: 'Rose Gold', filter: { color: ['Rose Gold'] } },
    { title: 'Solitaire', filter: { style: ['Solitaire'] } },
    { title: 'Minimal', filter: { style: ['Minimal'] } },
    { title: 'Lab Diamond', filter: { stone: ['Lab-Grown Diamond'] } },
  ),
  [`plp-dynamic-${collection('earrings').id}`]: listingFilters(
    { title: 'Traditional', filter: { style: ['Traditional'] } },
    { title: 'Pearl', filter: { stone: ['Freshwater Pearl'] } },
    PRICE,
    { title: 'Oxidised', filter: { color: ['Oxidised Silver'] } },
  ),
  // This listing gets a carousel in place of filters, so it has a builder of its own and doesn't
  // go through `listingFilters`.
  [`plp-dynamic-${collection('anklets').id}`]: () => [custom('Collection Category Carousel', 'You will love these')],
};

/** The sections of a page. Undefined for an unknown name. */
export function dynamicPage(name: string, origin: string, now = Date.now()) {
  // Adds the origin and `.webp` in this one place. `tile` later cuts the origin off again to find
  // the picture's shape, so the `/pictures/` in the middle has to stay the same in both.
  const shop = { pictures: (path: string) => `${origin}/pictures/${path}.webp`, origin, now };
  const sections = entry(PAGES, name);
  // For an unknown name `sections` is undefined and is returned as it is, before any tile is made.
  return sections && page(name, sections(shop));
}
