/*
 * Draws the products inside a gift box as small cards with a numbered label, a picture, the titles
 * and the prices. `ByobCartElement` puts the same card inside outer margins, so the bare card can
 * also be placed where no margins are wanted. Both take the same props and keep no state.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CachedImage } from '@/components/pictures';
import { variantTitle } from '@/features/cards/variantTitle';
import { amountOf } from '@/features/cart/lineValues';
import type { Variant } from '@/records';
import { GREY, LINE, MUTED } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { Prices, wholeRupees } from './LinePrice';

type BoxItemProps = {
  /**
   * Counts from zero. The label adds one, so index 0 reads "Item 1".
   */
  index: number;
  imageUrl?: string;
  title?: string;
  variant?: Variant;
  price?: unknown;
  /**
   * When `amountOf` gives 0 for this value, `Prices` receives `false` as its `mrp` instead of a
   * formatted zero.
   */
  compareAtPrice?: unknown;
  /**
   * Shows FREE whatever `price` holds. The compare-at price is still passed on.
   */
  isGiftBox?: boolean;
};

/** One product of a "Build Your Own Box". */
export const ByobItem = ({ index, imageUrl, title, variant, price, compareAtPrice, isGiftBox }: BoxItemProps) => (
  <View style={styles.card}>
    <AppText font="demi" size={12} color={MUTED}>{`Item ${index + 1}`}</AppText>
    <View style={styles.row}>
      <CachedImage uri={imageUrl} contentFit="cover" style={styles.picture} />
      <View style={styles.words}>
        <AppText numberOfLines={2}>{title}</AppText>
        {!!variantTitle(variant) && (
          <AppText size={13} color={GREY}>
            {variantTitle(variant)}
          </AppText>
        )}
        <Prices price={isGiftBox ? 'FREE' : wholeRupees(price)} mrp={amountOf(compareAtPrice) !== 0 && wholeRupees(compareAtPrice)} />
      </View>
    </View>
  </View>
);

/** `ByobItem` with the margins of a row. */
export const ByobCartElement = (props: BoxItemProps) => (
  <View style={styles.listed}>
    <ByobItem {...props} />
  </View>
);

const styles = StyleSheet.create({
  listed: { marginHorizontal: getDynamicWidth(16), marginVertical: getDynamicWidth(6) },
  card: { gap: 8, padding: getDynamicWidth(12), borderRadius: 8, backgroundColor: 'white', boxShadow: '0 1px 6px rgba(30, 31, 32, 0.12)' },
  row: { flexDirection: 'row', alignItems: 'center', gap: getDynamicWidth(12) },
  picture: { width: 60, height: 60, borderRadius: 6, borderWidth: 1, borderColor: LINE },
  words: { flex: 1, gap: 6 },
});
