/*
 * Checks the launch steps that work from stored static content: the seasonal icon, the cached
 * animations, the screen texts and the fonts. Each test writes the content with `storeStatics`,
 * runs a step directly without `init`, and looks at storage or at spies on the platform modules.
 * Spies are undone after each test, but what the modules themselves remember, such as the newest
 * icon choice, lasts from test to test, so their order can matter.
 */
import { AppState, Platform } from 'react-native';
import { getScreen } from '@/config/screenStrings';
import { KEYS } from '@/config/storageKeys';
import * as navigation from '@/navigation/navigate';
import { files } from '@/platform/files';
import { fonts } from '@/platform/fonts';
import { keyValue } from '@/platform/keyValue';
import { iconSwitcher } from '@/platform/vendors/iconSwitcher';
import { loadFonts } from './fonts';
import { refreshScreenStrings } from './screenStringsRefresh';
import { cacheLoaders, chooseIcon, setShouldLoadNewIcon } from './seasonalIcon';

/**
 * Replaces the stored content as a whole: a part left out is gone for the next step that reads it.
 */
const storeStatics = (content: object) => keyValue.set(KEYS.RUVO_APP_STATIC_CONTENT, JSON.stringify(content));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

// Now is 1000 in each row, and both bounds are exclusive: 999 < 1000 < 1001 is inside, but a start
// or an end of exactly 1000 is not. Times may be strings or numbers. A missing end parses to NaN,
// which counts as no window.
test.each([
  ['inside its window', { name: 'Diwali', start_at: '999', end_at: 1001 }, 'Diwali'],
  ['at its first instant', { name: 'Diwali', start_at: 1000, end_at: 2000 }, 'Default'],
  ['at its last instant', { name: 'Diwali', start_at: 1, end_at: 1000 }, 'Default'],
  ['without an end', { name: 'Diwali', start_at: 1 }, 'Default'],
  ['with a name that the app has no icon for', { name: 'Holi', start_at: 1, end_at: 2000 }, 'Default'],
  ['absent', undefined, 'Default'],
])('an offered icon %s', (_case, offer, chosen) => {
  expect(chooseIcon(offer, 1000)).toBe(chosen);
});

test('on Android the icon changes once she leaves the app from the home screen, to the last one chosen', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  // Catches the listeners for leaving the app, so that the test can call them itself.
  const watched = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove: jest.fn() });
  const changeIcon = jest.spyOn(iconSwitcher, 'changeIcon').mockResolvedValue();
  async function leaveFrom(route: string) {
    jest.spyOn(navigation, 'currentRouteName').mockReturnValue(route);
    // Tells all listeners added so far that the app went to the background, including those of the
    // earlier choice.
    watched.mock.calls.forEach(([, listener]) => listener('background'));
    await jest.advanceTimersByTimeAsync(0);
  }
  // Two choices in one launch. Each waits out its ten seconds and then for a harmless moment, so
  // both are pending when she leaves. The second `choose()` has made the first one outdated, so
  // only `SaleOne` may be set.
  for (const name of ['Diwali', 'SaleOne']) {
    await storeStatics({ lottieContent: { app_logo: { name, start_at: 1, end_at: Date.now() + 60_000 } } });
    await cacheLoaders();
    await jest.advanceTimersByTimeAsync(10_000);
  }

  await leaveFrom('Checkout');
  expect(changeIcon).not.toHaveBeenCalled();
  await leaveFrom('Home');
  expect(changeIcon.mock.calls).toEqual([['SaleOne']]);
});

test('the season’s icon comes ten seconds later, once, and not after a link opened the app', async () => {
  // Without a mocked result the spy calls the real method, so the switcher knows later which icon
  // is in use.
  const changeIcon = jest.spyOn(iconSwitcher, 'changeIcon');
  await storeStatics({ lottieContent: { app_logo: { name: 'Rakhi', start_at: 1, end_at: Date.now() + 60_000 } } });

  await cacheLoaders();
  await jest.advanceTimersByTimeAsync(9_999);
  expect(changeIcon).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(changeIcon).toHaveBeenCalledWith('Rakhi');

  // Chooses the icon already in use, so `getIcon` matches and nothing changes.
  await cacheLoaders();
  await jest.advanceTimersByTimeAsync(10_000);
  await storeStatics({ lottieContent: {} });
  await cacheLoaders();
  // Set after the change back to the normal icon was scheduled, and it still counts, as the flag
  // is read when the timer fires. It stays false for the tests below.
  setShouldLoadNewIcon(false);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(changeIcon).toHaveBeenCalledTimes(1);
});

