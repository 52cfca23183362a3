import { Platform } from 'react-native';
import { AppEventsLogger, Settings } from 'react-native-fbsdk-next';
import { tracking } from '../tracking';
import type { FacebookEvents } from './facebookEvents';
import { givenValues } from './givenValues';

/** The SDK drops an event for one name, its own or a value's, that is longer or has other signs. */
const nameOf = (name: string) => name.replace(/[^\w -]|^[ -]/g, '_').slice(0, 40);

/** It also does so for a value that is neither text nor number; and Android would spell a product's id "8.1E12". */
const textOf = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value));

type Values = Record<string, unknown>;

/** Her number, e-mail and address: on iOS they leave the app only while she lets herself be tracked. */
const PERSONAL = /phone|mail|address/i;

async function permitted(values: Values): Promise<Values> {
  const status = await tracking.status().catch(() => 'denied');
  return status === 'authorized' ? values : Object.fromEntries(Object.entries(values).filter(([key]) => !PERSONAL.test(key)));
}

function log(name: string, values: Values, valueToSum?: number): void {
  const texts = Object.fromEntries(givenValues(values).map(([key, value]) => [nameOf(key), textOf(value)]));
  // The backend writes some prices as texts, at which the package leaves out the amount and the values too.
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
    if (Platform.OS === 'ios') permitted(values).then((told) => log(name, told, valueToSum));
    else log(name, values, valueToSum);
  },
};
