import { dataOf, messageOf, TRY_AGAIN } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { constants } from '@/config/constants';
import { settings } from '@/config/settings';
import type { Charge, Pay } from '@/features/payments';
import { pendingOrder, type PendingOrder } from '@/features/payments/pendingOrder';
import { cashfreeWeb } from '@/platform/vendors/cashfreeWeb';
import { GatewayUnavailable } from '@/platform/vendors/gatewayStandIn';
import { parseJson } from '@/utils/json';

type Customer = { phone?: string; email?: string };
type Token = { orderId: string; tokenData: string };

async function requestToken(amount: number): Promise<Token> {
  const { orderId, cftoken } = await dataOf(OrderApi.generateCFToken({ amount }));
  if (!orderId || !cftoken) throw new Error('The token is incomplete');
  return { orderId, tokenData: cftoken };
}

/** The payment's status as the gateway's page reports it; undefined if it reports none. */
async function visitPage(amount: number, customer: Customer, token: Token): Promise<string | undefined> {
  const order = {
    ...token,
    appId: constants.cashFreeAppId,
    orderAmount: String(amount),
    orderCurrency: 'INR',
    customerPhone: customer.phone || settings.fallbackPhone,
    customerEmail: customer.email || settings.fallbackEmail,
  };
  try {
    return parseJson<{ txStatus?: string }>(await cashfreeWeb.start(order, constants.cashFreeEnv))?.txStatus;
  } catch (error) {
    if (error instanceof GatewayUnavailable) throw error;
    return undefined;
  }
}

/** How the payment ended, which the shop's pending order decides. The shop may have none for this checkout; then the page's report counts. */
async function endOf(pending: PendingOrder, reported?: string): Promise<Charge> {
  const { id } = pending;
  const order = await pending.read();
  // If the report is wrong, nothing is lost: the shop checks the payment before it delivers anything.
  if (!order && reported === 'SUCCESS') return { status: 'paid', id };
  if (order === null) return { status: 'failed', id };
  return reported === 'CANCELLED' ? pending.afterClose() : pending.checkPayment();
}

/** Takes a payment of whole rupees through Cashfree's older web checkout. Never rejects. */
export async function payAtWebCheckout(amount: number, customer: Customer, onStarted: Parameters<Pay>[0]): Promise<Charge> {
  let pending: PendingOrder | undefined;
  try {
    const token = await requestToken(amount);
    pending = pendingOrder(token.orderId, false);
    await onStarted(token.orderId);
    return await endOf(pending, await visitPage(amount, customer, token));
  } catch (error) {
    const isClosed = error instanceof GatewayUnavailable;
    if (isClosed) pending?.cancel();
    return { status: 'notStarted', message: isClosed ? error.message : messageOf(error, TRY_AGAIN), isError: !isClosed };
  }
}
