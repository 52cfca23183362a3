/*
 * Tests the HTTP client together with the identity it puts into its headers: push token, login or
 * guest token, and visitor id. It also pins down which answers reject, which of them sign the
 * shopper out, when a slow request is given up and how a form is sent. `fetch` is mocked, and
 * since tokens live in module memory as well as in storage, the state is reset before each test.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { CommonStateData } from '@/config/commonState';
import { push } from '@/platform/vendors/push';
import { getHeader, getResponse, getResponseSecondary, onForbidden, postResponseFormData } from './client';
import { getVisitorId, updateToken } from './identity';

const sent = jest.spyOn(globalThis, 'fetch');
const answerWith = (body: string, status = 200) => sent.mockImplementation(async () => new Response(body, { status }));

beforeEach(async () => {
  await AsyncStorage.clear();
  // Clearing the storage isn't enough: `identity` holds the token in memory once it was read or
  // written.
  await updateToken('');
  CommonStateData.updateKey('guestToken', null);
});

afterEach(() => jest.useRealTimers());

test('the push token is requested every half hour; until then, and while that fails, the last one is sent', async () => {
  // `advanceTimers` lets the mocked clock run along with real time, so that code waiting for a
  // timer can still finish.
  jest.useFakeTimers({ advanceTimers: true, now: 0 });
  const ask = jest.spyOn(push, 'getToken').mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce('first');
  const token = async () => (await getHeader())['x-validate-token'];
  // The first request for a token fails and gives null, the second gives 'first', and the third
  // call is served from memory, hence two requests.
  expect([await token(), await token(), await token()]).toEqual([null, 'first', 'first']);
  expect(ask).toHaveBeenCalledTimes(2);
  // The extra second makes up for the few milliseconds that had passed on the clock when 'first'
  // was fetched.
  jest.setSystemTime(30 * 60 * 1000 + 1000);
  ask.mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce('second');
  expect([await token(), await token()]).toEqual(['first', 'second']);
});

test('the login token takes precedence over a guest’s; without either the header is empty', async () => {
  const token = async () => (await getHeader()).xaccesstoken;
  expect(await token()).toBe('');
  CommonStateData.updateKey('guestToken', 'guest');
  expect(await token()).toBe('guest');
  await updateToken('asha');
  expect(await token()).toBe('asha');
});

test('the visitor is identified by the profile, else by a guest id that stays the same after a sign-in', async () => {
  const guest = await getVisitorId();
  expect(guest).toMatch(/^[A-Za-z0-9]{30}$/);
  await AsyncStorage.setItem('user_profile', '{"id":7}');
  expect(await getVisitorId()).toBe(7);
  // A stored profile without an id counts as none, so the same guest id must return.
  await AsyncStorage.setItem('user_profile', '{}');
  expect(await getVisitorId()).toBe(guest);
});

test.each([
  ['a page in place of JSON', '<html>Sign in to this network</html>', 200, 0],
  ['half a JSON', '{"success":tr', 200, 0],
  ['a server error', '{"success":false}', 500, 0],
  ['a refused login', '{}', 401, 0],
  ['a token that is no longer valid', '{}', 403, 1],
])('%s rejects; only the last case signs out', async (_case, body, status, signOuts) => {
  const signOut = jest.fn();
  // Replaces the handler of the previous case, so each case counts its own calls.
  onForbidden(signOut);
  answerWith(body, status);
  // An unreadable body rejects even with status 200, and the error keeps that status.
  await expect(getResponse('apps/versionCheck')).rejects.toMatchObject({ response: { status } });
  expect(signOut).toHaveBeenCalledTimes(signOuts);
});

test('a 403 in the body of a successful answer is left to the caller', async () => {
  // The client judges by the HTTP status and by whether the JSON can be parsed; it doesn't look at
  // `status` or `success` inside the body.
  answerWith('{"success":false,"status":403}');
  expect((await getResponse('apps/users/fetchProfile')).data.status).toBe(403);
});

test('a request to the secondary server times out after ten seconds', async () => {
  jest.useFakeTimers();
  sent.mockImplementation(
    (_address, init) => new Promise((_, reject) => init?.signal?.addEventListener('abort', () => reject(new Error('aborted')))),
  );
  // The expectation is attached before the clock moves, so that the rejection finds a handler.
  const answer = expect(getResponseSecondary('retail/getReco')).rejects.toMatchObject({ response: undefined });
  await jest.advanceTimersByTimeAsync(9999);
  expect(sent.mock.lastCall?.[1]?.signal?.aborted).toBe(false);
  await jest.advanceTimersByTimeAsync(2);
  await answer;
});

test('a form is sent without a content type, so that `fetch` adds it with the boundary', async () => {
  answerWith('{"success":true}');
  await postResponseFormData('v2/admin/offline/uploadImage', new FormData());
  const headers = sent.mock.lastCall?.[1]?.headers;
  // `Accept` still names the form's type, as only `Content-Type` is dropped.
  expect(headers).toMatchObject({ Accept: 'multipart/form-data' });
  expect(headers).not.toHaveProperty('Content-Type');
});
