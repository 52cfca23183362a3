import type { ProductSummary } from '@/api/productData';
import type { MtoConfig } from './mtoValues';
import type { CartItem, Id, Variant } from '@/records';
import { withAppPrice } from './prices';
import { setImages } from './productLists';

const AFTER_SELL_MS = 5 * 60 * 1000;

/** A line of the cart from freshly loaded data. Without a variant id it is the first variant. */
export function cartLine(summary: ProductSummary, variants: Variant[], variantId?: Id): CartItem & { variant: Variant } {
  const variant = variants.find(({ id }) => variantId !== undefined && id === variantId) ?? variants[0];
  const app = Number(variant.app_price);
  const images = setImages([], [{ image: summary.image_url ?? '', viewType: 'image' }]);
  return {
    ...withAppPrice(summary),
    content: {},
    quantity: 1,
    message: '',
    variant: app > 0 ? { ...variant, price: app } : variant,
    images,
  };
}

/** The offer after an order holds for five minutes and at its own price. */
export const afterSellLine = (line: CartItem & { variant: Variant }, price: CartItem['price'], now: number) => ({
  ...line,
  price,
  variant: { ...line.variant, price },
  afterSellItem: true,
  afterSellExpiry: now + AFTER_SELL_MS,
});

/** The piece as it will be made for the shopper. */
export const mtoLine = (line: CartItem & { variant: Variant }, chosen: MtoConfig): CartItem => ({
  ...line,
  quantity: 1,
  isMto: true,
  mtoConfig: chosen,
  price: chosen.price,
  variant: { ...line.variant, price: chosen.price, compare_at_price: chosen.compareAtPrice },
});
