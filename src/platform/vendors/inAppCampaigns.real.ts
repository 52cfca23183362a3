import { MoESelfHandledCampaignData } from 'react-native-moengage';
import type { InAppCampaigns } from './inAppCampaigns';
import { campaignClicks, campaigns, MoEngage } from './moengage.real';

export const inAppCampaigns: InAppCampaigns = {
  setCurrentContext: MoEngage.setCurrentContext,
  resetCurrentContext: MoEngage.resetCurrentContext,
  getSelfHandledInApp: MoEngage.getSelfHandledInApp,
  showInApp: MoEngage.showInApp,
  showNudge: () => MoEngage.showNudge(),
  // It must be the very object that came, no copy.
  campaignShown(campaign) {
    if (campaign instanceof MoESelfHandledCampaignData) MoEngage.selfHandledShown(campaign);
  },

  onSelfHandled: campaigns.subscribe,
  onClicked: campaignClicks.subscribe,
};
