/*
 * Shows up to three customer pictures in a row and leads from them to the viewer or to the list of
 * all. A plain tile opens the viewer with the whole of `images`, not just the three shown. The
 * third tile gets a dark cover with a count when `totalImageReviews` is above three, and then
 * opens the list instead.
 */
import { StyleSheet, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { AppText } from '@/components/AppText';
import { useGo } from '@/navigation/go';
import { isTablet } from '@/platform/device';
import type { ReviewedProduct, ReviewMediaItem } from '@/records/reviews';
import { MUTED } from '@/utils/colors';
import { exactWidth, responsiveWidth } from '@/utils/sizing';
import { MediaTile } from './MediaTile';
import { tappedFirst } from './reviewMedia';

type CustomerImageSectionProps = {
  product: ReviewedProduct;
  images?: ReviewMediaItem[];
  /** How many reviews have pictures or films. */
  totalImageReviews?: number;
};

const TILES = 3;

/** The first of the customers' pictures. If there are more, the last tile opens all of them. */
export function CustomerImageSection({ product, images = [], totalImageReviews = 0 }: CustomerImageSectionProps) {
  const go = useGo();
  // This return must stay below `useGo`, since hooks have to run in the same order on every
  // render.
  if (images.length === 0) return null;

  const openAll = () => {
    go.push('ReviewImageListScreen', { data: { id: product.id } });
    sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], 'ViewAllImageReviews', { product_id: product.id, title: product.title });
  };
  // The viewer starts at index 0, so the tapped picture is moved to the front: tapping place 1 of
  // a, b, c passes b, a, c.
  const open = (place: number) => go.push('ReviewImageScreen', { data: { images: tappedFirst(images, place), index: 0 } });
  // The covered tile counts among the rest, so only two are subtracted: with a total of 10 it
  // reads +8.
  const more = (
    <View style={styles.cover}>
      <AppText font="demi" size={18} color="white">
        +{totalImageReviews - (TILES - 1)}
      </AppText>
    </View>
  );

  return (
    <View style={styles.section}>
      <AppText font="demi" color={MUTED}>
        Images By Customers
      </AppText>
      <View style={styles.tiles}>
        {images.slice(0, TILES).map(({ src }, place) => {
          // `place` counts from 0, so this is the third tile. A total of 3 leaves it an ordinary
          // picture; 4 covers it with +2.
          const opensAll = place === TILES - 1 && totalImageReviews > TILES;
          const tile = opensAll ? { cover: more, label: 'All customer pictures', onPress: openAll } : { onPress: () => open(place) };
          return <MediaTile key={place} src={src} testID={`review_image_${place}`} style={styles.tile} {...tile} />;
        })}
      </View>
    </View>
  );
}

/**
 * Shared by the tile and its cover, so that the cover hides the whole picture. On a phone the row
 * takes 3 × 28 + 2 × 3 = 90 of these units.
 */
const SIDE = exactWidth(isTablet ? 30 : 28);

const styles = StyleSheet.create({
  section: { gap: responsiveWidth(2.5), paddingHorizontal: responsiveWidth(5), paddingBottom: responsiveWidth(2.5) },
  tiles: { flexDirection: 'row', gap: exactWidth(isTablet ? 1.6 : 3) },
  tile: { width: SIDE, height: SIDE },
  cover: { width: SIDE, height: SIDE, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.7)' },
});
