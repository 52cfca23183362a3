/*
 * Shows the form for a hint's recipient and day, and hands the values on once they are valid. The
 * form object from useForm holds the values and errors; Field and DayField read their own entry
 * from it and report edits through the one handleInputChange. Pressing Schedule first picks a
 * toast from a fresh validation and then submits the form, which marks the wrong fields or calls
 * handleOnPress.
 */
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

/**
 * The start values fail every check in validateForm, so an untouched form can't be sent.
 */
const EMPTY: Recipient = { name: '', partnerName: '', phoneNumber: '', dateTime: '' };

type FieldProps = { form: Fields<Recipient>; name: keyof Recipient; handleInputChange: (key: keyof Recipient, text: string) => void };

/**
 * The order of the props matters. The placeholder serves as the label unless the caller passes an
 * aria-label, as the phone field does, because the spread comes after it. The value and the change
 * handler come after the spread, so a caller can't detach the input from the form. The red border
 * overrides the normal one, and the caller's style is applied last.
 */
function Field({ form, name, handleInputChange, style, ...props }: TextInputProps & FieldProps) {
  const { value, errorText, setRef } = useField(form, name);
  return (
    <TextInput
      ref={setRef}
      aria-label={props.placeholder}
      aria-invalid={!!errorText}
      placeholderTextColor={FAINT}
      caretHidden={hidesCaret}
      {...props}
      value={value}
      onChangeText={(text) => handleInputChange(name, text)}
      style={[styles.field, !!errorText && styles.wrong, style]}
    />
  );
}

/**
 * The picker hands over the day as text, which goes into the form unchanged. It has to be
 * DD-MM-YYYY, because convertStrToDate splits it at the hyphens when the hint is sent.
 */
function DayField({ form, name, handleInputChange }: FieldProps) {
  const { value, errorText } = useField(form, name);
  const choose = (day: string) => handleInputChange(name, day);
  return <DobPickerLatest isWishList applyMaxDate={false} placeholder="Schedule date" date={value} setDate={choose} error={!!errorText} />;
}

type AddReciepientModeProps = { handleOnPress?: (values: Recipient) => void; onClose: () => void; loading?: boolean };

/** Asks who gets the hint, and on which day. A field with an error gets a red border; the message is a toast. */
export function AddReciepientMode({ handleOnPress, onClose, loading = false }: AddReciepientModeProps) {
  // With clearsErrorsOnEdit, an edit removes the mark of the edited field and leaves the others
  // until the next submit. A form without handleOnPress still validates, but its values go
  // nowhere.
  const form = useForm(EMPTY, validateForm, (values) => handleOnPress?.(values), { clearsErrorsOnEdit: true });
  // Passes on just the edited field, so the other values stay as they are.
  const handleInputChange = (key: keyof Recipient, text: string) => form.change({ [key]: text });
  const shared = { form, handleInputChange };
  const handleSchedule = () => {
    // validateForm gives false for a correct field and a text for a wrong one, so what is left are
    // the messages to show.
    const errors = Object.values(validateForm(form.get())).filter((text) => text !== false);
    // A single mistake is named: if just the phone number is wrong, the toast is "Phone number
    // must be 10 digits." An empty form has four mistakes and gets the general text instead.
    if (errors.length) showNativeAlert(errors.length > 1 ? 'Please fill out all fields correctly.' : errors[0]);
    // Called even when there are errors, since submitting is what marks the fields. The form
    // validates again itself and doesn't call handleOnPress while a field is wrong.
    form.submit();
  };

  return (
    <FieldScroll clearance={20} keyboardShouldPersistTaps="handled">
      <View style={styles.band}>
        <Hearts opacity={0.14} />
        <CornerClose color="white" onPress={onClose} />
        <View style={styles.titles}>
          <AppText role="heading" font="demi" size={22} line={28} color="white">
            Who’ll make your wishlist dreams real?
          </AppText>
          <AppText color="white">Just One Step to the Perfect Gift!</AppText>
        </View>
        <GiftPicture name="letter" size={96} />
      </View>
      <View style={styles.form}>
        <View style={styles.pair}>
          <Field {...shared} name="name" placeholder="Your name" autoCapitalize="words" style={styles.half} />
          <Field {...shared} name="partnerName" placeholder="Your partner’s name" autoCapitalize="words" style={styles.half} />
        </View>
        <Field
          {...shared}
          name="phoneNumber"
          placeholder="eg. 9876543210"
          aria-label="Your partner’s phone number"
          keyboardType="numeric"
          maxLength={15}
        />
        <DayField {...shared} name="dateTime" />
        <View style={styles.pair}>
          <GenericButton
            title="Close"
            onPress={onClose}
            textColor={PINK}
            borderRadius={6}
            buttonStyles={styles.outlined}
            customStyles={styles.half}
          />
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
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingTop: 32,
    paddingBottom: 16,
    paddingLeft: 20,
    paddingRight: 28,
    backgroundColor: PINK,
  },
  titles: { flex: 1, gap: 6 },
  form: { gap: 14, padding: 20 },
  pair: { flexDirection: 'row', justifyContent: 'space-between' },
  half: { width: '48%' },
  field: { ...face('reg', 16), minHeight: 50, paddingHorizontal: 12, borderWidth: 1, borderColor: LINE, borderRadius: 6, color: INK },
  wrong: { borderColor: RED },
  outlined: { borderWidth: 1, borderColor: PINK },
});
