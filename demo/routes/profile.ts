/*
 * Looks after the shopper's profile, contacts and addresses, and answers where RUVO delivers and
 * has stores. A contact is added in two steps: a one-time password is sent, and the contact is
 * linked only once that password has been checked for the same account. Adding and updating an
 * address share one function, which tells them apart by whether the id is already saved. The
 * lookups of places need no account.
 */
import { randomInt, randomUUID } from 'node:crypto';

import { ok, refuse, type Call, type Routes } from '../http';
import { accountOfContact, deleteAccount, forAccount, linkContact, profileOf, REFERRAL_AMOUNT } from '../shoppers/accounts';
import { emailIn, phoneIn } from '../shoppers/contacts';
import { checkPassword, sendPassword } from '../shoppers/passwords';
import { areaOf, locate, placeDetails, stores, storesAround, suggestions } from '../shoppers/places';
import { PROFILE_FIELDS, type Account, type Address } from '../shoppers/types';

const wait = 'Too many one-time passwords. Please try again after some time.';

/** Verifies a phone number or an e-mail address and adds it to the profile. */
const contactRoutes = (field: 'phone' | 'email', valid: (value: unknown) => string) => ({
  send: forAccount((account, { body, query }) => {
    // The phone's send also serves a GET route, which has its value in the query. From here on
    // only the result of the validation is used, not the raw input, so sending and verifying agree
    // on its form.
    const contact = valid(body[field] ?? query[field]);
    if (!contact) return refuse(field === 'phone' ? 'Enter a valid 10 digit mobile number' : 'Enter a valid email');
    // A contact that nobody has linked falls back to this account and passes, as does the
    // shopper's own. Only one of another account is refused.
    if ((accountOfContact(contact) ?? account) !== account) return refuse('This is already linked to another account');
    // The password is issued for this account's id, so verifying has to pass the same id.
    return sendPassword(contact, account.id) ? ok(null, `OTP sent to ${contact}`) : refuse(wait);
  }),
  verify: forAccount((account, { body }) => {
    const contact = valid(body[field]);
    if (!contact || !checkPassword(contact, body.otp, account.id)) return refuse('Incorrect or expired OTP. Please try again.');
    // Asked again because another account may have linked the contact since the password was sent.
    if ((accountOfContact(contact) ?? account) !== account) return refuse('This is already linked to another account');
    linkContact(field, contact, account);
    return ok(null, 'Verified successfully');
  }),
});
const phone = contactRoutes('phone', phoneIn);
const email = contactRoutes('email', emailIn);

/** Changes the fields that shoppers may change. An e-mail address from here isn't verified, so it can't be used to sign in. */
function updateProfile(account: Account, { body }: Call) {
  const changes = body.profile;
  // The second test is needed because typeof null is "object" as well.
  if (typeof changes !== 'object' || changes === null) return refuse('Nothing to change');
  // Goes through the permitted fields instead of those sent, so anything else in the request is
  // ignored.
  for (const field of PROFILE_FIELDS) {
    const value = changes[field];
    // An unsuitable value is skipped without failing the other fields. An e-mail address is taken
    // only if it is valid and the profile has none, so this route can't replace a verified one.
    if (typeof value !== 'string' || (field === 'email' && (account.profile.email || !emailIn(value)))) continue;
    account.profile[field] = field === 'email' ? emailIn(value) : value.slice(0, 200);
  }
  return ok(null, 'Profile updated');
}

/**
 * The fallbacks keep the last three keys in the answer, because JSON leaves out undefined values.
 */
const secondaryProfile = (account: Account) => ({
  ...profileOf(account),
  is_wallet_migrated: true,
  is_cart_migrated: true,
  loyalty_initialised: true,
  last_zenno_initiated: account.membershipPaymentAt ?? null,
  last_wallet_payment_initiated: account.walletPayment?.at ?? null,
  wallet_payment_ref_id: account.walletPayment?.id ?? '',
});

/**
 * The keys are fields of an address and the values are their names in messages. Their order
 * decides which message the shopper sees first.
 */
const REQUIRED = { phone: 'phone number', address1: 'house number', city: 'city', province: 'state', zipcode: 'pincode' };

/** Error messages for an address, by field. */
function faultsOf(address: Address): Record<string, string[]> {
  // An address without a country counts as Indian. For other countries the state is optional and
  // the pincode isn't looked up.
  const isIndian = (address.country ?? 'India') === 'India';
  const faults = Object.entries(REQUIRED)
    .filter(([field]) => (isIndian || field !== 'province') && !String(address[field] ?? '').trim())
    .map(([field, name]) => [field, [`Please enter the ${name}`]]);
  if (!address.first_name && !address.full_name) faults.push(['first_name', ['Please enter the name']]);
  // Only a pincode that was entered is looked up. A missing one already has its own message, which
  // this entry would otherwise replace, since the last entry for a field wins.
  if (isIndian && address.zipcode && !areaOf(address.zipcode)) faults.push(['zipcode', ['We don’t deliver to this pincode yet']]);
  return Object.fromEntries(faults);
}

