import { dataOf, isUnanswered, Refusal } from '@/api/answers';
import type { ApiAnswer } from '@/api/client';
import { OrderApi, ReplatingApi } from '@/api/orders';
import type { Bill } from '@/features/bill';
import { readOrder, type Order } from '@/features/orders/order';
import { getReqType } from '@/features/orders/statuses';
import type { Id } from '@/records';
import type { OrderDetail, OrderLineItem, RefundEntry } from '@/records/orders';
import { ensureProfile } from '@/shopper/account';
import { isAmong, isSameId } from '@/utils/ids';
import { showAlert } from '@/utils/toast';
import { withTimeout } from '@/utils/withTimeout';
import { currentActionOf, warrantyRefusalOf, type CurrentAction } from './actions';
import { mergeItems, ownLines, showPendingData, statusByLines, withEffectiveStatus } from './lines';
import { handleTempOrderRes } from './orderBill';

export const NOT_FOUND = "Order details couldn't be found. Please try again after some time";

type ReplatingAnswer = Awaited<ReturnType<typeof ReplatingApi.getReplatingStatus>>;
type Replating = NonNullable<ReplatingAnswer['data']['data']>;

/** Everything that the screen shows of an order. */
export type ShownOrder = {
  order: Order;
  /** `items` holds only the lines on the screen. */
  details: OrderDetail;
  lines: OrderLineItem[];
  /** Of all lines of the order: the cancellation sheet shows them, as an order is cancelled as a whole. */
  pictures: string[];
  itemId?: Id;
  storedBill?: Bill;
  refunds: RefundEntry[];
  action: CurrentAction;
  /** Why the warranty can't be claimed although the order is in its warranty period. */
  warrantyRefusal?: string;
  replating?: Replating;
  loadedAt: number;
};

/** The data of an answer, or undefined when the request fails. */
export const optional = <Data>(request: Promise<ApiAnswer<Data>>): Promise<Data | undefined> =>
  request.then(
    ({ data: answer }) => answer.data ?? undefined,
    () => undefined,
  );

/** For an order with a pending payment or in the making: everything shown is in the history's row. */
export const storedOrder = (order: Order): ShownOrder => ({
  order,
  details: { shipping_address: order.row.order_data?.shipping_address, billing_address: order.row.order_data?.billing_address },
  lines: withEffectiveStatus(order, showPendingData(order)),
  pictures: [],
  storedBill: handleTempOrderRes(order, order.row.order_data),
  refunds: [],
  action: 'No Actions',
  loadedAt: 0,
});

/**
 * Once an order in the making was shipped or cancelled, it is no longer in the list of those, and its current status is
 * loaded by its name. Undefined while it is still in the making, or when a request fails.
 */
export async function madeMeanwhile(order: Order): Promise<ShownOrder | undefined> {
  const making = await optional(OrderApi.getMtoOrders());
  if (!Array.isArray(making) || making.some(({ id }) => isSameId(id, order.id))) return undefined;
  const order_status = (await optional(OrderApi.fetchOrderByName(order.number)))?.order_status;
  return order_status ? storedOrder(readOrder({ ...order.row, order_status })) : undefined;
}

/** For a request sent before it is known to be needed: if it isn't, its failure doesn't matter. */
function early<Answer>(request: Promise<Answer>): Promise<Answer> {
  request.catch(() => undefined);
  return request;
}

const PATIENCE_MS = 5000;

/** Undefined for a part that stalls: five seconds after the order's details have arrived, the order is shown without it. */
type InTime = <Part>(part: Promise<Part>) => Promise<Part | undefined>;

const inTimeAfter =
  (details: Promise<unknown>): InTime =>
  (part) => {
    const stalls = details.then(
      () => withTimeout(PATIENCE_MS, part),
      () => undefined,
    );
    return Promise.race([part, stalls]);
  };

/**
 * The status of `before` or `opened` may be out of date. It only decides which blacklist is requested along with the rest. If the blacklist
 * stalls, the last known one counts: the shop checks each claim itself.
 */
