import type { UserAddress } from '@/records';
import { texts } from '@/utils/texts';
import { showNativeAlert } from '@/utils/toast';
import { addAddress } from '../addresses/addAddress';
import type { AddressErrors } from '../addresses/addressDraft';
import { INDIA, INDIA_CODE, isIndian, pincodeOf, splitAfterFirstWord } from '../addresses/addressHelpers';
import { DIGITS, emailValidation, hasDigit, lineFault } from '../addresses/sharedRules';
import type { Toast } from './claim';

export const BLANK_ADDRESS: UserAddress = {
  ...{ full_name: '', phone: '', address1: '', address2: '', city: '', province: '', email: '', zipcode: '', company: '' },
  country: INDIA,
  country_code: INDIA_CODE,
};

/** Couriers read the pincode from `zip`, and newer addresses have it only in `zipcode`. */
export const withZip = (address: UserAddress): UserAddress => ({ ...address, zip: pincodeOf(address) });

/** Compares more than `address1`, which may be only a house number. */
export const isSamePlace = (one: UserAddress, other: UserAddress): boolean =>
  one.address1 === other.address1 && (one.address2 ?? '') === (other.address2 ?? '') && pincodeOf(one) === pincodeOf(other);

/** The errors of the form in `steps/ReturnAddressComp` by field; empty when the address can be saved. */
export function returnAddressErrors(address: UserAddress): AddressErrors {
  const { full_name = '', phone = '', address1 = '', address2 = '', zipcode = '' } = address;
  const faults = {
    full_name: hasDigit(full_name) ? DIGITS : !full_name.trim() && texts.newaddress__add_firstname,
    address2: lineFault(address, address2) || (!address2.trim() && texts.newaddress_add_address_line1),
    address1: lineFault(address, address1) || (!address1.trim() && texts.newaddress_add_address_line2),
    zipcode: (!zipcode || (isIndian(address) && zipcode.length !== 6)) && texts.newaddress_add_pincode,
    province: !address.province && texts.newaddress_select_state,
    phone: phone.length !== 10 && 'Please enter a 10 digit valid phone number',
    email: emailValidation(address.email) && 'Please enter a valid email address',
  };
  return Object.fromEntries(Object.entries(faults).flatMap(([field, fault]) => (fault ? [[field, fault]] : [])));
}

const NOT_ADDED = 'Oops! Failed to add new address. Please try again';

/** Saves a typed address in the address book and shows how it went. Undefined when it wasn't saved. Never rejects. */
export async function saveNewAddress(address: UserAddress, failure = NOT_ADDED, toast: Toast = showNativeAlert): Promise<UserAddress | undefined> {
  try {
    const { data: answer } = await addAddress({ ...splitAfterFirstWord(address.full_name ?? ''), ...address });
    const saved = (answer.success && answer.data) || undefined;
    if (answer.message || !saved) toast(answer.message || failure, !!saved);
    return saved;
  } catch {
    toast(failure);
    return undefined;
  }
}
