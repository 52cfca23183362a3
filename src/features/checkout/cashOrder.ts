import { accepted, dataOf, isResultUnknown, isUnanswered, isUndecided, Refusal } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import type { Standing } from '@/features/payments/earlierPayment';
import { guestToken, isShopError, isShopFailing, pendingOrder } from '@/features/payments/pendingOrder';
import type { Id } from '@/records';
import type { OrderDetail, OrderMini } from '@/records/orders';
import type { OrderPayload } from '@/records/purchase';
import { showAlert } from '@/utils/toast';

const OOPS = 'Oops! Something went wrong..Please try again....';
const CANT_SAY = 'We couldn’t hear whether your order was placed. Press again, and we look before anything is ordered.';

/** What is needed to find a cash-on-delivery order if the answer to its request was lost. */
export type CashTrace = {
  /** The id of its pending order; null if the backend gave none. */
  pendingId: Id | null;
  /** The name of the shopper's newest order before this one. Null if there was none, undefined if the backend refused to say. */
  newestBefore?: string | null;
};

type CashResult = { payload: OrderPayload; orderName: string } | { message: string; isLost?: boolean };

/** For requests that an order can do without: a refusal is ignored. But if the backend can't be reached, no order is placed. */
const ignoreRefusal = (error: unknown): undefined => {
  if (isUnanswered(error)) throw new Refusal(OOPS);
};

const openPendingOrder = (order_data: OrderPayload): Promise<Id | undefined> =>
  dataOf(OrderApi.createTempOrder({ amount_in_cents: Math.round(Number(order_data.checkoutFinalAmount) * 100), order_data })).then(
    ({ id }) => id,
    ignoreRefusal,
  );

/** Stores the current order in the existing pending order. An order's details show the bill from there, and the cart may have changed since. */
const updatePendingOrder = (id: Id, order_data: OrderPayload): Promise<Id> =>
  accepted(OrderApi.updateExtraData({ id, order_data })).then(
    () => id,
    (error: unknown) => ignoreRefusal(error) ?? id,
  );

const lastOrders = (token = guestToken()) => accepted(OrderApi.fetchOrders({ page: 1 }, token)).then(({ data }) => data ?? []);

/** The name of the shopper's newest order; null if she has none. */
const newestOrder = (): Promise<string | null> => lastOrders().then(([newest]) => newest?.name ?? null);

/** Whether an order contains any of these variants. True as well if the backend doesn't say what is in it. */
async function hasPieces({ id }: OrderMini, variantIds: string[], token?: string): Promise<boolean> {
  const { items = [] } = await dataOf(OrderApi.orderDetails({ id }, token)).catch((error: unknown): OrderDetail => {
    if (isUndecided(error)) throw error;
    return {};
  });
  const ordered = items.flatMap(({ variant_id }) => (variant_id == null ? [] : String(variant_id)));
  return !ordered.length || variantIds.some((variantId) => ordered.includes(variantId));
}

/** The order of these pieces among those that are newer than `newestBefore`. The others were made meanwhile, as from another device. */
async function findNewOrder(variantIds: string[], newestBefore: string | null, token?: string): Promise<string | undefined> {
  const orders = await lastOrders(token);
  const known = orders.findIndex(({ name }) => name === newestBefore);
  for (const order of orders.slice(0, known < 0 ? 1 : known)) {
    if (order.name && (await hasPieces(order, variantIds, token))) return order.name;
  }
  return undefined;
}

/** "unclear" includes an order without a pending order, which could be placed twice if sent again. */
type CashOrder = { orderName: string } | Extract<Standing, 'unplaced' | 'silent' | 'failing' | 'unclear'>;

/** Finds out whether an order of these variants was placed. */
export async function findCashOrder({ pendingId, newestBefore }: CashTrace, variantIds: string[], token?: string): Promise<CashOrder> {
  const pending = pendingId === null ? null : await pendingOrder(pendingId, true, token).read();
  if (pending?.order_name) return { orderName: pending.order_name };
  const noAnswer = pendingId !== null && isShopFailing(pendingId) ? 'failing' : 'silent';
  if (newestBefore === undefined) return pending === undefined ? noAnswer : 'unclear';
  // A pending order gets its order's name from the app, which didn't know it when the answer was lost. So look for a new order.
  try {
    const orderName = await findNewOrder(variantIds, newestBefore, token);
    if (!orderName) return pending === undefined ? noAnswer : pendingId === null ? 'unclear' : 'unplaced';
    if (pendingId !== null) OrderApi.updateTempOrderName({ id: pendingId, order_name: orderName }).catch(() => undefined);
    return { orderName };
  } catch (error) {
    if (!isUndecided(error)) return 'unclear';
    return isShopError(error) ? 'failing' : noAnswer;
  }
}

const TRIES = 5;
const PAUSE_MS = 3000;

/** Looks for the order several times, as the backend may still be processing it. */
async function waitForCashOrder(trace: CashTrace, variantIds: string[], tries = TRIES): Promise<CashOrder> {
  const found = await findCashOrder(trace, variantIds);
  if (typeof found === 'object' || tries === 0) return found;
  await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
  return waitForCashOrder(trace, variantIds, tries - 1);
}

/**
 * Places an order that is paid on delivery, or has nothing left to pay. It is sent when `onStarted` has resolved. The backend
 * places at most one order for each pending order, so an order that is sent again has to use the `earlierId`.
 */
export async function placeCod(
  order: OrderPayload,
  variantIds: string[],
  earlierId: Id | undefined,
  onStarted: (trace: CashTrace) => Promise<void>,
): Promise<CashResult> {
  const opened = earlierId === undefined ? openPendingOrder(order) : updatePendingOrder(earlierId, order);
  const [id = null, newestBefore] = await Promise.all([opened, newestOrder().catch(ignoreRefusal)]);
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
    const found = await waitForCashOrder(trace, variantIds);
    if (typeof found === 'object') return { payload, ...found };
    // The next attempt uses the same pending order, so nothing is ordered twice if the backend was only slow.
    return { message: found === 'unplaced' ? OOPS : CANT_SAY, isLost: true };
  }
}
