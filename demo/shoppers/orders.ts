import { returnStock, stockOf, takeStock } from '../catalogue';
import { REFERRAL_AMOUNT, validOrders } from './accounts';
import { discountOf, refusalOf } from './coupons';
import { cardBalance, payByCard, refundCard } from './giftCards';
import { sendLetter } from './letters';
import { isMade, priced, subtotalOf, type PricedLine } from './lines';
import { withReferralGift } from './offers';
import { daysTo } from './places';
import { balance, credit, rounded, spend } from './purse';
import { findCoupon, grantJackpots } from './rewards';
import type { Account, Order, OrderLine, Personalisation } from './types';

const HOUR = 60 * 60 * 1000;
const DAY = 24 * HOUR;
const COD_LIMIT = 15000;
const COINS_SHARE = 0.2;
const CASHBACK_SHARE = 0.05;

/** The app's own account of an order. What it says about money is checked, never believed. */
export type OrderData = Record<string, unknown>;

let lastNumber = 104210;
let lastItem = 900100;

const amountOf = (value: unknown) => Math.max(rounded(Number(value) || 0), 0);
export const dayText = (at: number) =>
  new Date(at).toLocaleDateString('en-IN', { day: 'numeric', month: 'long', timeZone: 'Asia/Kolkata' });
const listOf = (value: unknown): Record<string, unknown>[] =>
  Array.isArray(value) ? value.filter((entry) => typeof entry === 'object' && entry) : [];
const recordOf = (value: unknown): Record<string, unknown> =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {};

type Means = { coins: number; cash: number; cards: { code: string; pin: string; amount: number }[] };

/** What the order takes from coins, wallet and gift cards, the cards in the order in which they were applied. */
function meansOf(data: OrderData): Means {
  let due = amountOf(data.giftCardAmount);
  const cards: Means['cards'] = [];
  for (const { code, pin, amount } of listOf(data.giftCardDetails)) {
    const part = Math.min(amountOf(amount), due);
    if (!part || cards.some((card) => card.code === code)) continue;
    cards.push({ code: String(code), pin: String(pin), amount: part });
    due = rounded(due - part);
  }
  return { coins: amountOf(data.usedPromoBalance), cash: amountOf(data.usedWalletAmount), cards };
}

function missingMeans(account: Account, means: Means, subtotal: number): string {
  if (means.coins > Math.min(balance(account.coins), subtotal * COINS_SHARE + 1)) return 'You don’t have that many RUVO Coins to use';
  if (means.cash > balance(account.cash)) return 'Your wallet doesn’t hold enough RUVO Cash';
  if (means.cards.some(({ code, pin, amount }) => (cardBalance(code, pin) ?? 0) < amount))
    return 'A gift card doesn’t hold enough any more';
  return '';
}

/** The first piece of which the shelf holds fewer than all lines together ask for. */
const missingPiece = (lines: PricedLine[]) =>
  lines.find(({ variant }) => {
    const wanted = lines.filter((line) => line.variant === variant).reduce((sum, { quantity }) => sum + quantity, 0);
    return wanted > stockOf(variant.id);
  });

function orderLine({ product, variant, quantity, price }: PricedLine, sent: Record<string, unknown>, cashback: number): OrderLine {
  const id = ++lastItem;
  const { properties, color, mtoConfig } = sent as Personalisation;
  return {
    order_item_id: id,
    id: product.id,
    variant_id: variant.id,
    sku: variant.sku,
    title: product.title,
    src: String(sent.src ?? ''),
    jewellery_type: product.jewelleryType,
    quantity,
    price,
    compare_at_price: variant.compare_at_price,
    item_status: 'received',
    item_cashback: cashback,
    sequence_number: Array.from({ length: quantity }, (_, unit) => `${id}-${unit + 1}`),
    fulfillment_id: null,
    delivered_on: null,
    estimated_delivery: null,
    properties,
    color,
    mtoConfig,
  };
}

const nextOrder = () => {
  lastNumber += 1;
  return { id: lastNumber, name: `#ZX${lastNumber}` };
};

/**
 * What the app's account of an order comes to, or why it can't be placed. `paid` is what a gateway takes, in
 * rupees; 0 for payment at the door.
 */
