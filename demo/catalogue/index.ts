import { GIFT_BOX, SHOWN_IN_BOX } from './box';
import { VIEWS } from './pictures/scenes';
import { openingStock, products } from './products';
import { ratingSummary } from './reviews';
import type { Product, Variant } from './types';

export type { JewelleryType, Product, Variant } from './types';
export { products };

const sold = [...products, GIFT_BOX];
const byId = new Map(sold.map((product) => [product.id, product]));
const byHandle = new Map(sold.map((product) => [product.handle, product]));
const byVariant = new Map(sold.flatMap((product) => product.variants.map((variant) => [variant.id, { product, variant }] as const)));
const bySku = new Map(sold.flatMap((product) => product.variants.map((variant) => [variant.sku, { product, variant }] as const)));

/** Ids arrive as text or number. */
export const findProduct = (id: unknown): Product | undefined => byId.get(String(id));
export const findByHandle = (handle: unknown): Product | undefined => byHandle.get(String(handle));
export const findVariant = (variantId: unknown): { product: Product; variant: Variant } | undefined => byVariant.get(String(variantId));
export const findBySku = (sku: unknown): { product: Product; variant: Variant } | undefined => bySku.get(String(sku));

const stock = new Map(openingStock).set(GIFT_BOX.variants[0].id, 500);

/** How many pieces are in stock; 0 for an unknown variant. */
export const stockOf = (variantId: unknown): number => stock.get(String(variantId)) ?? 0;

/** Takes pieces out of the stock for an order. If there are too few, it takes none and returns false. */
export function takeStock(variantId: unknown, quantity: number): boolean {
  const left = stockOf(variantId) - quantity;
  if (!Number.isInteger(quantity) || quantity < 1 || left < 0) return false;
  stock.set(String(variantId), left);
  return true;
}

/** Puts the pieces of a cancelled order back into the stock. */
export function returnStock(variantId: unknown, quantity: number) {
  if (stock.has(String(variantId))) stock.set(String(variantId), stockOf(variantId) + quantity);
}

export const pictureOf = (product: Product, origin: string, view: (typeof VIEWS)[number] = 'front') =>
  `${origin}/pictures/pieces/${product.handle}/${view}.webp`;
export const picturesOf = (product: Product, origin: string) =>
  product === GIFT_BOX
    ? SHOWN_IN_BOX.map((handle) => `${origin}/pictures/pieces/${handle}/box.webp`)
    : VIEWS.map((view) => pictureOf(product, origin, view));

const DAY = 86_400_000;
const startOfToday = () => Math.floor(Date.now() / DAY) * DAY;

/** When the sale of a piece ends; 0 for one that is not in the sale. */
export const saleEndOf = ({ onOffer }: Product) => (onOffer ? startOfToday() + 3 * DAY : 0);

/** A single text, in which the app's cards search for tags: "Color_Silver, Stone_Zircon, best_seller". */
function tagsOf({ colour, stone, popularity, age, onOffer, style, occasions }: Product): string {
  const tags = [
    `Color_${colour}`,
    stone && `Stone_${stone}`,
    style,
    ...occasions,
    popularity > 0.78 && 'best_seller',
    age < 120 && 'new_arrival',
    onOffer && 'flash_sale',
  ];
  return tags.filter(Boolean).join(', ');
}

/** A coupon that can be used even if this piece is the only one in the cart. */
function couponLine({ jewelleryType, variants: [{ price }], onOffer }: Product) {
  const [saving, code] = jewelleryType === 'gold' ? ['₹1,000 off', 'GOLD1000'] : ['₹200 off', 'FLAT200'];
  if (jewelleryType !== 'gold' && (!onOffer || price < 1499)) return null;
  return [
    { text: `${saving} with`, color: '#545454', bold: false },
    { text: code, color: '#E9718B', bold: true },
  ];
}

/** The product's summary for cards, carts and wishlists. `days` is the delivery time to the shopper, if known. */
export function productMini(product: Product, origin: string, days?: number) {
  const [first] = product.variants;
  const left = stockOf(first.id);
  const soon = days !== undefined && days <= 2 && left > 0;
  return {
    id: product.id,
    handle: product.handle,
    title: product.title,
    image_url: pictureOf(product, origin),
    low_res_images: picturesOf(product, origin).map((address) => `${address}?w=480`),
    price: first.price,
    compare_at_price: first.compare_at_price,
    app_price: first.app_price,
    price_range: null,
    jewellery_type: product.jewelleryType,
    product_type: product.productType,
    default_variant_id: first.id,
    sku: first.sku,
    ...ratingSummary(product),
    tags: tagsOf(product),
    metafield_tags: product.badge,
    product_left_text: left > 0 && left < 5 ? `Only ${left} left!` : '',
    new_secondary_tag: couponLine(product),
    get_it_by_data: soon
      ? { text: days === 0 ? 'Get it by Today' : days === 1 ? 'Get it by Tomorrow' : 'Get it in 2 days', color: '#0D9D60', bold: true }
      : null,
    sale_end_date: saleEndOf(product),
    created_at: startOfToday() - product.age * DAY,
  };
}
