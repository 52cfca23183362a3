/*
 * Shows the quoted cost of a repair and lets the shopper pick how to pay it. The switches for the
 * gateways are loaded from the backend, and one payment choice is shared by the list in the sheet
 * and the full list that opens from it. Each way to confirm ends in `accept`, which passes the
 * chosen details to the parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dataOf } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { AppText } from '@/components/AppText';
import { useLoaded } from '@/components/async';
import { SectionTitle } from '@/components/display/SectionTitle';
import { SimpleHeader } from '@/components/headers';
import { CachedImage } from '@/components/pictures/CachedImage';
import { BottomSheet } from '@/components/windows';
import { FieldScroll } from '@/platform/keyboard';
import type { OrderLineItem } from '@/records/orders';
import { GREY } from '@/utils/colors';
import { responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { CheckoutActionButton } from '../../cart/CheckoutActionButton';
import { AllBanksModal, PaymentGateways, usePaymentChoice, type FullList } from '../../payments';
import type { PaymentDetails } from '../../payments/options';
import { GUTTER } from '../parts';

const TITLE = 'Approve Repair Request';
/**
 * Used while there is no answer from the backend, so the shopper can choose before the switches
 * arrive.
 */
const ALL_ON = { cod: true, cashfree: true, razorpay: true, phonepay: true, qwickcilver: true };

/**
 * `!!` turns a missing switch into false. So a gateway left out of the answer is off, whereas
 * without an answer all of them are on. The qwickcilver switch is read from `qwickcilver_new`.
 */
async function loadSwitches() {
  const { cod, cashfree, razorpay, phonepay, qwickcilver_new } = await dataOf(OrderApi.getActiveGateways());
  return { cod: !!cod, cashfree: !!cashfree, razorpay: !!razorpay, phonepay: !!phonepay, qwickcilver: !!qwickcilver_new };
}

type RepairPaymentModalProps = {
  visible: boolean;
  onClose: () => void;
  item?: OrderLineItem;
  /** The quoted cost, in rupees. */
  repairingAmount?: number;
  /** The parent decides what happens next, as the backend has no request for approving a repair. */
  onAccept?: (details: PaymentDetails) => void;
};

export function RepairPaymentModal({ visible, onClose, item, repairingAmount, onAccept }: RepairPaymentModalProps) {
  const switches = useLoaded('switches', loadSwitches).data ?? ALL_ON;
  const choice = usePaymentChoice('cod');
  // Which full list is open; null when none is.
  const [fullList, setFullList] = useState<FullList | null>(null);
  // Reads the choice at the moment of pressing, so the buttons needn't pass it along.
  const accept = () => onAccept?.(choice.get());
  // Placed both in the sheet and as the footer of the full list, so the two show the same total
  // and do the same.
  const bar = <CheckoutActionButton isRepair total={repairingAmount} title="ACCEPT & PAY NOW" onPress={accept} />;
  // The bar stands outside the scrolling part, so it doesn't scroll away with the payment options.
  return (
    <BottomSheet visible={visible} label={TITLE} onClose={onClose} style={styles.sheet}>
      <SimpleHeader title={TITLE} showClose close={onClose} />
      <FieldScroll clearance={GUTTER}>
        <AppText line={20} color={GREY} style={styles.intro}>
          {"After evaluating your product and images, we've provided the repair cost. Kindly review and confirm to move forward."}
        </AppText>
        <View style={styles.piece}>
          <CachedImage uri={item?.src} style={styles.picture} />
          <View style={styles.words}>
            <AppText size={16}>{item?.title}</AppText>
            <AppText font="demi" size={16}>
              ₹ {repairingAmount}
            </AppText>
          </View>
        </View>
        <SectionTitle title="Payments" />
        <PaymentGateways choice={choice} activeGateways={switches} onPay={accept} onShowAll={setFullList} />
      </FieldScroll>
      {bar}
      <AllBanksModal kind={fullList} onClose={() => setFullList(null)} choice={choice} onPay={accept} footer={bar} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { maxHeight: responsiveHeight(80) },
  intro: { margin: GUTTER },
  piece: { flexDirection: 'row', alignItems: 'center', gap: GUTTER, marginHorizontal: GUTTER, marginBottom: GUTTER },
  picture: { width: responsiveWidth(30), height: responsiveWidth(30), borderRadius: 10 },
  words: { flex: 1, gap: 8 },
});
