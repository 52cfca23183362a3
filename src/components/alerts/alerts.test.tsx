/*
 * Checks alerts, toasts and the error boundary by what is on screen. Fake timers drive the toasts'
 * fades and hold, and `wait` moves them on inside `act`, so that the state changes they cause are
 * rendered before the next check.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { showAlert } from '@/utils/toast';
import { ModalWindow } from '../windows';
import { customActionAlert, CustomToast, ErrorBoundary } from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('an alert runs the pressed button once and stays until its owner removes it', () => {
  const [onYes, onNo] = [jest.fn(), jest.fn()];
  render(customActionAlert(true, false, false, 'Confirm', 'Remove this item?', true, 'Yes', true, 'No', false, onYes, onNo));
  fireEvent.press(screen.getByTestId('custom_alert_positive_action'));
  expect(onYes).toHaveBeenCalledTimes(1);
  expect(onNo).not.toHaveBeenCalled();
  expect(screen.getByText('Remove this item?')).toBeTruthy();
});

test('the close button calls `onClose` and hides the alert', () => {
  const onClose = jest.fn();
  const products = [{ title: 'Ring' }, { title: 'Anklet', hideOos: true }];
  render(customActionAlert(true, false, false, 'Out of stock', '', false, '', true, 'OK', true, undefined, undefined, true, products, true, onClose));
  // The match is exact and case-sensitive, so the title 'Out of stock' isn't counted. Two products
  // give one label, as `hideOos` leaves out the anklet's.
  expect(screen.getAllByText('Out Of Stock')).toHaveLength(1);
  fireEvent.press(screen.getByTestId('custom_alert_close'));
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Anklet')).toBeNull();
});

test('a toast is lost while nothing can show it, and a newer one stays for its full time', () => {
  showAlert('Too early', true);
  render(<CustomToast />);
  expect(screen.queryByText('Too early')).toBeNull();

  act(() => showAlert('First', true));
  wait(2000);
  act(() => showAlert('Second'));
  expect(screen.queryByText('First')).toBeNull();
  // The second toast began at 2000 ms and takes 200 + 3000 + 200 = 3400 ms with its fades, so it
  // is still there 3000 ms later and gone after 3500.
  wait(3000);
  expect(screen.getByText('Second')).toBeTruthy();
  wait(500);
  expect(screen.queryByText('Second')).toBeNull();
});

test('a toast shows once, in the newest window, and outlives it', () => {
  const page = (open: boolean) => (
    <>
      <CustomToast />
      <ModalWindow visible={open} label="Sheet" onClose={() => {}}>
        <Text testID="sheet">Sheet</Text>
      </ModalWindow>
    </>
  );
  const { rerender } = render(page(true));
  act(() => showAlert('Saved', true));
  expect(screen.getAllByText('Saved')).toHaveLength(1);
  expect(screen.getByTestId('sheet').parent?.parent).toContainElement(screen.getByText('Saved'));
  // Closing the window removes its layer, which makes the root's layer the newest, and the same
  // toast moves there for the rest of its time.
  rerender(page(false));
  expect(screen.getByText('Saved')).toBeTruthy();
  wait(4000);
  expect(screen.queryByText('Saved')).toBeNull();
});

test('a part that fails leaves the rest of the page alone', () => {
  // React also reports an error that a boundary catches through `console.error`, which would
  // clutter the test's output.
  const silenced = jest.spyOn(console, 'error').mockImplementation(() => {});
  const Broken = () => {
    throw new Error('broken');
  };
  render(
    <>
      <ErrorBoundary>
        <Broken />
      </ErrorBoundary>
      <Text>Next section</Text>
    </>,
  );
  expect(screen.getByText('Oops! Something went wrong!')).toBeTruthy();
  expect(screen.getByText('Next section')).toBeTruthy();
  silenced.mockRestore();
});
