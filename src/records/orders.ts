/** The backend's records of orders, with the fields that the app reads. */
import type { CartItem, Id, PersonalisedProperties, UserAddress } from '.';

/** A number, or the same as decimal text. */
type Numeric = number | string;

export type OrderLineItem = {
  /** Identifies the line when its status is requested or a claim is filed. */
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
  /** One number for each piece of the line. A refund refers to it. */
  sequence_number?: Id[] | string;
  fulfillment_id?: Id | null;
  /** Epoch milliseconds. */
  delivered_on?: number | null;
  estimated_delivery?: string | null;
  color?: string;
  /** The engraved text. Takes precedence over `properties.Text`. */
  userTitle?: string;
  properties?: PersonalisedProperties;
  /** The shopper's photo that is printed on the piece. */
  image_url?: string;
  mtoConfig?: CartItem['mtoConfig'];

  /** Set by the app: this variant is excluded from the chosen kind of claim. */
  blackListed?: boolean;
  /** Set by the app: picked for the claim. */
  selected?: boolean;
  /** Set by the app: how many pictures the claim needs for this line. */
  mandatory_images?: number;
};

type BillSums = 'total_mrp' | 'discount_on_mrp' | 'zenno_club_discount' | 'used_promo_balance' | 'used_wallet_amount' | 'coupon_discount';

/** The bill as the checkout showed it. `items` is the number of pieces. Older orders have `bill_data` instead of `billData`. */
export type OrderUserValues = Partial<Record<'items' | BillSums | 'total_amount' | 'shipping', Numeric>> & {
  billData?: unknown;
  bill_data?: unknown;
};

/** An order as the checkout created it. */
export type OrderData = {
  items?: Partial<CartItem>[];
  /** Takes precedence over `items` if its first line has a title. */
  line_items?: Partial<OrderLineItem>[];
  shipping_address?: UserAddress;
  billing_address?: UserAddress;
  user_values?: OrderUserValues;
  checkoutFinalAmount?: number;
  giftCardAmount?: number;
  isMtoOrder?: boolean;
};

/**
 * A row of the order history, from which the order's details open. It is a line of a placed order, an order whose payment
 * is pending, or an order of pieces that are still being made ("MTO", made to order).
 */
export type OrderMini = {
  id: Id;
  /** "#" and the order's number. */
  name?: string;
  /** Epoch milliseconds. */
  created_at?: Numeric;
  /** Only for a pending order: when the wait for its payment began. */
  updated_at?: Numeric;
  /** "received" (also when missing), "in transit", "delivered", "archived" (under warranty), "closed" (past it) or "cancelled". */
  order_status?: string;
  /** Only for an MTO order. Shown unchanged. */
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
  /** Only for a pending order: "order" if it contains products. */
  transaction_type?: string;
  /** The backend's lists have it only for a pending or an MTO order. */
  order_data?: OrderData | null;

  /** Set by the app when it opens a pending order. */
  isPending?: true;
  /** Set by the app when it opens an MTO order. */
  isMto?: true;
};

export type OrderDetail = {
  items?: OrderLineItem[];
  discount_codes?: { code: string; amount: Numeric }[];
  shipping_address?: UserAddress;
  billing_address?: UserAddress;
};

/** An action that an order allows, or a reason to cancel it. The label identifies it. */
export type EligibleReturnType = { label: string; disabled?: boolean; disabled_text?: string; hide?: boolean };

/** A progress bar: its steps, the colours of the segments between them, and the colours of the dots. All from left to right. */
export type StatusTimeline = { statuses?: string[]; boxColors?: string[]; checkBoxColors?: string[] };

export type RefundEntry = {
  /** The piece: one of the values in its line's `sequence_number`. */
  sequence?: Id;
  status?: string;
  /** "partial" compensates for a piece's lower weight. Any other type is the refund of a return. */
  type?: string;
  refundAmount?: number;
  /** The bank's reference. */
  arn?: string;
  /** The form for the shopper's bank details. It is offered while `claimed` is false. */
  url?: string;
  claimed?: boolean;
};

/** What a piece's gold is worth today. All values are shown unchanged. */
export type ExchangeBuyBackEstimate = {
  exchange_amount?: Numeric;
  buy_back_amount?: Numeric;
  table_data?: { values?: Numeric[]; isBold?: boolean }[];
};
