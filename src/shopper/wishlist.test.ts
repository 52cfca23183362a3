/*
 * Taps and refreshes run through the real wishlist code against a backend in memory, and the
 * results are compared on the device, on the server and in the shared state. A tap resolves once
 * it is stored and its request follows later, so a test waits with `wishlistSent` before it looks
 * at `shop.wishlist`. Entries of `shop.instead` replace single answers to play a refusing or
 * failing server.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { updateToken } from '@/api/identity';
import type { Id } from '@/records';
import { store } from '@/store';
import { fetchCartItems, fetchOmniChannelWishlistItems, fetchRecentlyViewedItems, updateRecentlyViewedItems } from './sync';
import { openTestShop } from './testShop';
import { addNewWishItem, deleteWishlistContent, wishList, wishlistContent, wishlistSent } from './wishlist';
import { processAddToWishlist, processAddToWishlist1 } from './wishlistToggle';

const PRODUCTS = 'apps/productScreen/fetchMultipleProductMini';
const DAY = 24 * 60 * 60 * 1000;

let shop: ReturnType<typeof openTestShop>;

// The shop comes first, so that no request leaves for a real server. Clearing the storage isn't
// enough: `wishList.clear` also empties the shared state and a list held in memory since a failed
// write.
beforeEach(async () => {
  shop = openTestShop();
  await AsyncStorage.clear();
  await updateToken('asha');
  await wishList.clear();
});

afterEach(async () => {
  // A request that is still running would otherwise reach the shop of the next test.
  await wishlistSent();
  jest.useRealTimers();
});

const wished = async (): Promise<Id[]> => (await wishlistContent()).map(({ id }) => id);

test('hearts tapped quickly end as the last taps say, on the device and on the server', async () => {
  // None of the four taps waits for the one before. Uploads read the stored list when their turn
  // comes, so an upload queued for adding 1 may already find it removed.
  await Promise.all([addNewWishItem({ id: 1 }), addNewWishItem({ id: 2 }), deleteWishlistContent(1), addNewWishItem({ id: 3 })]);
  await wishlistSent();
  expect(await wished()).toEqual([2, 3]);
  expect(shop.wishlist).toEqual([2, 3]);
  expect(store.getState().cart.wishlistItems.map(({ id }) => id)).toEqual([2, 3]);
});

// A status of 500 is sent with `success: true` but without data, so those cases also cover a body
// that looks successful and has no list.
test.each([
  ['the wishlist is refused', 'v2/omnichannel/getWishlist', { success: false, data: [] }],
  ['the wishlist fails', 'v2/omnichannel/getWishlist', { status: 500 }],
  ['its products are refused', PRODUCTS, { success: false, data: [] }],
  ['its products fail', PRODUCTS, { status: 500 }],
])('when %s the stored one stays and shows', async (_case, path, answer) => {
  shop.wishlist = [1, 2];
  await fetchCartItems('wish');
  // The third product makes the lists differ. With equal ids the second refresh would stop at the
  // fresh stamp and never ask for the products.
  shop.wishlist = [1, 2, 3];
  shop.instead[path] = () => answer;
  await fetchCartItems('wish');
  expect(await wished()).toEqual([1, 2]);
  expect((await fetchOmniChannelWishlistItems(true)).map(({ id }) => id)).toEqual([1, 2]);
});

test('the server’s wishlist is taken over, also when it is empty', async () => {
  shop.wishlist = [1, 2];
  await fetchCartItems('wish');
  expect(await wished()).toEqual([1, 2]);
  shop.wishlist = [];
  await fetchCartItems('wish');
  expect(await wished()).toEqual([]);
});

test('the same products are loaded again only after a day', async () => {
  // `advanceTimers` lets the shop's own delays run out while the clock is faked.
  jest.useFakeTimers({ advanceTimers: true, now: 0 });
  shop.wishlist = [1, 2];
  await fetchCartItems('wish');
  jest.setSystemTime(DAY - 1000);
  await fetchCartItems('wish');
  expect(shop.countRequests(PRODUCTS)).toBe(1);
  // The skipped refresh didn't renew the stamp, so the age still counts from the first load: about
  // 86,401,000 ms, just over the limit of 86,400,000.
  jest.setSystemTime(DAY + 1000);
  await fetchCartItems('wish');
  expect(shop.countRequests(PRODUCTS)).toBe(2);
});

test('after a sign-in the guest’s wishes join the account’s', async () => {
  await addNewWishItem({ id: 5 });
  await wishlistSent();
  shop.wishlist = [1];
  // Wish 5 has a `row_id` from its first upload, and the account doesn't list it. Without `true`
  // the refresh would drop it as removed elsewhere; marked as unsent, it is kept behind 1 and
  // uploaded.
  await fetchCartItems('wish', true);
  expect(await wished()).toEqual([1, 5]);
  expect(shop.wishlist).toEqual([1, 5]);
});

test('a card’s heart stays empty when the product cannot be loaded', async () => {
  shop.instead['apps/productScreen/fetchProductMini'] = () => ({ success: false });
  expect(await processAddToWishlist1({ id: 1 }, 1, false, false)).toEqual({ isWishAdded: false });
  shop.instead['apps/productScreen/fetchProductMini'] = () => ({ data: { id: 1, title: 'Ring' } });
  expect(await processAddToWishlist1({ id: 1, isPersonalised: true }, 1, false, false)).toEqual({ isWishAdded: true });
  expect(await wishlistContent()).toMatchObject([{ id: 1, title: 'Ring', isPersonalised: true }]);
});

test('a guest’s heart tapped twice quickly leaves nothing on the server either', async () => {
  await updateToken('');
  shop.instead['apps/productScreen/fetchProductMini'] = () => ({ data: { id: 1 } });
  await processAddToWishlist1({ id: 1 }, 1, false, false);
  await processAddToWishlist1({ id: 1 }, 1, false, true);
  await wishlistSent();
  expect(await wished()).toEqual([]);
  expect(shop.wishlist).toEqual([]);
});

test('a guest’s wish taken back on the product page leaves the server too', async () => {
  await updateToken('');
  await addNewWishItem({ id: 1 });
  await wishlistSent();
  expect(shop.wishlist).toEqual([1]);
  processAddToWishlist({ id: 1 }, true);
  // The removal wasn't awaited, but it entered the device's queue first, so this read already sees
  // it. Only the server has to be waited for.
  expect(await wished()).toEqual([]);
  await wishlistSent();
  expect(shop.wishlist).toEqual([]);
});

test('taps that did not reach the server hold in the returned list and in the stored one, and are sent again', async () => {
  shop.wishlist = [1, 2];
  await fetchCartItems('wish');
  shop.instead['v2/omnichannel/addToWishlist'] = shop.instead['v2/omnichannel/removeFromWishlist'] = () => ({ status: 500 });
  await Promise.all([deleteWishlistContent(1), addNewWishItem({ id: 3 })]);
  // The server still lists 1 and 2. The pending removal filters out 1, and 3 is appended without a
  // `row_id` because it is still unsent.
  const returned = await fetchOmniChannelWishlistItems(true);
  expect(returned.map(({ id, row_id }) => [id, !!row_id])).toEqual([
    [2, true],
    [3, false],
  ]);
  shop.instead = {};
  // The stamp is still fresh, but unsent changes prevent the refresh from being skipped.
  await fetchCartItems('wish');
  expect([await wished(), shop.wishlist]).toEqual([
    [2, 3],
    [2, 3],
  ]);
});

test('a device that does not give the viewed products keeps them', async () => {
  await updateRecentlyViewedItems({ id: 1 });
  const get = jest.mocked(AsyncStorage.getItem);
  const read = get.getMockImplementation()!;
  // Only this key fails. If a failed read counted as an empty list, product 2 would replace
  // product 1.
  get.mockImplementation(async (key) => (key === 'RecentlyViewedItems' ? Promise.reject(new Error('locked')) : read(key)));
  await updateRecentlyViewedItems({ id: 2 });
  get.mockImplementation(read);
  expect(await AsyncStorage.getItem('RecentlyViewedItems')).toBe('[{"id":1}]');
});

test('at most ten viewed products are kept, each once, also when they open quickly; then the server’s', async () => {
  const viewed = async () => JSON.parse((await AsyncStorage.getItem('RecentlyViewedItems')) ?? '[]').map(({ id }: { id: Id }) => id);
  await Promise.all([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11].map((id) => updateRecentlyViewedItems({ id })));
  await updateRecentlyViewedItems({ id: 5 });
  expect(await viewed()).toEqual([3, 4, 5, 6, 7, 8, 9, 10, 11]);

  shop.instead['v2/omnichannel/viewedProducts'] = () => ({ data: [{ product_id: 3 }, { product_id: null }, { product_id: 4 }] });
  await fetchRecentlyViewedItems();
  expect(await viewed()).toEqual([3, 4]);
});
