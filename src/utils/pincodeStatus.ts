import { keyValue } from '@/platform/keyValue';
import { parseJson } from './json';

/** The backend's stored delivery estimate for a pincode: false when it has none, null when it was never requested. */
export const getPincodeStatusFromStorage = async <Status = unknown>(pincode: string): Promise<Status | null> =>
  parseJson<Status>(await keyValue.get(pincode));

export const setPincodeStatus = (pincode: string, status: unknown): Promise<void> => keyValue.set(pincode, JSON.stringify(status)).catch(() => {});
