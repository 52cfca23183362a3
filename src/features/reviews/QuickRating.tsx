import { useEffect, useRef, useState } from 'react';
import { messageOf, TRY_AGAIN } from '@/api/answers';
import { EdtiableRatings } from '@/components/ratings';
import type { Id } from '@/records';
import { responsiveWidth } from '@/utils/sizing';
import { showAlert } from '@/utils/toast';
import { fetchUserRating, sendReview, useReviewsSent } from './sendReview';

type QuickRatingProps = {
  productId: Id;
  /** Of each star, in hundredths of the window's width. */
  size?: number;
  /** An order's stars travel as a review without words. */
  isOfOrder?: boolean;
};

const NO_WORDS = { review: '', image_urls: [], review_tag_ids: [] };

function Stars({ productId, size = 6, isOfOrder }: QuickRatingProps) {
  const [saved, setSaved] = useState(0);
  const [sending, setSending] = useState<number[]>([]);
  // One after the other, so that the highest is the last that the server hears.
  const queue = useRef(Promise.resolve());
  const sent = useReviewsSent(productId);
  const rating = Math.max(saved, ...sending);

  useEffect(() => {
    fetchUserRating(productId).then((earlier) => setSaved((now) => Math.max(now, earlier)));
  }, [productId, sent]);

  const send = (stars: number) =>
    sendReview({ productId, rating: stars, ...(isOfOrder && NO_WORDS) })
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

/** The shopper's own stars for a piece that she bought. A tap on a higher one sends it; what the server didn't take goes back. */
export const QuickRating = (props: QuickRatingProps) => <Stars key={props.productId} {...props} />;
