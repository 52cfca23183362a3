import { ProductApi } from '@/api/products';
import type { Id, ProductMini } from '@/store/models';

/** A list shows what has more than this many pieces left. */
const LAST_PIECE = 1;

type Stocked = { variant: Id; product: ProductMini };

const variantOf = ({ variantId, default_variant_id }: ProductMini) => (variantId || default_variant_id) as Id | undefined;

/** The variants of products that don't name one. */
async function askVariants(products: ProductMini[]): Promise<Stocked[]> {
  if (products.length === 0) return [];
  const { data: answer } = await ProductApi.fetchMultipleProductMini({ product_ids: products.map(({ id }) => id) });
  const details = answer.success === true && Array.isArray(answer.data) ? answer.data : [];
  return details.flatMap(({ id, default_variant_id: variant }) => {
    const product = products.find((each) => String(each.id) === String(id));
    return product && variant ? [{ variant, product }] : [];
  });
}

/** The products that are in stock. Where the stock can't be learned, all of them. */
export async function filterInStockProducts(products: ProductMini[] | null | undefined): Promise<ProductMini[]> {
  if (!Array.isArray(products)) return [];
  const known = products.filter((product) => product?.id);
  const named = known.flatMap((product) => {
    const variant = variantOf(product);
    return variant ? [{ variant, product }] : [];
  });
  const asked = await askVariants(known.filter((product) => !variantOf(product))).catch(() => []);
  const stocked = [...named, ...asked];
  if (stocked.length === 0) return products;
  try {
    const { data: answer } = await ProductApi.getBulkStockStatus({ variant_ids: stocked.map(({ variant }) => variant) });
    if (answer.success !== true || !Array.isArray(answer.data)) return products;
    const left = new Map(answer.data.map(({ variant_id, active_quantity }) => [String(variant_id), Number(active_quantity)]));
    return stocked.filter(({ variant }) => (left.get(String(variant)) ?? 0) > LAST_PIECE).map(({ product }) => product);
  } catch {
    return products;
  }
}
