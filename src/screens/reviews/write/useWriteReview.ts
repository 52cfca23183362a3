import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { messageOf, Refusal, TRY_AGAIN } from '@/api/answers';
import { useAction } from '@/components/async';
import { useScreenFocus } from '@/components/useScreenFocus';
import { sendReview } from '@/features/reviews';
import type { RewardCard } from '@/features/rewards/rewardCard';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import type { Id } from '@/records';
import { isSameId } from '@/utils/ids';
import { showAlert } from '@/utils/toast';
import { earnReward, isReviewed, reportRated } from './reviewRequests';
import { reviewFault } from './reviewRules';
import { useReviewFacts } from './useReviewFacts';
import { useUploads } from './useUploads';

const THANKS_MS = 3000;

export function useWriteReview({ data: product, grantReward: isRewarded, orderMiniId }: NonNullable<ScreenProps<'WriteReviews'>['route']['params']>) {
  const go = useGo();
  const productId = product?.id;
  const grantReward = isRewarded === true;
  const { prevRated = 0, recentProducts = [], promises, allReviewTags } = useReviewFacts(productId);
  const uploads = useUploads();
  const [chosen, setChosen] = useState(0);
  const [review, setReview] = useState('');
  const [tagIds, setTagIds] = useState<Id[]>([]);
  const [isThanking, setThanking] = useState(false);
  const [card, setCard] = useState<RewardCard | null>(null);
  const stage = useRef<'writing' | 'posting' | 'claimed' | 'left'>('writing');
  // An earlier rating can be raised, never lowered.
  const rating = Math.max(chosen, prevRated);

  const leaveAsReviewed = () => {
    stage.current = 'left';
    go.back();
    showAlert('You have already reviewed this item. Thank you');
  };
  /** The next products to review replace this screen, so that Back doesn't return to a form that was sent. */
  const moveOn = () => {
    if (stage.current === 'left') return;
    stage.current = 'left';
    const others = recentProducts.filter(({ id }) => !isSameId(id, productId));
    if (others.length) go.replace('RecentPurchased', { data: others });
    else go.back();
  };

  const isSeen = useScreenFocus();
  const onScreenFocus = useEffectEvent(async () => {
    if (stage.current === 'claimed') return go.back();
    if (productId !== undefined && (await isReviewed(productId)) && stage.current === 'writing' && go.isFocused()) leaveAsReviewed();
  });
  useEffect(() => {
    if (isSeen) onScreenFocus();
  }, [isSeen]);

  const submit = useAction(
    async () => {
      if (stage.current !== 'writing') return;
      const fault = reviewFault(review, rating, grantReward);
      if (fault || productId === undefined) throw new Refusal(fault);
      const image_urls = await uploads.addresses();
      if (!image_urls) return;

      stage.current = 'posting';
      // The answer may already include this very review, so it is used only if sending fails.
      const wasReviewed = isReviewed(productId);
      reportRated(productId, rating, review);
      const message = await sendReview({ productId, review, rating, isReco: false, image_urls, review_tag_ids: tagIds }).catch(async (error) => {
        if (await wasReviewed) return leaveAsReviewed();
        stage.current = 'writing';
        throw error;
      });
      if (message === undefined) return;

      if (message) showAlert(message, true);
      setThanking(true);
      await new Promise((resume) => setTimeout(resume, THANKS_MS));
      setThanking(false);
      const reward = grantReward && review !== '' ? await earnReward(productId, orderMiniId, image_urls.length > 0) : null;
      if (reward) setCard(reward);
      else moveOn();
    },
    (error) => showAlert(error instanceof Refusal ? messageOf(error, TRY_AGAIN) : TRY_AGAIN),
  );

  return {
    product,
    grantReward,
    promises,
    allReviewTags,
    uploads,
    rating,
    rate: (stars: number) => stars >= prevRated && setChosen(stars),
    review,
    setReview,
    setTagIds,
    submit,
    isThanking,
    endThanks: () => setThanking(false),
    card,
    endCard(isClaimed: boolean) {
      setCard(null);
      if (isClaimed) stage.current = 'claimed';
      else moveOn();
    },
  };
}
