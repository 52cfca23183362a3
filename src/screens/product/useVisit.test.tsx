/*
 * Checks the two timers of a visit with fake time: the total reported by `useTimeOnPage` and the
 * five seconds of `useViewTask`. Focus is a plain variable that the mocks read, so a test changes
 * it and then renders again or lets time pass.
 */
import { renderHook } from '@testing-library/react-native';
import type { ProductMini } from '@/records';
import { store } from '@/store';
import { setCurrentRewardIdAction } from '@/store/actions';
import { reportTimeOnPage } from './reports';
import { useTimeOnPage, useViewTask } from './useVisit';

/**
 * Jest moves the `jest.mock` calls to the top and lets their factories use outer variables only if
 * the names begin with `mock`.
 */
let mockFocused = true;
/**
 * A single object, so `go` stays the same between renders and the effect that depends on it
 * doesn't restart.
 */
const mockGo = { isFocused: () => mockFocused };
jest.mock('./reports');
jest.mock('@/components/useScreenFocus', () => ({ useScreenFocus: () => mockFocused }));
jest.mock('@/navigation/go', () => ({ useGo: () => mockGo }));

beforeEach(() => {
  jest.useFakeTimers();
  mockFocused = true;
});
afterEach(() => jest.useRealTimers());

test('the time is reported when the product has loaded and whenever the shopper leaves; the time away does not count', () => {
  const ring = { id: 7, title: 'Ring' } as ProductMini;
  const { rerender, unmount } = renderHook((product?: ProductMini) => useTimeOnPage(7, product));
  // In each step the time passes first and the focus changes after it. The product arrives after
  // 300 ms, 2000 more make 2300 when the shopper leaves, the 30 seconds away are dropped, and the
  // last 1000 make 3300.
  for (const [ms, isFocused] of [
    [300, true],
    [2000, false],
    [30_000, true],
  ] as const) {
    jest.advanceTimersByTime(ms);
    mockFocused = isFocused;
    rerender(ring);
  }
  jest.advanceTimersByTime(1000);
  unmount();
  expect(jest.mocked(reportTimeOnPage).mock.calls).toEqual([
    [{ id: 7 }, 300],
    [ring, 2300],
    [ring, 3300],
  ]);
});

test.each([
  ['product_page_view', true, true],
  ['product_page_view', false, false],
  ['collection_scroll', true, false],
])('five seconds with the task %s, in front: %s', (type, isFocused, isDone) => {
  store.dispatch(setCurrentRewardIdAction({ id: 1, type }));
  renderHook(useViewTask);
  // Set after the hook has started its timer, so the focus that counts is the one at the end of
  // the five seconds.
  mockFocused = isFocused;
  jest.advanceTimersByTime(4999);
  expect(store.getState().settings.currentRewardId).not.toBeNull();
  jest.advanceTimersByTime(1);
  expect(store.getState().settings.currentRewardId === null).toBe(isDone);
});
