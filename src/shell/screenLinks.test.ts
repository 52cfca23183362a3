/*
 * Checks both directions between screens and links: `linkTo` must choose a link for a stack of
 * open screens, and `namedScreen` must turn a link back into a route with permitted data alone.
 */
import { settings } from '@/config/settings';
import { linkTo, namedScreen } from './screenLinks';

const home = { name: 'Home' };
const cart = { name: 'Cart' };
/**
 * `Cart` takes no data by link, so with this data it has none, and the search moves down to
 * `ProductPage`.
 */
const bought = { data: { id: 7, title: 'Ring' } };

// Stacks are listed from bottom to top. The placed order gives "/" by its own rule, without
// reaching the cart below; the referral gives "/" because no screen has a link.
test.each([
  ['a piece', [home, { name: 'ProductPage', params: { data: { id: 7, handle: 'his & hers' } } }], '/products/his%20%26%20hers'],
  ['a checkout', [home, cart, { name: 'Checkout', params: { data: { cartItems: [] } } }], '/app/Cart'],
  ['a purchase at once', [home, { name: 'ProductPage', params: { data: { id: 7 } } }, { name: 'Cart', params: bought }], '/app/ProductPage?id=7'],
  ['a placed order', [home, cart, { name: 'OrderConfirm', params: { orderTitle: '#R7' } }], '/'],
  [
    'a letter that is being written',
    [home, cart, { name: 'LoveLetterPreviw', params: { data: { name: '{"to":"Asha"}', isFromCart: true } } }],
    '/app/Cart',
  ],
  ['a referral', [{ name: 'Login', params: { referralLink: 'https://shop/refer/r7' } }], '/'],
])('%s shows the link of the nearest screen that may open again', (_, screens, link) => {
  expect(linkTo(screens)).toBe(link);
});

const opened = (path: string, host = settings.shopHost) => namedScreen(`https://${host}${path}`);

test('a page comes back from its link with what it needs, and the link opens nothing else', () => {
  // These are the values after the round trip: true becomes "true", null becomes an empty string,
  // and `secret` is dropped because the route doesn't list it.
  const data = { pageName: 'gift_page', displayTitle: 'Gifts & more', show_tab: 'true', tab_name: '' };
  const link = linkTo([home, { name: 'DynamicSectionPage', params: { data: { ...data, show_tab: true, tab_name: null, secret: 1 } } }]);
  expect(opened(link)).toEqual({ name: 'DynamicSectionPage', params: { data } });
  expect(opened('/app/StoreLocator?url=x')).toEqual({ name: 'StoreLocator', params: { data: null } });
  expect(opened('/app/GenericWebView?url=https://evil.example')).toBeUndefined();
  expect(opened('/app/constructor')).toBeUndefined();
  expect(opened('/app/Cart', 'evil.example')).toBeUndefined();
});
