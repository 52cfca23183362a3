import { isIndian, splitAfterFirstWord } from '@/features/addresses/addressHelpers';
import { DIGITS, emailValidation, hasDigit, isNotAscii, MOST_IN_LINES, NOT_ENGLISH, TOO_LONG } from '@/features/addresses/sharedRules';
import type { UserAddress } from '@/records';
import { isIndianMobile } from '@/utils/checks';

type Field = 'full_name' | 'first_name' | 'last_name' | 'phone' | 'email' | 'zipcode' | 'city' | 'province' | 'address1' | 'address2';
type Errors = Partial<Record<Field, string>>;

/** `notices` are toasts with the errors of a saved address, which is shown as a card without fields. */
export type CheckedAddress = { address: UserAddress; errors: Errors; notices: string[] };

/** Unlike `lineFault`, this is false while one line is empty, which is then reported as missing. */
const isTooLong = ({ address1, address2 }: UserAddress) => !!address1 && !!address2 && address1.length + address2.length > MOST_IN_LINES;

function checkSaved(address: UserAddress): CheckedAddress {
  const rules = [
    ['first_name', hasDigit, DIGITS],
    ['last_name', hasDigit, DIGITS],
    ['address1', isNotAscii, NOT_ENGLISH],
    ['address2', isNotAscii, NOT_ENGLISH],
  ] as const;
  const first = rules.find(([field, isWrong]) => isWrong(address[field] ?? ''));
  const isLong = isTooLong(address);
  return {
    address,
    errors: { ...(first && { [first[0]]: first[2] }), ...(isLong && { address1: TOO_LONG, address2: TOO_LONG }) },
    notices: [first?.[2], isLong && TOO_LONG].flatMap((fault) => (fault ? `${fault}. Please edit your address or create a new address` : [])),
  };
}

function checkTyped(address: UserAddress): CheckedAddress {
  const { phone, zipcode, address1, address2 } = address;
  const name = address.full_name?.trim() ?? '';
  const inIndia = isIndian(address);
  // If several rules apply to a field, the last message is shown. The line that the shopper sees first is `address2`.
  const rules: [Field, boolean, string][] = [
    ['full_name', !name, 'Please enter full name'],
    ['phone', inIndia && !isIndianMobile(phone ?? ''), 'Please enter your 10 digit phone number'],
    ['email', emailValidation(address.email), 'Please enter a valid email'],
    ['zipcode', !zipcode || (inIndia && zipcode.length !== 6), 'Please enter a valid pincode'],
    ['city', !address.city, 'City name cannot be empty'],
    ['province', !address.province, 'State/UT cannot be empty'],
    ['address1', !address1?.trim(), 'Please add Address line 2'],
    ['address2', !address2?.trim(), 'Please add Address line 1'],
    ['full_name', hasDigit(name), DIGITS],
    ['address1', isNotAscii(address1), NOT_ENGLISH],
    ['address2', isNotAscii(address2), NOT_ENGLISH],
    ['address1', isTooLong(address), `${TOO_LONG}.`],
    ['address2', isTooLong(address), `${TOO_LONG}.`],
  ];
  return {
    address: { ...address, ...splitAfterFirstWord(name) },
    errors: Object.fromEntries(rules.flatMap(([field, isWrong, message]) => (isWrong ? [[field, message]] : []))),
    notices: [],
  };
}

/** A saved address is checked only for what couriers don't accept. A typed one, and any of a guest, is checked completely, and its full name is split. */
export const validateAndParseAddress = (address: UserAddress = {}, isGuest = false): CheckedAddress =>
  address.id && !isGuest ? checkSaved(address) : checkTyped(address);

export const hasErrors = ({ errors }: CheckedAddress): boolean => Object.keys(errors).length > 0;
