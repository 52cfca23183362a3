/*
 * Sums up a product's reviews in one strip: their number on the left, the average with a star on
 * the right. On a product's page it also has a heading and a line above it.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { LINE, MUTED, PALE_PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { Star } from './StaticRatingsView';

type RatingStripProps = {
  /** For the screen of all reviews, which has its title in the header. */
  isAllReview?: boolean;
  /**
   * May be text, which is converted for the comparison with zero but shown as it came.
   */
  totalReviews?: number | string;
  avgReview?: number | string;
};

export function RatingStrip({ isAllReview = false, totalReviews = 0, avgReview = 0 }: RatingStripProps) {
  // The screen of all reviews shows figures even for zero, as "Based on 0 reviews" and "0/5".
  // Elsewhere a count of 0, or text that is no number, gives "No Reviews." and hides the average.
  const hasFigures = isAllReview || Number(totalReviews) > 0;
  return (
    <View style={[styles.strip, !isAllReview && styles.ruled]}>
      <View style={styles.words}>
        {!isAllReview && (
          <AppText role="heading" font="demi" size={18}>
            Customer Reviews
          </AppText>
        )}
        <AppText color={MUTED}>{hasFigures ? `Based on ${totalReviews} reviews` : 'No Reviews.'}</AppText>
      </View>
      {hasFigures && (
        <View style={[styles.pill, { minHeight: responsiveWidth(isAllReview ? 10 : 8) }]}>
          <AppText font="demi" size={16}>
            {avgReview}/5
          </AppText>
          <Star width={responsiveWidth(4)} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: responsiveWidth(5), paddingVertical: responsiveWidth(4) },
  ruled: { borderTopWidth: 2, borderTopColor: LINE },
  words: { flex: 1, gap: 4 },
  pill: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: responsiveWidth(3), borderRadius: 10, backgroundColor: PALE_PINK },
});
