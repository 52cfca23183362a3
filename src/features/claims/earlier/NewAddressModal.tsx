/*
 * Shows a pickup address form in a window and hands the result to the parent. The fields share one
 * draft with the pincode lookup. Pressing the button checks a copy of that draft: a fault is shown
 * and the window stays open, otherwise the window closes and the parent gets the address.
 */
import { useState } from 'react';
import { FormPage } from '@/components/forms';
import { NewHeader } from '@/components/headers';
import { ModalWindow } from '@/components/windows';
import type { UserAddress } from '@/records';
import { digitsOf } from '@/utils/checks';
import { texts } from '@/utils/texts';
import { showNativeAlert } from '@/utils/toast';
import { addressDraft } from '../../addresses/addressDraft';
import { INDIA } from '../../addresses/addressHelpers';
import { PincodeField, StateField, TextField } from '../../addresses/fields';
import { usePincodeLookup } from '../../addresses/usePincodeLookup';
import { newAddressModalFault } from '../addressChecks';
import { DarkButton } from '../parts';

const TITLE = 'Add Pickup Address';
const BLANK = {
  first_name: '',
  last_name: '',
  phone: '',
  address1: '',
  address2: '',
  city: '',
  province: '',
  zipcode: '',
  company: '',
  country: INDIA,
};

type NewAddressModalProps = { visible?: boolean; close: () => void; onSave?: (address: UserAddress) => void };

/** Passes a checked address to `onSave`, and doesn't add it to the address book. */
export function NewAddressModal({ visible = false, close, onSave }: NewAddressModalProps) {
  // Made once per mount, and nothing here empties it when the window closes.
  const [form] = useState(() => addressDraft(BLANK));
  const lookup = usePincodeLookup(form);
  // An unconfirmed pincode is blanked only in the copy that is checked: with 560038 typed but not
  // confirmed, the check sees '' while the draft keeps its value. Spreading `false` adds nothing,
  // so a confirmed pincode is checked as it stands in the draft.
  const validateAddress = () => {
    // Nothing else checks this address, so only a pincode that the shop knows counts.
    const fault = newAddressModalFault({ ...form.get(), ...(!lookup.isConfirmed() && { zipcode: '' }) });
    if (fault) return showNativeAlert(fault);
    close();
    onSave?.(form.get());
  };
  // Called as a function, not used as a component: a component defined here would be a new type on
  // each render, and its inputs would be remounted and lose focus.
  const field = (name: string, title: string) => <TextField form={form} name={name} title={title} placeholder={title} />;
  return (
    <ModalWindow visible={visible} label={TITLE} onClose={close}>
      <FormPage
        header={<NewHeader showBack titleText={TITLE} gobackCall={close} />}
        footer={<DarkButton title="Add Address" onPress={validateAddress} />}>
        {field('first_name', texts.newadress_first_name)}
        {field('last_name', texts.newadress_last_name)}
        <TextField
          form={form}
          name="phone"
          title={texts.newadress_phone_number}
          placeholder={texts.newadress_Phone_Number}
          keyboardType="number-pad"
          maxLength={10}
          tidy={digitsOf}
        />
        {field('address1', texts.newadress_address_line1)}
        {field('address2', texts.newadress_address_line2)}
        <PincodeField form={form} lookup={lookup} title={texts.newadress_pincode} placeholder={texts.newadress_Pincode} />
        {field('city', texts.newadress_town_or_city)}
        <StateField form={form} title={texts.newadress_select_state} abroad={{ title: 'State' }} />
      </FormPage>
    </ModalWindow>
  );
}
