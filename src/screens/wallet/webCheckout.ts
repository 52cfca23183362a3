import { dataOf, messageOf, TRY_AGAIN } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { constants } from '@/config/constants';
import { settings } from '@/config/settings';
import type { Charge } from '@/features/payments';
import { cashfreeWeb } from '@/platform/vendors/cashfreeWeb';
import { GatewayUnavailable } from '@/platform/vendors/gatewayStandIn';
import { parseJson } from '@/utils/json';

async function askForToken(amount: number) {
  const { orderId, cftoken } = await dataOf(OrderApi.generateCFToken({ amount }));
  if (!orderId || !cftoken) throw new Error('The token is incomplete');
  return { orderId, tokenData: cftoken };
}

/**
 * Whole rupees through Cashfree's older checkout. It has no pending order to read: its word counts here, and the backend
 * checks the payment before it hands anything over. Never rejects.
 */
export function payAtWebCheckout(amount: number, customer: { phone?: string; email?: string }): Promise<Charge> {
  const order = {
    appId: constants.cashFreeAppId,
    orderAmount: String(amount),
    orderCurrency: 'INR',
    customerPhone: customer.phone || settings.fallbackPhone,
    customerEmail: customer.email || settings.fallbackEmail,
  };
  return askForToken(amount).then(
    (token) =>
      cashfreeWeb.start({ ...order, ...token }, constants.cashFreeEnv).then(
        (report): Charge => ({ status: parseJson<{ txStatus?: string }>(report)?.txStatus === 'SUCCESS' ? 'paid' : 'failed', id: token.orderId }),
        (error: unknown): Charge =>
          error instanceof GatewayUnavailable ? { status: 'notStarted', message: error.message, isError: false } : { status: 'failed', id: token.orderId },
      ),
    (error: unknown) => ({ status: 'notStarted', message: messageOf(error, TRY_AGAIN), isError: true }),
  );
}
