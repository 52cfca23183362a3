import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Timer } from '@/components/timers/Timer';
import { PAYMENT_WAIT_MS } from '@/shopper/account';
import { useAppSelector } from '@/store';
import { GREY } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { STILL_CONFIRMING } from './confirmation';

type PendingProps = {
  /** For an order or the wallet, whose payment began at `time`. Otherwise for the membership. */
  orderMode?: boolean;
  time?: number | string;
};

/** Counts down the half hour in which a payment may still be confirmed. */
export function ZennoPaymentPendingDescription({ orderMode = false, time }: PendingProps) {
  const membershipEnd = useAppSelector(({ settings }) => settings.userProfile?.paymentPendingFinishesIn);
  const endTime = orderMode ? Number(time) + PAYMENT_WAIT_MS : Number(membershipEnd);
  return (
    <View style={[styles.column, orderMode && styles.ofOrder]}>
      <Timer size={32} endTime={endTime || undefined} />
      <AppText line={20} color={GREY} align="center" testID="payment_pending_text">
        {STILL_CONFIRMING}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 10, paddingHorizontal: responsiveWidth(5) },
  ofOrder: { marginBottom: 4, paddingVertical: responsiveWidth(5), backgroundColor: 'white' },
});
