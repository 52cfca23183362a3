/** An order as the backend tells it. Only the fields that the app reads are named, and no others can be read. */
import type { CartItem, Id, PersonalisedProperties } from '.';

/** A number, or the same as decimal text. */
type Numeric = number | string;

export type OrderAddress = {
  first_name?: string;
  last_name?: string;
  phone?: string;
  email?: string;
  address1?: string;
  address2?: string;
  city?: string;
  province?: string;
  /** The pincode: read this first, then `zip`. */
  zipcode?: string;
  zip?: string;
};

export type OrderLineItem = {
  /** The key of the line's status, and of every claim on it. */
  order_item_id: Id;
  /** The product's id. */
  id: Id;
  product_id?: Id;
  variant_id?: Id;
  /** "FREEGIFT" marks a free gift. */
  sku?: string;
  title?: string;
  /** The picture's address. */
  src?: string;
  quantity?: number;
  /** Paid for one unit. */
  price?: number;
  compare_at_price?: Numeric;
  /** One of the order's statuses, "RTO", "refunded", or the state of a claim. */
  item_status?: string;
  item_cashback?: number;
  /** Of the line's units; refunds name them. */
  sequence_number?: Id[] | string;
  fulfillment_id?: Id | null;
  /** Epoch milliseconds. */
  delivered_on?: number | null;
  estimated_delivery?: string | null;
  color?: string;
  /** The engraved text; goes before `properties.Text`. */
  userTitle?: string;
  properties?: PersonalisedProperties;
  /** The shopper's own photo, of a piece that carries one. */
  image_url?: string;
  mtoConfig?: CartItem['mtoConfig'];

  /** Set by the app: no claim of the kind at hand can be filed on this variant. */
  blackListed?: boolean;
  /** Set by the app: picked for the claim. */
  selected?: boolean;
  /** Set by the app: how many pictures the claim must carry for this line. */
  mandatory_images?: number;
};

type BillSums = 'total_mrp' | 'discount_on_mrp' | 'zenno_club_discount' | 'used_promo_balance' | 'used_wallet_amount' | 'coupon_discount';

/** The bill as the checkout showed it; `items` is their number. Older orders hold `bill_data` in place of `billData`. */
export type OrderUserValues = Partial<Record<'items' | BillSums | 'total_amount' | 'shipping', Numeric>> & {
  billData?: unknown;
  bill_data?: unknown;
};

/** What is read back of the order as the checkout built it. */
export type OrderData = {
  items?: CartItem[];
  /** Goes before `items` when its first line has a title. */
  line_items?: Partial<OrderLineItem>[];
  shipping_address?: OrderAddress;
  billing_address?: OrderAddress;
  user_values?: OrderUserValues;
  checkoutFinalAmount?: number;
  giftCardAmount?: number;
  isMtoOrder?: boolean;
};

/** A row of the order history, and what opens the order's details: one line of a placed order, a pending order or one in the making. */
export type OrderMini = {
  id: Id;
  /** "#" and the order's number. */
  name?: string;
  /** Epoch milliseconds. */
  created_at?: Numeric;
  /** Of a pending order: when the wait for its payment began. */
  updated_at?: Numeric;
  /** "received" (also when missing), "in transit", "delivered", "archived" (under warranty), "closed" (past it) or "cancelled". */
  order_status?: string;
  /** Of an order in the making, shown as it comes. */
  status?: string;
  /** Anything but "paid" counts as cash on delivery. */
  payment_status?: string | null;
  /** Separated by commas. */
  tags?: string;
  /** The line that the row stands for; its `id` is that line's `order_item_id`. */
  item?: { id: Id; product_id?: Id; title?: string; src?: string; image_url?: string; item_status?: string; byob_items?: { src?: string }[] };
  sku?: string;
  first_item_image?: string;
  full_name?: string;
  action_date_text?: string;
  estimated_delivery?: string | null;
  total_items?: number;
  cashback_amount?: Numeric;
  total_amount?: number;
  /** Of a pending order: "order" when it is one of products. */
  transaction_type?: string;
  /** Of a pending order, or one in the making. */
  order_data?: OrderData | null;

  /** Set by the app when it opens a pending order. */
  isPending?: true;
  /** Set by the app when it opens an order in the making. */
  isMto?: true;
};

export type OrderDetail = {
  items?: OrderLineItem[];
  discount_codes?: { code: string; amount: Numeric }[];
  shipping_address?: OrderAddress;
  billing_address?: OrderAddress;
};

/** One of the actions that an order allows, or a reason to cancel it. The label is its identity. */
export type EligibleReturnType = { label: string; disabled?: boolean; disabled_text?: string; hide?: boolean };

/** The steps of a line, the segments of the bar between them and their dots, each from left to right. */
export type StatusTimeline = { statuses?: string[]; boxColors?: string[]; checkBoxColors?: string[] };

export type RefundEntry = {
  /** One of its line's `sequence_number`. */
  sequence?: Id;
  status?: string;
  /** "partial" makes up for a piece's weight; any other follows a return. */
  type?: string;
  refundAmount?: number;
  /** The bank's reference. */
  arn?: string;
  /** The form for the shopper's bank details; `claimed` is false until she has asked for it. */
  url?: string;
  claimed?: boolean;
};

/** What a piece's gold is worth today. Every value is shown as it comes. */
export type ExchangeBuyBackEstimate = {
  exchange_amount?: Numeric;
  buy_back_amount?: Numeric;
  table_data?: { values?: Numeric[]; isBold?: boolean }[];
};
