import { StyleSheet, Text, View } from 'react-native';
import { LinearGradient } from '@/platform/LinearGradient';
import type { ProductMini } from '@/records';
import { GREEN, INK, MUTED } from '@/utils/colors';
import { rupees } from '@/utils/format';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { showsDiscount, type CardLook } from './cardLook';
import { percentOff } from './prices';

/** The discount in whole percent, rounded down; 0 if none is to be shown. */
export const shownDiscount = (product: ProductMini, look: CardLook): number =>
  showsDiscount(product, look) ? Math.max(0, Math.floor(percentOff(product.price, product.compare_at_price))) : 0;

const GAP = '  ';
const CHIP = { colors: ['#FFFFFF', '#C4FFD3'], start: { x: 0, y: 0 }, end: { x: 1, y: 0 } } as const;

/** How many characters the prices can have beside the discount at their usual font size. */
const mostCharacters = (cardWidth: number) => cardWidth / responsiveWidth(2) - 8.5;

type PriceRowProps = { product: ProductMini; look: CardLook; cardWidth: number };

/** A product's price, its MRP and the discount. */
export function PriceRow({ product, look, cardWidth }: PriceRowProps) {
  const { price, compare_at_price, price_range } = product;
  const off = shownDiscount(product, look);
  const now = price_range || rupees(price);
  const earlier = compare_at_price && !price_range ? rupees(compare_at_price) : '';
  // Long prices get a smaller font. Otherwise the discount would wrap, and the title would be lower than on the cards beside it.
  const isTight = off > 0 && now.length + earlier.length > mostCharacters(cardWidth);
  const before = !!earlier && (
    <Text key="before" style={[styles.before, isTight && styles.tightBefore]}>
      {!look.mrpFirst && GAP}
      {!off && 'MRP '}
      <Text style={styles.struck}>{earlier}</Text>
      {look.mrpFirst && GAP}
    </Text>
  );
  return (
    <View style={styles.row}>
      <Text style={[styles.price, isTight && styles.tightPrice]}>{look.mrpFirst ? [before, now] : [now, before]}</Text>
      {off > 0 && (
        <LinearGradient {...CHIP} style={styles.chip}>
          <Text style={[styles.off, isTight && styles.tightOff]}>{off}% off</Text>
        </LinearGradient>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 3, rowGap: 2 },
  // Both font sizes have the same line height, so that the titles below are level on all cards.
  price: { fontFamily: 'demi', fontSize: getDynamicWidth(16), lineHeight: getDynamicWidth(20), color: INK },
  tightPrice: { fontSize: getDynamicWidth(14) },
  before: { fontFamily: 'reg', fontSize: getDynamicWidth(14), color: MUTED },
  tightBefore: { fontSize: getDynamicWidth(12) },
  struck: { textDecorationLine: 'line-through' },
  chip: { paddingHorizontal: 3, paddingVertical: 1, borderRadius: 3 },
  off: { fontFamily: 'demi', fontSize: getDynamicWidth(12), lineHeight: getDynamicWidth(16), color: GREEN },
  tightOff: { fontSize: getDynamicWidth(11) },
});
