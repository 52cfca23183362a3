/*
 * Runs the sign-out against a fake shop and compares what is left in the shared state, in storage
 * and on the server. Each test starts with a signed-in shopper whose cart and wishlist hold one
 * entry each, already sent; tests about guests first empty the token. Besides the plain sign-out,
 * they cover refused tokens, answers that arrive too late, other tabs and the start of the app.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { orderReports } from '@/analytics/orderReports';
import { getResponse, onForbidden } from '@/api/client';
import { fetchToken, updateToken } from '@/api/identity';
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { engagement } from '@/platform/vendors/engagement';
import { vendorCalls } from '@/platform/vendors/record';
import { persistor, store } from '@/store';
import {
  addCartItemsAction,
  addWishlistItemsAction,
  setAllQuestionCompleted,
  setPincode,
  setSignedAction,
  setUnlockIds,
  setUserFirstEntryAction,
  setUserProfileAction,
} from '@/store/actions';
import { cartContents, cartList, cartSent, changeCart } from './cart';
import { logout } from './logout';
import { fetchProfile, setProfile } from './profile';
import { recentlyViewed } from './recentlyViewed';
import { fetchCartItems, fetchRecentlyViewedItems, restoreLists, updateRecentlyViewedItems } from './sync';
import { openTestShop } from './testShop';
import { fetchUnlockIds } from './unlockedOffers';
import { addNewWishItem, wishList, wishlistContent, wishlistSent } from './wishlist';

let shop: ReturnType<typeof openTestShop>;

beforeEach(async () => {
  shop = openTestShop();
  onForbidden(() => logout());
  await updateToken('asha');
  setProfile({ id: 7, first_name: 'Asha' });
  // The tests share one storage and one store, so entries left by the test before would distort
  // the counts.
  await Promise.all([cartList.clear(), wishList.clear()]);
  await changeCart(() => [{ id: 1, quantity: 2 }]);
  await addNewWishItem({ id: 2 });
  // Both lists must have reached the shop before a test starts, because several tests replace its
  // answers or count what it holds.
  await Promise.all([cartSent(), wishlistSent()]);
  store.dispatch(setSignedAction(3));
  store.dispatch(setUserFirstEntryAction(false));
  store.dispatch(setUserProfileAction({ id: 7 }));
  store.dispatch(setPincode('560001', true));
});

/**
 * Four counts: cart and wishlist in the shared state, then cart and wishlist in storage. The setup
 * gives [1, 1, 1, 1].
 */
const lists = async () => {
  const { items, wishlistItems } = store.getState().cart;
  return [items.length, wishlistItems.length, (await cartContents()).length, (await wishlistContent()).length];
};

test('the shared state is reset at once, storage follows, the screen stays', async () => {
  await keyValue.set('recent_searches', '[{"name":"a gift for Mira"}]');
  await keyValue.set('guestShippingAddress', '{"full_name":"Asha Rao"}');
  store.dispatch(setUnlockIds([4]));
  store.dispatch(setAllQuestionCompleted());
  updateRecentlyViewedItems({ id: 3 });
  logout();
  // Read without awaiting anything after the sign-out, so this fails if the reset of the store
  // ever moves behind an asynchronous step.
  const { signed, settings, cart, pincode, unlock, userReducer } = store.getState();
  expect([unlock.unlockIds, userReducer.isAllQueCompleted]).toEqual([[], false]);
  expect(cart).toEqual({ items: [], wishlistItems: [] });
  expect(settings).toMatchObject({ userProfile: null, firstTime: false });
  expect(pincode).toEqual({ pincode: null, fastDelivery: false });
  // Still the value from the setup, because logout() without an argument doesn't dispatch SIGN_IN.
  expect(signed).toBe(3);
  expect(await fetchToken()).toBe('');
  expect(await lists()).toEqual([0, 0, 0, 0]);
  expect(await fetchProfile()).toBeNull();
  expect(await recentlyViewed()).toEqual([]);
  expect(await keyValue.multiGet(['recent_searches', 'guestShippingAddress'])).toEqual([null, null]);
});

test('another tab that starts right after the sign-out finds nothing of hers in the saved state', async () => {
  // Without this flush the postcode might not be saved yet, and its absence after the sign-out
  // would prove nothing.
  await persistor.flush();
  expect(await keyValue.get(KEYS.store)).toContain('560001');
  logout();
  expect(await keyValue.get(KEYS.store)).not.toContain('560001');
});

test.each([
  ['are sent at once', 0, ['track', 'logout']],
  ['take five seconds', 5000, ['track', 'logout']],
  ['take too long', 60_000, ['logout', 'track']],
])('the campaign service learns of the sign-out after an order’s events, unless they take too long: they %s', async (_, wait, expected) => {
  jest.useFakeTimers();
  vendorCalls.splice(0);
  // The event is tracked once `wait` has passed. After 5000 ms the sign-out is still waiting for
  // it, so 'track' comes first; at 60,000 ms the waiting has ended before, so 'logout' does.
  orderReports.add(new Promise((resolve) => setTimeout(resolve, wait)).then(() => engagement.track('OrderCompleted')));
  logout();
  // No fake time has passed yet: the token goes at once, and only the campaign service's logout
  // waits for the reports.
  expect(await fetchToken()).toBe('');
  await jest.advanceTimersByTimeAsync(wait);
  jest.useRealTimers();
  expect(vendorCalls.map(({ call }) => call).filter((call) => /track|logout/.test(call))).toEqual(expected);
});

test('a guest who signs out keeps cart and wishlist', async () => {
  // With an empty token logout() takes the guest's branch, which marks the lists as unsent instead
  // of clearing them.
  await updateToken('');
  logout(true);
  expect(await lists()).toEqual([1, 1, 1, 1]);
  expect(store.getState().signed).toBe(2);
});

