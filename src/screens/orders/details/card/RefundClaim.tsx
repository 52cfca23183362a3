/*
 * Offers a refund claim and thanks the shopper once the request has been accepted. The button runs
 * the request through `useAction`, whose busy flag drives the spinner. Success opens the thank-you
 * sheet, and the parent hears of it only when that sheet is closed. A failure shows a message
 * instead.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { accepted, messageOf, Refusal } from '@/api/answers';
import { StaticsApi } from '@/api/home';
import { AppText } from '@/components/AppText';
import { useAction } from '@/components/async';
import { SimpleHeader } from '@/components/headers/SimpleHeader';
import { SvgImage } from '@/components/SvgImage';
import { BottomSheet } from '@/components/windows';
import { getMessageSvgXml } from '@/icons/library/contact';
import { LinearGradient } from '@/platform/LinearGradient';
import { GREY, PALE_PINK } from '@/utils/colors';
import { showAlert } from '@/utils/toast';
import { SheetButton } from '../SheetButton';

function RefundMessageModal({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  return (
    <BottomSheet visible={visible} label="Thank you" onClose={onClose}>
      <LinearGradient colors={['white', PALE_PINK]} start={{ x: 0, y: 0 }} end={{ x: 0, y: 1 }}>
        <SimpleHeader showClose close={onClose} closeBg="white" />
        <View style={styles.message}>
          <SvgImage svg={getMessageSvgXml()} width={72} height={72} />
          <AppText role="heading" font="demi" size={20}>
            Thank you
          </AppText>
          <AppText line={20} color={GREY} align="center">
            {"You'll receive a text SMS soon—simply fill in your bank details to finish the refund."}
          </AppText>
        </View>
      </LinearGradient>
    </BottomSheet>
  );
}

type RefundClaimProps = {
  /**
   * Taken from the API method's own parameter, so the two cannot drift apart.
   */
  request: Parameters<typeof StaticsApi.sendRefundSms>[0];
  onDone: () => void;
  /** Called when the shop refuses: the order is then no longer as shown. */
  onRefused: () => void;
};

/** Sends the shopper a text message with a form for her bank details. */
export function RefundClaim({ request, onDone, onRefused }: RefundClaimProps) {
  const [isSent, setSent] = useState(false);
  // `setSent` runs only if `accepted` resolves. After a failure that is not a Refusal, the parent
  // is not told and the button stays for another try.
  const claim = useAction(
    () => accepted(StaticsApi.sendRefundSms(request)).then(() => setSent(true)),
    (error) => {
      showAlert(messageOf(error));
      if (error instanceof Refusal) onRefused();
    },
  );
  // Takes the sheet away first, then tells the parent, which may update the order.
  const close = () => {
    setSent(false);
    onDone();
  };
  // The sheet is mounted only while `isSent` is true, so its `visible` can be constant.
  return (
    <>
      <SheetButton title="Claim Refund" loading={claim.isBusy} onPress={claim.run} />
      {isSent && <RefundMessageModal visible onClose={close} />}
    </>
  );
}

const styles = StyleSheet.create({ message: { alignItems: 'center', gap: 12, paddingHorizontal: 32, paddingBottom: 40 } });
