import { waitFor } from '@testing-library/react-native';
import { isSignedIn, updateToken } from '@/api/identity';
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { tracking } from '@/platform/tracking';
import { push, pushStandIn } from '@/platform/vendors/push';
import { vendorCalls } from '@/platform/vendors/record';
import type { CartItem } from '@/records';
import { cartContents, cartList } from '@/shopper/cart';
import { logout } from '@/shopper/logout';
import { setProfile } from '@/shopper/profile';
import { openTestShop } from '@/shopper/testShop';
import { store } from '@/store';
import { areNotificationsBlocked, openTrackingPopUp } from './permissions';
import { handleFocus, setupMoengageUser } from './shopper';
import { checkReward } from './streak';

jest.mock('@/platform/tracking', () => ({ tracking: { status: jest.fn(), request: jest.fn() } }));

const SECONDARY = 'apps/users/fetchSecondaryProfile';
const callsOf = (call: string) => vendorCalls.filter((one) => one.call === call).map(({ values }) => values);
const profileNow = () => store.getState().settings.userProfile;

// Empties the shared array in place, since its importers all hold the same one. `void` hides the
// removed calls from Jest, which accepts only undefined or a promise from a hook.
beforeEach(() => void vendorCalls.splice(0));
afterEach(() => jest.restoreAllMocks());

// Days are stored by UTC. On the fourth day, 19/05/24 is appended and only the last three stay, so
// the gap after 10/05/24 no longer counts. One o'clock in India on 18 May is 19:30 UTC on the
// 17th, which is already stored, so there are still only two days.
test.each([
  ['a third day in a row', '["16/05/24","17/05/24"]', '2024-05-18T09:00Z', true],
  ['a day missed', '["16/05/24","17/05/24"]', '2024-05-19T09:00Z', false],
  ['the third day again', '["16/05/24","17/05/24","18/05/24"]', '2024-05-18T20:00Z', true],
  ['a fourth day', '["10/05/24","17/05/24","18/05/24"]', '2024-05-19T09:00Z', true],
  ['over the new year', '["31/12/24","01/01/25"]', '2025-01-02T09:00Z', true],
  ['one o’clock in India, still the second day', '["16/05/24","17/05/24"]', '2024-05-18T01:00+05:30', false],
])('the streak: %s', async (_, stored, now, isEarned) => {
  await keyValue.set(KEYS.appOpenDates, stored);
  expect(await checkReward(new Date(now))).toBe(isEarned);
});

test('unreadable days are overwritten', async () => {
  // Text that can't be parsed counts as no days instead of ending the check, so today's date is
  // stored alone.
  await keyValue.set(KEYS.appOpenDates, '{broken');
  await checkReward(new Date('2024-05-18T09:00Z'));
  expect(await keyValue.get(KEYS.appOpenDates)).toBe('["18/05/24"]');
});

