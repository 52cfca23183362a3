import MoEngage from 'react-native-moengage';
import type { PushClick } from './engagement';
import { eventSource } from './eventSource';
import type { Campaign, CampaignClick } from './inAppCampaigns';
import type { PushMessage } from './push';

// The package keeps one listener for each event and drops what comes without one, such as the tap that opened the app.
export const pushClicks = eventSource<PushClick>();
export const campaigns = eventSource<Campaign>();
export const campaignClicks = eventSource<CampaignClick>();

// Its types promise `Map`s where plain objects come, and leave out a click's action.
MoEngage.setEventListener('pushClicked', (click) => pushClicks.send(click as unknown as PushClick));
MoEngage.setEventListener('inAppCampaignSelfHandled', (campaign) => campaigns.send(campaign as unknown as Campaign));
MoEngage.setEventListener('inAppCampaignClicked', (click) => campaignClicks.send(click as CampaignClick));

// At once, since what is reported earlier names no workspace, and a message can wake the scripts without any screen.
MoEngage.initialize(process.env.EXPO_PUBLIC_MOENGAGE_APP_ID ?? '');

export { MoEngage };

/** On Android, Firebase gets the token and every message. On iOS MoEngage has its own way, and the package ignores both calls. */
export const fromFirebase = {
  token: (token: string) => MoEngage.passFcmPushToken(token),
  message({ data }: PushMessage): void {
    if (data?.push_from === 'moengage') MoEngage.passFcmPushPayload(data);
  },
};
