/*
 * Shows the free product that comes with a coupon as a card with picture, badge, title and prices.
 * It is display only: it has no quantity buttons, no remove button and no link, and it states that
 * the product isn't on the bill.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { amountOf } from '@/features/cart/lineValues';
import type { ProductMini } from '@/records';
import { DARK_GREEN, PALE_PINK, PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { Prices } from './LinePrice';
import { LinePicture } from './pieces';

/** The free product of the coupon. */
export function DiscountCartItem({ item }: { item: ProductMini | null }) {
  // Without a product the card takes up no space. With one, a `compare_at_price` that amounts to 0
  // is passed on as `false`, so `Prices` leaves out the crossed-out amount instead of showing ₹0.
  if (!item) return null;
  return (
    <View style={styles.card}>
      <View>
        <LinePicture item={item} side={responsiveWidth(30)} />
        <AppText font="demi" size={11} color="white" style={styles.badge}>
          Free Gift
        </AppText>
      </View>
      <View style={styles.words}>
        <AppText numberOfLines={2} line={19}>
          {item.title}
        </AppText>
        <Prices price={`₹${item.price}`} mrp={amountOf(item.compare_at_price) !== 0 && `₹${item.compare_at_price}`} />
        <AppText font="demi" size={13} color={DARK_GREEN}>
          Not added to your bill
        </AppText>
      </View>
    </View>
  );
}

/**
 * The badge lies over the picture's top left corner, and `overflow: 'hidden'` is what clips its
 * background to the rounded corners.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: getDynamicWidth(12), padding: getDynamicWidth(16), backgroundColor: PALE_PINK },
  words: { flex: 1, gap: getDynamicWidth(8) },
  badge: {
    position: 'absolute',
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderTopLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: PINK,
  },
});
