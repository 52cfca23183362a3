/*
 * Lists the rows of the settings tab and shows the address book or the logout confirmation over
 * them. A single state value names the open dialog, so two can't be open together. Rows that need
 * an account are wrapped in orLogin, which sends a guest to the sign-in instead, while the chat
 * and the legal pages open for everybody. The login handler is exported because the guest's
 * buttons elsewhere on the page use it as well.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { constants } from '@/config/constants';
import { AddressListModal } from '@/features/addresses/AddressListModal';
import { EmptyAddressModal } from '@/features/addresses/EmptyAddressModal';
import { getSavedAddressXml } from '@/icons/library/profileMenu';
import { getWalletXml } from '@/icons/library/walletsAndGifts';
import { useGo } from '@/navigation/go';
import { links } from '@/platform/links';
import { store, useAppSelector } from '@/store';
import { setSignedAction, SIGN_IN } from '@/store/actions';
import { responsiveWidth } from '@/utils/sizing';
import { showAlert } from '@/utils/toast';
import { AreYouSure, signOut } from '../leaving';
import { getChatXml, getDoorXml, getPrivacyXml, getTermsXml } from '../pictures';
import { MainTile } from '../settings/MainTile';

/**
 * Asks for the sign-in by dispatching to the store, not by navigating. It needs no hook and can
 * therefore serve as a press handler anywhere.
 */
export const login = () => void store.dispatch(setSignedAction(SIGN_IN));

/**
 * If the link can't be opened, for instance without WhatsApp on the device, the rejection ends in
 * an alert.
 */
const chat = () =>
  links
    .open(`whatsapp://send?text=Hello&phone=${constants.supportWhatsappNumber}`)
    .catch(() => showAlert('Make sure Whatsapp installed on your device'));

/**
 * Mounted only while it is open, which is why modalVisible is fixed to true: close unmounts it. A
 * guest can't open it, as its row goes through orLogin.
 */
function AddressBook({ close }: { close: () => void }) {
  const go = useGo();
  // Only a loaded list counts as empty. If loading failed, the address book says so.
  const isEmpty = useAppSelector(({ address }) => address.addresses.length === 0 && address.last_updated !== null);
  // Closes first, so that the modal is not left open over the new screen or on return from it.
  const openNewAddress = () => {
    close();
    go.to('NewAddress');
  };
  const modal = { modalVisible: true, close, openNewAddress };
  return isEmpty ? <EmptyAddressModal {...modal} /> : <AddressListModal {...modal} loggedIn />;
}

export function Settings({ loggedIn }: { loggedIn: boolean }) {
  const go = useGo();
  const [open, setOpen] = useState<'addresses' | 'logout'>();
  const close = () => setOpen(undefined);
  const settingAction = {
    address: () => setOpen('addresses'),
    wallet: () => go.to('Wallet'),
    help: chat,
    // Terms and privacy share one route; displayTitle is what tells them apart.
    terms: () => go.to('PrivacyPolicy', { displayTitle: 'Terms And Conditions' }),
    privacy: () => go.to('PrivacyPolicy', { displayTitle: 'Privacy Policy' }),
    logout: () => setOpen('logout'),
  };
  // Chosen during render, so the rows follow loggedIn. The last row thus turns from Logout into
  // Login in both title and effect.
  const orLogin = (action: () => void) => (loggedIn ? action : login);
  return (
    <>
      <ScrollView contentContainerStyle={styles.rows}>
        <MainTile title="Saved Addresses" icon={getSavedAddressXml} onPress={orLogin(settingAction.address)} />
        <MainTile title="RUVO Wallet" icon={getWalletXml} onPress={orLogin(settingAction.wallet)} />
        <MainTile title="Chat on Whatsapp" icon={getChatXml} onPress={settingAction.help} />
        <MainTile title="Terms and Conditions" icon={getTermsXml} onPress={settingAction.terms} />
        <MainTile title="Privacy Policy" icon={getPrivacyXml} onPress={settingAction.privacy} />
        <MainTile title={loggedIn ? 'Logout' : 'Login'} icon={getDoorXml} onPress={orLogin(settingAction.logout)} />
      </ScrollView>
      {open === 'addresses' && <AddressBook close={close} />}
      {open === 'logout' && <AreYouSure about="logout" onProceed={signOut} onClose={close} />}
    </>
  );
}

const styles = StyleSheet.create({ rows: { gap: responsiveWidth(3), padding: 16 } });
