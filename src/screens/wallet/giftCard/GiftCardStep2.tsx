/*
 * Collects the amount, the texts and the recipient of a gift card, then passes them as `payload`
 * to GiftCardStep3. A guest gets a login prompt in place of the form. The amount chips and the
 * typed amount write to the same form field, so the check on submit needn't know which was used.
 * Nothing is validated while typing: giftCardFaults runs on submit, and the next screen opens only
 * if it returns an empty list.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { BlackButtonCustom } from '@/components/buttons';
import { FormField, FormPage, noFieldErrors, useField, useForm, type Form } from '@/components/forms';
import { NewHeader } from '@/components/headers';
import { useGo } from '@/navigation/go';
import type { GiftCardDetails } from '@/navigation/routeParams';
import { MUTED } from '@/utils/colors';
import { getDynamicHeight } from '@/utils/sizing';
import { showNativeAlert } from '@/utils/toast';
import { AmountChips, type Chip } from '../parts/AmountChips';
import { GuestView, useIsGuest } from '../parts/GuestView';
import { giftCardFaults, MOST_MESSAGE } from './rules';

/**
 * The amount starts as text, but a chip later stores a number in it. Code that reads it has to
 * cope with both.
 */
const BLANK: GiftCardDetails = { amount: '', title: '', message: '', recipientsName: '', recipientsPhoneNumber: '', recipientsEmail: '' };

/**
 * The counter and the input's limit share MOST_MESSAGE, so they can't drift apart. An entry of
 * "Hello" shows "Max ( 5 / 150 )".
 */
const Message = ({ form }: { form: Form<GiftCardDetails> }) => (
  <FormField
    form={form}
    name="message"
    title="Message"
    placeholder="eg: May your year sparkle as brightly as you do. Happy birthday!"
    autoCapitalize="sentences"
    multiline
    numberOfLines={10}
    maxLength={MOST_MESSAGE}
    inputStyle={styles.message}
    subText={`Max ( ${useField(form, 'message').value.length} / ${MOST_MESSAGE} )`}
    subTextColor={MUTED}
  />
);

function CardForm({ header }: { header: ReactNode }) {
  const go = useGo();
  // Undefined means that no chip is marked, whereas null is the "Other" chip. The two must stay
  // distinct, or "Other" would look chosen from the start.
  const [chosen, setChosen] = useState<Chip>();
  const [showsAmount, setShowsAmount] = useState(false);

  // Submitting the untouched form shows two lines: "Amount should not be blank", for the first
  // blank field, and "Invalid Email Address", for the first wrong value.
  const form = useForm(BLANK, noFieldErrors, (payload) => {
    const faults = giftCardFaults(payload);
    // All in one message: except on Android, a second one would replace the first.
    if (faults.length) showNativeAlert(faults.join('\n'));
    else go.to('GiftCardStep3', { payload });
  });

  function choose(chip: Chip) {
    setChosen(chip === chosen ? undefined : chip);
    // The typed field appears for "Other" and goes away when a chip with a fixed amount is
    // pressed.
    setShowsAmount(chip === null);
    // "Other" empties the amount, so a 500 from an earlier chip can't be submitted unseen: the
    // shopper has to type one, or the check reports it as blank.
    form.change({ amount: chip ?? '' });
  }

  return (
    <FormPage header={header} footer={<BlackButtonCustom buttonText="Pay and Send Gift Card" Styles={styles.button} onPress={form.submit} />}>
      <AmountChips chosen={chosen} onChoose={choose} />
      {showsAmount && <FormField form={form} name="amount" placeholder="eg: 300" keyboardType="numeric" />}
      <FormField form={form} name="title" title="Title" placeholder="eg: Happy Aniversary to you!" autoCapitalize="sentences" />
      <Message form={form} />
      <FormField form={form} name="recipientsName" title="Recipient’s Name" placeholder="eg: Meera Iyer" autoCapitalize="words" />
      <FormField form={form} name="recipientsPhoneNumber" title="Recipient’s Phone Number" placeholder="eg: 9000012345" keyboardType="numeric" />
      <FormField form={form} name="recipientsEmail" title="Recipient’s Email" placeholder="eg: meera@example.com" keyboardType="email-address" />
    </FormPage>
  );
}

/**
 * The form is shown while the login is still being read, since useIsGuest is false until then. It
 * gives way to the login prompt if the shopper proves to be a guest.
 */
export function GiftCardStep2() {
  const isGuest = useIsGuest();
  useEffect(() => addPageOpenAnalytics('GiftCardStep2'), []);
  // Built before the branch because both outcomes need it: the form hands it to FormPage, while
  // the guest's page places it directly.
  const header = <NewHeader showBack titleText="Gift Card" subtitleText="Step 2 / 3" />;
  if (!isGuest) return <CardForm header={header} />;
  return (
    <SafeAreaView style={styles.page}>
      {header}
      <GuestView route="GiftCardStep2" title="Gift Card" subtitle="Login to send a gift card" />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  message: { height: getDynamicHeight(130) },
  button: { width: '100%', marginBottom: 0 },
});
