/*
 * Replaces the system's alert with a fake that holds at most one open dialog, and checks how
 * `showDialog` queues its questions. The tests press or dismiss through `open`, move the app with
 * `bring`, and read the pressed buttons from `answers`.
 */
import { Alert, AppState, type AlertButton, type AlertOptions, type AppStateStatus } from 'react-native';
import { showDialog } from './dialog';

const answers: string[] = [];
/** The open dialog. As on Android, a second one closes it without an answer. */
let open: { title: string; press: (text: string) => void; dismiss: () => void } | undefined;

jest.spyOn(Alert, 'alert').mockImplementation((title: string, _message?: string, buttons: AlertButton[] = [], options?: AlertOptions) => {
  // An alert requested while the app is away is lost, so a queue that didn't wait would fail the
  // first test.
  if (AppState.currentState !== 'active') return;
  // Clears `open` before answering, because the answer may show the next dialog at once, and that
  // one must not be erased.
  const closing = (answer?: () => void) => {
    open = undefined;
    answer?.();
  };
  open = {
    title,
    press: (text) => closing(buttons.find((button) => button.text === text)?.onPress),
    dismiss: () => closing(options?.onDismiss),
  };
});

/**
 * The state is set before the listeners run, as they read it from `AppState` and not from their
 * argument.
 */
function bring(state: AppStateStatus) {
  AppState.currentState = state;
  jest.mocked(AppState.addEventListener).mock.calls.forEach(([, listener]) => listener(state));
}

const button = (text: string, isCancel = false) => ({ text, isCancel, onPress: () => void answers.push(text) });

test('each question opens when the app is in front and the one before it is answered', () => {
  bring('background');
  showDialog('Paid?', '', [button('Wait', true), button('Pay again')]);
  showDialog('Leave?', '', [button('Yes'), button('No', true)]);
  expect(open).toBeUndefined();
  bring('active');
  expect(open?.title).toBe('Paid?');
  open?.press('Pay again');
  expect(open?.title).toBe('Leave?');
  // Dismissing counts as the cancel button, so "No" is recorded.
  open?.dismiss();
  expect(open).toBeUndefined();
  expect(answers).toEqual(['Pay again', 'No']);
});

test('a dialog that only offers to do something stays until she does it', () => {
  // The list is shared by the tests and still holds the answers of the one before.
  answers.length = 0;
  showDialog('App Update', '', [button('Update')]);
  open?.dismiss();
  // With no harmless button to fall back on, the dismissed dialog is open again and nothing was
  // answered.
  expect([open?.title, answers]).toEqual(['App Update', []]);
  open?.press('Update');
  expect([open, answers]).toEqual([undefined, ['Update']]);
});
