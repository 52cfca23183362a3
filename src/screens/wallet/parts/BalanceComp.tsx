/*
 * Shows one balance in large type, with a warning about expiring coins and a line for the wallet's
 * total below it. Coins appear at once as a bare number beside an icon, while money counts up with
 * a rupee sign and two decimals: 250 ends as "₹250.00".
 */
import { StyleSheet, View } from 'react-native';
import { AppText, face, Span } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { getRuvoCoinRatingXml } from '@/icons/library/coins';
import { GREY, INK, PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import type { PromoExpiry } from '../balances';
import { AnimatedNumber } from './AnimatedNumber';
import { ExpiryLine } from './ExpiryLine';

/**
 * The expiry fields are gathered by the rest parameter and go to ExpiryLine untouched, which
 * decides whether to draw anything.
 */
type BalanceCompProps = PromoExpiry & {
  balance?: number;
  totalBalance?: number;
  /** True for a balance of coins. */
  showIcon?: boolean;
  /**
   * Without it the words "Total Wallet Balance" stand alone as a caption, with neither colon nor
   * sum.
   */
  showTotal?: boolean;
};

export const BalanceComp = ({ balance = 0, totalBalance = 0, showIcon = false, showTotal = false, ...expiry }: BalanceCompProps) => (
  <View style={styles.block}>
    {showIcon ? (
      <View style={styles.coins}>
        <SvgImage svg={getRuvoCoinRatingXml()} width={32} height={32} />
        <AppText style={styles.balance}>{balance}</AppText>
      </View>
    ) : (
      <AnimatedNumber number={balance} style={styles.balance} />
    )}
    <ExpiryLine {...expiry} size={16} />
    <AppText size={16} color={GREY}>
      Total Wallet Balance{showTotal && ':'}
      {showTotal && <Span font="bold" color={INK}>{` ₹${totalBalance}`}</Span>}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: responsiveWidth(2), padding: responsiveWidth(5), paddingBottom: responsiveWidth(4) },
  coins: { flexDirection: 'row', alignItems: 'center', gap: responsiveWidth(2) },
  balance: { ...face('bold', 32, 42), color: PINK },
});
