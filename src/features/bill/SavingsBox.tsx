/*
 * Shows the savings in one of two strips: a gradient one that names the club's extra discount, for
 * members while the shop has such a rate, and a green one otherwise. Both use the same text, which
 * is a placeholder until the savings reach one rupee.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { useZennoPercentage } from '@/config/membership';
import { LinearGradient } from '@/platform/LinearGradient';
import { GREEN, LINE, PALE_GREEN } from '@/utils/colors';

type SavingsBoxProps = {
  /** In whole rupees, shown as given. */
  savings?: number | string;
  isZennoMember?: boolean;
};

/** How much the order saves compared with the MRP. */
export function SavingsBox({ savings = '', isZennoMember = false }: SavingsBoxProps) {
  // A fraction: 0.07 is shown as 7%. `toFixed(2)` removes floating-point remainders and `Number`
  // the zeros at the end.
  const memberShare = useZennoPercentage();
  // The parsed number only decides which text is used. An empty string gives NaN, which fails the
  // comparison just as 0 does.
  const text = parseInt(String(savings), 10) >= 1 ? `₹${savings} savings` : 'Calculating your savings...';
  if (isZennoMember && memberShare > 0) {
    return (
      <LinearGradient colors={[LINE, 'white', LINE]} start={{ x: 0.18, y: 0.88 }} end={{ x: 0.82, y: 0.12 }} style={styles.strip}>
        <AppText font="demi" size={16} line={22} testID="cart_page_saving_text">
          {text}
        </AppText>
        <AppText size={12} testID="cart_page_saving_discount_perc_text">
          Includes <Span font="demi">{Number((memberShare * 100).toFixed(2))}%</Span> extra Ostra discount
        </AppText>
      </LinearGradient>
    );
  }
  // Members come here too when the rate is 0, as there is no percentage to show them.
  return (
    <View style={[styles.strip, styles.green]}>
      <AppText color={GREEN} align="center">
        <Span font="demi" testID="cart_page_non_ostra_saving_text">
          {text}{' '}
        </Span>
        <Span testID="cart_page_non_ostra_saving_extra_text">on your current order</Span>
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { alignItems: 'center', paddingVertical: 10, paddingHorizontal: 16 },
  green: { backgroundColor: PALE_GREEN },
});
