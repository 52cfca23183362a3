/*
 * Draws the review section from top to bottom: rating, sort control, tags, customers' pictures and
 * the reviews. The data and the handlers come from `useReviewSection`, so this component holds no
 * state and makes no requests. A choice in the sort control goes to the hook, which answers with
 * other `reviews` on a later render.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CustomerImageSection, MOST_RECENT, RatingStrip, ReviewContainer, ReviewSort, TOP_REVIEWS } from '@/features/reviews';
import { MUTED } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { TagsComponent } from '../blocks/details/TagsComponent';
import { useReviewSection } from './useReviewSection';

/** The section with the customers' reviews. */
export function Reviews() {
  // The sort control needs at least one review and the tags at least one tag. The other parts are
  // rendered even with a `count` of 0, so `writeReview` is still passed on for a product without
  // reviews.
  const { product, reviews, count, average, tags, gallery, totalImageReviews, sort, handleSorting, writeReview, viewAll } = useReviewSection();
  return (
    <View style={styles.section}>
      <RatingStrip totalReviews={count} avgReview={average} />
      {reviews.length > 0 && <ReviewSort sort={sort} onChange={handleSorting} options={[TOP_REVIEWS, MOST_RECENT]} width={40} />}
      {tags.length > 0 && (
        <View style={styles.tags}>
          <AppText font="demi" color={MUTED}>
            Our Customers Say
          </AppText>
          <TagsComponent tags={tags} />
        </View>
      )}
      <CustomerImageSection product={product} images={gallery} totalImageReviews={totalImageReviews} />
      <ReviewContainer reviews={reviews} totalReviews={count} viewAll={viewAll} writeReview={writeReview} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: responsiveWidth(4), backgroundColor: 'white' },
  tags: { gap: responsiveWidth(2.5), paddingHorizontal: responsiveWidth(5), paddingBottom: responsiveWidth(4) },
});
