import { StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { PALE_ORANGE } from '@/utils/colors';
import { rupees } from '@/utils/format';

/** Shown above a pay button if the amount is paid already, so that the next press only completes the purchase. */
export const PaidNote = ({ amount }: { amount: number }) => (
  <AppText role="alert" size={13} line={18} style={styles.note}>
    We have your payment of {rupees(amount)}. Press the button again to finish: you won’t pay twice.
  </AppText>
);

const styles = StyleSheet.create({
  note: { padding: 12, borderRadius: 8, overflow: 'hidden', backgroundColor: PALE_ORANGE },
});
