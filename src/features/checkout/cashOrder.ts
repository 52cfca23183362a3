import { accepted, dataOf, isResultUnknown, isUnanswered, Refusal } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { guestToken, pendingOrder } from '@/features/payments/pendingOrder';
import type { Id } from '@/records';
import type { OrderPayload } from '@/records/purchase';
import { showAlert } from '@/utils/toast';

const OOPS = 'Oops! Something went wrong..Please try again....';
const CANT_SAY = 'We couldn’t hear whether your order was placed. Press again, and we look before anything is ordered.';

/** How to find an order that is paid at the door, when its answer was lost. */
export type CashTrace = {
  /** Its pending order. The backend gives none at times. */
  pendingId: Id | null;
  /** The newest order from before, null when there was none; undefined when the backend wouldn't say. */
  newestBefore?: string | null;
};

type CashResult = { payload: OrderPayload; orderName: string } | { message: string; isLost?: boolean };

/** The order does without what the backend won't give. Over a line that is down it isn't risked. */
const unlessDown = (error: unknown): undefined => {
  if (isUnanswered(error)) throw new Refusal(OOPS);
};

const openPendingOrder = (order_data: OrderPayload): Promise<Id | undefined> =>
  dataOf(OrderApi.createTempOrder({ amount_in_cents: Math.round(Number(order_data.checkoutFinalAmount) * 100), order_data })).then(({ id }) => id, unlessDown);

/** An order's details show the bill that its pending order holds, and she may have changed her cart since. */
const refillPendingOrder = (id: Id, order_data: OrderPayload): Promise<Id> =>
  accepted(OrderApi.updateExtraData({ id, order_data })).then(() => id, (error: unknown) => unlessDown(error) ?? id);

/** Null for a shopper without orders. */
const newestOrder = (token = guestToken()): Promise<string | null> =>
  accepted(OrderApi.fetchOrders({ page: 1 }, token)).then(({ data }) => data?.[0]?.name ?? null);

/** "untold": the backend answers, but can't tell for certain. Only a pending order keeps one that is sent again from being made twice. */
type CashOrder = { orderName: string } | 'none' | 'unanswered' | 'untold';

export async function findCashOrder({ pendingId, newestBefore }: CashTrace, token?: string): Promise<CashOrder> {
  const pending = pendingId === null ? null : await pendingOrder(pendingId, true, token).read();
  if (pending?.order_name) return { orderName: pending.order_name };
  if (newestBefore === undefined) return pending === undefined ? 'unanswered' : 'untold';
  // The app itself gives a pending order its name, after the answer that was lost.
  try {
    const newest = await newestOrder(token);
    if (!newest || newest === newestBefore) return pending === undefined ? 'unanswered' : pendingId === null ? 'untold' : 'none';
    if (pendingId !== null) OrderApi.updateTempOrderName({ id: pendingId, order_name: newest }).catch(() => undefined);
    return { orderName: newest };
  } catch (error) {
    return isResultUnknown(error) ? 'unanswered' : 'untold';
  }
}

const TRIES = 5;
const PAUSE_MS = 3000;

/** The backend may still be at work on it. */
async function waitForCashOrder(trace: CashTrace, tries = TRIES): Promise<CashOrder> {
  const found = await findCashOrder(trace);
  if (typeof found === 'object' || tries === 0) return found;
  await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
  return waitForCashOrder(trace, tries - 1);
}

/**
 * An order that is paid at the door, or has nothing left to pay. `onStarted` is waited for before it goes out. The backend makes
 * one order of a pending order at most, so one that is sent again goes with the `earlierId`.
 */
export async function placeCod(order: OrderPayload, earlierId: Id | undefined, onStarted: (trace: CashTrace) => Promise<void>): Promise<CashResult> {
  const opened = earlierId === undefined ? openPendingOrder(order) : refillPendingOrder(earlierId, order);
  const [id = null, newestBefore] = await Promise.all([opened, newestOrder().catch(unlessDown)]);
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
    const found = await waitForCashOrder(trace);
    if (typeof found === 'object') return { payload, ...found };
    // Sent again it goes with the same pending order, in case the backend is only slow.
    return { message: found === 'none' ? OOPS : CANT_SAY, isLost: true };
  }
}
