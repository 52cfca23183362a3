import { AppState } from 'react-native';
import { requestHint } from 'react-native-otp-verify';

/** After the app has come to the front, a picked number arrives within this time. */
const ANSWER_MS = 1000;

/** The package doesn't report it if the shopper declines. So if the app comes to the front and no number follows, that counts as declining. */
export const requestPhoneNumber = (): Promise<string | null> =>
  new Promise((resolve) => {
    const returns = AppState.addEventListener('change', (state) => state === 'active' && setTimeout(end, ANSWER_MS));
    function end(number?: string) {
      returns.remove();
      resolve(number || null);
    }
    requestHint().then(end, () => end());
  });
