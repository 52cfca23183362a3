import { openingStock, products } from './products';
import type { Product, Variant } from './types';

export type { JewelleryType, Product, Variant } from './types';
export { products };

const byId = new Map(products.map((product) => [product.id, product]));
const byHandle = new Map(products.map((product) => [product.handle, product]));
const byVariant = new Map(products.flatMap((product) => product.variants.map((variant) => [variant.id, { product, variant }] as const)));

/** Ids arrive as text or number. */
export const findProduct = (id: unknown): Product | undefined => byId.get(String(id));
export const findByHandle = (handle: unknown): Product | undefined => byHandle.get(String(handle));
export const findVariant = (variantId: unknown): { product: Product; variant: Variant } | undefined => byVariant.get(String(variantId));

const stock = new Map(openingStock);

/** Pieces on hand; 0 for a variant that the shop doesn't know. */
export const stockOf = (variantId: unknown): number => stock.get(String(variantId)) ?? 0;

/** Takes pieces off the shelf for an order: all of them, or none and false. */
export function takeStock(variantId: unknown, quantity: number): boolean {
  const left = stockOf(variantId) - quantity;
  if (!Number.isInteger(quantity) || quantity < 1 || left < 0) return false;
  stock.set(String(variantId), left);
  return true;
}

/** Puts the pieces of a cancelled order back. */
export function returnStock(variantId: unknown, quantity: number) {
  if (stock.has(String(variantId))) stock.set(String(variantId), stockOf(variantId) + quantity);
}

/** The summary that cards, carts and wishlists carry. */
export function productMini(product: Product, origin: string) {
  const [first] = product.variants;
  return {
    id: product.id,
    handle: product.handle,
    title: product.title,
    image_url: `${origin}/pictures/pieces/${product.handle}/front.svg`,
    price: first.price,
    compare_at_price: first.compare_at_price,
    app_price: first.app_price,
    jewellery_type: product.jewelleryType,
    product_type: product.productType,
    default_variant_id: first.id,
    sku: first.sku,
  };
}
