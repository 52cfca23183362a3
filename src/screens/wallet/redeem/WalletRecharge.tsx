/*
 * Shows two separate ways to fill the wallet on one screen: a gift card, run by `useRedeem`, and a
 * payment through the web checkout, run by `useTopUp`. The gift card form is pressed twice, first
 * to read the balance and then to redeem it. The payment takes its amount from a chip or from the
 * typed digits. Both end by leaving the screen, the gift card after its dialog is confirmed and
 * the payment by itself. Guests get a login view instead.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { Confirm } from '@/components/alerts';
import { AppText } from '@/components/AppText';
import { GenericButton, TransButton } from '@/components/buttons';
import { Title } from '@/components/choices';
import { NewHeader } from '@/components/headers';
import { InputBox } from '@/components/inputs';
import { ProgressBar } from '@/components/spinners';
import { PaymentFailed } from '@/features/payments';
import { CircleChecked } from '@/icons/features/navigation';
import { useGo } from '@/navigation/go';
import { FieldScroll } from '@/platform/keyboard';
import { restoreProfile } from '@/shopper/account';
import { digitsOf } from '@/utils/checks';
import { DARK_GREEN, INK } from '@/utils/colors';
import { responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { AmountChips, type Chip } from '../parts/AmountChips';
import { GuestView, useIsGuest } from '../parts/GuestView';
import { PaidNote } from '../parts/PaidNote';
import { useRedeem } from './useRedeem';
import { useTopUp } from './useTopUp';

/**
 * The balance is a string, so "0" counts as known: the button then reads "Redeem" and the line
 * shows ₹0. Editing the number or the PIN drops the balance through `card.change`, which brings
 * back "Check Balance", so a balance is never shown beside a number it wasn't read for.
 */
const RedeemForm = ({ card }: { card: ReturnType<typeof useRedeem> }) => (
  <View style={styles.section}>
    <InputBox
      placeholder="Enter Gift Card Number"
      keyboardType="numeric"
      maxLength={16}
      value={card.cardNumber}
      textChange={(cardNumber) => card.change({ cardNumber })}
    />
    <View style={styles.row}>
      <InputBox
        placeholder="Pin"
        keyboardType="numeric"
        maxLength={6}
        secureTextEntry
        Styles={styles.fill}
        value={card.cardPin}
        textChange={(cardPin) => card.change({ cardPin })}
      />
      <View style={styles.fill}>
        <TransButton
          title={card.balance ? 'Redeem' : 'Check Balance'}
          isBorder
          borderRadius={6}
          colorFlavor={INK}
          containerStyle={styles.check}
          onPress={card.handleValidate}
        />
      </View>
    </View>
    {!!card.balance && (
      <AppText role="status" font="demi" color={DARK_GREEN}>
        Available Balance in your Card ₹{card.balance}
      </AppText>
    )}
  </View>
);

/** Redeems a gift card or recharges the wallet. Only links and the server's content open this screen. */
export function WalletRecharge() {
  const go = useGo();
  const isGuest = useIsGuest();
  const card = useRedeem();
  // A null `chip` means that the amount is typed. Choosing a chip clears `typed`, so an old entry
  // doesn't return with the input.
  const [{ chip, typed }, setAmount] = useState({ chip: 500 as Chip, typed: '' });
  // `??` falls through to the typed text only for a null chip. An input left empty gives
  // `Number('')`, which is 0, and `useTopUp` answers that with a request to select an amount.
  const amount = chip ?? Number(typed);
  const topUp = useTopUp(amount);

  // Runs once when the screen opens, for guests too, as it stands before the guest check.
  useEffect(() => {
    addPageOpenAnalytics('WalletRecharge');
    restoreProfile();
  }, []);

  // Must stay below the hooks. React needs the same hooks in the same order at each render, and an
  // earlier return would break that when a guest logs in with the screen open.
  if (isGuest) {
    return (
      <SafeAreaView style={styles.page}>
        <NewHeader showBack titleText="RUVO Wallet" />
        <GuestView route="WalletRecharge" title="RUVO Wallet" subtitle="Login to redeem a gift card or recharge" />
      </SafeAreaView>
    );
  }
  // While the gift card is busy the progress bar replaces both forms, so neither can be pressed.
  // The entries survive this because they live in the hooks above and not in the inputs. A running
  // payment only marks its own button as loading.
  return (
    <SafeAreaView style={styles.page}>
      <NewHeader showBack titleText="RUVO Wallet" />
      {card.isBusy ? (
        <ProgressBar />
      ) : (
        <FieldScroll clearance={responsiveHeight(16)}>
          <Title title="Redeem Gift Card" />
          <RedeemForm card={card} />
          <Title title="Make Payment" />
          <View style={styles.section}>
            <AmountChips chosen={chip} onChoose={(next) => setAmount({ chip: next, typed: '' })} />
            {chip === null && (
              <InputBox
                placeholder="Enter Another Amount"
                keyboardType="numeric"
                value={typed}
                textChange={(text) => setAmount({ chip, typed: digitsOf(text) })}
              />
            )}
            <View style={styles.row}>
              <AppText style={styles.fill}>UPI, Cards, Wallets, Paypal, Netbanking</AppText>
              <CircleChecked width={22} height={22} />
            </View>
            {topUp.isOwed && <PaidNote amount={amount} />}
            <GenericButton
              title="Pay and Add"
              backgroundColor={INK}
              textColor="white"
              borderRadius={6}
              loading={topUp.isBusy}
              onPress={topUp.submit}
            />
          </View>
        </FieldScroll>
      )}
      {card.isRedeemed && <Confirm title="Success" message="Your card has been added successfully" yes={['OK', go.back]} />}
      {topUp.failure && <PaymentFailed {...topUp.failure} />}
    </SafeAreaView>
  );
}

/**
 * `fill` gives the PIN input and its button equal halves of the row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  section: { gap: responsiveWidth(4), padding: responsiveWidth(5) },
  row: { flexDirection: 'row', alignItems: 'center', gap: responsiveWidth(3) },
  fill: { flex: 1 },
  check: { minHeight: responsiveWidth(10) + 2, marginBottom: 0 },
});
