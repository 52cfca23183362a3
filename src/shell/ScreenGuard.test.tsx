/*
 * Renders a real stack whose top screen throws, then leaves the failure screen by each of its two
 * buttons. `isBroken` is switched off before the press, so that a second rendering can succeed.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ScreenGuard } from './ScreenGuard';

const Stack = createNativeStackNavigator();

let isBroken = true;
const Cart = () => <Text>The cart</Text>;
function Checkout() {
  if (isBroken) throw new Error('No total');
  return <Text>The checkout</Text>;
}

test.each([
  ['Try Again', 'The checkout'],
  ['Back', 'The cart'],
])('on a screen that failed to render, "%s" shows "%s"', (button, shown) => {
  // React reports a caught rendering error through `console.error`, which would fill the test's
  // output.
  jest.spyOn(console, 'error').mockReturnValue();
  isBroken = true;
  // Without an index, the last route of the initial state is the open one. Checkout therefore lies
  // above Cart, which the Back button needs in order to appear.
  render(
    <NavigationContainer initialState={{ routes: [{ name: 'Cart' }, { name: 'Checkout' }] }}>
      <Stack.Navigator screenLayout={({ children }) => <ScreenGuard>{children}</ScreenGuard>} screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Cart" component={Cart} />
        <Stack.Screen name="Checkout" component={Checkout} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(screen.getByText('Oops! Something went wrong')).toBeTruthy();
  isBroken = false;
  fireEvent.press(screen.getByRole('button', { name: button }));
  expect(screen.getByText(shown)).toBeTruthy();
  expect(screen.queryByText('Try Again')).toBeNull();
});
