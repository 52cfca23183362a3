import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isResultUnknown, messageOf, Refusal, TRY_AGAIN } from '@/api/answers';
import { useAction } from '@/components/async';
import { useScreenFocus } from '@/components/useScreenFocus';
import { reviewArrived, sendReview } from '@/features/reviews';
import type { RewardCard } from '@/features/rewards/rewardCard';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import type { Id } from '@/records';
import { isSameId } from '@/utils/ids';
import { showAlert } from '@/utils/toast';
import { withTimeout } from '@/utils/withTimeout';
import { earnReward, findReview, isReviewed, reportRated } from './reviewRequests';
import { reviewFault } from './reviewRules';
import { useReviewFacts } from './useReviewFacts';
import { useUploads } from './useUploads';

const THANKS_MS = 3000;
/** Longer than this she doesn't wait to learn whether a review without an answer has arrived. */
const LOOK_UP_MS = 5000;

/** What the reward for a review depends on. */
type Sent = { hasText: boolean; hasMedia: boolean };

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
  const isWriting = () => stage.current === 'writing';
  /** The review that was sent without an answer. If the product then counts as reviewed, this review has arrived. */
  const unanswered = useRef<Sent | null>(null);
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

  const thank = async (id: Id, { hasText, hasMedia }: Sent) => {
    stage.current = 'posting';
    setThanking(true);
    await new Promise((resume) => setTimeout(resume, THANKS_MS));
    setThanking(false);
    const reward = grantReward && hasText ? await earnReward(id, orderMiniId, hasMedia) : null;
    if (reward) setCard(reward);
    else moveOn();
  };
  /** The shop has a review of this product: the one that was sent from here, or an earlier one. */
  const endAsReviewed = (id: Id) => {
    if (!unanswered.current) return leaveAsReviewed();
    reviewArrived(id);
    return thank(id, unanswered.current);
  };

  const isSeen = useScreenFocus();
  const onScreenFocus = useEffectEvent(async () => {
    if (stage.current === 'claimed') return go.back();
    if (productId !== undefined && (await isReviewed(productId)) && isWriting() && go.isFocused()) await endAsReviewed(productId);
  });
  useEffect(() => {
    if (isSeen) onScreenFocus();
  }, [isSeen]);

  const submit = useAction(
    async () => {
      if (!isWriting()) return;
      const fault = reviewFault(review, rating, grantReward);
      if (fault || productId === undefined) throw new Refusal(fault);
      const image_urls = await uploads.addresses();
      // Without an answer, the review may have arrived all the same, so it isn't sent again until the shop says that it hasn't.
      const hasArrived = unanswered.current !== null && (await findReview(productId));
      if (!image_urls || !isWriting()) return;
      if (hasArrived) return endAsReviewed(productId);

      stage.current = 'posting';
      const sent = { hasText: review !== '', hasMedia: image_urls.length > 0 };
      // The answer may already include this very review, so it is used only if sending fails.
      const wasReviewed = isReviewed(productId);
      reportRated(productId, rating, review);
      try {
        const message = await sendReview({ productId, review, rating, isReco: false, image_urls, review_tag_ids: tagIds });
        if (message) showAlert(message, true);
      } catch (error) {
        const isUnknown = isResultUnknown(error);
        if (isUnknown) unanswered.current = sent;
        if (await (isUnknown ? withTimeout(LOOK_UP_MS, isReviewed(productId)) : wasReviewed)) return endAsReviewed(productId);
        stage.current = 'writing';
        throw error;
      }
      await thank(productId, sent);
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
