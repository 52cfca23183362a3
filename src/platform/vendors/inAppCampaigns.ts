import { inboxSource } from './demoInbox';
import type { Unsubscribe } from './eventSource';
import type { Real } from './real';
import { expose, record } from './record';

/** An in-app campaign that the service leaves to the app to show. */
export type Campaign = { campaign?: { payload?: string; [field: string]: unknown }; [field: string]: unknown };

/** A tap on a campaign that the service drew itself. iOS names the screen in `navigationUrl`, Android among the pairs. */
export type CampaignClick = { action?: { navigationType?: string; navigationUrl?: string; keyValuePair?: Record<string, unknown> } };

const campaigns = inboxSource<Campaign>('campaign');
const clicks = inboxSource<CampaignClick>('click');

/** MoEngage's campaigns inside the app. A context names the screen that they are chosen for. */
const standIn = expose('inAppCampaigns', {
  setCurrentContext: (contexts: string[]) => record('engagement', 'setCurrentContext', contexts),
  resetCurrentContext: () => record('engagement', 'resetCurrentContext'),
  /** The campaign, if there is one, comes to `onSelfHandled`. */
  getSelfHandledInApp: () => record('engagement', 'getSelfHandledInApp'),
  showInApp: () => record('engagement', 'showInApp'),
  showNudge: () => record('engagement', 'showNudge'),
  campaignShown: (campaign: unknown) => record('engagement', 'campaignShown', campaign),

  onSelfHandled: (listener: (campaign: Campaign) => void): Unsubscribe => campaigns.subscribe(listener),
  onClicked: (listener: (click: CampaignClick) => void): Unsubscribe => clicks.subscribe(listener),

  simulateCampaign: (payload: string) => campaigns.send({ campaign: { payload } }),
  simulateClick: (click: CampaignClick) => clicks.send(click),
});

export type InAppCampaigns = Real<typeof standIn>;

export const inAppCampaigns: InAppCampaigns =
  process.env.EXPO_OS !== 'web' && process.env.EXPO_PUBLIC_MOENGAGE_APP_ID ? require('./inAppCampaigns.real').inAppCampaigns : standIn;
