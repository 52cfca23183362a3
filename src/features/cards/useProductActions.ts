/*
 * Builds the object that the card's action functions work on, joining the priced product, the
 * navigation, the wish state and the state held per product. On request it also asks for the
 * product's availability and writes a negative answer into that state.
 */
import { useEffect, useEffectEvent } from 'react';
import { useNewest } from '@/components/async';
import { useGo } from '@/navigation/go';
import type { ProductMini } from '@/records';
import { useIsWished } from '@/store/selectors';
import type { CardPolicy } from './cardPolicy';
import type { ProductCardProps } from './cardProps';
import { withAppPrice } from './prices';
import { checkProductAvailability, FRESH_CARD, type Card } from './productActions';
import { useProductState } from './useProductState';

/** A card's product, props and state, in the form that the functions of `productActions` take. */
export function useProductActions(item: ProductMini, policy: CardPolicy, props: ProductCardProps): Card {
  const product = withAppPrice(item);
  const go = useGo();
  const [state, change] = useProductState(item.id, FRESH_CARD);
  const isWished = useIsWished(item.id);

  const { checkOos = false, hideOos = false, isOos = false } = props;
  // As effect events, these two read the latest product and props without making the effect run
  // again when those change.
  const ask = useEffectEvent(() => checkProductAvailability(product));
  const markSoldOut = useEffectEvent(() => {
    change({ isOutOfStock: true, isHidden: hideOos });
    if (hideOos) props.onOos?.();
  });
  const begin = useNewest();
  // Taking a new turn before the `checkOos` test also outdates an earlier request when checking is
  // switched off.
  useEffect(() => {
    const isNewest = begin();
    if (!checkOos) return;
    ask().then((isAvailable) => {
      if (isNewest() && !isAvailable) markSoldOut();
    });
  }, [begin, item.id, checkOos]);

  // The caller's `isOos` counts only if the card doesn't check for itself. With both props true,
  // the card starts as in stock until its own check says otherwise.
  const isOutOfStock = state.isOutOfStock || (isOos && !checkOos);
  return { product, policy, props, go, state: { ...state, isOutOfStock }, isWished, change };
}
