import { keyValue } from '@/platform/keyValue';
import type { Id } from '@/records';

const DAY_MS = 24 * 60 * 60 * 1000;

/** Whether the products that the device holds, wished or viewed, are still the server's and were loaded within a day. */
export async function noChangeInWishList(localIds: Id[], serverIds: Id[], stampKey: string): Promise<boolean> {
  const stamp = await keyValue.get(stampKey);
  const isFresh = !!stamp && Date.now() - Number(stamp) <= DAY_MS;
  return isFresh && localIds.length === serverIds.length && serverIds.every((id) => localIds.includes(id));
}

export const stampNow = (stampKey: string): Promise<void> => keyValue.set(stampKey, String(Date.now())).catch(() => undefined);

/** The products that a list of rows names. */
export const productIds = (rows: { product_id?: Id }[]): Id[] =>
  rows.map((row) => row?.product_id).filter((id) => id !== undefined && id !== null && id !== '') as Id[];
