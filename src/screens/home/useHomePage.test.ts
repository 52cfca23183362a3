/*
 * Checks how the home page loads, falls back, retries and refreshes when its services misbehave.
 * The page request, the recommendations, the network and the load-time report are replaced, and
 * fake timers stand in for waiting. Most tests set the answers first, render the hook, let time
 * pass and compare the status together with the ids of the sections shown.
 */
import { act, renderHook } from '@testing-library/react-native';
import { LoadTimeData } from '@/analytics/reports';
import { HomeApi, type PageSection } from '@/api/home';
import { answer as answerOf } from '@/api/testAnswer';
import { UserApi } from '@/api/user';
import { getNetcoreItems } from '@/features/sections/recommendationService';
import { readHomeCache, saveHomePageItem } from '@/shopper/homeCache';
import { registerToastFunction } from '@/utils/toast';
import { useHomePage } from './useHomePage';

// The rest of the module stays real; just the request for recommendations is replaced.
jest.mock('@/features/sections/recommendationService', () => ({
  ...jest.requireActual('@/features/sections/recommendationService'),
  getNetcoreItems: jest.fn(),
}));

let setReachable = (_reachable: boolean) => {};
jest.mock('@/platform/network', () => ({
  network: {
    // Keeps the hook's listener so that a test can switch the network off and on, and reports it
    // as reachable at once.
    onReachable(listener: (reachable: boolean) => void) {
      setReachable = listener;
      listener(true);
      return () => {};
    },
  },
}));

const fetchPage = jest.spyOn(HomeApi, 'fetchDynamicHomeContent');
const report = jest.spyOn(UserApi, 'updatePageLoadTime').mockResolvedValue(answerOf());
const recommend = jest.mocked(getNetcoreItems);

/**
 * For example, answer('a', 'b') holds sections a and b with index 0 and 1, and answer() is a
 * success with an empty page.
 */
