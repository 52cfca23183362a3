import { fetchAndActivate, getAll, getRemoteConfig } from '@react-native-firebase/remote-config';
import type { RemoteConfigService } from './remoteConfigService';
import { asTexts, PATIENCE_MS } from './remoteTexts';

const config = getRemoteConfig();

export const remoteConfigService: RemoteConfigService = {
  async settings({ minimumFetchMs }) {
    config.settings = { minimumFetchIntervalMillis: minimumFetchMs, fetchTimeoutMillis: PATIENCE_MS };
  },
  async setDefaults(values) {
    config.defaultConfig = asTexts(values);
  },
  fetchAndActivate: () => fetchAndActivate(config),
  allAsText: () => Object.fromEntries(Object.entries(getAll(config)).map(([key, value]) => [key, value.asString()])),
};
