/*
 * Renders the gender and review prompts while `useCampaigns` wants them, and passes their answers
 * back to it. Each is mounted only when wanted, which is why `visible` is constant and its state
 * starts afresh.
 */
import { InAppReviewModal, SelectGenderModal } from '@/components/prompts';
import { useCampaigns } from './useCampaigns';

/** The windows that campaigns open over the home screen. */
export function CampaignPrompts({ isReady }: { isReady: boolean }) {
  const campaigns = useCampaigns(isReady);
  return (
    <>
      {campaigns.genderButton && (
        <SelectGenderModal
          visible
          buttonTitle={campaigns.genderButton}
          loading={campaigns.saveGenderLoading}
          onApply={campaigns.handleApply}
          onClose={campaigns.closeGender}
        />
      )}
      {campaigns.inAppReviewModal && <InAppReviewModal visible onClose={campaigns.handleCloseInAppReviewModal} />}
    </>
  );
}
