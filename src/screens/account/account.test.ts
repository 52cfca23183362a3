/*
 * Tests the account screens' logic without drawing them. The first tests give plain values to the
 * helpers for progress, picture address, menus and form. The later ones run against a test shop,
 * with a signed-in shopper in the real store, and check what is left in the store, the token and
 * the payment journal. They mostly concern refusals by the server and answers that arrive after a
 * photo was removed or the shopper signed out.
 */
import { fetchToken, updateToken } from '@/api/identity';
import { answer } from '@/api/testAnswer';
import { UserApi } from '@/api/user';
import { BUILT_IN_STATICS } from '@/config/builtInStatics';
import { constants } from '@/config/constants';
import type { HomeStatics } from '@/config/homeStatics';
import { entriesOf, payerNow, writeEntry } from '@/features/payments/journal';
import { addressIn, getProfileProgress } from '@/features/profile/profileCard';
import { go } from '@/navigation/go';
import { restoreProfile } from '@/shopper/account';
import { logout } from '@/shopper/logout';
import { setProfile } from '@/shopper/profile';
import { openTestShop } from '@/shopper/testShop';
import { store } from '@/store';
import { setUserProfileAction } from '@/store/actions';
import { changesOf, checkNames, uneditedChanges, valuesOf } from './edit/profileForm';
import { saveProfile } from './edit/saveProfile';
import { deleteProfilePic, uploadImageToAws } from './edit/useProfilePhoto';
import { handleDeleteAccount } from './leaving';
import { mainEntries, otherEntries, walletTag } from './settings/menuItems';
import { fetchLocalProfile, renewSecondaryProfile } from './useAccount';

const WHOLE = {
  first_name: 'Asha',
  last_name: 'Rao',
  email: 'asha@example.com',
  phone: '9000000000',
  gender: 'female',
  dob: '02-03-1994',
  anniversary_date: '04-05-2020',
  second_occasion: 'Birthday',
  second_occasion_date: '06-07-2027',
  surprise_list: 'Mother',
};

// A complete profile has no progress to show, hence undefined, and a missing last name doesn't
// make it incomplete. The lowest result here is 60, even with nothing filled in.
test.each([
  ['an empty profile', {}, 60],
  ['all but phone and gender', { ...WHOLE, phone: '', gender: '' }, 60],
  ['all but the phone', { ...WHOLE, phone: '' }, 80],
  ['all but whom to surprise', { ...WHOLE, surprise_list: '' }, 80],
  ['all, with one name', { ...WHOLE, last_name: '' }, undefined],
])('the progress of %s', (_, profile, percentage) => expect(getProfileProgress(profile)?.percentage).toBe(percentage));

// The picture comes either as JSON text with a `url` or as the bare address. JSON without a `url`,
// "null" and a missing value all give an empty text.
test.each([
  ['{"url":"https://x/a.png"}', 'https://x/a.png'],
  ['https://x/a.png', 'https://x/a.png'],
  ['{"key":"a"}', ''],
  ['null', ''],
  [undefined, ''],
])('the picture in %s', (dp, address) => expect(addressIn(dp)).toBe(address));

// The two balances are added as numbers even if one is text: 100 and "150.5" give 250.5. A sum
// that rounds to 0.0, as 0.04 does, shows the cashback offer instead, and so does a balance that
// isn't a number.
test.each([
  [100, '150.5', '₹250.5'],
  [undefined, 1250, '₹1250.0'],
  [0.04, 0, 'Get upto 5% cashback'],
  ['much', null, 'Get upto 5% cashback'],
])('the wallet’s tag for %s and %s', (cash, coins, tag) =>
  expect(walletTag({ primary_wallet_balance: cash, promotional_wallet_balance: coins })).toBe(tag),
);

test('entries come and go with the server’s content, the permission and the platform', () => {
  const statics: HomeStatics = BUILT_IN_STATICS;
  const usual = { profile: null, statics, showsGiftCards: true, mayNotify: true };
  // Cuts off the first three and last three entries, so that only those that depend on the
  // conditions are compared. A new fixed entry at either end shifts this window.
  const middle = (change: object) =>
    mainEntries({ ...usual, ...change })
      .slice(3, -3)
      .map(({ title }) => title);
  expect(middle({})).toEqual(['Gift Cards']);
  expect(middle({ statics: {} })).toEqual(['Gift Cards']);
  // The update is offered only when the server names a version above the app's own.
  expect(middle({ statics: { latest_app_version: constants.versionNumber + 1 }, showsGiftCards: false, mayNotify: false })).toEqual([
    'App Update',
    'Enable Notifications',
  ]);
  expect(otherEntries(statics, 'ios').at(-1)?.title).toBe('Delete Account');
  expect(otherEntries(statics, 'android').at(-1)?.title).toBe('Logout');
});

