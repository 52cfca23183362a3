import type { CartItem, ProductMini } from '@/records';

export const SOME_ERROR = 'There is some error. Please try again.';
export const SOLD_OUT = 'Sorry! Item is out of stock';

type Priced = ProductMini & Partial<Pick<CartItem, 'variant'>>;

/** What one of each of these products costs in total. */
export function calculateTotalPrice(pieces: Priced[]) {
  const sum = (field: 'price' | 'compare_at_price') =>
    pieces.reduce((total, piece) => total + (Number(piece.variant?.[field] ?? piece[field]) || 0), 0);
  return { finalPrice: sum('price'), finalMrp: sum('compare_at_price') };
}
