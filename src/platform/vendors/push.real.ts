import * as Fcm from '@react-native-firebase/messaging';
import { PermissionsAndroid, Platform } from 'react-native';
import { keyValue } from '../keyValue';
import { eventSource } from './eventSource';
import type { Push, PushMessage, PushPermission } from './push';

const messaging = Fcm.getMessaging();

const moengage: typeof import('./moengage.real').fromFirebase | null = process.env.EXPO_PUBLIC_MOENGAGE_APP_ID
  ? require('./moengage.real').fromFirebase
  : null;

// Only MoEngage's messages need handling, as the system shows all others itself. Without a handler the package would log warnings.
Fcm.setBackgroundMessageHandler(messaging, async (message) => moengage?.message(message));
if (moengage) {
  Fcm.onMessage(messaging, moengage.message);
  Fcm.onTokenRefresh(messaging, moengage.token);
}

async function getToken(): Promise<string> {
  const token = await Fcm.getToken(messaging);
  moengage?.token(token);
  return token;
}

/** The token with which services other than Firebase send push messages to this phone. On iOS that is Apple's. */
export const systemToken = async (firebaseToken: string) => (Platform.OS === 'ios' ? Fcm.getAPNSToken(messaging) : firebaseToken);

const reported = new Set<string>();

/**
 * The same tap can arrive twice, as an event and as the launch's message: on iOS if it starts the app, on both systems if
 * it brings the app back. It must be reported only once.
 */
function isNew({ messageId }: Fcm.RemoteMessage): boolean {
  if (!messageId) return true;
  if (reported.has(messageId)) return false;
  reported.add(messageId);
  return true;
}

// Taps and tokens can come before the home screen listens for them.
const opened = eventSource<PushMessage>();
const tokens = eventSource<string>();
Fcm.onNotificationOpenedApp(messaging, (message) => isNew(message) && opened.send(message));
Fcm.onTokenRefresh(messaging, tokens.send);

/** The storage key for whether Android won't ask again. Android says so only in its answer to a request. */
const NEVER_AGAIN = 'vendors:pushNeverAgain';
/** Older versions don't ask: there notifications are on until the shopper turns them off in the settings. */
const androidAsks = () => Number(Platform.Version) >= 33;

async function permission(): Promise<PushPermission> {
  const status = await Fcm.hasPermission(messaging);
  if (status > Fcm.AuthorizationStatus.DENIED) return 'granted';
  if (Platform.OS === 'ios') return status === Fcm.AuthorizationStatus.NOT_DETERMINED ? 'denied' : 'blocked';
  return androidAsks() && !(await keyValue.get(NEVER_AGAIN)) ? 'denied' : 'blocked';
}

const hasPermission = async () => (await permission()) === 'granted';

/** On Android the package's own request doesn't ask the shopper and always returns "granted". */
async function ask(): Promise<boolean> {
  if (Platform.OS === 'ios') await Fcm.requestPermission(messaging);
  else if (androidAsks()) {
    const answer = await PermissionsAndroid.request('android.permission.POST_NOTIFICATIONS');
    await keyValue.set(NEVER_AGAIN, answer === 'never_ask_again' ? 'yes' : '').catch(() => undefined);
  }
  return hasPermission();
}

let request: Promise<boolean> | undefined;

export const push: Push = {
  registerDevice: () => Fcm.registerDeviceForRemoteMessages(messaging),
  enableAutoInit: () => Fcm.setAutoInitEnabled(messaging, true),
  permission,
  hasPermission,
  // All callers share one request. While its dialog is open, Android refuses a second one, which would look like the shopper's refusal.
  requestPermission: () => (request ??= ask().finally(() => (request = undefined))),
  getToken,
  deleteToken: () => Fcm.deleteToken(messaging),
  onTokenRefresh: tokens.subscribe,
  onForeground: (listener) => Fcm.onMessage(messaging, listener),
  onOpened: opened.subscribe,
  async initialMessage() {
    const message = await Fcm.getInitialNotification(messaging);
    return message && isNew(message) ? message : null;
  },
};