describe('the form', () => {
  test.each([
    ['  ', '', 'First name is needed to proceed', 'Last name is needed to proceed'],
    ['Anne-Marie', 'D Souza', 'First Name should contain only alphabets.', false],
  ])('checks "%s" "%s"', (first_name, last_name, first, last) =>
    expect(checkNames(valuesOf({ first_name, last_name }))).toEqual({ first_name: first, last_name: last }),
  );

  // Both names and `second_occasion` are sent even when empty; other empty fields are left out.
  // The gender "Others" of the form goes out as "other".
  test.each([
    [{}, { second_occasion: '' }],
    [
      { second_occasion: 'Graduation', gender: 'Others' },
      { second_occasion: 'Graduation', gender: 'other' },
    ],
    [
      { second_occasion: 'Birthday', dob: '02-03-1994' },
      { second_occasion: 'Birthday', dob: '02-03-1994' },
    ],
  ])('sends %j as it came, without what is empty', (profile, sent) =>
    expect(changesOf(valuesOf(profile))).toEqual({ first_name: '', last_name: '', ...sent }),
  );

  // `before` is the form when the request began, `now` the form when the answer arrives. The first
  // name differs between them, so "Asha" is dropped, while the untouched last name is taken.
  // "Birthday" is dropped too, because editing `second_occasion_text` counts as editing the
  // occasion.
  test('takes from a late answer only the fields that the shopper has not edited', () => {
    const before = valuesOf({ first_name: 'A' });
    const now = { ...before, first_name: 'Meera', second_occasion_text: 'Diwali' };
    expect(uneditedChanges(now, before, valuesOf({ first_name: 'Asha', last_name: 'Rao', second_occasion: 'Birthday' }))).toEqual({
      last_name: 'Rao',
    });
  });
});

describe('with the shop', () => {
  const PHOTO = { uri: 'file:///a.jpg', base64: 'AAAA' };
  const DP = '{"url":"https://x/old.png"}';
  const profile = () => store.getState().settings.userProfile;
  let shop: ReturnType<typeof openTestShop>;

  // Each test starts with a fresh shop, a token and a profile with a picture. An entry in
  // `instead` replaces the shop's answer for that path.
  beforeEach(async () => {
    shop = openTestShop();
    shop.instead['upload/uploadImage'] = () => ({ data: { url: 'https://x/new.png' } });
    jest.spyOn(go, 'to').mockImplementation(() => undefined);
    await updateToken('hers');
    store.dispatch(setUserProfileAction({ ...WHOLE, dp: DP }));
  });
  afterEach(() => jest.restoreAllMocks());

  test('an account that the shop did not delete stays signed in; a deleted one leaves no payments on the device', async () => {
    // Kept from before the deletion, so that the same payer's entries can be looked up once nobody
    // is signed in.
    const payer = payerNow();
    await writeEntry(payer, { id: 'p1', key: 'gift card 500', thing: { firstName: 'Meera' }, since: Date.now() });
    shop.instead['apps/users/deleteUser'] = () => ({ success: false });
    await expect(handleDeleteAccount()).rejects.toThrow();
    // The refused deletion must leave both the token and the journal entry in place.
    expect([await fetchToken(), await entriesOf(payer)]).toEqual(['hers', [expect.anything()]]);

    delete shop.instead['apps/users/deleteUser'];
    await handleDeleteAccount();
    expect([await fetchToken(), profile(), await entriesOf(payer)]).toEqual(['', null, []]);
  });

  test('a photo that the shop refuses to take or to remove changes nothing', async () => {
    shop.instead['v2/users/updateDp'] = () => ({ success: false });
    await expect(uploadImageToAws(PHOTO)).rejects.toThrow();
    await expect(deleteProfilePic()).rejects.toThrow();
    // Both calls got as far as the shop, so they failed because of its refusal and not earlier.
    expect(shop.countRequests('updateDp')).toBe(2);
    expect(profile()?.dp).toBe(DP);
  });

  test('a removed photo returns neither from the stored profile nor with an answer that was on its way', async () => {
    setProfile({ ...WHOLE, dp: DP });
    const late = ['fetchProfile', 'fetchSecondaryProfile'] as const;
    // Each request gets a promise that stays open until the test calls the returned function. This
    // fixes the order: the answers, still with the old picture, come after the removal.
    const answers = late.map((name) => {
      let reply = () => {};
      jest.spyOn(UserApi, name).mockReturnValueOnce(new Promise((resolve) => (reply = () => resolve(answer({ dp: DP, last_name: 'Iyer' })))));
      return () => reply();
    });
    // Not awaited yet, as these requests can't finish before the answers are released below.
    const requests = Promise.all([fetchLocalProfile(), renewSecondaryProfile()]);
    await deleteProfilePic();
    await restoreProfile();
    expect(profile()?.dp).toBe('');

    answers.forEach((answer) => answer());
    await requests;
    // Only the outdated picture of the late answers is ignored; their new last name is still taken
    // over.
    expect(profile()).toMatchObject({ dp: '', last_name: 'Iyer' });
  });

  // The last column is how many `updateDp` requests are expected. A sign-out during the upload
  // stops the photo from being registered, hence 0. In the last row the sign-out happens while
  // `updateDp` itself is being answered, so that one request is counted.
  test.each([
    ['apps/users/fetchProfile', fetchLocalProfile, 0],
    ['apps/users/fetchSecondaryProfile', renewSecondaryProfile, 0],
    ['apps/users/updateProfile', () => saveProfile(valuesOf(WHOLE)), 0],
    ['upload/uploadImage', () => uploadImageToAws(PHOTO), 0],
    ['v2/users/updateDp', () => uploadImageToAws(PHOTO), 1],
  ])('the answer of %s brings nothing back after a sign-out', async (path, act, registrations) => {
    // Signs out while the request is under way, so the answer reaches an app without a shopper.
    // One answer serves all rows: the profile requests use its fields, the upload its `url`.
    shop.instead[path] = () => {
      logout();
      return { data: { ...WHOLE, url: 'https://x/new.png' } };
    };
    await act();
    expect([profile(), store.getState().userReducer.profilePic, shop.countRequests('updateDp')]).toEqual([null, '', registrations]);
  });
});
