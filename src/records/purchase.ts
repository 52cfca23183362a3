/** What the cart passes to the checkout, and the checkout to the confirmation. Amounts are in rupees. */
import type { CartItem, Id, UserAddress } from '.';

/** What one unit of a gold piece costs in labour and in diamonds. */
export type PriceVariables = { makingCharges?: number; diamondPrice?: number };

export type ComplexRule = { type?: string; making_charges?: number; diamond_price?: number };

/** A coupon that the backend has accepted for the chosen lines. */
export type DiscountData = {
  name?: string;
  /** "percentage", "mixed" or "complex"; anything else is a fixed amount. */
  value_type?: string;
  value?: number | string;
  max_discount?: number;
  /** "include_selected" limits the coupon to `included_skus`. */
  inclusion_type?: string;
  included_skus?: string[];
  excluded_skus?: string[];
  custom_logic?: { data?: ComplexRule[] } | null;
  /** The free product that comes with it. */
  product_id?: Id | null;
  international_order?: boolean;
  prepaid_only?: boolean;
  free_gift?: boolean;
  /** Added by the cart after the check, one entry for each line whose prices have loaded. */
  price_variable_data?: { product_id: Id; variant_id: Id; price_variables: PriceVariables | null }[] | null;
};

/** A coupon or an offer as the backend lists it. */
export type CouponEntry = {
  /** The code; empty for an offer without one. */
  name?: string;
  /** "coupon", "bank_offer", "wallet_offer", or the kind of a reward. */
  type?: string;
  info_text?: string;
  info_description?: string;
  new_info_text?: string;
  new_info_description?: string;
  login_only?: boolean;
  free_gift?: boolean;
  prepaid_only?: boolean;
  offer_end_time?: number | string | null;
  isEligible?: boolean;
  errorMsg?: string;
  prerequisite_subtotal_range?: number | null;
  prerequisite_quantity_range?: number | null;
  rank?: number;
  reward_id?: Id;
  reward_usage_id?: Id;
  /** Set by the app on the coupons of rewards. */
  is_exclusive?: boolean;
};

type ComplexShare = { makingChargesDiscount: number; diamondPriceDiscount: number };

export type ComplexDiscountLogic = ComplexShare & {
  data?: ComplexRule[];
  discountPerVariants: Record<string, ComplexShare & { totalDiscount: number }>;
};

export type BillData = {
  /** Units, not lines. */
  items: number;
  mrp: number;
  /** Negative when the MRP is above the price. */
  discountMrp: number;
  zennoClubDiscount: number;
  cashbackAmount?: number;
  shipping: number;
  normalPrice: number;
  zennoPrice: number;
  cashbackPrice: number;
  /** What is left to pay. */
  totalAmount: number;
  membershipTotal?: number;
  giftTotal?: number;
  /** With membership and gift wrap, before any discount. */
  initialTotalAmount?: number;
  complexDiscountLogic?: ComplexDiscountLogic | null;
  discounts?: number;
  discount_code?: string;
  /** With shipping, before gift cards, coins and wallet. */
  totalWithoutTransactions?: number;
  giftCardAmount?: number;
  /** The coins that each line could take, by its SKU. */
  promo_used_per_sku?: Record<string, number>;
  usedPromoBalance?: number;
  usedWalletAmount?: number;
};

/** Never store, log or report one of these, as it contains the PIN. */
export type AppliedGiftCard = { code: string; pin: string; amount: number };

export type ShippingInfo = { min_amount: number; shipping_charges: number; international_shipping_charges: number };

/** The ways to pay that the backend has switched on. */
export type EnabledGateways = {
  cod?: boolean;
  cashfree?: boolean;
  razorpay?: boolean;
  razorpay_cards?: boolean;
  razorpay_netbanking?: boolean;
  razorpay_wallets?: boolean;
  razorpay_paylater?: boolean;
  razorpay_upi?: boolean;
  phonepay?: boolean;
  simpl_paylater?: boolean;
  qwickcilver?: boolean;
};

export type BankEntry = { code: string; title?: string; logo?: string; offer?: string };

export type BankConfig = {
  offers?: { upiOffer?: string; cardOffer?: string; netBankingOffer?: string; walletOffer?: string; payLaterOffer?: string };
  upiSpecificOffer?: { offer?: string };
  netbanking?: BankEntry[];
  suggestedBanks?: BankEntry[];
  wallet?: BankEntry[];
  paylater?: BankEntry[];
};

export type LoveLetter = { to: string; body: string; from: string; phone: string };

/** The coupon for a box that the shopper fills herself. `variant_id` is that of the empty gift box. */
export type BoxCoupon = {
  code?: string;
  title?: string;
  info_description?: string;
  new_info_description?: string;
  price?: number;
  variant_id?: Id;
  image?: string;
};

