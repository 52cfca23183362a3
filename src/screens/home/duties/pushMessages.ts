/*
 * Registers for push messages, passes the device's token on, and turns a tap on a message into
 * navigation, until the returned function is called.
 */
import { fcmService } from '@/analytics/pushService';
import { HomeApi } from '@/api/home';
import { fetchToken } from '@/api/identity';
import { attribution } from '@/platform/vendors/attribution';
import type { PushMessage } from '@/platform/vendors/push';
import { openTarget } from '@/navigation/openTarget';
import { parseJson } from '@/utils/json';

async function onRegister(token: string) {
  attribution.setUninstallToken(token);
  // Attribution has the token by now, whoever uses the device; the backend's copy depends on a
  // login token.
  if (await fetchToken()) HomeApi.firebaseToken({ firebase_token: token }).catch(() => undefined);
}

/** While the app is open, a message says nothing that the screen doesn't. */
const onNotification = () => undefined;

function onOpenNotification({ data, notification }: PushMessage) {
  const { pageToOpen, pageData } = data ?? {};
  const title = String(notification?.title ?? '').toLowerCase();
  if (typeof pageToOpen === 'string' && pageToOpen) {
    // Page data that aren't text are replaced by null, so the screen opens without them.
    openTarget({ pageToOpen, pageData: typeof pageData === 'string' ? parseJson(pageData) : null });
  } else if (title.includes('placed') || title.includes('canceled')) {
    openTarget({ pageToOpen: 'MyOrders' });
  }
}

/** Gives the end of it. */
export function listenToPushMessages(): () => void {
  let isOver = false;
  fcmService.registerAppWithFCM().then(() => {
    // `registerAppWithFCM` can resolve after the listener was ended. The flag then prevents a late
    // registration, which the earlier `unRegister` could not undo.
    if (!isOver) fcmService.register(onRegister, onNotification, onOpenNotification, null);
  });
  return () => {
    isOver = true;
    fcmService.unRegister();
  };
}
