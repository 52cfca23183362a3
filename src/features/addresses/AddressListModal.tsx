/*
 * Shows the saved addresses in a window of their own, drawn from the store, and loads them if
 * needed. A deletion starts in a row, is confirmed in a dialog, goes to the server and then
 * reaches the list through the store, not through local state. The window holds no list itself;
 * choosing an address and opening the form for a new one are left to the caller.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { accepted, messageOf } from '@/api/answers';
import { fetchToken, sameLogin } from '@/api/identity';
import { UserApi } from '@/api/user';
import { ScreenNotice, useAction, useLoaded } from '@/components/async';
import { EmptyBlock, emptyPictures } from '@/components/display';
import { NewHeader } from '@/components/headers/NewHeader';
import { ModalWindow } from '@/components/windows';
import { showDialog } from '@/platform/dialog';
import type { UserAddress } from '@/records';
import { logout } from '@/shopper/logout';
import { store, useAppSelector } from '@/store';
import { getDynamicWidth } from '@/utils/sizing';
import { showNativeAlert } from '@/utils/toast';
import { AddressButton } from './AddressButton';
import { NO_ADDRESS } from './EmptyAddressModal';
import { forgetAddress, outdateAddresses, refreshAddresses, refreshOldAddresses } from './refreshAddresses';
import { SimpleAddressItem } from './SimpleAddressItem';

type AddressListModalProps = {
  modalVisible: boolean;
  close: () => void;
  onPress?: (address: UserAddress) => void;
  openNewAddress: () => void;
  /** Shows the button that adds an address, and no invitation to log in. */
  loggedIn?: boolean;
};

/** A deleted address stays in the server's list for a moment, so the list is reloaded only after this time. */
const REMOVAL_MS = 2000;
const DELETED = 'Address deleted successfully';

async function deleteAddress(address: UserAddress) {
  // Asked again after the wait: if the login has changed by then, the work ends before it touches
  // the addresses of whoever uses the app now.
  const isSameLogin = sameLogin();
  // A rejection becomes a value here, so that the wait below takes place after success and failure
  // alike. The error is wrapped in an object because null stands for success, and the wrapper is
  // truthy whatever was thrown.
  const failure = await accepted(UserApi.deleteAddress({ address_shopify_id: address.shopify_id ?? '' })).then(
    () => null,
    (error: unknown) => ({ error }),
  );
  if (!failure) showNativeAlert(DELETED);
  await new Promise((resolve) => setTimeout(resolve, REMOVAL_MS));
  if (!isSameLogin()) return;
  if (!failure) {
    forgetAddress(address);
    // The reload isn't awaited, so the deletion counts as finished before the fresh list is there.
    return void refreshAddresses();
  }
  // Without an answer only the list tells whether the address is deleted.
  outdateAddresses();
  const saved = await refreshAddresses();
  // The first error is reported if the reload brings no list or the address is still in it.
  // Otherwise the deletion did work: if the answer for address 7 got lost and the list now holds 5
  // and 9, the success message follows late.
  if (!saved || saved.some(({ id }) => id === address.id)) throw failure.error;
  showNativeAlert(DELETED);
}

const showFailure = (error: unknown) => showNativeAlert(messageOf(error, 'Something went wrong, please try again later'));

/** Fails if the addresses could not be loaded, as an empty list would then be wrong. */
async function loadAddresses() {
  await refreshOldAddresses();
  // With a token, a null `last_updated` means that no list has arrived, so throwing shows the
  // notice instead of the empty page. Without a token there is nothing to load, and the empty page
  // is right.
  if ((await fetchToken()) && store.getState().address.last_updated === null) throw new Error('The addresses did not come');
}

/**
 * Each row has its own deletion state, so the busy sign appears at the address being deleted and
 * not at its neighbours.
 */
function SavedAddress({ item, index, close, onPress }: { item: UserAddress; index: number } & Pick<AddressListModalProps, 'close' | 'onPress'>) {
  const deletion = useAction(deleteAddress, showFailure);
  const proceedToDelete = () => deletion.run(item);
  const handleDelete = () =>
    showDialog(
      'Delete Address',
      'Are you sure you want to delete this address?',
      [
        { text: 'Cancel', isCancel: true },
        { text: 'Delete', onPress: proceedToDelete },
      ],
      true,
    );
  return (
    <SimpleAddressItem
      {...{ item, index, close }}
      onPress={onPress && (() => onPress(item))}
      onDelete={handleDelete}
      deleteLoading={deletion.isBusy}
    />
  );
}

function SavedAddresses({ close, onPress, loggedIn }: AddressListModalProps) {
  const list = useAppSelector(({ address }) => address.addresses);
  const loaded = useLoaded('addresses', loadAddresses);
  // Addresses in the store are shown at once, even while loading or after a failed load. The state
  // of loading matters just for an empty list.
  if (list.length > 0)
    return (
      <ScrollView testID="address_page_list_container">
        {list.map((item, index) => (
          <SavedAddress key={item.id} {...{ item, index, close, onPress }} />
        ))}
      </ScrollView>
    );
  if (loaded.status !== 'ready') return <ScreenNotice {...loaded} />;
  return (
    <View style={styles.empty}>
      {loggedIn ? (
        <EmptyBlock {...NO_ADDRESS} hideButton />
      ) : (
        <EmptyBlock
          src={emptyPictures.address}
          title="Login to view Address"
          subtitle="Login to view all saved address"
          buttonText="Login"
          onPress={() => logout(true)}
        />
      )}
    </View>
  );
}

/** The address book: all saved addresses, each with links to edit and delete it. */
export function AddressListModal(props: AddressListModalProps) {
  const { modalVisible, close, openNewAddress, loggedIn } = props;
  return (
    <ModalWindow visible={modalVisible} label="Saved Address" onClose={close} backdropColor="white">
      <SafeAreaView style={styles.page}>
        <NewHeader page="AddressModal" titleText="Saved Address" showBack gobackCall={close} />
        <SavedAddresses {...props} />
        {loggedIn && (
          <View style={styles.foot}>
            <AddressButton look="add_new_address" testID="modal_add_new_address" onPress={openNewAddress} />
          </View>
        )}
      </SafeAreaView>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  empty: { flex: 1, justifyContent: 'center' },
  foot: { paddingHorizontal: getDynamicWidth(20), paddingVertical: getDynamicWidth(12) },
});
