import { HomeApi } from '@/api/home';
import { UserApi } from '@/api/user';
import { LoadTimeData } from '@/analytics/reports';
import { deviceModelId } from '@/platform/device';
import { getNetcoreItems, getRecomemdedPayload, transformNetcorePayload } from '@/features/sections/recommendationService';
import { getCurrentRemoteConfig } from '@/config/remoteConfig';
import { saveHomePageItem } from '@/shopper/homeCache';
import { store } from '@/store';
import { setWeeklyDealsAction } from '@/store/actions';
import type { ProductMini } from '@/records';
import { handleDynamicContentState, type ServerPage } from '@/features/serverPage';

const userId = () => store.getState().settings.userProfile?.id;

async function request(): Promise<ServerPage> {
  const name = getCurrentRemoteConfig().dynamic_home_page_name || 'home_page';
  const { data: answer } = await HomeApi.fetchDynamicHomeContent(name);
  const page = handleDynamicContentState(answer);
  if (!page) throw new Error('No home page');
  saveHomePageItem(['DYNAMIC_HOME_CONTENT', JSON.stringify(page.sections)]);
  store.dispatch(setWeeklyDealsAction(answer.weeklyDeal ?? null));
  return page;
}

let early: { answer: Promise<ServerPage>; page?: ServerPage } | undefined;

/** Asks before the screen opens, while the loader still plays. */
export function askEarly(): void {
  const answer = request();
  const asked: typeof early = { answer };
  early = asked;
  answer.then((page) => (asked.page = page)).catch(() => undefined);
}

/** The page if it is here already. */
export const earlyPage = (): ServerPage | undefined => early?.page;

/** Rejects when the server has no page to give. What came is kept for the next visit. */
export function fetchHomePage(): Promise<ServerPage> {
  const asked = early;
  early = undefined;
  return asked ? asked.answer.catch(request) : request();
}

/** The recommendations of an answer. New ones are kept for the next visit. */
function handleNetcoreReco(answer: { result?: unknown } | null, held: ProductMini[]): ProductMini[] {
  if (!answer?.result) return held;
  const text = JSON.stringify(transformNetcorePayload(answer.result));
  if (text === JSON.stringify(held)) return held;
  saveHomePageItem(['RECOMMENDED_ITEMS', text]);
  return JSON.parse(text);
}

/** The service belongs to others: whatever it does disturbs nothing here. */
export async function refreshRecommendations(held: ProductMini[]): Promise<ProductMini[]> {
  try {
    const { data } = await getNetcoreItems(getRecomemdedPayload(userId() ?? ''));
    return handleNetcoreReco(data, held);
  } catch {
    return held;
  }
}

/** Once per launch, and never when the shopper had to sign in first. */
export function reportLoadTime(): void {
  const { appStartTime, openedLoginPage, updated } = LoadTimeData.fetch();
  if (updated || openedLoginPage || appStartTime === null) return;
  LoadTimeData.updateLoadUpdated();
  const time = (Date.now() - appStartTime) / 1000;
  UserApi.updatePageLoadTime({ page: 'app_load_time', time, user_id: userId() || deviceModelId() }).catch(() => undefined);
}
