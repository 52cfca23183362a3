/*
 * Keeps the active rewards and the time that belongs to them as a pair, both taken from the
 * payload; no clock is read here.
 */
import type { UserReward } from '@/records/rewards';
import type { AppAction } from '../actions';

const initial = {
  userActiveRewards: { rewards: [] as UserReward[], last_updated: null as number | null },
};

export function cache(state = initial, action: AppAction): typeof initial {
  if (action.type !== 'SET_USER_ACTIVE_REWARDS') return state;
  const { rewards, last_updated } = action.payload;
  return { userActiveRewards: { rewards, last_updated } };
}
