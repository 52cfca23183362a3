import { Platform } from 'react-native';
import { AppEventsLogger, Settings } from 'react-native-fbsdk-next';
import { tracking } from '../tracking';
import type { FacebookEvents } from './facebookEvents';
import { givenValues } from './givenValues';

/** The SDK drops a whole event if its name, or that of one of its values, is longer or has other characters. */
const nameOf = (name: string) => name.replace(/[^\w -]|^[ -]/g, '_').slice(0, 40);

/** All values are sent as text: the SDK drops events with objects in them, and Android would write a product's id as "8.1E12". */
const textOf = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value));

type Values = Record<string, unknown>;

/** The shopper's phone number, e-mail and address. On iOS they are sent only if she allows tracking. */
const PERSONAL = /phone|mail|address/i;

async function permitted(values: Values): Promise<Values> {
  const status = await tracking.status().catch(() => 'denied');
  return status === 'authorized' ? values : Object.fromEntries(Object.entries(values).filter(([key]) => !PERSONAL.test(key)));
}

function log(name: string, values: Values, valueToSum?: number): void {
  const texts = Object.fromEntries(givenValues(values).map(([key, value]) => [nameOf(key), textOf(value)]));
  // The backend sends some prices as text. For these the package would leave out both the amount and the values.
  AppEventsLogger.logEvent(nameOf(name), Number(valueToSum) || 0, texts);
}

export const facebookEvents: FacebookEvents = {
  init() {
    Settings.setAdvertiserIDCollectionEnabled(true);
    Settings.setAutoLogAppEventsEnabled(true);
    Settings.initializeSDK();
  },
  setAdvertiserTracking: (isEnabled) => void Settings.setAdvertiserTrackingEnabled(isEnabled).catch(() => undefined),

  event(name, values = {}, valueToSum) {
    if (Platform.OS === 'ios') permitted(values).then((allowed) => log(name, allowed, valueToSum));
    else log(name, values, valueToSum);
  },
};
