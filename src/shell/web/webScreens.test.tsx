/*
 * Tests the generic web view and the simple web page without a real browser. The mocked `WebPage`
 * draws nothing but keeps its latest props, so a test plays the page's part by calling
 * `onProgress`, `onMessage` or `onLoadStart` itself. The first group renders the screen alone and
 * watches the stubbed `push` and `back`. The second puts it in a stack over a cart, because there
 * the result to check is whether the screen closes.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import * as mockReact from 'react';
import * as mockNative from 'react-native';
import { updateToken } from '@/api/identity';
import { CollectionApi } from '@/api/products';
import { answer } from '@/api/testAnswer';
import { basicCallToActionAlert } from '@/components/alerts';
import { settings } from '@/config/settings';
import { go } from '@/navigation/go';
import type { RouteParamList } from '@/navigation/routes';
import { clipboard } from '@/platform/clipboard';
import { keyValue } from '@/platform/keyValue';
import { createStackNavigator } from '@/platform/stackNavigator';
import type { WebPageProps } from '@/platform/WebPage';
import { GenericWebView } from './GenericWebView';
import { SimpleWebPage } from './SimpleWebPage';

/**
 * Overwritten at each render, so read it anew after an `act`. The `mock` prefix is needed: Jest
 * lifts `jest.mock` above the imports and restricts which outer variables a factory may use.
 */
let mockPage: WebPageProps;
const mockBack = jest.fn();
jest.mock('@/platform/WebPage', () => ({
  WebPage: (props: WebPageProps) => {
    mockPage = props;
    // Fills the screen's ref, so that stepping back in the web view can be counted on `mockBack`.
    if (props.ref && 'current' in props.ref) props.ref.current = { back: mockBack };
    return null;
  },
}));
jest.mock('@/components/headers', () => ({ NewHeader: () => null }));
jest.mock('@/components/alerts', () => ({ basicCallToActionAlert: jest.fn(), ToastLayer: () => null }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // `open` renders without a navigator, where the real hook would throw, so a focus effect runs as
  // a plain effect.
  useFocusEffect: (effect: () => void) => mockReact.useEffect(effect),
}));

jest.mock('./signIn', () => ({
  LoginScreenNew: ({ onLoggedIn }: { onLoggedIn: () => void }) => <mockNative.Text onPress={onLoggedIn}>Sign in</mockNative.Text>,
}));

const won = (title: string) => JSON.stringify({ mode: 'games', coupon: { title, code: 'WIN10' } });
const shop = `https://${settings.shopHost}`;
const push = jest.spyOn(go, 'push').mockReturnValue();
const back = jest.spyOn(go, 'back').mockReturnValue();
const open = (Screen: typeof GenericWebView, data: object) => {
  const props = { route: { key: 'page', name: 'page', params: { data } } };
  return render(<Screen {...(props as unknown as Parameters<typeof GenericWebView>[0])} />);
};

// Clears the recorded calls but keeps the stubbed results, so `push` and `back` still don't
// navigate.
beforeEach(() => jest.clearAllMocks());

