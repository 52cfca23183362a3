import { useEffect, useEffectEvent } from 'react';
import { useGo } from '@/navigation/go';
import { useIsWished } from '@/store/selectors';
import type { ProductMini } from '@/records';
import type { CardPolicy } from './cardPolicy';
import type { ProductCardProps } from './cardProps';
import { withAppPrice } from './prices';
import { checkProductAvailability, FRESH_CARD, type Card } from './productActions';
import { useProductState } from './useProductState';

/** What a card knows of its product, in the form that the actions of `productActions` take. */
export function useProductActions(item: ProductMini, policy: CardPolicy, owner: ProductCardProps): Card {
  const product = withAppPrice(item);
  const go = useGo();
  const [state, change] = useProductState(item.id, FRESH_CARD);
  const isWished = useIsWished(item.id);

  const { checkOos = false, hideOos = false, isOos = false } = owner;
  const ask = useEffectEvent(() => checkProductAvailability(product));
  const markSoldOut = useEffectEvent(() => {
    change({ isOutOfStock: true, isHidden: hideOos });
    if (hideOos) owner.onOos?.();
  });
  useEffect(() => {
    if (!checkOos) return;
    let isCurrent = true;
    ask().then((isAvailable) => {
      if (isCurrent && !isAvailable) markSoldOut();
    });
    return () => {
      isCurrent = false;
    };
  }, [item.id, checkOos]);

  const isOutOfStock = state.isOutOfStock || (isOos && !checkOos);
  return { product, policy, owner, go, state: { ...state, isOutOfStock }, isWished, change };
}
