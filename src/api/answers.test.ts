/*
 * Checks how a reply from the shop, or the lack of one, becomes data, a text for the shopper and a
 * verdict on what the shop has done. Requests go through the real `client`, with `fetch` mocked,
 * so statuses, JSON parsing and time limits are tested together with the rules in `answers` that
 * build on them.
 */
import { dataOf, isResultUnknown, isUndecided, messageOf } from './answers';
import { getResponse, postResponseFormData } from './client';

const sent = jest.spyOn(globalThis, 'fetch');
/**
 * Builds a new `Response` per call, because a body can be read only once.
 */
const answerWith = (body: string, status = 200) => sent.mockImplementation(async () => new Response(body, { status }));
const OOPS = 'Oops! Something went wrong';

afterEach(() => jest.useRealTimers());

/** What the shop has done with a request that changes something, and whether it has answered a question. */
const [REFUSED, IGNORED, UNKNOWN] = [
  { mayBeDone: false, isOpen: false },
  { mayBeDone: false, isOpen: true },
  { mayBeDone: true, isOpen: true },
];

// The 502 carries a message too, but it is withheld as technical, while a 4xx message is shown.
test.each([
  ['a refusal', '{"success":false,"message":"No such coupon","data":1}', 200, 'No such coupon', REFUSED],
  ['a refusal without words', '{"success":"true","message":{"code":7}}', 200, OOPS, REFUSED],
  ['a rejected request', '{"message":"No such coupon"}', 404, 'No such coupon', REFUSED],
  ['one of too many requests', '{"message":"Too many tries"}', 429, 'Too many tries', IGNORED],
  ['a request that came too slowly', '', 408, OOPS, IGNORED],
  ['success without data', '{"success":true,"message":"Fetched","data":null}', 200, OOPS, REFUSED],
  ['a server’s error', '{"message":"TypeError at line 7"}', 502, OOPS, UNKNOWN],
  ['half an answer', '{"success":tr', 200, OOPS, UNKNOWN],
])('%s gives no data', async (_case, body, status, message, means) => {
  answerWith(body, status);
  // Turns the rejection into a value. If data came instead, the `instanceof Error` check below
  // would fail.
  const error = await dataOf(getResponse('coupon')).catch((failure: unknown) => failure);
  expect([error instanceof Error, messageOf(error)]).toEqual([true, message]);
  expect({ mayBeDone: isResultUnknown(error), isOpen: isUndecided(error) }).toEqual(means);
});

test('`false` is data; the default is used only where there is none', async () => {
  answerWith('{"success":true,"data":false}');
  expect(await dataOf(getResponse<boolean>('flag'), true)).toBe(false);
  answerWith('{"success":true}');
  expect(await dataOf(getResponse<string[]>('list'), [])).toEqual([]);
});

test.each([
  ['a request', () => getResponse('order'), 20_000],
  ['an upload', () => postResponseFormData('picture', new FormData()), 180_000],
])('%s that hangs ends, with its result unknown', async (_case, ask, limit) => {
  // Must come before `ask()`, or the client would set its time limit on the real clock.
  jest.useFakeTimers();
  sent.mockImplementation((_address, init) => new Promise((_, reject) => init?.signal?.addEventListener('abort', reject)));
  const failure = ask().catch((error: unknown) => error);
  // One millisecond short of the limit: 19,999 for a request. The two added below bring it to
  // 20,001.
  await jest.advanceTimersByTimeAsync(limit - 1);
  expect(sent.mock.lastCall?.[1]?.signal?.aborted).toBe(false);
  await jest.advanceTimersByTimeAsync(2);
  expect([isResultUnknown(await failure), messageOf(await failure)]).toEqual([true, 'The shop isn’t answering. Are you online?']);
});
