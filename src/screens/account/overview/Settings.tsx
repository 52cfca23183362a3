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

export const login = () => void store.dispatch(setSignedAction(SIGN_IN));

const chat = () =>
  links.open(`whatsapp://send?text=Hello&phone=${constants.supportWhatsappNumber}`).catch(() => showAlert('Make sure Whatsapp installed on your device'));

function AddressBook({ close }: { close: () => void }) {
  const go = useGo();
  // A list that never came is not an empty one: the address book says why it is missing.
  const isEmpty = useAppSelector(({ address }) => address.addresses.length === 0 && address.last_updated !== null);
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
  const orLogin = (action: () => void) => (loggedIn ? action : login);
  const read = (displayTitle: string) => () => go.to('PrivacyPolicy', { displayTitle });
  return (
    <>
      <ScrollView contentContainerStyle={styles.rows}>
        <MainTile title="Saved Addresses" icon={getSavedAddressXml} onPress={orLogin(() => setOpen('addresses'))} />
        <MainTile title="RUVO Wallet" icon={getWalletXml} onPress={orLogin(() => go.to('Wallet'))} />
        <MainTile title="Chat on Whatsapp" icon={getChatXml} onPress={chat} />
        <MainTile title="Terms and Conditions" icon={getTermsXml} onPress={read('Terms And Conditions')} />
        <MainTile title="Privacy Policy" icon={getPrivacyXml} onPress={read('Privacy Policy')} />
        <MainTile title={loggedIn ? 'Logout' : 'Login'} icon={getDoorXml} onPress={orLogin(() => setOpen('logout'))} />
      </ScrollView>
      {open === 'addresses' && <AddressBook close={close} />}
      {open === 'logout' && <AreYouSure about="logout" onProceed={signOut} onClose={close} />}
    </>
  );
}

const styles = StyleSheet.create({ rows: { gap: responsiveWidth(3), padding: 16 } });
