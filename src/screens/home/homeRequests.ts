import { LoadTimeData } from '@/analytics/reports';
import { HomeApi } from '@/api/home';
import { UserApi } from '@/api/user';
import { getCurrentRemoteConfig } from '@/config/remoteConfig';
import { getNetcoreItems, getRecomemdedPayload, transformNetcorePayload } from '@/features/sections/recommendationService';
import { handleDynamicContentState, type ServerPage } from '@/features/serverPage';
import { deviceModelId } from '@/platform/device';
import type { ProductMini } from '@/records';
import { saveHomePageItem } from '@/shopper/homeCache';
import { store } from '@/store';
import { setWeeklyDealsAction } from '@/store/actions';

const userId = () => store.getState().settings.userProfile?.id;

async function request(): Promise<ServerPage> {
  const name = getCurrentRemoteConfig().dynamic_home_page_name || 'home_page';
  const { data: answer } = await HomeApi.fetchDynamicHomeContent(name);
  const page = handleDynamicContentState(answer);
  if (!page?.sections.length) throw new Error('No home page');
  saveHomePageItem(['DYNAMIC_HOME_CONTENT', JSON.stringify(page.sections)]);
  store.dispatch(setWeeklyDealsAction(answer.weeklyDeal ?? null));
  return page;
}

let early: { answer: Promise<ServerPage>; page?: ServerPage } | undefined;

/** Requests the home page before its screen opens, while the loader is still shown. */
export function requestEarly(): void {
  const answer = request();
  const pending: typeof early = { answer };
  early = pending;
  answer.then((page) => (pending.page = page)).catch(() => undefined);
}

/** The page requested early, if it has arrived. */
export const earlyPage = (): ServerPage | undefined => early?.page;

/** Rejects if the server has no page. The loaded page is stored for the next visit. */
export function fetchHomePage(): Promise<ServerPage> {
  const pending = early;
  early = undefined;
  return pending ? pending.answer.catch(request) : request();
}

/** The recommendations of an answer. New ones are stored for the next visit. */
function handleNetcoreReco(answer: { result?: unknown } | null, previous: ProductMini[]): ProductMini[] {
  if (!answer?.result) return previous;
  const text = JSON.stringify(transformNetcorePayload(answer.result));
  if (text === JSON.stringify(previous)) return previous;
  saveHomePageItem(['RECOMMENDED_ITEMS', text]);
  return JSON.parse(text);
}

/** Never rejects: if the outside service fails, the previous recommendations stay. */
export async function refreshRecommendations(previous: ProductMini[]): Promise<ProductMini[]> {
  try {
    const { data } = await getNetcoreItems(getRecomemdedPayload(userId() ?? ''));
    return handleNetcoreReco(data, previous);
  } catch {
    return previous;
  }
}

/** Reports how long the app took to load: once per launch, and never if the shopper had to sign in first. */
export function reportLoadTime(): void {
  const { appStartTime, openedLoginPage, updated } = LoadTimeData.fetch();
  if (updated || openedLoginPage || appStartTime === null) return;
  LoadTimeData.updateLoadUpdated();
  const time = (Date.now() - appStartTime) / 1000;
  UserApi.updatePageLoadTime({ page: 'app_load_time', time, user_id: userId() || deviceModelId() }).catch(() => undefined);
}
