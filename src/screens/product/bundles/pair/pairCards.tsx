/*
 * Draws one product of a set in two forms: a narrow tile that acts as a link, and a wide row with
 * a checkbox. Neither keeps state. The tile hands a press to `onPress`, while the row's tick
 * follows `added` and a press on it passes the item to `onSelect`, so the caller must change
 * `added` for the tick to move. The tile prints the item's prices itself; the row leaves that to
 * `PiecePrice`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { CheckComp } from '@/components/choices';
import { CachedImage } from '@/components/pictures';
import { ProductFlag, RatingStar2 } from '@/features/cards';
import { LinearGradient } from '@/platform/LinearGradient';
import type { ProductMini } from '@/records';
import { EDGE, MUTED, ORANGE, PALE_PINK, PINK, SOFT_PINK } from '@/utils/colors';
import { rupees } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';
import { PiecePrice } from '../PiecePrice';

/**
 * Used as the tile's padding and again in the picture's height, so a change here keeps both in
 * step.
 */
const PADDING = responsiveWidth(1);

type TileProps = { item: ProductMini; isMainProd?: boolean; onPress?: () => void };

/** A product of the set, on the product's page. The page's own product needs no price here, as the page shows it above. */
export function PairWithProductCard({ item, isMainProd = false, onPress }: TileProps) {
  const width = responsiveWidth(isMainProd ? 24 : 27.5);
  // A tile's width includes its padding, so this makes the picture about square on the main tile
  // and 8 lower on the others, which have a price row below. With a width of 100 and a padding of
  // 4, that is 92 and 84.
  const height = width - 2 * PADDING - (isMainProd ? 0 : 8);
  // One decimal is kept even for whole numbers: 4 becomes "4.0", and "4.46" becomes "4.5".
  const rating = { ratings: Number(item.avg_review).toFixed(1), views: item.review_count };
  // `mainTile` comes after `tile`, so its border wins. The `!!` before `compare_at_price` matters:
  // a bare 0 would be rendered as text directly inside a `View`, which React Native refuses.
  return (
    <Pressable role="link" aria-label={item.title} onPress={onPress} style={[styles.tile, isMainProd && styles.mainTile, { width }]}>
      <View>
        <CachedImage uri={item.image_url} contentFit="cover" style={{ height, borderRadius: 6 }} />
        <ProductFlag item={item} fontSize={6} containerStyle={styles.flag} />
        <RatingStar2 isProductCard isPairWith hideViews color={ORANGE} ratingObj={rating} style={styles.rating} />
      </View>
      {!isMainProd && (
        <View style={styles.prices}>
          {!!item.compare_at_price && (
            <AppText size={9} color={MUTED}>
              MRP <Span style={styles.struck}>{rupees(item.compare_at_price)}</Span>
            </AppText>
          )}
          <AppText font="demi" size={12}>
            {rupees(item.price)}
          </AppText>
        </View>
      )}
    </Pressable>
  );
}

type RowProps = { item: ProductMini; added: boolean; isMainItem: boolean; onSelect: (item: ProductMini) => void };

const PINK_BACKGROUND = [SOFT_PINK, PALE_PINK] as const;
/**
 * Two equal colours give a plain background, so both kinds of row can share the same
 * `LinearGradient`.
 */
const WHITE_BACKGROUND = ['white', 'white'] as const;

/** A product of the set, in the sheet. */
export const NewPairItWithProductCard = ({ item, added, isMainItem, onSelect }: RowProps) => (
  <LinearGradient colors={isMainItem ? PINK_BACKGROUND : WHITE_BACKGROUND} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.row}>
    <CachedImage uri={item.image_url} contentFit="cover" style={styles.picture} />
    <View style={styles.words}>
      <AppText numberOfLines={2}>{item.title}</AppText>
      <PiecePrice item={item} size={15} mrpLabel="MRP: " />
    </View>
    <CheckComp isNew label={item.title} active={added} setActive={() => onSelect(item)} customStyles={styles.check} />
  </LinearGradient>
);

/**
 * `words` takes the width left between picture and checkbox, so a long title wraps instead of
 * pushing the checkbox out. `prices` may wrap too, which puts the price below the MRP on a narrow
 * tile.
 */
const styles = StyleSheet.create({
  tile: { padding: PADDING, borderWidth: 0.4, borderColor: EDGE, borderRadius: 8, backgroundColor: 'white' },
  mainTile: { borderWidth: 0.8, borderColor: PINK },
  flag: { top: PADDING, maxWidth: '100%' },
  rating: { position: 'absolute', left: 2, bottom: 2 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', alignItems: 'baseline', columnGap: 5, paddingVertical: PADDING },
  struck: { textDecorationLine: 'line-through' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsiveWidth(3),
    paddingLeft: responsiveWidth(4),
    paddingVertical: responsiveWidth(2.5),
  },
  picture: { width: responsiveWidth(15), height: responsiveWidth(15), borderRadius: 8 },
  words: { flex: 1, gap: 4 },
  check: { marginBottom: 0 },
});
