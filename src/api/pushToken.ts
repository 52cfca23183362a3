import { push } from '@/platform/vendors/push';

const REFRESH_INTERVAL = 30 * 60 * 1000;
/** Every request waits for its headers, and the service can take minutes on a poor line. */
const PATIENCE_MS = 1000;

let token: string | null = null;
let lastRefreshTime: number | null = null;
let asking: Promise<void> | undefined;

async function refresh(): Promise<void> {
  const now = Date.now();
  try {
    const fresh = await push.getToken();
    if (!fresh) return;
    token = fresh;
    lastRefreshTime = now;
  } catch {
    // The token held before still names the device.
  }
}

/** Ends with the answer or with the patience; nobody asks again while the answer is out. */
const ask = () =>
  new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, PATIENCE_MS);
    refresh().then(() => {
      clearTimeout(timer);
      asking = undefined;
      resolve();
    });
  });

/** The device's push token, asked for anew every 30 minutes. */
export const FirebaseTokenData = {
  async get(): Promise<string | null> {
    if (lastRefreshTime === null || Date.now() - lastRefreshTime >= REFRESH_INTERVAL) await (asking ??= ask());
    return token;
  },
};