test('a refused token signs the shopper out, and the caller learns of it', async () => {
  shop.instead['apps/users/fetchProfile'] = () => ({ status: 403, success: false });
  await expect(getResponse('apps/users/fetchProfile')).rejects.toMatchObject({ response: { status: 403 } });
  expect(await fetchToken()).toBe('');
  expect(store.getState().cart.items).toEqual([]);
});

test('a late refusal of the old token leaves the next sign-in alone', async () => {
  shop.instead['apps/users/fetchProfile'] = async () => {
    // The token changes while the request is under way, so the 403 concerns the old one and must
    // not end the new login.
    await updateToken('mira');
    return { status: 403 };
  };
  await expect(getResponse('apps/users/fetchProfile')).rejects.toMatchObject({ response: { status: 403 } });
  expect(await fetchToken()).toBe('mira');
});

test.each<[what: string, path: string, data: unknown, ask: () => Promise<unknown>]>([
  ['cart', 'v2/features/cart/fetch', [{ id: 1, item: { id: 9, quantity: 1 } }], () => fetchCartItems('cart')],
  ['wishlist', 'v2/omnichannel/getWishlist', [{ product_id: 9 }], () => fetchCartItems('wish')],
  ['viewed products', 'v2/omnichannel/viewedProducts', [{ product_id: 9 }], fetchRecentlyViewedItems],
  ['unlocked offers', 'v2/dynamic-pages/getOfferIdsByUserId', { offer_ids: [9] }, fetchUnlockIds],
])('an answer with the account’s %s that arrives after the sign-out is not the guest’s', async (_what, path, data, ask) => {
  shop.instead[path] = () => {
    // Signs out after the request has left and before its answer is back. Product 9 or offer 9
    // would show up below if the answer were still stored.
    logout();
    return { data };
  };
  await ask();
  expect(await lists()).toEqual([0, 0, 0, 0]);
  expect([await recentlyViewed(), store.getState().unlock.unlockIds]).toEqual([[], []]);
});

test('a change that was not sent before a sign-out is not made in the next account', async () => {
  // The removal fails, so the shop keeps its row and the change stays pending on the device.
  shop.instead['v2/features/cart/remove'] = () => ({ status: 500 });
  await changeCart(() => []);
  await cartSent();
  logout();
  await updateToken('mira');
  await fetchCartItems('cart');
  // The one line comes from the shop. If the pending removal had outlived the sign-out, the cart
  // would be empty.
  expect(await cartContents()).toHaveLength(1);
});

test('after a guest’s checkout the lists stay, although the server’s went with the guest’s account', async () => {
  await updateToken('');
  logout();
  // The server now has nothing. Lists that counted as sent would be replaced by its empty ones; as
  // they are unsent, they are sent again.
  Object.assign(shop, { cart: [], wishlist: [] });
  await Promise.all([fetchCartItems('cart'), fetchCartItems('wish')]);
  expect(await lists()).toEqual([1, 1, 1, 1]);
  expect([shop.cart.length, shop.wishlist]).toEqual([1, [2]]);
});

test('at launch the stored lists replace those in the saved state', async () => {
  // The state now holds 0 and 2 entries while storage holds 1 and 1, so the result tells which of
  // them won.
  store.dispatch(addCartItemsAction([]));
  store.dispatch(addWishlistItemsAction([{ id: 8 }, { id: 9 }]));
  await restoreLists();
  expect(await lists()).toEqual([1, 1, 1, 1]);
});

test('at launch nothing is stored that another tab has removed meanwhile, and an earlier version’s lines get their ids', async () => {
  const read = keyValue.read;
  // Returns the old text but empties the key first, as if another tab had written between the read
  // and the write that follows it.
  const reading = jest.spyOn(keyValue, 'read').mockImplementation(async (key) => {
    const text = await read(key);
    await keyValue.set(key, '{"items":[]}');
    return text;
  });
  await restoreLists();
  reading.mockRestore();
  expect((await lists()).slice(2)).toEqual([0, 0]);

  await keyValue.set('cartItems', '{"items":[{"id":1,"quantity":2}]}');
  await restoreLists();
  expect(await cartContents()).toEqual([{ id: 1, quantity: 2, line_id: expect.any(String) }]);
});

test.each([
  ['nobody is signed in, the account of an interrupted sign-out goes, and no more', false, null],
  ['a locked phone does not tell who is signed in, her account stays', true, { id: 7 }],
])('when the app starts and %s', async (_what, isLocked, expected) => {
  await updateToken('');
  let app!: typeof import('@/api/identity') & typeof import('@/store') & typeof import('./logout');
  // Loads fresh copies of the modules, which remember no token from the tests before, as after a
  // real start.
  jest.isolateModules(() => {
    app = { ...jest.requireActual('@/api/identity'), ...jest.requireActual('@/store'), ...jest.requireActual('./logout') };
  });
  // Restoring the saved state must come before the dispatches below, or it could overwrite them.
  await new Promise<void>((resolve) => app.persistor.subscribe(resolve));
  for (const action of [setUserProfileAction({ id: 7 }), setPincode('560001'), addCartItemsAction([{ id: 1, quantity: 2 }])])
    app.store.dispatch(action);
  // Makes only the next read fail, which is that of the token. The login is then unknown rather
  // than absent, and finishSignOut() returns without removing anything.
  if (isLocked) jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(new Error('locked'));
  await app.fetchToken();
  app.finishSignOut();
  const { settings, pincode, cart } = app.store.getState();
  expect([settings.userProfile, pincode.pincode, cart.items.length]).toEqual([expected, '560001', 1]);
});
