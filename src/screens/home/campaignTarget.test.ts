/*
 * Follows a tapped campaign through `campaignTarget` and `routeOf` to the route that would open,
 * for the ways in which a campaign can carry its data.
 */
import { routeOf } from '@/navigation/openTarget';
import { campaignTarget } from './campaignTarget';

const url = 'https://ruvo.example/story';
const opening = (name: string, data: unknown) => ({ name, params: { data } });

// A lone `pageToOpen` gives null data, while a second pair makes all pairs the data, `pageToOpen`
// included. A web page given as JSON keeps only its `url`, so `more` is dropped; without a
// readable address there is no route.
test.each([
  ['data as JSON', { pageToOpen: 'ProductPage', pageData: '{"id":7}' }, opening('ProductPage', { id: 7 })],
  ['data that can’t be read', { pageToOpen: 'Cart', pageData: '{id' }, opening('Cart', null)],
  ['data as pairs', { pageToOpen: 'ProductPage', id: '7' }, opening('ProductPage', { pageToOpen: 'ProductPage', id: '7' })],
  ['no data', { pageToOpen: 'Cart' }, opening('Cart', null)],
  ['a web page as JSON', { pageToOpen: 'Webview', pageData: JSON.stringify({ url, more: 1 }) }, opening('GenericWebView', { url })],
  ['a web page as pairs', { pageToOpen: 'Webview', url }, opening('GenericWebView', { pageToOpen: 'Webview', url })],
  ['a web page that can’t be read', { pageToOpen: 'Webview', pageData: '{url' }, undefined],
  ['a web page without an address', { pageToOpen: 'Webview' }, undefined],
  ['no screen', { id: '7', other: '8' }, undefined],
])('a tap on a campaign with %s', (_, keyValuePair, route) => {
  expect(routeOf(campaignTarget({ action: { navigationType: 'screen', keyValuePair } }, 'android'))).toEqual(route);
});

test('iOS names the screen apart from the pairs, and only screens are opened', () => {
  // The two names differ to show which one counts: iOS takes `navigationUrl` and ignores the pair
  // that says Cart.
  const action = { navigationType: 'screen', navigationUrl: 'MyOrders', keyValuePair: { pageToOpen: 'Cart' } };
  expect(campaignTarget({ action }, 'ios')?.pageToOpen).toBe('MyOrders');
  expect(campaignTarget({ action: { ...action, navigationType: 'deep_linking' } }, 'ios')).toBeNull();
});
