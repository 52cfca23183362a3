/*
 * Stores the shopper's addresses on the device as one {items} object, which each save replaces
 * whole; stored data without an `items` array reads back as an empty list.
 */
import { keyValue } from '@/platform/keyValue';
import { KEYS } from '@/shell/config/storageKeys';
import type { UserAddress } from '@/store/models';
import { parseJson } from '@/utils/json';

/** Rejects when the device refuses. */
export async function saveAddresss(addresses: UserAddress[]): Promise<true> {
  await keyValue.set(KEYS.addresses, JSON.stringify({ items: addresses }));
  return true;
}

export async function getAddresses(): Promise<UserAddress[]> {
  const stored = parseJson<{ items?: unknown }>(await keyValue.get(KEYS.addresses));
  return Array.isArray(stored?.items) ? stored.items : [];
}
