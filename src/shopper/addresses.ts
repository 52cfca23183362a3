/*
 * Writes the shopper's addresses to the device as one JSON object with an `items` list, replacing
 * the former list whole, and reads them back.
 */
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import type { UserAddress } from '@/records';
import { itemsIn } from './storedList';

/** Rejects when the device can't store them. */
export async function saveAddresss(addresses: UserAddress[]): Promise<true> {
  await keyValue.set(KEYS.addresses, JSON.stringify({ items: addresses }));
  return true;
}

export const getAddresses = async () => itemsIn(await keyValue.get(KEYS.addresses)) as UserAddress[];
