/*
 * Builds the body of a new order from the checkout's data, its bill, the two addresses and the
 * profile. `getNewCheckoutPayload` awaits product data and the gold price for made-to-order
 * pieces, then hands everything to `buildOrderPayload`, which is synchronous and sends no
 * requests. Small helpers shape the lines, transactions, notes and bill values. The same amounts
 * appear twice: as text with one decimal at the top level, and as the bill's own values under
 * `user_values`.
 */
import { Refusal } from '@/api/answers';
import { ProductApi } from '@/api/products';
import type { CartItem, Id, UserAddress, UserProfile } from '@/records';
import type { BillData, CheckoutData, LoveLetter, OrderPayload, OrderPayloadLine, OrderTransaction } from '@/records/purchase';
import { parseJson } from '@/utils/json';

type ProductInfo = Record<string, unknown>;

export type PayloadInput = {
  data: CheckoutData;
  /** The cart's bill, including the surcharge for shipping abroad. Its total is what is still to be paid. */
  billData: BillData;
  gateway: string;
  shipping_address: UserAddress;
  /** Is the object `shipping_address` itself if both addresses are the same. */
  billing_address: UserAddress;
  /** Used if the profile has no e-mail. */
  billingEmail: string;
  userProfile: UserProfile | null;
  reward_usage_id?: Id | null;
};

/** What an order with made-to-order pieces records: each line's product as it is now, in the lines' order, and today's gold price. */
type GoldFacts = { products: (ProductInfo | null | undefined)[]; goldPrice: unknown };

/**
 * Gives text, not a number: 6476 becomes "6476.0". A missing or non-numeric amount becomes "0.0",
 * so no "NaN" gets into the payload.
 */
const oneDecimal = (amount: unknown) => (Number(amount) || 0).toFixed(1);

/**
 * If no note can be parsed, the three parts are empty texts. If there is one, a part that was left
 * blank becomes "-", so a blank part can be told from a missing note.
 */
function giftNoteOf(message: string | undefined) {
  const note = parseJson<Partial<LoveLetter>>(message);
  const part = (text?: string) => (note ? text || '-' : '');
  return { gift_note_starter: part(note?.to), gift_note_body: part(note?.body), gift_note_end: part(note?.from) };
}

/** The fields of the chosen options replace those of the line, including the price. */
const madeToOrder = ({ mtoConfig }: CartItem, product: ProductInfo) => ({
  product_snapshot: product,
  price_variables: { ...(product.price_variables as object | undefined), addon_price: mtoConfig?.additionalPrice ?? null },
  mtoConfig,
  ...mtoConfig,
});

/**
 * Optional fields are spread in only when they have a value, so the key is absent otherwise. The
 * spreads come after the plain fields, so on a name clash the later one wins; moving them up would
 * let the line's own price replace that of the chosen options.
 */
function lineItemOf(line: CartItem, bill: BillData, product?: ProductInfo | null): OrderPayloadLine {
  const { variant } = line;
  const complex_discount = bill.complexDiscountLogic?.discountPerVariants?.[`${variant?.id}`];
  const image_url = line.photo_booth_url || line.photo_booth_image;
  const engraving = line.type ? variant?.properties : undefined;
  // Gift wrap is added to a copy, which leaves the cart's variant unchanged. A wrapped line gets
  // properties even without an engraving, as spreading undefined adds nothing.
  const properties = line._giftWrap === true ? { ...engraving, _giftWrap: true, gift_note: line.gift_note } : engraving;
  return {
    quantity: line.quantity,
    variant_id: variant?.id,
    gift_card: line.gift_card,
    sku: variant?.sku,
    price: variant?.price,
    title: line.title,
    src: line.image_url,
    product_id: line.id,
    ...(complex_discount && { complex_discount }),
    ...(product && madeToOrder(line, product)),
    ...(line.gift_card && giftNoteOf(line.gift_message)),
    ...(image_url && { image_url }),
    ...(properties && { properties }),
  };
}

/**
 * Lists what has been paid. With "cod" the bill's total gets no sale, as that money is still to be
 * collected, but balances that were used do. For a total of 6476 and 340 coins, an online gateway
 * gives two entries, "6476.0" and "340.0"; "cod" gives just the second. Balances of zero or
 * undefined give none.
 */
function transactionsOf(bill: BillData, gateway: string): OrderTransaction[] {
  const sale = (amount: unknown) => ({ kind: 'sale', currency: 'INR', status: 'success', amount: oneDecimal(amount) }) as const;
  const means = { promo_wallet: bill.usedPromoBalance, primary_wallet: bill.usedWalletAmount, qwikcilver: bill.giftCardAmount };
  return [
    ...(gateway === 'cod' ? [] : [{ ...sale(bill.totalAmount), gateaway: gateway }]),
    ...Object.entries(means).flatMap(([name, amount = 0]) => (amount > 0 ? [{ ...sale(amount), gateway: name, parent_id: null }] : [])),
  ];
}

