/*
 * These tests pin down how one backend answer is split into a summary half and a variants half,
 * and how the retry helpers judge that pair. `fetch` is replaced throughout, so each test chooses
 * the bodies and statuses and can count the requests.
 */
import { fetchProductData, fetchProductDataPersonalized } from './productData';
import { resolveApiSuccessfully, retryApi } from './retry';

const sent = jest.spyOn(globalThis, 'fetch');
/**
 * A Response body can be read only once, so the mocks below build a new one for each request.
 */
const answer = (data: unknown, status = 200) => new Response(JSON.stringify({ success: true, data }), { status });

beforeEach(() => sent.mockReset());

test('each half says whether the answer had it', async () => {
  sent.mockImplementation(async () => answer({ product_mini: { id: 7, content: { a: 1 } }, images: ['x'] }));
  expect(await fetchProductData({ id: 7 })).toEqual([
    { status: 200, success: true, data: { success: true, data: { id: 7, content: { a: 1 } } } },
    { status: 400, success: false, data: null },
  ]);
  // The same answer with pictures goes through both fetchers: the plain one drops them, the
  // personalised one passes them on.
  sent.mockImplementation(async () => answer({ variants: [{ id: 1 }], images: ['x'] }));
  expect((await fetchProductData({ id: 7 }))[1].data?.data.images).toEqual([]);
  expect((await fetchProductDataPersonalized({ id: 7 }, false))[1].data?.data.images).toEqual(['x']);
  expect(sent.mock.calls.map(([url]) => String(url).split('?')[1])).toEqual(['id=7&mini=yes', 'id=7&mini=yes', 'id=7']);
});

test('a product is requested at most four times; one good half is enough', async () => {
  // A failed request, then an answer with neither half, then one with variants only, which ends
  // the retries at three.
  sent
    .mockResolvedValueOnce(answer(null, 500))
    .mockResolvedValueOnce(answer({}))
    .mockResolvedValueOnce(answer({ variants: [{ id: 1 }] }));
  expect(await retryApi(() => fetchProductData({ id: 7 }))).toMatchObject([{ success: false }, { success: true }]);
  expect(sent).toHaveBeenCalledTimes(3);

  sent.mockReset();
  sent.mockImplementation(async () => answer({}));
  expect(
    await resolveApiSuccessfully(
      retryApi(() => fetchProductData({ id: 7 })),
      null,
    ),
  ).toBeNull();
  expect(sent).toHaveBeenCalledTimes(4);
});
