import { fetchProductData } from '@/api/productData';
import { AppText } from '@/components/AppText';
import { useOptional } from '@/components/async';
import { concurrencyLimit } from '@/utils/concurrencyLimit';
import { variantTitle } from '@/features/cards/variantTitle';
import type { Id, Variant } from '@/records';
import type { OrderLineItem } from '@/records/orders';
import { GREY } from '@/utils/colors';
import { isSameId } from '@/utils/ids';

const fourAtOnce = concurrencyLimit(4);
const asked = new Map<string, Promise<Variant[]>>();

/** Rows come and go while she scrolls, so each product is asked about once. */
function variantsOf(productId: Id): Promise<Variant[]> {
  const key = String(productId);
  const answer = asked.get(key) ?? fourAtOnce(() => fetchProductData({ id: productId })).then(([, details]) => details.data?.data.variants ?? []);
  asked.set(key, answer);
  answer.catch(() => asked.delete(key));
  return answer;
}

type OrderedVariantProps = Pick<OrderLineItem, 'variant_id' | 'sku' | 'mtoConfig'> & { productId?: Id };

/** The size of an ordered piece. An order names its variant only by id or SKU, so the shop is asked for the words. */
export function OrderedVariant({ productId, variant_id, sku, mtoConfig }: OrderedVariantProps) {
  // A piece that was made to order has a size of its own.
  const key = productId === undefined || mtoConfig ? null : String(productId);
  const { data: variants } = useOptional(key, () => variantsOf(productId ?? ''), []);
  const isIt = (variant: Variant) => (variant_id ? isSameId(variant.id, variant_id) : variant.sku === sku);
  const title = key !== null && variants.length > 1 && variantTitle(variants.find(isIt));
  return title ? <AppText size={13} color={GREY}>{title}</AppText> : null;
}
