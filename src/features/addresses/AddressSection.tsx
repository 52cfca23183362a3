import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Spinner } from '@/components/spinners/Spinner';
import { ChevronRightBoldIcon } from '@/icons/features/navigation';
import { useGo } from '@/navigation/go';
import type { UserAddress, UserProfile } from '@/records';
import { PINK } from '@/utils/colors';
import { useHeld } from '@/utils/holder';
import { getDynamicWidth } from '@/utils/sizing';
import type { AddressDraft } from './addressDraft';
import { INDIA } from './addressHelpers';
import { AddressList } from './AddressList';
import { NewAddressComp } from './NewAddressComp';

type AddressSectionProps = {
  /** The section's address and its error messages. Typing and choosing both change it. */
  draft: AddressDraft;
  addressList: UserAddress[];
  addressLoaded: boolean;
  /** A guest's new address starts with this profile's e-mail and phone. */
  profile?: UserProfile | null;
  isGuest?: boolean;
  /** Addresses are edited and added inside the section. For guests: their account ends when they leave the checkout, so the address screen couldn't save. */
  typesInPlace?: boolean;
  isShipping?: boolean;
  isLoyalty?: boolean;
  /** Called with an address that was added from this section. It `isLate` if the checkout is visible again, as she didn't wait for the answer. */
  setJustUpdatedType?: (kind: 'shipping' | 'billing', address: UserAddress, isLate: boolean) => void;
  onAddressEdited?: (address: UserAddress) => void;
};

function ChosenAddress({ draft, addressList, addressLoaded, isGuest, typesInPlace, isShipping, isLoyalty, ...props }: AddressSectionProps) {
  const { setJustUpdatedType, onAddressEdited } = props;
  const go = useGo();
  const address = useHeld(draft);
  if (!addressLoaded && !address.address1) return <Spinner color={PINK} style={styles.waiting} />;

  const onAddressAdded = (added: UserAddress) => setJustUpdatedType?.(isShipping ? 'shipping' : 'billing', added, go.isFocused());
  const edit = (edited: UserAddress) =>
    typesInPlace ? draft.setAddress({ ...edited, id: undefined }) : go.to('NewAddress', { data: { isEdit: true, address: edited, onAddressEdited } });
  const add = () =>
    typesInPlace
      ? draft.setAddress({ country: INDIA })
      : go.to('NewAddress', { data: { isEdit: false, isCheckOutAdd: true, address: {}, onAddressAdded } });
  return (
    <AddressList
      currentSelection={address}
      saved={addressList}
      isGuest={isGuest}
      isLoyalty={isLoyalty}
      onSelect={draft.setAddress}
      onEdit={edit}
      onAdd={add}
    />
  );
}

/** The checkout's shipping or billing address: a form while no address is saved, otherwise a card. */
export function AddressSection(props: AddressSectionProps) {
  const { draft, addressList, addressLoaded, profile, isGuest, isShipping } = props;
  const [isBegun, setBegun] = useState(false);
  const hasNone = addressList.length === 0;
  if (hasNone && (addressLoaded || isBegun)) return <NewAddressComp form={draft} />;

  const begin = () => {
    draft.setAddress({ country: INDIA, email: profile?.email ?? '', phone: profile?.phone ?? '' });
    setBegun(true);
  };
  return (
    <View style={[styles.section, isShipping && styles.shipping]}>
      <ChosenAddress {...props} />
      {isGuest && hasNone && (
        <Pressable role="button" onPress={begin} style={styles.add}>
          <AppText font="demi">Add a new address</AppText>
          <ChevronRightBoldIcon width={20} height={20} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: getDynamicWidth(16), paddingVertical: getDynamicWidth(12) },
  shipping: { paddingBottom: 0 },
  waiting: { height: getDynamicWidth(70) },
  add: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 48 },
});
