/** For claims that are paid for, or have a courier, and may not be filed yet. */
import { dataOf, isUndecided } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { keyValue } from '@/platform/keyValue';
import type { Id } from '@/records';
import type { OrderLineItem } from '@/records/orders';
import { isSameId } from '@/utils/ids';
import { parseJson } from '@/utils/json';

/** Values are also kept in memory, in case the device can't store them. */
const inMemory = new Map<string, unknown>();

/** Null deletes the value. Never rejects. */
export async function save<Value>(key: string, value: Value | null): Promise<void> {
  inMemory.set(key, value);
  await (value ? keyValue.set(key, JSON.stringify(value)) : keyValue.remove(key)).catch(() => undefined);
}

export async function load<Value>(key: string): Promise<Value | null> {
  return inMemory.has(key) ? (inMemory.get(key) as Value | null) : parseJson<Value>(await keyValue.get(key));
}

type Line = Pick<OrderLineItem, 'order_item_id' | 'item_status'>;

/** How the status of a claim reads before it has ended. Until then the shop refuses another one. */
const UNDER_WAY = /request|pick|approv/i;

/**
 * A line can have several rows, as an earlier claim may have taken some of its pieces. It is claimed if one of them says so, and none still has the
 * status that the shopper has seen. An earlier claim that has ended doesn't count. If no status is given, every row has to say so.
 */
function isClaimed(rows: Line[], { order_item_id, item_status: seen }: Line, status: RegExp): boolean {
  const statuses = rows.flatMap((row) => (isSameId(row.order_item_id, order_item_id) ? (row.item_status ?? '') : []));
  const others = statuses.filter((each) => !status.test(each));
  return others.length < statuses.length && !(seen ? statuses.includes(seen) && !UNDER_WAY.test(seen) : others.length);
}

/** None if the shop keeps no status of the order's lines. Rejects when it hasn't answered. */
async function keptRows(orderId: Id): Promise<OrderLineItem[]> {
  const rows = await dataOf(OrderApi.getOrderItems(orderId)).catch((error: unknown) => {
    if (isUndecided(error)) throw error;
  });
  return Array.isArray(rows) ? rows : [];
}

/**
 * Whether the claim shows in the status of its order's lines. Needed after a lost answer, as the shop refuses the same claim a second time. Rejects
 * when the shop hasn't answered.
 */
export async function showsInOrder(orderId: Id, lines: Line[], status: RegExp): Promise<boolean> {
  const rows = await keptRows(orderId);
  return lines.every((line) => isClaimed(rows, line, status));
}

/**
 * Whether the shop has got a claim for one of these lines since the shopper loaded them: from another tab or device, or from a sheet that she has
 * closed. Rejects when the shop hasn't answered.
 */
export async function wasClaimedSince(orderId: Id, lines: Line[], status: RegExp): Promise<boolean> {
  const known = lines.filter(({ item_status }) => item_status);
  if (!known.length) return false;
  const rows = await keptRows(orderId);
  return known.some((line) => isClaimed(rows, line, status));
}
