/*
 * Holds the picked picture and a completion flag. The flag has no action that lowers it alone: it
 * falls back to false only with CLEAR_USER_PROFILE, which drops the picture too.
 */
import type { Picture } from '@/records';
import type { AppAction } from '../actions';

const initial = {
  /** Picked on the profile editor; null once removed. */
  profilePic: '' as Picture | string | null,
  isAllQueCompleted: false,
};

export function userReducer(state = initial, action: AppAction): typeof initial {
  switch (action.type) {
    case 'USER_PROFILE_PIC':
      return { ...state, profilePic: action.payload };
    case 'ZENNO_ALL_QUE_COMPLETED':
      return { ...state, isAllQueCompleted: true };
    case 'CLEAR_USER_PROFILE':
      return initial;
    default:
      return state;
  }
}
