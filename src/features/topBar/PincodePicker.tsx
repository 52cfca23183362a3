/*
 * Lets the shopper choose a delivery address among the saved ones in India and makes its pincode
 * the current one. A choice goes through pickPincode, whose answer decides whether the page is
 * refreshed. The chosen address is kept here just to mark it in the list.
 */
import { useState } from 'react';
import { INDIA, pincodeOf } from '@/features/addresses/addressHelpers';
import { PdpAddressListModal } from '@/features/delivery/PdpAddressListModal';
import type { UserAddress } from '@/records';
import { useAppSelector } from '@/store';
import { pickPincode } from './pickPincode';

type PincodePickerProps = { visible: boolean; onClose: () => void; isCollection?: boolean; onRefresh?: () => void };

/** The check of a pincode requires a SKU. This piece is always in stock. */
const ANY_SKU = 'ER005';
const REFRESH_MS = 500;

export function PincodePicker({ visible, onClose, isCollection, onRefresh }: PincodePickerProps) {
  const addresses = useAppSelector(({ address }) => address.addresses);
  const [picked, setPicked] = useState<UserAddress>({});
  // Does nothing without onRefresh; otherwise the page is refreshed half a second later.
  const refreshSoon = () => void (onRefresh && setTimeout(onRefresh, REFRESH_MS));
  const select = (address: UserAddress) => {
    setPicked(address);
    // The answer is false when there is no estimate, the request fails or another pincode has been
    // set meanwhile, and then the page isn't refreshed.
    pickPincode(pincodeOf(address)).then((shouldReload) => shouldReload && refreshSoon());
  };
  return (
    <PdpAddressListModal
      isModalVisible={visible}
      isHome
      sku={ANY_SKU}
      isPersonalised={false}
      list={addresses.filter(({ country }) => country === INDIA)}
      currentSelection={picked}
      onSelect={select}
      closeModal={onClose}
      handleDeliveryDate={isCollection ? refreshSoon : undefined}
    />
  );
}
