import { inboxSource } from './demoInbox';
import type { Unsubscribe } from './eventSource';
import type { Real } from './real';
import { expose, record } from './record';

/** An in-app campaign that the app itself must show. */
export type Campaign = { campaign?: { payload?: string; [field: string]: unknown }; [field: string]: unknown };

/** A tap on a campaign that the service showed. On iOS the screen to open is in `navigationUrl`, on Android in `keyValuePair`. */
export type CampaignClick = { action?: { navigationType?: string; navigationUrl?: string; keyValuePair?: Record<string, unknown> } };

const campaigns = inboxSource<Campaign>('campaign');
const clicks = inboxSource<CampaignClick>('click');

/** MoEngage's campaigns inside the app. A context is the name of the screen for which they are chosen. */
const standIn = expose('inAppCampaigns', {
  setCurrentContext: (contexts: string[]) => record('engagement', 'setCurrentContext', contexts),
  resetCurrentContext: () => record('engagement', 'resetCurrentContext'),
  /** Asks for a campaign. If there is one, the listeners of `onSelfHandled` get it. */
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
