import { AppState } from 'react-native';
import { requestHint } from 'react-native-otp-verify';

/** A number that was picked is here by then. */
const ANSWER_MS = 1000;

/** The package never answers a shopper who declines: the app's return to the front without a number stands for that. */
export const requestPhoneNumber = (): Promise<string | null> =>
  new Promise((resolve) => {
    const returns = AppState.addEventListener('change', (state) => state === 'active' && setTimeout(end, ANSWER_MS));
    function end(number?: string) {
      returns.remove();
      resolve(number || null);
    }
    requestHint().then(end, () => end());
  });
