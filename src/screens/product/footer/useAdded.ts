import { useAppSelector } from '@/store';
import { isSameId } from '@/utils/ids';
import { usePageState } from '../page';

/** How many of the page's product are in the cart, of all variants together, and the title of the add button. */
export function useAdded() {
  const productId = usePageState(({ product }) => product.id);
  const units = useAppSelector(({ cart }) => cart.items.reduce((sum, { id, quantity }) => sum + (isSameId(id, productId) ? quantity || 0 : 0), 0));
  return { units, addToCartTitle: units > 0 ? `Added (${units})` : 'Add To Cart' };
}
