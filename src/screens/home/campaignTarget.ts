import type { PageTarget } from '@/navigation/routes';
import type { CampaignClick } from '@/platform/vendors/inAppCampaigns';
import { parseJson } from '@/utils/json';

/** The screen that a tap on a campaign opens. Its parameters are the JSON in `pageData`, or else all of the campaign's key-value pairs. */
export function campaignTarget(click: CampaignClick | null | undefined, platform: 'android' | 'ios'): PageTarget | null {
  const action = click?.action;
  if (action?.navigationType !== 'screen') return null;
  const pairs = action.keyValuePair ?? {};
  const pageToOpen = platform === 'ios' ? action.navigationUrl : pairs.pageToOpen;
  if (typeof pageToOpen !== 'string' || !pageToOpen) return null;

  if (pairs.pageData) return { pageToOpen, pageData: parseJson(String(pairs.pageData)) };
  if (Object.keys(pairs).length <= 1) return { pageToOpen, pageData: null };
  return { pageToOpen: pageToOpen === 'Webview' ? 'GenericWebView' : pageToOpen, pageData: { ...pairs } };
}
