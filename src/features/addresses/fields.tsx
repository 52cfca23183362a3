/** The fields that all address forms are made of. Each rerenders only when its own value or error changes. */
import { useState, type ComponentProps, type ReactNode } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { IsdModal } from '@/components/countries';
import { FormField, useField } from '@/components/forms';
import { hidesCaret, type InputBox } from '@/components/inputs';
import { Spinner } from '@/components/spinners/Spinner';
import { ChevronDownIcon } from '@/icons/features/navigation';
import { digitsOf } from '@/utils/checks';
import { FAINT, LINE, PINK } from '@/utils/colors';
import { useHeld } from '@/utils/holder';
import { responsiveWidth } from '@/utils/sizing';
import type { AddressForm } from './addressDraft';
import { inCountry, INDIA, INDIA_CODE, isIndian } from './addressHelpers';
import { AddressLineComp } from './AddressLineComp';
import { CountriesModal } from './CountriesModal';
import { PickerBox } from './PickerBox';
import { StateDropdown } from './StateDropdown';
import { usePincodeLookup } from './usePincodeLookup';

/**
 * Each field gets the whole form and reads its own key from it, so a screen passes the same `form`
 * to all of them and keeps no values itself.
 */
type FieldProps = { form: AddressForm; title?: string; placeholder?: string; testID?: string };
/**
 * `value` and `setRef` are taken out of the input's props, so a screen can't set them on a field
 * that the form fills.
 */
type TextProps = FieldProps & Omit<ComponentProps<typeof InputBox>, 'value' | 'setRef'> & { name: string; tidy?: (text: string) => string };

/**
 * Shared by the pincode and the phone. For the pincode it has to stay above 6, to leave room for
 * the spaces in a pasted one.
 */
const LONGEST_NUMBER = 15;

/**
 * The two defaults stand before the spread, so the fields below can replace them: e-mail turns
 * capitals off and the pincode asks for capitals throughout.
 */
export const TextField = (props: TextProps) => <FormField caretHidden={hidesCaret} autoCapitalize="words" {...props} />;

/**
 * `tidy` can be replaced by the caller; the name, the keyboard and the capitals come after the
 * spread and can't.
 */
export const EmailField = (props: Omit<TextProps, 'name'>) => (
  <TextField tidy={(text) => text.trim()} {...props} name="email" keyboardType="email-address" autoCapitalize="none" />
);

/**
 * The lookup is passed in so that its owner can share it with other fields; it must have been made
 * for the same `form`. `checkZip` takes the pincode from the form, not from an argument, so it has
 * to run after the new text is stored there.
 */
export function PincodeField({ lookup, ...props }: FieldProps & { lookup: ReturnType<typeof usePincodeLookup> }) {
  // In India a pasted "560 038" has 7 characters, passes the limit of 15 and is tidied to
  // "560038", the length at which `checkZip` asks the server. Other countries keep letters and
  // spaces, as nothing is tidied.
  const isInIndia = useHeld(props.form, isIndian);
  return (
    <TextField
      {...props}
      name="zipcode"
      autoCapitalize="characters"
      keyboardType={isInIndia ? 'number-pad' : 'default'}
      maxLength={LONGEST_NUMBER}
      // Shortened here and not by `maxLength`, which would cut the last digit of a pasted "560 038".
      tidy={isInIndia ? (text) => digitsOf(text).slice(0, 6) : undefined}
      textChange={lookup.checkZip}
      trailing={lookup.isBusy && <Spinner size="small" color={PINK} />}
    />
  );
}

/** The two address lines and the pincode. Choosing a suggestion for the first line also sets the pincode. */
export function LinesAndPincode(props: FieldProps) {
  // One lookup serves both children: the spinner in the pincode field also turns when a suggestion
  // set the pincode, and a newer check makes the answer to an older one be ignored.
  const lookup = usePincodeLookup(props.form);
  return (
    <>
      <AddressLineComp form={props.form} onPincode={lookup.checkZip} />
      <PincodeField {...props} lookup={lookup} />
    </>
  );
}

