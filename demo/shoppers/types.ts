import type { OrderLineItem } from '../../src/records/orders';
import type { Ledger } from './ledger';
import type { Lists } from './lists';

/** The profile's fields that shoppers fill in. Dates are "DD-MM-YYYY". */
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

/** An address as the app sends it. The shop adds ids to saved ones. */
export type Address = Record<string, unknown>;

/** Stored as the app sent it. */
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
  /** The reason for the latest claim, and how many photos came with it. */
  claim?: { reason: string; photos: number };
  /** Money that goes back to the shopper's bank. `claimed`: she has given her bank details; `arn`: the bank's reference, once it has the money. */
  refund?: { amount: number; claimed: boolean; arn?: string };
} & Personalisation;

export type Order = {
  id: number;
  /** "#ZX" and the order's number. */
  name: string;
  /** Part of the addresses of its invoice and its tracking page, which open without a login. */
  secret: string;
  created_at: number;
  order_status: string;
  /** The status of the online payment or of cash on delivery. */
  payment_status: 'paid' | 'pending';
  /** What gift cards still have to pay. Until then the order isn't paid and isn't shipped. */
  cardsOwe?: number;
  tags: string[];
  lines: OrderLine[];
  /** The day on which its last piece arrives. */
  estimated_delivery: string;
  total_amount: number;
  cashback_amount: number;
  /** How much more than her member prices a member was billed. */
  memberRefund?: number;
  shipping_address: Address;
  billing_address: Address;
  discount_codes: { code: string; amount: number }[];
  /** The order's data from the app, with the bill as the shopper saw it. */
  order_data: Record<string, unknown>;
  /** What was paid in other ways than online or in cash. */
  used: { coins: number; cash: number; cards: { code: string; amount: number }[] };
};

/** A reward that a shopper has earned. */
export type Grant = {
  id: string;
  reward_id: string;
  scratched: boolean;
  created_at: number;
  /** When it can first be claimed. */
  claim_timestamp: number;
  coupon_code: string | null;
  product_sku: null;
  claimed: boolean;
};

export type Account = {
  id: string;
  shopId: string;
  profile: Partial<Record<ProfileField, string>> & { phone?: string; picture?: string };
  /** Created for one checkout, with an e-mail address that isn't verified. */
  isGuest?: boolean;
  referralCode: string;
  /** The shopper who invited this one. */
  invitedBy?: Account;
  /** Signed up with a referral code, a friend's or the shop's own. */
  wasInvited?: boolean;
  lists: Lists;
  addresses: Address[];
  cash: Ledger;
  coins: Ledger;
  orders: Order[];
  grants: Grant[];
  unlockedOffers: string[];
  memberUntil: number;
  questionsAnswered: boolean;
  /** Pending payments, for the app's countdowns. */
  walletPayment?: { id: string; at: number };
  membershipPaymentAt?: number;
};
