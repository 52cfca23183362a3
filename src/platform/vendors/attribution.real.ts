import appsFlyer from 'react-native-appsflyer';
import type { Attribution, AttributionDeepLink } from './attribution';
import { eventSource } from './eventSource';
import { isGiven } from './givenValues';

const deepLinks = eventSource<AttributionDeepLink>();

// Only if a link was found, `data` holds it. Otherwise it is an error text.
appsFlyer.onDeepLink(({ deepLinkStatus, data }) => deepLinks.send(deepLinkStatus === 'FOUND' ? { deepLinkStatus, data } : { deepLinkStatus }));

/** If push messages don't arrive, the app counts as uninstalled. Without Firebase the push token is made up, so none would ever arrive. */
const firebase: typeof import('./push.real') | null = process.env.EXPO_PUBLIC_FIREBASE_FILES ? require('./push.real') : null;

/** Given as a callback, as the package otherwise logs the answer. */
const ignored = () => undefined;

/** Leaves out NaN and missing values: the SDK converts the values to JSON, and on iOS a NaN would crash the app. */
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

  // Not awaited, as it resolves only when the service's server has answered, and on Android never while no screen is visible.
  event: async (name, values) => void appsFlyer.logEvent(name, asJson(values)).catch(ignored),

  setCustomerId: (id) => appsFlyer.setCustomerUserId(String(id), ignored),
  setUninstallToken(token) {
    firebase
      ?.systemToken(token)
      .then((own) => own && appsFlyer.updateServerUninstallToken(own, ignored))
      .catch(ignored);
  },
};
