import { dataOf } from '@/api/answers';
import { CartApi } from '@/api/cart';
import { useOptional } from '@/components/async';
import { useGo } from '@/navigation/go';
import { useHeld } from '@/utils/holder';
import { isMadeToOrder } from '../stock';
import type { LineProps } from './lineProps';

/** What a row asks for itself: its stock, once for each variant, and its promises. */
export function useLine({ actions, item, freeItem, isWaiting, is_loyalty_gift, candleItem }: LineProps) {
  const go = useGo();
  const { id, variant, quantity } = item;
  const hasStock = !freeItem && !isMadeToOrder(item);
  const asking = useOptional(hasStock && !isWaiting ? `${variant?.id}` : null, () => actions.stock.ask(item), null);
  const { isGranted, activeQuantity, hurryUpCount } = useHeld(actions.stock.known, () => actions.stock.of(item));
  const askPromises = () => dataOf(CartApi.getProductPromises({ is_jackpot: is_loyalty_gift, is_mto: !!item.mtoConfig, product_id: id }));
  const promises = useOptional(isWaiting ? null : `${id}`, askPromises, {});

  const open = () =>
    item.type ? go.push('PersonalizedPage', { data: { id, variant_id: variant?.id } }) : go.push('ProductPage', { data: { id, fetchMini: true } });
  return {
    loaderActive: asking.isPending || (hasStock && isWaiting),
    activeQuantity,
    hurryUpCount,
    inStock: isGranted || quantity <= activeQuantity,
    isUnavailable: quantity > activeQuantity,
    promises: promises.data.items ?? [],
    open: freeItem || candleItem ? undefined : open,
  };
}

export type Line = ReturnType<typeof useLine>;
