/*
 * Runs navigation requests on a real native stack and compares the route names that are left, from
 * the bottom to the top. Each test opens a given stack, where the mounted pages hand their `Go` to
 * `from`; a step then calls one of these, or `openTarget`, and `stack` reads the result. The
 * container has to hold `navigationRef`, since `stack` reads the state through it.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { useGo, type Go } from './go';
import { navigationRef } from './navigate';
import { openTarget } from './openTarget';
import type { RouteName } from './routes';

const Stack = createNativeStackNavigator();
const NAMES: RouteName[] = ['Home', 'Cart', 'ProductPage', 'CollectionProductPage', 'SearchPage', 'GenericWebView'];

/** What `useGo` returned in each screen, by its route's name. */
const from: Record<string, Go> = {};

function Page({ route: { name } }: { route: { name: string } }) {
  const go = useGo();
  // `void` keeps the assigned object from being returned, as an effect may return only a cleanup
  // function.
  useEffect(() => void (from[name] = go), [name, go]);
  return null;
}

/**
 * The first name is the bottom of the stack, the last one the screen on top.
 */
function openOn(...names: RouteName[]) {
  render(
    <NavigationContainer ref={navigationRef} initialState={{ routes: names.map((name) => ({ name })) }}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        {NAMES.map((name) => (
          <Stack.Screen key={name} name={name} component={Page} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

const stack = () =>
  navigationRef
    .getRootState()
    ?.routes.map(({ name }) => name)
    .join(' ');
const ring = { data: { id: 1 } };
const twice = (step: () => void) => () => [step(), step()];

// The steps are functions because `from` is filled only once `openOn` has rendered the pages. They
// start from Home, Cart, ProductPage, so Cart and Home act here as covered screens.
test.each<[string, () => unknown, string]>([
  ['`to` returns to a route on the stack', () => from.ProductPage.to('Cart'), 'Home Cart'],
  ['`to` opens any other on top', () => from.ProductPage.to('SearchPage'), 'Home Cart ProductPage SearchPage'],
  ['a double tap pushes one screen', twice(() => from.ProductPage.push('ProductPage', ring)), 'Home Cart ProductPage ProductPage'],
  [
    'a tile of a product page opens its product on top, once',
    twice(() => openTarget({ pageToOpen: 'ProductPage', pageData: { id: 2 } })),
    'Home Cart ProductPage ProductPage',
  ],
  ['a double tap leaves one screen', twice(() => from.ProductPage.back()), 'Home Cart'],
  ['a covered screen replaces itself, not the one on top', () => from.Cart.replace('SearchPage'), 'Home SearchPage ProductPage'],
  ['the first screen has no way back', () => from.Home.back(), 'Home Cart ProductPage'],
])('%s', (_rule, step, expected) => {
  openOn('Home', 'Cart', 'ProductPage');
  act(() => void step());
  expect(stack()).toBe(expected);
});

// Here the stack starts as Home, CollectionProductPage, SearchPage. The first case shows that a
// listing further down is not returned to: a second one opens on top, and the second tap adds no
// third.
test.each([
  ['a listing opens on top of the search', 'CollectionProductPage', { id: 2 }, 'Home CollectionProductPage SearchPage CollectionProductPage'],
  ['there is one home page', 'Home', null, 'Home'],
  ['"Webview" is the web page', 'Webview', { url: 'https://shop.example/' }, 'Home CollectionProductPage SearchPage GenericWebView'],
  ['"Webview" needs an address', 'Webview', null, 'Home CollectionProductPage SearchPage'],
])('a tile, tapped twice: %s', (_rule, pageToOpen, pageData, expected) => {
  openOn('Home', 'CollectionProductPage', 'SearchPage');
  // `twice` only builds the function, hence the call at the end; both taps fall within one `act`.
  act(() => void twice(() => openTarget({ pageToOpen, pageData }))());
  expect(stack()).toBe(expected);
});
