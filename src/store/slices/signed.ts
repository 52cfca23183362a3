/*
 * Keeps one number, 0 until an action sets another.
 */
import type { AppAction } from '../actions';

export function signed(state = 0, action: AppAction): number {
  return action.type === 'SET_SIGNED' ? action.payload : state;
}
