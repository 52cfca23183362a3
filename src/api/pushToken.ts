import { push } from '@/platform/vendors/push';
import { withTimeout } from '@/utils/withTimeout';

const REFRESH_INTERVAL = 30 * 60 * 1000;
/** Every request to the backend waits for the token, and on a poor connection the push service can take minutes. */
const TIMEOUT_MS = 1000;

let token: string | null = null;
let lastRefreshTime: number | null = null;
let refreshing: Promise<unknown> | undefined;
/** The shopper has signed out, but her messages would still come to this token. */
let isOutdated = false;

async function refresh(): Promise<void> {
  const now = Date.now();
  try {
    if (isOutdated) await push.deleteToken();
    isOutdated = false;
    const fresh = await push.getToken();
    // She signed out during the request, so the new token is hers too.
    if (isOutdated) return refresh();
    if (!fresh) return;
    token = fresh;
    lastRefreshTime = now;
  } catch {
    // The previous token still works.
  }
}

/** Resolves after the timeout at the latest. Until the service has answered, no second refresh starts. */
const startRefresh = () =>
  withTimeout(
    TIMEOUT_MS,
    refresh().finally(() => (refreshing = undefined)),
  );

/** The device's push token, requested again every 30 minutes. */
export const FirebaseTokenData = {
  async get(): Promise<string | null> {
    if (lastRefreshTime === null || Date.now() - lastRefreshTime >= REFRESH_INTERVAL) await (refreshing ??= startRefresh());
    return token;
  },

  /** Call it after a sign-out: the backend goes on sending her messages to the old token. */
  renew(): void {
    isOutdated = true;
    token = null;
    lastRefreshTime = null;
    refreshing ??= startRefresh();
  },
};
