import { AppState } from 'react-native';
import { getVisitorId } from '@/api/identity';
import { settings } from '@/config/settings';
import { inAppCampaigns, type CampaignClick } from '@/platform/vendors/inAppCampaigns';
import { push, type PushMessage } from '@/platform/vendors/push';

/** What the demo shop's own page has sent, in the form in which the outside service would bring it. */
export type InboxEntry = { campaign?: string; click?: CampaignClick; tappedPush?: PushMessage };

const PAUSE_MS = 3000;

/** Null from any other backend. It gets none of the app's headers, so that its refusal signs nobody out. */
async function collect(): Promise<InboxEntry[] | null> {
  const response = await fetch(`${settings.baseUrl}demo/inbox?visitor=${encodeURIComponent(await getVisitorId())}`);
  const answer = await response.json().catch(() => null);
  return answer?.data?.isDemoShop === true ? answer.data.entries : null;
}

function deliver({ campaign, click, tappedPush }: InboxEntry): void {
  if (campaign) inAppCampaigns.simulateCampaign(campaign);
  if (click) inAppCampaigns.simulateClick(click);
  if (tappedPush) push.simulateOpened(tappedPush);
}

/** Feeds the stand-ins for campaigns and push messages from the demo shop. Any other backend is asked once. Gives the end of it. */
export function watchDemoInbox(): () => void {
  let isOver = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const look = async () => {
    const entries = AppState.currentState === 'background' ? [] : await collect().catch(() => []);
    entries?.forEach(deliver);
    if (entries && !isOver) timer = setTimeout(look, PAUSE_MS);
  };
  look();
  return () => {
    isOver = true;
    clearTimeout(timer);
  };
}
