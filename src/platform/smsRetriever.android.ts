import { addListener, getOtp } from 'react-native-otp-verify';
import type * as Elsewhere from './smsRetriever';

/** After five minutes without a message the package sends this in the place of one. */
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
