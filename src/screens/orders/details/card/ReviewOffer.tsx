/*
 * Asks the backend whether the shopper has reviewed the product and, on a clear no, shows the
 * rating stars and a banner that opens the review screen. The value from `useReviewsSent` is part
 * of the request's key, so a change in it leads to a new request and the offer can go away.
 */
import { StyleSheet, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { ProductApi } from '@/api/products';
import { useOptional } from '@/components/async';
import { QuickRating } from '@/features/reviews/QuickRating';
import { useReviewsSent } from '@/features/reviews/sendReview';
import { CouponsBanner } from '@/features/sections/CouponsBanner';
import { useGo } from '@/navigation/go';
import type { Id } from '@/records';
import type { OrderLineItem } from '@/records/orders';
import { optional } from '../loadOrder';

type ReviewOfferProps = { item: OrderLineItem; productId: Id; orderMiniId: Id; isBlocked: boolean };

/** Stars and a button for a review, until the shopper has written one. */
export function ReviewOffer({ item, productId, orderMiniId, isBlocked }: ReviewOfferProps) {
  const go = useGo();
  const sent = useReviewsSent(productId);
  const review = useOptional(`${productId} ${sent}`, () => optional(ProductApi.getUserUniqueReview(productId)), null).data;
  // Only an explicit `false` shows the offer. While the answer is loading, or after a failure,
  // nothing is rendered.
  if (review?.reviewed !== false) return null;

  const write = () => {
    // `id` has to follow the spread, so that the product's id replaces the line's own.
    go.push('WriteReviews', { data: { ...item, id: productId }, grantReward: true, orderMiniId });
    sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], 'OrderDetailsWriteReview', { product_id: productId, title: item.title });
  };
  // `isBlocked` removes the banner alone; the stars stay.
  return (
    <>
      <View style={styles.stars}>
        <QuickRating productId={productId} isOfOrder />
      </View>
      {!isBlocked && <CouponsBanner isHome={false} subTitle="on adding a review" showButton actiontitle="Add Now" onPress={write} />}
    </>
  );
}

const styles = StyleSheet.create({ stars: { alignItems: 'center' } });
