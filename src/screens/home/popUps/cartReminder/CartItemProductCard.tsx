/*
 * Draws one line of the cart as a narrow card: the picture with a badge for the quantity, then the
 * price, then the title. It keeps no state and takes all it shows from the line and its variant.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, face, Span } from '@/components/AppText';
import { ProductCardImageComp } from '@/features/cards/ProductCardImageComp';
import type { CartItem } from '@/records';
import { GREY, INK, MUTED, PAPER } from '@/utils/colors';
import { formatIndianCurrency, rupees } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';

/**
 * The card and its picture share this width, so the picture spans the card.
 */
const SIDE = getDynamicWidth(144);

/** A line of the cart that can't be changed here. */
export function CartItemProductCard({ item }: { item: CartItem }) {
  // A price_range stands in for both prices. Without it, a variant with price 1500 and
  // compare_at_price 2000 shows 1500 and then 2000 struck through; without a compare_at_price
  // nothing is struck. The badge starts at a quantity of 2.
  const { title, quantity, variant, price_range } = item;
  return (
    <View role="listitem" style={styles.card}>
      <View style={styles.picture}>
        <ProductCardImageComp item={item} width={SIDE} />
        {quantity > 1 && <AppText font="demi" size={12} color="white" style={styles.quantity}>{`X${quantity}`}</AppText>}
      </View>
      <AppText font="demi" size={16} numberOfLines={1}>
        {price_range || `${rupees(variant?.price)}  `}
        {!price_range && !!variant?.compare_at_price && (
          <Span color={MUTED} style={styles.struck}>{`₹ ${formatIndianCurrency(variant.compare_at_price, false)}`}</Span>
        )}
      </AppText>
      <AppText size={13} color={GREY} numberOfLines={1}>
        {title}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: SIDE, gap: 2 },
  picture: { marginBottom: 6, borderRadius: 8, overflow: 'hidden', backgroundColor: PAPER },
  quantity: {
    position: 'absolute',
    top: 8,
    right: 8,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: INK,
  },
  struck: { ...face('reg', 13), textDecorationLine: 'line-through' },
});
