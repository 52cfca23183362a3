import { CFDropCheckoutPayment, CFEnvironment, CFPaymentComponentBuilder, CFPaymentModes, CFSession, CFThemeBuilder } from 'cashfree-pg-api-contract';
import { CFPaymentGatewayService } from 'react-native-cashfree-pg-sdk';
import type { Cashfree, CashfreeCallback } from './cashfree';
import { watchForSilence } from './silentCheckout';

let callback: CashfreeCallback | undefined;
let stopWatching = () => {};

const told: CashfreeCallback = {
  onVerify(orderId) {
    stopWatching();
    callback?.onVerify(orderId);
  },
  onError(error, orderId) {
    stopWatching();
    callback?.onError(error, orderId);
  },
};

export const cashfree: Cashfree = {
  setCallback(next) {
    callback = next;
  },

  doPayment({ session: { payment_session_id, orderId, environment }, modes, theme }) {
    // Android opens nothing for another name, and doesn't say so.
    const session = new CFSession(payment_session_id, orderId, environment === 'SANDBOX' ? CFEnvironment.SANDBOX : CFEnvironment.PRODUCTION);
    const components = modes.reduce((all, mode) => all.add(CFPaymentModes[mode]), new CFPaymentComponentBuilder()).build();
    const payment = new CFDropCheckoutPayment(session, components, { ...new CFThemeBuilder().build(), ...theme });

    // The package keeps an earlier pair listening beside the new one.
    CFPaymentGatewayService.removeCallback();
    CFPaymentGatewayService.setCallback(told);
    CFPaymentGatewayService.doPayment(payment);
    stopWatching();
    // The shopper may have paid before she left it.
    stopWatching = watchForSilence(() => told.onVerify(orderId));
  },
};
