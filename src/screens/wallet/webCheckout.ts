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

async function askForToken(amount: number): Promise<Token> {
  const { orderId, cftoken } = await dataOf(OrderApi.generateCFToken({ amount }));
  if (!orderId || !cftoken) throw new Error('The token is incomplete');
  return { orderId, tokenData: cftoken };
}

/** What the page says of the payment. One that fails to report says nothing. */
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

/** The pending order decides. The shop may keep none for this checkout, and then the page's word counts. */
async function endOf(pending: PendingOrder, word?: string): Promise<Charge> {
  const { id } = pending;
  const order = await pending.read();
  // The shop checks the payment before it hands anything over.
  if (!order && word === 'SUCCESS') return { status: 'paid', id };
  if (order === null) return { status: 'failed', id };
  return word === 'CANCELLED' ? pending.afterClose() : pending.checkPayment();
}

/** Whole rupees through Cashfree's older checkout. Never rejects. */
export async function payAtWebCheckout(amount: number, customer: Customer, onStarted: Parameters<Pay>[0]): Promise<Charge> {
  let pending: PendingOrder | undefined;
  try {
    const token = await askForToken(amount);
    pending = pendingOrder(token.orderId, false);
    await onStarted(token.orderId);
    return await endOf(pending, await visitPage(amount, customer, token));
  } catch (error) {
    const isClosed = error instanceof GatewayUnavailable;
    if (isClosed) pending?.cancel();
    return { status: 'notStarted', message: isClosed ? error.message : messageOf(error, TRY_AGAIN), isError: !isClosed };
  }
}
