import type { UserAddress } from '@/records';
import { isIndianMobile } from '@/utils/checks';
import { texts } from '@/utils/texts';
import type { AddressErrors } from '../addresses/addressDraft';
import { DIGITS, emailValidation, hasDigit, lineFault } from '../addresses/sharedRules';
import { BLANK_ADDRESS } from './claimAddress';

/** The short form has no second line, but the backend requires one. */
export const SHORT_BLANK: UserAddress = { ...BLANK_ADDRESS, address2: '   ' };

type Rule = [isWrong: boolean, message: string];

const first = (rules: Rule[]) => rules.find(([isWrong]) => isWrong)?.[1];

const placeRules = ({ city, province, zipcode }: UserAddress): Rule[] => [
  [!city, texts.newaddress_add_city],
  [!province, texts.newaddress_select_state],
  [!zipcode, texts.newaddress_add_pincode],
];

/** Not in use. The message for the first missing or invalid field of the short form in `earlier/OrderDetailsAddressListModal`. */
export const pickupSheetFault = (address: UserAddress) =>
  first([
    [!address.full_name, texts.newaddress__add_firstname],
    [!address.phone, texts.newaddress_add_phone],
    [address.phone?.length !== 10, 'Please enter a 10 digit valid phone number'],
    [!address.address1, texts.newaddress_add_address_line1],
    ...placeRules(address),
  ]);

/** Not in use. Like `pickupSheetFault`, for `earlier/NewAddressModal`. */
export const newAddressModalFault = (address: UserAddress) =>
  first([
    [!address.first_name, texts.newaddress__add_firstname],
    [!address.last_name, texts.newaddress_add_lastname],
    [address.phone?.length !== 10, texts.newaddress_add_phone],
    [!address.address1, texts.newaddress_add_address_line1],
    [!address.address2, texts.newaddress_add_address_line2],
    ...placeRules(address),
  ]);

/** The errors of the short form in the replating screen by field, as that screen shows them below the fields. */
export function replatingAddressErrors(address: UserAddress): AddressErrors {
  const { full_name = '', phone = '', address1 = '' } = address;
  const faults = {
    full_name: hasDigit(full_name) ? DIGITS : !full_name.trim() && 'Please enter full name',
    phone: !isIndianMobile(phone) && (/^[6-9]/.test(phone) ? 'Please add a valid 10 digit phone number' : 'Please enter your 10 digit phone number'),
    email: emailValidation(address.email) && 'Please enter a valid email',
    zipcode: address.zipcode?.length !== 6 && 'Please add a valid pincode',
    city: !address.city && 'Please add city',
    province: !address.province && 'Please select your state',
    address1: lineFault(address, address1) || (!address1.trim() && 'Please add address line 1'),
  };
  return Object.fromEntries(Object.entries(faults).flatMap(([field, fault]) => (fault ? [[field, fault]] : [])));
}