const answer = (...ids: string[]) => answerOf<PageSection[]>(ids.map((id, index) => ({ id, index })));
const cache = { dynamicHomeContent: [{ id: 'cached' }], recoList: [], showLoader10: true };
/**
 * The async form lets promises settle between timers, and act lets React render what follows from
 * them.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const shown = ({ current }: { current: ReturnType<typeof useHomePage> }) => [current.status, current.page.sections.map(({ id }) => id)];

beforeEach(() => {
  jest.useFakeTimers();
  // This clears the recorded calls but keeps implementations, so the recommendations are set again
  // below and each test sets its own page answers.
  jest.clearAllMocks();
  // By default the recommendations fail, so a test that says nothing about them also shows that
  // the page does without.
  recommend.mockRejectedValue(new Error('down'));
  LoadTimeData.updateStartTime(Date.now());
});
afterEach(() => jest.useRealTimers());

test('the load time is reported once per launch', async () => {
  fetchPage.mockResolvedValue(answer('fresh'));
  const { result } = renderHook(() => useHomePage(undefined, true));
  await pass(50);
  act(() => result.current.onRefresh());
  await pass(50);
  // The refresh loads the page a second time, and comparing the whole list of calls fails if that
  // is reported too.
  expect(report.mock.calls).toEqual([[{ page: 'app_load_time', time: expect.any(Number), user_id: expect.anything() }]]);
});

test.each([
  ['hangs', () => new Promise<never>(() => {})],
  ['fails', () => Promise.reject(new Error('down'))],
  ['answers nonsense', () => Promise.resolve({ data: { result: [{ id: 1 }, null] } } as never)],
])('the page shows while the recommendation service %s', async (_, recommendations) => {
  recommend.mockImplementation(recommendations);
  fetchPage.mockResolvedValue(answer('fresh'));
  const { result } = renderHook(() => useHomePage(cache, true));
  // Checked before any time passes: the cached sections are there from the first render, while the
  // status is still loading.
  expect(shown(result)).toEqual(['loading', ['cached']]);
  await pass(50);
  expect(shown(result)).toEqual(['ready', ['fresh']]);
});

// An empty page counts as trouble like the other three, so it must not replace the sections of the
// last visit.
test.each([
  ['fails', () => Promise.reject(new Error('down'))],
  ['is refused', () => Promise.resolve(answerOf<PageSection[]>(null, false))],
  ['never comes', () => new Promise<never>(() => {})],
  ['is empty', () => Promise.resolve(answer())],
])('if the first page %s, the last visit’s stays, and requests go on until one succeeds', async (_, trouble) => {
  // Puts the last visit's page into storage as well, so that the check below can tell whether a
  // bad answer has overwritten it.
  saveHomePageItem(['DYNAMIC_HOME_CONTENT', JSON.stringify(cache.dynamicHomeContent)]);
  fetchPage.mockImplementation(trouble);
  const { result } = renderHook(() => useHomePage(cache, true));
  // Long enough for the request that never comes to count as failed too.
  await pass(8000);
  expect(shown(result)).toEqual(['failed', ['cached']]);
  expect(await readHomeCache()).toMatchObject({ dynamicHomeContent: cache.dynamicHomeContent });
  fetchPage.mockResolvedValue(answer('fresh'));
  await pass(60_000);
  expect(shown(result)).toEqual(['ready', ['fresh']]);
  const requests = fetchPage.mock.calls.length;
  await pass(300_000);
  // Five more minutes bring no further request: the retries end with the first success.
  expect(fetchPage).toHaveBeenCalledTimes(requests);
});

test('the page is requested at once when the network is back', async () => {
  fetchPage.mockRejectedValueOnce(new Error('offline')).mockResolvedValue(answer('fresh'));
  const { result } = renderHook(() => useHomePage(undefined, true));
  await pass(10);
  setReachable(false);
  setReachable(true);
  // The window is just 10 ms, to tell a request made when the network returns from one made by a
  // later retry.
  await pass(10);
  expect(shown(result)).toEqual(['ready', ['fresh']]);
});

test('an answer that comes after a newer one changes nothing', async () => {
  let answerFirst = () => {};
  // The first request gets a promise that the test resolves by hand. The next answer is set after
  // the render, so it goes to the refresh.
  fetchPage.mockReturnValueOnce(new Promise((resolve) => (answerFirst = () => resolve(answer('older')))));
  const { result } = renderHook(() => useHomePage(undefined, true));
  fetchPage.mockResolvedValue(answer('newer'));
  act(() => result.current.onRefresh());
  await pass(10);
  // By now the newer page is in place, and the older answer must be dropped although it is a
  // success.
  answerFirst();
  await pass(10);
  expect(shown(result)).toEqual(['ready', ['newer']]);
});

test('a refresh that fails keeps the page, says so once, and goes on trying', async () => {
  const toasts = jest.fn();
  registerToastFunction(toasts);
  // In order, these serve the first load, the refresh, a retry that fails as well, and the
  // requests after it.
  fetchPage
    .mockResolvedValueOnce(answer('fresh'))
    .mockRejectedValueOnce(new Error('down'))
    .mockRejectedValueOnce(new Error('down'))
    .mockResolvedValue(answer('newer'));
  const { result } = renderHook(() => useHomePage(undefined, true));
  await pass(10);
  act(() => result.current.onRefresh());
  expect(result.current.isRefreshing).toBe(true);
  await pass(10);
  // The refresh ends with its own failure and doesn't wait for the retries, which go on in the
  // background.
  expect(result.current.isRefreshing).toBe(false);
  expect(shown(result)).toEqual(['failed', ['fresh']]);
  await pass(60_000);
  expect(shown(result)).toEqual(['ready', ['newer']]);
  // Two requests failed but one message is shown, since the retry that follows fails silently.
  expect(toasts).toHaveBeenCalledTimes(1);
});
