/*
 * Shows a countdown sheet whose one way out for the shopper is a button followed by a question. It
 * decides nothing about the payment: the end of the countdown calls nothing here, and "Yes" only
 * calls `onCancel`. Whoever shows the sheet has to take it away, as `payInUpiApp` does when the
 * payment is decided.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Confirm } from '@/components/alerts';
import { AppText } from '@/components/AppText';
import { Timer } from '@/components/timers/Timer';
import { BottomSheet } from '@/components/windows';
import { GREY, PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

/**
 * The sheet asks for an `onClose`, but a close request must not end the wait, so it does nothing.
 */
const ignoreClose = () => {};

/** Counts down to `closeTime` while the shopper pays in a UPI app. She can close it only with "Cancel Payment". */
export function UpiTimerModal({ closeTime, onCancel }: { closeTime: number; onCancel: () => void }) {
  // The question lies over the sheet, which stays mounted with its timer. "No" just removes the
  // question.
  const [isAsking, setAsking] = useState(false);
  return (
    <BottomSheet visible isUrgent staysOnTap label="Transaction Initiated" onClose={ignoreClose}>
      <View style={styles.content}>
        <AppText role="heading" font="demi" size={20}>
          Transaction Initiated
        </AppText>
        <Timer endTime={closeTime} size={32} />
        <View style={styles.lines}>
          <AppText align="center">Please open the UPI app and complete the payment.</AppText>
          <AppText align="center" color={GREY}>
            Do not close the app until payment is verified
          </AppText>
        </View>
        <Pressable role="button" onPress={() => setAsking(true)} style={styles.cancel}>
          <AppText font="demi" size={15} color={PINK} style={styles.link}>
            Cancel Payment
          </AppText>
        </Pressable>
      </View>
      {isAsking && (
        <Confirm
          title="Confirm"
          message="Are you sure you want to cancel the transaction?"
          yes={['Yes', onCancel]}
          no={['No', () => setAsking(false)]}
        />
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: responsiveWidth(4), padding: responsiveWidth(5), paddingTop: responsiveWidth(7) },
  lines: { gap: responsiveWidth(1.5) },
  cancel: { minHeight: 44, justifyContent: 'center', paddingHorizontal: responsiveWidth(4) },
  link: { textDecorationLine: 'underline' },
});
