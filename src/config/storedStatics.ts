import { keyValue } from '@/platform/keyValue';
import { parseJson } from '@/utils/json';
import { KEYS } from './storageKeys';

// Each reader takes the fields it needs and checks them where it uses them.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type StoredObject = Record<string, any>;

/** A JSON object from the device's storage; anything else counts as absent. */
export async function storedObject(key: string): Promise<StoredObject | undefined> {
  const value = parseJson(await keyValue.get(key));
  return value && typeof value === 'object' && !Array.isArray(value) ? value : undefined;
}

/** The server's static content, as this device last received it. */
export const storedStatics = () => storedObject(KEYS.RUVO_APP_STATIC_CONTENT);