/** For India a list of states. For other countries a text field, with the title and the placeholder of `abroad`. */
export function StateField({ form, title, abroad, testID }: Omit<FieldProps, 'placeholder'> & { abroad: Omit<FieldProps, 'form'> }) {
  // Both hooks run before the early return because React needs the same hooks in each render, and
  // the country can change while the field is shown. Either way the value is kept in `province`.
  const isInIndia = useHeld(form, isIndian);
  const { value, errorText, textChange } = useField(form, 'province');
  if (!isInIndia) return <TextField {...abroad} form={form} name="province" />;
  return <StateDropdown title={title} testID={testID} defaultValue={value ?? ''} errorText={errorText} textChange={textChange} />;
}

/**
 * With `clearsState`, `inCountry` works out the change from the whole address; without it, only
 * the country changes and the state stays as it was.
 */
type CountryFieldProps = FieldProps & { clearsState?: boolean; disableInternationalAddress?: boolean };

/**
 * The address is read with `form.get()` at the moment of choosing, not when the list was opened,
 * so that the change is based on the form's latest values.
 */
export function CountryField({ form, title, clearsState, disableInternationalAddress }: CountryFieldProps) {
  const [isOpen, setOpen] = useState(false);
  // An empty country is shown as India, but that default isn't written to the form: it changes
  // only when a country is chosen.
  const country = useHeld(form, (address) => address.country || INDIA);
  return (
    <View>
      <PickerBox title={title} value={country} onPress={() => setOpen(true)} />
      <CountriesModal
        visible={isOpen}
        currentValue={country}
        disableInternationalAddress={disableInternationalAddress}
        onSelect={(name) => form.change(clearsState ? inCountry(form.get(), name) : { country: name })}
        onClose={() => setOpen(false)}
      />
    </View>
  );
}

/**
 * The number and its dialling code are two separate keys of the form, `phone` and `country_code`.
 * The code falls back to India's for display only, so a form that was never given one still has it
 * empty.
 */
export function PhoneField({ codeTestID, ...props }: Omit<TextProps, 'name'> & { codeTestID?: string }) {
  const { form } = props;
  const [isOpen, setOpen] = useState(false);
  const code = useHeld(form, (address) => address.country_code || INDIA_CODE);
  // The phone field may have the focus when the code is pressed, and its keyboard would take the
  // room of the list.
  const open = () => {
    Keyboard.dismiss();
    setOpen(true);
  };
  const button = (
    <Pressable role="button" testID={codeTestID} aria-label={`Dialling code ${code}`} onPress={open} hitSlop={10} style={styles.code}>
      <AppText size={16} color="black">
        {code}
      </AppText>
      <ChevronDownIcon width={11} height={7} clr={FAINT} />
    </Pressable>
  );
  // A screen may set another `maxLength`, but not the name, the keyboard, the tidying or the
  // button, which follow the spread.
  return (
    <View>
      <TextField maxLength={LONGEST_NUMBER} {...props} name="phone" keyboardType="number-pad" tidy={digitsOf} leading={button} />
      <IsdModal visible={isOpen} currentValue={code} onSelect={(country_code) => form.change({ country_code })} onClose={() => setOpen(false)} />
    </View>
  );
}

/**
 * Equal halves whatever they hold: `flex: 1` shares the width and `minWidth: 0` lets a half be
 * narrower than its content.
 */
export const SideBySide = ({ left, right }: { left: ReactNode; right: ReactNode }) => (
  <View style={styles.pair}>
    <View style={styles.half}>{left}</View>
    <View style={styles.half}>{right}</View>
  </View>
);

/**
 * Used on both sides of the line after the dialling code, so that it stands midway between code
 * and number.
 */
const GAP = responsiveWidth(2.5);

const styles = StyleSheet.create({
  code: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 6,
    marginRight: GAP,
    paddingRight: GAP,
    borderRightWidth: 1,
    borderRightColor: LINE,
  },
  pair: { flexDirection: 'row', gap: responsiveWidth(3) },
  half: { flex: 1, minWidth: 0 },
});
