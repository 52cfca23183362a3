/** What the backend's statuses of orders and their lines mean to a shopper. */
import { capitalizeWords } from '@/utils/format';
import type { Order } from './order';

/** "archived" means within the warranty, and "closed" after it. To a shopper both are delivered too. */
export const isDelivered = (status?: string): boolean => status === 'delivered' || status === 'archived' || status === 'closed';

export const VERIFYING_PAYMENT = 'Verifying Payment';

/** The title of an order's details; empty for an unknown status. */
export function orderHeadline(status: string): { look: 'confirmed' | 'delivered' | 'cancelled'; title: string } {
  if (status === 'received' || status === 'in transit') return { look: 'confirmed', title: 'Order Confirmed' };
  if (isDelivered(status)) return { look: 'delivered', title: 'Order Delivered' };
  return { look: 'cancelled', title: status === 'cancelled' ? 'Order Cancelled' : '' };
}

/** The kind of claim that an order of this age allows. */
export const getReqType = (status: string): 'return' | 'warranty' | 'replating' =>
  status === 'closed' ? 'replating' : status === 'archived' ? 'warranty' : 'return';

export type StatusIcon = 'pending' | 'confirmed' | 'delivered' | 'return' | 'exchange' | 'warranty' | 'replating' | 'cancelled';

type OrderAndLine = Pick<Order, 'kind'> & { line: { status: string } };

/** A cancelled claim keeps its claim's icon, so "cancelled" comes last. */
const NAMED_ICONS = ['return', 'exchange', 'warranty', 'replating', 'cancelled'] as const;

export function getOrderIconStatus({ kind, line: { status } }: OrderAndLine): StatusIcon | undefined {
  if (kind === 'pending' || status.includes('requested to cancel')) return 'pending';
  if (kind === 'mto') return 'confirmed';
  if (!status) return undefined;
  if (isDelivered(status)) return 'delivered';
  return NAMED_ICONS.find((word) => status.includes(word)) ?? (status.includes('RTO') ? 'cancelled' : 'confirmed');
}

/** The text for a line's status in the history. */
export function statusLine({ kind, line: { status } }: OrderAndLine): string {
  if (kind === 'pending') return VERIFYING_PAYMENT;
  if (kind === 'mto' || status === 'received') return 'Confirmed';
  if (isDelivered(status)) return 'Delivered';
  return status === 'RTO' ? 'Delivery Not Accepted' : capitalizeWords(status);
}