export function reckon(account: Account, data: OrderData, paid: number) {
  const asked = priced(data.line_items) ?? [];
  const lines = data.referral_gift_added === true ? withReferralGift(asked, account) : asked;
  if (!lines.length) return 'Your cart is empty or holds a piece that is no longer sold';
  const sent = listOf(data.line_items);
  const fromShelf = lines.filter((line, index) => !isMade(line.product.jewelleryType, sent[index].mtoConfig));
  const missing = missingPiece(fromShelf);
  if (missing) return `${missing.product.title} is out of stock`;

  const subtotal = subtotalOf(lines);
  const coupon = findCoupon(listOf(data.discount_codes)[0]?.code, account);
  const discount = coupon && !refusalOf(coupon, lines, account) ? discountOf(coupon, lines) : 0;
  const means = meansOf(data);
  const due = amountOf(data.checkoutFinalAmount);
  const covered = due + discount + means.coins + means.cash + means.cards.reduce((sum, { amount }) => sum + amount, 0);
  if (covered + 1 < subtotal) return 'Prices have changed. Please check your cart and try again.';
  if (paid && paid < Math.floor(due)) return 'The payment doesn’t cover the order';
  if (!paid && due > COD_LIMIT) return 'COD not available for orders above 15k';
  if (!paid && due >= 1 && coupon?.prepaidOnly) return `${coupon.name} is only for orders paid online`;
  const shortage = missingMeans(account, means, subtotal);
  return shortage || { lines, sent, fromShelf, subtotal, coupon, discount, means, due };
}

/** Makes the order: stock, coins, wallet cash and gift cards are taken all together, or it tells why not. */
export function placeOrder(account: Account, data: OrderData, paid: number, now = Date.now()): Order | string {
  const reckoning = reckon(account, data, paid);
  if (typeof reckoning === 'string') return reckoning;
  const { lines, sent, fromShelf, subtotal, coupon, discount, means, due } = reckoning;

  const { id, name } = nextOrder();
  const reason = { id: `order ${id}`, title: 'Paid for an order', order: name.slice(1) };
  fromShelf.forEach((line) => takeStock(line.variant.id, line.quantity));
  spend(account.coins, means.coins, reason, now);
  spend(account.cash, means.cash, reason, now);
  means.cards.forEach((card) => payByCard(card.code, card.pin, card.amount));
  if (coupon?.grant) coupon.grant.claimed = true;

  const shipping = recordOf(data.shipping_address);
  const arrival = dayText(now + ((daysTo(shipping.zipcode) ?? 3) + 1) * DAY);
  const order: Order = {
    id,
    name,
    created_at: now,
    order_status: 'received',
    payment_status: paid || due < 1 ? 'paid' : 'pending',
    tags: [
      ...(means.coins ? [`promo_wallet_used_amount_${means.coins}`] : []),
      ...(data.isPersonalised === true ? ['personalised_app_order'] : []),
      ...(data.isByobOrder === true ? ['BYOB_Order'] : []),
    ],
    lines: lines.map((line, index) => ({
      ...orderLine(line, sent[index], Math.round(line.price * line.quantity * CASHBACK_SHARE)),
      estimated_delivery: arrival,
    })),
    total_amount: due,
    cashback_amount: Math.round(subtotal * CASHBACK_SHARE),
    shipping_address: shipping,
    billing_address: recordOf(data.billing_address ?? data.shipping_address),
    discount_codes: coupon && discount ? [{ code: coupon.name, amount: discount }] : [],
    order_data: data,
    used: { coins: means.coins, cash: means.cash, cards: means.cards.map(({ code, amount }) => ({ code, amount })) },
  };
  account.orders.unshift(order);
  thankInviter(account, now);
  grantJackpots(account, now);
  sendLetter(recordOf(data.love_letter_config));
  return order;
}

/** Whoever invited this shopper is thanked for the first order. */
function thankInviter(account: Account, now: number) {
  if (!account.invitedBy || validOrders(account).length !== 1) return;
  credit(
    account.invitedBy.cash,
    REFERRAL_AMOUNT,
    { id: `invited ${account.id}`, title: 'Referral reward', subtitle: 'Your friend has ordered' },
    now,
  );
}

export const findOrder = (account: Account, id: unknown) => account.orders.find((order) => order.id === Number(id));
/** By name, with or without its "#". */
export const findOrderByName = (account: Account, name: unknown) =>
  account.orders.find((order) => order.name === `#${String(name).replace(/^#/, '')}`);

/** Cancels an order that hasn't left the shop: pieces, coins, cash and gift cards go back. Tells why not, "" when it did. */
export function cancelOrder(account: Account, id: unknown, now = Date.now()): string {
  const order = findOrder(account, id);
  if (!order) return 'We couldn’t find this order';
  if (order.order_status !== 'received') return 'This order can no longer be cancelled';
  if (order.tags.includes('personalised_app_order') && now - order.created_at > HOUR)
    return 'Personalised pieces can be cancelled within an hour of ordering';
  order.order_status = 'cancelled';
  order.lines.forEach((line) => {
    line.item_status = 'cancelled';
    if (!isMade(line.jewellery_type, line.mtoConfig)) returnStock(line.variant_id, line.quantity);
  });
  const reason = { id: `refund ${order.id}`, title: order.name.slice(1) };
  credit(account.coins, order.used.coins, { ...reason, expiresAt: now + 90 * DAY }, now);
  credit(account.cash, order.used.cash, reason, now);
  order.used.cards.forEach(({ code, amount }) => refundCard(code, amount));
  return '';
}
