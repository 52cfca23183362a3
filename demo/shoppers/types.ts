import type { OrderLineItem } from '../../src/records/orders';
import type { Lists } from './lists';
import type { Purse } from './purse';

/** What shoppers tell about themselves; dates are "DD-MM-YYYY". */
export const PROFILE_FIELDS = [
  'first_name',
  'last_name',
  'email',
  'gender',
  'dob',
  'anniversary_date',
  'second_occasion',
  'second_occasion_date',
  'surprise_list',
] as const;
type ProfileField = (typeof PROFILE_FIELDS)[number];

/** An address as the app writes it, with what the shop adds to a saved one. */
export type Address = Record<string, unknown>;

/** Kept as the app sent it. */
export type Personalisation = Pick<OrderLineItem, 'properties' | 'color' | 'mtoConfig' | 'image_url'>;

export type OrderLine = {
  order_item_id: number;
  /** The product's id. */
  id: string;
  variant_id: string;
  sku: string;
  title: string;
  src: string;
  jewellery_type: string;
  quantity: number;
  price: number;
  compare_at_price: number;
  item_status: string;
  item_cashback: number;
  sequence_number: string[];
  fulfillment_id: string | null;
  delivered_on: number | null;
  estimated_delivery: string | null;
  /** What the shopper said with the latest claim. */
  claim?: { reason: string; photos: number };
  /** Of money that goes back to a bank. `claimed`: the shop knows which bank; `arn`: the bank's reference, once it has the money. */
  refund?: { amount: number; claimed: boolean; arn?: string };
} & Personalisation;

export type Order = {
  id: number;
  /** "#ZX" and the order's number. */
  name: string;
  /** In the addresses of its invoice and its parcel, which open without a login. */
  secret: string;
  created_at: number;
  order_status: string;
  /** Of the money at the gateway or the door. */
  payment_status: 'paid' | 'pending';
  /** What gift cards have yet to pay. Until they have, the order is not paid and doesn't leave the shop. */
  cardsOwe?: number;
  tags: string[];
  lines: OrderLine[];
  /** The day on which its last piece arrives. */
  estimated_delivery: string;
  total_amount: number;
  cashback_amount: number;
  /** What a member was billed above her prices. */
  membersDue?: number;
  shipping_address: Address;
  billing_address: Address;
  discount_codes: { code: string; amount: number }[];
  /** The app's own account of the order, with the bill as the shopper saw it. */
  order_data: Record<string, unknown>;
  /** What paid for it besides money at the door or the gateway. */
  used: { coins: number; cash: number; cards: { code: string; amount: number }[] };
};

/** A reward that a shopper has earned. */
export type Grant = {
  id: string;
  reward_id: string;
  scratched: boolean;
  created_at: number;
  /** From when it can be claimed. */
  claim_timestamp: number;
  coupon_code: string | null;
  product_sku: null;
  claimed: boolean;
};

export type Account = {
  id: string;
  shopId: string;
  profile: Partial<Record<ProfileField, string>> & { phone?: string; picture?: string };
  /** Made for one checkout, under an e-mail address that nobody has proven. */
  isGuest?: boolean;
  referralCode: string;
  /** Who invited this shopper, until the first order has thanked them. */
  invitedBy?: Account;
  /** Came with a referral code, a friend's or the shop's own. */
  wasInvited?: boolean;
  lists: Lists;
  addresses: Address[];
  cash: Purse;
  coins: Purse;
  orders: Order[];
  grants: Grant[];
  unlockedOffers: string[];
  memberUntil: number;
  questionsAnswered: boolean;
  /** Payments that were started and not yet decided, for the app's countdowns. */
  walletPayment?: { id: string; at: number };
  membershipPaymentAt?: number;
};
