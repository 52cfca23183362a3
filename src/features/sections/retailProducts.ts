import { getVisitorId } from '@/api/identity';
import { ProductApi, type Recommendations } from '@/api/products';
import { SharingApi } from '@/api/sharing';
import type { Id, ProductMini } from '@/records';
import { records } from './sectionStyles';

/** Loads the products of a recommendation, which has only their addresses. `token` identifies the recommendation. */
export async function retailProducts(recommended: Recommendations): Promise<{ products: ProductMini[]; token: string } | null> {
  if (!Array.isArray(recommended?.prods)) return null;
  const handles = recommended.prods.map((path) => String(path).replace('/products/', ''));
  const { data: answer } = await SharingApi.getMultipleProductsFromHandle({ handles });
  return answer.data ? { products: records(answer.data), token: recommended.token || '' } : null;
}

/** What is often bought together with these products. Their `id` is a product id or a SKU. */
export async function boughtTogether(products: { id: Id; quantity: number }[]) {
  const { data } = await ProductApi.getGoogleFBT({ products, id: await getVisitorId() });
  return retailProducts(data);
}
