/*
 * Demonstrates useForm in its two surroundings, a full page with several fields and a bottom sheet
 * with one. Both forms share the pincode check and the pretended saving, which closes the window
 * at the end. On the page, typing a pincode also fills the city, and leaving with something typed
 * asks first; the sheet closes at once.
 */
import { useState } from 'react';
import { Confirm } from '@/components/alerts';
import { GenericButton } from '@/components/buttons';
import { FormField, FormPage, useForm, type Errors } from '@/components/forms';
import { SimpleHeader } from '@/components/headers';
import { BottomSheet, ModalWindow } from '@/components/windows';
import { FieldScroll } from '@/platform/keyboard';
import { digitsOf, isEmail, isIndianMobile, isPincode } from '@/utils/checks';
import { INK } from '@/utils/colors';
import { showAlert } from '@/utils/toast';
import { opened, type Stories } from '../story';

/**
 * All fields start as empty strings, and leave relies on that to tell an untouched form from a
 * filled one. The Address type follows from these keys.
 */
const EMPTY_ADDRESS = { name: '', phone: '', email: '', zipcode: '', city: '' };
type Address = typeof EMPTY_ADDRESS;

/**
 * A check gives false for a valid field and the message otherwise. It asks for no more than a
 * zipcode, so the address check can spread its result and the sheet can use it alone.
 */
const checkPincode = ({ zipcode }: { zipcode: string }) => ({ zipcode: !isPincode(zipcode) && 'Please enter a valid pincode' });

/**
 * The email is optional: an empty one stops at the first condition and gives false. A name of
 * spaces only is trimmed to nothing and refused. The city has no check, since the user cannot edit
 * it.
 */
const checkAddress = (address: Address): Errors<Address> => ({
  name: !address.name.trim() && 'Please enter your name',
  phone: !isIndianMobile(address.phone) && 'Please enter a valid mobile number',
  email: !!address.email && !isEmail(address.email) && 'Please enter a valid email',
  ...checkPincode(address),
});

/**
 * Called while rendering, it only returns the submit handler; nothing is saved until the form
 * calls that.
 */
const saving = (close: () => void) => async () => {
  // No request is sent. The promise stays pending for one second, which leaves time to see the
  // button's loading state.
  await new Promise((resolve) => setTimeout(resolve, 1000));
  showAlert('Saved', true);
  close();
};

const BUTTON = { textColor: 'white', backgroundColor: INK, borderRadius: 6 };

function AddressPage({ close }: { close: () => void }) {
  const form = useForm(EMPTY_ADDRESS, checkAddress, saving(close));
  const [isConfirming, setConfirming] = useState(false);
  // One non-empty field is enough to ask: with only "5" typed as pincode the question appears,
  // while an untouched form closes directly. Both the header's cross and the window's own closing
  // come through here.
  const leave = () => (Object.values(form.get()).some(Boolean) ? setConfirming(true) : close());
  // Changes the city alone. As soon as the pincode stops being valid the city is emptied, so an
  // old one cannot stay beside a new number. Each valid pincode gives the same sample city.
  const findCity = (zipcode: string) => form.change({ city: isPincode(zipcode) ? 'Bengaluru' : '' });
  return (
    <ModalWindow visible label="New address" onClose={leave}>
      <FormPage
        header={<SimpleHeader title="New address" showClose close={leave} closeBg="white" />}
        footer={<GenericButton {...BUTTON} title="Save" loading={form.isSending} onPress={form.submit} />}>
        <FormField form={form} name="name" title="Name" placeholder="First and last name" autoCapitalize="words" />
        <FormField form={form} name="phone" title="Mobile" placeholder="10 digits" keyboardType="number-pad" maxLength={10} tidy={digitsOf} />
        <FormField form={form} name="email" title="Email" placeholder="Optional" keyboardType="email-address" />
        <FormField
          form={form}
          name="zipcode"
          title="Pincode"
          placeholder="6 digits"
          keyboardType="number-pad"
          maxLength={6}
          tidy={digitsOf}
          textChange={findCity}
        />
        <FormField form={form} name="city" title="City" placeholder="From the pincode" isEditable={false} />
      </FormPage>
      {isConfirming && (
        <Confirm title="Are you sure?" message="What you typed will be lost." yes={['Leave', close]} no={['Stay', () => setConfirming(false)]} />
      )}
    </ModalWindow>
  );
}

/**
 * The field takes the focus on opening, and digitsOf tidies what is typed, as on the page.
 */
function PincodeSheet({ close }: { close: () => void }) {
  const form = useForm({ zipcode: '' }, checkPincode, saving(close));
  return (
    <BottomSheet visible label="Delivery pincode" onClose={close}>
      <FieldScroll clearance={40} contentContainerStyle={{ gap: 16, padding: 20 }}>
        <FormField
          form={form}
          name="zipcode"
          isAnimated
          placeholder="Pincode"
          keyboardType="number-pad"
          maxLength={6}
          tidy={digitsOf}
          inputProps={{ autoFocus: true }}
        />
        <GenericButton {...BUTTON} title="Check" loading={form.isSending} onPress={form.submit} />
      </FieldScroll>
    </BottomSheet>
  );
}

export const forms: Stories = {
  useForm: {
    'on a page': opened('New address', (close) => <AddressPage close={close} />),
    'in a sheet': opened('Delivery pincode', (close) => <PincodeSheet close={close} />),
  },
};