describe('the web page with the shop’s links', () => {
  test('stays on the product page it opened with, and opens the app’s screen for the next one', () => {
    open(GenericWebView, { url: `${shop}/products/ring` });
    const report = (...addresses: string[]) => act(() => addresses.forEach((address) => mockPage.onProgress!(address)));

    // The page between the two equal addresses matters: the second one no longer equals the last
    // seen address, so only the comparison with the opening page can stop it.
    report(`${shop}/products/ring`, `${shop}/pages/faq`, `${shop}/products/ring`);
    expect(push).not.toHaveBeenCalled();

    // The repeated address stops at the last seen one, and the final address plays the report that
    // follows going back. One push remains, with the query left out of the handle.
    report(`${shop}/products/chain?utm=1`, `${shop}/products/chain?utm=1`, `${shop}/products/ring`);
    expect(push.mock.calls).toEqual([['ProductPage', { data: { handle: 'chain' } }]]);
    expect(mockBack).toHaveBeenCalledTimes(1);
  });

  test('opens a collection that the backend knows and leaves another on its web page', async () => {
    const find = jest.spyOn(CollectionApi, 'fetchIdFromHandle').mockResolvedValueOnce(answer(null, false));
    open(GenericWebView, { url: `${shop}/pages/faq` });
    await act(async () => mockPage.onProgress!(`${shop}/collections/old`));
    // The web view may step back only once the collection is known; otherwise the shopper would
    // lose the page she opened.
    expect(mockBack).not.toHaveBeenCalled();

    find.mockResolvedValueOnce(answer({ id: 7, name: 'His & hers' }));
    // The handle is encoded in the address, but the backend must be asked for the decoded one.
    await act(async () => mockPage.onProgress!(`${shop}/collections/his%20&%20hers`));
    expect(find).toHaveBeenLastCalledWith({ handle: 'his & hers' });
    expect(push).toHaveBeenCalledWith('CollectionProductPage', { data: { id: 7, name: 'His & hers' } });
  });

  test('keeps to its page when redirection is off', () => {
    open(GenericWebView, { url: `${shop}/pages/terms`, disableRedirection: true });
    expect([`${shop}/pages/terms`, `${shop}/products/ring`].map(mockPage.allowLoad!)).toEqual([true, false]);
  });

  test('shows the coupon that a trusted page reports, whatever another page said before', async () => {
    await updateToken('signed-in');
    const copy = jest.spyOn(clipboard, 'set').mockResolvedValue();
    open(GenericWebView, { url: 'https://games.example/wheel' });
    // Lets the token arrive, so the screen knows about the login before the first message.
    await act(async () => undefined);

    act(() => mockPage.onMessage!(won('Bait'), 'https://other.example'));
    expect(screen.queryByText('Bait')).toBeNull();
    // This counts as the first message, since the one from the other origin was refused before it
    // was taken. The next one comes too late, although its origin is right.
    act(() => mockPage.onMessage!(won('10 % off'), 'https://games.example'));
    act(() => mockPage.onMessage!(won('Another'), 'https://games.example'));
    expect(screen.getByText('10 % off')).toBeTruthy();

    fireEvent.press(screen.getByText('WIN10'));
    expect(await screen.findByText('Coupon code copied to clipboard')).toBeTruthy();
    expect(copy).toHaveBeenCalledWith('WIN10');
    fireEvent.press(screen.getByText('SHOP NOW'));
    expect(back).toHaveBeenCalled();
  });

  test('asks a guest to sign in before the coupon', async () => {
    await updateToken('');
    open(GenericWebView, { url: 'https://games.example/wheel' });
    await act(async () => undefined);
    await act(async () => mockPage.onMessage!(won('10 % off'), 'https://games.example'));
    expect(screen.queryByText('10 % off')).toBeNull();
    fireEvent.press(await screen.findByText('Sign in'));
    expect(screen.getByText('10 % off')).toBeTruthy();
  });
});

describe('a gateway’s checkout in the simple web page', () => {
  const result = { checkout_complete_url: 'https://pay.example/done?id=1', checkout_cancel_url: 'https://pay.example/stop' };
  // Reads a missing value as an empty string, which stands for no outcome in the table below.
  const outcome = async () => (await keyValue.get('sezzleCheckoutStatus')) ?? '';
  const Stack = createStackNavigator<RouteParamList>();
  const stack = createNavigationContainerRef<RouteParamList>();
  const Cart = () => null;
  const isOpen = () => stack.getCurrentRoute()?.name === 'SimpleWebPage';

  // The cart lies beneath the page, so that going back has a screen to return to.
  function openOverCart(data: object) {
    render(
      <NavigationContainer ref={stack} initialState={{ routes: [{ name: 'Cart' }, { name: 'SimpleWebPage', params: { data } }] }}>
        <Stack.Navigator>
          <Stack.Screen name="Cart" component={Cart} />
          <Stack.Screen name="SimpleWebPage" component={SimpleWebPage} />
        </Stack.Navigator>
      </NavigationContainer>,
    );
  }

  // The stored outcome outlives a test, so a leftover 'success' could pass for a new one.
  beforeEach(() => keyValue.set('sezzleCheckoutStatus', ''));

  // The third address lacks the query. Addresses are compared as whole strings, so it ends
  // nothing: no outcome is stored and the page stays open.
  test.each([
    ['https://pay.example/done?id=1', 'success'],
    ['https://pay.example/stop', 'failed'],
    ['https://pay.example/done', ''],
  ])('%s ends it as "%s"', async (address, stored) => {
    openOverCart({ url: 'https://pay.example', sezzleCheckout: true, result });
    act(() => mockPage.onLoadStart!(address));
    await waitFor(() => expect(isOpen()).toBe(!stored));
    // A payment that has ended must close the page without the question that guards the back
    // button.
    expect(basicCallToActionAlert).not.toHaveBeenCalled();
    expect(await outcome()).toBe(stored);
  });

  test('the back button asks first, and on other pages leaves at once', async () => {
    openOverCart({ url: 'https://pay.example', sezzleCheckout: true, result });
    act(() => stack.goBack());
    expect(isOpen()).toBe(true);
    // Argument 5, counted from zero, is the callback behind 'Yes'. Calling it stores 'failed'
    // first and then lets the page go.
    const confirm = jest.mocked(basicCallToActionAlert).mock.lastCall![5]!;
    await act(async () => confirm());
    expect(await outcome()).toBe('failed');
    expect(isOpen()).toBe(false);

    // Removes the first navigator, so the second page starts in a fresh stack with the same ref.
    screen.unmount();
    openOverCart({ url: 'https://shop.example/policy', title: 'Policy' });
    act(() => stack.goBack());
    expect(isOpen()).toBe(false);
  });
});
