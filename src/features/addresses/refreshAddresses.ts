import { fetchToken, sameLogin } from '@/api/identity';
import { UserApi } from '@/api/user';
import type { UserAddress } from '@/records';
import { saveAddresss } from '@/shopper/addresses';
import { store } from '@/store';
import { setUserAddresses } from '@/store/actions';
import { unlessOvertaken } from '@/utils/newest';

const FRESH_MS = 3_600_000;

const begin = unlessOvertaken();

/** Storage keeps the server's order; the store has the newest address first. */
function keep(oldestFirst: UserAddress[]) {
  saveAddresss(oldestFirst).catch(() => undefined);
  store.dispatch(setUserAddresses([...oldestFirst].reverse()));
}

/** Reloads the saved addresses into the store and resolves with them, newest first; with null when the answer has no list. Rejects if it fails. */
export async function reloadAddresses(): Promise<UserAddress[] | null> {
  const isSameLogin = sameLogin();
  const isInTime = begin();
  if (!(await fetchToken())) return null;
  const list = (await UserApi.fetchAddress()).data?.data;
  if (!Array.isArray(list) || !isSameLogin()) return null;
  if (isInTime()) keep(list);
  return store.getState().address.addresses;
}

/**
 * Like `reloadAddresses`, but never rejects: it resolves with null whenever nothing was fetched.
 * If `lastFetch` is given, the addresses are fetched only when that is more than an hour ago.
 */
export async function refreshAddresses(lastFetch: number | null = null): Promise<UserAddress[] | null> {
  if (lastFetch && Date.now() - lastFetch < FRESH_MS) return null;
  return reloadAddresses().catch(() => null);
}

/** When the answer to a change was lost, so that the shop's addresses may be others than the app's. */
let outdatedAt = -Infinity;
export const outdateAddresses = () => void (outdatedAt = Date.now());

/** For a screen that shows the addresses: fetches them only if those in the store are older than an hour, or outdated. */
export function refreshOldAddresses() {
  const { last_updated } = store.getState().address;
  return refreshAddresses(last_updated && last_updated > outdatedAt ? last_updated : null);
}

/** Removes a deleted address from the device, without a request. */
export const forgetAddress = ({ id }: UserAddress) =>
  keep(
    store
      .getState()
      .address.addresses.filter((address) => address.id !== id)
      .reverse(),
  );
