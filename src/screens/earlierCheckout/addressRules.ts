/*
 * Makes and checks the addresses of the checkout, without keeping any state. A blank address
 * starts a form, and a filled one is shaped into the record to save. The two checks differ in
 * their result: shipping gives a message for each wrong field, to be shown at the fields, while
 * billing gives only the first message.
 */
import type { AddressErrors } from '@/features/addresses/addressDraft';
import { INDIA, INDIA_CODE, isIndian } from '@/features/addresses/addressHelpers';
import { emailValidation } from '@/features/addresses/sharedRules';
import type { UserAddress, UserProfile } from '@/records';
import { isIndianMobile, isPhoneNumber } from '@/utils/checks';

/** Sent as the second address line, which the shipping form doesn't have and the backend requires. */
const NO_LINE = '   ';

/**
 * Has no id, and that is how the shipping block recognises an address that is typed and not
 * chosen.
 */
export const blankAddress = (profile?: UserProfile | null): UserAddress => ({
  phone: profile?.phone ?? '',
  email: profile?.email ?? '',
  country: INDIA,
  country_code: INDIA_CODE,
});

/** The address record to save. */
export function recordOf({ phone, email, address1, address2, city, province = '', zipcode = '', country, country_code }: UserAddress): UserAddress {
  // `||` replaces an empty second line as well as a missing one. The defaults of province and
  // zipcode apply only if they are undefined.
  const place = { address1, address2: address2 || NO_LINE, city, province, zipcode, company: '' };
  return { phone, email, ...place, country: country || INDIA, country_code: country_code || INDIA_CODE };
}

/** The errors of the shipping form. If several apply to one field, the last one counts. */
export function shippingErrors(address: UserAddress): AddressErrors {
  const { full_name, phone = '', email, zipcode, city, province, address1 } = address;
  // Abroad, the first digit of the phone number, the pincode and the state aren't checked.
  const inIndia = isIndian(address);
  const rules: [keyof UserAddress, boolean, string][] = [
    ['full_name', !full_name?.trim(), 'Please enter full name'],
    ['phone', !isPhoneNumber(phone ?? ''), 'Please add a valid 10 digit phone number'],
    ['phone', inIndia && !/^[6-9]/.test(phone ?? ''), 'Please enter your 10 digit phone number'],
    ['email', emailValidation(email), 'Please enter a valid email'],
    ['zipcode', inIndia && zipcode?.length !== 6, 'Please add a valid pincode'],
    ['city', !city, 'Please add city'],
    ['province', inIndia && !province, 'Please select your state'],
    ['address1', !address1?.trim(), 'Please add address line 1'],
  ];
  // Rules that are kept give no entry, so an address without errors gives an empty object. For
  // equal keys `fromEntries` keeps the later entry, so the order of the two phone rules decides
  // which message is seen.
  return Object.fromEntries(rules.flatMap(([field, isWrong, message]) => (isWrong ? [[field, message]] : [])));
}

/**
 * Makes two addresses comparable as one string. Spaces around a part don't count, so " Pune "
 * equals "Pune", but upper and lower case do. The line break keeps the parts apart: "1" and "2
 * Road" differ from "12" and " Road". Name, phone and state have no influence.
 */
const placeOf = ({ address1, address2, city, zipcode }: UserAddress) =>
  [address1, address2, city, zipcode].map((part) => part?.trim() ?? '').join('\n');

/** The first error in the billing form. `typedShipping` is the shipping address, if it was typed and not chosen. */
export function billingFault(billing: UserAddress, typedShipping?: UserAddress): string | undefined {
  const phone = billing.phone ?? '';
  // Sorted by priority, as only the first match is reported: if both name and city are missing,
  // the shopper is asked for the name first. The comparison with shipping is skipped when
  // `typedShipping` is absent.
  const rules: [boolean, string][] = [
    [!!typedShipping && placeOf(billing) === placeOf(typedShipping), 'Billing address should not be same as shipping address.'],
    [!billing.full_name?.trim(), 'Enter Full Name in order to continue.'],
    [!isPhoneNumber(phone), 'Please add valid billing number to continue.'],
    [!isIndianMobile(phone), 'Please add a valid mobile number'],
    [emailValidation(billing.email), 'Please add billing email before continue'],
    [!billing.zipcode, 'Please add billing Pincode before continue.'],
    [!billing.city, 'Please add billing city to continue.'],
    [isIndian(billing) && !billing.province, 'Please select billing state before continue.'],
    [!billing.address1?.trim(), 'Please add Billing Address line 1 to continue'],
    [billing.address2 === '', 'Please add Billing Address line 2 to continue'],
  ];
  return rules.find(([isWrong]) => isWrong)?.[1];
}
