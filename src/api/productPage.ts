/** The backend's data for a product page. Any field may be missing. */
import type { PageTarget } from '@/config/pageTarget';
import type { Id, ProductMini, Variant } from '@/records';
import type { BoxCoupon, PriceVariables } from '@/records/purchase';
import type { ProductReview } from '@/records/reviews';

type Loose = Record<string, unknown>;

export type ProductPicture = { id?: Id; src: string; position?: number };
export type ProductVideo = { id?: Id; link: string; thumbnail?: string };

export type ProductPageDetails = {
  product_mini?: ProductMini;
  variants?: Variant[];
  images?: ProductPicture[];
  videos?: ProductVideo[];
  body_html?: string;
  shipping_details?: string;
  recent_reviews?: ProductReview[];
  recent_image_reviews?: ProductReview[];
  image_reviews_count?: number;
  /** The keys of the page's sections, from the top down. */
  product_page_order?: string[];
};

export type OfferSegment = { text?: string; color?: string; fontFamily?: string; marginBottom?: number };
export type LimitedOffer = { title?: string; color?: string };

/** A piece's design in another finish, which is a product of its own. */
export type Swatch = { id: Id; color?: string; url?: string };

export type Banner = { url?: string; navigation?: Partial<PageTarget> | null };
export type PromiseBadge = { url?: string; modal_config?: { url?: string } };

export type OfferPoint = { title?: string; value?: number | string; subTitle?: string; subTitleValue?: number | string };
export type WalletOffer = { effective_price?: number | string; offer_points?: OfferPoint[] };

export type Question = { title?: string; description?: string };

/** Gold pieces have `values`; the others `headers` and `data`. */
export type Specification = {
  title?: string;
  values?: (string | number)[];
  headers?: string[];
  data?: { values?: (string | number)[]; isBold?: boolean }[];
};

export type PriceBreakupCell = {
  text?: string;
  /** Its row shows on the page too, not only in the sheet. */
  isPdp?: boolean;
  isHeader?: boolean;
  isSubtitle?: boolean;
  isBold?: boolean;
  /** In a row's first cell: `isSeparator` makes the row a gap, and `isModal` draws a line there in the sheet. */
  isSeparator?: boolean;
  isModal?: boolean;
};

export type PriceBreakupData = { price_breakup?: PriceBreakupCell[][]; diamond_details?: PriceBreakupCell[][]; total?: string[] };

export type PairConfig = { products?: Id[]; new_title?: OfferSegment[]; offer_text?: string; offer_code?: string };

/** `payload` is the body of a filtered listing's request. */
export type BoxCategory = { title?: string; icon?: string; payload?: Loose & { collection_id: Id; page: number } };

/** The rules and words of a box that the shopper fills. */
export type BoxConfig = {
  default_collection_id?: string;
  min_prod?: number;
  max_prod?: number;
  /** The minimum price of all pieces together. */
  mov_amount?: number;
  image_url?: string;
  discount_data?: BoxCoupon | null;
  info_title?: string;
  steps?: { title?: string; icon?: string; description?: string }[];
  main_title?: string;
  categories?: BoxCategory[];
};

/** The extras of one variant at its price. */
export type ProductInfo = {
  info_title?: string;
  offer_text_new?: OfferSegment[];
  offer_text_new_gradient?: string[];
  limited_offer_texts?: LimitedOffer[];
  /** The announcement bar, in the form of a server-built section. */
  text_strip?: (Loose & { items?: Loose[] }) | null;
  chain_text?: string;
  orders_in_week?: number;
  orders_in_month?: number;
  sale_end_date?: number;
  swatch?: Swatch[];
  wallet_offer?: WalletOffer | null;
  show_promo_offer?: boolean;
  banner_config?: Banner | null;
  new_images?: PromiseBadge[];
  new_ui_specifications?: Specification[];
  price_breakup_new?: PriceBreakupData;
  /** For the cards of what is bought together. */
  price_breakup?: string[][];
  price_variables?: PriceVariables;
  lgd_info_url?: string;
  lgd_benefits_url?: string;
  lgd_faq_questions?: Question[];
  photo_booth_active?: boolean;
  /** The default options of a piece that can be made to order, by their titles. */
  mto_customization?: Loose;
  frequently_bought?: ProductMini[];
  frequently_bought_gold?: ProductMini[];
  /** Plain text, or segments with a style each. */
  fbt_title?: string | OfferSegment[];
  fbt_title_gold_extra?: string | OfferSegment[];
  fbt_bottom_text?: string;
  pair_it_with_config?: PairConfig;
  build_your_box_config?: BoxConfig;
  /** The keys of the page's sections. Only the personalised page reads them here. */
  product_page_order?: string[];
};

/** What a variant costs after the shopper's coupon, coins and cash. */
export type WalletBestPrice = {
  steal_the_deal_price?: number;
  final_price?: number;
  extra_off?: number;
  promotional_wallet_used?: number;
  primary_wallet_used?: number;
  discount_title?: string;
  discount_code?: string;
  discount_coupon_amount?: number;
  discount_amount?: number;
  discount_percentage?: string;
  show_wallet_recharge_extra?: boolean;
  /** Whole sentences. */
  extra_benefit_recharge_amount?: string;
  extra_benefit_cashback?: string;
};
