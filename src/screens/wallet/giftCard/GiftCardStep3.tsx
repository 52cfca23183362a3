/*
 * Shows what is about to be bought and takes the payment for it. The card's details arrive as a
 * route parameter, and Summary hands them to useGiftCardPurchase, which does the buying and
 * reports its state. Summary turns that state into a progress bar, a note about money already
 * paid, a loading button or a success dialog. Payment can start only after the shopper has marked
 * the payment option.
 */
import { useEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { Confirm } from '@/components/alerts';
import { AppText } from '@/components/AppText';
import { BlackButtonCustom } from '@/components/buttons';
import { Title } from '@/components/choices';
import { RadioPicture } from '@/components/choices/RadioButton';
import { NewHeader } from '@/components/headers';
import { ProgressBar } from '@/components/spinners';
import { useGo } from '@/navigation/go';
import type { GiftCardDetails } from '@/navigation/routeParams';
import type { ScreenProps } from '@/navigation/routes';
import { GREY, PAPER } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { showAlert } from '@/utils/toast';
import { PaidNote } from '../parts/PaidNote';
import { THANKS, useGiftCardPurchase } from './useGiftCardPurchase';

/**
 * Both values are plain text, so the caller formats the amount, for example as "Rs. 500", before
 * passing it on.
 */
type Entry = { title: string; data: string };

/**
 * For short values: the title keeps its own width, and the value fills the rest of the line and is
 * aligned to the right.
 */
const RowContainer = ({ title, data }: Entry) => (
  <View style={styles.row}>
    <AppText font="demi">{title}</AppText>
    <AppText color={GREY} align="right" style={styles.fill}>
      {data}
    </AppText>
  </View>
);

/**
 * The message may run to 150 characters, so it goes below its title and has the full width.
 */
const MessageContainer = ({ title, data }: Entry) => (
  <View style={styles.message}>
    <AppText font="demi">{title}</AppText>
    <AppText size={16} line={26} color={GREY}>
      {data}
    </AppText>
  </View>
);

/**
 * Mounted only when there are details, so the purchase hook can rely on having them.
 */
function Summary({ details }: { details: GiftCardDetails }) {
  const { amount, isCreating, isOwed, isSent, isBusy, pay, finish } = useGiftCardPurchase(details);
  // There is just one payment option, and it starts unmarked. Pressing it again takes the mark
  // away.
  const [isChosen, setChosen] = useState(false);
  // The button stays pressable without a chosen option, so that the press can explain what is
  // still needed. In that case pay isn't called.
  const submit = () => (isChosen ? pay() : showAlert('Please select make payment options'));

  // The progress bar replaces the whole summary, but the component stays mounted. The marked
  // option is therefore still there if the purchase doesn't complete and the summary returns. This
  // return has to stay below the hooks, which must run in the same order at every render.
  if (isCreating) return <ProgressBar />;
  return (
    <ScrollView style={styles.background}>
      <Title title="Summary" />
      <View style={styles.box}>
        <RowContainer title="Name" data={details.recipientsName} />
        <RowContainer title="Phone Number" data={details.recipientsPhoneNumber} />
        <RowContainer title="Email Address" data={details.recipientsEmail} />
        <RowContainer title="Title" data={details.title} />
        <MessageContainer title="Message" data={details.message} />
      </View>
      <View style={[styles.box, styles.apart]}>
        <RowContainer title="Gift Card Amount" data={`Rs. ${details.amount}`} />
      </View>
      <Title title="Make Payment" />
      <Pressable role="radio" aria-checked={isChosen} onPress={() => setChosen(!isChosen)} style={[styles.box, styles.row]}>
        <AppText style={styles.fill}>UPI, Cards, Wallets, Paypal, Netbanking</AppText>
        <RadioPicture active={isChosen} size={22} />
      </Pressable>
      <View style={styles.foot}>
        {isOwed && <PaidNote amount={amount} />}
        <BlackButtonCustom buttonText="Pay and Send Gift Card" isLoading={isBusy} Styles={styles.button} onPress={submit} />
      </View>
      {isSent && <Confirm title="Success" message={THANKS} yes={['OK', finish]} />}
    </ScrollView>
  );
}

export function GiftCardStep3({ route }: ScreenProps<'GiftCardStep3'>) {
  const go = useGo();
  // May be undefined, which both the effect and the markup below allow for.
  const details = route.params?.payload;
  useEffect(() => addPageOpenAnalytics('GiftCardStep3'), []);
  // The server's content can open this screen, but without a card there is nothing to pay for.
  useEffect(() => {
    // Leaving happens in an effect, as navigation is a side effect that doesn't belong in
    // rendering. Until the screen is gone, it shows only its header.
    if (!details) go.back();
  }, [details, go]);

  return (
    <SafeAreaView style={styles.page}>
      <NewHeader showBack titleText="Gift Card" subtitleText="Step 3 / 3" />
      {details && <Summary details={details} />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  background: { backgroundColor: PAPER },
  box: { gap: responsiveWidth(4), padding: responsiveWidth(5), backgroundColor: 'white' },
  apart: { marginTop: responsiveWidth(2.5) },
  row: { flexDirection: 'row', alignItems: 'center', gap: responsiveWidth(4) },
  fill: { flex: 1 },
  message: { gap: 4 },
  foot: { gap: responsiveWidth(3), padding: responsiveWidth(5) },
  button: { width: '100%', marginBottom: 0 },
});
