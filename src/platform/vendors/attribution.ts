import { eventSource, type Unsubscribe } from './eventSource';
import { installationId, randomPart } from './installationId';
import type { Real } from './real';
import { expose, record } from './record';

export type AttributionDeepLink = {
  /** "NOT_FOUND" when the install or launch came from no link. */
  deepLinkStatus?: string;
  data?: { deep_link_value?: string; wl_id?: string; ll_id?: string; [field: string]: unknown };
};

type AttributionOptions = {
  devKey: string;
  debug: boolean;
  /** iOS only. */
  appStoreId?: string;
  /** iOS only: how long to wait for the answer to the tracking prompt. */
  attWaitSeconds?: number;
  conversionData: boolean;
  deepLinks: boolean;
};

const deepLinks = eventSource<AttributionDeepLink>();
const deviceId = installationId('vendors:attributionId', () => `${Date.now()}-${randomPart()}`);

/** AppsFlyer: where an install came from, links into the app, and events. */
const standIn = expose('attribution', {
  onDeepLink: (listener: (link: AttributionDeepLink) => void): Unsubscribe => deepLinks.subscribe(listener),

  async init(options: AttributionOptions): Promise<void> {
    record('attribution', 'init', options);
  },

  deviceId: (): Promise<string | null> => deviceId(),

  async event(name: string, values: Record<string, unknown>): Promise<void> {
    record('attribution', 'event', name, values);
  },

  setCustomerId: (id: string | number) => record('attribution', 'setCustomerId', id),
  /** The service sends push messages to this token. If they no longer arrive, the app was uninstalled. */
  setUninstallToken: (token: string) => record('attribution', 'setUninstallToken', { token }),

  simulateDeepLink: (link: AttributionDeepLink) => deepLinks.send(link),
});

export type Attribution = Real<typeof standIn>;

export const attribution: Attribution =
  process.env.EXPO_OS !== 'web' && process.env.EXPO_PUBLIC_ATTRIBUTION_KEY ? require('./attribution.real').attribution : standIn;
