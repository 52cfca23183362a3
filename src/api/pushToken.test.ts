/*
 * These tests cover the push token when the push service is slow and when a sign-out overlaps a
 * request.
 */
import { push } from '@/platform/vendors/push';
import { FirebaseTokenData } from './pushToken';

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('requests wait one second at most for the push service, which is called once; its late token is kept', async () => {
  jest.useFakeTimers();
  // The promise's executor runs at once, so `answer` already holds the real resolver when the
  // first request starts.
  let answer = (_token: string) => {};
  const getToken = jest.spyOn(push, 'getToken').mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const first = Promise.all([FirebaseTokenData.get(), FirebaseTokenData.get()]);
  await jest.advanceTimersByTimeAsync(1000);
  expect(await first).toEqual([null, null]);
  // The fake clock stands still here, so this passes only if a later request does not wait another
  // second.
  expect(await FirebaseTokenData.get()).toBeNull();

  answer('late');
  await jest.advanceTimersByTimeAsync(0);
  expect(await FirebaseTokenData.get()).toBe('late');
  expect(getToken).toHaveBeenCalledTimes(1);
});

test('a sign-out replaces the token, also one that was just being requested', async () => {
  const former = await push.getToken();
  const pending = FirebaseTokenData.get();
  // Called before `pending` is awaited, so the renewal falls in the middle of that request.
  FirebaseTokenData.renew();
  await pending;
  const next = await FirebaseTokenData.get();
  expect(next).toBe(await push.getToken());
  expect([null, '', former]).not.toContain(next);
});
