/*
 * Checks which modals are on screen at which moment, first side by side and nested, then on a
 * stack of screens together with the leave guard. Each modal shows a single capital letter, and
 * the visible letters are read back as one string. Fake timers move through the closing and the
 * pause step by step. The expected strings therefore depend on the two durations mocked below.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentType, ReactNode } from 'react';
import { Text, View } from 'react-native';
import { createStackNavigator } from '@/platform/stackNavigator';
import { Confirm } from '../alerts';
import { useLeaveGuard } from '../useLeaveGuard';
import { ModalWindow } from '.';

// A modal that fades out gives way to the next after 250 + 120 = 370 ms. The helper that settles
// things passes 1000 ms, enough for two such changes in a row.
jest.mock('@/platform/modalTraits', () => ({ LEAVING_MS: 250, PAUSE_MS: 120 }));

beforeEach(() => jest.useFakeTimers());
// The tests share one queue, the default of the modal's context. A modal left in it would hold
// back the first one of the next test, so time must pass before the real timers return.
afterEach(() => {
  // The testing library has unmounted the last modals. They must also leave the queue.
  settle();
  jest.useRealTimers();
});

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const settle = () => pass(1000);
/**
 * Only texts of one capital letter match, so an alert's Ok button isn't counted. Hidden elements
 * are included, and the letters come in the order of the tree.
 */
const shown = () =>
  screen
    .queryAllByText(/^[A-Z]$/, { includeHiddenElements: true })
    .map((text) => text.props.children)
    .join('');

/**
 * The key lets React keep a modal, and with it its place in the queue, when its neighbours are
 * taken out of the list.
 */
const modal = (name: string, visible = true, inside?: ReactNode) => (
  <ModalWindow key={name} visible={visible} label={name} onClose={() => {}}>
    <Text>{name}</Text>
    {inside}
  </ModalWindow>
);
const alert = (name: string) => <Confirm key={name} title={name} yes={['Ok', () => {}]} />;
const show = (...modals: ReactNode[]) => screen.rerender(<View>{modals}</View>);

describe('modals', () => {
  beforeEach(() => void render(<View />));

  test('side by side open one after another, each once the one before has fully gone', () => {
    show(modal('A'), modal('B'), modal('C'), modal('D'));
    expect(shown()).toBe('A');
    // B is removed while it still waits, so its turn is dropped and C comes after A.
    show(modal('A', false), modal('C'), modal('D'));
    expect(shown()).toBe('A');
    pass(250);
    expect(shown()).toBe('');
    pass(120);
    expect(shown()).toBe('C');
    // A modal that is unmounted doesn't fade out.
    show(modal('D'));
    // Only the pause of 120 ms has to pass here, not the 250 ms before it.
    pass(120);
    expect(shown()).toBe('D');
  });

  test('one that is opened again while it closes comes back and stays', () => {
    show(modal('A'));
    show(modal('A', false));
    show(modal('A'));
    // Opening A again adds a second entry that waits for the first. A is gone at 250 ms and shown
    // again at 370 ms.
    settle();
    expect(shown()).toBe('A');
  });

  test('one inside another is shown on top of it, and closes with it', () => {
    // B joins the queue that A provides to its content, so it doesn't wait for A. C is in the
    // outer queue and does.
    show(modal('A', true, modal('B')), modal('C'));
    expect(shown()).toBe('AB');
    show(modal('A', false, modal('B')), modal('C'));
    settle();
    expect(shown()).toBe('C');
  });

  test.each([true, false])('an alert waits only for alerts, and no modal covers it (the one below is open: %s)', (isOpen) => {
    show(modal('A'), modal('B'));
    show(modal('A', isOpen), modal('B'), alert('X'), alert('Y'));
    // X opens over A even while A is closing. Y waits for X, and B for both of them.
    expect(shown()).toBe('AX');
    show(modal('B'), alert('Y'));
    settle();
    expect(shown()).toBe('Y');
    show(modal('B'));
    settle();
    expect(shown()).toBe('B');
  });
});

describe('on a stack of screens', () => {
  type Routes = { First: undefined; Second: undefined; Third: undefined };
  const Stack = createStackNavigator<Routes>();
  const stack = createNavigationContainerRef<Routes>();
  const Empty = () => null;
  const routes = () =>
    stack
      .getRootState()
      ?.routes.map(({ name }) => name)
      .join(' ');

  function open(Second: ComponentType, Third: ComponentType = Empty) {
    render(
      <NavigationContainer ref={stack}>
        <Stack.Navigator>
          <Stack.Screen name="First" component={Empty} />
          <Stack.Screen name="Second" component={Second} />
          <Stack.Screen name="Third" component={Third} />
        </Stack.Navigator>
      </NavigationContainer>,
    );
    // Leaves First below Second, so that there is a screen to go back to.
    act(() => stack.navigate('Second'));
  }

  test('a covered screen’s modal disappears, and returns with its screen', () => {
    open(
      () => modal('A'),
      () => modal('B'),
    );
    expect(shown()).toBe('A');
    act(() => stack.navigate('Third'));
    // A has to fade out before B may open, because both screens use the same queue.
    settle();
    expect(shown()).toBe('B');
    act(() => stack.goBack());
    settle();
    expect(shown()).toBe('A');
  });

  test.each([
    ['the back key', { type: 'GO_BACK' }, true, 'First Second'],
    ['the swipe', StackActions.pop(), true, 'First Second'],
    ['a move onward', StackActions.replace('Third'), true, 'First Third'],
    ['the back key with the guard off', { type: 'GO_BACK' }, false, 'First'],
  ])('the leave guard and %s', (_way, action, isOn, left) => {
    const ask = jest.fn();
    open(function Guarded() {
      useLeaveGuard(isOn, ask);
      return null;
    });
    act(() => stack.dispatch(action));
    expect(routes()).toBe(left);
    // The guard asks once where it holds the screen back. Replacing the screen passes without a
    // question, even with the guard on.
    expect(ask).toHaveBeenCalledTimes(left === 'First Second' ? 1 : 0);
    if (!ask.mock.lastCall) return;
    // The guard hands over a function that carries out the move it held back.
    act(() => ask.mock.lastCall[0]());
    expect(routes()).toBe('First');
  });
});
