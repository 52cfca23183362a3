/*
 * Holds which pop-ups should be open over the home screen, as two separate states: a list of names
 * and a single reward card. Campaign events add names to the list or send product ids to the
 * store, while clicked campaigns skip both states and go straight to navigation. The card is set
 * only through `showCard` and `hideCard`, so closing a named pop-up leaves it alone.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { handleSelfHandledInapp } from '@/analytics/campaigns';
import { getCurrentRemoteConfig } from '@/config/remoteConfig';
import type { RewardCard } from '@/features/rewards/rewardCard';
import { openTarget } from '@/navigation/openTarget';
import { platform } from '@/platform/device';
import { inAppCampaigns, type Campaign } from '@/platform/vendors/inAppCampaigns';
import { store } from '@/store';
import { setMoeRecommendedIdsAction } from '@/store/actions';
import { campaignTarget } from './campaignTarget';

type PopUp = 'rating' | 'gender' | 'wishlistShare' | 'cartItems' | 'giftFinder';

/** The pop-ups that campaigns and rewards open over the home screen. Campaigns that arrive before it `isReady` wait until then. */
export function usePopUps(isReady: boolean) {
  const [wanted, setWanted] = useState<PopUp[]>([]);
  const [card, setCard] = useState<RewardCard | null>(null);

  // A name already in the list returns the same array, so a repeated campaign neither adds a
  // duplicate nor changes the order.
  const want = (name: PopUp) => setWanted((names) => (names.includes(name) ? names : [...names, name]));
  const handleShowInAppReviewModal = () => want('rating');
  const handleShowInAppGenderSelectModal = () => want('gender');
  const handleShowWishListModal = () => want('wishlistShare');
  // With any setting other than "yes" this yields false and the list stays as it is.
  const handleShowCartItemsModal = () => getCurrentRemoteConfig().show_bottom_sheet_on_home_page === 'yes' && want('cartItems');
  const handleShowInAppGiftFinderModal = () => want('giftFinder');
  const onCampaign = useEffectEvent((campaign: Campaign) =>
    handleSelfHandledInapp(
      campaign,
      (productIds) => store.dispatch(setMoeRecommendedIdsAction(productIds)),
      handleShowInAppReviewModal,
      handleShowInAppGenderSelectModal,
      handleShowWishListModal,
      handleShowCartItemsModal,
      handleShowInAppGiftFinderModal,
    ),
  );
  // `onCampaign` is an effect event, so it isn't a dependency: the listeners are renewed only when
  // `isReady` changes, not on each render.
  useEffect(() => {
    if (!isReady) return;
    const ends = [
      inAppCampaigns.onSelfHandled((campaign) => onCampaign(campaign)),
      inAppCampaigns.onClicked((click) => openTarget(campaignTarget(click, platform))),
    ];
    // Both listeners end together, when `isReady` turns false or the screen unmounts.
    return () => ends.forEach((end) => end());
  }, [isReady]);

  return {
    /** The pop-ups to open. Each checks itself whether it has anything to show. */
    wanted,
    close: (name: PopUp) => setWanted((names) => names.filter((other) => other !== name)),
    card,
    /** A later card replaces an earlier one; null changes nothing. */
    showCard: (earned: RewardCard | null) => setCard((shown) => earned ?? shown),
    hideCard: () => setCard(null),
  };
}

export type PopUpsProps = ReturnType<typeof usePopUps>;
