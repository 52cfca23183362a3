/*
 * Exercises saving and restoring of the store from end to end: each test fills the device's
 * storage or lets a first launch fill it, opens the store afresh and compares the resulting state.
 * Storage is the only link between two launches, so it is cleared before each test.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { setPincode, setSignedAction, setUserProfileAction, setZennoPointsAction } from './actions';

type Store = typeof import('./index');

/** Opens the store as a launch does, over what the device has stored. */
async function launch() {
  let opened!: Store;
  // A separate module registry gives every launch its own store; a plain second require would
  // return the first one with its state in memory.
  jest.isolateModules(() => {
    opened = jest.requireActual<Store>('./index');
  });
  // Restoring is asynchronous. After 50 short waits the loop gives up, and the check below fails
  // instead of the test hanging.
  for (let turn = 0; turn < 50 && !opened.persistor.getState().bootstrapped; turn++) {
    await new Promise((resolve) => setTimeout(resolve, 1));
  }
  expect(opened.persistor.getState().bootstrapped).toBe(true);
  return opened;
}

/**
 * Each slice is itself a JSON text within the outer JSON, so a broken slice leaves the others
 * readable.
 */
const save = (slices: Record<string, string>) => AsyncStorage.setItem('persist:root1.6', JSON.stringify(slices));

beforeEach(() => AsyncStorage.clear());

test('a launch finds what the last one left', async () => {
  const first = await launch();
  first.store.dispatch(setSignedAction(3));
  first.store.dispatch(setUserProfileAction({ id: 7, first_name: 'Asha' }));
  first.store.dispatch(setUserProfileAction({ email: 'asha@example.com' }));
  // Writes are deferred; without the flush the second launch could read storage too early.
  await first.persistor.flush();

  const { signed, settings } = (await launch()).store.getState();
  expect(signed).toBe(3);
  expect(settings.userProfile).toEqual({ id: 7, first_name: 'Asha', email: 'asha@example.com' });
});

test('invalid values in the saved state reset only their own fields', async () => {
  await save({
    cart: '{"items": "none", "wishlistItems": [{"id": 1}]}',
    settings: '{"firstTime": false, "moeRecoIds": null}',
    pincode: '{"pincode": "5600',
    address: '12',
    signed: '3',
    userReducer: '{"profilePic": {"uri": "me.png"}}',
  });
  const state = (await launch()).store.getState();
  // "none" is no list, so items falls back to [], while the valid wishlist beside it survives.
  expect(state.cart).toEqual({ items: [], wishlistItems: [{ id: 1 }] });
  expect(state.settings).toMatchObject({ firstTime: false, moeRecoIds: [], useSearchTap: true });
  expect(state.pincode).toEqual({ pincode: null, fastDelivery: false });
  expect(state.address).toEqual({ addresses: [], last_updated: null });
  expect(state.signed).toBe(3);
  expect(state.userReducer).toEqual({ profilePic: { uri: 'me.png' }, isAllQueCompleted: false });
});

test('a state that cannot be read opens the app with initial values and is not written over', async () => {
  await save({ signed: '3' });
  const stored = await AsyncStorage.getItem('persist:root1.6');
  // Rejects one read only, so it must come after the read that fills `stored`, which would
  // otherwise fail itself.
  jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(new Error('locked'));
  const { store, persistor } = await launch();
  expect(store.getState().signed).toBe(0);
  store.dispatch(setSignedAction(2));
  await persistor.flush();
  expect(await AsyncStorage.getItem('persist:root1.6')).toBe(stored);
});

test('merging an answer keeps the fields that it lacks', async () => {
  const { store } = await launch();
  store.dispatch(setZennoPointsAction({ price: null, show_locator: true }));
  expect(store.getState().zenno).toMatchObject({ price: 50, show_locator: true });
  store.dispatch(setPincode('560001', true));
  store.dispatch(setPincode('560002'));
  expect(store.getState().pincode).toEqual({ pincode: '560002', fastDelivery: true });
});
