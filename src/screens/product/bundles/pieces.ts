import { fetchProductData } from '@/api/productData';
import { cartLine } from '@/features/cards/cartLine';
import { askStock } from '@/features/cards/productRequests';
import type { CartItem, Id, ProductMini } from '@/records';

export const SOME_ERROR = 'There is some error. Please try again.';
export const SOLD_OUT = 'Sorry! Item is out of stock';

/** One piece of a product's first variant as a line of the cart; null when it is out of stock. Rejects when the shop doesn't say. */
export async function lineInStock(productId: Id): Promise<CartItem | null> {
  const [summary, variants] = await fetchProductData({ id: productId });
  if (!summary.success || !variants.success) throw new Error('The answer holds no product');
  const line = cartLine(summary.data.data, variants.data.data.variants);
  return (await askStock(productId, line.variant.id)).success === true ? line : null;
}

type Priced = ProductMini & Partial<Pick<CartItem, 'variant'>>;

/** What these pieces cost together, one of each. */
export function calculateTotalPrice(pieces: Priced[]) {
  const sum = (field: 'price' | 'compare_at_price') =>
    pieces.reduce((total, piece) => total + (Number(piece.variant?.[field] ?? piece[field]) || 0), 0);
  return { finalPrice: sum('price'), finalMrp: sum('compare_at_price') };
}
