import MoEngage from 'react-native-moengage';
import type { PushClick } from './engagement';
import { eventSource } from './eventSource';
import type { Campaign, CampaignClick } from './inAppCampaigns';
import type { PushMessage } from './push';

// The package allows one listener for each event and drops events that come before there is one, such as the tap that opened the app.
export const pushClicks = eventSource<PushClick>();
export const campaigns = eventSource<Campaign>();
export const campaignClicks = eventSource<CampaignClick>();

// The casts are needed as the package's types are wrong: they say `Map` where it sends plain objects, and a click has no action.
MoEngage.setEventListener('pushClicked', (click) => pushClicks.send(click as unknown as PushClick));
MoEngage.setEventListener('inAppCampaignSelfHandled', (campaign) => campaigns.send(campaign as unknown as Campaign));
MoEngage.setEventListener('inAppCampaignClicked', (click) => campaignClicks.send(click as CampaignClick));

// Done at once: events reported before this have no workspace, and a push message can start the JavaScript without any screen.
MoEngage.initialize(process.env.EXPO_PUBLIC_MOENGAGE_APP_ID ?? '');

export { MoEngage };

/** Android sends push tokens and messages to Firebase, which passes them on here. On iOS MoEngage gets its own, and ignores both calls. */
export const fromFirebase = {
  token: (token: string) => MoEngage.passFcmPushToken(token),
  message({ data }: PushMessage): void {
    if (data?.push_from === 'moengage') MoEngage.passFcmPushPayload(data);
  },
};
