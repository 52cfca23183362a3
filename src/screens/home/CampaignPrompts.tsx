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
          loading={campaigns.isSaving}
          onApply={campaigns.applyGender}
          onClose={campaigns.endGender}
        />
      )}
      {campaigns.asksRating && <InAppReviewModal visible onClose={campaigns.endRating} />}
    </>
  );
}
