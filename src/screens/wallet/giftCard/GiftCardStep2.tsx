import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { BlackButtonCustom } from '@/components/buttons';
import { FormPage } from '@/components/forms';
import { NewHeader } from '@/components/headers';
import { InputBox } from '@/components/inputs';
import { useGo } from '@/navigation/go';
import type { GiftCardDetails } from '@/navigation/handOffs';
import { MUTED } from '@/utils/colors';
import { getDynamicHeight } from '@/utils/sizing';
import { showNativeAlert } from '@/utils/toast';
import { AmountChips, type Chip } from '../parts/AmountChips';
import { giftCardFaults, MOST_MESSAGE } from './rules';

const BLANK: GiftCardDetails = { amount: '', title: '', message: '', recipientsName: '', recipientsPhoneNumber: '', recipientsEmail: '' };

export function GiftCardStep2() {
  const go = useGo();
  const [payload, setPayload] = useState(BLANK);
  const [chosen, setChosen] = useState<Chip>();
  const [showsAmount, setShowsAmount] = useState(false);
  useEffect(() => addPageOpenAnalytics('GiftCardStep2'), []);

  const field = (name: keyof GiftCardDetails) => ({
    value: String(payload[name]),
    textChange: (text: string) => setPayload((now) => ({ ...now, [name]: text })),
  });

  function choose(chip: Chip) {
    setChosen(chip === chosen ? undefined : chip);
    setShowsAmount(chip === null);
    setPayload({ ...payload, amount: chip ?? '' });
  }

  function submit() {
    const faults = giftCardFaults(payload);
    // In one message: except on Android, a second would take the first one's place.
    if (faults.length) showNativeAlert(faults.join('\n'));
    else go.to('GiftCardStep3', { payload });
  }

  return (
    <FormPage
      header={<NewHeader showBack titleText="Gift Card" subtitleText="Step 2 / 3" />}
      footer={<BlackButtonCustom buttonText="Pay and Send Gift Card" Styles={styles.button} onPress={submit} />}>
      <AmountChips chosen={chosen} onChoose={choose} />
      {showsAmount && <InputBox placeholder="eg: 300" keyboardType="numeric" {...field('amount')} />}
      <InputBox title="Title" placeholder="eg: Happy Aniversary to you!" autoCapitalize="sentences" {...field('title')} />
      <InputBox
        title="Message"
        placeholder="eg: May your year sparkle as brightly as you do. Happy birthday!"
        autoCapitalize="sentences"
        multiline
        numberOfLines={10}
        maxLength={MOST_MESSAGE}
        inputStyle={styles.message}
        subText={`Max ( ${payload.message.length} / ${MOST_MESSAGE} )`}
        subTextColor={MUTED}
        {...field('message')}
      />
      <InputBox title="Recipient’s Name" placeholder="eg: Meera Iyer" autoCapitalize="words" {...field('recipientsName')} />
      <InputBox title="Recipient’s Phone Number" placeholder="eg: 9000012345" keyboardType="numeric" {...field('recipientsPhoneNumber')} />
      <InputBox title="Recipient’s Email" placeholder="eg: meera@example.com" keyboardType="email-address" {...field('recipientsEmail')} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  message: { height: getDynamicHeight(130) },
  button: { width: '100%', marginBottom: 0 },
});
