/*
 * Shows a product's current price, its struck-out earlier price and a chip with the discount. The
 * look decides the order of the two prices and whether the discount may be shown. The discount is
 * worked out once per render and drives both the chip and the wording before the earlier price.
 */
import { StyleSheet, Text, View } from 'react-native';
import { LinearGradient } from '@/platform/LinearGradient';
import type { ProductMini } from '@/store/models';
import { formatIndianCurrency } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';
import { showsOff, type CardLook } from './cardLook';
import { percentOff } from './prices';

const rupees = (price: ProductMini['price'] | null) => `₹${formatIndianCurrency(price, false)}`;

/** The discount in whole percent, cut down; 0 where none is shown. */
export const offShown = (product: ProductMini, look: CardLook): number =>
  showsOff(product, look) ? Math.max(0, Math.floor(percentOff(product.price, product.compare_at_price))) : 0;

const GAP = '  ';
const GRADIENT = ['#FFFFFF', '#C4FFD3'] as const;

/** What a product costs, what it cost before and how much that saves. */
export function PriceRow({ product, look }: { product: ProductMini; look: CardLook }) {
  const { price, compare_at_price, price_range } = product;
  // With 0 there is no chip, and the earlier price gets the word MRP to explain it; above 0 the
  // chip explains it instead.
  const off = offShown(product, look);
  // The gap sits on the side that faces the current price, so 800 and 900 read "₹800  ₹900", or
  // "₹900  ₹800" with mrpFirst. The double negation turns a 0 or a missing earlier price into
  // false, which renders nothing.
  const before = !!compare_at_price && (
    <Text key="before" style={styles.before}>
      {!look.mrpFirst && GAP}
      {!off && 'MRP '}
      <Text style={styles.struck}>{rupees(compare_at_price)}</Text>
      {look.mrpFirst && GAP}
    </Text>
  );
  // A price_range takes the place of both prices, but the chip depends on the discount alone.
  return (
    <View style={styles.row}>
      <Text style={styles.price}>
        {price_range || (look.mrpFirst ? [before, rupees(price)] : [rupees(price), before])}
      </Text>
      {off > 0 && (
        <LinearGradient colors={GRADIENT} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.chip}>
          <Text style={styles.off}>{off}% off</Text>
        </LinearGradient>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 3, rowGap: 2 },
  price: { fontFamily: 'demi', fontSize: getDynamicWidth(16), color: '#1E1F20' },
  before: { fontFamily: 'reg', fontSize: getDynamicWidth(14), color: '#7D7D7D' },
  struck: { textDecorationLine: 'line-through' },
  chip: { paddingHorizontal: 3, paddingVertical: 1, borderRadius: 3 },
  off: { fontFamily: 'demi', fontSize: getDynamicWidth(12), color: '#0D9D60' },
});
