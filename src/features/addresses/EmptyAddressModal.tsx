/*
 * Offers a way to the address form in a bottom sheet, with the same `close` for the header's
 * button and for the sheet itself. It also refreshes the stored profile in the background, without
 * waiting for the result.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { quietly } from '@/analytics/quietly';
import { EmptyBlock, emptyPictures } from '@/components/display';
import { SimpleHeader } from '@/components/headers/SimpleHeader';
import { BottomSheet } from '@/components/windows';
import { refreshProfile } from '@/shopper/account';

export const NO_ADDRESS = { src: emptyPictures.address, title: 'No Address!', subtitle: 'Add new Address before continue' };

type EmptyAddressModalProps = { modalVisible: boolean; close: () => void; openNewAddress: () => void };

/** Shown instead of the address book while no address is saved. */
export function EmptyAddressModal({ modalVisible, close, openNewAddress }: EmptyAddressModalProps) {
  // The address form uses the e-mail of the stored profile.
  useEffect(() => void quietly(refreshProfile), []);
  // The refresh runs once per mount and not at each opening, so it starts even while
  // `modalVisible` is still false.
  return (
    <BottomSheet visible={modalVisible} label="Delivery Address" onClose={close}>
      <SimpleHeader title="Delivery Address" showClose close={close} />
      <View style={{ paddingBottom: 32 }}>
        <EmptyBlock {...NO_ADDRESS} buttonText="Add New Address" onPress={openNewAddress} />
      </View>
    </BottomSheet>
  );
}
