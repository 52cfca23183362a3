import type { AppAction } from '../actions';

const initial = {
  /** Gold is at its lowest of the week or of the month. */
  isGoldLowPrice: false,
};

export function goldPrice(state = initial, action: AppAction): typeof initial {
  return action.type === 'SET_GOLD_LOW_PRICE' ? { isGoldLowPrice: action.payload } : state;
}
