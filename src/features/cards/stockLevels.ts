import { dataOf } from '@/api/answers';
import { ProductApi } from '@/api/products';
import type { Id, ProductMini } from '@/records';
import { isSameId } from '@/utils/ids';

type Stocked = { variant: Id; product: ProductMini };

export const variantOf = ({ variantId, default_variant_id }: ProductMini) => (variantId || default_variant_id) as Id | undefined;

/** Loads the default variants of products whose record has none. */
export async function fetchVariants(products: ProductMini[]): Promise<Stocked[]> {
  if (products.length === 0) return [];
  const { data: answer } = await ProductApi.fetchMultipleProductMini({ product_ids: products.map(({ id }) => id) });
  const details = answer.success === true && Array.isArray(answer.data) ? answer.data : [];
  return details.flatMap(({ id, default_variant_id: variant }) => {
    const product = products.find((each) => isSameId(each.id, id));
    return product && variant ? [{ variant, product }] : [];
  });
}

/** Each product with its variant. Those whose record has one come first. */
async function withVariants(products: ProductMini[]): Promise<Stocked[]> {
  const known = products.filter((product) => product?.id);
  const named = known.flatMap((product) => {
    const variant = variantOf(product);
    return variant ? [{ variant, product }] : [];
  });
  return [...named, ...(await fetchVariants(known.filter((product) => !variantOf(product))).catch(() => []))];
}

/** How many pieces are left of each product, with at most two requests. Products without a known variant are left out. Null if the stock can't be loaded. */
export async function stockLevels(products: ProductMini[]): Promise<{ product: ProductMini; left?: number }[] | null> {
  const stocked = await withVariants(products);
  if (stocked.length === 0) return null;
  const stock = await dataOf(ProductApi.getBulkStockStatus({ variant_ids: stocked.map(({ variant }) => variant) })).catch(() => null);
  if (!Array.isArray(stock)) return null;
  const left = new Map(stock.map(({ variant_id, active_quantity }) => [String(variant_id), Number(active_quantity)]));
  return stocked.map(({ variant, product }) => ({ product, left: left.get(String(variant)) }));
}
