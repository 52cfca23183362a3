import { findVariant, type Product, type Variant } from '../catalogue';

/** A line of an order or a cart as the shop reckons it. */
export type PricedLine = { product: Product; variant: Variant; quantity: number; price: number };

export const MOST_OF_A_LINE = 7;

export const priceOf = (variant: Variant) => variant.app_price || variant.price;

export const subtotalOf = (lines: PricedLine[]) => lines.reduce((sum, line) => sum + Math.trunc(line.price * line.quantity), 0);

/** The lines at the shop's own prices; an engraving may make a piece dearer, nothing makes it cheaper. Null when a line can't be sold. */
export function priced(lines: unknown): PricedLine[] | null {
  if (!Array.isArray(lines)) return null;
  const known = lines.flatMap((line) => {
    const found = findVariant(line?.variant_id);
    const quantity = Number(line?.quantity);
    if (!found || !Number.isInteger(quantity) || quantity < 1 || quantity > MOST_OF_A_LINE) return [];
    return [{ ...found, quantity, price: Math.max(priceOf(found.variant), Number(line.price) || 0) }];
  });
  return known.length === lines.length ? known : null;
}
