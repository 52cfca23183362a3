import type { ProductMini, Variant } from '@/records';

type Price = number | string | null | undefined;

/** 0 if the price is missing or not a number. */
const amount = (price: Price): number => Number(price) || 0;

/** The product with the price that the app sells it for. Every price that is shown, reported or put into the cart must come from here. */
export function withAppPrice<Product extends ProductMini>(product: Product): Product {
  const price = amount(product.app_price);
  return price && price !== product.price ? { ...product, price } : product;
}

/** The variant with the app's own price, if it has one. */
export const atAppPrice = (variant: Variant): Variant => (amount(variant.app_price) > 0 ? { ...variant, price: amount(variant.app_price) } : variant);

/** A product without a price is not for sale, and has no card. */
export const hasPrice = ({ price }: Pick<ProductMini, 'price'>): boolean => amount(price) > 0;

/** How much lower than the MRP the price is, in percent of the MRP; negative when it is higher, 0 without an MRP. */
export function percentOff(price: Price, mrp: Price): number {
  const before = amount(mrp);
  return before > 0 ? ((before - amount(price)) * 100) / before : 0;
}

/** The price for members, in whole rupees. `share` is their discount as a fraction. */
export const memberPrice = (price: Price, share: number): number => Math.trunc(amount(price) - amount(price) * share);
