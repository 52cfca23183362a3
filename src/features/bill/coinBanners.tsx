/*
 * Two strips about the coins of an order, one for below the bill and one for above the pay button.
 * They share the row layout and differ in tint; only the first hides itself when there is nothing
 * to earn.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { PinkCoinIcon } from '@/icons/features/payment';
import { getRuvoCoinBrownIcon } from '@/icons/library/brownCoin';
import { SvgText } from '@/platform/SvgText';
import { GREY } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

/** Below the cart's bill: the coins that the shopper gets after delivery. */
export function OstraCashbackComp({ cashback = '' }: { cashback?: number | string }) {
  // Written as a negated `>=` so that text that isn't a number is hidden as well: NaN fails every
  // comparison, and `< 1` would let it through. An empty string counts as 0 and is hidden too.
  if (!(Number(cashback) >= 1)) return null;
  return (
    <View style={[styles.strip, styles.benefit]}>
      <View style={styles.words}>
        <AppText font="demi" size={12} line={18}>
          RUVO LOYALTY BENEFIT
        </AppText>
        <AppText size={12} color={GREY}>
          You’ll receive RUVO coins after order delivery*
        </AppText>
      </View>
      <PinkCoinIcon width={16} height={16} />
      <AppText font="demi" size={16}>{`  ${cashback}`}</AppText>
    </View>
  );
}

/** Above the pay button: the coins that the order earns. */
export function EarnRuvoCoinsComp({ cashBack }: { cashBack: number | string }) {
  // There is no lower limit here: a `cashBack` of 0 would read "Earn 0 RUVO coins", so the parent
  // decides whether the strip is shown.
  return (
    <View style={[styles.strip, styles.earning]}>
      <SvgText xml={getRuvoCoinBrownIcon()} width={responsiveWidth(5)} height={responsiveWidth(5)} />
      <AppText size={12} style={styles.words}>
        Earn {cashBack} RUVO coins with this order! <Span font="demi">1 RUVO coin = ₹1</Span>{' '}
      </AppText>
    </View>
  );
}

/**
 * `words` takes the width that is left, which pushes the coin and the number of the first strip to
 * the right edge.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', paddingVertical: 10, paddingHorizontal: getDynamicWidth(16) },
  benefit: { backgroundColor: '#FFF8E3' },
  earning: { gap: 8, backgroundColor: '#FFFCE8' },
  words: { flex: 1 },
});
