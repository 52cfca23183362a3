import { useEffect, useEffectEvent, useState } from 'react';
import { quietly } from '@/analytics/quietly';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { retail } from '@/analytics/retail';
import { getVisitorId } from '@/api/identity';
import { settings } from '@/config/settings';
import { forgetOldEntries } from '@/features/payments/journal';
import type { RewardCard } from '@/features/rewards/rewardCard';
import { platform } from '@/platform/device';
import { watchDemoInbox } from '@/platform/vendors/demoInbox';
import { inAppCampaigns } from '@/platform/vendors/inAppCampaigns';
import { handleTrendingList } from '@/shopper/searchCaches';
import { store } from '@/store';
import { setUserFirstEntryAction } from '@/store/actions';
import { whenIdle } from '@/utils/afterPaint';
import { handleCartAndWishlistCount } from './attributes';
import { areNotificationsBlocked, openTrackingPopUp } from './permissions';
import { listenToPushMessages } from './pushMessages';
import { fetchUserPersonalisationData, handleFocus, setupMoengageUser } from './shopper';
import { handleReward } from './streak';
import { finishUnderWay } from './underWay';

const IN_APP_AFTER_MS = 1000;
const NUDGE_AFTER_MS = 2000;

function askForCampaigns(): void {
  inAppCampaigns.setCurrentContext(['Home']);
  inAppCampaigns.getSelfHandledInApp();
  setTimeout(inAppCampaigns.showInApp, IN_APP_AFTER_MS);
  setTimeout(inAppCampaigns.showNudge, NUDGE_AFTER_MS);
}

const demoInboxAddress = async () => `${settings.baseUrl}demo/inbox?visitor=${encodeURIComponent(await getVisitorId())}`;

/** Starts all tasks at once; if one fails, the others go on. Returns a function that ends those that keep running. */
function startTasks(showCard: (card: RewardCard | null) => void, setBlocked: (isBlocked: boolean) => void): () => void {
  [
    () => handleReward().then(showCard),
    handleCartAndWishlistCount,
    askForCampaigns,
    () => platform === 'ios' && openTrackingPopUp(),
    retail.homePageView,
    () => addPageOpenAnalytics('Home'),
    handleTrendingList,
    setupMoengageUser,
    fetchUserPersonalisationData,
    () => areNotificationsBlocked().then(setBlocked),
    forgetOldEntries,
  ].forEach((task) => quietly(task));
  const ends = [listenToPushMessages()];
  if (settings.isDemoShop) ends.push(watchDemoInbox(demoInboxAddress));
  return () => ends.forEach((end) => end());
}

/**
 * What the home screen does besides showing its page, such as asking for campaigns and push messages. It waits until the page
 * `isRendered` and idle, as each answer would delay the sections that are still to render. Returns whether notifications are blocked.
 */
export function useBackgroundTasks(isRendered: boolean, inFocus: boolean, showCard: (card: RewardCard | null) => void): boolean {
  // A page that loads after a failure renders again, but the tasks belong to the visit and start only once.
  const [isReady, setReady] = useState(isRendered);
  if (isRendered && !isReady) setReady(true);
  const [areBlocked, setBlocked] = useState(false);
  useEffect(() => void store.dispatch(setUserFirstEntryAction(false)), []);

  const start = useEffectEvent(() => startTasks(showCard, setBlocked));
  useEffect(() => {
    if (!isReady) return;
    let end = () => {};
    const cancel = whenIdle(() => (end = start()));
    return () => {
      cancel();
      end();
    };
  }, [isReady]);

  useEffect(() => {
    if (!isReady) return;
    const tasks = inFocus ? [handleFocus, finishUnderWay] : [inAppCampaigns.resetCurrentContext];
    return whenIdle(() => tasks.forEach((task) => quietly(task)));
  }, [isReady, inFocus]);

  return areBlocked;
}
