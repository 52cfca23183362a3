/*
 * Arranges the fields of the address form in two ways, one for checkout and one for the account
 * pages. Both are built from the same small parts, so wording and behaviour of the shared fields
 * are set once. All fields work on the one `form` handed down; the layouts keep no state.
 */
import type { AddressForm } from '@/features/addresses/addressDraft';
import { CountryField, EmailField, LinesAndPincode, PhoneField, SideBySide, StateField, TextField } from '@/features/addresses/fields';

type LayoutProps = { form: AddressForm; asksEmail: boolean };
type PartProps = Pick<LayoutProps, 'form'>;

/**
 * Drops everything but unaccented letters and spaces: `Asha R2` becomes `Asha R`.
 */
const lettersOf = (text: string) => text.replace(/[^A-Za-z ]/g, '');

const Lines = ({ form }: PartProps) => <LinesAndPincode form={form} title="pincode*" placeholder="Pincode" />;
const City = ({ form }: PartProps) => <TextField form={form} name="city" title="Town / City*" placeholder="Town / City" />;
const State = ({ form }: PartProps) => (
  <StateField form={form} title="Select State*" abroad={{ title: 'State/Province', placeholder: 'State/Province' }} />
);
const Country = ({ form }: PartProps) => <CountryField form={form} title="Select Country" clearsState />;
const Phone = ({ form }: PartProps) => <PhoneField form={form} title="Phone Number" placeholder="Phone Number" />;

/**
 * Keep the fields in the order in which `accountAddressErrors` lists its errors: e-mail, names,
 * phone, then the place.
 */
export function OrdinaryLayout({ form, asksEmail }: LayoutProps) {
  return (
    <>
      {asksEmail && <EmailField form={form} title="Email*" placeholder="Email" />}
      <TextField form={form} name="first_name" title="First Name*" placeholder="First Name" tidy={lettersOf} />
      <TextField form={form} name="last_name" title="Last Name*" placeholder="Last Name" tidy={lettersOf} />
      <Phone form={form} />
      <Lines form={form} />
      <City form={form} />
      <State form={form} />
      <Country form={form} />
    </>
  );
}

/**
 * Here the phone and the e-mail come last, as in the checkout branch of `accountAddressErrors`.
 */
export function CheckoutLayout({ form, asksEmail }: LayoutProps) {
  return (
    <>
      <TextField form={form} name="full_name" title="Full Name*" placeholder="eg: Asha Rao" tidy={lettersOf} />
      <Lines form={form} />
      <SideBySide left={<City form={form} />} right={<State form={form} />} />
      <Country form={form} />
      <Phone form={form} />
      {asksEmail && <EmailField form={form} title="Enter Your Email*" placeholder="Email" />}
    </>
  );
}
