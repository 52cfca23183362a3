/** For a claim whose costly half is done and that the shop may not have yet. */
import { dataOf } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { keyValue } from '@/platform/keyValue';
import type { Id } from '@/records';
import { isSameId } from '@/utils/ids';
import { parseJson } from '@/utils/json';

/** Also in memory, for a device that refuses to write. */
const remembered = new Map<string, unknown>();

/** Null forgets it. Never rejects. */
export async function keep<Kept>(key: string, kept: Kept | null): Promise<void> {
  remembered.set(key, kept);
  await (kept ? keyValue.set(key, JSON.stringify(kept)) : keyValue.remove(key)).catch(() => undefined);
}

export async function keptUnder<Kept>(key: string): Promise<Kept | null> {
  return remembered.has(key) ? (remembered.get(key) as Kept | null) : parseJson<Kept>(await keyValue.get(key));
}

/** A request whose answer was lost is refused the second time, but shows in the status of its lines. Rejects when the order can't be asked. */
export async function showsInOrder(orderId: Id, itemIds: Id[], status: RegExp): Promise<boolean> {
  const rows = await dataOf(OrderApi.getOrderItems(orderId));
  return itemIds.every((id) => rows.some((row) => isSameId(row.order_item_id, id) && status.test(row.item_status ?? '')));
}
