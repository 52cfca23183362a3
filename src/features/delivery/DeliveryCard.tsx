/*
 * Joins a product's delivery card to the sheet in which the shopper changes the pincode. The two
 * share `choice`: the sheet sets it, and its name and pincode go back into the card as `name` and
 * `pincodeFromModal`. The saved addresses come from the store; the sheet lists those in India,
 * while `hasAddresses` counts them all.
 */
import { useEffect, useState } from 'react';
import { INDIA, nameOf, pincodeOf } from '@/features/addresses/addressHelpers';
import { refreshOldAddresses } from '@/features/addresses/refreshAddresses';
import type { UserAddress } from '@/records';
import { useAppSelector } from '@/store';
import { DeliverTimeBox } from './DeliverTimeBox';
import { PdpAddressListModal } from './PdpAddressListModal';
import type { DeliveryOptions } from './useDelivery';

type DeliveryCardProps = Pick<DeliveryOptions, 'sku' | 'isPersonalised' | 'isMtoAndOos' | 'handleDeliveryDate'>;

/** A product's "Deliver to" card, and the sheet that its "Change" link opens. */
export function DeliveryCard(props: DeliveryCardProps) {
  const addresses = useAppSelector(({ address }) => address.addresses);
  const [isOpen, setOpen] = useState(false);
  // Starts empty, so nothing is preselected. A typed pincode arrives as an object with just a
  // `zipcode`, which replaces an address chosen earlier together with its name.
  const [choice, choose] = useState<UserAddress>({});
  // `void` keeps the promise from being returned, as React would take it for a cleanup function.
  // The empty list runs this once per mount.
  useEffect(() => void refreshOldAddresses(), []);
  return (
    <>
      <DeliverTimeBox
        {...props}
        isProductPage
        hasAddresses={addresses.length > 0}
        name={nameOf(choice)}
        pincodeFromModal={pincodeOf(choice)}
        onChangePress={() => setOpen(true)}
      />
      <PdpAddressListModal
        isModal
        isModalVisible={isOpen}
        sku={props.sku}
        isPersonalised={props.isPersonalised}
        list={addresses.filter(({ country }) => country === INDIA)}
        currentSelection={choice}
        onSelect={choose}
        closeModal={() => setOpen(false)}
      />
    </>
  );
}
