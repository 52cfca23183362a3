/*
 * Shows the address parts and the delivery box with two saved sample addresses, so that most
 * variants differ by a few props alone. Modals are wrapped in `opened`, which hands them a `close`
 * function to use as their handler. `AddressListModal` gets no list from here: it stands in a
 * provider of the app's store and so depends on what that store holds.
 */
import { useState } from 'react';
import { Provider } from 'react-redux';
import { addressDraft } from '@/features/addresses/addressDraft';
import { AddressListModal } from '@/features/addresses/AddressListModal';
import { AddressSection } from '@/features/addresses/AddressSection';
import { EmptyAddressModal } from '@/features/addresses/EmptyAddressModal';
import { SimpleAddressItem } from '@/features/addresses/SimpleAddressItem';
import { DeliverTimeBox } from '@/features/delivery/DeliverTimeBox';
import { PdpAddressListModal } from '@/features/delivery/PdpAddressListModal';
import { go } from '@/navigation/go';
import type { UserAddress } from '@/records';
import { store } from '@/store';
import { SAVED } from '../savedAddresses';
import { opened, type Stories } from '../story';

function Section({ list, ...look }: { list: UserAddress[]; isGuest?: boolean; isLoyalty?: boolean }) {
  // The function form makes the draft once per mount, so a later render does not replace it. For
  // an empty list, `list[0]` is undefined, and the draft is made from that.
  const [draft] = useState(() => addressDraft(list[0]));
  return <AddressSection {...look} draft={draft} addressList={list} addressLoaded />;
}

/**
 * Looks up `go.to` at the moment of the press, so it follows whichever functions the shared `go`
 * object holds then.
 */
const openNewAddress = () => go.to('NewAddress');

/**
 * `SAVED[1]` keeps its code in `zip`, while `SAVED[0]` uses `zipcode`, so between them the samples
 * cover both field names.
 */
export const addresses: Stories = {
  AddressSection: {
    'signed in': <Section list={SAVED} />,
    'a guest': <Section list={SAVED} isGuest />,
    'for a prize': <Section list={SAVED} isLoyalty />,
    'none saved': <Section list={[]} />,
  },
  SimpleAddressItem: { plain: <SimpleAddressItem item={SAVED[1]} index={0} /> },
  AddressListModal: {
    'of whoever is signed in to the shop in this browser': opened('Saved addresses', (close) => (
      <Provider store={store}>
        <AddressListModal modalVisible loggedIn close={close} openNewAddress={openNewAddress} />
      </Provider>
    )),
  },
  EmptyAddressModal: { plain: opened('No address', (close) => <EmptyAddressModal modalVisible close={close} openNewAddress={openNewAddress} />) },
  DeliverTimeBox: {
    standard: <DeliverTimeBox />,
    'for a prize': <DeliverTimeBox isLoyalty />,
    card: <DeliverTimeBox isProductPage />,
    'at home': <DeliverTimeBox isProductPage isHome skipFirstCheck pincodeFromStore="560038" />,
  },
  PdpAddressListModal: {
    'at home': opened('Pincode sheet', (close) => (
      <PdpAddressListModal isModalVisible isHome list={SAVED} currentSelection={SAVED[0]} onSelect={close} closeModal={close} />
    )),
  },
};
