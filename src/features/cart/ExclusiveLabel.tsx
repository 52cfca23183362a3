/*
 * Draws a small left-aligned badge with a horizontal gradient whose colours follow from the type.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { LinearGradient } from '@/platform/LinearGradient';
import { VIOLET } from '@/utils/colors';

/**
 * The return type asks for a pair, so a plain badge repeats its colour. A missing or unknown type
 * falls through to the last pair.
 */
function coloursOf(type?: string): readonly [string, string] {
  if (type === 'jackpot') return ['#1A1C4B', '#514086'];
  return type === 'reward' ? [VIOLET, VIOLET] : ['#999DF8', '#999DF8'];
}

/** Marks a coupon that the shopper has won. The colour depends on the kind of reward. */
export const ExclusiveLabel = ({ type }: { type?: string }) => (
  <LinearGradient colors={coloursOf(type)} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.label}>
    <AppText font="demi" size={11} color="white">
      Exclusive
    </AppText>
  </LinearGradient>
);

const styles = StyleSheet.create({ label: { alignSelf: 'flex-start', paddingHorizontal: 10, paddingVertical: 3, borderRadius: 4 } });
