import type { OrderLineItem } from '@/records/orders';

export const FREE_GIFT = 'FREEGIFT';
const FREE_GIFT_FROM = 2199;
const CANCEL_WINDOW_MS = 3_600_000;

export type ClaimKind = 'warranty' | 'replating' | 'return';

export const validateCancel = (createdAt: number | string | undefined, now: number) => !!createdAt && now - Number(createdAt) < CANCEL_WINDOW_MS;

/** The message when a line's status doesn't allow the claim; undefined when it does. */
export function refusalOf(kind: ClaimKind, { item_status = '' }: OrderLineItem): string | undefined {
  const isEligible = kind === 'return' ? /delivered/i.test(item_status) : item_status === (kind === 'warranty' ? 'archived' : 'closed');
  return isEligible ? undefined : `Item not eligible for ${kind === 'return' ? 'return/exchange' : kind}`;
}

export const countUnits = (lines: OrderLineItem[]) => lines.reduce((sum, { quantity = 1 }) => sum + Math.trunc(quantity), 0);

/** Whether the pieces that the shopper keeps cost too little for the order's free gift. */
export function losesFreeGift(lines: OrderLineItem[]): boolean {
  const kept = lines.filter((line) => !line.selected).reduce((sum, { price = 0, quantity = 1 }) => sum + Math.trunc(price * quantity), 0);
  return lines.some(({ sku }) => sku === FREE_GIFT) && kept < FREE_GIFT_FROM;
}
