import { accepted, dataOf, isResultUnknown, isUnanswered, Refusal } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { pendingOrder } from '@/features/payments/pendingOrder';
import type { Id } from '@/records';
import type { OrderPayload } from '@/records/purchase';
import { showAlert } from '@/utils/toast';

const OOPS = 'Oops! Something went wrong..Please try again....';

type CashResult =
  | { payload: OrderPayload; orderName: string }
  /** With `lostId` nobody knows whether the order was made: that pending order will tell. */
  | { message: string; lostId?: Id }
  /** It may have been made, and there is no pending order to ask. */
  | { isUntraceable: true };

/** The order does without a pending order that the backend won't give. Over a line that is down it isn't risked. */
const openPendingOrder = (order_data: OrderPayload) =>
  dataOf(OrderApi.createTempOrder({ amount_in_cents: Math.round(Number(order_data.checkoutFinalAmount) * 100), order_data })).then(
    ({ id }) => id ?? null,
    (error: unknown) => (isUnanswered(error) ? Promise.reject(new Refusal(OOPS)) : null),
  );

/**
 * An order that is paid at the door, or has nothing left to pay. The backend makes one order of a pending order at
 * most, so one that is sent again goes with the `earlierId`.
 */
export async function placeCod(order: OrderPayload, earlierId?: Id): Promise<CashResult> {
  const id = earlierId ?? (await openPendingOrder(order));
  const payload = { ...order, temp_order_id: id };
  try {
    const { message, data } = await accepted(OrderApi.createNewOrder(payload));
    const orderName = data?.name ?? '';
    if (message) showAlert(message, true);
    if (id !== null) OrderApi.updateTempOrderName({ id, order_name: orderName }).catch(() => undefined);
    return { payload, orderName };
  } catch (error) {
    if (error instanceof Refusal) return { message: error.message || 'Unable to place order. Please try again' };
    if (!isResultUnknown(error)) return { message: OOPS };
    if (id === null) return { isUntraceable: true };
    const read = await pendingOrder(id, true).checkPayment();
    if (read.status === 'paid') return { payload, orderName: read.order.order_name ?? '' };
    return { message: OOPS, ...(read.status === 'undecided' && { lostId: id }) };
  }
}
