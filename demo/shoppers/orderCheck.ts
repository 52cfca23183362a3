import { stockOf, type Product } from '../catalogue';
import { isMember } from './accounts';
import { afterSellPrice } from './afterSell';
import { discountOf, refusalOf, type Coupon } from './coupons';
import { cardBalance } from './giftCards';
import { balance, rounded } from './ledger';
import { isMade, priced, subtotalOf, type PricedLine } from './lines';
import { MEMBERS_PERCENT, MEMBERSHIP_PRICE } from './membership';
import { coinPercentOf, EXCLUDED, SHIPPING, withReferralGift } from './offers';
import { findCoupon, wonGift } from './rewards';
import type { Account } from './types';

const COD_LIMIT = 15000;
const GIFT_WRAP = 50;
/** The offer's countdown, plus time to pay. */
const AFTER_SELL_MS = 30 * 60 * 1000;
/** For members the app sends lines at a lower price than it bills. */
const MEMBERS_SHARE = 1 - MEMBERS_PERCENT / 100;

/** An order's data from the app. All amounts in it must be checked. */
export type OrderData = Record<string, unknown>;

type Sent = Record<string, unknown>;
/** A line at the shop's price. `sent` is the same line as the app sent it. */
export type SoldLine = PricedLine & { sent: Sent };

const amountOf = (value: unknown) => Math.max(rounded(Number(value) || 0), 0);
const total = (amounts: number[]) => amounts.reduce((sum, amount) => sum + amount, 0);
const listOf = (value: unknown): Sent[] => (Array.isArray(value) ? value.filter((entry) => typeof entry === 'object' && entry) : []);
export const recordOf = (value: unknown): Sent => (typeof value === 'object' && value !== null ? (value as Sent) : {});

/** `promised` is the amount of gift cards that aren't in the order yet: the earlier checkout redeems them afterwards. */
type Means = { coins: number; cash: number; cards: { code: string; pin: string; amount: number }[]; promised: number };

/** The amounts from coins, wallet and gift cards. The cards are used in the sequence in which they were applied. */
function meansOf(data: OrderData): Means {
  let due = amountOf(data.giftCardAmount);
  const cards: Means['cards'] = [];
  for (const { code, pin, amount } of listOf(data.giftCardDetails)) {
    const part = Math.min(amountOf(amount), due);
    if (!part || cards.some((card) => card.code === String(code))) continue;
    cards.push({ code: String(code), pin: String(pin), amount: part });
    due = rounded(due - part);
  }
  const isPromised = !data.giftCardDetails && listOf(data.transactions).some(({ gateway }) => gateway === 'qwikcilver');
  return { coins: amountOf(data.usedPromoBalance), cash: amountOf(data.usedWalletAmount), cards, promised: isPromised ? due : 0 };
}

function missingMeans(account: Account, means: Means, lines: PricedLine[], hasMembersPrices: boolean): string {
  const isExcluded = lines.some(({ variant, price }) => price > 0 && EXCLUDED.fromCoins.includes(variant.id));
  if (isExcluded && (means.coins || means.cash)) return 'RUVO Coins and RUVO Cash can’t pay for this order';
  const share = total(lines.map(({ product, price, quantity }) => (coinPercentOf(product) * price * quantity) / 100));
  const mostCoins = share / (hasMembersPrices ? MEMBERS_SHARE : 1) + 1;
  if (means.coins > Math.min(balance(account.coins), mostCoins)) return 'You don’t have that many RUVO Coins to use';
  if (means.cash > balance(account.cash)) return 'Your wallet doesn’t hold enough RUVO Cash';
  return means.cards.some(({ code, pin, amount }) => (cardBalance(code, pin) ?? 0) < amount) ? 'A gift card doesn’t hold enough any more' : '';
}

export const isFromStock = ({ product, sent }: SoldLine) => !isMade(product.jewelleryType, sent.mtoConfig);

/** The first piece of which all lines together need more than is in stock. */
const missingPiece = (lines: PricedLine[]) =>
  lines.find(({ variant }) => total(lines.filter((line) => line.variant === variant).map(({ quantity }) => quantity)) > stockOf(variant.id));

/** The lines at the prices to which this shopper is entitled. */
function linesOf(account: Account, data: OrderData, prize: Product | undefined, now: number): SoldLine[] {
  const known = priced(data.line_items) ?? [];
  const sent = listOf(data.line_items);
  const isAfterSell = data.afterSellOrder === true && now - (account.lists.orderedAt ?? 0) < AFTER_SELL_MS;
  return (data.referral_gift_added === true ? withReferralGift(known, account) : known).map((line, at) => {
    const isPrize = line.product === prize && known.length === 1 && line.quantity === 1;
    const offered = (isAfterSell && afterSellPrice(line.product)) || Infinity;
    return { ...line, price: isPrize ? 0 : Math.min(line.price, offered), sent: sent[at] };
  });
}

