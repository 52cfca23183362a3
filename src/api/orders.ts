/*
 * Wraps the backend's endpoints for orders, payments, the wallet, addresses and claims in typed
 * functions. They keep no state and leave headers, time limits and failures to `client`; answers
 * arrive in the envelope and still have to be unwrapped. The id of a temporary order ties a
 * checkout together: `createTempOrder` answers with it, and the calls that read, amend, confirm or
 * cancel that order take it. After a sale, a pickup check and the filing of a claim are separate
 * requests with different bodies.
 */
import type { Id, UserAddress } from '@/records';
import type { ExchangeBuyBackEstimate, OrderData, OrderDetail, OrderLineItem, OrderMini, RefundEntry, StatusTimeline } from '@/records/orders';
import { getResponse, postResponse } from './client';

/**
 * Its values are unknown to the compiler, so a misspelt or missing field in such a body goes
 * unnoticed.
 */
type Loose = Record<string, unknown>;

/** An order whose payment was begun. */
export type TempOrder = {
  id?: Id;
  payment_status?: string;
  order_name?: string;
  transaction_type?: string;
  order_data?: OrderData | null;
  updated_at?: OrderMini['updated_at'];
};

/**
 * Every field is required, so an address without a second line needs an empty string there.
 */
type PayAddress = { line1: string; line2: string; city: string; state: string; country: string };

/**
 * Shared by the token requests for Cashfree, Razorpay, PhonePe and Simpl, while Sezzle has a body
 * of its own. For 499.5 rupees, `amount` is "499.50" in the first form described below and 49950
 * in the second, so mixing them up is wrong by a factor of 100.
 */
export type PaymentTokenRequest = {
  /**
   * Rupees with two decimals for Cashfree, and in the checkout for every gateway while the shop's `cashfree` switch is on; otherwise whole
   * paise. Give a gateway's own page `amount_in_cents`.
   */
  amount: number | string;
  /**
   * Strings are allowed because a number can't keep its trailing zeros: 499.50 would be sent as
   * 499.5.
   */
  order_amount: number | string;
  amount_in_cents: number;
  transaction_type: 'order' | 'mto' | 'zenno' | 'wallet' | 'replating';
  customer_id: Id;
  customer_name: string;
  customer_phone: string;
  customer_email: string;
};

type CashfreeToken = { orderId?: Id; payment_session_id?: string };
/**
 * Two different ids: `temp_order_id` is the one that `getTempOrder` and its siblings work with, so
 * don't pass them `id`.
 */
type RazorpayToken = { temp_order_id?: Id; id?: string; api_key?: string };
/**
 * The address lies deep: after `dataOf` it is at `data.instrumentResponse.intentUrl`, and each
 * level can be missing.
 */
type UpiToken = { temp_order_id?: Id; data?: { instrumentResponse?: { intentUrl?: string } } };
type SimplToken = { temp_order_id?: Id; redirection_url?: string };
/**
 * The address of the payment page is inside `order`, while those for completing and cancelling lie
 * beside it.
 */
type SezzleSession = { temp_order_id?: Id; order?: { checkout_url?: string }; checkout_complete_url?: string; checkout_cancel_url?: string };

type CardRedemption = {
  /**
   * A literal type: the balance enquiry requires 1001 instead, so the compiler rejects a body
   * built for the other call.
   */
  TransactionId: 1000;
  CardNumber: string;
  cardPin: string;
  DateAtClient: string;
  /**
   * `Amount` and `BillAmount` are both plain numbers, so the compiler can't notice if they are
   * swapped.
   */
  Amount: number;
  BillAmount: number;
  InvoiceNumber: string;
  order_name: string;
  Notes: string;
};

/**
 * One piece of a claim. Only its item id and price are required.
 */
type SkuDataRow = {
  sku?: string;
  order_item_id: Id;
  reason?: string;
  issueText?: string;
  images?: string[];
  price: number;
  first_name?: string;
  last_name?: string;
  email?: string;
  phone?: string;
};

/** Asks whether the pieces of a claim can be picked up. */
export type PickupCheckBody = {
  id: Id;
  name: string;
  data: { first_name?: string; last_name?: string; email?: string; phone?: string; order_name: string; skuData: SkuDataRow[] };
  /** Null stands for the order's own address. */
  custom_address: UserAddress | null;
  return_address?: UserAddress | null;
};

