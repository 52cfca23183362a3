/*
 * Serves configuration texts by key: the app's defaults, overlaid with the values fetched last.
 * Options, defaults and fetched values are module state, so `settings` and `setDefaults` belong
 * before `fetchAndActivate`, which reads storage once, decides by age whether to download, and
 * stores the result.
 */
import { fetchJson } from '../fetchJson';
import { keyValue } from '../keyValue';
import type { Real } from './real';
import { asTexts, TIMEOUT_MS, type Texts } from './remoteTexts';

const STORED = 'vendors:remoteConfig';

type Activated = { values: Texts; fetchedAt: number };

type RemoteConfigOptions = { url: string; developerMode: boolean; minimumFetchMs: number };

let options: RemoteConfigOptions = { url: '', developerMode: false, minimumFetchMs: 12 * 60 * 60 * 1000 };
let defaults: Texts = {};
let activated: Activated | undefined;

async function readStored(): Promise<Activated> {
  try {
    const { values, fetchedAt } = JSON.parse((await keyValue.get(STORED)) ?? '');
    return { values: asTexts(values), fetchedAt: Number(fetchedAt) || 0 };
  } catch {
    // Missing or damaged storage counts as fetched at time 0, so a download is due.
    return { values: {}, fetchedAt: 0 };
  }
}

const download = async (url: string): Promise<Texts> => asTexts(await fetchJson(url, TIMEOUT_MS));

/** Firebase Remote Config: texts by key. The last values that were fetched replace the app's defaults. */
const standIn = {
  async settings(chosen: RemoteConfigOptions): Promise<void> {
    options = chosen;
  },

  async setDefaults(values: Record<string, unknown>): Promise<void> {
    defaults = asTexts(values);
  },

  /** Resolves to whether there are new values. Within the minimum interval nothing is fetched. Rejects if fetching fails. */
  async fetchAndActivate(): Promise<boolean> {
    const last = (activated ??= await readStored());
    const age = Date.now() - last.fetchedAt;
    // A negative age means that the clock was set back, so the stored time can't be relied on.
    if (age >= 0 && age < options.minimumFetchMs) return false;
    // If this throws, `activated` keeps its old values and time, so the next call tries again.
    const values = await download(options.url);
    activated = { values, fetchedAt: Date.now() };
    // Not awaited: without storage, the values still hold for this launch.
    keyValue.set(STORED, JSON.stringify(activated)).catch(() => undefined);
    return JSON.stringify(values) !== JSON.stringify(last.values);
  },

  allAsText: (): Texts => ({ ...defaults, ...activated?.values }),
};

export type RemoteConfigService = Real<typeof standIn>;

export const remoteConfigService: RemoteConfigService =
  process.env.EXPO_OS !== 'web' && process.env.EXPO_PUBLIC_FIREBASE_FILES ? require('./remoteConfigService.real').remoteConfigService : standIn;
