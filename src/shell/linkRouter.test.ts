/*
 * Each test sends a link through the router with `navigate` mocked, lets the timers run out, and
 * checks the last route that was asked for. The first group calls loadUrl, the second
 * handleAttributionLink, which returns before its work is done.
 */
import { SharingApi } from '@/api/sharing';
import { answer } from '@/api/testAnswer';
import type { PageTarget } from '@/config/pageTarget';
import { settings } from '@/config/settings';
import { navigate } from '@/navigation/navigate';
import { store } from '@/store';
import { LOADER, MAIN, setSignedAction, SIGN_IN } from '@/store/actions';
import { handleAttributionLink, loadUrl } from './linkRouter';

jest.mock('@/navigation/navigate');

const shop = `https://${settings.shopHost}`;
const webPage: PageTarget = { pageToOpen: 'Webview', pageData: { url: 'https://games.example/' } };

// `/en-us/reels/r%207?utm=x` loses its locale and query, and the id is decoded to `r 7`. The
// charm's handle contains `reels`, so that row fails if product pages are no longer looked for
// first.
test.each([
  ['/reels/r7/', 'Reels', { data: { shared: 'r7' } }],
  ['/reels/r7#comments', 'Reels', { data: { shared: 'r7' } }],
  ['/en-us/reels/r%207?utm=x', 'Reels', { data: { shared: 'r 7' } }],
  ['/reels/', 'Reels', { data: {} }],
  ['/products/film-reels-charm', 'ProductPage', { data: { handle: 'film-reels-charm' } }],
  ['/pages/play?token=1', 'GenericWebView', { data: webPage.pageData, link: '/pages/play' }],
])('%s opens %s', async (path, route, params) => {
  jest.useFakeTimers();
  // Only the `/pages/play` row gets as far as asking the backend.
  jest.spyOn(SharingApi, 'handleDeepLink').mockResolvedValue(answer(webPage));
  loadUrl(shop + path);
  await jest.runAllTimersAsync();
  expect(navigate).toHaveBeenLastCalledWith(route, params);
});

test.each([
  ['the loader of a new app', LOADER],
  ['the sign-in', SIGN_IN],
])('a shared letter opens in the shop, even if the link comes during %s', async (_, signed) => {
  jest.useFakeTimers();
  // With any value but MAIN, the letter goes through enterForShared, which brings up the main
  // stack first.
  store.dispatch(setSignedAction(signed));
  handleAttributionLink({ deepLinkStatus: 'FOUND', data: { deep_link_value: 'wishlist_share', ll_id: 'l7' } });
  await jest.runAllTimersAsync();
  expect(store.getState().signed).toBe(MAIN);
  expect(navigate).toHaveBeenLastCalledWith('LoveLetterPreviw', { data: { name: 'l7', isFromCart: false } });
});
