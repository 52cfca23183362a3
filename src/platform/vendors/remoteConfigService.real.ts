import { fetchAndActivate, getAll, getRemoteConfig } from '@react-native-firebase/remote-config';
import type { RemoteConfigService } from './remoteConfigService';
import { asTexts, TIMEOUT_MS } from './remoteTexts';

const config = getRemoteConfig();

export const remoteConfigService: RemoteConfigService = {
  async settings({ minimumFetchMs }) {
    config.settings = { minimumFetchIntervalMillis: minimumFetchMs, fetchTimeoutMillis: TIMEOUT_MS };
  },
  async setDefaults(values) {
    // Lists become comma-separated texts here too, so `['a', 'b']` reads as `a,b` from either
    // version.
    config.defaultConfig = asTexts(values);
  },
  fetchAndActivate: () => fetchAndActivate(config),
  allAsText: () => Object.fromEntries(Object.entries(getAll(config)).map(([key, value]) => [key, value.asString()])),
};
