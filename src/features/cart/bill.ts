import type { HomeStatics } from '@/config/homeStatics';
import type { CartItem, Id } from '@/records';
import type { AppliedGiftCard, BillData, DiscountData, ShippingInfo } from '@/records/purchase';
import { getFloatPercentageOfNew } from '@/utils/format';
import { calculateDisount, calculateMaxPromoApplicabe, hasExcludedLine, type LineDiscount } from './discount';
import { calculateMaxRedeemable, type GiftCardConfig } from './giftCardRules';
import { amountOf, GIFT_WRAP_PRICE, isWrapped, lineTotalOf, selectedOf, skuOf, sum, toOneDecimal, unitsOf } from './lineValues';

/** Also holds for pieces whose own percentage is 0. */
const USUAL_COIN_PERCENT = 20;

export type CoinPercentage = { sku: string; percentage: number | string };

/** Everything that the bill depends on. */
export type BillInput = {
  /** Only the selected lines are billed, each with its gift wrap. */
  lines: CartItem[];
  shippingInfo: ShippingInfo;
  /** The order is a prize from the rewards, which is shipped for free. */
  isLoyalty?: boolean | null;
  /** Costs nothing except its gift wrap. */
  referralGift?: CartItem | null;
  /** Set if the order includes the membership. */
  membershipPrice?: number | null;
  /** The members' discount and cashback as fractions. */
  zennoPercentage?: number;
  zennoCashbackPercentage?: number;
  discountData?: DiscountData | null;
  giftCards?: AppliedGiftCard[];
  giftCardConfig?: GiftCardConfig;
  /** Gift cards can pay for all pieces and be combined with any coupon. */
  takesAnyCard?: boolean;
  /** Variant ids. If the cart has one of these variants, neither coins nor wallet cash can be used. */
  promoExcluded?: Id[];
  coinPercentages?: CoinPercentage[] | null;
  /** How much of the whole bill coins can pay, in percent. Replaces `coinPercentages`, which are for single pieces. */
  billCoinPercent?: number;
  /** Missing until the percentages, the excluded variants and the current profile have loaded. */
  coinBalance?: number | string | null;
  /** Missing unless the shopper pays with the wallet. */
  walletBalance?: number | string | null;
};

export const EMPTY_BILL: BillData = {
  items: 0,
  mrp: 0,
  discountMrp: 0,
  zennoClubDiscount: 0,
  shipping: 0,
  totalAmount: 0,
  normalPrice: 0,
  zennoPrice: 0,
  cashbackPrice: 0,
};

const USUAL_SHIPPING: ShippingInfo = { min_amount: 450, shipping_charges: 99, international_shipping_charges: 400 };

const whole = (value: unknown) => Math.trunc(amountOf(value));
const isGiven = (value: unknown) => value !== null && value !== undefined;

export function shippingInfoOf(charges: HomeStatics['shippingCharges']): ShippingInfo {
  if (!charges) return USUAL_SHIPPING;
  return {
    min_amount: whole(charges.min_amount),
    shipping_charges: whole(charges.shipping_charges),
    international_shipping_charges: whole(charges.international_shipping_charges),
  };
}

/** The referral gift's wrap counts unless the same product is also bought with a wrap. */
function wrappedUnitsOf(lines: CartItem[], referralGift?: CartItem | null): number {
  const isGiftWrapped = !!referralGift && isWrapped(referralGift) && !lines.some((line) => line.id === referralGift.id && isWrapped(line));
  return unitsOf(lines.filter(isWrapped)) + (isGiftWrapped ? 1 : 0);
}

/** What the pieces, the membership and the gift wraps cost after the coupon, without the shipping. */
function calculateGoods({ lines: all, discountData, membershipPrice, referralGift }: BillInput) {
  const lines = selectedOf(all);
  const normalPrice = sum(lines, (line) => Math.trunc(lineTotalOf(line)));
  const membershipTotal = amountOf(membershipPrice);
  const giftTotal = GIFT_WRAP_PRICE * wrappedUnitsOf(lines, referralGift);
  const discount = discountData ? calculateDisount(discountData, lines, normalPrice + membershipTotal) : null;
  const afterCoupon = normalPrice + membershipTotal - (discount?.discountAmount ?? 0);
  return {
    lines,
    normalPrice,
    membershipTotal,
    giftTotal,
    discount,
    split: discount?.itemWiseDiscounts ?? [],
    afterCoupon,
    due: afterCoupon + giftTotal,
  };
}

type Goods = ReturnType<typeof calculateGoods>;

