import { record } from './record';

/** Facebook app events. */
export const facebookEvents = {
  init: () => record('facebookEvents', 'init'),
  setAdvertiserTracking: (isEnabled: boolean) => record('facebookEvents', 'setAdvertiserTracking', isEnabled),

  event(name: string, values?: Record<string, unknown>, valueToSum?: number): void {
    if (valueToSum !== undefined) record('facebookEvents', 'event', name, values, valueToSum);
    else if (values) record('facebookEvents', 'event', name, values);
    else record('facebookEvents', 'event', name);
  },
};
