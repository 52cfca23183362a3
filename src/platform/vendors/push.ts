import { keyValue } from '../keyValue';
import { inboxSource } from './demoInbox';
import { eventSource, type Unsubscribe } from './eventSource';
import { installationId, randomPart } from './installationId';
import type { Real } from './real';
import { expose, record } from './record';

export type PushMessage = {
  data?: Record<string, unknown>;
  notification?: { title?: string; body?: string };
};

/** "denied": the app may ask again. "blocked": only the device's settings can change it. */
export type PushPermission = 'granted' | 'denied' | 'blocked';

const LAUNCH_MESSAGE = 'vendors:launchMessage';

const TOKEN = 'vendors:pushToken';

const tokenSource = () => installationId(TOKEN, () => `${randomPart()}:${randomPart()}${randomPart()}`);
let token = tokenSource();
const tokens = eventSource<string>();
const foreground = eventSource<PushMessage>();
const opened = inboxSource<PushMessage>('tappedPush');
let permission: PushPermission = 'granted';

/** Firebase Cloud Messaging. The stand-in always has permission, so it never asks. */
export const pushStandIn = expose('push', {
  /** iOS only: both must be called before `getToken` works. */
  registerDevice: async () => record('push', 'registerDevice'),
  enableAutoInit: async () => record('push', 'enableAutoInit'),

  permission: async () => permission,
  hasPermission: async () => permission === 'granted',
  /** Resolves to whether the permission is granted. */
  requestPermission: async () => permission === 'granted',
  getToken: (): Promise<string> => token(),
  /** No more messages arrive for the token. `getToken` then makes a new one. */
  async deleteToken(): Promise<void> {
    await keyValue.remove(TOKEN);
    token = tokenSource();
  },

  onTokenRefresh: (listener: (token: string) => void): Unsubscribe => tokens.subscribe(listener),
  /** A message that arrives while the app is open. */
  onForeground: (listener: (message: PushMessage) => void): Unsubscribe => foreground.subscribe(listener),
  /** A tap that brings the app back from the background. */
  onOpened: (listener: (message: PushMessage) => void): Unsubscribe => opened.subscribe(listener),

  /** The message whose tap started the app, once. */
  async initialMessage(): Promise<PushMessage | null> {
    const text = await keyValue.get(LAUNCH_MESSAGE);
    if (!text) return null;
    await keyValue.remove(LAUNCH_MESSAGE).catch(() => undefined);
    return JSON.parse(text);
  },

  simulatePermission: (answer: PushPermission) => void (permission = answer),
  simulateTokenRefresh: (fresh: string) => tokens.send(fresh),
  simulateForeground: (message: PushMessage) => foreground.send(message),
  simulateOpened: (message: PushMessage) => opened.send(message),
  /** Makes the next launch behave as if a tap on this message had started the app. */
  simulateLaunch: (message: PushMessage) => keyValue.set(LAUNCH_MESSAGE, JSON.stringify(message)),
});

export type Push = Real<typeof pushStandIn>;

export const push: Push = process.env.EXPO_OS !== 'web' && process.env.EXPO_PUBLIC_FIREBASE_FILES ? require('./push.real').push : pushStandIn;
