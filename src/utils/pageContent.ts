// Finds blocks in the home page's content, and settings in a server-built page. The values themselves aren't checked.

type Fields = Record<string, unknown>;
type ContentBlock = { type?: string; slug?: string; content_type?: string; content?: Fields; [field: string]: unknown };
type PageSection = { type?: string; additional_data?: unknown };

const MOST_QUOTES = 4;

const firstWhere = <Item>(items: unknown, matches: (item: Item) => boolean): Item | null =>
  Array.isArray(items) ? ((items as Item[]).find((item) => item && matches(item)) ?? null) : null;

const firstOfType = (type: string) => (blocks: unknown) => firstWhere<ContentBlock>(blocks, (block) => block.type === type);

/** Not in use. */
export const filterReplace = firstOfType('replace');
/** Not in use. */
export const filterCustomerTestimonial = firstOfType('customerTestimonial');
/** Not in use. */
export const filterJoinCommunity = firstOfType('joinCommunity');
/** Not in use. */
export const basicData = firstOfType('basicSetup');

/** Not in use. */
export const filterPresentNewData = (blocks: unknown) =>
  firstWhere<ContentBlock>(blocks, ({ type }) => typeof type === 'string' && type.toLowerCase() === 'present');

/** Not in use. */
export const filterPresentsData = (blocks: unknown) => firstWhere<ContentBlock>(blocks, ({ slug }) => slug === 'gifts');

/** Not in use. The quote block, reduced to its first four active quotes. */
export function filterQuote(blocks: unknown): ContentBlock | null {
  const block = firstOfType('quote')(blocks);
  const quotes = block?.content?.quoteArr;
  if (Array.isArray(quotes)) {
    block!.content!.quoteArr = quotes.filter((quote: Fields | null) => quote?.isActive === true).slice(0, MOST_QUOTES);
  }
  return block;
}

/** Not in use. */
export function findBestSellerCollection(blocks: unknown): Fields {
  const block = firstWhere<ContentBlock>(blocks, ({ slug, content_type }) => slug === 'best-sellers' && content_type === 'self');
  const collections = block?.display_collections;
  return (Array.isArray(collections) && (collections[0] as Fields)) || {};
}

/** The setting under `additional_data` of the first section with this type; null without such a section. */
function pageSetting(sections: unknown, type: string, field: string): Fields | null {
  const section = firstWhere<PageSection>(sections, (each) => each.type === type);
  const data = section?.additional_data as Record<string, Fields | null> | null | undefined;
  return section && (data?.[field] ?? {});
}

export type SearchHeaderConfig = {
  backgroundImage: string | null;
  gradient: string[] | null;
  wishIcon: string | null;
  cartIcon: string | null;
  fadeOffset: number;
  hamburgerColor: string | null;
  ruvoIcon: string | null;
  searchBackgroundColor: string | null;
  searchBorderColor: string | null;
};

/** How the home page's top bar looks on a page. */
export function extractSearchHeaderConfig(sections: unknown): SearchHeaderConfig | null {
  const look = pageSetting(sections, 'search_header_config', 'search_header_config');
  if (!look) return null;
  const text = (field: string) => (look[field] as string) || null;
  return {
    backgroundImage: text('gradient_image'),
    gradient: (look.gradient as string[]) || null,
    wishIcon: text('wishlist_icon'),
    cartIcon: text('cart_icon'),
    fadeOffset: (look.fade_offset as number) || 500,
    hamburgerColor: text('hamburger_color'),
    ruvoIcon: text('ruvo_logo'),
    searchBackgroundColor: text('search_background'),
    searchBorderColor: text('search_border_color'),
  };
}

export type OfferSnackBarConfig = { offers: unknown; visibleScrollOffset: number };

export function extractOfferSnackBarConfig(sections: unknown): OfferSnackBarConfig | null {
  const bar = pageSetting(sections, 'offer_snack_bar', 'offer_snack_bar_config');
  return bar && { offers: bar.offers, visibleScrollOffset: (bar.visible_scroll_offset as number) || 0 };
}

const SECTION_FLAGS = {
  homeSliderActive: 'homeSliderInfo',
  sliderCollectionActive: 'sliderCollectionsInfo',
  personalisedActive: 'personalisedInfo',
  recommendationActive: 'recommendationInfo',
  flashSaleActive: 'flashSaleInfo',
  giftBlockActive: 'giftBlockInfo',
  exploreBlockActive: 'exploreBlockInfo',
  newArrivalActive: 'newArrivalInfo',
  presentBlockActive: 'presentBlockInfo',
  bestSellerBlockActive: 'bestSellerBlockInfo',
} as const;

/** Not in use. Which of the home screen's fixed sections are switched on. */
export function checkUpdateRequests(sections?: Record<string, { isActive?: unknown } | null> | null) {
  const flags = Object.entries(SECTION_FLAGS).map(([flag, info]) => [flag, sections?.[info]?.isActive === true]);
  return Object.fromEntries(flags) as Record<keyof typeof SECTION_FLAGS, boolean>;
}