test('a download that fails or is no animation leaves the cached one', async () => {
  await storeStatics({
    lottieContent: { loading: { json: 'https://x.example/a', expiration: 5 }, order_details: { json: 'https://x.example/b', expiration: 6 } },
  });
  // Carries its address as `v`, so that the expectation can tell the two animations apart.
  const animation = (name: string) => ({ v: name, fr: 30, ip: 0, op: 60, w: 10, h: 10, layers: [] });
  const download = jest.spyOn(globalThis, 'fetch').mockImplementation(async (url) => Response.json(animation(String(url))));
  await cacheLoaders();
  // The animations are fetched one after the other, so the `null` goes to `loading` and the
  // failure to `order_details`.
  download.mockResolvedValueOnce(Response.json(null)).mockRejectedValueOnce(new Error('offline'));
  await cacheLoaders();

  expect(await keyValue.multiGet([KEYS.LOADER_JSON, KEYS.LOADER_JSON_EXPIRY, KEYS.ORDER_DETAILS_JSON, KEYS.ORDER_DETAILS_JSON_EXPIRY])).toEqual([
    JSON.stringify(animation('https://x.example/a')),
    '5',
    JSON.stringify(animation('https://x.example/b')),
    '6',
  ]);
});

test('the server’s screen texts are kept for later launches; a screen it leaves out keeps its own', async () => {
  // Half a JSON, as if writing had broken off: the built-in texts must count then.
  await keyValue.set(KEYS.SCREEN_STRINGS, '{"LOGIN":');
  await storeStatics({ thankYouContent: { title: 'Dear you' } });
  await refreshScreenStrings();

  expect(getScreen('LOGIN')).toMatchObject({ btn_text: 'Request OTP', last_updated: null });
  // The server's text replaces the screen's whole entry, and the time of the update is noted.
  // `LOGIN`, for which nothing came, keeps `null` there.
  expect(getScreen('FOUNDER_MESSAGE')).toEqual({ title: 'Dear you', last_updated: expect.any(Number) });
  const saved = JSON.parse((await keyValue.get(KEYS.SCREEN_STRINGS))!);
  // Both screens are saved though only one was updated, as `refreshScreenStrings` takes saved
  // texts only if both are present.
  expect(saved).toMatchObject({ LOGIN: { btn_text: 'Request OTP' }, FOUNDER_MESSAGE: { title: 'Dear you' } });
});

test('the server adds font families but replaces none of ours except Feather, and copies each file once', async () => {
  jest.spyOn(fonts, 'load').mockResolvedValue();
  const register = jest.spyOn(fonts, 'register').mockReturnValue();
  const copies = new Map<string, string>();
  jest.spyOn(files, 'find').mockImplementation((name) => copies.get(name) ?? null);
  // `Map.set` returns the map, so this records the copy and hands back its path in one go.
  const download = jest.spyOn(files, 'download').mockImplementation(async (_url, name) => copies.set(name, 'file:///copy').get(name)!);
  const address = 'https://x.example/f.ttf';
  await storeStatics({ fonts: { reg: address, Borel: address, Feather: `${address}?1`, Festive: address, Broken: null } });

  // The first run finds no copies and registers the server's addresses. The second finds the files
  // and registers those.
  await loadFonts();
  await loadFonts();

  const [first, second] = register.mock.calls.map(([families]) => families);
  expect(first).toMatchObject({ Feather: `${address}?1`, Festive: address });
  expect(first).not.toHaveProperty('reg');
  expect(first).not.toHaveProperty('Broken');
  expect(first.Borel).not.toBe(address);
  expect(second.Festive).toBe('file:///copy');
  // One each for `Feather` and `Festive`, whose addresses differ by `?1`. The second run downloads
  // nothing.
  expect(download).toHaveBeenCalledTimes(2);
});
