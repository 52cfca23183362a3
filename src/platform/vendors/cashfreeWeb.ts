import { gatewayStandIn } from './gatewayStandIn';
import { record } from './record';

type WebOrder = Record<'appId' | 'orderId' | 'orderAmount' | 'orderCurrency' | 'customerPhone' | 'customerEmail' | 'tokenData', string>;

/** Cashfree's older web checkout. No package offers it, so outside the demo shop it is not available. */
export const cashfreeWeb = {
  /** Resolves to a JSON text whose `txStatus` is "SUCCESS" for a paid order. Rejects if the checkout can't start. */
  async start({ orderId, orderAmount }: WebOrder, environment: string): Promise<string> {
    record('cashfree', 'startWebCheckout', { orderId, orderAmount, environment });
    const isThrough = await gatewayStandIn.checkout('Cashfree', orderId);
    const txStatus = !isThrough ? 'CANCELLED' : gatewayStandIn.wasPaid(orderId) ? 'SUCCESS' : 'FAILED';
    return JSON.stringify({ orderId, txStatus });
  },
};
