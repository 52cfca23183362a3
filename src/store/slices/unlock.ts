/*
 * Keeps a list of ids that is replaced whole or extended by one, and returns to empty when the
 * profile is cleared.
 */
import type { Id } from '@/records';
import type { AppAction } from '../actions';

const initial = {
  /** Offers that were unlocked with promotional coins. */
  unlockIds: [] as Id[],
};

export function unlock(state = initial, action: AppAction): typeof initial {
  switch (action.type) {
    case 'SET_UNLOCK_IDS':
      return { unlockIds: action.payload };
    case 'ADD_UNLOCK_ID':
      return { unlockIds: [...state.unlockIds, action.payload] };
    case 'CLEAR_USER_PROFILE':
      return initial;
    default:
      return state;
  }
}
