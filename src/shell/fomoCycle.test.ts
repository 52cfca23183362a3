/*
 * Runs the notice cycle on fake timers and records in `shown` the text of whatever it displays,
 * with undefined for a hidden notice.
 */
import type { FomoItem } from '@/api/home';
import { startFomo } from './fomoCycle';

const SECOND = 1000;
const times = { gap: 30 * SECOND, stay: 5 * SECOND, quiet: 60 * SECOND };
const notice = (text?: string): FomoItem => ({ content: { texts: text ? [{ text }] : [] } });

let route: string | undefined;
let current: FomoItem | null;
let shown: (string | undefined)[];
/**
 * Reads `current` at each call, so a test can change the next notice midway.
 */
const fetchNotice = jest.fn(async () => current);

/** What is on the screen after some seconds: a notice's text, or nothing. */
const after = async (seconds: number) => {
  await jest.advanceTimersByTimeAsync(seconds * SECOND);
  return shown.at(-1);
};

const start = () => startFomo({ times, currentRoute: () => route, fetchNotice, display: (next) => shown.push(next?.content?.texts?.[0]?.text) });

beforeEach(() => {
  jest.useFakeTimers();
  [route, current, shown] = ['Home', notice('first'), []];
  fetchNotice.mockClear();
});
afterEach(() => jest.useRealTimers());

test('a notice stays for its time, is not repeated, and the next one comes after the gap', async () => {
  start();
  expect(await after(5)).toBe('first');
  expect(await after(1)).toBeUndefined();
  expect(await after(30)).toBeUndefined();
  current = notice('second');
  expect(await after(30)).toBe('second');
  // Requests fall at 0, 35.4 and 65.4 seconds: 5.2 to hide the notice, 30.2 to the next poll,
  // which brings the same text, then another gap of 30.
  expect(fetchNotice).toHaveBeenCalledTimes(3);
});

test('after a notice is closed, the next one comes only after the quiet time; after the end, none comes', async () => {
  const fomo = start();
  await after(1);
  fomo.dismiss();
  current = notice('second');
  // Dismissed at second 1, the cycle polls again at 61.2: nothing at 60, the second notice by 62.
  expect(await after(59)).toBeUndefined();
  expect(await after(2)).toBe('second');
  fomo.end();
  current = notice('third');
  // The end also cancels the pending hiding, so the last recorded text remains.
  expect(await after(600)).toBe('second');
});

// Within 61 seconds, failures are retried at 0, 20, 40 and 60; a notice without a text waits for
// the gap, so at 0, 30 and 60.
test.each([
  ['in the cart no notice is requested', () => (route = 'Cart'), 0],
  ['after a failure the next request comes twenty seconds later', () => fetchNotice.mockRejectedValue(new Error('offline')), 4],
  ['a notice without a text is never shown', () => (current = notice()), 3],
])('%s', async (_, happens, requests) => {
  happens();
  start();
  await after(61);
  expect(shown).toEqual([]);
  expect(fetchNotice).toHaveBeenCalledTimes(requests);
  // `mockClear` forgets only the calls, so the rejection must be undone here.
  fetchNotice.mockImplementation(async () => current);
});
