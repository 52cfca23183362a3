import { useEffect, useRef, useState } from 'react';
import { messageOf, TRY_AGAIN } from '@/api/answers';
import { EdtiableRatings } from '@/components/ratings';
import type { Id } from '@/records';
import { responsiveWidth } from '@/utils/sizing';
import { showAlert } from '@/utils/toast';
import { fetchUserRating, sendReview, useReviewsSent } from './sendReview';

type QuickRatingProps = {
  productId: Id;
  /** The width of a star, in percent of the window's. */
  size?: number;
  /** For an order: the rating is sent as a review without text. */
  isOfOrder?: boolean;
};

const EMPTY_REVIEW = { review: '', image_urls: [], review_tag_ids: [] };

function Stars({ productId, size = 6, isOfOrder }: QuickRatingProps) {
  const [saved, setSaved] = useState(0);
  const [sending, setSending] = useState<number[]>([]);
  // The ratings are sent one after another, so that the highest arrives last.
  const queue = useRef(Promise.resolve());
  const sent = useReviewsSent(productId);
  const rating = Math.max(saved, ...sending);

  useEffect(() => {
    fetchUserRating(productId).then((earlier) => setSaved((now) => Math.max(now, earlier)));
  }, [productId, sent]);

  const send = (stars: number) =>
    sendReview({ productId, rating: stars, ...(isOfOrder && EMPTY_REVIEW) })
      .then(
        () => {
          setSaved((now) => Math.max(now, stars));
          showAlert('The product rated successfully', true);
        },
        (error) => showAlert(messageOf(error, TRY_AGAIN)),
      )
      .then(() => setSending((all) => all.filter((other) => other !== stars)));
  const rate = (stars: number) => {
    if (stars <= rating) return;
    setSending([...sending, stars]);
    queue.current = queue.current.then(() => send(stars));
  };

  return <EdtiableRatings currentRating={rating} width={responsiveWidth(size)} innerMargin={responsiveWidth(3)} onPress={rate} />;
}

/** The shopper's rating of a piece that she bought. Tapping a higher star sends it; if that fails, the earlier rating is shown again. */
export const QuickRating = (props: QuickRatingProps) => <Stars key={props.productId} {...props} />;
