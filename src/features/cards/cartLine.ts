import { fetchProductData, type ProductSummary } from '@/api/productData';
import type { CartItem, Id, PersonalisedProperties, ProductImage, ProductMini, Variant } from '@/records';
import type { MtoConfig } from './mtoValues';
import { atAppPrice, withAppPrice } from './prices';
import { setImages } from './productLists';
import { isRing } from './productRequests';

const AFTER_SELL_MS = 5 * 60 * 1000;

export type Line = CartItem & { variant: Variant };

/** What the shopper may have chosen besides the product and its variant. */
type Choices = {
  /** Without them, the line gets the product's main picture. */
  images?: ProductImage[];
  giftWrap?: boolean;
  /** The address of the shopper's photo. */
  photo?: string;
  /** The names to engrave, and the piece's price with them. An order includes names only for lines that have a `type`. */
  engraving?: { names: PersonalisedProperties; price: number; type: string; color?: string };
  /** The options of a piece that is made to order. */
  make?: MtoConfig;
};

/** A cart line with one piece and everything the shopper chose for it. The price she pays is that of its `variant`. */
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

/** A line without any choices, for buttons outside the product's page. */
export const plainLine = (summary: ProductSummary, variant: Variant): Line => cartLine({ ...withAppPrice(summary), content: {} }, variant);

/** Loads the product's current data and makes such a line of it. Without a variant id it takes the first variant; `needsSize` then tells that the ring comes in several sizes. */
export async function loadPiece(id: Id, variantId?: Id): Promise<{ line: Line; needsSize: boolean }> {
  const [summary, details] = await fetchProductData({ id });
  const variants = details.data?.data.variants ?? [];
  const variant = variants.find((own) => own.id === variantId) ?? variants[0];
  if (!summary.success || !variant) throw new Error('Nothing of this piece is for sale');
  const line = plainLine(summary.data.data, variant);
  return { line, needsSize: variantId === undefined && isRing(line) && variants.length > 1 };
}

/** An offer after an order is valid for five minutes and has its own price. */
export const afterSellLine = (line: Line, price: CartItem['price'], now: number) => ({
  ...line,
  price,
  variant: { ...line.variant, price },
  afterSellItem: true,
  afterSellExpiry: now + AFTER_SELL_MS,
});
