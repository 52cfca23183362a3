import { findVariant, type Product, type Variant } from '../catalogue';
import { madeToOrderExtra } from '../catalogue/details';
import { engravingExtra } from '../catalogue/engraving';

/** A line of an order or a cart, at the shop's own price. */
export type PricedLine = { product: Product; variant: Variant; quantity: number; price: number };

/** Whether a piece is made to order and so doesn't come from the stock. */
export const isMade = (jewelleryType: string, choice: unknown) => jewelleryType === 'gold' && typeof choice === 'object' && choice !== null;

const MOST_OF_A_LINE = 7;

export const priceOf = (variant: Variant) => variant.app_price || variant.price;

export const subtotalOf = (lines: PricedLine[]) => lines.reduce((sum, line) => sum + Math.trunc(line.price * line.quantity), 0);

/** What another metal than that of the piece in stock adds to both prices. */
export const metalExtra = (product: Product, choice?: { metal?: unknown }) =>
  isMade(product.jewelleryType, choice)
    ? madeToOrderExtra(product, String(choice?.metal).toUpperCase())
    : { additional_price: 0, additional_compare_at_price: 0 };

/** The minimum price of a piece. Another metal changes it, and long names can add to it. */
function leastPrice(
  product: Product,
  variant: Variant,
  { mtoConfig: choice, properties }: { mtoConfig?: { metal?: unknown }; properties?: unknown },
): number {
  return priceOf(variant) + metalExtra(product, choice).additional_price + engravingExtra(product, properties);
}

/** The lines at the shop's own prices, null when one of them can't be sold. */
export function priced(lines: unknown): PricedLine[] | null {
  if (!Array.isArray(lines)) return null;
  const known = lines.flatMap((line) => {
    const found = findVariant(line?.variant_id);
    const quantity = Number(line?.quantity);
    if (!found || !Number.isInteger(quantity) || quantity < 1 || quantity > MOST_OF_A_LINE) return [];
    return [{ ...found, quantity, price: Math.max(leastPrice(found.product, found.variant, line), Number(line.price) || 0) }];
  });
  return known.length === lines.length ? known : null;
}
