/*
 * Sends the membership events to both analytics services; `reportAction` narrows `report` to one
 * event name and a fixed set of action types.
 */
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';

export const report = (name: string, values: Record<string, unknown>) => void sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], name, values);

export const reportAction = (action_type: 'weekly_deals' | 'user_not_logged_in' | 'payment_pending' | 'initiate_payment') =>
  report('ZennoPageAction', { action_type });
