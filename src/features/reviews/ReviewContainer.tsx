/*
 * Shows at most five review cards, then the buttons, whose actions the parent supplies. Writing a
 * review is offered even when there are none yet.
 */
import { StyleSheet, View } from 'react-native';
import { TransButton } from '@/components/buttons';
import type { ProductReview } from '@/records/reviews';
import { SOFT_PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { ReviewCard } from './ReviewCard';

/**
 * `totalReviews` counts the product's reviews and may exceed the length of `reviews`, which can be
 * just the first few.
 */
type ReviewContainerProps = { reviews?: ProductReview[]; totalReviews?: number; viewAll: () => void; writeReview: () => void };

/**
 * Also the limit for "View All": a total of 5 shows no such button, 6 does, provided that
 * `reviews` isn't empty.
 */
const MOST_CARDS = 5;
/**
 * Spread before a button's own props, so a prop written after it wins.
 */
const BUTTON = { colorFlavor: 'black', borderRadius: 6, marginVerticalText: 13 };

/** The first reviews of a product, with buttons for seeing all and for writing one. */
export function ReviewContainer({ reviews = [], totalReviews = 0, viewAll, writeReview }: ReviewContainerProps) {
  return (
    <View>
      {reviews.slice(0, MOST_CARDS).map((item, place) => (
        <ReviewCard key={item.id ?? place} item={item} />
      ))}
      <View style={styles.buttons}>
        {reviews.length > 0 && totalReviews > MOST_CARDS && (
          <TransButton {...BUTTON} title="View All" testID="product_review_see_all" marginBottom={8} Styles={styles.link} onPress={viewAll} />
        )}
        <TransButton {...BUTTON} title="Write a Review" testID="product_review_all" backgroundColor={SOFT_PINK} onPress={writeReview} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { paddingHorizontal: responsiveWidth(5), paddingTop: responsiveWidth(2.5) },
  link: { textDecorationLine: 'underline' },
});
