import { stockLevels } from '@/features/cards/stockLevels';
import type { ProductMini } from '@/records';

/** A list shows what has more than this many pieces left. */
const LAST_PIECE = 1;

/** Null when the stock can't be loaded. */
export async function productsInStock(products: ProductMini[]): Promise<ProductMini[] | null> {
  const levels = await stockLevels(products);
  return levels && levels.filter(({ left = 0 }) => left > LAST_PIECE).map(({ product }) => product);
}

/** The products that are in stock, or all of them when the stock can't be loaded. */
export async function filterInStockProducts(products: ProductMini[] | null | undefined): Promise<ProductMini[]> {
  return Array.isArray(products) ? ((await productsInStock(products)) ?? products) : [];
}