/** Files a claim. */
export type ClaimRequest = {
  id: Id;
  line_items: Loose[];
  reasonToReturn?: string;
  reason?: string;
  /**
   * Has to be given, if only as null, whereas the two addresses below can be left out.
   */
  custom_address: UserAddress | null;
  return_address?: UserAddress | null;
  deliveryAddress?: UserAddress | null;
};

type WalletRechargeRequest = {
  transaction_id?: Id | null;
  amount: number;
  isTuliSpecial?: boolean;
  pan_link?: string;
  pan_number?: string;
  manualReward?: boolean;
  reward_usage_id?: Id;
  msg?: string;
  zennoSetup?: boolean;
};

type ClaimKind = 'replating' | 'exchange' | 'replace';

/**
 * Pass its `place_id` to `getAddressDetailsFromId` to get the parts of the address.
 */
export type PlaceSuggestion = { place_id: string; description?: string; structured_formatting?: { main_text?: string } };

/** Orders, their payments, and what can be done after them. Pass the names of orders without "#". */
export const OrderApi = {
  // With a `token`, the request is made in that token's name, and a 403 doesn't sign out the
  // current shopper.
  fetchOrders: (query: { page: number }, token?: string) => getResponse<OrderMini[]>('apps/orders/fetchOrders', query, token),
  // Filters that are undefined are left out of the address: page 2 with the text "ring" alone
  // becomes `?page=2&search_text=ring`.
  fetchOrdersItem: (query: { page: number; search_text?: string; item_status?: string; time_period?: string }) =>
    getResponse<OrderMini[]>('apps/orders/fetchOrderItems', query),
  orderDetails: (query: { id: Id }, token?: string) => getResponse<OrderDetail>('apps/orders/orderDetailsV2', query, token),
  getOrderItems: (orderId: Id) => getResponse<OrderLineItem[]>('v2/features/orders/getItemStatusFromOrderId', { order_id: orderId }),
  getMtoOrders: () => getResponse<OrderMini[]>('v2/features/mto/activeAppOrdersV2'),
  getMtoOrderDetails: (id: Id) => getResponse<{ app_timeline?: StatusTimeline }>('v2/features/mto/mtoOrderDetailsV2', { id }),
  getTempOrders: () => getResponse<(TempOrder & OrderMini)[]>('v2/features/orders/tempOrders'),
  getTempOrderFromOrderName: (name: string) => getResponse<TempOrder>('v2/features/orders/tempOrderByOrderName', { order_name: name }),
  fetchOrderByName: (name: string) => getResponse<OrderMini>('v2/admin/orderByName', { name }),
  getInvoiceLink: (name: string) => getResponse<string>('v2/features/orders/invoice', { name }),
  getItemTrackingUrl: (query: { fulfillment_id: Id }) => getResponse<{ tracking_urls?: string[] }>('apps/orders/trackingUrl', query),
  // The order of made-to-order pieces comes before the ordinary one, and both have the same type,
  // so a swap compiles. The client drops undefined but not null: with a status alone,
  // `orderId=null` and `mtoOrderId=null` are sent as text.
  getOrderStatusTimeline: (status: string, mtoOrderId: Id | null = null, orderId: Id | null = null) =>
    getResponse<StatusTimeline>('v2/features/orders/statusTimeline', { status, orderId, mtoOrderId }),
  // An answer of false is data too: `dataOf` returns it and doesn't reject.
  checkAuthencity: (variantId: Id, sku: string) => getResponse<boolean>('apps/orders/checkAuthencity', { variant_id: variantId, sku }),
  fetchBlockedProductSkus: () => getResponse<string[]>('v2/blockDetailsScreen'),

  cancelOrder: (body: { id: Id; reason: string; reasonInput?: string }) => postResponse('apps/orders/cancelOrder1', body),
  // The entries are in a `data` inside the envelope's `data`, so one more step is needed after
  // `dataOf`.
  getRefundItems: (body: { order_id: Id }) => postResponse<{ data?: RefundEntry[] }>('v2/features/orderFeatures/refundStatus', body),
  getWarrantyOrderCount: () => getResponse<number>('v2/features/warranty/warrantyCount'),
  returnBlacklist: (query: { req_type?: 'return' | 'warranty' | 'replating'; id?: Id } = {}) => getResponse('apps/orders/returnBlacklist', query),
  warrantyBlacklist: (query: { order_id?: Id } = {}) =>
    getResponse<{ is_order_blacklisted?: boolean; product_ids?: Id[] }>('apps/orders/warrantyBlacklist', query),
  // The answer has no known shape, so check it before use.
  getBuyBackExchangeEligible: (query: { order_item_id: Id; order_id: Id }) => getResponse<unknown>('apps/orders/isExchangeAndBuybackEligible', query),
  getBuyBackExchangeData: (query: { order_item_id: Id; order_id: Id }) =>
    getResponse<ExchangeBuyBackEstimate>('apps/orders/getExchangeAndBuybackDetails', query),
  // Not to be confused with `WarrantyApi.initiateReturn`, which takes the same body but posts to
  // another path.
  initiateReturn: (body: ClaimRequest) => postResponse('admin/firebaseUpdates/initiateReturn', body),

  // A gateway that the answer doesn't mention is undefined, which a plain truth test treats like
  // one that is off.
  getActiveGateways: () => getResponse<Loose & { razorpay?: boolean; cashfree?: boolean; cod?: boolean }>('apps/finalPaymentGateways'),
  getLastOrdersAddress: () => getResponse<UserAddress>('apps/orders/lastOrdersAddress'),
  getReferralActive: () => getResponse<{ is_active?: boolean; product_id?: Id | null; price?: number }>('apps/referral/referralActive'),
  checkPartnershipTag: (discountCode: string) => postResponse<boolean>('v2/features/orders/checkPartnershipTag', { discount_code: discountCode }),
  getSimplEligibility: (body: { amount_in_paise: number; phone_number: string; partner_session_id: string; device_params: Loose }) =>
    postResponse<{ data?: { eligibility?: { status?: string }[] } }>('v2/features/orders/simpl/checkEligibility', body),

  // Keep the `id` of the answer, as the later calls for this order need it. The path's "?" is sent
  // as it stands, since a POST gets no query here.
  createTempOrder: (body: { amount_in_cents: number; order_data: Loose }) => postResponse<{ id?: Id }>('v2/features/orders/createTempOrder?', body),
  updateExtraData: (body: { id: Id; order_data: Loose }) => postResponse('v2/features/orders/updateTempOrderContent', body),
  /** Pass the `token` of a guest's order once she has left the checkout. */
  getTempOrder: (id: Id, token?: string) => getResponse<TempOrder>('v2/features/orders/tempOrder', { id }, token),
  // Changes the order although it is a GET. If it fails and `isResultUnknown` holds, look the
  // order up with `getTempOrder` before doing anything else.
  confirmTempOrder: (id: Id) => getResponse<{ name?: string }>('v2/features/orders/confirmTempOrder', { id }),
  // For a guest's order, the `token` does the same here as in `getTempOrder`; without it, the
  // token currently in use is sent.
  cancelTempOrder: (id: Id, token?: string) => getResponse('v2/features/orders/cancelTempOrder', { id }, token),
  // `temp_order_id` can be null but not left out, so a caller has to say outright that there is no
  // temporary order.
  createNewOrder: (orderData: Loose & { temp_order_id: Id | null }) => postResponse<{ name?: string }>('v2/features/orders/createOrder', orderData),
  updateTempOrderName: (body: { id: Id; order_name: string }) => postResponse('v2/features/orders/addOrderName?', body),

  // Takes the full payment request, unlike `generateCFToken` below, a GET that takes an amount
  // alone and answers with other fields.
  generateCFTokenV2: (body: PaymentTokenRequest) => postResponse<CashfreeToken>('v2/features/orders/generateCFToken3', body),
  generateRazorpayTokenV2: (body: PaymentTokenRequest) => postResponse<RazorpayToken>('v2/features/orders/generateRazorpayToken', body),
  generatePhonepeToken: (body: PaymentTokenRequest & { target_app: string; platform: string }) =>
    postResponse<UpiToken>('v2/features/orders/generatePhonepayToken', body),
  generateSimplToken: (body: PaymentTokenRequest & { shipping_address: PayAddress; billing_address: PayAddress }) =>
    postResponse<SimplToken>('v2/features/orders/generateSimplToken', body),
  // Takes the amount only as `amount_in_cents`, so the two forms of `amount` don't arise.
  createSezzleSession: (body: { amount_in_cents: number; extraData: Loose }) =>
    postResponse<SezzleSession>('v2/features/orders/generateSezzleSession', body),
  generateCFToken: (query: { amount: number }) => getResponse<{ orderId?: string; cftoken?: string }>('apps/orders/generateCFToken', query),

  checkQwickcilverBalance: (body: { TransactionId: 1001; CardNumber: string; cardPin: string; DateAtClient: string }) =>
    postResponse<{ ResponseMessage?: string; Amount?: number }>('v3/tools/qwikcilver/balanceEnquiry', body),
  redeemQwickcilver: (body: CardRedemption) => postResponse('v3/tools/qwikcilver/giftCardRedeem', body),
  walletRecharge: (body: WalletRechargeRequest) => postResponse('v2/features/wallet/walletRecharge1', body),
  walletPaymentReset: () => getResponse('v2/features/wallet/walletRechargeReset'),

  // Without a text it still sends a request, with an empty `address`.
  getAddressSuggestions: (text = '') => getResponse<PlaceSuggestion[]>('v2/cartWish/addressSuggestions', { address: text }),
  // Each part of the address can be missing from the answer, so don't overwrite a filled field
  // without checking.
  getAddressDetailsFromId: (id = '') =>
    getResponse<Partial<Record<'addressLine' | 'addressLine2' | 'pincode' | 'state' | 'city' | 'district' | 'country', string>>>(
      'v2/cartWish/placeDetails',
      { place_id: id },
    ),
};

