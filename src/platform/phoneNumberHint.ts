import { NativeModules } from 'react-native';

type Answer = { status: number; data?: string };
type PhoneNumberModule = {
  requestPhoneNumber(callback: (answer: Answer) => void): void;
  getConstants(): Record<'STATUS_SUCCESS' | 'STATUS_CANCELLED' | 'STATUS_ERROR', number>;
};

/** The app's own module on Android. Builds without it, iOS and browsers have no such list. */
const picker: PhoneNumberModule | undefined = NativeModules.PhoneNumber;

/** Lets the shopper pick one of the phone's own numbers; null when there is none or they decline. */
export const requestPhoneNumber = (): Promise<string | null> =>
  new Promise((resolve) => {
    if (!picker) return resolve(null);
    picker.requestPhoneNumber(({ status, data }) => resolve(status === picker.getConstants().STATUS_SUCCESS && data ? data : null));
  });
