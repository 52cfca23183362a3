/*
 * Shows the address in use as one row, whose link opens a sheet with that address and the other
 * saved ones. The component's own state is just whether the sheet is open. Choosing, editing and
 * adding are passed to the parent, and the row changes when the parent hands down another
 * `currentSelection`.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GenericButton } from '@/components/buttons';
import { BottomSheet } from '@/components/windows';
import type { UserAddress } from '@/records';
import { PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { AddressRow } from './AddressRow';
import { SheetTitle } from './SheetTitle';

type AddressListProps = {
  currentSelection: UserAddress;
  saved: UserAddress[];
  /**
   * A guest's row is drawn without `isBrief`, and the sheet has no button for adding an address.
   */
  isGuest?: boolean;
  isLoyalty?: boolean;
  onSelect: (address: UserAddress) => void;
  onEdit: (address: UserAddress) => void;
  onAdd: () => void;
};

/** The address in use, and the sheet that changes it. */
export function AddressList({ currentSelection, saved, isGuest, isLoyalty, onSelect, onEdit, onAdd }: AddressListProps) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  // Builds a handler that closes the sheet before it calls the parent, so the parent never has to
  // close it.
  const closeAnd = (next: () => void) => () => {
    close();
    next();
  };
  // The current address comes first, because index 0 is what marks a row as current. Its saved
  // copy is dropped by id: with 7 in use and 5, 7, 9 saved, the sheet shows 7, 5, 9.
  const list = [currentSelection, ...saved.filter(({ id }) => id !== currentSelection.id)];
  return (
    <>
      <AddressRow item={currentSelection} isCurrent isBrief={!isGuest} isLoyalty={isLoyalty} link={['Change', () => setOpen(true)]} />
      <BottomSheet visible={isOpen} label="Saved Addresses" onClose={close} style={styles.sheet}>
        <SheetTitle title="Saved Addresses" onClose={close} />
        <ScrollView role="radiogroup" contentContainerStyle={styles.rows}>
          {list.map((address, index) => (
            <AddressRow
              key={address.id ?? 'typed'}
              item={address}
              isCurrent={index === 0}
              isLoyalty={isLoyalty}
              onSelect={closeAnd(() => onSelect(address))}
              link={['Edit', closeAnd(() => onEdit(address))]}
            />
          ))}
        </ScrollView>
        {!isGuest && (
          <View style={styles.bar}>
            <GenericButton title="Add New Address" textColor="white" backgroundColor={PINK} borderRadius={6} onPress={closeAnd(onAdd)} />
          </View>
        )}
      </BottomSheet>
    </>
  );
}

const SIDE = getDynamicWidth(20);

const styles = StyleSheet.create({
  sheet: { height: '70%' },
  rows: { gap: getDynamicWidth(12), paddingHorizontal: SIDE, paddingBottom: getDynamicWidth(50) },
  bar: { paddingHorizontal: SIDE, paddingVertical: getDynamicWidth(12) },
});
