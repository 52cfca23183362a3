import { fetchJson } from '../fetchJson';
import { keyValue } from '../keyValue';

const STORED = 'vendors:remoteConfig';
const PATIENCE_MS = 10_000;

type Texts = Record<string, string>;
type Activated = { values: Texts; fetchedAt: number };

type RemoteConfigOptions = { url: string; developerMode: boolean; minimumFetchMs: number };

let options: RemoteConfigOptions = { url: '', developerMode: false, minimumFetchMs: 12 * 60 * 60 * 1000 };
let defaults: Texts = {};
let activated: Activated | undefined;

function asText(value: unknown): string {
  if (Array.isArray(value)) return value.join(',');
  return value !== null && typeof value === 'object' ? JSON.stringify(value) : String(value ?? '');
}

function asTexts(values: unknown): Texts {
  if (values === null || typeof values !== 'object' || Array.isArray(values)) throw new Error('Remote configuration must be an object');
  return Object.fromEntries(Object.entries(values).map(([key, value]) => [key, asText(value)]));
}

async function readStored(): Promise<Activated> {
  try {
    const { values, fetchedAt } = JSON.parse((await keyValue.get(STORED)) ?? '');
    return { values: asTexts(values), fetchedAt: Number(fetchedAt) || 0 };
  } catch {
    return { values: {}, fetchedAt: 0 };
  }
}

const download = async (url: string): Promise<Texts> => asTexts(await fetchJson(url, PATIENCE_MS));

/** Firebase Remote Config: texts by key, the app's defaults under the last values that were fetched. */
export const remoteConfigService = {
  async settings(chosen: RemoteConfigOptions): Promise<void> {
    options = chosen;
  },

  async setDefaults(values: Record<string, unknown>): Promise<void> {
    defaults = asTexts(values);
  },

  /** Tells whether new values came. Within the minimum interval the last ones stay and nothing is fetched; a failed fetch rejects. */
  async fetchAndActivate(): Promise<boolean> {
    const last = (activated ??= await readStored());
    const age = Date.now() - last.fetchedAt;
    if (age >= 0 && age < options.minimumFetchMs) return false;
    const values = await download(options.url);
    activated = { values, fetchedAt: Date.now() };
    keyValue.set(STORED, JSON.stringify(activated)).catch(() => undefined);
    return JSON.stringify(values) !== JSON.stringify(last.values);
  },

  allAsText: (): Texts => ({ ...defaults, ...activated?.values }),
};
