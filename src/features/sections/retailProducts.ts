import type { Recommendations } from '@/api/products';
import { SharingApi } from '@/api/sharing';
import type { ProductMini } from '@/store/models';
import { records } from './sectionStyles';

/** The retail service names products by their addresses; the shop tells about them. `token` names the recommendation. */
export async function retailProducts(recommended: Recommendations): Promise<{ products: ProductMini[]; token: string } | null> {
  if (!Array.isArray(recommended?.prods)) return null;
  const handles = recommended.prods.map((path) => String(path).replace('/products/', ''));
  const { data: answer } = await SharingApi.getMultipleProductsFromHandle({ handles });
  return answer.data ? { products: records(answer.data), token: recommended.token || '' } : null;
}
