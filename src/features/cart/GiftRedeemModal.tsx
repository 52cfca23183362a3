/*
 * Works out how much of a gift card can be used and either asks for an amount or says why none can
 * be taken. GiftRedeemModal derives the limit from the balance and from what the card may pay, and
 * gives it to AmountField. That field holds the typed text itself, compares it with the limit and
 * reports a number through onRedeem; closing the sheet afterwards is left to the parent.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View, type TextInput } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { PressableFace } from '@/components/buttons';
import { InputBox } from '@/components/inputs';
import { BottomSheet } from '@/components/windows';
import { CloseIcon } from '@/icons/CloseIcon';
import { GREEN, INK, MUTED, RED } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { showAlert } from '@/utils/toast';

type GiftRedeemModalProps = {
  visible: boolean;
  onClose: () => void;
  onRedeem: (amount: number) => void;
  /** The card's balance. */
  amount: number;
  /** The most that this card can pay for the cart. */
  maxAmount: number;
  /** What is still to be paid for the cart. */
  initialMaxAmount?: number;
};

/** The modal below keeps the focus until this one has fully appeared, so the field requests it repeatedly until it gets it. */
const FOCUS_RETRY_MS = 300;

/**
 * Mounted only while the card can pay something. The typed text is local state, so it is lost when
 * the field is unmounted.
 */
function AmountField({ most, onRedeem }: { most: number; onRedeem: (amount: number) => void }) {
  const [typed, setTyped] = useState('');
  const field = useRef<TextInput>(null);
  // The first attempt comes after 300 ms, and the timer stops itself as soon as the field reports
  // that it has the focus.
  useEffect(() => {
    const timer = setInterval(() => {
      field.current?.focus();
      if (field.current?.isFocused()) clearInterval(timer);
    }, FOCUS_RETRY_MS);
    // If the sheet goes away before the field got the focus, the ref is empty and the check above
    // can't succeed, so without this cleanup the timer would run on.
    return () => clearInterval(timer);
  }, []);
  const redeem = () => {
    // The text holds digits alone, since the change handler keeps just the leading ones: "12.5"
    // becomes "12". An empty field gives 0, which is passed on like other amounts within the
    // limit.
    const amount = Number(typed);
    if (amount > most) showAlert("You can't redeem more than your Gift Card balance");
    else onRedeem(amount);
  };
  return (
    <>
      <InputBox
        placeholder="Enter the amount you want to redeem"
        setRef={field}
        keyboardType="number-pad"
        value={typed}
        textChange={(text) => setTyped(/^\d*/.exec(text.trim())![0])}
        inputProps={{ onSubmitEditing: redeem }}
      />
      <PressableFace onPress={redeem} style={styles.redeem}>
        <AppText font="demi" size={16}>
          Redeem Now
        </AppText>
      </PressableFace>
    </>
  );
}

/** Asks how much of a gift card's balance to use for this order. */
export function GiftRedeemModal({ visible, onClose, onRedeem, amount, maxAmount, initialMaxAmount = 0 }: GiftRedeemModalProps) {
  const hasBalance = amount > 0;
  const canPay = hasBalance && maxAmount > 0;
  // The lower of both limits, cut to whole rupees because the field takes no decimals. A balance
  // of 500 with a maxAmount of 320.5 gives 320.
  const most = Math.trunc(Math.min(amount, maxAmount));
  // Stays empty when nothing is left to pay, because then the cart's items are not the reason that
  // the card can't be used.
  const notEligible = initialMaxAmount > 0 ? 'Oops! your cart items are not eligible for this Gift Card' : '';
  // A missing balance comes first: without it, eligibility doesn't matter.
  const reason = hasBalance ? notEligible : "You don't have any Gift Card balance";
  // While the keyboard is open, a tap outside the sheet closes only the keyboard.
  const leave = () => (Keyboard.isVisible() ? Keyboard.dismiss() : onClose());
  return (
    <BottomSheet visible={visible} label="Gift Card Balance" onClose={leave} backdropColor="#00000033">
      <View style={styles.sheet}>
        <View style={styles.head}>
          <AppText role="heading" font="demi" size={18}>
            Gift Card Balance: <Span color={hasBalance ? GREEN : RED}>₹{amount}</Span>
          </AppText>
          <Pressable role="button" aria-label="Close" hitSlop={14} onPress={onClose}>
            <CloseIcon clr={INK} />
          </Pressable>
        </View>
        {hasBalance && (
          <AppText color={MUTED}>
            Maximum redeemable balance:{' '}
            <Span font="demi" color={canPay ? GREEN : RED}>
              ₹{most}
            </Span>
          </AppText>
        )}
        {canPay ? <AmountField most={most} onRedeem={onRedeem} /> : !!reason && <AppText color={MUTED}>{reason}</AppText>}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: getDynamicWidth(14), padding: getDynamicWidth(20), paddingBottom: getDynamicWidth(28) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  redeem: { minHeight: getDynamicWidth(46), alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: INK, borderRadius: 6 },
});
