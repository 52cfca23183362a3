/*
 * Turns the selected cart lines, the inputs of the bill and some facts about the order into the
 * one object that the checkout works with. The bill comes first, because the coupon, the gift
 * cards, the balances and the membership are taken from its results. The lines are then copied
 * with the prices that the shopper pays, and the total is built from these copies. Optional fields
 * are mostly left out rather than sent empty.
 */
import { savingsOf } from '@/features/bill/billRows';
import { memberPrice } from '@/features/cards/prices';
import type { CartItem, Id } from '@/records';
import type { BillData, BoxCoupon, CheckoutData, DiscountData, LoveLetter } from '@/records/purchase';
import { parseJson } from '@/utils/json';
import { calulateBill, chargedCards, type BillInput } from './bill';
import { amountOf, giftMessageOf, isPersonalisedLine, isWrapped, selectedOf, subtotalOf, sum, toOneDecimal, unitsOf } from './lineValues';

/** What the order needs besides its bill. */
export type CheckoutFacts = Pick<CheckoutData, 'enabledGateways' | 'bankConfig'> & {
  isBuyNow?: boolean;
  /** The shopper is a member, or becomes one with this order. */
  isZennoMember?: boolean;
  /** The code of the free-gift offer, while that is shown. */
  freeGiftCode?: string | null;
  /** Ids of the variants that can't be shipped abroad. */
  excludedShippingSkus?: Id[];
  isByob?: boolean;
  /**
   * Passed on only if `isByob` is set too.
   */
  byobDiscountData?: BoxCoupon | null;
  /** The JSON text of a letter that the shopper has confirmed. */
  loveLetter?: string | null;
};

const toTwoDecimals = (amount: number) => Number(amount.toFixed(2));

/**
 * Returns a copy, so the cart's own line keeps its prices. `finalPriceOf` is applied to the line's
 * price and to its variant's, which keeps the two on the same terms.
 */
function orderedLine(line: CartItem, finalPriceOf: (price: unknown) => number): CartItem {
  const [price, unitPrice] = [finalPriceOf(line.price), finalPriceOf(line.variant?.price)];
  return {
    ...line,
    price,
    finalPrice: price,
    variant: line.variant && { ...line.variant, price: unitPrice, finalPrice: unitPrice },
    gift_card: isWrapped(line),
    gift_message: giftMessageOf(line),
  };
}

function couponFields(bill: BillData, coupon?: DiscountData | null): Pick<CheckoutData, 'discountCodes'> & Partial<CheckoutData> {
  // A coupon that takes nothing off still counts if the bill carries its name. With nothing
  // selected the bill is empty, so no coupon is sent.
  if (!coupon || !(bill.discounts || bill.discount_code)) return { discountCodes: null };
  return {
    freeGiftProductId: coupon.product_id ?? null,
    discountCodes: { code: coupon.name, type: coupon.value_type, amount: `${coupon.value ?? ''}` },
    ...(coupon.international_order === true && { internationalDiscountApplied: true }),
    discountData: coupon,
  };
}

/**
 * A letter with any of the four fields missing or empty counts as no letter.
 */
function completeLetter(text: string | null | undefined): LoveLetter | null {
  const { to, body, from, phone } = parseJson<Partial<LoveLetter>>(text) ?? {};
  return to && body && from && phone ? { to, body, from, phone } : null;
}

/** The order as the checkout needs it. The bill is calculated here from the same lines, so that the two always match. */
export function buildCheckoutData(input: BillInput, facts: CheckoutFacts = {}): CheckoutData {
  const { referralGift, zennoPercentage = 0 } = input;
  const billData = calulateBill(input);
  const { discounts = 0, giftCardAmount = 0, usedPromoBalance = 0, usedWalletAmount = 0, membershipTotal, giftTotal = 0 } = billData;
  const chosen = selectedOf(input.lines);
  // The member price is applied here because the bill keeps the normal one. `chosen` stays
  // unchanged, so the difference between the two subtotals gives `zennoDiscount`.
  const ordered = chosen.map((line) => orderedLine(line, facts.isZennoMember ? (price) => memberPrice(amountOf(price), zennoPercentage) : amountOf));
  // Any `type` other than null or undefined counts here, even an empty one. `disableCod` uses a
  // different test, `isPersonalisedLine`.
  const engraved = chosen.filter(({ type }) => type !== undefined && type !== null);
  const takenOff = sum([discounts, giftCardAmount, usedPromoBalance, usedWalletAmount], toOneDecimal);
  const letter = completeLetter(facts.loveLetter);

  // `totalPrice` has no shipping in it: an ordered subtotal of 1000 with a membership of 200 and
  // 150 taken off gives 1050. The referral gift joins `cartItems` but not `totalItems`. A
  // membership priced 0 still counts as added, since only an undefined total means none.
  // `cartIdsToDelete` is set only if some lines stay unselected: with two of three chosen, it
  // holds the row ids of those two.
  return {
    totalPrice: toTwoDecimals(subtotalOf(ordered) + (membershipTotal ?? 0) + giftTotal - takenOff),
    totalItems: unitsOf(chosen),
    isBuyNow: !!facts.isBuyNow,
    isGift: false,
    giftMsg: '',
    cartItems: referralGift ? [...ordered, referralGift] : ordered,
    ...(facts.isZennoMember && { zennoDiscount: toTwoDecimals(subtotalOf(chosen) - subtotalOf(ordered)) }),
    isPer: engraved.length > 0,
    totalPerItems: unitsOf(engraved),
    membershipAdded: membershipTotal !== undefined,
    savingBlockData: { savings: savingsOf(billData) },
    billData,
    disableCod: chosen.some(isPersonalisedLine),
    referral_gift_added: !!referralGift,
    ...(!!facts.freeGiftCode && facts.freeGiftCode === billData.discount_code && { free_gift_code: facts.freeGiftCode }),
    excludedPromoSkus: input.promoExcluded ?? [],
    excludedShippingSkus: facts.excludedShippingSkus ?? [],
    shippingInfo: input.shippingInfo,
    afterSellOrder: chosen.some(({ afterSellItem }) => afterSellItem === true),
    isByob: !!facts.isByob,
    ...(facts.isByob && facts.byobDiscountData && { byobDiscountData: facts.byobDiscountData }),
    mtoOrder: chosen.some(({ isMto }) => isMto === true),
    ...couponFields(billData, input.discountData),
    ...(giftCardAmount > 0 && { appliedGiftCards: chargedCards(input).filter(({ amount }) => amount > 0) }),
    ...(usedPromoBalance > 0 && { usedPromoBalance }),
    ...(usedWalletAmount > 0 && { usedWalletAmount }),
    enabledGateways: facts.enabledGateways,
    bankConfig: facts.bankConfig ?? null,
    ...(letter && { love_letter_config: letter }),
    ...(chosen.length < input.lines.length && { cartIdsToDelete: chosen.flatMap(({ row_id }) => (row_id ? [row_id] : [])) }),
  };
}
