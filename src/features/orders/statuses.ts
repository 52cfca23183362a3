/** The backend's words for how an order or one of its lines stands, and what they mean to a shopper. */

/** "archived" is the time of the warranty and "closed" the time after it: to a shopper all three are delivered. */
export const isDelivered = (status?: string): boolean => status === 'delivered' || status === 'archived' || status === 'closed';

export const VERIFYING_PAYMENT = 'Verifying Payment';

/** What an order's status says at the head of its details; an unknown one has no title. */
export function orderHeadline(status: string): { look: 'confirmed' | 'delivered' | 'cancelled'; title: string } {
  if (status === 'received' || status === 'in transit') return { look: 'confirmed', title: 'Order Confirmed' };
  if (isDelivered(status)) return { look: 'delivered', title: 'Order Delivered' };
  return { look: 'cancelled', title: status === 'cancelled' ? 'Order Cancelled' : '' };
}

/** The kind of claim that an order of this age allows. */
export const getReqType = (status: string): 'return' | 'warranty' | 'replating' =>
  status === 'closed' ? 'replating' : status === 'archived' ? 'warranty' : 'return';