function chargeCards({ giftCards = [], giftCardConfig, takesAnyCard }: BillInput, { lines, split, due }: Goods): AppliedGiftCard[] {
  const reduced = lines.map((line, at) => ({ ...line, discountReducedPrice: split[at]?.finalPrice }));
  let left = Math.trunc(due);
  return giftCards.map((card) => {
    const most = takesAnyCard ? left : calculateMaxRedeemable(card.code, reduced, left, giftCardConfig);
    const amount = Math.min(whole(card.amount), most);
    left -= amount;
    return { ...card, amount };
  });
}

/** The gift cards with the amount that each pays: at most what the shopper entered, what its pieces cost, and what is left to pay. */
export const chargedCards = (input: BillInput): AppliedGiftCard[] => chargeCards(input, calculateGoods(input));

function coinsOfLines(lines: CartItem[], split: LineDiscount[], percentages: BillInput['coinPercentages']) {
  return lines.map((line, at) => {
    const percent = amountOf(percentages?.find(({ sku }) => sku === skuOf(line))?.percentage) || USUAL_COIN_PERCENT;
    return [skuOf(line), getFloatPercentageOfNew(percent, lineTotalOf(line) - (split[at]?.discountAmount ?? 0))] as const;
  });
}

/** The most coins that can be used. Without a percentage for the whole bill, `bySku` has the coins for each SKU. */
function coinLimitOf({ promoExcluded = [], coinPercentages, billCoinPercent }: BillInput, lines: CartItem[], split: LineDiscount[], due: number) {
  if (billCoinPercent !== undefined) {
    return { mostCoins: calculateMaxPromoApplicabe(promoExcluded, billCoinPercent, lines, getFloatPercentageOfNew(billCoinPercent, due)) };
  }
  const coins = hasExcludedLine(promoExcluded, lines) ? [] : coinsOfLines(lines, split, coinPercentages);
  return { mostCoins: sum(coins, ([, most]) => most), bySku: Object.fromEntries(coins.filter(([sku]) => sku)) };
}

/** How much of a balance is used, if at most `most` can be. */
const usedOf = (balance: unknown, most: number) => toOneDecimal(Math.max(0, Math.min(amountOf(balance), most)));

/**
 * Calculates the bill. Members are billed the normal price, although their lines show a lower one, as the backend relies on
 * that amount. Gift cards, coins and wallet cash are used in this order, and none of them can pay for the shipping.
 */
export function calulateBill(input: BillInput): BillData {
  const { shippingInfo, discountData, zennoPercentage = 0, zennoCashbackPercentage = 0 } = input;
  const goods = calculateGoods(input);
  const { lines, normalPrice, membershipTotal, giftTotal, discount, split, afterCoupon, due } = goods;
  if (!lines.length) return EMPTY_BILL;

  const mrp = sum(lines, ({ variant, quantity }) => Math.trunc(amountOf(variant?.compare_at_price ?? variant?.price) * quantity));
  const shipping = !input.isLoyalty && afterCoupon < shippingInfo.min_amount ? shippingInfo.shipping_charges : 0;

  const giftCardAmount = sum(chargeCards(input, goods), ({ amount }) => amount);
  const takesPromo = !hasExcludedLine(input.promoExcluded ?? [], lines);
  const { mostCoins, bySku } = coinLimitOf(input, lines, split, due);
  const usesCoins = mostCoins > 0 && isGiven(input.coinBalance);
  const usedPromoBalance = usesCoins ? usedOf(input.coinBalance, Math.min(mostCoins, due - giftCardAmount)) : 0;
  const usesWallet = takesPromo && isGiven(input.walletBalance);
  const usedWalletAmount = usesWallet ? usedOf(input.walletBalance, due - giftCardAmount - usedPromoBalance) : 0;

  return {
    items: unitsOf(lines),
    mrp,
    discountMrp: normalPrice - mrp,
    zennoClubDiscount: 0,
    cashbackAmount: Math.trunc(zennoCashbackPercentage * due),
    shipping,
    normalPrice,
    zennoPrice: normalPrice,
    cashbackPrice: sum(lines, (line) => lineTotalOf(line) * (1 - zennoPercentage) * zennoCashbackPercentage),
    totalAmount: toOneDecimal(Math.max(0, due - giftCardAmount - usedPromoBalance - usedWalletAmount) + shipping),
    ...(isGiven(input.membershipPrice) && { membershipTotal }),
    giftTotal,
    initialTotalAmount: normalPrice + membershipTotal + giftTotal,
    ...(discount && { complexDiscountLogic: discount.customLogic, discounts: discount.discountAmount, discount_code: discountData?.name }),
    totalWithoutTransactions: due + shipping,
    ...(giftCardAmount > 0 && { giftCardAmount }),
    ...(bySku && { promo_used_per_sku: bySku }),
    ...(usesCoins && { usedPromoBalance }),
    ...(usesWallet && { usedWalletAmount }),
  };
}
