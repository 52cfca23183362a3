/*
 * Tests `PagedList` without a server: `slowShop` keeps each page request open until the test
 * answers or fails it. Requests are named by request and page, such as 'all 2', which shows what
 * the list asked for. After an answer, `settle` must run before the state is read, as the list
 * takes answers in asynchronously.
 */
import { PagedList } from './pagedList';

type Piece = { id: number };
const pieces = (...ids: number[]) => ({ items: ids.map((id) => ({ id })) });

/** A list whose requests are answered only when the test says so, in any order. */
function slowShop() {
  const requests: { name: string; answer: (value: unknown) => void; fail: () => void }[] = [];
  const failures: unknown[] = [];
  const list = new PagedList<string, Piece>({
    fetchPage: (request, page) =>
      new Promise((resolve, reject) =>
        requests.push({ name: `${request} ${page}`, answer: (value) => resolve(value as never), fail: () => reject(new Error('offline')) }),
      ),
    onFailure: (error) => failures.push(error),
  });
  // The timer fires after the waiting promise callbacks have run, so by then the list has taken in
  // the answer. `last()` needs no such wait after a load, as the list calls `fetchPage` before its
  // first `await`.
  const settle = () => new Promise((resolve) => setTimeout(resolve, 0));
  const last = () => requests[requests.length - 1];
  const ids = () => list.read().items.map(({ id }) => id);
  return { list, requests, failures, settle, last, ids };
}

test('a late answer to an older request changes nothing, neither a first page nor a further one', async () => {
  const { list, requests, settle, ids } = slowShop();
  list.load('rings');
  list.load('chains');
  requests[1].answer(pieces(1, 2));
  await settle();
  requests[0].answer(pieces(9));
  await settle();
  expect(ids()).toEqual([1, 2]);

  // Request 2 is page 2 of 'chains'. Loading 'studs' makes it outdated, so its answer neither adds
  // item 3 nor ends the loading.
  list.loadMore();
  list.load('studs');
  requests[2].answer(pieces(3));
  await settle();
  expect(list.read().status).toBe('loading');
  requests[3].answer(pieces(5));
  await settle();
  expect(list.read()).toMatchObject({ status: 'ready', shown: 'studs', items: [{ id: 5 }] });
});

test('further pages follow the request on screen; a refresh tries the latest one again', async () => {
  const { list, failures, settle, last, ids } = slowShop();
  list.load('all');
  last().answer(pieces(1, 2));
  await settle();
  list.load('gold');
  last().fail();
  await settle();
  expect(failures).toHaveLength(1);
  expect(list.read()).toMatchObject({ status: 'ready', shown: 'all' });

  // After the failure `shown` is still 'all' and `nextPage` still 2, while `latest` is 'gold'.
  // Hence 'all 2' here, but 'gold 1' on the refresh below.
  list.loadMore();
  expect(last().name).toBe('all 2');
  last().answer(pieces(2, 3));
  await settle();
  expect(ids()).toEqual([1, 2, 3]);

  list.refresh();
  expect(last().name).toBe('gold 1');
});

test('pages come one at a time, until one is empty; a new first page starts over', async () => {
  const { list, requests, settle, last, ids } = slowShop();
  list.load('all');
  last().answer(pieces(1));
  await settle();
  list.loadMore();
  // The first call has already set `loadingMore`, so this one finds the list busy and returns.
  list.loadMore();
  expect(requests).toHaveLength(2);
  last().fail();
  await settle();
  expect(list.read()).toMatchObject({ status: 'failedMore', isLast: false });
  list.loadMore();
  expect(requests.map(({ name }) => name)).toEqual(['all 1', 'all 2', 'all 2']);
  last().answer(pieces());
  await settle();
  list.loadMore();
  expect(requests).toHaveLength(3);

  // A first page with items sets `nextPage` back to 2 and `isLast` to false, so the list can grow
  // again after the empty page had ended it.
  list.refresh();
  last().answer(pieces(7));
  await settle();
  list.loadMore();
  expect(last().name).toBe('all 2');
  expect(ids()).toEqual([7]);
});

test('an answer without a list, and entries that are no products, do no harm', async () => {
  const { list, settle, last, ids } = slowShop();
  list.load('all');
  last().answer({ items: [null, { id: 1 }, {}, { id: 1 }] });
  await settle();
  list.refresh();
  last().answer({});
  await settle();
  expect(ids()).toEqual([1]);
});

test.each<[string, (requests: { answer: (value: unknown) => void; fail: () => void }) => void]>([
  ['fails', ({ fail }) => fail()],
  ['holds no list', ({ answer }) => answer({})],
])('a first page that %s counts as failed, not as empty, and can be tried again', async (_, end) => {
  const { list, failures, settle, last, ids } = slowShop();
  list.load('all');
  end(last());
  await settle();
  expect(list.read()).toMatchObject({ status: 'failed', error: expect.any(Error) });
  expect(failures).toEqual([]);
  list.refresh();
  last().answer(pieces(1));
  await settle();
  expect([list.read().status, ids()]).toEqual(['ready', [1]]);
});

test('empty pages before the last are skipped, though not for ever', async () => {
  const { list, requests, settle, last, ids } = slowShop();
  const gap = { items: [], isLast: false };
  list.load('all');
  for (const answer of [gap, pieces(1)]) {
    last().answer(answer);
    await settle();
  }
  // Page 1 was empty and page 2 held the item, all within one load, so `version` went up once and
  // the next page is 3.
  expect([list.read().version, ids()]).toEqual([1, [1]]);
  list.loadMore();
  expect(last().name).toBe('all 3');
  // Pages 3 to 6 are skipped, and page 7, the fifth empty one, ends the try without marking the
  // list as finished. The limit of 50 stops the loop if the list never comes to rest.
  while (list.read().status === 'loadingMore' && requests.length < 50) {
    last().answer(gap);
    await settle();
  }
  expect(list.read()).toMatchObject({ status: 'ready', isLast: false });
});

test('a quiet load doesn’t end a request that is under way', async () => {
  const { list, requests, settle, last } = slowShop();
  list.load('all');
  last().answer(pieces(1));
  await settle();
  list.load('rings');
  // 'rings' is still loading, so this returns before `ask`. Another `begin` there would make the
  // answer to 'rings' count as outdated.
  list.loadQuietly('all', () => true);
  requests[1].answer(pieces(2));
  await settle();
  expect(list.read()).toMatchObject({ status: 'ready', shown: 'rings' });
});
