/*
 * Draws an amber icon and a sentence with the number of coins and their expiry date, or nothing at
 * all if either is missing.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { InfoIcon } from '@/components/tooltip/InfoIcon';
import type { PromoExpiry } from '../balances';

export const AMBER = '#DC8400';

/** Warns of coins that are about to expire, if any are. */
export function ExpiryLine({ promoExpiryBalance = 0, promoExpiryBalanceDate, size, color }: PromoExpiry & { size: number; color?: string }) {
  // Written with "not" so that NaN and null are refused along with zero and negative numbers. The
  // date is shown exactly as received, so it has to be text that isn't empty.
  if (!(promoExpiryBalance > 0) || typeof promoExpiryBalanceDate !== 'string' || !promoExpiryBalanceDate) return null;
  return (
    <View style={styles.line}>
      <InfoIcon width={20} height={20} color={AMBER} />
      <AppText size={size} line={20} color={color} style={styles.text}>
        {promoExpiryBalance} coins expire on{' '}
        <Span font="bold" color={AMBER}>
          {promoExpiryBalanceDate}.
        </Span>{' '}
        Redeem them at checkout.
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 6, maxWidth: '100%' },
  text: { flexShrink: 1 },
});
