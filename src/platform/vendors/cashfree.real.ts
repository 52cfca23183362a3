import { CFDropCheckoutPayment, CFEnvironment, CFPaymentComponentBuilder, CFPaymentModes, CFSession, CFThemeBuilder } from 'cashfree-pg-api-contract';
import { CFPaymentGatewayService } from 'react-native-cashfree-pg-sdk';
import type { Cashfree, CashfreeCallback } from './cashfree';
import { watchForSilence } from './silentCheckout';

let callback: CashfreeCallback | undefined;
let watched: { orderId: string; stop: () => void } | undefined;

/** Called when a checkout has reported something. A report about an earlier order doesn't concern the open checkout. Errors may name no order. */
function stopWatching(orderId?: string) {
  if (!orderId || orderId === watched?.orderId) watched?.stop();
}

const watchedCallback: CashfreeCallback = {
  onVerify(orderId) {
    stopWatching(orderId);
    callback?.onVerify(orderId);
  },
  onError(error, orderId) {
    stopWatching(orderId);
    callback?.onError(error, orderId);
  },
};

export const cashfree: Cashfree = {
  setCallback(next) {
    callback = next;
  },

  doPayment({ session: { payment_session_id, orderId, environment }, modes, theme }) {
    // For any other name, Android opens nothing and reports no error.
    const session = new CFSession(payment_session_id, orderId, environment === 'SANDBOX' ? CFEnvironment.SANDBOX : CFEnvironment.PRODUCTION);
    const components = modes.reduce((all, mode) => all.add(CFPaymentModes[mode]), new CFPaymentComponentBuilder()).build();
    const payment = new CFDropCheckoutPayment(session, components, { ...new CFThemeBuilder().build(), ...theme });

    // Otherwise the package would go on calling an earlier callback as well.
    CFPaymentGatewayService.removeCallback();
    CFPaymentGatewayService.setCallback(watchedCallback);
    CFPaymentGatewayService.doPayment(payment);
    watched?.stop();
    // If the checkout closes without a report, the shopper may have paid before that.
    watched = { orderId, stop: watchForSilence(() => watchedCallback.onVerify(orderId)) };
  },
};
