import { dataOf, Refusal } from '@/api/answers';
import { fetchProductData, fetchProductDataPersonalized, type ProductDataPair, type ProductSummary } from '@/api/productData';
import { ProductApi } from '@/api/products';
import { retryApi } from '@/api/retry';
import { cartLine, type Line } from '@/features/cards/cartLine';
import { atAppPrice, withAppPrice } from '@/features/cards/prices';
import { setImages } from '@/features/cards/productLists';
import type { CartItem, Id, Variant } from '@/records';
import { isSameId } from '@/utils/ids';
import { amountOf, hasProperties, variantIdsOf } from './lineValues';

// Lines made from the backend's data of this moment. Nothing here rejects or tells the shopper anything.

type Product = { summary: ProductSummary; variants: Variant[] };

/** Null unless both halves came. */
async function loadProduct(ask: () => Promise<ProductDataPair>, retries: number): Promise<Product | null> {
  const [first, second] = await retryApi(ask, retries).catch(() => []);
  if (!first?.success || !second?.success) return null;
  const { content, variants } = second.data.data;
  return { summary: { ...content, ...first.data.data }, variants };
}

/** One piece of the product's first variant, for a button away from its page. Unlike the rest here it rejects. */
export async function fetchPlainLine(id: Id): Promise<Line> {
  const answers = Promise.all([dataOf(ProductApi.fetchProductMini({ id })), dataOf(ProductApi.fetchProductDetails({ id }))]);
  // The server's words for a refusal are not meant for somebody who pressed an "add".
  const [mini, details] = await answers.catch((error: unknown) => Promise.reject(error instanceof Refusal ? new Refusal() : error));
  const [first] = details.variants ?? [];
  if (!first) throw new Error('Nothing of this piece is for sale');
  const images = setImages(details.images ?? [], [{ image: mini.image_url ?? '', viewType: 'image' }]);
  return cartLine(withAppPrice({ ...details.content, ...mini }), first, { images });
}

const variantOf = (variants: Variant[], id: Id | undefined) => variants.find((variant) => isSameId(variant.id, id));

/** Engraved, made to order, won, boxed or still on offer after an order: its price was agreed when it was made. */
export const hasFixedPrice = (line: CartItem, now = Date.now()): boolean =>
  hasProperties(line) || !!(line.isMto || line.is_jackpot || line.isByob) || (!!line.afterSellItem && (line.afterSellExpiry ?? 0) > now);

export async function createCartItem(productId: Id, variantId?: Id): Promise<CartItem | null> {
  const product = await loadProduct(() => fetchProductData({ id: productId }), 0);
  const variant = product && (variantOf(product.variants, variantId) ?? product.variants[0]);
  return variant ? cartLine(product.summary, variant) : null;
}

/** The referral programme's gift. It shows `price` and is billed nothing. */
export async function fetchReferralItem(productId: Id, price: number | undefined): Promise<CartItem | null> {
  const product = await loadProduct(() => fetchProductDataPersonalized({ id: productId }), 3);
  if (!product) return null;
  const [first] = product.variants;
  const variant = first ? { ...first, price: 0 } : ({} as Variant);
  return { ...product.summary, price, app_price: price, zenno_deal_price: null, variant, inStock: true, quantity: 1 };
}

async function withFreshPrices(line: CartItem, retries: number): Promise<CartItem> {
  const product = await loadProduct(() => fetchProductData({ id: line.id }), retries);
  if (!product) return line;
  const { price, app_price, compare_at_price } = product.summary;
  const { variants } = product;
  const fresh = variantOf(variants, line.variant?.id) ?? (variants.length === 1 || !line.variant ? variants[0] : undefined);
  // Her size was withdrawn, and which of the others fits is for her to say. The stock check tells her.
  if (!fresh && variants.length > 1) return line;
  const variant = fresh ? { ...line.variant, ...fresh } : line.variant;
  return {
    ...line,
    variant: variant && atAppPrice(variant),
    price: amountOf(app_price) > 0 ? amountOf(app_price) : price,
    app_price,
    zenno_deal_price: null,
    compare_at_price,
  };
}

/** The lines of a fixed price first, then the others at today's prices. One whose product doesn't come stays as it is. */
export async function updateLatestPricesAtOnce(lines: CartItem[] = []): Promise<CartItem[]> {
  const fixed = lines.filter((line) => hasFixedPrice(line));
  const plain = lines.filter((line) => !fixed.includes(line));
  return [...fixed, ...(await Promise.all(plain.map((line) => withFreshPrices(line, 3))))];
}

/** One request at a time, in the lines' order. Only an engraved line keeps its price. */
export async function updateLatestPrices(lines: CartItem[] = []): Promise<CartItem[]> {
  const fresh: CartItem[] = [];
  for (const line of lines) fresh.push(hasProperties(line) ? line : await withFreshPrices(line, 0));
  return fresh;
}

/** The lines with their variants as they are now, in one request. */
export async function fetchLatestDataHelper(lines: CartItem[] = []): Promise<CartItem[]> {
  const ids = variantIdsOf(lines);
  if (!ids.length) return [];
  const latest = await dataOf(ProductApi.latestVariants({ ids }), []).catch((): Variant[] => []);
  return lines.map((line) => {
    const fresh = variantOf(latest, line.variant?.id);
    return fresh && !hasFixedPrice(line) ? { ...line, variant: atAppPrice({ ...line.variant, ...fresh }) } : line;
  });
}
