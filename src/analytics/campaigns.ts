import { inAppCampaigns } from '@/platform/vendors/inAppCampaigns';

type InAppCampaignPayload = { campaign?: { payload?: string } } | null | undefined;

/** Runs the action of a self-handled in-app campaign. The first word of its payload selects the callback. */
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
    // A campaign that fails is skipped. The shopper doesn't need to know.
  }
}
