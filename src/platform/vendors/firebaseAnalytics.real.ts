import { getAnalytics, logEvent, setUserProperty } from '@react-native-firebase/analytics';
import type { FirebaseAnalytics } from './firebaseAnalytics';
import { givenValues } from './givenValues';

const analytics = getAnalytics();

type Values = Record<string, unknown>;

/** The server names some events. The package throws if an event's name has a space in it, and the service drops a value whose name has one. */
const nameOf = (name: string) =>
  name
    .replace(/\W/g, '_')
    .replace(/^[\d_]+/, '')
    .slice(0, 40);

/** Longer texts are cut off, as the service would drop them. */
const MOST_LETTERS = 100;

/** The service accepts only texts and numbers. An amount must be a number to be added up, and an item's id must be a text. */
function valueOf(key: string, value: unknown): unknown {
  if (key === 'items' && Array.isArray(value)) return value.map(itemOf);
  if (key === 'value' && typeof value === 'string' && value && Number.isFinite(Number(value))) return Number(value);
  const plain = typeof value === 'object' ? JSON.stringify(value) : key === 'item_id' ? String(value) : value;
  return typeof plain === 'string' ? plain.slice(0, MOST_LETTERS) : plain;
}

const valuesOf = (values: Values): Values => Object.fromEntries(givenValues(values).map(([key, value]) => [nameOf(key), valueOf(key, value)]));

/** Some events list only the titles of items, but the package needs objects. */
const itemOf = (item: unknown) => valuesOf(typeof item === 'object' ? (item as Values) : { item_name: item });

/** Never rejects, as the other services get the event after this one. */
async function event(name: string, values: Values): Promise<void> {
  try {
    logEvent(analytics, nameOf(name), valuesOf(values));
  } catch {
    // The package throws for names that the service reserves.
  }
}

export const firebaseAnalytics: FirebaseAnalytics = {
  setUserProperty: (name, value) => void setUserProperty(analytics, name, value).catch(() => undefined),
  event,
  listEvent: event,
  shopEvent: event,
};
