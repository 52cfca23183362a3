import { CFDropCheckoutPayment, CFEnvironment, CFPaymentComponentBuilder, CFPaymentModes, CFSession, CFThemeBuilder } from 'cashfree-pg-api-contract';
import { CFPaymentGatewayService } from 'react-native-cashfree-pg-sdk';
import type { Cashfree, CashfreeCallback } from './cashfree';
import { watchForSilence } from './silentCheckout';

let callback: CashfreeCallback | undefined;
let watched: { orderId: string; stop: () => void } | undefined;

/** A late word about an earlier order tells nothing of the open checkout. An error may name none. */
function heardOf(orderId?: string) {
  if (!orderId || orderId === watched?.orderId) watched?.stop();
}

const told: CashfreeCallback = {
  onVerify(orderId) {
    heardOf(orderId);
    callback?.onVerify(orderId);
  },
  onError(error, orderId) {
    heardOf(orderId);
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
    watched?.stop();
    // The shopper may have paid before she left it.
    watched = { orderId, stop: watchForSilence(() => told.onVerify(orderId)) };
  },
};
