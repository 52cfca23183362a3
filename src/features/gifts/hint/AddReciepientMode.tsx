import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';
import { AppText, face } from '@/components/AppText';
import { GenericButton } from '@/components/buttons';
import { useField, useForm, type Fields } from '@/components/forms';
import { hidesCaret } from '@/components/inputs/caret';
import { DobPickerLatest } from '@/components/windows/DobPickerLatest';
import { FieldScroll } from '@/platform/keyboard';
import { FAINT, INK, LINE, PINK, RED } from '@/utils/colors';
import { showNativeAlert } from '@/utils/toast';
import { CornerClose, GiftPicture, Hearts } from '../pictures';
import { validateForm, type Recipient } from './hint';

const EMPTY: Recipient = { name: '', partnerName: '', phoneNumber: '', dateTime: '' };

type FieldProps = { form: Fields<Recipient>; name: keyof Recipient };

function Field({ form, name, style, ...props }: TextInputProps & FieldProps) {
  const { value, errorText, textChange, setRef } = useField(form, name);
  return (
    <TextInput
      ref={setRef}
      aria-label={props.placeholder}
      aria-invalid={!!errorText}
      placeholderTextColor={FAINT}
      caretHidden={hidesCaret}
      {...props}
      value={value}
      onChangeText={textChange}
      style={[styles.field, !!errorText && styles.wrong, style]}
    />
  );
}

function DayField({ form, name }: FieldProps) {
  const { value, errorText, textChange } = useField(form, name);
  return <DobPickerLatest isWishList applyMaxDate={false} placeholder="Schedule date" date={value} setDate={textChange} error={!!errorText} />;
}

type AddReciepientModeProps = { handleOnPress?: (values: Recipient) => void; onClose: () => void; loading?: boolean };

/** Asks who gets the hint, and on which day. A field with an error gets a red border; the message is a toast. */
export function AddReciepientMode({ handleOnPress, onClose, loading = false }: AddReciepientModeProps) {
  const form = useForm(EMPTY, validateForm, (values) => handleOnPress?.(values), { clearsErrorsOnEdit: true });
  const handleSchedule = () => {
    const errors = Object.values(validateForm(form.get())).filter((text) => text !== false);
    if (errors.length) showNativeAlert(errors.length > 1 ? 'Please fill out all fields correctly.' : errors[0]);
    form.submit();
  };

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
          <Field form={form} name="name" placeholder="Your name" autoCapitalize="words" style={styles.half} />
          <Field form={form} name="partnerName" placeholder="Your partner’s name" autoCapitalize="words" style={styles.half} />
        </View>
        <Field form={form} name="phoneNumber" placeholder="eg. 9876543210" aria-label="Your partner’s phone number" keyboardType="numeric" maxLength={15} />
        <DayField form={form} name="dateTime" />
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
