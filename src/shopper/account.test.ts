/*
 * Tests that late or stale answers don't overwrite newer balances in the store. Each test holds a
 * request open, lets something else happen, such as a newer answer or another login, and only then
 * answers it. The store is shared by the tests, so a balance can carry over from one to the next.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { updateToken } from '@/api/identity';
import { UserApi } from '@/api/user';
import { store } from '@/store';
import { refreshMembership, refreshSecondaryProfile, restoreProfile } from './account';

type Answer = Awaited<ReturnType<typeof UserApi.fetchSecondaryProfile>>;

/** Requests the profile. The returned function answers that request with a balance. */
function request() {
  // The promise's callback runs at once, so the real resolver has replaced this placeholder before
  // the request is made.
  let answer: (answer: Answer) => void = () => undefined;
  jest.spyOn(UserApi, 'fetchSecondaryProfile').mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const result = refreshSecondaryProfile();
  return (primary_wallet_balance: number) => {
    answer({ status: 200, headers: {}, data: { success: true, data: { primary_wallet_balance } } } as Answer);
    return result;
  };
}

const balance = () => store.getState().settings.userProfile?.primary_wallet_balance;

beforeEach(() => updateToken('asha'));

test('the balance from before a credit does not replace the one after it', async () => {
  // Both requests are open before either is answered. The later one brings 700 first, so the
  // earlier one resolves with that newest profile instead of its own 200.
  const [before, after] = [request(), request()];
  await after(700);
  expect(await before(200)).toMatchObject({ primary_wallet_balance: 700 });
  expect(balance()).toBe(700);
});

test('a profile that was requested before a recharge does not bring back its old balance', async () => {
  let answer!: (answer: Awaited<ReturnType<typeof UserApi.fetchProfile>>) => void;
  jest.spyOn(UserApi, 'fetchProfile').mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const profile = refreshMembership();
  // Arrives while the full profile is still loading, so that one must give up its 200 but keep the
  // name.
  await request()(700);
  answer({ status: 200, headers: {}, data: { success: true, data: { first_name: 'Asha', primary_wallet_balance: 200 } } });
  await profile;
  expect(store.getState().settings.userProfile).toMatchObject({ first_name: 'Asha', primary_wallet_balance: 700 });
});

test('an answer for the former shopper is dropped', async () => {
  const late = request();
  // The login changes while the request is open, so its answer gives null and leaves the store
  // alone.
  await updateToken('meera');
  expect(await late(9000)).toBeNull();
  expect(balance()).not.toBe(9000);
});

test('the stored profile never brings back money that has been spent since', async () => {
  // Zero is a real balance here and must not be taken for a missing one.
  await request()(0);
  await AsyncStorage.setItem('user_profile', JSON.stringify({ id: 7, primary_wallet_balance: 1089 }));
  expect(await restoreProfile()).toEqual({ id: 7 });
  expect(balance()).toBe(0);
});
