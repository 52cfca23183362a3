/*
 * Gets one pickup address from the shopper, who chooses from a list or fills in a form. With an
 * empty list there is only the form. The selected address is worked out on each render from the
 * shopper's choice and the shipping address. Both ways end in `onAddress` and `onClose`, but in
 * opposite order, so a parent must cope with either. OlderClaimFlow also closes within
 * `onAddress`, so its `onClose` gets called twice.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAction } from '@/components/async';
import { Title } from '@/components/choices';
import { NewHeader } from '@/components/headers';
import { BottomSheet } from '@/components/windows';
import { FieldScroll } from '@/platform/keyboard';
import type { UserAddress } from '@/records';
import { responsiveHeight } from '@/utils/sizing';
import { showNativeAlert } from '@/utils/toast';
import { addressDraft } from '../../addresses/addressDraft';
import { pickupSheetFault, SHORT_BLANK } from '../addressChecks';
import { AddressItems } from '../AddressItems';
import { saveNewAddress } from '../claimAddress';
import { ClaimAddressForm } from '../ClaimAddressForm';
import { DarkButton, GUTTER } from '../parts';

type PickupSheetProps = {
  visible?: boolean;
  addressList?: UserAddress[];
  /** Where the order was shipped. */
  currentAddress?: UserAddress | null;
  onAddress: (address: UserAddress) => void;
  onClose: () => void;
};

/** Picks the pickup address from the saved ones, or saves a new one. */
export function OrderDetailsAddressListModal({ visible = false, addressList = [], currentAddress, onAddress, onClose }: PickupSheetProps) {
  const [form] = useState(() => addressDraft(SHORT_BLANK));
  const [wantsForm, setWantsForm] = useState(false);
  // Undefined until the shopper has made a choice. Until then the shipping address is selected.
  const [picked, pick] = useState<UserAddress | null>();
  // Compares the first address line only. If several saved addresses share it, the last one wins.
  const match = currentAddress ? addressList.findLast(({ address1 }) => address1 === currentAddress.address1) : undefined;
  // Undefined falls back to the match, while null means that the shopper unticked it and nothing
  // is selected.
  const chosen = picked === undefined ? match : picked;
  const showsForm = wantsForm || !addressList.length;
  const title = `${showsForm ? 'Add New' : 'Select'} Pickup Address`;

  // Nothing is selected at first when no saved address matches, so the button can be pressed
  // without a choice.
  const select = () => {
    if (!chosen) return showNativeAlert('Please select an address');
    onAddress(chosen);
    onClose();
  };
  // A fault or an address that wasn't saved leaves the sheet open. The parent gets what
  // `saveNewAddress` returned, not the draft.
  const add = useAction(async () => {
    const fault = pickupSheetFault(form.get());
    if (fault) return showNativeAlert(fault);
    const saved = await saveNewAddress(form.get());
    if (!saved) return;
    onClose();
    onAddress(saved);
  });
  // Resets the draft as well, so that the form doesn't open with the abandoned entries next time.
  const backToList = () => {
    form.setAddress(SHORT_BLANK);
    setWantsForm(false);
  };

  // The tick box appears only with a match. Ticking picks that address; unticking picks null
  // rather than undefined, which would select the match again.
  return (
    <BottomSheet visible={visible} label={title} onClose={onClose} style={showsForm && styles.short}>
      <NewHeader showBack titleText={title} gobackCall={onClose} />
      {showsForm ? (
        <FieldScroll clearance={GUTTER} contentContainerStyle={styles.form}>
          <ClaimAddressForm form={form} showBack={addressList.length > 0} onClose={backToList} />
          <DarkButton testID="order_details_add_address_action" title="Add Address" loading={add.isBusy} onPress={() => add.run()} />
        </FieldScroll>
      ) : (
        <>
          {match && (
            <Title
              title="Select pickup address same as shipping address"
              showCheck
              defaultChecked={chosen?.id === match.id}
              useIt={(isOn) => pick(isOn ? match : null)}
            />
          )}
          <AddressItems
            list={addressList}
            shippingAddress={chosen}
            onPress={pick}
            switchNewAddress={() => setWantsForm(true)}
            showTitle={false}
            hideEdit
            removeContainerStyles
            customStyles={styles.list}
          />
          <DarkButton testID="order_details_new_address_selection_button" title="Select Address" onPress={select} customStyles={styles.form} />
        </>
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  short: { maxHeight: responsiveHeight(65) },
  form: { gap: GUTTER, padding: GUTTER },
  list: { marginTop: GUTTER / 2 },
});
