import { randomInt } from 'node:crypto';

import { entry } from '../lookup';
import { payMembersDue } from './membership';
import { callOff, giveBack, paidFor } from './orders';
import { credit } from './purse';
import type { Account, Order } from './types';

const DAY = 24 * 60 * 60 * 1000;

/** The road of an order that goes well, in the backend's words. */
const ROAD = ['received', 'in transit', 'delivered', 'archived', 'closed'];
const DELIVERED = ROAD.indexOf('delivered');

/** Takes the order further down its road; lines with a claim stay where they are. */
export function advance(order: Order, status: string, deliveredAt: number) {
  order.order_status = status;
  order.lines.forEach((line) => {
    if (ROAD.includes(line.item_status)) line.item_status = status;
    if (status !== 'received') line.fulfillment_id ??= `F${line.order_item_id}`;
    if (ROAD.indexOf(status) >= DELIVERED) line.delivered_on ??= deliveredAt;
  });
}

/** Tells why not, "" when it was done. */
type Step = (account: Account, order: Order, now: number) => string;

const onTo =
  (status: string, daysSinceDelivery = 0): Step =>
  (account, order, now) => {
    const place = ROAD.indexOf(order.order_status);
    if (place < 0 || place >= ROAD.indexOf(status)) return `It is ${order.order_status} already`;
    if (order.cardsOwe) return 'Its gift cards have not paid yet';
    advance(order, status, now);
    const earlier = Math.max(0, (order.lines[0].delivered_on ?? 0) - (now - daysSinceDelivery * DAY));
    order.created_at -= earlier;
    order.lines.forEach((line) => (line.delivered_on &&= line.delivered_on - earlier));
    const reason = { id: `cashback ${order.id}`, title: 'Cashback on your order', order: order.name.slice(1), expiresAt: now + 180 * DAY };
    if (status === 'in transit') return '';
    credit(account.coins, order.cashback_amount, reason, now);
    payMembersDue(account, order, now);
    return '';
  };

/** The pieces whose return was asked for are back, or else all of them. Their refund waits for the shopper's bank details. */
const takeBack: Step = (account, order, now) => {
  const asked = order.lines.filter(({ item_status }) => item_status.startsWith('return '));
  const back = asked.length ? asked : order.lines.filter(({ item_status }) => ROAD.indexOf(item_status) >= DELIVERED);
  if (!back.length) return 'No piece of it is with the shopper';
  back.forEach((line) => Object.assign(line, { item_status: 'refunded', refund: { amount: paidFor(order, line), claimed: false } }));
  if (order.lines.every(({ refund }) => refund)) giveBack(account, order, now);
  return '';
};

const refund: Step = (account, order, now) => {
  const open = () => order.lines.flatMap((line) => (line.refund && !line.refund.arn ? line.refund : []));
  if (!open().length && takeBack(account, order, now)) return 'Nothing of it is left to refund';
  open().forEach((due) => Object.assign(due, { claimed: true, arn: String(randomInt(1e11, 1e12)) }));
  return '';
};

const turnBack: Step = (account, order, now) => {
  if (!ROAD.slice(0, DELIVERED).includes(order.order_status)) return `It is ${order.order_status} already`;
  callOff(account, order, 'RTO', now);
  return '';
};

const STEPS: Record<string, Step> = {
  shipped: onTo('in transit'),
  delivered: onTo('delivered'),
  'a month old': onTo('archived', 31),
  'six months old': onTo('closed', 184),
  returned: takeBack,
  refunded: refund,
  'not accepted': turnBack,
};

export const STEP_NAMES = Object.keys(STEPS);

/** What the workshop, the courier or time would do to an order. Tells why not, "" when it was done. */
export const moveOn = (account: Account, order: Order, step: string, now = Date.now()): string =>
  entry(STEPS, step)?.(account, order, now) ?? `The steps are: ${STEP_NAMES.join(', ')}`;
