import { fetchToken } from '@/api/identity';
import { HomeApi, StaticsApi } from '@/api/home';
import { basicCallToActionAlert, basicCallToActionAlertSingle } from '@/components/alerts';
import { keyValue } from '@/platform/keyValue';
import { links } from '@/platform/links';
import { platform } from '@/platform/device';
import { attribution, type AttributionDeepLink } from '@/platform/vendors/attribution';
import { engagement } from '@/platform/vendors/engagement';
import { razorpay } from '@/platform/vendors/razorpay';
import { remoteConfigService } from '@/platform/vendors/remoteConfigService';
import { fetchCartItems, fetchRecentlyViewedItems } from '@/storage/sync';
import { store } from '@/store';
import { setGoldLowPrice, setUnlockIds, setZennoPointsAction } from '@/store/actions';
import { constants } from '../config/constants';
import { CtaStatic } from '../config/ctaStatics';
import { HomeStaticsData } from '../config/homeStatics';
import { setZennoCashbackPercentage, setZennoPercentage } from '../config/membership';
import { REMOTE_CONFIG_DEFAULTS, refreshCurrentRemoteConfig } from '../config/remoteConfig';
import { settings } from '../config/settings';
import { KEYS } from '../config/storageKeys';
import { handleDeeplLinking, loadUrl } from '../linkRouter';
import { navigate } from '../navigation/navigate';
import { handleInitialProps, handleIosNotifFromLive } from '../pushTargets';
import { loadFonts } from './fonts';
import { initZennoData } from './membershipSlides';
import { refreshScreenStrings } from './screenStringsRefresh';
import { cacheLoaders, setShouldLoadNewIcon } from './seasonalIcon';

export type StartUpSteps = {
  onFontsLoaded: () => void;
  onMembershipRead: () => void;
  /** This version may run: leave the loader. */
  finishLoading: () => void;
  /** Only the store page helps: stay on the loader. */
  onUpdateRequired: () => void;
};

/** The longest that a silent backend holds each stage of the loader; what it answers later is still taken. */
const PATIENCE_MS = 5000;

const orGoOn = (work: Promise<unknown>) => {
  let timer: ReturnType<typeof setTimeout>;
  const patience = new Promise<void>((resolve) => (timer = setTimeout(resolve, PATIENCE_MS)));
  return Promise.race([work, patience]).finally(() => clearTimeout(timer));
};

const ignored = () => undefined;

async function fetchUnlockIds() {
  const { data: answer } = await HomeApi.getUnlockOfferIds();
  const ids = answer.data?.offer_ids;
  if (answer.success === true && Array.isArray(ids)) store.dispatch(setUnlockIds(ids));
}

async function fetchGoldPrice() {
  const { data: answer } = await HomeApi.getGoldPriceStatus();
  if (answer.success !== true || !answer.data) return;
  const { gold_lowest_in_week: week, gold_lowest_in_month: month } = answer.data;
  store.dispatch(setGoldLowPrice(week === true || month === true));
}

async function refreshRemoteConfig() {
  remoteConfigService
    .settings({ url: settings.remoteConfigUrl, developerMode: __DEV__, minimumFetchMs: __DEV__ ? 0 : 60_000 })
    .catch(ignored);
  await remoteConfigService.setDefaults(REMOTE_CONFIG_DEFAULTS);
  await remoteConfigService.fetchAndActivate();
  refreshCurrentRemoteConfig();
}

async function fetchStaticContent() {
  const { data: answer } = await StaticsApi.getHomeStaticContent();
  if (answer.success !== true || !answer.data) return;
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
}

type MembershipContent = { features?: string[]; show_locator_on_profile?: boolean; discount_percent?: unknown; discount_percent_cashback?: unknown };

async function storedMembership(): Promise<MembershipContent | undefined> {
  try {
    return JSON.parse((await keyValue.get(KEYS.RUVO_APP_STATIC_CONTENT)) ?? 'null')?.zennoPoints;
  } catch {
    return undefined;
  }
}

const fraction = (text: string | null) => Number(text) || 0;

