/*
 * Runs sign-outs against a test shop, then looks at both the shared state and the device's
 * storage. Each test begins with the same signed-in shopper, who has one cart line and one wish.
 * Server answers are replaced by path through `shop.instead`, so a refusal or a sign-out can
 * happen while a request is under way.
 */
import { getResponse, onForbidden } from '@/api/client';
import { fetchToken, updateToken } from '@/api/identity';
import { keyValue } from '@/platform/keyValue';
import { store } from '@/store';
import { setPincode, setSignedAction, setUserFirstEntryAction, setUserProfileAction } from '@/store/actions';
import { changeCart, cartContents } from './cart';
import { logout } from './logout';
import { fetchProfile, setProfile } from './profile';
import { fetchCartItems } from './sync';
import { openTestShop } from './testShop';
import { updateWishList, wishlistContent } from './wishlist';

let shop: ReturnType<typeof openTestShop>;

beforeEach(async () => {
  shop = openTestShop();
  // The tests with a 403 answer rely on this link between the client and `logout`.
  onForbidden(() => logout());
  await updateToken('asha');
  setProfile({ id: 7, first_name: 'Asha' });
  await changeCart(() => [{ id: 1, quantity: 2 }]);
  await updateWishList([{ id: 2 }]);
  store.dispatch(setSignedAction(3));
  store.dispatch(setUserFirstEntryAction(false));
  store.dispatch(setUserProfileAction({ id: 7 }));
  store.dispatch(setPincode('560001', true));
});

/**
 * Cart and wishlist in the shared state come first, then the same two in storage, so `[1, 1, 1,
 * 1]` means that both sides hold one entry of each.
 */
const lists = async () => {
  const { items, wishlistItems } = store.getState().cart;
  return [items.length, wishlistItems.length, (await cartContents()).length, (await wishlistContent()).length];
};

test('the shared state is reset at once, storage follows, the screen stays', async () => {
  await keyValue.set('recent_searches', '[{"name":"a gift for Mira"}]');
  logout();
  const { signed, settings, cart, pincode } = store.getState();
  expect(cart).toEqual({ items: [], wishlistItems: [] });
  expect(settings).toMatchObject({ userProfile: null, firstTime: false });
  expect(pincode).toEqual({ pincode: null, fastDelivery: false });
  expect(signed).toBe(3);
  expect(await fetchToken()).toBe('');
  await changeCart((lines) => lines);
  expect(await lists()).toEqual([0, 0, 0, 0]);
  expect(await fetchProfile()).toBeNull();
  expect(await keyValue.get('recent_searches')).toBeNull();
});

test('a guest who signs out keeps cart and wishlist', async () => {
  await updateToken('');
  // With `true` the shown part of the app moves from 3 to 2, `SIGN_IN`; without an argument it
  // stays at 3.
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
    // The next sign-in happens before the old request is answered, so the 403 concerns a token no
    // longer in use.
    await updateToken('mira');
    return { status: 403 };
  };
  await expect(getResponse('apps/users/fetchProfile')).rejects.toMatchObject({ response: { status: 403 } });
  expect(await fetchToken()).toBe('mira');
});

test('an account’s cart that arrives after the sign-out is not the guest’s', async () => {
  shop.instead['v2/features/cart/fetch'] = () => {
    // The token changes between the request and its answer, so `refresh` notices the difference
    // and returns false instead of storing the line.
    logout();
    return { data: [{ id: 1, item: { id: 9, quantity: 1 } }] };
  };
  await fetchCartItems('cart');
  expect(await lists()).toEqual([0, 0, 0, 0]);
});
