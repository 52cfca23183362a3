/*
 * Asks for one address, either from the saved ones or through a form that saves a new one, and
 * hands it to `onAddress`. Which of the two views shows, and which address is selected, follows
 * from the props until the shopper acts; from then on her own state wins. Both views share the
 * form's draft and the delivery checkbox, so switching between them loses neither.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAction } from '@/components/async';
import { CheckComp } from '@/components/choices';
import { FieldScroll } from '@/platform/keyboard';
import type { UserAddress } from '@/records';
import { responsiveHeight } from '@/utils/sizing';
import { showNativeAlert } from '@/utils/toast';
import { addressDraft } from '../../addresses/addressDraft';
import { NewAddressComp } from '../../addresses/NewAddressComp';
import { AddressItems } from '../AddressItems';
import { BLANK_ADDRESS, isSamePlace, returnAddressErrors, saveNewAddress } from '../claimAddress';
import { SIDE, StepButton, StepHeader } from './parts';
import { StepFrame } from './StepFrame';

type ReturnAddressProps = {
  addressList: UserAddress[];
  /** Selected until the shopper chooses another. */
  currentAddress?: UserAddress;
  /** Shown in the header after "Select" or "Add New". */
  addressTitle: string;
  /** Shows "Delivery address same as pickup address". */
  showExternalCheckbox?: boolean;
  /**
   * Shows "Select pickup address same as shipping address", provided that `currentAddress` is
   * found among the saved ones.
   */
  showShippingCheckbox?: boolean;
  disableInternationalAddress?: boolean;
  /**
   * `isNew` is true for an address that the form has just saved, and left out for one chosen from
   * the list.
   */
  onAddress: (address: UserAddress, isDeliveryToo: boolean, isNew?: boolean) => void;
  onBack: () => void;
  onClose: () => void;
};

/**
 * Finds the saved address for the same place. Of several alike, the one with the same id wins,
 * otherwise the last. If saved addresses 4 and 9 are alike, an address with id 4 gives 4, and one
 * with id 5 gives 9. An equal id alone isn't enough: the place must match too.
 */
function findSaved(list: UserAddress[], address?: UserAddress) {
  const alike = address ? list.filter((saved) => isSamePlace(saved, address)) : [];
  return alike.find(({ id }) => id === address?.id) ?? alike.at(-1);
}

/** Lets the shopper choose a saved address or save a new one. It has its own header. */
export function ReturnAddressComp(props: ReturnAddressProps) {
  const { addressList, currentAddress, addressTitle, onAddress, onBack, onClose } = props;
  // Created once, so what she has typed is still there after a look at the list.
  const [form] = useState(() => addressDraft(BLANK_ADDRESS));
  const [isDeliveryToo, setDeliveryToo] = useState(false);
  // Undefined until the shopper decides, so that an address list that loads late doesn't change what she has chosen or typed.
  const [ownView, setView] = useState<'list' | 'form'>();
  // Undefined means untouched, so `match` applies. Null means that she unticked the box: nothing
  // is selected then, and "Next" asks for an address.
  const [ownChoice, choose] = useState<UserAddress | null>();
  // The first change that the form reports pins the form. Otherwise a list that arrives while she
  // types would replace it. A view that is already decided stays as it is.
  useEffect(() => form.subscribe(() => setView((view) => view ?? 'form')), [form]);

  const match = findSaved(addressList, currentAddress);
  const chosen = ownChoice === undefined ? match : ownChoice;

  // With errors, nothing is sent and the first faulty field gets the focus. If saving yields no
  // address, the form stays open with its input.
  const save = useAction(async function validateAddress() {
    const errors = returnAddressErrors(form.get());
    form.setErrors(errors);
    if (Object.keys(errors).length) return form.focusFirstError();
    const saved = await saveNewAddress(form.get());
    if (saved) onAddress(saved, isDeliveryToo, true);
  });

  // Without a decision of hers, the form shows only while there are no saved addresses. Its back
  // button decides for the list, even an empty one, so the form doesn't return by itself.
  if (ownView ? ownView === 'form' : !addressList.length) {
    return (
      <StepFrame name="form">
        <StepHeader title={`Add New ${addressTitle}`} onBack={() => setView('list')} onClose={onClose} />
        <FieldScroll clearance={SIDE} style={styles.form}>
          <NewAddressComp form={form} disableInternationalAddress={props.disableInternationalAddress} />
        </FieldScroll>
        <StepButton title="Save" loading={save.isBusy} onPress={() => save.run()} />
      </StepFrame>
    );
  }
  return (
    <StepFrame name="list">
      <StepHeader title={`Select ${addressTitle}`} onBack={onBack} onClose={onClose} />
      {props.showExternalCheckbox && (
        <CheckComp title="Delivery address same as pickup address" active={isDeliveryToo} setActive={setDeliveryToo} customStyles={styles.box} />
      )}
      {props.showShippingCheckbox && match && (
        <CheckComp
          title="Select pickup address same as shipping address"
          active={chosen?.id === match.id}
          setActive={(isOn) => choose(isOn ? match : null)}
          customStyles={styles.box}
        />
      )}
      <AddressItems
        returnMode
        hideEdit
        showTitle={false}
        list={addressList}
        shippingAddress={chosen}
        onPress={choose}
        newAddressText="Add New Address"
        switchNewAddress={() => setView('form')}
        customStyles={styles.list}
      />
      <StepButton onPress={() => (chosen ? onAddress(chosen, isDeliveryToo) : showNativeAlert('Please select an address'))} />
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  form: { flexGrow: 0, flexShrink: 1, maxHeight: responsiveHeight(60) },
  list: { maxHeight: responsiveHeight(65) },
  box: { marginBottom: 0 },
});
