import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { tokenStore } from '@/platform/tokenStore';
import { installationId } from '@/platform/vendors/installationId';
import type { Id, UserProfile } from '@/records';
import { parseJson } from '@/utils/json';
import { makeRandomId } from '@/utils/randomId';

/** Undefined until the token is first read or written. */
let heldToken: string | undefined;
/** Counts sign-ins and sign-outs, including the end of a guest's checkout. */
let logins = 0;

/** The login token, "" when nobody is signed in. Never rejects. */
export async function fetchToken(): Promise<string> {
  if (heldToken === undefined) {
    try {
      const stored = await tokenStore.read();
      // If somebody has signed in or out meanwhile, that token counts.
      heldToken ??= stored && stored !== 'null' ? stored : '';
    } catch {
      // Not remembered, so that it is read again: a locked phone refuses it until it is unlocked.
      return heldToken ?? '';
    }
  }
  return heldToken;
}

/** Whether somebody is signed in, also before the first request. Never rejects. */
export const checkToken = async (): Promise<boolean> => !!(await fetchToken());

/** Always false until the token has been read, which the first request does. */
export const isSignedIn = (): boolean => !!heldToken;

/** Whether the token has been read and there is none. While a locked phone refuses it, this is false too. */
export const isSignedOut = (): boolean => heldToken === '';

/** Whether another tab of the browser has signed in or out since. This one then restarts soon, and must not change what is stored of the shopper. */
export const isLoginReplaced = (): boolean => tokenStore.replacement() !== undefined;

/** Whether another tab has signed somebody in since. */
export const isSignedInElsewhere = (): boolean => !!tokenStore.replacement();

/** The new token counts at once, even if the device can't store it; the promise then rejects. "" never ends a login that another tab has made since. */
export async function updateToken(token: string): Promise<void> {
  heldToken = token;
  logins++;
  if (token || !isLoginReplaced()) await tokenStore.write(token);
}

/**
 * For every answer that changes the shopper's stored data. Call `const isSameLogin = sameLogin()` before the request, and
 * store the answer only if `isSameLogin()`. Otherwise somebody has signed in or out since, and it isn't about her.
 */
export function sameLogin(): () => boolean {
  const before = logins;
  return () => before === logins && !isLoginReplaced();
}

/** Identifies a visitor who isn't signed in. */
export const guestId = installationId(KEYS.guest_id, () => makeRandomId(30));

/** Identifies the visitor to the backend: the id of her profile, else one that this device made once. Never rejects. */
export async function getVisitorId(): Promise<Id> {
  const profile = parseJson<UserProfile>(await keyValue.get(KEYS.user_profile));
  return profile?.id || guestId();
}
