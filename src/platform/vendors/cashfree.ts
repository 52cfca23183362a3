import { gatewayStandIn } from './gatewayStandIn';
import { record } from './record';

type DropIn = {
  session: { payment_session_id: string; orderId: string; environment: string };
  modes: ('CARD' | 'UPI' | 'NB' | 'WALLET' | 'PAY_LATER')[];
  theme: Record<`${'navigationBar' | 'button'}${'Background' | 'Text'}Color` | `${'primary' | 'secondary'}TextColor`, string>;
};

export type CashfreeCallback = {
  /** The shopper has finished the checkout. That doesn't prove that she paid. */
  onVerify: (orderId: string) => void;
  onError: (error: unknown, orderId: string) => void;
};

let callback: CashfreeCallback | undefined;

/** Cashfree's drop-in checkout. */
const cashfreeStandIn = {
  /** There is one callback for the whole app. */
  setCallback(next: CashfreeCallback): void {
    callback = next;
  },

  /** Throws if the checkout can't start. */
  doPayment({ session: { orderId, environment }, modes }: DropIn): void {
    record('cashfree', 'doPayment', { orderId, environment, modes });
    gatewayStandIn.checkout('Cashfree', orderId).then(
      (isThrough) => (isThrough ? callback?.onVerify(orderId) : callback?.onError(new Error('The payment was cancelled'), orderId)),
      (error: unknown) => callback?.onError(error, orderId),
    );
  },
};

export type Cashfree = typeof cashfreeStandIn;

export const cashfree: Cashfree =
  process.env.EXPO_OS !== 'web' && process.env.EXPO_PUBLIC_CASHFREE_APP_ID ? require('./cashfree.real').cashfree : cashfreeStandIn;
