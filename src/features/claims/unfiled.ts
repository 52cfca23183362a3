/** For claims that are paid for, or have a courier, and may not be filed yet. */
import { dataOf } from '@/api/answers';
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

/**
 * Whether the claim shows in the status of its order's lines. Needed after a lost answer, as the shop refuses the same claim a second time.
 * Rejects when the order can't be loaded.
 */
export async function showsInOrder(orderId: Id, itemIds: Id[], status: RegExp): Promise<boolean> {
  const rows = await dataOf(OrderApi.getOrderItems(orderId));
  return itemIds.every((id) => rows.some((row) => isSameId(row.order_item_id, id) && status.test(row.item_status ?? '')));
}

/**
 * Whether the shop has got a claim for one of these lines since the shopper loaded them: from another tab or device, or from a sheet that she has
 * closed. Rejects when the order can't be loaded.
 */
export async function wasClaimedSince(orderId: Id, lines: OrderLineItem[], status: RegExp): Promise<boolean> {
  const known = lines.filter(({ item_status }) => item_status);
  if (!known.length) return false;
  const rows = await dataOf(OrderApi.getOrderItems(orderId));
  return known.some((line) =>
    rows.some((row) => isSameId(row.order_item_id, line.order_item_id) && row.item_status !== line.item_status && status.test(row.item_status ?? '')),
  );
}
