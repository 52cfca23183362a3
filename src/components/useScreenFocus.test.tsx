/*
 * Runs a real stack navigator and checks what each screen's hooks report as screens are pushed and
 * popped.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions, type NavigationAction } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { useScreenFocus, useScreenNear } from './useScreenFocus';

const { Navigator, Screen } = createNativeStackNavigator();
/**
 * Holds the last report of each screen by name. Nothing removes an entry, so a closed screen's may
 * remain; hence the looser `toMatchObject` after the pop.
 */
const seen: Record<string, string> = {};

function Page({ route: { name } }: { route: { name: string } }) {
  const [isFocused, isNear] = [useScreenFocus(), useScreenNear()];
  // Without a dependency list this runs after every render, so a new report replaces the old one.
  useEffect(() => {
    seen[name] = isFocused ? 'in view' : isNear ? 'near' : 'far';
  });
  return null;
}

test('a screen is near while one step back would show it', () => {
  const ref = createNavigationContainerRef();
  render(
    <NavigationContainer ref={ref}>
      <Navigator>
        <Screen name="Home" component={Page} />
        <Screen name="Listing" component={Page} />
        <Screen name="Product" component={Page} />
      </Navigator>
    </NavigationContainer>,
  );
  const look = (action: NavigationAction) => {
    act(() => ref.dispatch(action));
    return { ...seen };
  };
  expect(look(StackActions.push('Listing'))).toEqual({ Home: 'near', Listing: 'in view' });
  // Home is at index 0 and the top at 2; a distance of 2 is already far.
  expect(look(StackActions.push('Product'))).toEqual({ Home: 'far', Listing: 'near', Product: 'in view' });
  expect(look(StackActions.pop())).toMatchObject({ Home: 'near', Listing: 'in view' });
});
