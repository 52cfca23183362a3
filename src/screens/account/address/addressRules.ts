/*
 * Decides what the address form starts with, which errors it shows and what record is sent.
 * `purposeOf` comes first: it reduces the route's data and the stored profile to a few plain flags
 * and a starting address. `accountAddressErrors` and `recordOf` take that purpose along with the
 * typed address, so both judge by the same flags. Nothing here keeps state or changes its
 * arguments.
 */
import type { Errors } from '@/components/forms';
import { INDIA, INDIA_CODE, isIndian, joined, splitAfterFirstWord } from '@/features/addresses/addressHelpers';
import { DIGITS, emailValidation, hasDigit, lineFault } from '@/features/addresses/sharedRules';
import type { NewAddressParams } from '@/navigation/routeParams';
import type { UserAddress, UserProfile } from '@/records';
import { isPincode } from '@/utils/checks';

const BLANK: UserAddress = {
  ...{ first_name: '', last_name: '', full_name: '', phone: '', address1: '', address2: '', city: '', province: '', zipcode: '', company: '' },
  country: INDIA,
  country_code: INDIA_CODE,
};

/**
 * Follows from what `purposeOf` returns, so a flag added there is known to the other functions at
 * once.
 */
export type Purpose = ReturnType<typeof purposeOf>;

/** What the form is opened for. `data` can come from the server, so any value in it may be wrong or missing. */
export function purposeOf(data: NewAddressParams | undefined, profile: UserProfile | null) {
  // An edit needs both the flag and an address. With `isEdit` but no address the form starts blank
  // and `isEdit` below becomes false, so the save adds instead of updating.
  const saved = data?.isEdit === true ? data.address : undefined;
  // Has three outcomes: without data it is false and the e-mail is asked for; with data that lacks
  // `isGuest` it stays undefined, and then only a profile without an e-mail makes the form ask.
  const isGuest = data ? data.isGuest : false;
  const start: UserAddress = saved ? { ...saved, country_code: saved.country_code || INDIA_CODE } : BLANK;
  return {
    start,
    /** What the e-mail field contains at first. */
    knownEmail: profile?.email || start.email || '',
    isEdit: !!saved,
    isCheckout: data?.isCheckOutAdd === true,
    isGuest: isGuest === true,
    asksEmail: isGuest === false || !profile?.email,
    savesEmail: isGuest === true || !profile?.email,
  };
}

const isBlank = (text?: string) => !text?.trim();

/**
 * A digit is reported before a missing name. The result is false when the name is fine.
 */
const nameError = (name: string | undefined, missing: string) => (hasDigit(name) ? DIGITS : isBlank(name) && missing);

/**
 * For India the first digit is tested before the length: `98765` passes the first test and gets
 * the message about length, while an empty phone already fails the first. Abroad any phone that
 * isn't empty will do.
 */
function phoneError(address: UserAddress) {
  const phone = address.phone ?? '';
  if (!isIndian(address)) return !phone && 'Please add your phone to continue.';
  if (!/^[6-9]/.test(phone)) return 'Invalid Mobile Number. Please enter a valid mobile number.';
  return phone.length !== 10 && 'Please enter a valid mobile number';
}

const lineError = (address: UserAddress, line: string | undefined, missing: string) => lineFault(address, line) || (isBlank(line) && missing);

/**
 * When the field is hidden its format isn't checked, but a guest still can't go on without an
 * e-mail.
 */
function emailError(email: string, { asksEmail, isGuest }: Purpose) {
  if (asksEmail) return emailValidation(email) && 'Please enter a valid email';
  return isGuest && !email && 'Please add email before continue';
}

/** The errors are in the order of the fields, as the form scrolls to the first one. */
export function accountAddressErrors(address: UserAddress, purpose: Purpose): Errors<UserAddress> {
  const email = emailError(address.email ?? '', purpose);
  const phone = phoneError(address);
  const place = {
    address2: lineError(address, address.address2, 'Please add Address line 1 to continue'),
    address1: lineError(address, address.address1, 'Please add Address line 2 to continue'),
    zipcode: (isIndian(address) ? !isPincode(address.zipcode ?? '') : !address.zipcode) && 'Please add Pincode before continue.',
    city: isBlank(address.city) && 'Please add city to continue.',
    province: isIndian(address) && !address.province && 'Please select your state before continue.',
  };
  // Checkout shows one name field, so the error must be under `full_name`; one under `first_name`
  // would have no field to appear at.
  if (purpose.isCheckout) return { full_name: nameError(address.full_name, 'Please add full name to continue.'), ...place, phone, email };
  return {
    email,
    first_name: nameError(address.first_name, 'Please add first name to continue.'),
    last_name: nameError(address.last_name, 'Please add Last name to continue.'),
    phone,
    ...place,
  };
}

/** The opposite of `splitAfterFirstWord`: a name of one word is both the first and the last name. */
const fullNameOf = ({ first_name, last_name }: UserAddress) => joined([...new Set([first_name?.trim(), last_name?.trim()])], ' ');

/** The address record to send. */
export function recordOf({ email, ...typed }: UserAddress, { start, savesEmail, isCheckout }: Purpose): UserAddress {
  // Later spreads win. `start` comes first so that values without a field, such as the `id` of a
  // saved address, are kept. A stored full name is rebuilt only if the first or last name changed:
  // `Asha Rao` with the last name `Shah` becomes `Asha Shah`, while a new street leaves it alone.
  return {
    ...start,
    ...typed,
    ...(isCheckout && splitAfterFirstWord(typed.full_name ?? '')),
    ...(start.full_name && fullNameOf(typed) !== fullNameOf(start) && { full_name: fullNameOf(typed) }),
    ...(savesEmail && { email: email?.toLowerCase() }),
  };
}
