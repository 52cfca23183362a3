import appsFlyer from 'react-native-appsflyer';
import type { Attribution, AttributionDeepLink } from './attribution';
import { eventSource } from './eventSource';
import { isGiven } from './givenValues';

const deepLinks = eventSource<AttributionDeepLink>();

// Unless a link was found, `data` is a sentence.
appsFlyer.onDeepLink(({ deepLinkStatus, data }) => deepLinks.send(deepLinkStatus === 'FOUND' ? { deepLinkStatus, data } : { deepLinkStatus }));

/** Without Firebase the app's push token is a made-up one, and every install would count as gone. */
const firebase: typeof import('./push.real') | null = process.env.EXPO_PUBLIC_FIREBASE_FILES ? require('./push.real') : null;

/** Without a callback the package logs the answer. */
const ignored = () => undefined;

/** The SDK writes the values as JSON, which on iOS ends the app at a number that is none. */
const asJson = (values: object): object => JSON.parse(JSON.stringify(values, (_, value) => (isGiven(value) ? value : undefined)));

export const attribution: Attribution = {
  onDeepLink: deepLinks.subscribe,

  async init({ devKey, debug, appStoreId, attWaitSeconds, conversionData, deepLinks: wantsLinks }) {
    await appsFlyer.initSdk({
      devKey,
      isDebug: debug,
      appId: appStoreId,
      timeToWaitForATTUserAuthorization: attWaitSeconds,
      onInstallConversionDataListener: conversionData,
      onDeepLinkListener: wantsLinks,
    });
  },

  deviceId: () => new Promise((resolve) => appsFlyer.getAppsFlyerUID((error, id) => resolve(error ? null : id || null))),

  // The package answers only when its server has, and on Android never while no screen shows.
  event: async (name, values) => void appsFlyer.logEvent(name, asJson(values)).catch(ignored),

  setCustomerId: (id) => appsFlyer.setCustomerUserId(String(id), ignored),
  setUninstallToken(token) {
    firebase
      ?.systemToken(token)
      .then((own) => own && appsFlyer.updateServerUninstallToken(own, ignored))
      .catch(ignored);
  },
};