async function fetchEssentials(opened: Order, before: ShownOrder | undefined, request: Promise<OrderDetail>, inTime: InTime) {
  const { id } = opened;
  const lastStatus = (before?.order ?? opened).status;
  const fetchBlacklist = (status: string) => inTime(OrderApi.returnBlacklist({ req_type: getReqType(status), id }));
  const likelyBlacklist = early(fetchBlacklist(lastStatus));
  try {
    const [details, rows] = await Promise.all([request, inTime(optional(OrderApi.getOrderItems(id)))]);
    const all = details.items ?? [];
    const { itemId, lines: own } = ownLines(opened, all);
    const merged = mergeItems(own, rows);
    const order = readOrder({ ...opened.row, order_status: statusByLines(opened.status, merged, mergeItems(all, rows)) });
    const isRightOne = getReqType(order.status) === getReqType(lastStatus);
    const answer = await (isRightOne ? likelyBlacklist : fetchBlacklist(order.status));
    const lastKnown = isRightOne ? before?.lines.flatMap(({ blackListed, variant_id }) => (blackListed ? variant_id : [])) : undefined;
    const blacklist = answer ? answer.data.data : lastKnown;
    const lines = merged.map((line) => ({ ...line, blackListed: isAmong(line.variant_id, blacklist) }));
    return { order, itemId, details: { ...details, items: own }, lines, pictures: all.flatMap(({ src }) => src || []) };
  } catch (error) {
    throw isUnanswered(error) || (error instanceof Refusal && error.message) ? error : new Refusal(NOT_FOUND);
  }
}

async function readReplating(request: Promise<ReplatingAnswer | undefined>): Promise<Replating | undefined> {
  try {
    const answer = (await request)?.data;
    if (!answer) throw new Error('No answer in time');
    return answer.success && answer.data?.is_active ? answer.data : undefined;
  } catch {
    showAlert('We couldn’t check replating for this piece. Please try again later.');
    return undefined;
  }
}

/** Rejects when the details or the blacklist fail to load. Other parts that fail or stall are taken from `before`. */
export async function loadOrder(opened: Order, before?: ShownOrder): Promise<ShownOrder> {
  const { id, number } = opened;
  const request = early(dataOf(OrderApi.orderDetails({ id })));
  const inTime = inTimeAfter(request);
  const fetchReplating = () => inTime(ReplatingApi.getReplatingStatus());
  const likelyReplating = (before?.order ?? opened).status === 'closed' ? early(fetchReplating()) : undefined;
  const [{ order, lines, ...essentials }, pending, refunds, leastOrders, warranty, profile] = await Promise.all([
    fetchEssentials(opened, before, request, inTime),
    inTime(optional(OrderApi.getTempOrderFromOrderName(number))),
    inTime(optional(OrderApi.getRefundItems({ order_id: id }))),
    inTime(optional(OrderApi.getWarrantyOrderCount())),
    inTime(optional(OrderApi.warrantyBlacklist({ order_id: id }))),
    inTime(ensureProfile()),
  ]);
  const isReplatable = lines.some((line) => line.item_status === 'closed');
  const replating = isReplatable ? await readReplating(likelyReplating ?? fetchReplating()) : undefined;
  const hasEnoughOrders = (Number(profile?.order_count) || 0) >= (Number(leastOrders) || 0);
  const facts = { warranty, hasEnoughOrders, isReplatingActive: !!replating, earlier: before?.action };

  return {
    ...essentials,
    order,
    lines: withEffectiveStatus(order, lines),
    storedBill: handleTempOrderRes(order, pending?.order_data) ?? before?.storedBill,
    refunds: Array.isArray(refunds?.data) ? refunds.data : (before?.refunds ?? []),
    action: currentActionOf(order, lines, facts),
    warrantyRefusal: warrantyRefusalOf(order, lines, facts, !!profile),
    replating: replating ?? before?.replating,
    loadedAt: Date.now(),
  };
}
