import { isRecord } from '@/utils/json';
import type { RouteName } from './routes';

// Server content, links and push messages may hold values of a wrong type, which would crash a screen. They are dropped
// here, so that screens have to handle missing data only.

const isText = (value: unknown) => typeof value === 'string' || typeof value === 'number';
const isListOf = (isEntry: (value: unknown) => boolean) => (value: unknown) => Array.isArray(value) && value.every(isEntry);
const isListOfRecords = isListOf(isRecord);

const fields = (isValid: (value: unknown) => boolean, names: string) => names.split(' ').map((name) => [name, isValid] as const);

/** A number in one of these fields is turned into text. */
const WORDS = 'handle name display_name title displayTitle heading subText description pageName';

const KINDS = new Map([
  ...fields(isText, `id variant_id mode shared ${WORDS}`),
  // Null is kept: it highlights no tab, while a missing name highlights the usual one.
  ...fields((value) => value === null || isText(value), 'tab_name'),
  ...fields((value) => typeof value === 'string', 'url detail'),
  ...fields(isListOf(isText), 'points'),
  ...fields(isListOfRecords, 'orderItems cartItems'),
  ...fields(Array.isArray, 'images'),
]);

const validFields = (data: Record<string, unknown>) =>
  Object.fromEntries(
    Object.entries(data)
      .filter(([name, value]) => KINDS.get(name)?.(value) ?? true)
      .map(([name, value]) => [name, WORDS.split(' ').includes(name) ? `${value}` : value]),
  );

const TAKE_LISTS: string[] = ['Cart', 'FaqCategory', 'FaqSubCategory', 'RecentPurchased'] satisfies RouteName[];

/** The valid part of a route's `data`: a text for the search, also a list of objects for a few routes, an object for all others. */
export function validData(route: string, data: unknown): unknown {
  if (isRecord(data)) return validFields(data);
  // The text "925" in a push message arrives as a number.
  if (route === 'SearchPage') return isText(data) ? `${data}` : null;
  return TAKE_LISTS.includes(route) && Array.isArray(data) ? data.filter(isRecord).map(validFields) : null;
}
