import { fetchProductData } from '@/api/productData';
import { AppText } from '@/components/AppText';
import { useOptional } from '@/components/async';
import { variantTitle } from '@/features/cards/variantTitle';
import type { Id, Variant } from '@/records';
import type { OrderLineItem } from '@/records/orders';
import { GREY } from '@/utils/colors';
import { concurrencyLimit } from '@/utils/concurrencyLimit';
import { isSameId } from '@/utils/ids';

const fourAtOnce = concurrencyLimit(4);
const requests = new Map<string, Promise<Variant[]>>();

/** Loads each product only once, as scrolling mounts the same rows again and again. */
function variantsOf(productId: Id): Promise<Variant[]> {
  const key = String(productId);
  const answer = requests.get(key) ?? fourAtOnce(() => fetchProductData({ id: productId })).then(([, details]) => details.data?.data.variants ?? []);
  requests.set(key, answer);
  answer.catch(() => requests.delete(key));
  return answer;
}

type OrderedVariantProps = Pick<OrderLineItem, 'variant_id' | 'sku' | 'mtoConfig'> & { productId?: Id };

/** The size of an ordered piece. An order contains only the variant's id or SKU, so its title comes from the product. */
export function OrderedVariant({ productId, variant_id, sku, mtoConfig }: OrderedVariantProps) {
  // A piece that was made to order has its own size, not a variant's.
  const key = productId === undefined || mtoConfig ? null : String(productId);
  const { data: variants } = useOptional(key, () => variantsOf(productId ?? ''), []);
  const isOrdered = (variant: Variant) => (variant_id ? isSameId(variant.id, variant_id) : variant.sku === sku);
  const title = key !== null && variants.length > 1 && variantTitle(variants.find(isOrdered));
  return title ? (
    <AppText size={13} color={GREY}>
      {title}
    </AppText>
  ) : null;
}
