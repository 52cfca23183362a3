/*
 * Tests the queue behind `navigate` with fake timers and a `navigationRef` whose readiness is set
 * by hand and whose dispatched route names land in `opened`. The queue and its timer belong to the
 * module and outlive a test, so each test has to end with nothing waiting.
 */
import { appInSight } from '@/utils/appInSight';
import { navigate, navigationRef } from './navigate';

const opened: string[] = [];
const ready = jest.spyOn(navigationRef, 'isReady').mockReturnValue(false);
jest.spyOn(navigationRef, 'dispatch').mockImplementation((action) => {
  opened.push((action as { payload: { name: string } }).payload.name);
});

beforeEach(() => {
  jest.useFakeTimers();
  ready.mockReturnValue(false);
  opened.length = 0;
});

test('requests that wait for a navigator open in their order', () => {
  navigate('Home');
  jest.advanceTimersByTime(900);
  navigate('ProductPage');
  expect(opened).toEqual([]);
  ready.mockReturnValue(true);
  navigate('Cart');
  expect(opened).toEqual(['Home', 'ProductPage', 'Cart']);
});

// Each request tries the whole queue. Home spends one of its 30 tries at once, 28 in the 14
// seconds and the last when Cart is requested.
test('a request waits about 15 seconds, no longer', () => {
  navigate('Home');
  jest.advanceTimersByTime(14_000);
  navigate('Cart');
  jest.advanceTimersByTime(1500);
  ready.mockReturnValue(true);
  jest.advanceTimersByTime(1000);
  expect(opened).toEqual(['Cart']);
});

test('beneath the start-up’s loader a request waits for a slow line, however long that takes', () => {
  appInSight.set(false);
  ready.mockReturnValue(true);
  navigate('ProductPage');
  jest.advanceTimersByTime(60_000);
  expect(opened).toEqual([]);
  appInSight.set(true);
  jest.advanceTimersByTime(500);
  expect(opened).toEqual(['ProductPage']);
});
