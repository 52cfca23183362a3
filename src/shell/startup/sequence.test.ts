/*
 * Runs the launch's `init` on fake timers with a replaced `fetch`, and checks what the app shows
 * at each stage. Before each test, content as from an earlier launch is written to storage.
 * `answerWith` then decides how the request for static content ends, `pass` moves the clock, and
 * hooks rendered with `useShown` tell which content counts. The cases are a late answer, broken
 * answers that must be asked for again, and refusals that must not.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useStatics } from '@/config/homeStatics';
import { useZennoCashbackPercentage, useZennoPercentage } from '@/config/membership';
import { getCurrentRemoteConfig } from '@/config/remoteConfig';
import { useScreenStrings } from '@/config/screenStrings';
import { KEYS } from '@/config/storageKeys';
import { fonts } from '@/platform/fonts';
import { keyValue } from '@/platform/keyValue';
import { init } from './sequence';

const FONT = 'https://x.example/festive.ttf';
/**
 * Has no `discount_percent_cashback`, so `takePercent` skips it and the first test expects a
 * cashback of 0. The 5 percent becomes 0.05.
 */
const STORED = { mto_edt: 20, zennoPoints: { discount_percent: 5 }, loginContent: { btn_text: 'Stored' } };
const NEW = {
  mto_edt: 14,
  zennoPoints: { discount_percent: 10, discount_percent_cashback: 2 },
  loginContent: { btn_text: 'New' },
  fonts: { Festive: FONT },
};

/**
 * The expected arrays below list their values in this order.
 */
const useShown = () => [useStatics().mto_edt, useZennoPercentage(), useZennoCashbackPercentage(), useScreenStrings('LOGIN').btn_text];
const steps = { onFontsLoaded: jest.fn(), onMembershipRead: jest.fn(), finishLoading: jest.fn(), onUpdateRequired: jest.fn() };
const register = jest.spyOn(fonts, 'register').mockReturnValue();
jest.spyOn(fonts, 'load').mockResolvedValue();

/** The answer to every request for the static content. Other requests fail as `others` does. */
function answerWith(statics: () => Promise<Response>, others = () => Promise.reject<Response>(new TypeError('Network request failed'))) {
  const asked = jest.fn(statics);
  // Each test calls this anew, as `clearAllMocks` forgets the calls but keeps the implementation
  // of the test before.
  jest.spyOn(globalThis, 'fetch').mockImplementation((url) => (String(url).includes('combinedHomeStatics') ? asked() : others()));
  return asked;
}
/**
 * The async variant also lets promises settle between timers, so `pass(0)` is enough to work
 * through an answer that has just come. `act` applies the state updates to the rendered hooks.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // Written again for each test, because a test that ends with `NEW` has stored that over it.
  await keyValue.set(KEYS.RUVO_APP_STATIC_CONTENT, JSON.stringify(STORED));
  await keyValue.set('vendors:remoteConfig', '{"values":{"disable_fomo":"no"},"fetchedAt":0}');
});
afterEach(() => jest.useRealTimers());

test('what the last launch has stored counts until the shop answers, which updates what is already rendered', async () => {
  let answer!: (late: Response) => void;
  const late = new Promise<Response>((resolve) => (answer = resolve));
  answerWith(
    () => late,
    () => new Promise(() => undefined),
  );
  init(steps);
  // Neither the static content nor the other requests settle, so only the limit of 5000 ms lets
  // `init` go on.
  await pass(5000);
  expect(steps.onMembershipRead).toHaveBeenCalled();
  expect(getCurrentRemoteConfig()).toMatchObject({ disable_fomo: 'no', cart_show_free_gift: expect.any(String) });
  const { result } = await renderHook(useShown);
  expect(result.current).toEqual([20, 0.05, 0, 'Stored']);

  answer(Response.json({ success: true, data: { home_static_data: NEW } }));
  await pass(0);
  // The answer came after `init` had gone on, so the steps that read content ran a second time: 10
  // percent gives 0.1 and 2 percent gives 0.02.
  expect(result.current).toEqual([14, 0.1, 0.02, 'New']);
  expect(register).toHaveBeenLastCalledWith({ Festive: FONT });
});

test.each([
  ['there is no line', () => Promise.reject(new TypeError('Network request failed'))],
  ['a proxy answers', async () => new Response('<h1>Bad gateway</h1>', { status: 502 })],
  ['the answer breaks off', async () => new Response('{"success":true,"data":{"home_sta')],
  ['the answer is empty', async () => new Response('')],
  ['the answer lacks the content', async () => Response.json({ success: true, data: { home_static_data: {} } })],
])('if %s, the launch doesn’t wait, and the content comes once the shop answers', async (_trouble, fail) => {
  const asked = answerWith(fail);
  init(steps);
  // Here the other requests fail at once, so `init` goes on without using up its 5000 ms.
  await pass(100);
  expect(steps.onMembershipRead).toHaveBeenCalled();
  const { result } = await renderHook(useShown);
  expect(result.current[0]).toBe(20);

  await pass(10_000);
  // `fetch` calls `asked` for each request, so a retry made from now on gets the full content.
  asked.mockImplementation(async () => Response.json({ success: true, data: { home_static_data: NEW } }));
  await pass(60_000);
  expect(result.current).toEqual([14, 0.1, 0.02, 'New']);
  const requests = asked.mock.calls.length;
  // After the content has come the retries must stop, so five more minutes add no request.
  await pass(300_000);
  expect(asked).toHaveBeenCalledTimes(requests);
});

test.each([
  ['a refusal', () => Response.json({ success: false })],
  ['a 403, which if repeated would sign out whoever signs in later,', () => Response.json({ success: false }, { status: 403 })],
])('%s is an answer, and isn’t asked about again', async (_which, answer) => {
  const asked = answerWith(async () => answer());
  init(steps);
  await pass(300_000);
  expect(asked).toHaveBeenCalledTimes(1);
});
