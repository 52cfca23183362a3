import { accepted, dataOf, isResultUnknown, isUnanswered, Refusal } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { pendingOrder } from '@/features/payments/pendingOrder';
import type { Id } from '@/records';
import type { OrderPayload } from '@/records/purchase';
import { showAlert } from '@/utils/toast';

const OOPS = 'Oops! Something went wrong..Please try again....';
const CANT_SAY = 'We couldn’t hear whether your order was placed. Press again, and we look before anything is ordered.';

/** How to find an order that is paid at the door, when its answer was lost. */
export type CashTrace = {
  /** Its pending order. The backend gives none at times. */
  pendingId: Id | null;
  /** The newest order from before; undefined when the backend didn't tell. */
  newestBefore?: string | null;
};

type CashResult = { payload: OrderPayload; orderName: string } | { message: string; isLost?: boolean };

/** The order does without a pending order that the backend won't give. Over a line that is down it isn't risked. */
const openPendingOrder = (order_data: OrderPayload) =>
  dataOf(OrderApi.createTempOrder({ amount_in_cents: Math.round(Number(order_data.checkoutFinalAmount) * 100), order_data })).then(
    ({ id }) => id ?? null,
    (error: unknown) => (isUnanswered(error) ? Promise.reject(new Refusal(OOPS)) : null),
  );

/** Null for a shopper without orders, undefined when nobody says. */
const newestOrder = (token?: string): Promise<string | null | undefined> =>
  dataOf(OrderApi.fetchOrders({ page: 1 }, token)).then(
    ([newest]) => newest?.name ?? null,
    () => undefined,
  );

/** The order's name, null when there is no such order, and undefined while nobody can say. */
export async function findCashOrder({ pendingId, newestBefore }: CashTrace, token?: string): Promise<string | null | undefined> {
  const pending = pendingId === null ? undefined : await pendingOrder(pendingId, true, token).read();
  if (pending?.order_name) return pending.order_name;
  if (newestBefore === undefined) return pending && null;
  // The app itself gives a pending order its name, after the answer that was lost.
  const newest = await newestOrder(token);
  if (!newest || newest === newestBefore) return newest === undefined ? undefined : null;
  if (pendingId !== null) OrderApi.updateTempOrderName({ id: pendingId, order_name: newest }).catch(() => undefined);
  return newest;
}

const TRIES = 5;
const PAUSE_MS = 3000;

/** The backend may still be at work on it. */
async function waitForCashOrder(trace: CashTrace, tries = TRIES): Promise<string | null | undefined> {
  const name = await findCashOrder(trace);
  if (name || tries === 0) return name;
  await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
  return waitForCashOrder(trace, tries - 1);
}

/**
 * An order that is paid at the door, or has nothing left to pay. `onStarted` is waited for before it goes out. The backend makes
 * one order of a pending order at most, so one that is sent again goes with the `earlierId`.
 */
export async function placeCod(order: OrderPayload, earlierId: Id | undefined, onStarted: (trace: CashTrace) => Promise<void>): Promise<CashResult> {
  const [id, newestBefore] = await Promise.all([earlierId ?? openPendingOrder(order), newestOrder()]);
  const trace: CashTrace = { pendingId: id, newestBefore };
  const payload = { ...order, temp_order_id: id };
  await onStarted(trace);
  try {
    const { message, data } = await accepted(OrderApi.createNewOrder(payload));
    const orderName = data?.name ?? '';
    if (message) showAlert(message, true);
    if (id !== null) OrderApi.updateTempOrderName({ id, order_name: orderName }).catch(() => undefined);
    return { payload, orderName };
  } catch (error) {
    if (error instanceof Refusal) return { message: error.message || 'Unable to place order. Please try again' };
    if (!isResultUnknown(error)) return { message: OOPS };
    const orderName = await waitForCashOrder(trace);
    if (orderName) return { payload, orderName };
    // Sent again it goes with the same pending order, in case the backend is only slow.
    return { message: orderName === null ? OOPS : CANT_SAY, isLost: true };
  }
}
