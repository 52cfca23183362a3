import { useState } from 'react';
import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';
import { AppText, face } from '@/components/AppText';
import { GenericButton } from '@/components/buttons';
import { hidesCaret } from '@/components/inputs/caret';
import { DobPickerLatest } from '@/components/windows/DobPickerLatest';
import { FieldScroll } from '@/platform/keyboard';
import { FAINT, INK, LINE, PINK, RED } from '@/utils/colors';
import { showNativeAlert } from '@/utils/toast';
import { CornerClose, GiftPicture, Hearts } from '../pictures';
import { validateForm, type Recipient } from './hint';

const MESSAGES: Recipient = {
  name: 'Name must be more than 3 characters.',
  partnerName: 'Partner name must be more than 3 characters.',
  phoneNumber: 'Phone number must be 10 digits.',
  dateTime: 'Please select a valid date and time.',
};

const Field = ({ isWrong, style, ...props }: TextInputProps & { isWrong: boolean }) => (
  <TextInput
    aria-label={props.placeholder}
    aria-invalid={isWrong}
    placeholderTextColor={FAINT}
    caretHidden={hidesCaret}
    {...props}
    style={[styles.field, isWrong && styles.wrong, style]}
  />
);

type AddReciepientModeProps = { handleOnPress?: (values: Recipient) => void; onClose: () => void; loading?: boolean };

/** Who gets the hint, and on which day. */
export function AddReciepientMode({ handleOnPress, onClose, loading = false }: AddReciepientModeProps) {
  const [values, setValues] = useState<Recipient>({ name: '', partnerName: '', phoneNumber: '', dateTime: '' });
  const [wrong, setWrong] = useState<(keyof Recipient)[]>([]);

  const handleInputChange = (key: keyof Recipient, text: string) => {
    setValues((now) => ({ ...now, [key]: text }));
    if (text.trim()) setWrong((now) => now.filter((other) => other !== key));
  };
  const handleSchedule = () => {
    const faults = validateForm(values);
    setWrong(faults);
    if (!faults.length) handleOnPress?.(values);
    else showNativeAlert(faults.length > 1 ? 'Please fill out all fields correctly.' : MESSAGES[faults[0]]);
  };
  const field = (key: keyof Recipient) => ({
    value: values[key],
    isWrong: wrong.includes(key),
    onChangeText: (text: string) => handleInputChange(key, text),
  });

  return (
    <FieldScroll clearance={20} keyboardShouldPersistTaps="handled">
      <View style={styles.band}>
        <Hearts opacity={0.14} />
        <CornerClose color="white" onPress={onClose} />
        <View style={styles.titles}>
          <AppText role="heading" font="demi" size={22} line={28} color="white">Who’ll make your wishlist dreams real?</AppText>
          <AppText color="white">Just One Step to the Perfect Gift!</AppText>
        </View>
        <GiftPicture name="letter" size={96} />
      </View>
      <View style={styles.form}>
        <View style={styles.pair}>
          <Field {...field('name')} placeholder="Your name" autoCapitalize="words" style={styles.half} />
          <Field {...field('partnerName')} placeholder="Your partner’s name" autoCapitalize="words" style={styles.half} />
        </View>
        <Field {...field('phoneNumber')} placeholder="eg. 9876543210" aria-label="Your partner’s phone number" keyboardType="numeric" maxLength={15} />
        <DobPickerLatest
          isWishList
          applyMaxDate={false}
          placeholder="Schedule date"
          date={values.dateTime}
          setDate={(day) => handleInputChange('dateTime', day)}
          error={wrong.includes('dateTime')}
        />
        <View style={styles.pair}>
          <GenericButton title="Close" onPress={onClose} textColor={PINK} borderRadius={6} buttonStyles={styles.outlined} customStyles={styles.half} />
          <GenericButton
            title="Schedule"
            onPress={handleSchedule}
            loading={loading}
            disabled={loading}
            textColor="white"
            backgroundColor={PINK}
            borderRadius={6}
            buttonStyles={styles.outlined}
            customStyles={styles.half}
          />
        </View>
      </View>
    </FieldScroll>
  );
}

const styles = StyleSheet.create({
  band: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: 32, paddingBottom: 16, paddingLeft: 20, paddingRight: 28, backgroundColor: PINK },
  titles: { flex: 1, gap: 6 },
  form: { gap: 14, padding: 20 },
  pair: { flexDirection: 'row', justifyContent: 'space-between' },
  half: { width: '48%' },
  field: { ...face('reg', 16), minHeight: 50, paddingHorizontal: 12, borderWidth: 1, borderColor: LINE, borderRadius: 6, color: INK },
  wrong: { borderColor: RED },
  outlined: { borderWidth: 1, borderColor: PINK },
});
