import { ProductApi } from '@/api/products';
import type { BillInput } from '@/features/cart/bill';
import { buildCheckoutData, type OrderFacts } from '@/features/cart/checkoutData';
import { updateLatestPricesAtOnce } from '@/features/cart/freshLines';
import { loadCart } from '@/storage/sync';
import type { CartItem } from '@/store/models';
import type { CheckoutData } from '@/store/purchase';

const isOffered = (line: CartItem) => !!line.id && !!line.price && !!line.variant && line.quantity > 0 && line.jewellery_type !== 'gold';

/** No line is offered on a guess. */
const isInStock = ({ id, variant, default_variant_id, quantity }: CartItem) =>
  ProductApi.checkStock({ id, variant_id: variant?.id ?? `${default_variant_id}`, quantity }).then(
    ({ data }) => data.success !== false,
    () => false,
  );

/** The sheet has no ticks and no gift wrap: all that it shows is billed, and nothing else. */
const plainly = (line: CartItem): CartItem => ({ ...line, isSelected: true, gift_card: false, gift_message: '' });

/** The cart's lines that can be ordered from the home screen, at today's prices: those in stock, and no gold. */
export async function linesToRemind(): Promise<CartItem[]> {
  const inStock: CartItem[] = [];
  for (const line of (await loadCart()).filter(isOffered)) {
    if (await isInStock(line)) inStock.push(plainly(line));
  }
  return updateLatestPricesAtOnce(inStock);
}

/** The sheet's order is a part of the cart, so it names the rows that it takes. */
export const reminderOrder = (input: BillInput, facts: OrderFacts): CheckoutData => ({
  ...buildCheckoutData(input, { ...facts, isByob: input.lines.some(({ isByob }) => isByob === true) }),
  cartIdsToDelete: input.lines.flatMap(({ row_id }) => row_id || []),
});
