import { dataOf } from '@/api/answers';
import { CollectionApi, ProductApi } from '@/api/products';
import { HomeStaticsData } from '@/config/homeStatics';
import type { BillInput } from '@/features/cart/bill';
import { checkoutRefusal } from '@/features/cart/cartRules';
import { buildCheckoutData, type OrderFacts } from '@/features/cart/checkoutData';
import { updateLatestPricesAtOnce } from '@/features/cart/freshLines';
import { loadCart } from '@/shopper/sync';
import type { CartItem } from '@/records';
import type { CheckoutData } from '@/records/purchase';

const isOffered = (line: CartItem) => !!line.id && !!line.price && !!line.variant && line.quantity > 0 && line.jewellery_type !== 'gold';

/** No line is offered on a guess. */
const isInStock = ({ id, variant, default_variant_id, quantity }: CartItem) =>
  ProductApi.checkStock({ id, variant_id: variant?.id ?? `${default_variant_id}`, quantity }).then(
    ({ data }) => data.success !== false,
    () => false,
  );

/** The sheet has no ticks and no gift wrap: all that it shows is billed, and nothing else. */
const plainly = (line: CartItem): CartItem => ({ ...line, isSelected: true, gift_card: false, gift_message: '' });

/** Without its gold, a cart may be left with what is sold only beside something else. */
async function isAnOrder(lines: CartItem[]): Promise<boolean> {
  const addOnIds = await dataOf(CollectionApi.fetchCandles())
    .then((addOns) => addOns.map(({ id }) => id))
    .catch(() => []);
  return !checkoutRefusal(lines, HomeStaticsData.fetch().cartVariables?.sku_pairs, addOnIds);
}

/**
 * The cart's lines that can be ordered from the home screen, at today's prices: those in stock, and no gold.
 * None when the cart's rules would refuse them: the sheet has no way to put that right.
 */
export async function linesToRemind(): Promise<CartItem[]> {
  const inStock: CartItem[] = [];
  for (const line of (await loadCart()).filter(isOffered)) {
    if (await isInStock(line)) inStock.push(plainly(line));
  }
  return inStock.length > 0 && (await isAnOrder(inStock)) ? updateLatestPricesAtOnce(inStock) : [];
}

/** The sheet's order is a part of the cart, so it names the rows that it takes. */
export const reminderOrder = (input: BillInput, facts: OrderFacts): CheckoutData => ({
  ...buildCheckoutData(input, { ...facts, isByob: input.lines.some(({ isByob }) => isByob === true) }),
  cartIdsToDelete: input.lines.flatMap(({ row_id }) => row_id || []),
});
