import { accepted, isResultUnknown, Refusal, TRY_AGAIN } from '@/api/answers';
import { OrderApi, type PaymentTokenRequest } from '@/api/orders';
import { razorpay } from '@/platform/vendors/razorpay';
import type { Id, UserProfile } from '@/records';
import { askForMethod } from './askForMethod';
import { requestToken } from './gateways';
import { invalidPaymentValues } from './invalidPaymentValues';
import { isRazorpayMethod, isUpiApp } from './options';
import { pendingOrder } from './pendingOrder';
import type { Payment, PaymentResult } from './types';

/**
 * Online payments are charged in whole rupees. The backend expects `amount` in rupees for Cashfree, and in the checkout for every gateway while
 * the shop's `cashfree` switch is on; otherwise in paise.
 */
export function tokenAmounts(rupees: number, isCashfree = false) {
  const whole = Math.floor(rupees);
  const amount = isCashfree ? whole.toFixed(2) : whole * 100;
  return { amount, order_amount: amount, amount_in_cents: whole * 100 };
}

/** The request for a payment token, for a purchase outside the checkout. */
export const tokenRequest = (type: 'wallet' | 'zenno', rupees: number, isCashfree: boolean, profile?: UserProfile | null): PaymentTokenRequest => ({
  ...tokenAmounts(rupees, isCashfree),
  transaction_type: type,
  customer_id: profile?.id ?? '',
  customer_name: profile?.first_name ?? '',
  customer_phone: profile?.phone ?? '',
  customer_email: profile?.email ?? '',
});

/** Adds the pending order's id to the gateway's own transaction, which is the one with the backend's misspelt `gateaway`. */
function withReference(orderData: Record<string, unknown>, id: Id) {
  if (!Array.isArray(orderData.transactions)) return orderData;
  const transactions = orderData.transactions.map((entry: { gateaway?: unknown }) =>
    typeof entry.gateaway === 'string' ? { ...entry, parent_id: id, receipt: { x_reference: id } } : entry,
  );
  return { ...orderData, transactions };
}

/** Sends the order's content before the gateway opens, as the backend makes the order from it. */
export async function fillPendingOrder(id: Id, orderData: Record<string, unknown>) {
  try {
    await accepted(OrderApi.updateExtraData({ id, order_data: withReference(orderData, id) }));
  } catch (error) {
    const hasArrived = isResultUnknown(error) && (await pendingOrder(id, true).read())?.order_data;
    if (!hasArrived) throw error;
  }
}

/** Asks the shopper for a payment method where Razorpay needs one and the caller has none. */
async function checkedDetails({ gateway, request, details }: Payment) {
  if (gateway === 'razorpay_app' && razorpay.needsMethod && !isRazorpayMethod(details?.option)) {
    const chosen = await askForMethod(Number(request.amount) / 100);
    if (!chosen) throw new Refusal('Payment Cancelled');
    return chosen;
  }
  const fault = details && (await invalidPaymentValues(details));
  if (fault) throw new Refusal(fault);
  return details;
}

async function prepare(payment: Payment) {
  const token = await requestToken({ ...payment, details: await checkedDetails(payment) });
  if (payment.orderData) await fillPendingOrder(token.id, payment.orderData);
  await payment.onStarted(token.id);
  return token;
}

/** Whether the payment counts as paid only when the backend has also made an order of it. */
export const needsName = ({ request: { transaction_type: type }, gateway }: Pick<Payment, 'request' | 'gateway'>): boolean =>
  type === 'order' || (type === 'mto' && !isUpiApp(gateway));

/**
 * Takes one payment: checks the typed details, opens the gateway and returns the result. Never rejects, and goes on when its screen is left.
 * Each call creates a new pending order, so the caller must wait for the result before it calls again.
 */
export function payPendingOrder(payment: Payment): Promise<PaymentResult> {
  return prepare(payment).then(
    ({ id, open }) => open(pendingOrder(id, needsName(payment))),
    (error: unknown) => {
      const isRefusal = error instanceof Refusal;
      return { status: 'notStarted', message: (isRefusal && error.message) || TRY_AGAIN, isError: !isRefusal };
    },
  );
}