/** Everything that the checkout gets from the cart. */
export type CheckoutData = {
  /** Before shipping. The amount to charge is `billData.totalAmount`, and for an address abroad also the surcharge for shipping. */
  totalPrice?: number;
  totalItems: number;
  /** The lines aren't from the stored cart, so the order doesn't change it. */
  isBuyNow: boolean;
  isGift: boolean;
  giftMsg: string;
  /** The chosen lines at their final prices, each still with its `line_id`; then the referral gift. */
  cartItems: CartItem[];
  zennoDiscount?: number;
  /** Some line is personalised. */
  isPer: boolean;
  totalPerItems?: number;
  discountCodes: { code?: string; type?: string; amount: string } | null;
  membershipAdded: boolean;
  savingBlockData: { savings: number } | null;
  billData: BillData;
  disableCod: boolean;
  referral_gift_added: boolean;
  free_gift_code?: string;
  /** Variant ids, despite the names. */
  excludedPromoSkus: Id[];
  excludedShippingSkus: Id[];
  /** Missing for a loyalty prize. */
  shippingInfo?: ShippingInfo;
  afterSellOrder: boolean;
  isByob?: boolean;
  byobDiscountData?: BoxCoupon;
  mtoOrder: boolean;
  freeGiftProductId?: Id | null;
  internationalDiscountApplied?: true;
  discountData?: DiscountData;
  /** Their amounts add up to `billData.giftCardAmount`. */
  appliedGiftCards?: AppliedGiftCard[];
  usedPromoBalance?: number;
  usedWalletAmount?: number;
  enabledGateways?: EnabledGateways;
  bankConfig?: BankConfig | null;
  love_letter_config?: LoveLetter;
  /** The ids of the ordered lines on the server. Only needed if other lines stay in the cart. */
  cartIdsToDelete?: Id[];
};

export type OrderPayloadLine = {
  quantity: number;
  variant_id?: Id;
  product_id: Id;
  sku?: string;
  /** Of one unit. */
  price?: number | string;
  title?: string;
  src?: string;
  /** Gift-wrapped. */
  gift_card?: boolean;
  /** Also the gift note, the engraving, and each field of a made-to-order choice. */
  [field: string]: unknown;
};

/** The checkout sends amounts as text with one decimal, its earlier version as numbers. */
type Amount = string | number;

/** The main payment names its gateway in `gateaway`, the backend's spelling; coins, wallet and gift cards in `gateway`. */
export type OrderTransaction = {
  kind: 'sale';
  currency: 'INR';
  status: 'success';
  amount: Amount;
  gateaway?: string;
  gateway?: string;
  parent_id?: Id | null;
  receipt?: { x_reference: Id };
};

/** The `order_data` from which the backend makes an order. It holds PINs: never store or report it. */
export type OrderPayload = {
  billing_address: UserAddress | null;
  shipping_address: UserAddress | null;
  /** "pending" for cash on delivery, else "paid", even before the payment. */
  financial_status: 'paid' | 'pending';
  referral_gift_added: boolean;
  reward_usage_id: Id | null;
  complexDiscountLogic: ComplexDiscountLogic | null;
  love_letter_config?: Record<`love_note_${'starter' | 'body' | 'end' | 'phone'}`, string>;
  discounts?: { discountData: DiscountData; discountApplied: string }[];
  /** The coupon, repeated for each line. */
  discount_codes?: NonNullable<CheckoutData['discountCodes']>[];
  line_items: OrderPayloadLine[];
  remove_invoice: boolean;
  email: string;
  items: { title?: string; price?: CartItem['price']; src?: string }[];
  /** The bill as the shopper saw it. */
  user_values: {
    items: number;
    total_mrp: number;
    discount_on_mrp: number;
    zenno_club_discount: number;
    used_promo_balance?: number;
    used_wallet_amount?: number;
    coupon_discount?: number;
    shipping?: number;
    total_amount: number;
    bill_data: BillData;
  };
  is_gift?: true;
  notes?: string;
  transactions: OrderTransaction[];
  giftCardDetails?: AppliedGiftCard[];
  qc_coupons?: { card_number: string; amount: number }[];
  freeGiftProductId?: Id;
  usedWalletAmount: Amount;
  initialWalletBalance: Amount;
  initialCheckoutAmount: Amount;
  discountAmount: Amount;
  /** What is left to pay. */
  checkoutFinalAmount: Amount;
  usedPromoBalance: Amount;
  giftCardAmount: Amount;
  shipping_charges?: number;
  process_cashback: boolean;
  isPersonalised?: true;
  freeGift?: true;
  isZennoMember?: true;
  isMembershipAdded: boolean;
  afterSellOrder?: true;
  isMtoOrder?: true;
  today_gold_price?: unknown;
  isByobOrder?: true;
  byobDiscountData?: BoxCoupon;
  /** Only with cash on delivery. */
  temp_order_id?: Id | null;
};
