/*
 * Replaces the global `fetch` with a spy, so that the API tables run for real up to the network
 * call. The rows of the table give a call and the literal path expected for it, and one more test
 * looks at the request options. The spy is shared by the tests, so they rely on the reset before
 * each one.
 */
import { settings } from '@/config/settings';
import { CartApi } from './cart';
import { HomeApi } from './home';
import { OrderApi } from './orders';
import { ProductApi } from './products';
import { ReelsApi } from './sharing';
import { UserApi } from './user';

const sent = jest.spyOn(globalThis, 'fetch');

beforeEach(() => {
  // Also empties the recorded calls, so that `mock.calls[0]` is the request of the current test.
  // It drops the implementation too, which is why the next statement sets it again.
  sent.mockReset();
  // A new `Response` for each call, as the body of one can be read only once.
  sent.mockImplementation(async () => new Response('{"success":true}'));
});

test.each([
  [
    'a shared wishlist’s name from a link stays one value',
    () => CartApi.fetchShareableWishlist('me & you#1'),
    'v2/omnichannel/getShareableWishlist?name=me%20%26%20you%231',
  ],
  ['so does a love letter’s id', () => CartApi.fetchSharedLoveLetterData('7&id=8'), 'v2/fetchLoveLetterById?id=7%26id%3D8'],
  ['so does a typed referral code', () => UserApi.checkReferralCode('A&B'), 'apps/users/checkReferral?code=A%26B'],
  ['so does a search', () => HomeApi.getPredictiveSearchRes('50% off'), 'apps/recommendations/searchSuggestions?search_term=50%25%20off'],
  [
    'what is not given is left out',
    () => OrderApi.fetchOrdersItem({ page: 1, search_text: undefined, item_status: 'in transit' }),
    'apps/orders/fetchOrderItems?page=1&item_status=in%20transit',
  ],
  ['coupons for no product', () => ProductApi.displayCoupons(), 'apps/discount/displayCoupons'],
  ['a shared reel', () => ReelsApi.sharedReel({ shared_id: 4 }), 'apps/reelsScreen/sharedReel?&shared_id=4'],
  [
    'order details ask for more of a product',
    () => ProductApi.getProductInfo(5, undefined, true),
    'v2/products/productInfo?id=5&price=0&orderDetails=true',
  ],
  [
    'the timeline of an order without ids',
    () => OrderApi.getOrderStatusTimeline('delivered'),
    'v2/features/orders/statusTimeline?status=delivered&orderId=null&mtoOrderId=null',
  ],
  ['reels without a type', () => ReelsApi.fetchReels('', 1), 'apps/reelsScreen/reels?reelType=style&page=1'],
])('%s', async (_case, ask, path) => {
  await ask();
  // The whole string must match, so the order of parameters counts as well as their encoding. A
  // path that already ends in `?` is followed by `&`, as in `sharedReel?&shared_id=4`.
  expect(sent.mock.calls[0][0]).toBe(settings.baseUrl + path);
});

test('the wishlist row to remove travels in the body of a DELETE', async () => {
  await CartApi.removeOmniChannelWishlistItem(7);
  expect(sent.mock.calls[0][1]).toMatchObject({ method: 'DELETE', body: '{"product_id":7}' });
});
