/*
 * Lays out the fields of a short address form around one draft that belongs to the parent. Each
 * field gets that same draft, so input and errors meet there and this component keeps no copy. The
 * pincode lookup works on the draft as well, and its result goes to the pincode field.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { ChevronLeftIcon } from '@/icons/features/navigation';
import { responsiveWidth } from '@/utils/sizing';
import { texts } from '@/utils/texts';
import type { AddressDraft } from '../addresses/addressDraft';
import { EmailField, PhoneField, PincodeField, SideBySide, StateField, TextField } from '../addresses/fields';
import { usePincodeLookup } from '../addresses/usePincodeLookup';

type ClaimAddressFormProps = {
  /**
   * The parent must pass the draft it later checks and saves, as nothing is handed back on
   * closing.
   */
  form: AddressDraft;
  /** Errors are shown below the fields, not in toasts. */
  showsErrors?: boolean;
  showBack?: boolean;
  /**
   * Called by the "Back to Address list" button alone, so it has no effect here without
   * `showBack`.
   */
  onClose: () => void;
};

/** The short address form, with one line for the whole street address. The parent checks and saves it. */
export function ClaimAddressForm({ form, showsErrors, showBack, onClose }: ClaimAddressFormProps) {
  const lookup = usePincodeLookup(form);
  // Adds an error for any length other than 10, if `showsErrors` is set: "98765" gets one,
  // "9876543210" doesn't. It only adds errors and never clears one itself.
  const checkPhone = (digits: string) => showsErrors && digits.length !== 10 && form.addError('phone', 'Invalid mobile number');
  // The e-mail is tidied by trimming it and making it lower case, so the same address typed with
  // capitals or stray spaces comes out alike.
  return (
    <View style={styles.form}>
      <TextField form={form} name="full_name" testID="new_address_name_input" placeholder="Full Name*" />
      <PhoneField
        form={form}
        testID="new_address_phone_input"
        codeTestID="new_address_isd_button"
        placeholder="Phone"
        maxLength={12}
        textChange={checkPhone}
      />
      <EmailField form={form} testID="new_address_email_input" placeholder="Email" tidy={(text) => text.trim().toLowerCase()} />
      <PincodeField form={form} lookup={lookup} testID="new_address_pincode_input" placeholder={texts.newadress_Pincode} />
      <SideBySide
        left={<TextField form={form} name="city" testID="new_address_city_input" placeholder={texts.newadress_town_or_city} />}
        right={<StateField form={form} testID="new_address_state_input" abroad={{ placeholder: 'State' }} />}
      />
      <TextField form={form} name="address1" testID="new_address_address1_input" placeholder="Address (House No, Building, Street, Area)*" />
      {showBack && (
        <Pressable role="button" testID="new_address_back_to_address_list" onPress={onClose} style={styles.back}>
          <ChevronLeftIcon width={42} height={42} />
          <AppText font="demi">Back to Address list</AppText>
        </Pressable>
      )}
    </View>
  );
}

/**
 * The spacing comes from `gap`, so leaving out the back button leaves no empty space at the end.
 */
const styles = StyleSheet.create({
  form: { gap: responsiveWidth(3) },
  back: { flexDirection: 'row', alignItems: 'center', marginLeft: -14 },
});
