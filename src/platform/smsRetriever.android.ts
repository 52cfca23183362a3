import { addListener, getOtp } from 'react-native-otp-verify';
import type * as Elsewhere from './smsRetriever';

/** What the package sends instead of a message if none has come for five minutes. */
const GIVEN_UP = 'Timeout Error.';

export const smsRetriever: typeof Elsewhere.smsRetriever = {
  next(listener) {
    const waiting = addListener((message) => {
      waiting.remove();
      if (message && message !== GIVEN_UP) listener(message);
    });
    getOtp().catch(() => waiting.remove());
    return () => waiting.remove();
  },
};
