import type { HomeStatics } from '@/config/homeStatics';
import type { CartItem, Id } from '@/records';
import type { AppliedGiftCard, BillData, DiscountData, ShippingInfo } from '@/records/purchase';
import { getFloatPercentageOfNew } from '@/utils/format';
import { calculateDisount, calculateMaxPromoApplicabe, hasExcludedLine, type LineDiscount } from './discount';
import { calculateMaxRedeemable, type GiftCardConfig } from './giftCardRules';
import { amountOf, isWrapped, lineTotalOf, selectedOf, skuOf, sum, toOneDecimal, unitsOf } from './lineValues';

export const GIFT_WRAP_PRICE = 50;
const USUAL_COIN_PERCENT = 20;

export type CoinPercentage = { sku: string; percentage: number | string };

/** All that a bill depends on. What is left out plays no part. */
export type BillInput = {
  /** The selected ones are billed, each with the gift wrap that it carries. */
  lines: CartItem[];
  shippingInfo: ShippingInfo;
  /** A prize pays no shipping. */
  isLoyalty?: boolean | null;
  /** Free, but for its gift wrap. */
  referralGift?: CartItem | null;
  /** Given while the membership is in the order. */
  membershipPrice?: number | null;
  /** The members' discount and cashback as fractions. */
  zennoPercentage?: number;
  zennoCashbackPercentage?: number;
  discountData?: DiscountData | null;
  giftCards?: AppliedGiftCard[];
  giftCardConfig?: GiftCardConfig;
  /** Every card pays its amount, whatever the pieces, and goes with any coupon. */
  takesAnyCard?: boolean;
  /** Variant ids. */
  promoExcluded?: Id[];
  coinPercentages?: CoinPercentage[] | null;
  /** One percentage of the whole bill, in the place of those of the pieces. */
  billCoinPercent?: number;
  /** Given once the percentages, the exclusions and the fresh profile are all known. */
  coinBalance?: number | string | null;
  /** Given while the wallet is switched on. */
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

/** The referral gift's wrap is paid for unless the same product is also bought wrapped. */
function wrappedUnitsOf(lines: CartItem[], referralGift?: CartItem | null): number {
  const isGiftWrapped = !!referralGift && isWrapped(referralGift) && !lines.some((line) => line.id === referralGift.id && isWrapped(line));
  return unitsOf(lines.filter(isWrapped)) + (isGiftWrapped ? 1 : 0);
}

/** What is to be paid, by whatever means, without the shipping. */
function reckonGoods({ lines: all, discountData, membershipPrice, referralGift }: BillInput) {
  const lines = selectedOf(all);
  const normalPrice = sum(lines, (line) => Math.trunc(lineTotalOf(line)));
  const membershipTotal = amountOf(membershipPrice);
  const giftTotal = GIFT_WRAP_PRICE * wrappedUnitsOf(lines, referralGift);
  const discount = discountData ? calculateDisount(discountData, lines, normalPrice + membershipTotal) : null;
  const afterCoupon = normalPrice + membershipTotal - (discount?.discountAmount ?? 0);
  return { lines, normalPrice, membershipTotal, giftTotal, discount, split: discount?.itemWiseDiscounts ?? [], afterCoupon, due: afterCoupon + giftTotal };
}

type Goods = ReturnType<typeof reckonGoods>;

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

/** The cards with what each pays: no more than was asked of it, than its pieces are worth and than is left to pay. */
export const chargedCards = (input: BillInput): AppliedGiftCard[] => chargeCards(input, reckonGoods(input));

function coinsOfLines(lines: CartItem[], split: LineDiscount[], percentages: BillInput['coinPercentages']) {
  return lines.map((line, at) => {
    const percent = amountOf(percentages?.find(({ sku }) => sku === skuOf(line))?.percentage) || USUAL_COIN_PERCENT;
    return [skuOf(line), getFloatPercentageOfNew(percent, lineTotalOf(line) - (split[at]?.discountAmount ?? 0))] as const;
  });
}

/** The most coins that may pay, and where the pieces decide that, the share of each SKU. */
function coinLimitOf({ promoExcluded = [], coinPercentages, billCoinPercent }: BillInput, lines: CartItem[], split: LineDiscount[], due: number) {
  if (billCoinPercent !== undefined) {
    return { mostCoins: calculateMaxPromoApplicabe(promoExcluded, billCoinPercent, lines, getFloatPercentageOfNew(billCoinPercent, due)) };
  }
  const coins = hasExcludedLine(promoExcluded, lines) ? [] : coinsOfLines(lines, split, coinPercentages);
  return { mostCoins: sum(coins, ([, most]) => most), bySku: Object.fromEntries(coins.filter(([sku]) => sku)) };
}

/** Never more than is there or than is left to pay. */
const taken = (balance: unknown, most: number) => toOneDecimal(Math.max(0, Math.min(amountOf(balance), most)));

/**
 * The bill. Members are billed the plain price, although their lines show a lower one: the backend relies on the amount.
 * Gift cards, coins and wallet cash pay in this order, and none of them pays the shipping.
 */
export function calulateBill(input: BillInput): BillData {
  const { shippingInfo, discountData, zennoPercentage = 0, zennoCashbackPercentage = 0 } = input;
  const goods = reckonGoods(input);
  const { lines, normalPrice, membershipTotal, giftTotal, discount, split, afterCoupon, due } = goods;
  if (!lines.length) return EMPTY_BILL;

  const mrp = sum(lines, ({ variant, quantity }) => Math.trunc(amountOf(variant?.compare_at_price ?? variant?.price) * quantity));
  const shipping = !input.isLoyalty && afterCoupon < shippingInfo.min_amount ? shippingInfo.shipping_charges : 0;

  const giftCardAmount = sum(chargeCards(input, goods), ({ amount }) => amount);
  const takesPromo = !hasExcludedLine(input.promoExcluded ?? [], lines);
  const { mostCoins, bySku } = coinLimitOf(input, lines, split, due);
  const usesCoins = mostCoins > 0 && isGiven(input.coinBalance);
  const usedPromoBalance = usesCoins ? taken(input.coinBalance, Math.min(mostCoins, due - giftCardAmount)) : 0;
  const usesWallet = takesPromo && isGiven(input.walletBalance);
  const usedWalletAmount = usesWallet ? taken(input.walletBalance, due - giftCardAmount - usedPromoBalance) : 0;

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
