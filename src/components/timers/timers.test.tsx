/*
 * Checks the countdown texts as plain functions, then a rendered `Timer` on a fake clock. The
 * screen's focus is mocked, so a test pauses or resumes the countdown by changing `mockSeen` and
 * rendering again.
 */
import { act, render, screen } from '@testing-library/react-native';
import { clockText, offerText } from './countdownTexts';
import { Timer } from './Timer';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with "mock". The value is read on each call, so a change counts from the next
 * render.
 */
let mockSeen = true;
jest.mock('../useScreenFocus', () => ({ useScreenFocus: () => mockSeen }));

const span = ({ d = 0, h = 0, m = 0, s = 0 }) => (((d * 24 + h) * 60 + m) * 60 + s) * 1000;

test.each([
  [clockText, span({ m: 1, s: 1 }), '01:01'],
  [clockText, 59_600, '00:59'],
  [clockText, span({ m: 100, s: 5 }), '100:05'],
  [clockText, 0, '00:00'],
  [clockText, -1, null],
  [clockText, NaN, null],
  [offerText, span({ d: 1, h: 2, m: 3, s: 4 }), '01d 02h '],
  [offerText, span({ h: 2, m: 3, s: 4 }), '02h 03m'],
  [offerText, span({ m: 3, s: 4 }), '03m 04s'],
  [offerText, span({ s: 45 }), '00m 45s'],
  [offerText, span({ d: 1, m: 3, s: 4 }), '01d  04s'],
  [offerText, 0, null],
  [offerText, NaN, null],
])('%p says of %d milliseconds: %p', (textOf, remaining, text) => expect(textOf(remaining)).toBe(text));

describe('a countdown on the screen', () => {
  const now = Date.UTC(2026, 0, 1);
  const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

  beforeEach(() => {
    mockSeen = true;
    jest.useFakeTimers({ now });
  });
  afterEach(() => jest.useRealTimers());

  // At exactly 2 s the text is still 00:00; the tick at 3 s gives null and ends it. After 10 s, an
  // end at 70 s leaves 01:00.
  test('ends once, and starts again with a new end', () => {
    const onEnd = jest.fn();
    render(<Timer endTime={now + 2000} timeoutReached={onEnd} />);
    expect(screen.getByText('00:02')).toBeTruthy();
    pass(10);
    expect(screen.toJSON()).toBeNull();
    expect(onEnd).toHaveBeenCalledTimes(1);

    screen.rerender(<Timer endTime={now + 70_000} timeoutReached={onEnd} />);
    expect(screen.getByText('01:00')).toBeTruthy();
  });

  test('pauses under another screen, and catches up when that closes', () => {
    const onEnd = jest.fn();
    // Makes a new element each time, since React may skip rendering one it already has.
    const timer = () => <Timer endTime={now + 5000} timeoutReached={onEnd} />;
    render(timer());
    mockSeen = false;
    screen.rerender(timer());
    expect(jest.getTimerCount()).toBe(0);
    pass(60);
    expect(onEnd).not.toHaveBeenCalled();

    mockSeen = true;
    screen.rerender(timer());
    expect(screen.toJSON()).toBeNull();
    expect(onEnd).toHaveBeenCalledTimes(1);
  });

  test('does not run without an end', () => {
    render(<Timer endTime={0} />);
    pass(5);
    expect(screen.getByText('30:00')).toBeTruthy();
  });
});
