/*
 * Connects push messages to the app: the device's token goes to the attribution service and the
 * backend, and a tapped message opens a screen.
 */
import { fcmService } from '@/analytics/pushService';
import { HomeApi } from '@/api/home';
import { fetchToken } from '@/api/identity';
import { openTarget } from '@/navigation/openTarget';
import { attribution } from '@/platform/vendors/attribution';
import type { PushMessage } from '@/platform/vendors/push';
import { parseJson } from '@/utils/json';

async function onRegister(token: string) {
  attribution.setUninstallToken(token);
  // The backend gets the token only if there is a login token, and a failed request is ignored.
  if (await fetchToken()) HomeApi.firebaseToken({ firebase_token: token }).catch(() => undefined);
}

/** Ignores messages that arrive while the app is open, as the screen shows the same. */
const onNotification = () => undefined;

function onOpenNotification({ data, notification }: PushMessage) {
  const { pageToOpen, pageData } = data ?? {};
  const title = String(notification?.title ?? '').toLowerCase();
  // A named screen wins. Without one, a title such as "Order Placed" leads to the orders, and
  // other messages open nothing.
  if (typeof pageToOpen === 'string' && pageToOpen) {
    openTarget({ pageToOpen, pageData: typeof pageData === 'string' ? parseJson(pageData) : null });
  } else if (title.includes('placed') || title.includes('canceled')) {
    openTarget({ pageToOpen: 'MyOrders' });
  }
}

/** Returns a function that stops listening. */
export function listenToPushMessages(): () => void {
  let isOver = false;
  fcmService.registerAppWithFCM().then(() => {
    // Listening may have ended before the registration resolved; without this check the handlers
    // would be attached after `unRegister`.
    if (!isOver) fcmService.register(onRegister, onNotification, onOpenNotification, null);
  });
  return () => {
    isOver = true;
    fcmService.unRegister();
  };
}
