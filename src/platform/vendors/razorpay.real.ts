// Calls the native module of `react-native-customui` directly. The package's own script isn't used, as it logs every payment
// with its card and CVV, and removes a payment's listeners whenever a check is answered.
import { NativeEventEmitter, NativeModules } from 'react-native';
import { GatewayUnavailable } from './gatewayStandIn';
import type { Razorpay, RazorPayOptions } from './razorpay';
import { watchForSilence } from './silentCheckout';

const native: {
  initRazorpay: (keyId: string) => void;
  isValidVpa: (vpa: string) => void;
  isValidCardNumber: (number: string) => void;
  open: (options: RazorPayOptions & { FRAMEWORK: string }) => void;
} = NativeModules.RazorpayCustomui;

/** The module exists only on iOS. Android's events need none. */
const events = new NativeEventEmitter(NativeModules.RazorpayEventEmitterCustom);

const CHECK_MS = 20_000;

/** The events don't say which payment they are about, so there may be only one at a time. */
let isPaying = false;

function check<Answer extends object>(event: string, ask: () => void): Promise<Answer> {
  let stop = () => {};
  return new Promise<Answer>((resolve, reject) => {
    const fail = () => reject(new Error('Razorpay could not tell'));
    const timer = setTimeout(fail, CHECK_MS);
    const listening = events.addListener(event, (answer?: Answer) => (!answer || 'error' in answer ? fail() : resolve(answer)));
    stop = () => {
      clearTimeout(timer);
      listening.remove();
    };
    ask();
  }).finally(() => stop());
}

export const razorpay: Razorpay = {
  needsMethod: true,

  initRazorpay(keyId) {
    // On iOS this would replace the checkout of a payment that isn't finished.
    if (!isPaying) native.initRazorpay(keyId);
  },

  isValidVpa: (vpa) => check('Razorpay::VPA_VALIDITY', () => native.isValidVpa(vpa)),
  isValidCardNumber: (number) => check('Razorpay::CARD_NUMBER_VALIDITY', () => native.isValidCardNumber(number)),

  async open(options) {
    if (isPaying || !options.method) throw new GatewayUnavailable('Razorpay');
    isPaying = true;
    let stop = () => {};
    return new Promise<void>((resolve, reject) => {
      const made = events.addListener('Razorpay::PAYMENT_SUCCESS', () => resolve());
      const failed = events.addListener('Razorpay::PAYMENT_ERROR', () => reject(new Error('The payment was not completed')));
      // If the checkout closes without a report, the shopper may have paid before that.
      const stopWatching = watchForSilence(resolve);
      stop = () => {
        made.remove();
        failed.remove();
        stopWatching();
      };
      native.open({ ...options, FRAMEWORK: 'react_native' });
    }).finally(() => {
      isPaying = false;
      stop();
    });
  },
};
