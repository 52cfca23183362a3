/*
 * Shows a product's average rating beside a star, together with the shortened number of reviews.
 * The inputs may be numbers, strings or missing; they are converted first, and the box is left out
 * if either comes to nothing.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useRemoteConfig } from '@/config/remoteConfig';
import { exact } from '@/icons/features/boxes';
import { featureIcon } from '@/icons/features/featureIcon';
import { solid, star } from '@/icons/shapes';
import { GREY, MIST, ORANGE } from '@/utils/colors';
import { formatReviewsCount } from '@/utils/format';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

/**
 * The star's body is filled with the `color` prop, which lets the remote config recolour it.
 */
const Star = featureIcon({ box: exact, tint: 'color', picture: { width: 14, height: 14, body: solid(star([7, 7.4], 6.9, 2.9)) } });

/** `ratings` is the average rating, `views` the number of reviews. */
type RatingSummary = { ratings?: number | string | null; views?: number | string | null };

type ReviewBoxProps = {
  ratingObj?: RatingSummary | null;
  /** For use on top of a picture. */
  crouselMode?: boolean;
};

/** A product's average rating and number of reviews, as "(4.8 | 1.1k)". Shows nothing if there is no review. */
export function ReviewBox({ ratingObj, crouselMode = false }: ReviewBoxProps) {
  // `||` also replaces an empty setting with the default. Only the star takes this colour.
  const color = useRemoteConfig().product_details_review_star_color || ORANGE;
  // A missing rating becomes NaN and null becomes 0; both are falsy and end in the null below.
  const average = Number(ratingObj?.ratings);
  const count = formatReviewsCount(ratingObj?.views);
  if (!average || !count) return null;
  // One decimal is always kept, so an average of 4 reads "4.0".
  const text = `${average.toFixed(1)} | ${count}`;
  // On a picture the parentheses are dropped and the background is translucent.
  return (
    <View style={[styles.pill, crouselMode && styles.onPicture]}>
      <Star width={STAR} height={STAR} color={color} />
      <Text style={styles.text}>{crouselMode ? text : `(${text})`}</Text>
    </View>
  );
}

const STAR = responsiveWidth(3.5);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    padding: responsiveWidth(1.25),
    marginRight: responsiveWidth(2.5),
    borderRadius: 6,
    backgroundColor: MIST,
  },
  onPicture: { padding: responsiveWidth(2), borderRadius: 15, backgroundColor: 'rgba(255, 255, 255, 0.6)' },
  text: { fontFamily: 'demi', fontSize: getDynamicWidth(12), color: GREY },
});
