/*
 * Sends the analytics events for changes of a cart line. `valuesOf` turns the line into a common
 * set of values, and the exported functions choose the event name and the action around it.
 */
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { reportTwice } from '@/analytics/reports';
import { retail } from '@/analytics/retail';
import type { CartItem } from '@/records';

export const report = (name: string, values: Record<string, unknown>): void => void sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], name, values);

/**
 * Selections and removals pass no quantity, so they report 0.
 */
const valuesOf = (line: CartItem, actions: string, quantity = 0) => ({
  id: line.id,
  name: line.title,
  sku: line.variant?.sku || 'NA',
  variant_id: line.variant?.id ?? 'NA',
  currency: 'inr',
  price: line.price,
  originalPrice: line.compare_at_price,
  actions,
  quantity,
  page: 'Cart page',
});

export const reportSelection = (line: CartItem, wasSelected: boolean): void =>
  wasSelected ? reportTwice('CartItemUnSelected', valuesOf(line, 'un_selected')) : reportTwice('CartItemSelected', valuesOf(line, 'selected'));

/** `line` has its new quantity. */
export function reportStep(line: CartItem, isUp: boolean): void {
  report(isUp ? 'AddToCart' : 'RemoveFromCart', valuesOf(line, isUp ? 'add' : 'remove', line.quantity));
  // This gets the added piece, while the event above carries the new total: a step from 2 to 3
  // sends 3 there and 1 here.
  if (isUp) retail.addToCart({ sku: line.variant?.sku || 'NA', product_id: line.id, quantity: 1 });
}

export function reportRemoval(line: CartItem, isMoved: boolean): void {
  report('RemoveFromCart', valuesOf(line, 'removed_from_cart'));
  report('RemoveCartItem', { added_to_wishlist: isMoved ? 'YES' : 'NO' });
}
