import { randomUUID } from 'node:crypto';

import { returnStock, takeStock } from '../catalogue';
import { arrivalDays, MADE_TO_ORDER_DAYS } from '../catalogue/delivery';
import { allAccounts, isMember, REFERRAL_AMOUNT, validOrders } from './accounts';
import { payByCard, refundCard } from './giftCards';
import { credit, rounded, spend } from './ledger';
import { sendLetter } from './letters';
import { isMade, metalExtra } from './lines';
import { aboveMembersPrices, becomeMember, COINS_PERCENT } from './membership';
import { isFromStock, checkOrder, recordOf, type OrderData, type SoldLine } from './orderCheck';
import { daysTo } from './places';
import { grantForOrders } from './rewards';
import type { Account, Order, OrderLine, Personalisation } from './types';

export { checkOrder, type OrderData };

const HOUR = 60 * 60 * 1000;
const DAY = 24 * HOUR;
const ABROAD_DAYS = 7;
const CASHBACK_SHARE = COINS_PERCENT / 100;

let lastNumber = 104210;
let lastItem = 900100;

export const dayText = (at: number) => new Date(at).toLocaleDateString('en-IN', { day: 'numeric', month: 'long', timeZone: 'Asia/Kolkata' });

function orderLine({ product, variant, quantity, price, sent }: SoldLine): OrderLine {
  const id = ++lastItem;
  const { properties, color, mtoConfig, image_url } = sent as Personalisation;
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
    compare_at_price: variant.compare_at_price + metalExtra(product, mtoConfig).additional_compare_at_price,
    item_status: 'received',
    item_cashback: 0,
    sequence_number: Array.from({ length: quantity }, (_, unit) => `${id}-${unit + 1}`),
    fulfillment_id: null,
    delivered_on: null,
    estimated_delivery: null,
    properties,
    color,
    mtoConfig,
    image_url,
  };
}

const worthOf = ({ price, quantity }: Pick<OrderLine, 'price' | 'quantity'>) => price * quantity;
const total = (lines: OrderLine[]) => lines.reduce((sum, line) => sum + worthOf(line), 0);

/** Shares an order's coins among its lines, by their price. The shares add up exactly. */
function withCoins(lines: OrderLine[], coins: number): OrderLine[] {
  let left = coins;
  return lines.map((line, at) => {
    const item_cashback = Math.round((left * worthOf(line)) / total(lines.slice(at))) || 0;
    left -= item_cashback;
    return { ...line, item_cashback };
  });
}

/** Splits `count` pieces off a line, so that they can be claimed alone. Returns the new line, or the same one if `count` is all of it. */
export function splitLine(order: Order, line: OrderLine, count: number): OrderLine {
  if (!Number.isInteger(count) || count < 1 || count >= line.quantity) return line;
  const item_cashback = Math.round((line.item_cashback * count) / line.quantity);
  const split = { ...line, order_item_id: ++lastItem, quantity: count, item_cashback, sequence_number: line.sequence_number.splice(-count) };
  line.quantity -= count;
  line.item_cashback -= item_cashback;
  order.lines.splice(order.lines.indexOf(line), 0, split);
  return split;
}

/** Charges a gift card for an order that still waits for its payment, and never more than is missing. */
export function redeemForOrder(name: unknown, code: unknown, pin: unknown, amount: number, now = Date.now()): boolean {
  const account = allAccounts().find((one) => findOrderByName(one, name));
  const order = account && findOrderByName(account, name);
  if (!order?.cardsOwe || order.order_status === 'cancelled' || amount > order.cardsOwe || !payByCard(code, pin, amount)) return false;
  order.used.cards.push({ code: String(code), amount });
  order.cardsOwe = rounded(order.cardsOwe - amount);
  if (!order.cardsOwe) grantBenefits(account!, order, now);
  return true;
}

const nextOrder = () => {
  lastNumber += 1;
  return { id: lastNumber, name: `#ZX${lastNumber}` };
};

