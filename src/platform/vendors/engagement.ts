import { eventSource, type Unsubscribe } from './eventSource';
import type { Real } from './real';
import { expose, record } from './record';

/** A tapped push message. On Android `payload` holds its key-value pairs, on iOS `clickAction` says what to open. */
export type PushClick = {
  data?: {
    payload?: Record<string, unknown>;
    clickAction?: { type?: string; payload?: { value?: string; kvPair?: Record<string, unknown> } };
  };
};

const pushClicks = eventSource<PushClick>();

/** MoEngage: push messages, events and what is known of the shopper. */
const standIn = expose('engagement', {
  registerForPush: () => record('engagement', 'registerForPush'),
  pushPermissionGranted: () => record('engagement', 'pushPermissionGranted'),
  setupNotificationChannels: () => record('engagement', 'setupNotificationChannels'),
  init: (_appId: string) => record('engagement', 'init'),
  appStatus: (status: 'install' | 'update') => record('engagement', 'appStatus', status),

  onPushClick: (listener: (click: PushClick) => void): Unsubscribe => pushClicks.subscribe(listener),
  /** iOS: the launch options. They hold the message whose tap started the app, unless that tap is reported as a push click. */
  launchOptions: async (): Promise<object | null> => null,

  /** Attributes without a value are left out. */
  track(name: string, attributes?: Record<string, unknown>): void {
    if (!attributes) return record('engagement', 'track', name);
    const given = Object.entries(attributes).filter(([, value]) => value !== null && value !== undefined);
    record('engagement', 'track', name, Object.fromEntries(given));
  },

  setAttribute: (name: string, value: unknown) => record('engagement', 'setAttribute', name, value),
  setUniqueId: (id: string | number) => record('engagement', 'setUniqueId', id),
  setEmail: (email: string) => record('engagement', 'setEmail', { email }),
  setPhone: (phone: string) => record('engagement', 'setPhone', { phone }),
  setUserName: (name: string) => record('engagement', 'setUserName', { name }),
  setFirstName: (first_name: string) => record('engagement', 'setFirstName', { first_name }),
  setLastName: (last_name: string) => record('engagement', 'setLastName', { last_name }),
  setBirthday: (dob: string) => record('engagement', 'setBirthday', { dob }),
  logout: () => record('engagement', 'logout'),

  simulatePushClick: (click: PushClick) => pushClicks.send(click),
});

export type Engagement = Real<typeof standIn>;

export const engagement: Engagement =
  process.env.EXPO_OS !== 'web' && process.env.EXPO_PUBLIC_MOENGAGE_APP_ID ? require('./engagement.real').engagement : standIn;
