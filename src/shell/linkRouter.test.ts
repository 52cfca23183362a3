import { SharingApi } from '@/api/sharing';
import { settings } from '@/config/settings';
import { navigate } from '@/navigation/navigate';
import { loadUrl } from './linkRouter';

jest.mock('@/navigation/navigate');

const shop = `https://${settings.shopHost}`;
const webPage = { pageToOpen: 'Webview', pageData: { url: 'https://games.example/' } };

test.each([
  ['/reels/r7/', 'Reels', { data: { shared: 'r7' } }],
  ['/reels/r7#comments', 'Reels', { data: { shared: 'r7' } }],
  ['/en-us/reels/r%207?utm=x', 'Reels', { data: { shared: 'r 7' } }],
  ['/reels/', 'Reels', { data: {} }],
  ['/products/film-reels-charm', 'ProductPage', { data: { handle: 'film-reels-charm' } }],
  ['/pages/play?token=1', 'GenericWebView', { data: webPage.pageData, link: '/pages/play' }],
])('%s opens %s', async (path, route, params) => {
  jest.useFakeTimers();
  jest.spyOn(SharingApi, 'handleDeepLink').mockResolvedValue({ data: { success: true, data: webPage } } as never);
  loadUrl(shop + path);
  await jest.runAllTimersAsync();
  expect(navigate).toHaveBeenLastCalledWith(route, params);
});
