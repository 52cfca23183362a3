import { isRecord } from '@/utils/json';
import type { RouteName } from './routes';

// Server content, links and pushes hand a route whatever somebody typed. What no screen could draw is dropped at the
// door, so that screens have to reckon only with data that is missing.

const isText = (value: unknown) => typeof value === 'string' || typeof value === 'number';
const isListOf = (isEntry: (value: unknown) => boolean) => (value: unknown) => Array.isArray(value) && value.every(isEntry);
const isListOfRecords = isListOf(isRecord);

const fields = (isSound: (value: unknown) => boolean, names: string) => names.split(' ').map((name) => [name, isSound] as const);

/** Where one of these is a number, the screen gets it as text. */
const WORDS = 'handle name display_name title displayTitle heading subText description pageName';

const KINDS = new Map([
  ...fields(isText, `id variant_id mode shared ${WORDS}`),
  // A null here marks no tab, where a missing name marks the usual one.
  ...fields((value) => value === null || isText(value), 'tab_name'),
  ...fields((value) => typeof value === 'string', 'url detail'),
  ...fields(isListOf(isText), 'points'),
  ...fields(isListOfRecords, 'orderItems cartItems'),
  ...fields(Array.isArray, 'images'),
]);

const soundFields = (data: Record<string, unknown>) =>
  Object.fromEntries(
    Object.entries(data)
      .filter(([name, value]) => KINDS.get(name)?.(value) ?? true)
      .map(([name, value]) => [name, WORDS.split(' ').includes(name) ? `${value}` : value]),
  );

const TAKE_LISTS: string[] = ['Cart', 'FaqCategory', 'FaqSubCategory', 'RecentPurchased'] satisfies RouteName[];

/** The `data` for a route. All take a record, but for the search its text, and a few a list of records. */
export function soundData(route: string, data: unknown): unknown {
  if (isRecord(data)) return soundFields(data);
  // A push's "925" has been read as a number.
  if (route === 'SearchPage') return isText(data) ? `${data}` : null;
  return TAKE_LISTS.includes(route) && Array.isArray(data) ? data.filter(isRecord).map(soundFields) : null;
}
