import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { retail } from '@/analytics/retail';
import type { CartItem } from '@/records';

export const report = (name: string, values: Record<string, unknown>): void => void sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], name, values);

const reportLine = (name: string, line: CartItem, actions: string, quantity = 0) =>
  report(name, {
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
  wasSelected ? reportLine('CartItemUnSelected', line, 'un_selected') : reportLine('CartItemSelected', line, 'selected');

/** Takes the line as the step left it. */
export function reportStep(line: CartItem, isUp: boolean): void {
  reportLine(isUp ? 'AddToCart' : 'RemoveFromCart', line, isUp ? 'add' : 'remove', line.quantity);
  if (isUp) retail.addToCart({ sku: line.variant?.sku || 'NA', product_id: line.id, quantity: 1 });
}

export function reportRemoval(line: CartItem, isMoved: boolean): void {
  reportLine('RemoveFromCart', line, 'removed_from_cart');
  report('RemoveCartItem', { added_to_wishlist: isMoved ? 'YES' : 'NO' });
}
