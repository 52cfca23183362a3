import type { UserAddress } from '@/records';
import type { AppAction } from '../actions';

const initial = {
  addresses: [] as UserAddress[],
  /** When they were last loaded; null if they must be loaded. */
  last_updated: null as number | null,
};

export function address(state = initial, action: AppAction): typeof initial {
  switch (action.type) {
    case 'SET_USER_ADDRESSES':
      return { addresses: action.payload, last_updated: Date.now() };
    case 'RESET_USER_ADDRESSES':
      return initial;
    default:
      return state;
  }
}