/** The members' percentages: first as stored, then from the static content. */
async function fetchZennoPoints() {
  const [discount, cashback] = await keyValue.multiGet([KEYS.ZENNO_PERCENTAGE, KEYS.ZENNO_CASHBACK_PERCENTAGE]);
  setZennoPercentage(fraction(discount));
  setZennoCashbackPercentage(fraction(cashback));

  const content = await storedMembership();
  if (!content) return;
  const { features, show_locator_on_profile = false, discount_percent, discount_percent_cashback, ...rest } = content;
  store.dispatch(setZennoPointsAction({ ...rest, points: features, show_locator_on_profile }));
  if (typeof discount_percent === 'number') {
    setZennoPercentage(discount_percent / 100);
    keyValue.set(KEYS.ZENNO_PERCENTAGE, String(discount_percent / 100)).catch(ignored);
  }
  if (typeof discount_percent_cashback === 'number') {
    setZennoCashbackPercentage(discount_percent_cashback / 100);
    keyValue.set(KEYS.ZENNO_CASHBACK_PERCENTAGE, String(discount_percent_cashback / 100)).catch(ignored);
  }
}

function listenToPushClicks() {
  engagement.onPushClick((event) => {
    if (platform === 'ios') return handleIosNotifFromLive(event);
    setShouldLoadNewIcon(false);
    handleInitialProps(event?.data?.payload);
  });
}

function startEngagement() {
  engagement.registerForPush();
  engagement.init(constants.MOE_APP_ID);
  engagement.appStatus('install');
  engagement.appStatus('update');
  listenToPushClicks();
}

const openStorePage = () => links.open(settings.storePage).catch(ignored);

async function checkVersion({ finishLoading, onUpdateRequired }: StartUpSteps) {
  const letIn = setTimeout(finishLoading, PATIENCE_MS);
  const response = await HomeApi.versionCheck(`version=${constants.versionNumber}`).catch(() => null);
  clearTimeout(letIn);
  const answer = response?.data;
  // An answer that isn't the backend's own (a proxy's page, half a JSON) says nothing about the version.
  if (!answer || typeof answer !== 'object' || answer.success === true) return finishLoading();
  const message = answer.message ?? '';
  if (answer.data === true) {
    onUpdateRequired();
    return basicCallToActionAlertSingle('App Update', message, 'Update', openStorePage);
  }
  basicCallToActionAlert('App Update', message, 'Later', 'Update', finishLoading, openStorePage);
}

/** Runs once per launch. Each step keeps its own failure: what an earlier launch stored, or the built-in values, stay. */
export async function startUp(steps: StartUpSteps): Promise<() => void> {
  const token = await fetchToken();
  razorpay.init(constants.RAZOR_PAY_KEY);
  attribution
    .init({ devKey: settings.attributionKey, debug: __DEV__, appStoreId: settings.appStoreId, attWaitSeconds: 10, conversionData: false, deepLinks: true })
    .catch(ignored);

  await orGoOn(
    Promise.allSettled([token ? fetchUnlockIds() : null, fetchGoldPrice(), refreshRemoteConfig(), fetchStaticContent()]),
  );

  loadFonts().catch(ignored).finally(steps.onFontsLoaded);
  initZennoData().catch(ignored);
  if (token) {
    fetchCartItems('wish').catch(ignored);
    fetchCartItems('cart').catch(ignored);
    fetchRecentlyViewedItems().catch(ignored);
  }
  refreshScreenStrings().catch(ignored);
  cacheLoaders().catch(ignored);
  fetchZennoPoints().catch(ignored).finally(steps.onMembershipRead);
  startEngagement();

  handleDeeplLinking();
  const stopListening = links.onLink((url) => handleDeeplLinking({ url }));
  checkVersion(steps);
  return stopListening;
}

/** What the attribution service resolved: a shared wishlist, a love letter, or a link like any other. */
export function handleAttributionLink({ deepLinkStatus, data }: AttributionDeepLink): void {
  if (deepLinkStatus === 'NOT_FOUND' || !data?.deep_link_value) return;
  if (data.deep_link_value !== 'wishlist_share') loadUrl(String(data.deep_link_value), true);
  else if (data.wl_id) navigate('SharedWishList', { data: { name: data.wl_id } });
  else navigate('LoveLetterPreviw', { data: { name: data.ll_id, isFromCart: false } });
}
