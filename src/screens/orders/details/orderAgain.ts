import { fetchProductData } from '@/api/productData';
import { ProductApi } from '@/api/products';
import { plainLine } from '@/features/cards/cartLine';
import { reasonForOwnPage } from '@/features/cards/personalPieces';
import type { CartItem } from '@/records';
import type { OrderLineItem } from '@/records/orders';
import { isSameId } from '@/utils/ids';

/** SKUs of extras that can't be bought alone, such as gift wrap. */
const ADD_ON = /^(GW|PX|PFSET)/;

async function buyable(line: OrderLineItem): Promise<CartItem | undefined> {
  const isMadeToOrder = Object.keys(line.mtoConfig ?? {}).length > 0;
  if (line.price === 0 || isMadeToOrder || ADD_ON.test(line.sku ?? '')) return undefined;
  const [summary, details] = await fetchProductData({ id: line.id });
  if (!summary.success || !details.success) return undefined;
  const variant = details.data.data.variants.find(({ id }) => !line.variant_id || isSameId(id, line.variant_id));
  // A personalised piece can't be ordered again: the new line would lack its names or photo.
  if (!variant || (await reasonForOwnPage(summary.data.data))) return undefined;
  const { data: stock } = await ProductApi.checkStock({ id: summary.data.data.id, variant_id: variant.id, quantity: 1 });
  return stock.success ? { ...plainLine(summary.data.data, variant), quantity: Math.trunc(Number(line.quantity)) || 1 } : undefined;
}

/** The lines that are still for sale, at today's prices. Rejects when a request fails. */
export async function linesToOrderAgain(lines: OrderLineItem[]): Promise<CartItem[]> {
  const kept: CartItem[] = [];
  for (const line of lines) {
    const product = await buyable(line);
    if (product) kept.push(product);
  }
  return kept;
}
