import { push } from '@/platform/vendors/push';

const REFRESH_INTERVAL = 30 * 60 * 1000;

let token: string | null = null;
let lastRefreshTime: number | null = null;

/** The device's push token, asked for anew every 30 minutes. */
export const FirebaseTokenData = {
  async get(): Promise<string | null> {
    const now = Date.now();
    if (token && lastRefreshTime !== null && now - lastRefreshTime < REFRESH_INTERVAL) return token;
    try {
      const fresh = await push.getToken();
      if (fresh) {
        token = fresh;
        lastRefreshTime = now;
      }
    } catch {
      // The token held before still names the device.
    }
    return token;
  },
};
