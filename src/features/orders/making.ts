import { isUndecided } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import type { OrderMini } from '@/records/orders';
import { isSameId } from '@/utils/ids';

/** `failure`: nobody knows which rows there are now. */
export type OptionalRows = { rows: OrderMini[]; failure?: unknown };

/** For a list that most shoppers don't have. If it fails, the `known` rows stay. A refusal is an answer: then she has no such orders. */
export const readRows = (request: ReturnType<typeof OrderApi.getMtoOrders>, known: OrderMini[] = []): Promise<OptionalRows> =>
  request.then(
    ({ data: { data } }) => ({ rows: Array.isArray(data) ? data : [] }),
    (error: unknown) => (isUndecided(error) ? { rows: known, failure: error } : { rows: [] }),
  );

/**
 * Gold that is being made can't be cancelled, but the rows of `fetchOrders` look the same for it. This replaces them by those that tell.
 * Rejects when nobody knows which ones they are.
 */
export async function withGoldInMaking(request: OrderMini[] | Promise<OrderMini[]>): Promise<OrderMini[]> {
  const [orders, { rows, failure }] = await Promise.all([request, readRows(OrderApi.getMtoOrders())]);
  if (failure) throw failure;
  return orders.map((order) => rows.find(({ id }) => isSameId(id, order.id)) ?? order);
}