function saveAddress(account: Account, { body }: Call) {
  const faults = faultsOf(body);
  // The first fault becomes the message, and all of them go along by field. If city and name are
  // both missing, the message asks for the city, as the name is checked later.
  const [first] = Object.values(faults).flat();
  if (first) return refuse(first, faults);
  // The route for new addresses clears the id beforehand, so nothing is found and the address is
  // added.
  const old = account.addresses.find(({ id }) => id === body.id);
  // The fields after the body override what the app sent, so it can't choose ids, the owner or the
  // default. The first address becomes the default, later ones don't, and an updated one keeps
  // what it had.
  const saved: Address = {
    ...body,
    id: old?.id ?? randomUUID(),
    shopify_id: old?.shopify_id ?? String(randomInt(8e12, 9e12)),
    customer_id: account.id,
    country: body.country || 'India',
    country_name: body.country || 'India',
    default: old?.default ?? !account.addresses.length,
  };
  // Replacing it in place keeps its position in the list.
  if (old) account.addresses.splice(account.addresses.indexOf(old), 1, saved);
  else account.addresses.push(saved);
  return ok(saved, old ? 'Address updated' : 'Address saved');
}

function deleteAddress(account: Account, { body }: Call) {
  const index = account.addresses.findIndex(({ shopify_id }) => shopify_id === String(body.address_shopify_id));
  if (index < 0) return refuse('This address is no longer saved');
  const [gone] = account.addresses.splice(index, 1);
  // The first remaining address takes over, so that deleting the default doesn't leave the others
  // without one.
  if (gone.default && account.addresses.length) account.addresses[0].default = true;
  return ok(null, 'Address deleted');
}

/** The app also sends the device's position with a chosen place. The place takes precedence. */
function storesNear({ body }: Call) {
  // A missing or unreadable coordinate becomes NaN or 0, and then there is no device position.
  const device = Number(body.lat) && Number(body.long) ? { lat: Number(body.lat), long: Number(body.long) } : undefined;
  // The first filled field counts, from the pincode down to the state. The device's position is
  // used only if that text can't be located.
  const point = locate(String(body.pincode || body.custom_input || body.city || body.state || '').trim()) ?? device;
  return point ? ok(storesAround(point)) : refuse('We have no store near there yet');
}

export const profileRoutes: Routes = {
  'GET apps/users/fetchProfile': forAccount((account) => ok(profileOf(account))),
  'GET apps/users/fetchSecondaryProfile': forAccount((account) => ok(secondaryProfile(account))),
  'POST apps/users/updateProfile': forAccount(updateProfile),
  'POST apps/users/updateSecondaryProfile': forAccount((account, { body }) => {
    // Once set, this stays set: a later request without the flag doesn't take it back.
    account.questionsAnswered ||= body.all_question_answered === true;
    return ok();
  }),
  'GET apps/users/createOtp': phone.send,
  'POST v2/users/sendOtp': phone.send,
  'POST v2/users/addPhone': phone.verify,
  'POST v2/users/sendEmailOtp': email.send,
  'POST v2/users/addEmail': email.verify,
  'POST v2/users/updateDp': forAccount((account, { body }) => {
    // A request without dp removes the picture, so only a given one must have a web address.
    if (body.dp && !/^https?:\/\//.test(String(body.dp.url))) return refuse('Please choose a picture');
    account.profile.picture = body.dp ? String(body.dp.url) : undefined;
    return ok(null, body.dp ? 'Profile picture updated' : 'Profile picture removed');
  }),
  'GET apps/users/deleteUser': forAccount((account) => {
    deleteAccount(account);
    return ok(null, 'Your account has been deleted');
  }),
  // The demo shop's push messages need no token, and it keeps no load times.
  'POST apps/users/updateFirebaseToken': forAccount(() => ok()),
  'POST v2/users/newPageAnalyticsItem': () => ok(),

  'GET apps/users/getMyAddresses': forAccount((account) => ok(account.addresses)),
  'POST v2/users/newAddress': forAccount((account, call) => saveAddress(account, { ...call, body: { ...call.body, id: undefined } })),
  'POST apps/users/updateAddresss': forAccount((account, call) =>
    account.addresses.some(({ id }) => id === call.body.id) ? saveAddress(account, call) : refuse('This address is no longer saved'),
  ),
  'POST v2/users/deleteAddress': forAccount(deleteAddress),
  'GET apps/users/pincodeValidation': ({ query }) => {
    const area = areaOf(query.pin);
    return area ? ok({ City: area.City, State: area.State }) : refuse('We don’t deliver to this pincode yet');
  },
  'GET v2/cartWish/addressSuggestions': ({ query }) => ok(suggestions(query.address ?? '')),
  'GET v2/cartWish/placeDetails': ({ query }) => ok(placeDetails(query.place_id)),
  'GET v2/maps/locations': () => ok(stores()),
  'POST v2/maps/storeLocator': storesNear,

  'GET apps/referral/fetchReferralCode': forAccount((account) => ok({ code: account.referralCode })),
  'GET apps/referral/referralAvailable': forAccount(() => ok(true)),
  'GET apps/homeScreen/getReferralAmount': () => ok(REFERRAL_AMOUNT),
};
