/*
 * Renders the header with a minimal store, presses its buttons and checks two things: the
 * navigation or callback that follows, and the names of the analytics events sent. Both kinds of
 * outcome land in the shared `calls` list, so their order is checked too.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { sendGenericEvent } from '@/analytics/events';
import { go } from '@/navigation/go';
import { NewHeader, type NewHeaderProps } from './NewHeader';

jest.mock('@/analytics/events');

const calls: unknown[] = [];
Object.assign(go, { back: () => calls.push('back'), to: (route: string) => calls.push(route) });
/**
 * Records its arguments as an array: a call without any appears as `[]`, one with true as
 * `[true]`. Routes appear as plain strings.
 */
const gobackCall = (...values: unknown[]) => calls.push(values);

const show = (props: NewHeaderProps, cart: object = { items: [] }) =>
  render(
    <Provider store={createStore(() => ({ cart }))}>
      <NewHeader page="Test" {...props} />
    </Provider>,
  );

// The recorders close over this one array, so it is emptied in place and not replaced.
beforeEach(() => {
  calls.length = 0;
  jest.mocked(sendGenericEvent).mockClear();
});

// In the third row both page and title are empty, so going back sends no event.
test.each<[string, NewHeaderProps, unknown[], string[]]>([
  ['header_back_Test', { showBack: true }, ['back'], ['HeaderBack']],
  ['header_back_Test', { showBack: true, gobackCall }, [[]], ['HeaderBack']],
  ['header_back_', { showBack: true, page: '' }, ['back'], []],
  ['header_cart_Test', { showCart: true }, ['Cart'], []],
  ['header_wish_Test', { showWish: true, gobackCall }, [[true], 'NewWish'], []],
])('a press on %s of %j', (button, props, outcome, events) => {
  show(props);
  fireEvent.press(screen.getByTestId(button));
  expect(calls).toEqual(outcome);
  expect(jest.mocked(sendGenericEvent).mock.calls.map(([, name]) => name)).toEqual(events);
});

// One item with a quantity of 3 must read as "Cart, 1".
test('counts lines, not pieces, and shows no zero', () => {
  show({ showWish: true, showCart: true }, { items: [{ quantity: 3 }] });
  expect(screen.getByTestId('header_cart_Test').props.accessibilityLabel).toBe('Cart, 1');
  expect(screen.getByTestId('header_wish_Test').props.accessibilityLabel).toBe('Wishlist');
  expect(screen.queryByText('0')).toBeNull();
});
