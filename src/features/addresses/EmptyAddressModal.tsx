import { useEffect } from 'react';
import { View } from 'react-native';
import { dataOf } from '@/api/answers';
import { sameLogin } from '@/api/identity';
import { UserApi } from '@/api/user';
import { EmptyBlock, emptyPictures } from '@/components/display';
import { SimpleHeader } from '@/components/headers/SimpleHeader';
import { BottomSheet } from '@/components/windows';
import { setProfile } from '@/storage/profile';

export const NO_ADDRESS = { src: emptyPictures.address, title: 'No Address!', subtitle: 'Add new Address before continue' };

/** The address form goes by the stored profile's e-mail. */
async function renewProfile() {
  const isSameLogin = sameLogin();
  const profile = await dataOf(UserApi.fetchProfile()).catch(() => null);
  if (profile && isSameLogin()) setProfile(profile);
}

type EmptyAddressModalProps = { modalVisible: boolean; close: () => void; openNewAddress: () => void };

/** Stands for the address book while that is empty. */
export function EmptyAddressModal({ modalVisible, close, openNewAddress }: EmptyAddressModalProps) {
  useEffect(() => void renewProfile(), []);
  return (
    <BottomSheet visible={modalVisible} label="Delivery Address" onClose={close}>
      <SimpleHeader title="Delivery Address" showClose close={close} />
      <View style={{ paddingBottom: 32 }}>
        <EmptyBlock {...NO_ADDRESS} buttonText="Add New Address" onPress={openNewAddress} />
      </View>
    </BottomSheet>
  );
}
