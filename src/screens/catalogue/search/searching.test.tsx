/*
 * Runs the useSearchPage hook without its screen and drives it through searches, typing, going
 * back, filters and further pages. Searches and collection lookups stay open until the test
 * answers them, so answers can come late or in the wrong order. A test usually acts, settles so
 * that the request goes out, answers it by its position, settles again and compares the status and
 * the product ids.
 */
import { act, renderHook } from '@testing-library/react-native';
import { CollectionApi, ProductApi } from '@/api/products';
import { SharingApi } from '@/api/sharing';
import { answer, plainAnswer } from '@/api/testAnswer';
import { go } from '@/navigation/go';
import { registerToastFunction } from '@/utils/toast';
import { textItem } from './searchItems';
import { useSearchPage, type SearchScreen } from './useSearchPage';

// Keeps the page from loading what it shows before a search, which isn't tested here.
jest.mock('@/utils/afterPaint', () => ({ afterPaint: () => () => undefined }));

/** Requests that stay open until the test answers them. */
function openRequests<Body, Sent extends unknown[]>(spy: jest.SpyInstance<Promise<ReturnType<typeof plainAnswer<Body>>>, Sent>) {
  // Filled as requests are made, so answers[1] belongs to the second one and exists only once that
  // was sent. A call that a test rejects with mockRejectedValueOnce never gets here and takes no
  // position.
  const answers: ((body: Body) => void)[] = [];
  spy.mockImplementation(() => new Promise((resolve) => answers.push((body) => resolve(plainAnswer(body)))));
  return { answers };
}

/**
 * Builds page addresses from which the code under test has to extract the handles again.
 */
const page = (...handles: string[]) => ({ products: handles.map((handle) => `/products/${handle}`), total: handles.length });

/**
 * With data, the page opens with a search for that text already under way; without it, nothing has
 * been searched.
 */
function openSearch(data?: string) {
  const searches = openRequests(jest.spyOn(ProductApi, 'getRetailSearchProducts'));
  const lookups = openRequests(jest.spyOn(CollectionApi, 'fetchIdFromHandle'));
  jest
    .spyOn(SharingApi, 'getMultipleProductsFromHandle')
    .mockImplementation(async ({ handles }) => answer(handles.map((handle) => ({ id: handle, price: 1 }))));
  // Replaces the methods on the shared object; each call puts in new mocks, so their counts start
  // at zero.
  Object.assign(go, { push: jest.fn(), back: jest.fn() });
  const props = { route: { params: data ? { data } : undefined } } as unknown as SearchScreen;
  const { result } = renderHook(() => useSearchPage(props));
  // Gives the status and the ids as one string, such as "found ring band"; the ids equal the
  // handles, as the mocked product lookup sets them so. Without products only the status is left.
  const shown = () => `${result.current.results.status} ${result.current.results.products.map(({ id }) => id).join(' ')}`.trim();
  // The timer fires after the promise callbacks that are already waiting, and act applies the
  // state changes they cause.
  const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 0)));
  // The screen is a function because each render replaces result.current, and a value read earlier
  // would be out of date.
  return { screen: () => result.current, searches, lookups, shown, settle };
}

beforeEach(() => {
  // A request that no spy covers fails at once instead of reaching the network.
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('offline'));
});
afterEach(() => jest.restoreAllMocks());

test('a newer search wins over the answer to an older one', async () => {
  const { screen, searches, shown, settle } = openSearch('rings');
  await settle();
  expect([screen().text, shown()]).toEqual(['rings', 'searching']);
  await act(async () => screen().handleClickSearch(textItem('studs')));
  await settle();
  // The second request, for studs, is answered first; the answer for rings then arrives late and
  // must change nothing.
  searches.answers[1](page('stud'));
  await settle();
  searches.answers[0](page('ring'));
  await settle();
  expect(shown()).toBe('found stud');
  act(() => screen().handleClickSearch(textItem('chains')));
  // The products of the previous search disappear at once, before any answer.
  expect(shown()).toBe('searching');
  await settle();
});

