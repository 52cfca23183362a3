import { inAppCampaigns } from '@/platform/vendors/inAppCampaigns';

type InAppCampaignPayload = { campaign?: { payload?: string } } | null | undefined;

/**
 * Runs what a self-handled in-app campaign asks for. Its payload's first word selects one of the home screen's actions.
 */
export function handleSelfHandledInapp(
  event: InAppCampaignPayload,
  onRecommendations?: (productIds: string[]) => void,
  onReview?: () => void,
  onGender?: () => void,
  onWishlistShare?: () => void,
  onCartItems?: () => void,
  onGiftFinder?: () => void,
): void {
  try {
    inAppCampaigns.campaignShown(event);
    const payload = event?.campaign?.payload;
    if (!payload) return;
    const productIds = payload.split(',').slice(1);
    if (payload.startsWith('RECOPRODS') && productIds.length) onRecommendations?.(productIds);
    if (payload.startsWith('INAPPREVIEW')) onReview?.();
    if (payload.startsWith('INAPPGENDERSELECT')) onGender?.();
    if (payload.startsWith('INAPPWISHLISTSHARE')) onWishlistShare?.();
    if (payload.startsWith('INAPPCARTITEMS')) onCartItems?.();
    if (payload.startsWith('INAPPGIFTFINDER')) onGiftFinder?.();
  } catch {
    // A campaign never disturbs the shopper.
  }
}
