import { dataOf, isUndecided, Refusal } from '@/api/answers';
import { fetchProductData, fetchProductDataPersonalized, type ProductDataPair, type ProductSummary } from '@/api/productData';
import { ProductApi } from '@/api/products';
import { retryApi } from '@/api/retry';
import { cartLine, type Line } from '@/features/cards/cartLine';
import { atAppPrice, withAppPrice } from '@/features/cards/prices';
import { setImages } from '@/features/cards/productLists';
import { variantTitle } from '@/features/cards/variantTitle';
import type { CartItem, Id, Variant } from '@/records';
import type { LoadPrices } from '@/shopper/cartLines';
import { isSameId } from '@/utils/ids';
import { withTimeout } from '@/utils/withTimeout';
import { amountOf, hasProperties, variantIdsOf } from './lineValues';

// Cart lines made from the backend's current data. Unless stated otherwise nothing here rejects, and nothing shows a message.

type Product = { summary: ProductSummary; variants: Variant[] };

/** Null unless both the summary and the details were loaded. Rejects if the shop doesn't answer. */
async function askForProduct(load: () => Promise<ProductDataPair>, retries: number): Promise<Product | null> {
  const [first, second] = await retryApi(load, retries).catch((failure) => (isUndecided(failure) ? Promise.reject(failure) : []));
  if (!first?.success || !second?.success) return null;
  const { content, variants } = second.data.data;
  return { summary: { ...content, ...first.data.data }, variants };
}

const loadProduct: typeof askForProduct = (load, retries) => askForProduct(load, retries).catch(() => null);

/** A line with the product's first variant, for buttons outside its page. Rejects if a request fails. */
export async function fetchPlainLine(id: Id): Promise<Line> {
  const answers = Promise.all([dataOf(ProductApi.fetchProductMini({ id })), dataOf(ProductApi.fetchProductDetails({ id }))]);
  // The server's message wouldn't make sense to somebody who pressed "Add To Cart".
  const [mini, details] = await answers.catch((error: unknown) => Promise.reject(error instanceof Refusal ? new Refusal() : error));
  const [first] = details.variants ?? [];
  if (!first) throw new Error('Nothing of this piece is for sale');
  const images = setImages(details.images ?? [], [{ image: mini.image_url ?? '', viewType: 'image' }]);
  return cartLine(withAppPrice({ ...details.content, ...mini }), first, { images });
}

const variantOf = (variants: Variant[], id: Id | undefined) => variants.find((variant) => isSameId(variant.id, id));

/** Whether a line keeps the price that it was added with: engraved and made-to-order pieces, prizes, boxes, and offers after an order until they expire. */
export const hasFixedPrice = (line: CartItem, now = Date.now()): boolean =>
  hasProperties(line) || !!(line.isMto || line.is_jackpot || line.isByob) || (!!line.afterSellItem && (line.afterSellExpiry ?? 0) > now);

export async function createCartItem(productId: Id, variantId?: Id): Promise<CartItem | null> {
  const product = await loadProduct(() => fetchProductData({ id: productId }), 0);
  const variant = product && (variantOf(product.variants, variantId) ?? product.variants[0]);
  return variant ? cartLine(product.summary, variant) : null;
}

/** The gift of the referral programme. It shows `price` but costs nothing. Rejects if the shop doesn't answer, so that it can be asked again. */
export async function fetchReferralItem(productId: Id, price: number | undefined): Promise<CartItem | null> {
  const product = await askForProduct(() => fetchProductDataPersonalized({ id: productId }), 3);
  if (!product) return null;
  const [first] = product.variants;
  const variant = first ? { ...first, price: 0 } : ({} as Variant);
  return { ...product.summary, price, app_price: price, zenno_deal_price: null, variant, inStock: true, quantity: 1 };
}

/** The variant that a line without a listed one moves to. The only one that is left may be the old one under a new id, or another size. */
function successorOf(old: Variant | undefined, variants: Variant[]): Variant | undefined {
  const [first] = variants;
  return !old || (variants.length === 1 && variantTitle(first) === variantTitle(old)) ? first : undefined;
}

async function withFreshPrices(line: CartItem, retries: number): Promise<CartItem> {
  const product = await loadProduct(() => fetchProductData({ id: line.id }), retries);
  if (!product) return line;
  const { price, app_price, compare_at_price } = product.summary;
  const { variants } = product;
  const fresh = variantOf(variants, line.variant?.id) ?? successorOf(line.variant, variants);
  // The line's size is no longer sold, and only the shopper can choose another. The stock check will tell her.
  if (!fresh && variants.length > 0) return line;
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

/** Updates the prices of all lines at once. Lines with a fixed price come first. A line whose product can't be loaded stays as it is. */
export async function updateLatestPricesAtOnce(lines: CartItem[] = []): Promise<CartItem[]> {
  const fixed = lines.filter((line) => hasFixedPrice(line));
  const plain = lines.filter((line) => !fixed.includes(line));
  return [...fixed, ...(await Promise.all(plain.map((line) => withFreshPrices(line, 3))))];
}

/** Not in use. Updates the prices one line after the other, and keeps the order. Only engraved lines keep their price. */
export async function updateLatestPrices(lines: CartItem[] = []): Promise<CartItem[]> {
  const fresh: CartItem[] = [];
  for (const line of lines) fresh.push(hasProperties(line) ? line : await withFreshPrices(line, 0));
  return fresh;
}

/** Rejects if the request fails, so that it can be sent again. */
async function latestVariantsOf(lines: CartItem[]): Promise<Variant[]> {
  const ids = variantIdsOf(lines);
  return ids.length ? dataOf(ProductApi.latestVariants({ ids }), []) : [];
}

const withVariants = (lines: CartItem[], latest: Variant[]): CartItem[] =>
  lines.map((line) => {
    const fresh = variantOf(latest, line.variant?.id);
    return fresh && !hasFixedPrice(line) ? { ...line, variant: atAppPrice({ ...line.variant, ...fresh }) } : line;
  });

/** Updates the variants of all lines with one request. Rejects if that fails. */
export const fetchLatestDataHelper = async (lines: CartItem[] = []): Promise<CartItem[]> => withVariants(lines, await latestVariantsOf(lines));

/** Shorter than the checkout button's wait for the prices. */
const PATIENCE_MS = 2000;

/**
 * Updates the lines' products, and then their variants. All are requested at once, as on a slow line each round trip counts. Either
 * answer alone says what most pieces cost now, so if the other one is slow or fails, the first to come is shown without it. Rejects if the
 * variants' request fails, as their prices are those of the bill.
 */
export const updateProductsAndVariants: LoadPrices = async (lines, show) => {
  const [products, variants] = [updateLatestPricesAtOnce(lines), latestVariantsOf(lines)];
  const both = Promise.all([products, variants]).then(([fresh, latest]) => withVariants(fresh, latest));
  const isInTime = await withTimeout(PATIENCE_MS, both).catch(() => undefined);
  const ofVariants = variants.then((latest) => withVariants(lines, latest)).catch(() => products);
  if (!isInTime) await show(await Promise.race([products, ofVariants]));
  return both;
};
