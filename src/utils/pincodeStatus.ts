import { keyValue } from '@/platform/keyValue';
import { parseJson } from './json';

/** What is known of a delivery pincode: the backend's estimate, or false when it has none. Null when it was never asked. */
export const getPincodeStatusFromStorage = async <Status = unknown>(pincode: string): Promise<Status | null> =>
  parseJson<Status>(await keyValue.get(pincode));

export const setPincodeStatus = (pincode: string, status: unknown): Promise<void> =>
  keyValue.set(pincode, JSON.stringify(status)).catch(() => {});
