import type { PageTarget } from '@/navigation/routes';
import type { Id, ProductMini, StyledText } from '@/records';

/** The server sends numbers as numbers or as texts. */
type Numeric = number | string;

/** One tile of a section. A tap opens its target. */
export type DynamicSectionItem = Partial<PageTarget> & {
  id?: Id;
  /** A picture's or a film's address. */
  url?: string | null;
  /** In percent of the screen's shorter side. */
  width?: Numeric | null;
  /** The picture's width divided by its height, where the server knows it. */
  aspect_ratio?: number | null;
  itemTitle?: string | null;
  title?: string;
  /** How long an announcement shows, in milliseconds. */
  switch_time?: Numeric;
  font_size?: Numeric;
  color?: string;
  background_color?: string;
  content?: RichRun[];
  celebSelectionData?: CelebritySelection | null;
  extra_data?: unknown;
  /** `eventName` is the event that an offer's sheet reports. */
  additional_data?: { eventName?: string } | null;
};

/** A part of an announcement with its own style. */
export type RichRun = {
  text?: string;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  color?: string;
  textBg?: string;
};

/** A celebrity's film and the products chosen in it. */
export type CelebritySelection = {
  videoUrl?: string;
  name?: string;
  subTitle?: string;
  profileIcon?: string;
  productIds?: Id[];
  /** The ids of the products for the retail service. */
  skus?: string[];
};

export type QuickFilterOption = { title?: string; filter?: Record<string, unknown> };

export type AudienceTerm = { type?: string; condition?: string };

export type LoyaltyRule = { reward_id?: Id; ready_to_claim?: string; is_scratched?: string };

type Spacing = 'Top' | 'Bottom' | 'Left' | 'Right';

/** What a section's `additional_data` may hold; each kind reads its own part. */
export type SectionOptions = Partial<Record<`padding${Spacing}` | `margin${Spacing}`, Numeric>> & {
  titleColor?: string;
  fontFamily?: string;
  fontSize?: Numeric;
  titleAlign?: TextAlign;
  titleBg?: string;
  subTitle?: string;
  subTitleFontFamily?: string;
  subTitleFontSize?: Numeric;
  subTitleColor?: string;
  subTitleAlign?: TextAlign;
  subTitleBg?: string;
  /** Shown behind the whole section. */
  backgroundImage?: string;
  /** The name of the event for taps. */
  eventName?: string;
  item_margin_right?: Numeric;
  viewMore?: boolean;
  viewMoreText?: string;
  filters?: QuickFilterOption[];
  new_product_card?: boolean;
  product_add_to_cart_styles?: unknown;
  min_rating?: Numeric;
  titleLeftAligned?: boolean;
  productImageCard?: { image?: string; navigation?: Partial<PageTarget> };
  walletNavigation?: Partial<PageTarget>;
  new_title?: StyledText[];
  paginationStyle?: string;
  gradient?: string[];
  timerTitle?: string;
  timerTitleColor?: string;
  timerTimeBackgroundColor?: string;
  timerTimeColor?: string;
  newPersonalisedSectionType?: AudienceTerm[];
  loyaltyPersonalisation?: LoyaltyRule;
  [option: string]: unknown;
};

type TextAlign = 'left' | 'center' | 'right';

/** One section of a server-built page, as the server sends it. */
export type DynamicSection = {
  id?: Id;
  type?: string;
  /** The kind of rail when `type` is "custom". */
  custom_type?: string | null;
  index?: number;
  page_name?: string;
  title?: string;
  /** The section's name in analytics. */
  moeTitle?: string;
  /** Tiles; products in a "products" section. */
  items?: DynamicSectionItem[] | ProductMini[];
  /** In a "webview" section, the address of its page. */
  collection_id?: Id | null;
  sort_by?: string;
  expiry_at?: Numeric | null;
  show_timer?: boolean;
  background_color?: string;
  border_radius?: number;
  numRows?: number;
  /** For members only. */
  ostra_only?: boolean;
  additional_data?: SectionOptions | null;
};
