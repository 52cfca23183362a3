import { dataOf, messageOf, Refusal } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { usePagedList } from '@/components/async/usePagedList';
import type { OrderMini } from '@/records/orders';
import { showAlert } from '@/utils/toast';
import { readOrder, type Order } from './order';

const PAGE_SIZE = 20;

export const NO_FILTERS = { status: 'all orders', time: 'anytime' };
export type OrderFilters = typeof NO_FILTERS;
export type HistoryQuery = OrderFilters & { text: string };
export const WHOLE_HISTORY: HistoryQuery = { ...NO_FILTERS, text: '' };

export type HistoryRow = { id: string; order: Order };

/** The lines of one order share its id. */
function rowOf(row: OrderMini): HistoryRow {
  const order = readOrder(row);
  return { id: `${order.kind} ${order.id} ${order.line.id}`, order };
}

const searchOf = ({ text, status, time }: HistoryQuery) => ({
  ...(text !== '' && { search_text: text }),
  ...(status !== NO_FILTERS.status && { item_status: status }),
  ...(time !== NO_FILTERS.time && { time_period: time }),
});

export const isNarrowed = (query: HistoryQuery) => Object.keys(searchOf(query)).length > 0;

/** Of the undecided payments, those for jewellery: a membership, a wallet recharge or a re-plating is no order. */
const waitingOrders = (payments: OrderMini[]): OrderMini[] =>
  payments.filter(({ transaction_type }) => transaction_type === 'order' || transaction_type === 'mto').map((row) => ({ ...row, isPending: true }));

/** Null when the request failed: the other orders are shown without these. */
const whatCame = (request: ReturnType<typeof OrderApi.getMtoOrders>) =>
  request.then(
    ({ data: { data } }) => (Array.isArray(data) ? data : []),
    () => null,
  );

/**
 * One page of the history; the whole history begins with what waits for its payment and what is in the making.
 * A search that finds nothing rejects, so that the rows on screen stay.
 */
export async function fetchOrderHistory(query: HistoryQuery, page: number) {
  const isTop = page === 1 && !isNarrowed(query);
  // These first: an order that is paid meanwhile must be in one of the answers.
  const pending = isTop ? await whatCame(OrderApi.getTempOrders()) : [];
  const [making, placed] = await Promise.all([
    isTop ? whatCame(OrderApi.getMtoOrders()) : [],
    dataOf(OrderApi.fetchOrdersItem({ page, ...searchOf(query) }), []),
  ]);
  const rows = [...waitingOrders(pending ?? []), ...(making ?? []), ...placed];
  if (page === 1 && rows.length === 0) {
    if (!isTop) throw new Refusal('No orders found for Applied filter');
    if (!pending || !making) throw new Error('There may be orders that were not told');
  }
  return { items: rows.map(rowOf), isLast: placed.length < PAGE_SIZE, page };
}

const tellFailure = (error: unknown) => showAlert(messageOf(error, 'Unable to fetch order history at the moment. Please try again.'));

/** Empty until `list.load(WHOLE_HISTORY)`; `OrderList` draws its items. */
export const useHistoryPages = () =>
  usePagedList<HistoryQuery, HistoryRow, Awaited<ReturnType<typeof fetchOrderHistory>>>(fetchOrderHistory, 1, tellFailure);

async function fetchPlacedOrders(_which: 'all', page: number) {
  const rows = await dataOf(OrderApi.fetchOrders({ page }), []);
  return { items: rows.map(rowOf), isLast: rows.length < PAGE_SIZE };
}

/** The short history, with one row for each order. Empty until `list.load('all')`. */
export const useOrderPages = () =>
  usePagedList<'all', HistoryRow, Awaited<ReturnType<typeof fetchPlacedOrders>>>(fetchPlacedOrders, 1, tellFailure);
