/** What the server sends for the blocks of a product page. Amounts are rupees, as numbers or as text. */

export type Amount = number | string | null;

export type OfferSegment = { text?: string; color?: string; fontFamily?: string; marginBottom?: number };
export type LimitedOffer = { title?: string; color?: string };

/** What one variant costs with the best coupon and all that is in the shopper's wallet. */
export type WalletBestPrice = {
  steal_the_deal_price?: Amount;
  extra_off?: Amount;
  promotional_wallet_used?: Amount;
  primary_wallet_used?: Amount;
  discount_title?: string | null;
  discount_code?: string | null;
  discount_coupon_amount?: Amount;
  final_price?: Amount;
  show_wallet_recharge_extra?: boolean;
  /** Whole sentences. */
  extra_benefit_recharge_amount?: string | null;
  extra_benefit_cashback?: string | null;
  /** The coins that come back, and their rate with its "%". */
  discount_amount?: Amount;
  discount_percentage?: string | null;
};

export type OfferPoint = { title?: string; value?: string; subTitle?: string; subTitleValue?: string };
export type WalletOffer = { effective_price?: Amount; offer_points?: OfferPoint[] };

export type PriceBreakupCell = {
  text?: unknown;
  /** These two are read on a row's first cell: the row is a separator, and in the sheet a visible one. */
  isSeparator?: boolean;
  isModal?: boolean;
  /** The cell's row shows on the page too, not only in the sheet. */
  isPdp?: boolean;
  isHeader?: boolean;
  isSubtitle?: boolean;
  isBold?: boolean;
};
export type PriceBreakupRow = PriceBreakupCell[] | null;
export type PriceBreakupData = { price_breakup?: PriceBreakupRow[]; diamond_details?: PriceBreakupRow[]; total?: string[] };

/** A gold piece's has `values`, shown as chips; any other's is a table. */
export type Specification = {
  title?: string;
  values?: string[];
  headers?: string[];
  data?: { values?: (string | number)[]; isBold?: boolean }[];
};

export type Question = { title?: string | null; description?: string | null };

/** Where a product's description may stand. */
export type Described = { body_html?: unknown; content?: unknown };

/** A list of the server's, or none. */
export const listOf = <Item>(list: Item[] | null | undefined): Item[] => (Array.isArray(list) ? list : []);