describe('a signed-in shopper', () => {
  let shop: ReturnType<typeof openTestShop>;
  beforeEach(async () => {
    shop = openTestShop();
    logout();
    await updateToken('hers');
    setProfile({ id: 'asha', last_name: 'Rao', is_tuli_member: true, promotional_wallet_balance: 10 });
    // Drops whatever the sign-out and sign-in above have recorded, so that a test sees only its
    // own calls.
    vendorCalls.splice(0);
  });

  test('is identified to the campaign service, and a return to the screen restores no old balance', async () => {
    shop.instead['v2/features/loyalty/userProperty'] = () => ({ data: { gold_order_count: 2, pos_order_count: null, profile_completed: false } });
    // The stored balance is 10 and this answer says 90. `handleFocus` reads the stored profile
    // afterwards, so 90 lasts only if the refresh has stored it too. `is_cart_migrated` is left
    // out, as only an explicit false starts a migration.
    shop.instead[SECONDARY] = () => ({ data: { gender: 'female', anniversary_date: '05-03-2020', promotional_wallet_balance: 90 } });
    await setupMoengageUser();
    await handleFocus();
    expect(store.getState().settings).toMatchObject({ isZennoMember: true, userProfile: { id: 'asha', promotional_wallet_balance: 90 } });
    // `setupMoengageUser` doesn't await the user properties, so they may arrive after it has
    // resolved.
    await waitFor(() => expect(callsOf('setAttribute')).toContainEqual(['gold_orders_count', 2]));
    const attributes = Object.fromEntries(callsOf('setAttribute'));
    expect(attributes).toMatchObject({
      gold_orders_count: 2,
      pos_order_count: null,
      profile_completed: 'No',
      user_gender: 'female',
      promo_balance: 90,
    });
    expect(attributes).toMatchObject({ anniversary_date: '2020-03-05T12:00:00Z', logged_in: 'true' });
    expect(attributes).not.toHaveProperty('order_count');
    // The profile has a last name only, so the full name starts with the joining space.
    expect([...callsOf('setUserName'), ...callsOf('setFirstName')]).toEqual([[{ name: ' Rao' }], [{ first_name: '' }]]);
    expect(shop.countRequests('migrate') + shop.countRequests('resetWallet')).toBe(0);
  });

  test('is not assumed from a profile that an interrupted sign-out has left on the device', async () => {
    await updateToken('');
    await setupMoengageUser();
    expect([shop.countRequests(SECONDARY), profileNow()?.id]).toEqual([0, undefined]);
  });

  test('gets her migrated cart, with the changes that the device had not sent yet', async () => {
    const line = (id: number) => ({ id, quantity: 1, variant: { id: id * 10 } }) as CartItem;
    await cartList.change(() => ({ items: [{ ...line(1), row_id: 'old' }, line(2)], removed: [] }));
    shop.cart = [{ id: 'new', item: line(1) }];
    shop.instead[SECONDARY] = () => ({ data: { is_cart_migrated: false } });
    await setupMoengageUser();
    await waitFor(() => expect(shop.cart).toHaveLength(2));
    expect((await cartContents()).map(({ id }) => id)).toEqual([1, 2]);
    expect(shop.countRequests('cartWish/migrate')).toBe(1);
  });

  test('is signed out when the answer refuses her login, and stays out', async () => {
    // The HTTP status is 200, and the refusal stands only in the body. Each call gets its own
    // `Response`, as a body can be read only once.
    jest.mocked(fetch).mockImplementation(async () => new Response(JSON.stringify({ success: false, status: 403, message: 'Sign in again' })));
    await setupMoengageUser();
    expect([isSignedIn(), profileNow()?.id]).toEqual([false, undefined]);
  });

  test('keeps her stored profile when the shop fails', async () => {
    shop.instead[SECONDARY] = () => ({ status: 500 });
    await setupMoengageUser();
    expect([isSignedIn(), profileNow()?.id]).toEqual([true, 'asha']);
  });
});

test.each([
  ['granted', 'granted', false, 0],
  ['blocked', 'blocked', true, 0],
  ['denied', 'denied', false, 1],
  ['denied', 'blocked', true, 1],
] as const)('notifications that are %s, and then %s', async (before, after, isBlocked, questions) => {
  pushStandIn.simulatePermission(before);
  // Resolves to false even if the permission changes, so the expected result has to come from
  // reading the permission a second time.
  const requestPermission = jest.spyOn(push, 'requestPermission').mockImplementation(async () => {
    pushStandIn.simulatePermission(after);
    return false;
  });
  expect(await areNotificationsBlocked()).toBe(isBlocked);
  expect(requestPermission).toHaveBeenCalledTimes(questions);
});

// The last column lists the arguments of each expected switch. In the first row the status already
// decides, so the answer 'denied' is never requested.
test.each([
  ['authorized', 'denied', []],
  ['undetermined', 'authorized', [[true]]],
  ['undetermined', 'denied', [[false]]],
  ['undetermined', 'undetermined', []],
] as const)('tracking that is %s, with the answer %s', async (status, answer, switched) => {
  jest.mocked(tracking.status).mockResolvedValue(status);
  jest.mocked(tracking.request).mockResolvedValue(answer);
  await openTrackingPopUp();
  expect(callsOf('setAdvertiserTracking')).toEqual(switched);
  // Facebook's start comes last in every case, also when no question was asked.
  expect(vendorCalls.at(-1)).toMatchObject({ service: 'facebookEvents', call: 'init' });
});
