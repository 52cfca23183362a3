import type { CartItem, ProductMini } from '@/records';
import type { AppAction } from '../actions';

/** Copies of the lists that are stored on the device. */
const initial = {
  items: [] as CartItem[],
  wishlistItems: [] as ProductMini[],
};

export function cart(state = initial, action: AppAction): typeof initial {
  switch (action.type) {
    case 'ADD_CART_ITEMS':
      return { ...state, items: action.payload };
    case 'ADD_WISHLIST_ITEMS':
      return { ...state, wishlistItems: action.payload };
    default:
      return state;
  }
}
