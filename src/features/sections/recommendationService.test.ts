/*
 * Checks the recommendation requests and the conversion of their answers. `fetch` is replaced, so
 * nothing leaves the machine, and each test that sends something sets its own answer first.
 */
import { getNetcoreItems, getRecomemdedPayload, transformNetcorePayload } from './recommendationService';

const sent = jest.spyOn(globalThis, 'fetch');
afterEach(() => jest.useRealTimers());

test('the service gets the shopper’s id, and nothing that is meant for the shop’s own server', async () => {
  sent.mockImplementation(async () => new Response('{"result":[]}'));
  expect((await getNetcoreItems(getRecomemdedPayload(''))).data).toEqual({ result: [] });
  // The spy's calls add up over the file, so index 0 is this request because this test runs first.
  const [address, request] = sent.mock.calls[0];
  expect(address).toMatch(/recommendations\/$/);
  // An exact comparison: one more header, such as a login token, would fail the test.
  expect(request?.headers).toEqual({ 'Content-Type': 'application/json' });
  expect(JSON.parse(request?.body as string)).toMatchObject({
    rec_type: 'boxx',
    page_num: 1,
    query: { userid: '', boxx_token_id: '', num: 15, product_ids: [''] },
  });
});

test('a request that takes too long is cancelled', async () => {
  jest.useFakeTimers();
  // This promise never settles by itself; it rejects when the request's signal is aborted.
  sent.mockImplementation(
    (_, request) => new Promise((_resolve, reject) => request?.signal?.addEventListener('abort', () => reject(new Error('aborted')))),
  );
  // The expectation is attached before the clock moves, so the rejection already has a handler
  // when it comes. The message must be the client's own, not "aborted".
  const answer = expect(getNetcoreItems(getRecomemdedPayload(7))).rejects.toThrow('too long');
  await jest.advanceTimersByTimeAsync(10_000);
  await answer;
});

test('its products are converted to the app’s type; one without properties is skipped', () => {
  const properties = {
    name: 'Ring',
    msp_val: 899,
    mrp_val: 999,
    rating: 4.5,
    num_reviews: 3,
    image: '//cdn/ring.jpg',
    lastUpdatedFromFeedOn: '2026-01-01T00:00:00Z',
  };
  // The second entry and the `null` are dropped. The last has no category, so its type becomes an
  // empty text.
  const products = transformNetcorePayload([
    { id: 1, properties: { ...properties, category: ['Rings', 'Gifts'] } },
    { id: 2 },
    null,
    { id: 3, properties },
  ]);
  expect(products).toMatchObject([
    {
      id: 1,
      title: 'Ring',
      price: 899,
      compare_at_price: 999,
      avg_review: 4.5,
      image_url: 'https://cdn/ring.jpg',
      product_type: 'Rings',
      created_at: 1767225600000,
      in_stock: true,
      tags: '',
    },
    { id: 3, product_type: '' },
  ]);
  expect([undefined, null, 'none'].flatMap(transformNetcorePayload)).toEqual([]);
});
