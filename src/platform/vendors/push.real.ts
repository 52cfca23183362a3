import * as Fcm from '@react-native-firebase/messaging';
import { PermissionsAndroid, Platform } from 'react-native';
import { keyValue } from '../keyValue';
import { eventSource } from './eventSource';
import type { Push, PushMessage, PushPermission } from './push';

const messaging = Fcm.getMessaging();

const moengage: typeof import('./moengage.real').fromFirebase | null = process.env.EXPO_PUBLIC_MOENGAGE_APP_ID
  ? require('./moengage.real').fromFirebase
  : null;

// The system shows a message's notification by itself, but MoEngage draws its own. Without a handler the package warns of each one.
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

/** The token by which others than Firebase reach this phone: on iOS that is Apple's. */
export const systemToken = async (firebaseToken: string) => (Platform.OS === 'ios' ? Fcm.getAPNSToken(messaging) : firebaseToken);

const told = new Set<string>();

/** A tap comes as an event and is kept as the launch's message besides: on iOS when it starts the app, on both when it brings it back. */
function isNew({ messageId }: Fcm.RemoteMessage): boolean {
  if (!messageId) return true;
  if (told.has(messageId)) return false;
  told.add(messageId);
  return true;
}

// Both can come before the home screen listens.
const opened = eventSource<PushMessage>();
const tokens = eventSource<string>();
Fcm.onNotificationOpenedApp(messaging, (message) => isNew(message) && opened.send(message));
Fcm.onTokenRefresh(messaging, tokens.send);

/** Android tells only in its answer to a request that it won't ask again. */
const NEVER_AGAIN = 'vendors:pushNeverAgain';
/** Older ones ask nobody: there notifications are on until the shopper turns them off in the settings. */
const androidAsks = () => Number(Platform.Version) >= 33;

async function permission(): Promise<PushPermission> {
  const status = await Fcm.hasPermission(messaging);
  if (status > Fcm.AuthorizationStatus.DENIED) return 'granted';
  if (Platform.OS === 'ios') return status === Fcm.AuthorizationStatus.NOT_DETERMINED ? 'denied' : 'blocked';
  return androidAsks() && !(await keyValue.get(NEVER_AGAIN)) ? 'denied' : 'blocked';
}

const hasPermission = async () => (await permission()) === 'granted';

/** On Android the package's own request asks nobody and says "granted". */
async function ask(): Promise<boolean> {
  if (Platform.OS === 'ios') await Fcm.requestPermission(messaging);
  else if (androidAsks()) {
    const answer = await PermissionsAndroid.request('android.permission.POST_NOTIFICATIONS');
    await keyValue.set(NEVER_AGAIN, answer === 'never_ask_again' ? 'yes' : '').catch(() => undefined);
  }
  return hasPermission();
}

let asking: Promise<boolean> | undefined;

export const push: Push = {
  registerDevice: () => Fcm.registerDeviceForRemoteMessages(messaging),
  enableAutoInit: () => Fcm.setAutoInitEnabled(messaging, true),
  permission,
  hasPermission,
  // Android refuses a second request while the first one's question shows, and that would pass for the shopper's answer.
  requestPermission: () => (asking ??= ask().finally(() => (asking = undefined))),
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
