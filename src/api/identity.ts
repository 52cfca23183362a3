import { keyValue } from '@/platform/keyValue';
import { tokenStore } from '@/platform/tokenStore';
import { installationId } from '@/platform/vendors/installationId';
import { KEYS } from '@/config/storageKeys';
import type { Id, UserProfile } from '@/records';
import { parseJson } from '@/utils/json';
import { makeRandomId } from '@/utils/randomId';

/** Undefined until it was read or written once. */
let heldToken: string | undefined;
/** Counts sign-ins and sign-outs, the end of a guest's checkout among them. */
let logins = 0;

/** The login token, "" when nobody is signed in. Never rejects. */
export async function fetchToken(): Promise<string> {
  if (heldToken === undefined) {
    try {
      const stored = await tokenStore.read();
      // A sign-in or sign-out may have happened meanwhile: it wins.
      heldToken ??= stored && stored !== 'null' ? stored : '';
    } catch {
      // Not remembered: a phone that is still locked can give the token later.
      return heldToken ?? '';
    }
  }
  return heldToken;
}

/** Whether somebody is signed in, also before the first request. Never rejects. */
export const checkToken = async (): Promise<boolean> => !!(await fetchToken());

/** Known once the token was read, which the first request does. */
export const isSignedIn = (): boolean => !!heldToken;

/** Holds from this moment, also when the device refuses to store it: then the promise rejects. */
export function updateToken(token: string): Promise<void> {
  heldToken = token;
  logins++;
  return tokenStore.write(token);
}

/**
 * For every answer that writes something of the shopper's. Take `const isSameLogin = sameLogin()` before asking, and
 * write only if `isSameLogin()`: after a sign-in or a sign-out the answer is somebody else's.
 */
export function sameLogin(): () => boolean {
  const asked = logins;
  return () => asked === logins;
}

/** Names this device's visitor while she has no profile. */
export const guestId = installationId(KEYS.guest_id, () => makeRandomId(30));

/** Names the visitor to the backend: the signed-in profile's id, else an id made once on this device. Never rejects. */
export async function getVisitorId(): Promise<Id> {
  const profile = parseJson<UserProfile>(await keyValue.get(KEYS.user_profile));
  return profile?.id || guestId();
}
