import { getAnalytics, logEvent, setUserProperty } from '@react-native-firebase/analytics';
import type { FirebaseAnalytics } from './firebaseAnalytics';
import { givenValues } from './givenValues';

const analytics = getAnalytics();

type Values = Record<string, unknown>;

/** The server names some events. The package throws at a blank in an event's name, the service drops a value that has one in its own. */
const nameOf = (name: string) => name.replace(/\W/g, '_').replace(/^[\d_]+/, '').slice(0, 40);

/** The service drops a longer text whole. */
const MOST_LETTERS = 100;

/** The service keeps texts and numbers. It adds up only amounts that are numbers, and knows an item only by a text. */
function valueOf(key: string, value: unknown): unknown {
  if (key === 'items' && Array.isArray(value)) return value.map(itemOf);
  if (key === 'value' && typeof value === 'string' && value && Number.isFinite(Number(value))) return Number(value);
  const plain = typeof value === 'object' ? JSON.stringify(value) : key === 'item_id' ? String(value) : value;
  return typeof plain === 'string' ? plain.slice(0, MOST_LETTERS) : plain;
}

const valuesOf = (values: Values): Values =>
  Object.fromEntries(givenValues(values).map(([key, value]) => [nameOf(key), valueOf(key, value)]));

/** Some events list only titles, and the package takes nothing but records. */
const itemOf = (item: unknown) => valuesOf(typeof item === 'object' ? (item as Values) : { item_name: item });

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
