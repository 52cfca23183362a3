import { AppEventsLogger, Settings } from 'react-native-fbsdk-next';
import type { FacebookEvents } from './facebookEvents';
import { givenValues } from './givenValues';

/** The SDK drops an event for one name, its own or a value's, that is longer or has other signs. */
const nameOf = (name: string) => name.replace(/[^\w -]|^[ -]/g, '_').slice(0, 40);

/** It also does so for a value that is neither text nor number; and Android would spell a product's id "8.1E12". */
const textOf = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value));

export const facebookEvents: FacebookEvents = {
  init() {
    Settings.setAdvertiserIDCollectionEnabled(true);
    Settings.setAutoLogAppEventsEnabled(true);
    Settings.initializeSDK();
  },
  setAdvertiserTracking: (isEnabled) => void Settings.setAdvertiserTrackingEnabled(isEnabled).catch(() => undefined),

  event(name, values, valueToSum) {
    const texts = Object.fromEntries(givenValues(values).map(([key, value]) => [nameOf(key), textOf(value)]));
    // The backend writes some prices as texts, at which the package leaves out the amount and the values too.
    AppEventsLogger.logEvent(nameOf(name), Number(valueToSum) || 0, texts);
  },
};