function couponRefusal(coupon: Coupon, lines: PricedLine[], account: Account, isAbroad: boolean): string {
  if (coupon.abroad && !isAbroad) return `${coupon.name} is only for orders sent outside India`;
  // Without this every order of a guest would count as her first.
  return refusalOf(coupon, lines, account.isGuest ? undefined : account);
}

/** A percentage coupon for the whole cart also applies to the membership. */
const discountWith = (coupon: Coupon, lines: PricedLine[], membership: number) =>
  discountOf(coupon, coupon.only || coupon.parts ? lines : [...lines, { ...lines[0], price: membership, quantity: 1 }]);

/** A free piece's wrap is paid for unless the same piece is also bought wrapped. */
function wrappedUnits(lines: SoldLine[]): number {
  const wrapped = lines.filter(({ sent }) => sent.gift_card === true);
  const isPaid = (line: SoldLine) => line.price > 0 || !wrapped.some((other) => other.price > 0 && other.product === line.product);
  return total(wrapped.filter(isPaid).map(({ quantity }) => quantity));
}

function codRefusal(lines: SoldLine[], due: number, coupon: Coupon | undefined, isAbroad: boolean): string {
  if (isAbroad) return 'Cash on delivery is only for India';
  if (lines.some((line) => !isFromStock(line) || line.product.jewelleryType === 'personalised'))
    return 'One or more items in your cart are not eligible for COD';
  if (coupon?.prepaidOnly) return `${coupon.name} is only for orders paid online`;
  return due > COD_LIMIT ? 'COD not available for orders above 15k' : '';
}

/**
 * Checks and calculates an order. Returns the reason if it can't be placed. `paid` is the amount that a gateway has
 * received, in rupees; 0 with cash on delivery.
 */
export function checkOrder(account: Account, data: OrderData, paid: number, now = Date.now()) {
  const prize = wonGift(account, data.reward_usage_id);
  const bought = linesOf(account, data, prize?.product, now);
  if (!bought.length) return 'Your cart is empty or holds a piece that is no longer sold';
  const isPrize = !!prize && bought[0].price === 0;

  const { country } = recordOf(data.shipping_address);
  const isAbroad = !!country && country !== 'India';
  if (isAbroad && (isPrize || bought.some(({ variant }) => EXCLUDED.fromAbroad.includes(variant.id))))
    return 'A piece of this order can’t be sent outside India';

  const addsMembership = data.isMembershipAdded === true;
  if (addsMembership && account.isGuest) return 'Please sign in to become a member';
  if (addsMembership && isMember(account)) return 'You are a member already';
  const membership = addsMembership ? MEMBERSHIP_PRICE : 0;

  const code = listOf(data.discount_codes)[0]?.code;
  const coupon = findCoupon(code, account);
  const unfit = coupon ? couponRefusal(coupon, bought, account, isAbroad) : code && 'This coupon doesn’t exist';
  if (unfit) return String(unfit);
  const discount = coupon ? discountWith(coupon, bought, membership) : 0;

  const free = coupon?.gift && { product: coupon.gift, variant: coupon.gift.variants[0], quantity: 1, price: 0, sent: {} };
  const lines: SoldLine[] = free ? [...bought, free] : bought;
  const missing = missingPiece(lines.filter(isFromStock));
  if (missing) return `${missing.product.title} is out of stock`;

  const goods = subtotalOf(bought) + membership - discount;
  const inland = !isPrize && goods < SHIPPING.min_amount ? SHIPPING.shipping_charges : 0;
  const beforeShipping = goods + GIFT_WRAP * wrappedUnits(bought);
  const owed = beforeShipping + (isAbroad ? SHIPPING.international_shipping_charges : inland);

  const means = meansOf(data);
  const due = amountOf(data.checkoutFinalAmount);
  const covered = due + means.coins + means.cash + means.promised + total(means.cards.map(({ amount }) => amount));
  if (covered + 1 < owed) return 'Prices have changed. Please check your cart and try again.';
  if (paid && paid < Math.floor(due)) return 'The payment doesn’t cover the order';
  const refusal =
    (!paid && due >= 1 && codRefusal(lines, due, coupon, isAbroad)) || missingMeans(account, means, bought, addsMembership || isMember(account));
  const usedGrant = isPrize ? prize.grant : coupon?.grant;
  return refusal || { lines, beforeShipping, coupon, discount, means, due, addsMembership, usedGrant };
}
