/*
 * Lays out the fields of an address in one column, with city and state side by side. It holds no
 * state: each field gets the same `form`, reads its own value there and writes changes back to it.
 */
import { StyleSheet, View } from 'react-native';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import type { AddressForm } from './addressDraft';
import { CountryField, EmailField, LinesAndPincode, PhoneField, SideBySide, StateField, TextField } from './fields';

type NewAddressCompProps = { form: AddressForm; disableInternationalAddress?: boolean };

/** All fields of an address, to be used inside another screen. That screen checks and saves the address, and wraps the fields in a `FieldScroll`. */
export function NewAddressComp({ form, disableInternationalAddress }: NewAddressCompProps) {
  // The order has a meaning beyond the looks: a draft's `focusFirstError` goes through the inputs
  // in the order in which they were first kept, so the field that mounts first counts as the
  // topmost.
  return (
    <View style={styles.form}>
      <TextField form={form} name="full_name" title="Full Name*" placeholder="eg: Asha Rao" />
      <LinesAndPincode form={form} title="Pincode*" placeholder="eg: 509001" />
      <SideBySide
        left={<TextField form={form} name="city" title="Town/City*" placeholder="eg: Bengaluru" />}
        right={<StateField form={form} title="Select State/UT*" abroad={{ title: 'State/UT*', placeholder: 'Eg: Karnataka' }} />}
      />
      <CountryField form={form} title="Country" disableInternationalAddress={disableInternationalAddress} />
      <PhoneField form={form} title="Phone*" placeholder="eg: 9876543210" />
      <EmailField form={form} title="Enter Your Email*" placeholder="eg: asha@example.com" />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: responsiveWidth(4), paddingHorizontal: getDynamicWidth(16), paddingVertical: getDynamicWidth(12) },
});
