import { dataOf } from '@/api/answers';
import { CollectionApi, ProductApi } from '@/api/products';
import { HomeStaticsData } from '@/config/homeStatics';
import type { BillInput } from '@/features/cart/bill';
import { checkoutRefusal } from '@/features/cart/cartRules';
import { buildCheckoutData, type CheckoutFacts } from '@/features/cart/checkoutData';
import { updateLatestPricesAtOnce } from '@/features/cart/freshLines';
import type { CartItem } from '@/records';
import type { CheckoutData } from '@/records/purchase';
import { loadCart } from '@/shopper/sync';

const isOffered = (line: CartItem) => !!line.id && !!line.price && !!line.variant && line.quantity > 0 && line.jewellery_type !== 'gold';

/** False if the stock is unknown, so that nothing is offered that may be sold out. */
const isInStock = ({ id, variant, default_variant_id, quantity }: CartItem) =>
  ProductApi.checkStock({ id, variant_id: variant?.id ?? `${default_variant_id}`, quantity }).then(
    ({ data }) => data.success !== false,
    () => false,
  );

/** The sheet has no way to select a line, so every line is billed. */
const selected = (line: CartItem): CartItem => ({ ...line, isSelected: true });

/** Whether the lines may be ordered. Without its gold a cart may contain only add-ons, which aren't sold alone. */
async function canBeOrdered(lines: CartItem[]): Promise<boolean> {
  const addOnIds = await dataOf(CollectionApi.fetchCandles())
    .then((addOns) => addOns.map(({ id }) => id))
    .catch(() => []);
  return !checkoutRefusal(lines, HomeStaticsData.fetch().cartVariables?.sku_pairs, addOnIds);
}

/**
 * The cart's lines that can be ordered from the home screen, at today's prices: those in stock, and no gold.
 * None if the cart's rules would refuse them, as the sheet has no way to correct that.
 */
export async function linesToRemind(): Promise<CartItem[]> {
  const inStock: CartItem[] = [];
  for (const line of (await loadCart()).filter(isOffered)) {
    if (await isInStock(line)) inStock.push(selected(line));
  }
  return inStock.length > 0 && (await canBeOrdered(inStock)) ? updateLatestPricesAtOnce(inStock) : [];
}

/** The order contains only a part of the cart, so it names the rows that it takes from there. */
export const reminderOrder = (input: BillInput, facts: CheckoutFacts): CheckoutData => ({
  ...buildCheckoutData(input, { ...facts, isByob: input.lines.some(({ isByob }) => isByob === true) }),
  cartIdsToDelete: input.lines.flatMap(({ row_id }) => row_id || []),
});
