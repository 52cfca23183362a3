import { StyleSheet, Text, View } from 'react-native';
import { LinearGradient } from '@/platform/LinearGradient';
import type { ProductMini } from '@/records';
import { GREEN, INK, MUTED } from '@/utils/colors';
import { rupees } from '@/utils/format';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { showsOff, type CardLook } from './cardLook';
import { percentOff } from './prices';

/** The discount in whole percent, cut down; 0 where none is shown. */
export const offShown = (product: ProductMini, look: CardLook): number =>
  showsOff(product, look) ? Math.max(0, Math.floor(percentOff(product.price, product.compare_at_price))) : 0;

const GAP = '  ';
const CHIP = { colors: ['#FFFFFF', '#C4FFD3'], start: { x: 0, y: 0 }, end: { x: 1, y: 0 } } as const;

/** How many characters of prices fit beside the discount at their usual size. */
const roomFor = (cardWidth: number) => cardWidth / responsiveWidth(2) - 8.5;

type PriceRowProps = { product: ProductMini; look: CardLook; cardWidth: number };

/** What a product costs, what it cost before and how much that saves. */
export function PriceRow({ product, look, cardWidth }: PriceRowProps) {
  const { price, compare_at_price, price_range } = product;
  const off = offShown(product, look);
  const now = price_range || rupees(price);
  const earlier = compare_at_price && !price_range ? rupees(compare_at_price) : '';
  // Long prices would push the discount to a second line, and the title below its neighbours' titles.
  const isTight = off > 0 && now.length + earlier.length > roomFor(cardWidth);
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
  // The same line height at both sizes, for the titles below.
  price: { fontFamily: 'demi', fontSize: getDynamicWidth(16), lineHeight: getDynamicWidth(20), color: INK },
  tightPrice: { fontSize: getDynamicWidth(14) },
  before: { fontFamily: 'reg', fontSize: getDynamicWidth(14), color: MUTED },
  tightBefore: { fontSize: getDynamicWidth(12) },
  struck: { textDecorationLine: 'line-through' },
  chip: { paddingHorizontal: 3, paddingVertical: 1, borderRadius: 3 },
  off: { fontFamily: 'demi', fontSize: getDynamicWidth(12), lineHeight: getDynamicWidth(16), color: GREEN },
  tightOff: { fontSize: getDynamicWidth(11) },
});
