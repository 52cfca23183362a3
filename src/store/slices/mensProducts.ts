/*
 * Holds the last product list it was given; a new list replaces it without merging.
 */
import type { ProductMini } from '@/records';
import type { AppAction } from '../actions';

const initial = { products: [] as ProductMini[] };

export function mensProducts(state = initial, action: AppAction): typeof initial {
  return action.type === 'SET_MEN_COLLECTION_PRODUCTS' ? { products: action.payload } : state;
}
