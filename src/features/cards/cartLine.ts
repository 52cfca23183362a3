import { fetchProductData, type ProductSummary } from '@/api/productData';
import type { CartItem, Id, PersonalisedProperties, ProductImage, ProductMini, Variant } from '@/records';
import type { MtoConfig } from './mtoValues';
import { atAppPrice, withAppPrice } from './prices';
import { setImages } from './productLists';
import { askStock, isRing } from './productRequests';

const AFTER_SELL_MS = 5 * 60 * 1000;

export type Line = CartItem & { variant: Variant };

/** What a line may carry besides its product and variant. */
type Choices = {
  /** The product's main picture when none are given. */
  images?: ProductImage[];
  giftWrap?: boolean;
  /** The address of the shopper's photo. */
  photo?: string;
  /** Her names, and what the piece costs with them. The order carries them only of a line that has a type. */
  engraving?: { names: PersonalisedProperties; price: number; type: string; color?: string };
  /** How a piece is made to order. */
  make?: MtoConfig;
};

/** One piece as a line of the cart, with all that the shopper chose for it. The line's own price is the product's. */
export function cartLine(product: ProductMini, chosen: Variant, { images, giftWrap, photo, engraving, make }: Choices = {}): Line {
  const variant = atAppPrice(chosen);
  return {
    ...product,
    images: images ?? setImages([], [{ image: product.image_url ?? '', viewType: 'image' }]),
    quantity: 1,
    message: '',
    variant,
    ...(giftWrap && { gift_card: true, gift_message: '' }),
    ...(photo && { photo_booth_image: photo }),
    ...(engraving && {
      type: engraving.type,
      color: engraving.color,
      isPersonalised: true,
      variant: { ...variant, properties: engraving.names, price: engraving.price },
    }),
    ...(make && {
      isMto: true,
      mtoConfig: make,
      price: make.price,
      variant: { ...variant, price: make.price, compare_at_price: make.compareAtPrice },
    }),
  };
}

/** A piece without any choices, as it is sold away from its page. */
export const plainLine = (summary: ProductSummary, variant: Variant): Line => cartLine({ ...withAppPrice(summary), content: {} }, variant);

/** The same from fresh data. Without a variant id it is the first variant, and `needsSize` says whether it is one of a ring's several. */
export async function loadPiece(id: Id, variantId?: Id): Promise<{ line: Line; needsSize: boolean }> {
  const [summary, details] = await fetchProductData({ id });
  const variants = details.data?.data.variants ?? [];
  const variant = variants.find((own) => own.id === variantId) ?? variants[0];
  if (!summary.success || !variant) throw new Error('Nothing of this piece is for sale');
  const line = plainLine(summary.data.data, variant);
  return { line, needsSize: variantId === undefined && isRing(line) && variants.length > 1 };
}

/** One piece of a product's first variant; null when it is out of stock. Rejects when the shop doesn't say. */
export async function lineInStock(productId: Id): Promise<Line | null> {
  const { line } = await loadPiece(productId);
  return (await askStock(productId, line.variant.id)).success === true ? line : null;
}

/** The offer after an order holds for five minutes and at its own price. */
export const afterSellLine = (line: Line, price: CartItem['price'], now: number) => ({
  ...line,
  price,
  variant: { ...line.variant, price },
  afterSellItem: true,
  afterSellExpiry: now + AFTER_SELL_MS,
});
