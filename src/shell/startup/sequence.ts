import { HomeApi } from '@/api/home';
import { fetchToken } from '@/api/identity';
import { constants } from '@/config/constants';
import { refreshCurrentRemoteConfig } from '@/config/remoteConfig';
import { settings } from '@/config/settings';
import { platform } from '@/platform/device';
import { links } from '@/platform/links';
import { attribution } from '@/platform/vendors/attribution';
import { engagement } from '@/platform/vendors/engagement';
import { razorpay } from '@/platform/vendors/razorpay';
import { finishSignOut } from '@/shopper/logout';
import { fetchCartItems, fetchRecentlyViewedItems, restoreLists } from '@/shopper/sync';
import { fetchUnlockIds } from '@/shopper/unlockedOffers';
import { store } from '@/store';
import { setGoldLowPrice } from '@/store/actions';
import { handleDeeplLinking } from '../linkRouter';
import { handleInitialProps, handleIosNotifFromLive } from '../pushTargets';
import { addRemoteFonts, loadFonts } from './fonts';
import { initZennoData } from './membershipSlides';
import { refreshScreenStrings } from './screenStringsRefresh';
import { cacheLoaders, setShouldLoadNewIcon } from './seasonalIcon';
import { handleStaticContent, restoreStatics, retryStatics } from './staticContent';
import { requestVersionCheck, handleVersion } from './versionCheck';
import { fetchZennoPoints } from './zennoPoints';

type StartUpSteps = Parameters<typeof handleVersion>[2] & {
  onFontsLoaded: () => void;
  onMembershipRead: () => void;
};

/** How long the loader waits for a backend that doesn't answer. Later answers are still used. */
const TIME_LIMIT_MS = 5000;

const ignored = () => undefined;

async function fetchGoldPrice() {
  const { data: answer } = await HomeApi.getGoldPriceStatus();
  if (answer.success !== true || !answer.data) return;
  const { gold_lowest_in_week: week, gold_lowest_in_month: month } = answer.data;
  store.dispatch(setGoldLowPrice(week === true || month === true));
}

function startAttribution() {
  const { attributionKey: devKey, appStoreId } = settings;
  attribution.init({ devKey, debug: __DEV__, appStoreId, attWaitSeconds: 10, conversionData: false, deepLinks: true }).catch(ignored);
}

function startEngagement() {
  engagement.registerForPush();
  engagement.init(constants.MOE_APP_ID);
  engagement.appStatus('install');
  engagement.appStatus('update');
}

function addPushListner() {
  const stopListening = engagement.onPushClick((event) => {
    if (platform === 'ios') return handleIosNotifFromLive(event);
    setShouldLoadNewIcon(false);
    handleInitialProps(event?.data?.payload);
  });
  if (platform === 'ios') engagement.launchOptions().then(handleInitialProps, ignored);
  return stopListening;
}

/**
 * Runs once per launch. A step that fails stops no other: the content stored by an earlier launch, or the built-in one, stays.
 * Returns a function that stops listening to links and push taps, as Android may mount the root again without a new launch.
 */
export async function init(steps: StartUpSteps): Promise<() => void> {
  const timeLimit = new Promise<void>((resolve) => setTimeout(resolve, TIME_LIMIT_MS));
  restoreLists();
  const version = requestVersionCheck();
  const [token] = await Promise.all([fetchToken(), restoreStatics()]);
  finishSignOut();
  razorpay.initRazorpay(constants.RAZOR_PAY_KEY);
  startAttribution();
  const { config, statics } = handleStaticContent();
  let hasGoneOn = false;
  const cameLate = statics.then((outcome) => (outcome === 'unanswered' ? retryStatics() : outcome === 'new' && hasGoneOn));
  await Promise.race([timeLimit, Promise.allSettled([token ? fetchUnlockIds() : null, fetchGoldPrice(), config, statics])]);
  hasGoneOn = true;
  // If no new values have come, those of the last launch count.
  refreshCurrentRemoteConfig();

  /** Runs a step that reads the stored static content, and runs `again` after it if newer content arrives late. */
  function readContent(step: () => Promise<void>, again = step) {
    const first = step().catch(ignored);
    Promise.all([cameLate, first])
      .then(([isLate]) => (isLate ? again() : undefined))
      .catch(ignored);
    return first;
  }

  readContent(loadFonts, addRemoteFonts).finally(steps.onFontsLoaded);
  readContent(initZennoData);
  if (token) {
    fetchCartItems('wish').catch(ignored);
    fetchCartItems('cart').catch(ignored);
    fetchRecentlyViewedItems().catch(ignored);
  }
  readContent(refreshScreenStrings);
  readContent(cacheLoaders);
  readContent(fetchZennoPoints).finally(steps.onMembershipRead);
  startEngagement();
  const endTaps = addPushListner();

  handleDeeplLinking();
  const endLinks = links.onLink((url) => handleDeeplLinking({ url }));
  handleVersion(version, timeLimit, steps);
  return () => {
    endTaps();
    endLinks();
  };
}
