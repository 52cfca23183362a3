/*
 * Checks the logic behind the menu without rendering it: the numbering of nodes, which nodes are
 * open after a series of taps, the columns made from filter options, and where the tree is read
 * from. Only the last group touches storage, and its request is replaced by a spy.
 */
import { HomeApi } from '@/api/home';
import { answer } from '@/api/testAnswer';
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { readTree } from './readTree';
import { columnsOf } from './shortcuts';
import { assignIds, getExpanded, setExpanded, type DrawerMenuItem } from './tree';

/**
 * Repeats the id that `tree.ts` keeps to itself, so the two must be changed together.
 */
const FIRST = 'cf1e8c38-028a-449e-a97f-8bd0aee449dd:';

test('nodes keep their ids, the others get their parent’s id and a number, and invalid entries do no harm', () => {
  // The null entry still takes number 0, so the last node becomes "2" and its child "20". An
  // explicit null id is kept, because a node's own fields are spread over the generated id.
  const tree = [null, { id: 'a:', children: [{}, { id: null }] }, { children: [{ children: 'none' }] }] as unknown as DrawerMenuItem[];
  const idsOf = (nodes: DrawerMenuItem[] = []): unknown[] => nodes.flatMap(({ id, children }) => [id, ...idsOf(children)]);
  expect(idsOf(assignIds(tree))).toEqual(['0', 'a:', 'a:0', null, '2', '20']);
  // The nodes passed in are left as they were; only the copies get ids.
  expect(tree[2]).not.toHaveProperty('id');
});

test.each([
  ['a branch inside a branch', ['0', '04'], ['0', '04']],
  ['another branch', ['0', '04', '1'], ['1']],
  ['the inner one again', ['a:', 'a:b:', 'a:b:'], ['a:']],
  ['the outer one again', ['a:', 'a:b:', 'a:'], []],
  ['nothing', [], [FIRST]],
  ['the one that stands open at first', [FIRST], []],
])('after taps on %s', (_, taps, open) => {
  // Each tap starts from the current id that the previous one left. In "the inner one again", the
  // third tap finds "a:b:" open and leaves "a:b", which still begins with "a:" but no longer with
  // "a:b:".
  const current = taps.reduce((before, id) => setExpanded(getExpanded(before, id), id), '');
  expect(['', '0', '04', '1', 'a:', 'a:b:', FIRST].filter((id) => getExpanded(current, id))).toEqual(open);
});

test('only metal, colour and style have columns; a later entry replaces an earlier one of the same kind', () => {
  const columns = columnsOf([
    { key: 'style', value: 'Boho' },
    { key: 'gender', value: 'Womens' },
    null,
    { key: 'metal', value: ['silver', '14K gold'] },
    { key: 'color', value: null },
    { key: 'style', value: 'Pearl,Minimal' },
  ]);
  // Style comes first because a map keeps the place of the first entry, though "Boho" has been
  // replaced. Colour has no values and so no column.
  expect(columns.map(({ title, shortcuts }) => [title, ...shortcuts.map((chip) => chip.title)])).toEqual([
    ['Shop By Style', 'Pearl', 'Minimal'],
    ['Shop By Metal', 'Silver', '14K Gold'],
  ]);
  // Only the title is capitalised; the filter keeps the value as the backend sent it.
  expect(columns[1].shortcuts[1]).toMatchObject({ label: 'metal', filter: { metal: ['14K gold'] } });
});

const FETCHED = [{ title: 'Fetched' }];

// A stored record without a usable list gives null and no request. Only a missing or unreadable
// record leads to a fetch.
test.each([
  ['{"drawerContent":[{"title":"Stored"}]}', [{ title: 'Stored' }], 0],
  ['{"drawerContent":[]}', [], 0],
  ['{}', null, 0],
  ['{"drawerContent":"rings"}', null, 0],
  ['null', FETCHED, 1],
  ['{broken', FETCHED, 1],
])('the menu, read twice while %s is stored', async (stored, expected, requests) => {
  const fetch = jest.spyOn(HomeApi, 'fetchHamburgerRes').mockClear();
  fetch.mockResolvedValue(answer(FETCHED));
  await keyValue.set(KEYS.RUVO_APP_DRAWER_CONTENT, stored);
  // The second read finds what the first one stored, so there is a single request for both.
  expect([await readTree(), await readTree()]).toEqual([expected, expected]);
  expect(fetch).toHaveBeenCalledTimes(requests);
});
