/*
 * Starts from the configured contacts; an update overrides those it carries, and the others stay
 * as they were.
 */
import { settings } from '@/config/settings';
import type { AppAction } from '../actions';

const initial = {
  phone: settings.supportPhone,
  email: settings.supportEmail,
  whatsapp: settings.supportWhatsapp,
};

export function supportDetails(state = initial, action: AppAction): typeof initial {
  return action.type === 'SET_SUPPORT_DETAILS' ? { ...state, ...action.payload } : state;
}
