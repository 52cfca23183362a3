/*
 * Checks the rules and the saving of the address form without rendering a screen. The first groups
 * call plain functions: `purposeOf` turns route data and a profile into a purpose, which
 * `accountAddressErrors` and `recordOf` then read. The later groups open a test shop, put their
 * own answers for single request paths into `instead`, and run `saveAddress` against it. Where a
 * test sets the login token, it does so before the save, because a guest's save reads the token
 * first.
 */
import { fetchToken, updateToken } from '@/api/identity';
import type { UserAddress } from '@/records';
import { openTestShop } from '@/shopper/testShop';
import { accountAddressErrors, purposeOf, recordOf } from './addressRules';
import { saveAddress } from './saveAddress';

/**
 * Has no errors as it stands, so each row below fails only by what it changes. It needs no e-mail,
 * because `purposeOf({}, PROFILE)` neither asks for one nor makes the shopper a guest.
 */
const GOOD = {
  first_name: 'Asha',
  last_name: 'Rao',
  phone: '9876543210',
  address1: '12',
  address2: 'MG Road',
  zipcode: '560001',
  city: 'Bengaluru',
  province: 'Karnataka',
  country: 'India',
};
const PROFILE = { email: 'asha@example.com' };
const TOO_LONG = 'The combined length of Address 1 and Address 2 must not exceed 255 characters.';

// 200 + 55 characters are exactly 255 and pass; one more puts the same message on both lines. The
// last row shows how little is checked abroad: a pincode of five digits, a phone of three and an
// empty state all pass.
test.each<[string, UserAddress, object]>([
  ['no phone', { phone: '' }, { phone: 'Invalid Mobile Number. Please enter a valid mobile number.' }],
  ['a short phone', { phone: '98765' }, { phone: 'Please enter a valid mobile number' }],
  ['no street', { address2: ' ' }, { address2: 'Please add Address line 1 to continue' }],
  ['another script', { address1: 'घर' }, { address1: 'Please use English characters only in address' }],
  ['255 characters', { address1: 'a'.repeat(200), address2: 'a'.repeat(55) }, {}],
  ['256 characters', { address1: 'a'.repeat(200), address2: 'a'.repeat(56) }, { address1: TOO_LONG, address2: TOO_LONG }],
  ['a digit in a saved name', { last_name: 'R2' }, { last_name: 'Name cannot contain numbers' }],
  ['five digits in India', { zipcode: '56000' }, { zipcode: 'Please add Pincode before continue.' }],
  ['five digits and no state abroad', { zipcode: '10115', province: '', phone: '301', country: 'Canada' }, {}],
])('an address with %s', (_, change, errors) => {
  // A field that passes has `false` in the result, so only the entries with a text are compared.
  const found = Object.entries(accountAddressErrors({ ...GOOD, ...change }, purposeOf({}, PROFILE))).filter(([, text]) => text);
  expect(Object.fromEntries(found)).toEqual(errors);
});

test.each([
  ['Asha', 'Asha', 'Asha'],
  [' Asha  Devi Rao ', 'Asha', 'Devi Rao'],
])('the full name "%s" is split', (full_name, first_name, last_name) => {
  // The checkout form has one name field, so `recordOf` splits it after the first word. A single
  // word becomes both names.
  expect(recordOf({ full_name }, purposeOf({ isCheckOutAdd: true }, PROFILE))).toMatchObject({ first_name, last_name });
});

test.each([
  ['another name', 'Priya Shah', { first_name: 'Priya', last_name: 'Shah' }],
  ['another name of one word', 'Aisha', { first_name: 'Aisha ', last_name: 'Aisha' }],
  ['another street', 'Asha', { address2: 'Hill Road' }],
])('with %s the full name of a saved "Asha" is "%s"', (_what, full_name, change) => {
  // Equal first and last names count once, which makes the full name `Asha` and not `Asha Asha`.
  // `Aisha ` with its space shows that names are trimmed for this comparison, though the typed
  // value itself is sent as it is.
  const address = { ...GOOD, id: 1, last_name: 'Asha', full_name: 'Asha' };
  expect(recordOf({ ...address, ...change }, purposeOf({ isEdit: true, address }, PROFILE))).toMatchObject({ ...change, full_name });
});

test('the typed e-mail is saved only where the profile has none', () => {
  expect(recordOf({ email: 'A@B.in' }, purposeOf(undefined, null)).email).toBe('a@b.in');
  // The key must be absent altogether, not just undefined.
  expect(recordOf({ email: 'A@B.in' }, purposeOf(undefined, PROFILE))).not.toHaveProperty('email');
});

test.each([
  ['', 'guest'],
  ['own', 'own'],
])('saving as a guest with the token "%s" leaves the token "%s"', async (before, after) => {
  // The guest login has an answer in both rows, so `own` survives only because `signupGuest`
  // returns as soon as it finds a token.
  openTestShop().instead['apps/users/fbLogin'] = () => ({ data: { token: 'guest' } });
  await updateToken(before);
  await saveAddress({ ...GOOD, email: 'a@b.in' }, { isGuest: true, isEdit: false });
  expect(await fetchToken()).toBe(after);
});

test.each([
  ['has saved it', true, 1],
  ['never got it', false, 2],
])('a new address whose answer was lost is in the shop once after the next press, if the shop %s', async (_, isSaved, requests) => {
  // `other` differs from the typed address by its `13`, and `own` has the phone with `+91`. After
  // the 504, the second save must find id 2 in the list and send nothing more, or else send the
  // address again and get id 2 as the answer.
  const shop = openTestShop();
  const other = { ...GOOD, id: 1, address1: '13' };
  const own = { ...GOOD, id: 2, phone: '+919876543210' };
  let isLost = true;
  shop.instead['v2/users/newAddress'] = () => (isLost ? { status: 504 } : { data: own });
  shop.instead['apps/users/getMyAddresses'] = () => ({ data: isSaved ? [other, own] : [other] });
  await updateToken('own');
  const save = () => saveAddress(GOOD, { isGuest: false, isEdit: false });
  await expect(save()).rejects.toThrow('Something went wrong');
  isLost = false;
  expect((await save()).saved.id).toBe(2);
  expect(shop.countRequests('newAddress')).toBe(requests);
});

// A message about a field wins over the general one. The list under `zipcode` is flattened to its
// first text; with no fields, or with `null`, `message` is what remains.
test.each([
  [{ zipcode: ['Not there'] }, 'Not there'],
  [{}, 'No'],
  [null, 'No'],
])('a refusal with the data %j says "%s"', async (data, reason) => {
  openTestShop().instead['apps/users/updateAddresss'] = () => ({ success: false, message: 'No', data });
  await expect(saveAddress(GOOD, { isGuest: false, isEdit: true })).rejects.toThrow(reason);
});
