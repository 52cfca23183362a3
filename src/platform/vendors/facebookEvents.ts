/*
 * Records Facebook's event calls instead of sending them, unless the app runs on a phone and has a
 * Facebook app id: only then is the real module required.
 */
import { record } from './record';

/** Facebook app events. */
const standIn = {
  init: () => record('facebookEvents', 'init'),
  setAdvertiserTracking: (isEnabled: boolean) => record('facebookEvents', 'setAdvertiserTracking', isEnabled),

  event(name: string, values?: Record<string, unknown>, valueToSum?: number): void {
    // A sum of 0 still counts as given.
    if (valueToSum !== undefined) record('facebookEvents', 'event', name, values, valueToSum);
    else if (values) record('facebookEvents', 'event', name, values);
    else record('facebookEvents', 'event', name);
  },
};

export type FacebookEvents = typeof standIn;

export const facebookEvents: FacebookEvents =
  process.env.EXPO_OS !== 'web' && process.env.EXPO_PUBLIC_FACEBOOK_APP_ID ? require('./facebookEvents.real').facebookEvents : standIn;
