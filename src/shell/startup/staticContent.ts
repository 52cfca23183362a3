import { isUndecided } from '@/api/answers';
import { StaticsApi } from '@/api/home';
import { CtaStatic } from '@/config/ctaStatics';
import { HomeStaticsData } from '@/config/homeStatics';
import { REMOTE_CONFIG_DEFAULTS, refreshCurrentRemoteConfig } from '@/config/remoteConfig';
import { settings } from '@/config/settings';
import { KEYS } from '@/config/storageKeys';
import { storedStatics } from '@/config/storedStatics';
import { keyValue } from '@/platform/keyValue';
import { remoteConfigService } from '@/platform/vendors/remoteConfigService';
import { keepTrying } from '@/utils/keepTrying';

const ignored = () => undefined;

async function refreshRemoteConfig() {
  remoteConfigService.settings({ url: settings.remoteConfigUrl, developerMode: __DEV__, minimumFetchMs: __DEV__ ? 0 : 60_000 }).catch(ignored);
  await remoteConfigService.setDefaults(REMOTE_CONFIG_DEFAULTS);
  await remoteConfigService.fetchAndActivate();
  refreshCurrentRemoteConfig();
}

/** The content that an earlier launch has stored counts until the server's comes. */
export async function restoreStatics(): Promise<void> {
  const content = await storedStatics();
  if (content) HomeStaticsData.update(content);
}

type Outcome = 'new' | 'refused' | 'unanswered';

/** Loads the server's static content, and stores it on the device. */
async function loadStatics(): Promise<Outcome> {
  const { data: answer } = await StaticsApi.getHomeStaticContent();
  if (answer.success === false) return 'refused';
  // An answer that says nothing, or brings no content, is broken or isn't the shop's own.
  if (answer.success !== true || !answer.data) return 'unanswered';
  const { home_static_data: content, cta_statics: buttons, hamburger_menu: menu } = answer.data;
  const isComplete = !!content && Object.keys(content).length > 0;
  if (isComplete) {
    HomeStaticsData.update(content);
    await keyValue.set(KEYS.RUVO_APP_STATIC_CONTENT, JSON.stringify(content)).catch(ignored);
  }
  if (buttons) CtaStatic.update(buttons);
  if (menu) {
    const stored = JSON.stringify({ drawerContent: menu, timestamp: Date.now() });
    await keyValue.set(KEYS.RUVO_APP_DRAWER_CONTENT, stored).catch(ignored);
  }
  return isComplete ? 'new' : 'unanswered';
}

const fetchStatics = () => loadStatics().catch((error): Outcome => (isUndecided(error) ? 'unanswered' : 'refused'));

/** Repeats the request until the shop answers. Resolves with whether there is new content. */
export const retryStatics = () =>
  new Promise<boolean>((resolve) => {
    const stop = keepTrying(async () => {
      const outcome = await fetchStatics();
      if (outcome === 'unanswered') return;
      stop();
      resolve(outcome === 'new');
    });
  });

/** Loads the remote configuration and the static content at the same time. */
export const handleStaticContent = () => ({ config: refreshRemoteConfig().catch(ignored), statics: fetchStatics() });
