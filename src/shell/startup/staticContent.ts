import { StaticsApi } from '@/api/home';
import { CtaStatic } from '@/config/ctaStatics';
import { HomeStaticsData } from '@/config/homeStatics';
import { REMOTE_CONFIG_DEFAULTS, refreshCurrentRemoteConfig } from '@/config/remoteConfig';
import { settings } from '@/config/settings';
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { remoteConfigService } from '@/platform/vendors/remoteConfigService';

const ignored = () => undefined;

async function refreshRemoteConfig() {
  remoteConfigService.settings({ url: settings.remoteConfigUrl, developerMode: __DEV__, minimumFetchMs: __DEV__ ? 0 : 60_000 }).catch(ignored);
  await remoteConfigService.setDefaults(REMOTE_CONFIG_DEFAULTS);
  await remoteConfigService.fetchAndActivate();
  refreshCurrentRemoteConfig();
}

/** Loads the server's static content, and stores it on the device. Returns whether there was any. */
async function fetchStatics(): Promise<boolean> {
  const { data: answer } = await StaticsApi.getHomeStaticContent();
  if (answer.success !== true || !answer.data) return false;
  const { home_static_data: content, cta_statics: buttons, hamburger_menu: menu } = answer.data;
  if (content) {
    HomeStaticsData.update(content);
    await keyValue.set(KEYS.RUVO_APP_STATIC_CONTENT, JSON.stringify(content)).catch(ignored);
  }
  if (buttons) CtaStatic.update(buttons);
  if (menu) {
    const stored = JSON.stringify({ drawerContent: menu, timestamp: Date.now() });
    await keyValue.set(KEYS.RUVO_APP_DRAWER_CONTENT, stored).catch(ignored);
  }
  return !!content;
}

/** Loads the remote configuration and the static content at the same time. */
export const handleStaticContent = () => ({ config: refreshRemoteConfig().catch(ignored), statics: fetchStatics().catch(() => false) });
