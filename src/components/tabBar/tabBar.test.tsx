/*
 * Covers the tab bar from its rules up to its presses: which look a tab gets, which storage keys
 * are allowed, how the server's list is filtered, what happens to a downloaded animation, and
 * where a press leads. The animation component is replaced by one that only records its source.
 * Storage and the home statics are shared between the tests, so the order of the tests and the
 * clean-up of changed data matter.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { updateToken } from '@/api/identity';
import { HomeStaticsData } from '@/config/homeStatics';
import { getCurrentRemoteConfig } from '@/config/remoteConfig';
import { go } from '@/navigation/go';
import * as targets from '@/navigation/openTarget';
import type { AnimationProps } from '@/platform/Animation';
import { keyValue } from '@/platform/keyValue';
import { BUILT_IN_ANIMATIONS } from './tabAnimations';
import { animationKey, tabsOf, tabLook, type Tab } from './tabs';
import { AnimatedFooterWrapper, DefaultFooter } from '.';

/**
 * The mock prefix is required: Jest moves the mock below to the top of the module and lets its
 * factory use outside variables only with such names.
 */
let mockPlayed: AnimationProps['source'] | undefined;
jest.mock('@/platform/Animation', () => ({
  Animation: ({ source }: AnimationProps) => {
    mockPlayed = source;
    return null;
  },
}));

const own = { lottie_url: 'https://shop.example/tab.json' };
/**
 * A complete, if empty, animation, so that it passes as playable and gets stored.
 */
const animation = { v: '5', fr: 60, ip: 0, op: 60, w: 28, h: 28, assets: [], layers: [] };

// The columns are name, tab data, current or not, value of the switches, and expected look. For
// Gifts, 'true' forces the picture even with an animation of its own, 'false' plays that animation
// without showAnimation, and 'default' leaves the choice to the tab's data. Summer has no switch,
// so only its data counts.
test.each<[string, Partial<Tab>, boolean, string | undefined, ReturnType<typeof tabLook>]>([
  ['Home', { showAnimation: true }, false, 'default', 'builtInAnimation'],
  ['Gifts', { showAnimation: true }, false, 'default', 'picture'],
  ['Gifts', { showAnimation: true, ...own }, true, 'default', 'ownAnimation'],
  ['Gifts', { showAnimation: true, ...own }, true, 'true', 'picture'],
  ['Gifts', { ...own }, true, 'false', 'ownAnimation'],
  ['Stores', { showAnimation: true }, true, undefined, 'picture'],
  ["Valentine's", {}, false, undefined, 'builtInAnimation'],
  ['Summer', { showAnimation: true }, true, undefined, 'builtInAnimation'],
  ['Summer', {}, true, undefined, 'picture'],
])('%s with %j, current: %s, switch %p: %s', (name, tab, isCurrent, value, look) => {
  // All four switches get the same value, so a row needn't say which one belongs to its tab. An
  // undefined value also overwrites what the config holds.
  const names = ['home', 'gift', 'store', 'valentine'].map((each) => [`disable_${each}_tab_animation`, value]);
  expect(tabLook({ name, ...tab }, isCurrent, { ...getCurrentRemoteConfig(), ...Object.fromEntries(names) })).toBe(look);
});

// Tab names come from the server, so one could equal a key that holds other data, such as the
// token. Only Home may keep its name as the key here.
test("a tab's animation is never stored under the key of something else", () => {
  const names = ['Home', 'token', 'cartItems', '400001', 'Collection_7'];
  expect(names.map((name) => animationKey(name) === name)).toEqual([true, false, false, false, false]);
});

test('the tabs are built in until the server sends a list, and bad entries are left out', () => {
  expect(tabsOf(HomeStaticsData.fetch().tab_icons).map(({ name }) => name)).toEqual(['Home', 'Gifts', 'Offers', 'Stores', 'Profile']);
  // Of the three entries only the one with a name survives. The update after the check puts the
  // built-in list back, which the test of the presses relies on.
  HomeStaticsData.update({ tab_icons: [null, { name: 'Summer' }, {}] });
  expect(tabsOf(HomeStaticsData.fetch().tab_icons)).toEqual([{ name: 'Summer' }]);
  HomeStaticsData.update({ tab_icons: null });
});

// The rows differ in what the server sends. A valid document is played and stored as JSON; an
// error object arrives with ok: true, so only the check of its content can turn it down.
test.each([
  ['is kept for the next launch', 'Summer', { ok: true, json: async () => animation }, animation, JSON.stringify(animation)],
  [
    'that is invalid is not stored, and the built-in one plays',
    'Offers',
    { ok: true, json: async () => ({ error: 'gone' }) },
    BUILT_IN_ANIMATIONS.Offers?.source,
    null,
  ],
])('a downloaded animation %s', async (_, name, response, played, stored) => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(response as never);
  render(<AnimatedFooterWrapper item={{ name, ...own }} pageName={name} />);
  // Lets the storage read, the download and the new state finish before the checks.
  await act(async () => {});
  expect(mockPlayed).toEqual(played);
  expect(await keyValue.get(name)).toBe(stored);
});

// The navigation functions are spied on, and nothing really opens. Profile is pressed once without
// a token and once with one, and each press on Home closes the search, hence two calls.
test('a tab opens its page over the first screen; "Profile" depends on whether the shopper is signed in', async () => {
  const to = jest.spyOn(go, 'to').mockReturnValue();
  const toTop = jest.spyOn(go, 'toTop');
  const openTarget = jest.spyOn(targets, 'openTarget').mockReturnValue();
  const closeSearch = jest.fn();
  const press = async (tab: string) => {
    fireEvent.press(screen.getByTestId(tab));
    await act(async () => {});
  };
  render(<DefaultFooter pageName="Home" closeSearch={closeSearch} />);

  await press('profile_tab');
  await act(() => updateToken('secret'));
  await press('profile_tab');
  expect(to.mock.calls).toEqual([['GuestLoginScreen'], ['SettingsNew']]);
  // Checked before Stores is pressed, because that press does go to the first screen.
  expect(toTop).not.toHaveBeenCalled();
  expect(closeSearch).toHaveBeenCalledTimes(2);

  await press('stores_tab');
  expect(toTop).toHaveBeenCalled();
  expect(openTarget).toHaveBeenLastCalledWith({ pageToOpen: 'StoreLocator', pageData: null });
});
