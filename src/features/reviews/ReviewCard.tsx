/*
 * Shows one review: the name, stars, age, text and pictures. The media list is built from this
 * review alone, so the viewer opened from a tile stays within it.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useGo } from '@/navigation/go';
import type { ProductReview } from '@/records/reviews';
import { LINE } from '@/utils/colors';
import { getTimeAgo } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';
import { MediaTile } from './MediaTile';
import { getReviewImages, starsOf } from './reviewMedia';
import { StaticRatingsView } from './StaticRatingsView';

export function ReviewCard({ item }: { item: ProductReview }) {
  const go = useGo();
  // Passing a single review makes `index` start at 0 on every card. `img` comes first, then
  // `image_urls`, and empty addresses are dropped, so `index` fits this list but not the positions
  // in `image_urls`.
  const images = getReviewImages([item]);
  // A review without a rating shows five stars, because `starsOf` falls back to 5. The viewer gets
  // the list in its own order plus the tapped index, so the pictures before the tapped one stay
  // before it.
  return (
    <View testID="review_card" style={styles.card}>
      <AppText font="demi">{item.nick_name || 'Anonymous User'}</AppText>
      <View style={styles.row}>
        <StaticRatingsView rating={starsOf(item)} width={responsiveWidth(4)} innerMargin={2} />
        <AppText size={12}>{getTimeAgo(item.date)}</AppText>
      </View>
      {!!item.review && <AppText line={20}>{item.review}</AppText>}
      {images.length > 0 && (
        <View style={styles.row}>
          {images.map(({ src, index }) => (
            <MediaTile key={index} src={src} style={styles.tile} onPress={() => go.push('ReviewImageScreen', { data: { images, index } })} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: responsiveWidth(1.75),
    marginHorizontal: responsiveWidth(5),
    paddingVertical: responsiveWidth(4),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: LINE,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: responsiveWidth(2.5) },
  tile: { width: responsiveWidth(22), height: responsiveWidth(22) },
});
