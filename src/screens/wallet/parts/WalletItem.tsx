/*
 * Draws one wallet transaction: title and signed amount, then a description and the day, and a
 * third line if there is something to say about validity. The wording comes from the helpers in
 * `transactions`, and this code adds the colours and the sign.
 */
import { StyleSheet, View } from 'react-native';
import type { WalletTransaction } from '@/api/user';
import { AppText } from '@/components/AppText';
import { CHARCOAL, LIGHT_PINK, MIST, MUTED, RED } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { dayOf, getBottomLeftText, getLeftText, getTitle } from '../transactions';
import { AMBER } from './ExpiryLine';

/**
 * `promoMode` changes the helpers' texts and allows the red colour, which needs a credit that has
 * expired. The sign comes from `is_credited` alone: a debit of 50 reads "- ₹50".
 */
export function WalletItem({ item, promoMode = false, index }: { item: WalletTransaction; promoMode?: boolean; index: number }) {
  // Worked out once, since it decides whether the third line exists and is also its content.
  const validity = getBottomLeftText(item, promoMode);
  return (
    <View testID={`wallet_transaction_item_${index} `} style={styles.row}>
      <View style={styles.line}>
        <AppText size={16} color={CHARCOAL} numberOfLines={2} style={styles.left}>
          {getTitle(item)}
        </AppText>
        <AppText size={18} color={item.is_credited ? 'green' : LIGHT_PINK} numberOfLines={1}>
          {item.is_credited ? '+' : '-'} ₹{item.amount}
        </AppText>
      </View>
      <View style={styles.line}>
        <AppText color={promoMode && item.is_credited && item.is_expired ? RED : MUTED} numberOfLines={1} style={styles.left}>
          {getLeftText(item, promoMode)}
        </AppText>
        <AppText color={MUTED}>{dayOf(item.timestamp)}</AppText>
      </View>
      {!!validity && <AppText color={AMBER}>{validity}</AppText>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 4, marginHorizontal: responsiveWidth(5), paddingVertical: responsiveWidth(3.5), borderBottomWidth: 1, borderBottomColor: MIST },
  line: { flexDirection: 'row', alignItems: 'center', gap: responsiveWidth(3) },
  left: { flex: 1 },
});
