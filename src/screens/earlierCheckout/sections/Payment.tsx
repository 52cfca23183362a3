/*
 * Lists the ways to pay as radio rows and reports the chosen one to the parent. No choice is kept
 * here: `paymentType` decides which row is active, and a press calls `onPress` with the row's
 * type, so the mark moves once the parent passes the new value back. The UPI block gets an object
 * built from the same two props, so its choices take the same path.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { RadioPicture } from '@/components/choices/RadioButton';
import { Title } from '@/components/choices/Title';
import { useZennoCashbackPercentage } from '@/config/membership';
import { createPaymentChoice } from '@/features/payments/choice';
import { UpiAppComp } from '@/features/payments/list/UpiAppComp';
import { FAINT, GREY, INK, LINE, MIST, ORANGE } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { texts } from '@/utils/texts';
import { ONLINE, SEZZLE } from '../payload';

type RowProps = {
  title: string;
  label?: string;
  /**
   * Falsy entries are dropped before rendering, so callers can write a condition straight into the
   * list.
   */
  notes?: (string | false | undefined)[];
  testID: string;
  active: boolean;
  disabled?: boolean;
  onPress: () => void;
};

/**
 * What remains in `button` is the test ID, `disabled` and `onPress`. `disabled` thus both blocks
 * the press and turns the title faint.
 */
const Row = ({ title, label, notes = [], active, ...button }: RowProps) => (
  <Pressable {...button} role="radio" aria-checked={active} style={styles.row}>
    <View style={styles.texts}>
      <AppText size={16} color={button.disabled ? FAINT : INK}>
        {title}
      </AppText>
      {!!label && (
        <AppText size={12} color={GREY} style={styles.pill}>
          {label}
        </AppText>
      )}
      {notes.filter(Boolean).map((note, at) => (
        <AppText key={at} size={12} color={ORANGE} numberOfLines={2}>
          {note}
        </AppText>
      ))}
    </View>
    <RadioPicture active={active} />
  </Pressable>
);

type PaymentProps = {
  paymentType: string;
  onPress: (type: string) => void;
  onlineDisabled?: boolean;
  codDisabled?: boolean;
  /**
   * Takes precedence over the deposit note: if `codDisabled` is true, `advanceNeeded` isn't looked
   * at.
   */
  codDisabledReason?: string;
  /** Cash on delivery needs a deposit, which `advanceMsg` explains. */
  advanceNeeded?: boolean;
  advanceMsg?: string;
  phonepayEnabled?: boolean;
  sezzleEnabled?: boolean;
};

const ADVANCE = 'Cash on Delivery orders will have a non-refundable deposit of Rs. 500';
/**
 * The UPI block is rendered as expanded, and its request to fold ends here without effect.
 */
const stayOpen = () => {};

export function Payment(props: PaymentProps) {
  // The default text stands in only for an undefined `advanceMsg`; an empty string leaves the row
  // without a deposit note.
  const { paymentType, onPress, onlineDisabled, codDisabled, codDisabledReason, advanceNeeded, advanceMsg = ADVANCE } = props;
  // Becomes `false` at 0 percent, which the row's filter then removes.
  const cashback = useZennoCashbackPercentage() > 0 && 'Cashback on delivery';
  // Gives a row its radio behaviour. With `paymentType` 'cod', `option('cod')` is active and
  // `option(ONLINE)` is not.
  const option = (type: string) => ({ active: paymentType === type, onPress: () => onPress(type) });
  // The UPI block expects a choice object; this one passes each choice on to the parent.
  const choice = { ...createPaymentChoice(paymentType), select: (type: string | null) => onPress(type ?? ONLINE) };
  return (
    <>
      <Title title="3. Payment methods" />
      <Row
        {...option(ONLINE)}
        testID="checkout_online_payment"
        title="Cards, Wallet, Paypal, Netbanking"
        label="Express Delivery"
        notes={[cashback]}
        disabled={onlineDisabled}
      />
      <Row
        {...option('cod')}
        testID="checkout_cod"
        title="Cash on Delivery"
        label="Regular Delivery"
        notes={[cashback, codDisabled ? codDisabledReason : advanceNeeded && advanceMsg]}
        disabled={codDisabled}
      />
      {props.sezzleEnabled && <Row {...option(SEZZLE)} testID="checkout_sezzle" title={texts.checkout_Sezzle} />}
      {props.phonepayEnabled && (
        <UpiAppComp choice={choice} expanded toggleExpanded={stayOpen} icon={null} disableUpiApps={false} razorPayupi={false} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: getDynamicWidth(20),
    paddingVertical: getDynamicWidth(14),
    borderBottomWidth: 1,
    borderBottomColor: LINE,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: 6 },
  pill: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 11, overflow: 'hidden', backgroundColor: MIST },
});
