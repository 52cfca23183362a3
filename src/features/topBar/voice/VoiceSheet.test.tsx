/*
 * Drives the voice sheet with a fake speech recogniser and fake timers. The mocked module keeps
 * its listeners in a set, `emit` calls those of one event name, and `pass` moves the clock while
 * pending promises settle. Tests render through `open`, which fixes the answer to the permission
 * request first, because the sheet begins to listen as soon as it is mounted.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ExpoSpeechRecognitionModule } from 'expo-speech-recognition';
import { Alert } from 'react-native';
import * as device from '@/platform/device';
import { VoiceSheet } from './VoiceSheet';

/**
 * The name has to begin with `mock`: jest moves the factory below to the top of the module and
 * lets it use only outer variables named like that.
 */
const mockListeners = new Set<{ name: string; hear: (event: unknown) => void }>();
jest.mock('expo-speech-recognition', () => ({
  ExpoSpeechRecognitionModule: {
    getPermissionsAsync: async () => ({ granted: false }),
    requestPermissionsAsync: jest.fn(),
    isRecognitionAvailable: () => false,
    start: jest.fn(),
    abort: jest.fn(),
    addListener(name: string, hear: (event: unknown) => void) {
      const listener = { name, hear };
      mockListeners.add(listener);
      return { remove: () => mockListeners.delete(listener) };
    },
  },
}));

const recogniser = jest.mocked(ExpoSpeechRecognitionModule);
/**
 * Goes through a copy, so a handler that adds or removes listeners doesn't change who hears this
 * event.
 */
const emit = (name: string, event?: object) => act(() => [...mockListeners].forEach((listener) => listener.name === name && listener.hear(event)));
const say = (transcript: string, isFinal = true) => emit('result', { isFinal, results: [{ transcript }] });
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const onResult = jest.fn();

async function open(permission: object = { granted: true }) {
  recogniser.requestPermissionsAsync.mockImplementation(async () => permission as never);
  render(<VoiceSheet onResult={onResult} onClose={() => {}} />);
  // Moves no time, but lets the answer about the permission arrive, so that events emitted next
  // find their listeners.
  await pass(0);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test('the newest final result is passed on after it was shown for a while', async () => {
  await open();
  emit('start');
  say('ri', false);
  await pass(1000);
  expect(screen.getByText('Listening...')).toBeTruthy();
  say('rings');
  await pass(1000);
  say('gold rings');
  emit('end');
  // With the 1 ms below this makes 2500 ms since "gold rings". The wait for "rings" began 1000 ms
  // earlier and would have ended within this step if the newer result hadn't cancelled it.
  await pass(2499);
  expect(screen.getByText('Searching...')).toBeTruthy();
  expect(onResult).not.toHaveBeenCalled();
  await pass(1);
  expect(onResult.mock.calls).toEqual([['gold rings']]);
});

test('closed before that, it passes nothing on and releases the microphone', async () => {
  await open();
  say('rings');
  screen.unmount();
  await pass(3000);
  expect(onResult).not.toHaveBeenCalled();
  expect(recogniser.abort).toHaveBeenCalled();
  expect(mockListeners.size).toBe(0);
});

test('closed while the phone still asks for permission, it never begins to listen', async () => {
  let answer = (_: object) => {};
  // The mock is an async function, so it adopts this promise, and the request stays open until
  // `answer` is called.
  await open(new Promise((resolve) => (answer = resolve)));
  screen.unmount();
  answer({ granted: true });
  await pass(0);
  expect(recogniser.start).not.toHaveBeenCalled();
});

test('a refusal offers the settings', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  await open({ granted: false });
  expect(alert.mock.calls[0][2]?.map(({ text }) => text)).toEqual(['Close', 'Open Settings']);
  expect(screen.getByText('Tap to speak')).toBeTruthy();
  expect(recogniser.start).not.toHaveBeenCalled();
});

test('an Android phone without a speech service says so', async () => {
  const platform = jest.replaceProperty(device, 'platform', 'android');
  await open();
  // Put back before the expectations, so that a failing one doesn't leave Android set for the
  // tests after it.
  platform.restore();
  expect(screen.getByText('Voice search isn’t available')).toBeTruthy();
  expect(recogniser.start).not.toHaveBeenCalled();
});

test('after silence a tap listens again, and the late end of the first try doesn’t end the second', async () => {
  await open();
  emit('start');
  emit('error', { error: 'no-speech' });
  fireEvent.press(screen.getByLabelText('Speak again'));
  await pass(1000);
  emit('end');
  expect(recogniser.start).toHaveBeenCalledTimes(2);
  expect(screen.getByText('Listening...')).toBeTruthy();
});
