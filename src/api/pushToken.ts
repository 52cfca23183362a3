import { push } from '@/platform/vendors/push';
import { withTimeout } from '@/utils/withTimeout';

const REFRESH_INTERVAL = 30 * 60 * 1000;
/** Every request waits for its headers, and the service can take minutes on a poor line. */
const PATIENCE_MS = 1000;

let token: string | null = null;
let lastRefreshTime: number | null = null;
let asking: Promise<unknown> | undefined;
/** The shopper whose messages come to the token has signed out. */
let isLeft = false;

async function refresh(): Promise<void> {
  const now = Date.now();
  try {
    if (isLeft) await push.deleteToken();
    isLeft = false;
    const fresh = await push.getToken();
    // She signed out while it was asked for.
    if (isLeft) return refresh();
    if (!fresh) return;
    token = fresh;
    lastRefreshTime = now;
  } catch {
    // The token held before still names the device.
  }
}

/** Ends with the answer or with the patience; nobody asks again while the answer is out. */
const ask = () =>
  withTimeout(
    PATIENCE_MS,
    refresh().finally(() => (asking = undefined)),
  );

/** The device's push token, asked for anew every 30 minutes. */
export const FirebaseTokenData = {
  async get(): Promise<string | null> {
    if (lastRefreshTime === null || Date.now() - lastRefreshTime >= REFRESH_INTERVAL) await (asking ??= ask());
    return token;
  },

  /** After a sign-out: the backend goes on sending the former shopper's messages to the token that it knows. */
  renew(): void {
    isLeft = true;
    token = null;
    lastRefreshTime = null;
    asking ??= ask();
  },
};
