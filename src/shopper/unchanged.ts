import { keyValue } from '@/platform/keyValue';
import type { Id } from '@/records';

const DAY_MS = 24 * 60 * 60 * 1000;

/** Whether the stored products are still the same as on the server, and were loaded within the last day. Also for viewed products. */
export async function noChangeInWishList(localIds: Id[], serverIds: Id[], stampKey: string): Promise<boolean> {
  const stamp = await keyValue.get(stampKey);
  const isFresh = !!stamp && Date.now() - Number(stamp) <= DAY_MS;
  return isFresh && localIds.length === serverIds.length && serverIds.every((id) => localIds.includes(id));
}

export const stampNow = (stampKey: string): Promise<void> => keyValue.set(stampKey, String(Date.now())).catch(() => undefined);

/** The product ids in a list of rows, without missing ones. */
export const productIds = (rows: { product_id?: Id }[]): Id[] =>
  rows.map((row) => row?.product_id).filter((id) => id !== undefined && id !== null && id !== '') as Id[];
