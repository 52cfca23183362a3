/*
 * Takes a payment from opening a Sezzle session to a `PaymentResult`. The page reports back
 * through a single stored key, which is therefore emptied before the visit and read after it. A
 * stored 'success' or 'failed' is settled by `handleSezzleOrder`; anything else, such as no
 * outcome because the shopper simply came back, is left to the pending order's `afterClose`.
 */
import { accepted, dataOf, isResultUnknown, messageOf, Refusal, TRY_AGAIN } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { KEYS } from '@/config/storageKeys';
import { contentIdsOf } from '@/features/checkout/checkoutEvents';
import { fillPendingOrder } from '@/features/payments/pay';
import { pendingOrder } from '@/features/payments/pendingOrder';
import type { PaymentResult } from '@/features/payments/types';
import type { GatewayPageParams } from '@/navigation/routeParams';
import { keyValue } from '@/platform/keyValue';
import { engagement } from '@/platform/vendors/engagement';
import type { Id } from '@/records';
import type { OrderPayload } from '@/records/purchase';
import { showAlert } from '@/utils/toast';

/** Reads the outcome that Sezzle's page has stored, and deletes it. */
async function fetchSezzleStatus(): Promise<string> {
  const outcome = await keyValue.get(KEYS.sezzleCheckoutStatus);
  // A failed deletion is ignored, since the outcome has been read already and must still reach the
  // caller.
  await keyValue.set(KEYS.sezzleCheckoutStatus, '').catch(() => undefined);
  return outcome ?? '';
}

async function openSession(payload: OrderPayload) {
  // The amount is sent in hundredths: a final amount of 1250 becomes 125000.
  const session = await dataOf(OrderApi.createSezzleSession({ amount_in_cents: Number(payload.checkoutFinalAmount) * 100, extraData: {} }));
  const [id, url] = [session.temp_order_id, session.order?.checkout_url];
  // Checked before the pending order is filled, so an incomplete session leaves no such record.
  // The caller turns this error into a `Refusal`.
  if (!id || !url) throw new Error('The session is incomplete');
  await fillPendingOrder(id, payload);
  return { id, page: { name: 'Sezzle Checkout', sezzleCheckout: true, result: session, url } };
}

async function handleSezzleOrder(id: Id, payload: OrderPayload, isPaid: boolean): Promise<PaymentResult> {
  const pending = pendingOrder(id, true);
  if (!isPaid) {
    engagement.track('Ordercomp_id', { contentIds: contentIdsOf(payload), payInfo: -1 });
    return pending.cancelUnlessPaid('failed');
  }
  try {
    const { message, data } = await accepted(OrderApi.confirmTempOrder(id));
    if (message) showAlert(message, true);
    return { status: 'paid', id, order: { order_name: data?.name } };
  } catch (error) {
    // If the answer was lost, the order may have been confirmed all the same. The payment is then
    // checked, and only a known failure becomes a refusal.
    if (isResultUnknown(error)) return pending.checkPayment();
    throw new Refusal(messageOf(error, TRY_AGAIN));
  }
}

/** Pays through Sezzle. `visit` opens its page and resolves when the shopper is back. Rejects with a `Refusal` whose message is to be shown. */
export async function usesezzle(
  payload: OrderPayload,
  visit: (page: GatewayPageParams) => Promise<void>,
  onStarted: (id: Id) => Promise<void>,
): Promise<PaymentResult> {
  const { id, page } = await openSession(payload).catch((error: unknown) => Promise.reject(new Refusal(messageOf(error, TRY_AGAIN))));
  // Deletes an outcome that an earlier visit may have left.
  await fetchSezzleStatus();
  // Awaited so that the caller has dealt with the ID before the shopper leaves for the page.
  await onStarted(id);
  await visit(page);
  const outcome = await fetchSezzleStatus();
  return outcome === 'success' || outcome === 'failed' ? handleSezzleOrder(id, payload, outcome === 'success') : pendingOrder(id, true).afterClose();
}