/**
 * The claim is nested in `data`, with the ids of the order, the shopper and the pieces beside it,
 * unlike the flat bodies of the other claims.
 */
type ReplatingClaim = {
  data: ClaimRequest & { pickup_address: UserAddress | null };
  order_id: Id;
  user_id: Id;
  order_item_ids: Id[];
};

/** Re-plating, exchange and replacement. */
export const ReplatingApi = {
  getReplatingStatus: () =>
    getResponse<{ is_active?: boolean; price?: number; info?: { title?: string; points?: string[] } }>('v2/features/replating/replatingActive'),
  checkPickupAvailabilityNew: (body: PickupCheckBody & { req_type: ClaimKind }) => postResponse('v2/features/orderFeatures/pickupAvailability', body),
  // The type excludes 're-plating' by its value `replating`; such a claim goes through
  // `createTempReplating`.
  initiateExchangeAndReplacementReturn: (body: ClaimRequest & { req_type: Exclude<ClaimKind, 'replating'> }) =>
    postResponse('v2/features/orderFeatures/initiate', body),
  createTempReplating: (body: ReplatingClaim) => postResponse('v2/features/replating/newTempReplating', body),
};

/**
 * Both fields can be missing. `WarrantyApi.initiateReturn` answers with them, and
 * `createWarrantyRequest` accepts them in its body, so they can be handed on from one to the
 * other.
 */
type Shipment = { awb?: string; shiprocket_id?: Id };
type WarrantyClaim = Shipment & {
  order_name: string;
  order_id: Id;
  skuData: SkuDataRow[];
  custom_address: UserAddress | null;
  deliveryAddress?: UserAddress | null;
};

export const WarrantyApi = {
  // The same body as for `ReplatingApi.checkPickupAvailabilityNew`, but without `req_type`.
  checkPincodeAvailability: (body: PickupCheckBody) => postResponse('apps/features/warranty/checkPickupAvailability', body),
  initiateReturn: (body: ClaimRequest) => postResponse<Shipment>('apps/features/warranty/initiateWarranty', body),
  createWarrantyRequest: (body: WarrantyClaim) => postResponse('apps/features/warranty/newWarranty', body),
  // Without an email, pass null: the field is required, and null is sent as such in the JSON.
  registerWarranty: (body: { order_name: string; email: string | null; phone: string }) =>
    postResponse('apps/features/warranty/registerWarranty', body),
};
