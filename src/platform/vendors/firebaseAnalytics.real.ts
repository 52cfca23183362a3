import { getAnalytics, logEvent, setUserProperty } from '@react-native-firebase/analytics';
import type { FirebaseAnalytics } from './firebaseAnalytics';
import { givenValues } from './givenValues';

const analytics = getAnalytics();

type Values = Record<string, unknown>;

/** The server names some events, and the package throws at a blank in a name. */
const nameOf = (name: string) => name.replace(/\W/g, '_').replace(/^[\d_]+/, '').slice(0, 40);

/** The service keeps texts and numbers. It adds up only amounts that are numbers, and knows an item only by a text. */
function valueOf(key: string, value: unknown): unknown {
  if (key === 'items' && Array.isArray(value)) return value.map(valuesOf);
  if (key === 'value' && typeof value === 'string' && value && Number.isFinite(Number(value))) return Number(value);
  if (typeof value === 'object') return JSON.stringify(value);
  return key === 'item_id' ? String(value) : value;
}

const valuesOf = (values: Values): Values =>
  Object.fromEntries(givenValues(values).map(([key, value]) => [key, valueOf(key, value)]));

/** Never rejects: the other services are told after this one. */
async function event(name: string, values: Values): Promise<void> {
  try {
    logEvent(analytics, nameOf(name), valuesOf(values));
  } catch {
    // A name that the service keeps for itself.
  }
}

export const firebaseAnalytics: FirebaseAnalytics = {
  setUserProperty: (name, value) => void setUserProperty(analytics, name, value).catch(() => undefined),
  event,
  listEvent: event,
  shopEvent: event,
};
