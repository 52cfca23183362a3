import { dataOf, messageOf, Refusal } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { usePagedList } from '@/components/async/usePagedList';
import type { OrderMini } from '@/records/orders';
import { showAlert } from '@/utils/toast';
import { withTimeout } from '@/utils/withTimeout';
import { readRows, withGoldInMaking, type OptionalRows } from './making';
import { readOrder, type Order, type OrderKind } from './order';

const PAGE_SIZE = 20;
const PATIENCE_MS = 3000;

export const NO_FILTERS = { status: 'all orders', time: 'anytime' };
export type OrderFilters = typeof NO_FILTERS;
export type HistoryQuery = OrderFilters & { text: string };
export const WHOLE_HISTORY: HistoryQuery = { ...NO_FILTERS, text: '' };

export type HistoryRow = { id: string; order: Order };

/** The id includes the line's, as each line of an order has its own row. */
function rowOf(row: OrderMini): HistoryRow {
  const order = readOrder(row);
  return { id: `${order.kind} ${order.id} ${order.line.id}`, order };
}

const searchOf = ({ text, status, time }: HistoryQuery) => ({
  ...(text !== '' && { search_text: text }),
  ...(status !== NO_FILTERS.status && { item_status: status }),
  ...(time !== NO_FILTERS.time && { time_period: time }),
});

export const isFiltered = (query: HistoryQuery) => Object.keys(searchOf(query)).length > 0;

/** The pending payments for jewellery. One for a membership, a wallet recharge or a re-plating is no order. */
const waitingOrders = (payments: OrderMini[]): OrderMini[] =>
  payments.filter(({ transaction_type }) => transaction_type === 'order' || transaction_type === 'mto').map((row) => ({ ...row, isPending: true }));

const NONE: OptionalRows = { rows: [] };

type Before = { items: HistoryRow[]; answer: { isWhole: boolean } | null };

/**
 * Loads one page of the history. The first page without filters begins with orders whose payment is pending and with gold in the making.
 * If one of those two lists fails, its rows are those on screen, and the history isn't `isWhole`. A search without results rejects, so that
 * the current rows stay on screen.
 */
export async function fetchOrderHistory(query: HistoryQuery, page: number, before?: Before) {
  const known = (kind: OrderKind) => (before?.items ?? []).flatMap(({ order }) => (order.kind === kind ? order.row : []));
  const isTop = page === 1 && !isFiltered(query);
  // Loaded first, so that an order that is paid meanwhile is in at least one of the answers.
  const pending = isTop ? await readRows(OrderApi.getTempOrders(), known('pending')) : NONE;
  const [madeToOrder, placed] = await Promise.all([
    isTop ? readRows(OrderApi.getMtoOrders(), known('mto')) : NONE,
    dataOf(OrderApi.fetchOrdersItem({ page, ...searchOf(query) }), []),
  ]);
  const rows = [...waitingOrders(pending.rows), ...madeToOrder.rows, ...placed];
  const failure = pending.failure ?? madeToOrder.failure;
  if (page === 1 && rows.length === 0) {
    if (!isTop) throw new Refusal('No orders found for Applied filter');
    if (failure) throw failure;
  }
  const isWhole = page === 1 ? !failure : before?.answer?.isWhole !== false;
  return { items: rows.map(rowOf), isLast: placed.length < PAGE_SIZE, page, isWhole };
}

const showFailure = (error: unknown) => showAlert(messageOf(error, 'Unable to fetch order history at the moment. Please try again.'));

/** Empty until `list.load(WHOLE_HISTORY)`. `OrderList` renders its items. */
export const useHistoryPages = () =>
  usePagedList<HistoryQuery, HistoryRow, Awaited<ReturnType<typeof fetchOrderHistory>>>(fetchOrderHistory, 1, showFailure);

async function fetchPlacedOrders(_which: 'all', page: number) {
  const orders = dataOf(OrderApi.fetchOrders({ page }), []);
  // Most shoppers have no gold that is being made, so the orders don't wait long for the shop to tell.
  const told = withGoldInMaking(orders).catch(() => undefined);
  const placed = await orders;
  const rows = (await withTimeout(PATIENCE_MS, told)) ?? placed;
  return { items: rows.map(rowOf), isLast: rows.length < PAGE_SIZE };
}

/** The short history, with one row for each order. Empty until `list.load('all')`. */
export const useOrderPages = () => usePagedList<'all', HistoryRow, Awaited<ReturnType<typeof fetchPlacedOrders>>>(fetchPlacedOrders, 1, showFailure);