test.each([
  ['typing on', (screen: ReturnType<typeof useSearchPage>) => screen.type('rings f')],
  ['going back', (screen: ReturnType<typeof useSearchPage>) => screen.handleBack()],
])('%s drops the answers that are still on their way', async (_, leave) => {
  const { screen, searches, lookups, shown, settle } = openSearch('rings');
  await settle();
  searches.answers[0](page('ring'));
  await settle();
  act(() => screen().results.selectSort({ value: 'price', title: 'Price, low to high' }));
  // Two requests are now open: the search in the new order, and the lookup of the collection's id
  // by its handle.
  act(() => screen().handleClickSearch({ name: 'Rings', handle: 'rings' }));
  await settle();
  act(() => leave(screen()));
  searches.answers[1](page('late ring'));
  lookups.answers[0]({ data: { id: 9 } });
  await settle();
  expect(shown()).toBe('none');
  // The late id must not open the collection any more.
  expect(go.push).not.toHaveBeenCalled();
  // Going back from the results returns to the state before the search and doesn't leave the page.
  expect(go.back).not.toHaveBeenCalled();
});

test('a message appears if a collection can’t be looked up', async () => {
  const { screen } = openSearch();
  jest.mocked(CollectionApi.fetchIdFromHandle).mockRejectedValueOnce(new Error('offline'));
  // The promise's resolve function is registered as the toast function, so awaiting it yields the
  // first message shown. This has to happen before the tap.
  const message = new Promise(registerToastFunction);
  act(() => screen().handleClickSearch({ name: 'Rings', handle: 'rings' }));
  expect(await message).toBe('Oops! Something went wrong');
});

test('filters and sort stay those of the products on screen when a new choice fails', async () => {
  const { screen, searches, shown, settle } = openSearch('rings');
  await settle();
  searches.answers[0]({ ...page('ring'), facets: [{ key: 'color', values: [{ value: 'Pink' }] }] });
  await settle();
  const { groups } = screen().results;
  jest.mocked(ProductApi.getRetailSearchProducts).mockRejectedValueOnce(new Error('offline'));
  act(() => screen().results.applyGroups([{ title: 'color', filters: [{ value: 'Pink', applied: true }] }]));
  await settle();
  expect(shown()).toBe('found ring');
  // Compares by identity: the failed choice must leave the very same groups in place.
  expect(screen().results.groups).toBe(groups);

  // Here void drops the promise, so that act gets no return value and stays synchronous. The next
  // page must then be requested without the filter that failed.
  act(() => void screen().results.end.loadMore());
  await settle();
  expect(jest.mocked(ProductApi.getRetailSearchProducts).mock.lastCall?.[0]).not.toHaveProperty('filter');
});

test('a failed search differs from an empty one, and can be tried again', async () => {
  const { screen, searches, shown, settle } = openSearch();
  jest.mocked(ProductApi.getRetailSearchProducts).mockRejectedValueOnce(new Error('offline'));
  act(() => screen().handleClickSearch(textItem('rings')));
  await settle();
  expect(shown()).toBe('failed');
  act(() => void screen().results.retry());
  await settle();
  // The failed attempt took no position, so the retry is the first open request.
  searches.answers[0]({ products: [] });
  await settle();
  expect(shown()).toBe('nothing');
});

test('a search that is given up before it is rendered never appears', async () => {
  const { screen, searches, shown, settle } = openSearch();
  // Both calls share one act, so the hook doesn't render between them.
  act(() => {
    screen().handleClickSearch(textItem('rings'));
    screen().type('rings f');
  });
  await settle();
  // The request did go out, or there would be nothing to answer here; only its result has to be
  // ignored.
  searches.answers[0](page('ring'));
  await settle();
  expect([screen().text, shown()]).toEqual(['rings f', 'none']);
});

test('the results continue after a page of products that the shop no longer sells', async () => {
  const { screen, searches, shown, settle } = openSearch('rings');
  await settle();
  searches.answers[0](page('ring'));
  await settle();
  // Applies to the next product lookup only: the second page finds an address, but no product for
  // it.
  jest.mocked(SharingApi.getMultipleProductsFromHandle).mockResolvedValueOnce(answer([]));
  act(() => void screen().results.end.loadMore());
  await settle();
  searches.answers[1](page('gone'));
  await settle();
  // The third request comes without another loadMore: the hook goes on by itself after the empty
  // page.
  searches.answers[2](page('band'));
  await settle();
  expect(shown()).toBe('found ring band');
});
