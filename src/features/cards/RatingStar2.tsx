import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { SvgImage } from '@/components/SvgImage';
import { getRatingStarXml } from '@/icons/library/offers';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

type RatingStar2Props = {
  /** `ratings` is the average rating, `views` the number of reviews. */
  ratingObj: { ratings?: string | number | null; views?: string | number | null };
  isProductCard?: boolean;
  /** The small variant, for products that are offered together. */
  isPairWith?: boolean;
  hideViews?: boolean;
  /** The colour of the star in the small variant. */
  color?: string;
  style?: StyleProp<ViewStyle>;
};

/** The average rating in a rounded box. Shows nothing if there is no review. */
export function RatingStar2({ ratingObj: { ratings, views }, isProductCard, isPairWith, hideViews, color = 'black', style }: RatingStar2Props) {
  if (!Number(views) || !Number(ratings)) return null;
  return (
    <View style={[styles.pill, isPairWith && styles.smallPill, style]}>
      <Text numberOfLines={1} style={isPairWith ? styles.smallText : styles.text}>
        {ratings}
        {isProductCard && isPairWith && <Text style={{ color }}> ★</Text>}
        {!hideViews && ` | ${views}`}
      </Text>
      {!isPairWith && <SvgImage svg={getRatingStarXml()} width={STAR} height={STAR} />}
    </View>
  );
}

const STAR = responsiveWidth(4);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 3,
    paddingHorizontal: 4,
    paddingVertical: 3,
    borderRadius: 2,
    backgroundColor: 'rgba(236, 236, 236, 0.9)',
  },
  smallPill: { maxWidth: responsiveWidth(14), borderRadius: 15 },
  text: { marginLeft: 1, fontFamily: 'demi', fontSize: getDynamicWidth(12), color: 'black' },
  smallText: { marginLeft: 1, fontFamily: 'reg', fontSize: getDynamicWidth(10), color: 'black' },
});
