/*
 * Offers two ways to choose a pincode in one sheet: the field of DeliverTimeBox above, and a list
 * of saved addresses below. Both end in `accept`, which closes the keyboard and reports the choice
 * to the parent. The parent owns the visibility and the current selection, so nothing is
 * remembered here.
 */
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/components/windows';
import { AddressRow } from '@/features/addresses/AddressRow';
import { SheetTitle } from '@/features/addresses/SheetTitle';
import type { UserAddress } from '@/records';
import { getDynamicWidth } from '@/utils/sizing';
import { DeliverTimeBox } from './DeliverTimeBox';
import type { DeliveryOptions } from './useDelivery';

type PdpAddressListModalProps = Pick<DeliveryOptions, 'sku' | 'isPersonalised' | 'isHome' | 'handleDeliveryDate'> & {
  isModalVisible: boolean;
  list: UserAddress[];
  /**
   * Compared by `id` to mark a row, so a typed pincode, which has no `id`, marks none.
   */
  currentSelection?: UserAddress;
  isModal?: boolean;
  isLoyalty?: boolean;
  /** A saved address, or a typed pincode as `{ zipcode }`. */
  onSelect: (choice: UserAddress) => void;
  closeModal: () => void;
};

/** The sheet that chooses the delivery pincode: a typed one, or that of a saved address. */
export function PdpAddressListModal({ isModalVisible, list, currentSelection, isLoyalty, onSelect, ...box }: PdpAddressListModalProps) {
  // `box` is also spread into DeliverTimeBox, so a prop added to this component reaches it unless
  // it is taken out in the signature. `isProductPage` isn't among them, which is why the sheet
  // gets the plain layout with a field.
  const { closeModal, isHome } = box;
  const accept = (choice: UserAddress) => {
    Keyboard.dismiss();
    onSelect(choice);
  };
  // Only a tap on a saved address closes the sheet from here. A checked pincode goes through
  // `accept` alone.
  const choose = (address: UserAddress) => {
    accept(address);
    closeModal();
  };
  // With `keyboardShouldPersistTaps` set to "handled", a tap on an address selects it even while
  // the keyboard is open; by default the first tap would only close the keyboard.
  return (
    <BottomSheet visible={isModalVisible} label="Delivery pincode" onClose={closeModal}>
      <SheetTitle title={isHome ? undefined : 'Saved Addresses'} onClose={closeModal} />
      <DeliverTimeBox {...box} skipFirstCheck onCheckPress={accept} containerStyle={styles.box} />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.scroll}>
        <View role="radiogroup" style={styles.rows}>
          {list.map((address) => (
            <AddressRow key={address.id} item={address} isCurrent={address.id === currentSelection?.id} isLoyalty={isLoyalty} onSelect={choose} />
          ))}
        </View>
      </ScrollView>
    </BottomSheet>
  );
}

const SIDE = getDynamicWidth(20);

/**
 * `flexGrow: 0` keeps a short list from stretching the sheet. The sides of `box` and `rows` share
 * SIDE, so the field lines up with the addresses.
 */
const styles = StyleSheet.create({
  box: { paddingHorizontal: SIDE, paddingTop: 0, paddingBottom: getDynamicWidth(16) },
  scroll: { flexGrow: 0 },
  rows: { gap: getDynamicWidth(12), paddingHorizontal: SIDE, paddingBottom: getDynamicWidth(50) },
});
