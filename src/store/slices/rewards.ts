/*
 * Merges reward updates at the top level only, so a payload's basicInfo replaces the old object
 * whole.
 */
import type { AppAction } from '../actions';

const initial = {
  basicInfo: { maxPointsLimit: 0, pointsEarned: 0 },
  tasks: [] as unknown[],
};

export function rewards(state = initial, action: AppAction): typeof initial {
  if (action.type === 'CLEAR_USER_PROFILE') return initial;
  return action.type === 'UPDATE_REWARDS_DATA' ? { ...state, ...action.payload } : state;
}
