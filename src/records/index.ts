/** The backend's records, with the fields that the app reads. Any field may be missing. */

export type Id = string | number;

export type ProductMini = {
  id: Id;
  handle?: string;
  title?: string;
  image_url?: string;
  low_res_images?: string[];
  price?: number | string;
  compare_at_price?: number | string | null;
  app_price?: number | string | null;
  price_range?: string | null;
  jewellery_type?: string | null;
  product_type?: string | null;
  default_variant_id?: Id;
  sku?: string;
  avg_review?: number | string;
  review_count?: number | string;
  /** A list, or one text with commas between the tags. */
  tags?: string | string[];
  metafield_tags?: unknown;
  product_left_text?: string;
  new_secondary_tag?: StyledText[] | null;
  get_it_by_data?: StyledText | null;
  sale_end_date?: number | string | null;
  isPersonalised?: boolean;
  row_id?: Id;
  [field: string]: unknown;
};

export type StyledText = { text?: string; color?: string; bold?: boolean };

export type PersonalisedProperties = { Text?: string; Text1?: string; Text2?: string; Text3?: string; Text4?: string };

export type Variant = {
  id: Id;
  product_id?: Id;
  sku?: string;
  title?: string;
  price?: number | string;
  compare_at_price?: number | string | null;
  app_price?: number | string | null;
  properties?: PersonalisedProperties;
  [field: string]: unknown;
};

export type ProductImage = { image: string; viewType: 'image' };

/** A line of the cart on the device: the product's summary with what the shopper chose. */
export type CartItem = ProductMini & {
  /** Identifies a line of the stored cart, even if its variant changes. The cart assigns it. */
  line_id?: string;
  /** Only for a piece that is bought directly from the cart: the `line_id` of its line there, which the order removes. */
  cart_line?: string;
  /** The server doesn't have the latest changes of this line yet. */
  unsent?: true;
  /** She had this line in the cart before she signed in, and it hasn't been compared with the account's yet. */
  joining?: true;
  quantity: number;
  message?: string;
  variant?: Variant;
  images?: ProductImage[];
  gift_card?: boolean;
  /** JSON text {to, body, from}; empty for a wrap without a message. */
  gift_message?: string;
  type?: string;
  color?: string;
  photo_booth_image?: string;

  // The server's own fields for gift wrap, note and photo. Lines that come from the server have them.
  gift_wrap?: boolean | null;
  gift_note_starter?: string | null;
  gift_note_body?: string | null;
  gift_note_end?: string | null;
  photo_booth_url?: string | null;

  isMto?: boolean;
  mtoConfig?: Record<string, unknown>;
  isByob?: boolean;
  byobConfig?: Record<string, unknown>;
  afterSellItem?: boolean;
  afterSellExpiry?: number;
  is_jackpot?: boolean;
  inStock?: boolean;
  isSelected?: boolean;
  zenno_deal_price?: number | null;
};

export type UserProfile = {
  id?: Id;
  first_name?: string;
  last_name?: string;
  email?: string;
  phone?: string;
  gender?: string;
  dob?: string;
  is_tuli_member?: boolean;
  shopify_id?: Id;
  [field: string]: unknown;
};

export type UserAddress = {
  id?: Id;
  /** Identifies the address in a request that deletes it. */
  shopify_id?: Id;
  first_name?: string;
  last_name?: string;
  /** Only from forms that have a single field for the name. */
  full_name?: string;
  phone?: string;
  /** The dialling code, as "+91". */
  country_code?: string;
  /** House number and building: the shopper's second line. */
  address1?: string;
  /** Street and area: the shopper's first line. */
  address2?: string;
  city?: string;
  province?: string;
  zipcode?: string;
  /** The pincode of older addresses, which have no `zipcode`. */
  zip?: string;
  country?: string;
  email?: string;
  default?: boolean;
  [field: string]: unknown;
};

/** The filters of a product request, or of a listing that opens with filters. */
export type AppliedFilters = {
  sort_by?: string;
  min_price?: number;
  max_price?: number;
  /** The chosen values of a group under the group's title. */
  [title: string]: string | number | string[] | undefined;
};

export type Reel = { content_id?: Id; reel_type?: string; [field: string]: unknown };

/** A loyalty task: "product_page_view" and "collection_scroll" are done on their own pages. */
export type CurrentReward = { id?: Id; type?: string; [field: string]: unknown };

export type OrderTotals = {
  total_order_amounts?: number | string;
  total_valid_orders?: number | string;
  [field: string]: unknown;
};

export type Picture = { uri?: string; [field: string]: unknown };

/** The offer of the paid membership. */
export type ZennoData = {
  /** Its benefits. */
  points: (string | { title?: string; subtitle?: string; imgUrl?: string })[];
  price: number;
  inbound_numbers: { inbound_line?: string; ostra?: string; marketplace?: string; ebo?: string };
  support_chat_link: string | null;
  show_locator: boolean;
  show_locator_on_profile: boolean;
  /** How much of a price may be paid with promotional coins. */
  promo_cashback_percentage: number;
};

/** An entry of the support desk's FAQ. An article has a `title` and its HTML in `detail`, a category only a `name`. */
export type FaqEntry = { id?: Id; name?: string; title?: string; detail?: string };
