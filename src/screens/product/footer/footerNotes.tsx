/*
 * Provides two small pieces of the buying bar: a note that stock is running low and a checkbox row
 * that offers gift wrap. The note takes its figures from the page's state and decides by itself
 * whether to appear. The row holds no state, so its parent decides when to show it and keeps the
 * tick.
 */
import { StyleSheet } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { CheckComp } from '@/components/choices';
import { GIFT_WRAP_PRICE } from '@/features/cart/lineValues';
import { LinearGradient } from '@/platform/LinearGradient';
import { LINE, PALE_PINK, RED } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { isGold, usePageState } from '../page';

/** `isPlain` is the look in the bar's former version. */
export function LowStockTab({ isPlain = false }: { isPlain?: boolean }) {
  const { isOut, activeQuantity, hurryUpThreshold } = usePageState(({ stock }) => stock);
  const gold = usePageState(isGold);
  // The threshold itself no longer counts as low: with a threshold of 5, a quantity of 4 shows the
  // note and 5 hides it.
  if (isOut || activeQuantity >= hurryUpThreshold) return null;
  // Two equal colours give a flat area, so one `LinearGradient` serves every look.
  const tint: [string, string] = gold ? ['#FFFBEF', '#F7F3EA'] : [PALE_PINK, PALE_PINK];
  return (
    <LinearGradient
      colors={isPlain ? ['white', 'white'] : tint}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[styles.tab, isPlain && styles.outlined]}>
      <AppText size={isPlain ? 14 : 13}>
        Hurry Up! Only{' '}
        <Span font="demi" color={RED}>
          {activeQuantity} Item(s)
        </Span>{' '}
        left in stock
      </AppText>
    </LinearGradient>
  );
}

/**
 * The label repeats the offer as plain text, because the visible one is built from nested
 * elements. Both take the price from the same constant.
 */
export function GiftWrapRow({ active, setActive }: { active: boolean; setActive: (active: boolean) => void }) {
  return (
    <CheckComp
      isNew
      label={`Gift wrap it for ₹${GIFT_WRAP_PRICE}`}
      active={active}
      setActive={setActive}
      checkBoxSize={20}
      customStyles={styles.wrap}>
      <AppText size={14} numberOfLines={1} style={styles.offer}>
        Make It Special! 🎁 Gift Wrap It for Only <Span font="demi">₹{GIFT_WRAP_PRICE}</Span>
      </AppText>
    </CheckComp>
  );
}

const GAP = responsiveWidth(2.5);

/**
 * `bottom: '100%'` places the tab directly above the bar without taking room in it, so its coming
 * and going doesn't move the buttons.
 */
const styles = StyleSheet.create({
  tab: { position: 'absolute', bottom: '100%', left: 0, paddingVertical: GAP / 2, paddingHorizontal: 1.5 * GAP, borderTopRightRadius: 12 },
  outlined: { borderWidth: 1, borderColor: LINE },
  wrap: { gap: GAP, marginBottom: 0, paddingHorizontal: 1.5 * GAP },
  offer: { flex: 1 },
});
