import { randomInt } from 'node:crypto';

import { entry } from '../lookup';
import { credit } from './ledger';
import { payMemberRefund } from './membership';
import { endUndelivered, giveBack, paidFor } from './orders';
import type { Account, Order } from './types';

const DAY = 24 * 60 * 60 * 1000;

/** The backend's statuses of a successful order, in sequence. */
const STATUSES = ['received', 'in transit', 'delivered', 'archived', 'closed'];
const DELIVERED = STATUSES.indexOf('delivered');

/** Gives the order a later status. Lines with a claim keep theirs. */
export function advance(order: Order, status: string, deliveredAt: number) {
  order.order_status = status;
  order.lines.forEach((line) => {
    if (STATUSES.includes(line.item_status)) line.item_status = status;
    if (status !== 'received') line.fulfillment_id ??= `F${line.order_item_id}`;
    if (STATUSES.indexOf(status) >= DELIVERED) line.delivered_on ??= deliveredAt;
  });
}

/** Returns the reason if the step isn't possible, else "". */
type Step = (account: Account, order: Order, now: number) => string;

const onTo =
  (status: string, daysSinceDelivery = 0): Step =>
  (account, order, now) => {
    const place = STATUSES.indexOf(order.order_status);
    if (place < 0 || place >= STATUSES.indexOf(status)) return `It is ${order.order_status} already`;
    if (order.cardsOwe) return 'Its gift cards have not paid yet';
    advance(order, status, now);
    const earlier = Math.max(0, (order.lines[0].delivered_on ?? 0) - (now - daysSinceDelivery * DAY));
    order.created_at -= earlier;
    order.lines.forEach((line) => (line.delivered_on &&= line.delivered_on - earlier));
    const reason = { id: `cashback ${order.id}`, title: 'Cashback on your order', order: order.name.slice(1), expiresAt: now + 180 * DAY };
    if (status === 'in transit') return '';
    credit(account.coins, order.cashback_amount, reason, now);
    payMemberRefund(account, order, now);
    return '';
  };

/** Takes back the pieces whose return was requested, or all if there are none. Their refund waits for the shopper's bank details. */
const takeBack: Step = (account, order, now) => {
  const requested = order.lines.filter(({ item_status }) => item_status.startsWith('return '));
  const back = requested.length ? requested : order.lines.filter(({ item_status }) => STATUSES.indexOf(item_status) >= DELIVERED);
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
  if (!STATUSES.slice(0, DELIVERED).includes(order.order_status)) return `It is ${order.order_status} already`;
  endUndelivered(account, order, 'RTO', now);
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

/** Does to an order what the workshop, the courier or time would do. Returns the reason if the step isn't possible, else "". */
export const applyStep = (account: Account, order: Order, step: string, now = Date.now()): string =>
  entry(STEPS, step)?.(account, order, now) ?? `The steps are: ${STEP_NAMES.join(', ')}`;