/** Places an order and takes the stock, coins, cash and gift card money for it. If that isn't possible, it takes nothing and returns the reason. */
export function placeOrder(account: Account, data: OrderData, paid: number, now = Date.now()): Order | string {
  const result = checkOrder(account, data, paid, now);
  if (typeof result === 'string') return result;
  const { lines, beforeShipping, coupon, discount, means, due, addsMembership, usedGrant } = result;

  const { id, name } = nextOrder();
  const reason = { id: `order ${id}`, title: 'Paid for an order', order: name.slice(1) };
  lines.filter(isFromStock).forEach((line) => takeStock(line.variant.id, line.quantity));
  spend(account.coins, means.coins, reason, now);
  spend(account.cash, means.cash, reason, now);
  means.cards.forEach((card) => payByCard(card.code, card.pin, card.amount));
  if (usedGrant) usedGrant.claimed = true;

  const shipping = recordOf(data.shipping_address);
  const daysUntil = (line: SoldLine) =>
    isFromStock(line) ? arrivalDays(line.product, daysTo(shipping.zipcode) ?? ABROAD_DAYS, now) : MADE_TO_ORDER_DAYS;
  const dayIn = (days: number) => dayText(now + days * DAY);
  // The same amount as in the app's cart.
  const coins = Math.trunc(beforeShipping * CASHBACK_SHARE);
  const order: Order = {
    id,
    name,
    secret: randomUUID(),
    created_at: now,
    order_status: 'received',
    payment_status: paid || due < 1 ? 'paid' : 'pending',
    cardsOwe: means.promised,
    tags: [
      ...(means.coins ? [`promo_wallet_used_amount_${means.coins}`] : []),
      ...(data.isPersonalised === true ? ['personalised_app_order'] : []),
      ...(addsMembership ? ['Membership_Added'] : []),
      ...(data.isByobOrder === true ? ['BYOB_Order'] : []),
      ...(lines.some(({ product }) => product.jewelleryType === 'gold') ? ['Gold_Gold'] : []),
    ],
    lines: withCoins(
      lines.map((line) => ({ ...orderLine(line), estimated_delivery: dayIn(daysUntil(line)) })),
      coins,
    ),
    estimated_delivery: dayIn(Math.max(...lines.map(daysUntil))),
    total_amount: due,
    cashback_amount: coins,
    memberRefund: addsMembership || isMember(account) ? aboveMembersPrices(lines) : 0,
    shipping_address: shipping,
    billing_address: recordOf(data.billing_address ?? data.shipping_address),
    discount_codes: coupon && discount ? [{ code: coupon.name, amount: discount }] : [],
    order_data: data,
    used: { coins: means.coins, cash: means.cash, cards: means.cards.map(({ code, amount }) => ({ code, amount })) },
  };
  account.orders.unshift(order);
  if (!order.cardsOwe) grantBenefits(account, order, now);
  return order;
}

/** What follows an order as soon as its gift cards have paid: membership, rewards, the love letter. */
function grantBenefits(account: Account, { order_data: data }: Order, now: number) {
  if (data.isMembershipAdded === true) becomeMember(account);
  if (data.afterSellOrder !== true) account.lists.orderedAt = now;
  payInviter(account, now);
  grantForOrders(account, now);
  sendLetter(recordOf(data.love_letter_config));
}

/** Pays the shopper who invited this one, after the first order. */
function payInviter(account: Account, now: number) {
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

/** Cancels an order that hasn't been shipped, and returns pieces, coins, cash and gift card money. Returns the reason if that isn't possible, else "". */
export function cancelOrder(account: Account, id: unknown, now = Date.now()): string {
  const order = findOrder(account, id);
  if (!order) return 'We couldn’t find this order';
  if (order.order_status !== 'received') return 'This order can no longer be cancelled';
  if (order.tags.includes('personalised_app_order') && now - order.created_at > HOUR)
    return 'Personalised pieces can be cancelled within an hour of ordering';
  endUndelivered(account, order, 'cancelled', now);
  return '';
}

/** A line's share of what was paid online or on delivery. */
export function paidFor(order: Order, line: OrderLine): number {
  return rounded((order.total_amount * worthOf(line)) / total(order.lines)) || 0;
}

/** Ends an order that was never delivered, and refunds what she paid online. */
export function endUndelivered(account: Account, order: Order, lineStatus: 'cancelled' | 'RTO', now: number) {
  order.order_status = 'cancelled';
  order.lines.forEach((line) => {
    line.item_status = lineStatus;
    if (order.payment_status === 'paid' && paidFor(order, line)) line.refund = { amount: paidFor(order, line), claimed: true };
    if (!isMade(line.jewellery_type, line.mtoConfig)) returnStock(line.variant_id, line.quantity);
  });
  giveBack(account, order, now);
}

/** Returns the coins, cash and gift card money that paid for an order. */
export function giveBack(account: Account, order: Order, now: number) {
  const reason = { id: `refund ${order.id}`, title: order.name.slice(1) };
  credit(account.coins, order.used.coins, { ...reason, expiresAt: now + 90 * DAY }, now);
  credit(account.cash, order.used.cash, reason, now);
  order.used.cards.forEach(({ code, amount }) => refundCard(code, amount));
}
