/*
 * Connects the app's campaign calls to the MoEngage SDK, while campaigns and clicks arrive through
 * the sources that `moengage.real` fills.
 */
import { MoESelfHandledCampaignData } from 'react-native-moengage';
import type { InAppCampaigns } from './inAppCampaigns';
import { campaignClicks, campaigns, MoEngage } from './moengage.real';

export const inAppCampaigns: InAppCampaigns = {
  setCurrentContext: MoEngage.setCurrentContext,
  resetCurrentContext: MoEngage.resetCurrentContext,
  getSelfHandledInApp: MoEngage.getSelfHandledInApp,
  showInApp: MoEngage.showInApp,
  showNudge: () => MoEngage.showNudge(),
  // The SDK needs the original object, not a copy.
  campaignShown(campaign) {
    // Anything not made by the SDK's class, such as a plain copy, is ignored without an error.
    if (campaign instanceof MoESelfHandledCampaignData) MoEngage.selfHandledShown(campaign);
  },

  onSelfHandled: campaigns.subscribe,
  onClicked: campaignClicks.subscribe,
};
