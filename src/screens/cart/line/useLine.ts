import { useState } from 'react';
import { dataOf } from '@/api/answers';
import { CartApi } from '@/api/cart';
import { useOptional } from '@/components/async';
import { useGo } from '@/navigation/go';
import { useHeld } from '@/utils/holder';
import { isMadeToOrder } from '../stock';
import type { LineProps } from './lineProps';

/** Loads the stock and the promises of one line. The stock is requested again when the variant changes. */
export function useLine({ actions, item, freeItem, isWaiting, is_loyalty_gift, candleItem }: LineProps) {
  const go = useGo();
  const { id, variant, quantity } = item;
  // Unselecting a line moves it to the end of the cart, where rows wait. One that has requested its stock already doesn't wait again.
  const [isDue, setDue] = useState(!isWaiting);
  if (!isWaiting && !isDue) setDue(true);
  const hasStock = !freeItem && !isMadeToOrder(item);
  const stockRequest = useOptional(hasStock && isDue ? `${variant?.id}` : null, () => actions.stock.request(item), null);
  const { isGranted, activeQuantity, hurryUpCount } = useHeld(actions.stock.known, () => actions.stock.of(item));
  const fetchPromises = () => dataOf(CartApi.getProductPromises({ is_jackpot: is_loyalty_gift, is_mto: !!item.mtoConfig, product_id: id }));
  const promises = useOptional(isDue ? `${id}` : null, fetchPromises, {});

  const open = () =>
    item.type ? go.push('PersonalizedPage', { data: { id, variant_id: variant?.id } }) : go.push('ProductPage', { data: { id, fetchMini: true } });
  return {
    loaderActive: stockRequest.isPending || (hasStock && !isDue),
    activeQuantity,
    hurryUpCount,
    inStock: isGranted || quantity <= activeQuantity,
    isUnavailable: quantity > activeQuantity,
    promises: promises.data.items ?? [],
    open: freeItem || candleItem ? undefined : open,
  };
}

export type Line = ReturnType<typeof useLine>;