const userValuesOf = (bill: BillData): OrderPayload['user_values'] => ({
  items: bill.items,
  total_mrp: bill.mrp,
  discount_on_mrp: bill.discountMrp,
  zenno_club_discount: bill.zennoClubDiscount,
  used_promo_balance: bill.usedPromoBalance,
  used_wallet_amount: bill.usedWalletAmount,
  coupon_discount: bill.discounts,
  shipping: bill.shipping,
  total_amount: bill.totalAmount,
  bill_data: bill,
});

const letterOf = ({ to, body, from, phone }: LoveLetter) => ({
  love_note_starter: to || '-',
  love_note_body: body || '-',
  love_note_end: from || '-',
  love_note_phone: phone || '-',
});

/**
 * `gold` is passed for made-to-order carts and also marks the order as one. The status is
 * "pending" just for cash on delivery with at least 1 left to pay, so a "cod" order whose total is
 * 0 counts as "paid".
 */
export function buildOrderPayload(input: PayloadInput, gold?: GoldFacts): OrderPayload {
  const { data, billData: bill, gateway, userProfile } = input;
  const { cartItems, discountData, discountCodes, appliedGiftCards } = data;
  const email = userProfile?.email || input.billingEmail;
  // This copy, which carries the e-mail, also replaces the shipping address when both inputs are
  // the same object. The test is by identity: an equal but separate shipping address is sent as it
  // is.
  const billing = { ...input.billing_address, email };
  // Products are matched to lines by position, so `gold.products` must have the order of
  // `cartItems`.
  const line_items = cartItems.map((line, at) => lineItemOf(line, bill, gold?.products[at]));
  const isMembershipAdded = data.membershipAdded === true;

  return {
    billing_address: billing,
    shipping_address: input.shipping_address === input.billing_address ? billing : input.shipping_address,
    financial_status: gateway === 'cod' && bill.totalAmount >= 1 ? 'pending' : 'paid',
    referral_gift_added: data.referral_gift_added ?? false,
    reward_usage_id: input.reward_usage_id ?? null,
    complexDiscountLogic: bill.complexDiscountLogic ?? null,
    ...(data.love_letter_config && { love_letter_config: letterOf(data.love_letter_config) }),
    ...(discountData && { discounts: [{ discountData, discountApplied: oneDecimal(bill.discounts) }] }),
    // The backend expects the coupon once for each line.
    ...(discountCodes && cartItems.length > 0 && { discount_codes: cartItems.map(() => discountCodes) }),
    line_items,
    remove_invoice: line_items.every(({ gift_card }) => gift_card),
    email,
    items: cartItems.map(({ title, price, image_url }) => ({ title, price, src: image_url })),
    user_values: userValuesOf(bill),
    ...(data.isGift === true && { is_gift: true, notes: data.giftMsg }),
    transactions: transactionsOf(bill, gateway),
    ...(appliedGiftCards && {
      giftCardDetails: appliedGiftCards,
      qc_coupons: appliedGiftCards.map(({ code, amount }) => ({ card_number: code, amount })),
    }),
    ...(!!data.freeGiftProductId && { freeGiftProductId: data.freeGiftProductId }),
    usedWalletAmount: oneDecimal(bill.usedWalletAmount),
    initialWalletBalance: oneDecimal(userProfile?.primary_wallet_balance),
    initialCheckoutAmount: oneDecimal(bill.initialTotalAmount),
    discountAmount: oneDecimal(bill.discounts),
    checkoutFinalAmount: oneDecimal(bill.totalAmount),
    usedPromoBalance: oneDecimal(bill.usedPromoBalance),
    giftCardAmount: oneDecimal(bill.giftCardAmount),
    shipping_charges: bill.shipping,
    process_cashback: true,
    ...(data.isPer === true && { isPersonalised: true }),
    ...(discountData?.free_gift === true && { freeGift: true }),
    ...((userProfile?.is_tuli_member === true || isMembershipAdded) && { isZennoMember: true }),
    isMembershipAdded,
    ...(data.afterSellOrder === true && { afterSellOrder: true }),
    ...(gold && { isMtoOrder: true, today_gold_price: gold.goldPrice }),
    ...(data.isByob === true && { isByobOrder: true, byobDiscountData: data.byobDiscountData }),
  };
}

/**
 * Loads one product after the other, which keeps the products in the lines' order. The first
 * failure ends the loop, so no order is built from incomplete facts.
 */
async function fetchGoldFacts(lines: CartItem[]): Promise<GoldFacts> {
  const products: GoldFacts['products'] = [];
  for (const { id, mtoConfig } of lines) {
    const answer = await ProductApi.getProductInfo(id, (mtoConfig?.originalPrice as number | undefined) ?? 0).catch(() => null);
    if (!answer) throw new Refusal('Error getting product info. please try again!');
    products.push(answer.data.data);
  }
  // A failed request and an empty price end alike, in a `Refusal`.
  const goldPrice = (await ProductApi.getTodayGoldPrice().catch(() => null))?.data.data;
  if (!goldPrice) throw new Refusal('Error getting gold price. please try again!');
  return { products, goldPrice };
}

/** For made-to-order pieces it first loads the products and the gold price, and rejects with a `Refusal` if that fails. */
export const getNewCheckoutPayload = async (input: PayloadInput): Promise<OrderPayload> =>
  buildOrderPayload(input, input.data.mtoOrder === true ? await fetchGoldFacts(input.data.cartItems) : undefined);
