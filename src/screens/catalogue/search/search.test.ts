/*
 * Tests the logic of the search without rendering anything: highlighting, handles, suggestions,
 * requests, facets and the stored recent searches. Spies stand in for the backend calls, so a test
 * can check both what was sent and what was made of the answer. The storage is emptied before each
 * test and the spies are undone after it, so no test sees what another left behind.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { HomeApi } from '@/api/home';
import { ProductApi } from '@/api/products';
import { answer, plainAnswer } from '@/api/testAnswer';
import type { FilterGroup } from '../filters';
import { parseFacets } from './facets';
import { matchedPieces } from './matchedPieces';
import { clearRecentSearches, fetchRecentSearches, saveRecentSearch } from './recentSearches';
import { knownCollections, textItem } from './searchItems';
import { getSearchResults, handleOf, SEARCH_SORTS } from './searchResults';
import { getCollectionSuggestions, suggestionsFor } from './suggestions';

/**
 * The default turns a missing list into an empty one.
 */
const names = (items: { name?: string }[] = []) => items.map(({ name }) => name);

beforeEach(() => AsyncStorage.clear());
afterEach(() => jest.restoreAllMocks());

// In the expected lists, a '*' entry follows each piece that matched. The first name starts with a
// match, so the split yields an empty piece before it, which may only be removed after the matches
// are marked by their odd index. The second text is full of characters with a meaning in regular
// expressions.
test.each([
  ['Ring and rings', 'RING', ['Ring', '*', ' and ', 'ring', '*', 's']],
  ['studs (pair) 2*', '(pair) 2*', ['studs ', '(pair) 2*', '*']],
  ['pearl', ' ', ['pearl']],
])('in "%s" the text "%s" stands out, taken literally', (name, text, expected) => {
  expect(matchedPieces(name, text).flatMap(({ piece, isMatch }) => (isMatch ? [piece, '*'] : [piece]))).toEqual(expected);
});

// The last case has a slash in its query: unless the query is cut off first, the handle would come
// out as "home".
test.each([
  ['https://shop.example/products/silver-ring?variant=1', 'silver-ring'],
  ['/silver-ring', 'silver-ring'],
  ['/products/silver-ring?from=/home', 'silver-ring'],
])('the page address %s belongs to %s', (address, handle) => expect(handleOf(address)).toBe(handle));

describe('suggestions', () => {
  // A plain string is short for a record that has it as both name and id.
  const collections = (...records: (string | object)[]) =>
    knownCollections(records.map((record) => (typeof record === 'string' ? { name: record, id: record } : record)));
  const backend = () => jest.spyOn(HomeApi, 'getPredictiveSearchRes').mockResolvedValue(answer({}));

  test('the typed text comes first, each name once; the text is sent as it is', async () => {
    // The first query equals the typed text and is merged with it; the second differs in a capital
    // and stays as its own entry.
    const predictiveSearch = { queries: [{ text: 'Ring & bow' }, { text: 'ring & bow' }], collections: [{ title: 'Rings', handle: 'rings' }] };
    const requested = backend().mockResolvedValue(answer({ predictiveSearch }));
    const found = await getCollectionSuggestions('ring & bow', []);
    expect(requested).toHaveBeenCalledWith('ring & bow');
    expect(found?.recoList).toEqual([textItem('ring & bow'), textItem('Ring & bow'), { name: 'Rings', handle: 'rings', id: 'Rings' }]);
  });

  test('a category that begins with the text comes first; one with exactly that name is left out', async () => {
    backend();
    // Toe Rings stands first but only contains the text, and Ring is the text itself apart from
    // capitals and the space, so Rings with the id 3 is chosen.
    const known = collections(
      { name: 'Toe Rings', id: 1, is_category: true },
      { name: 'Ring', id: 2, is_category: true },
      { name: 'Rings', id: 3, is_category: true },
    );
    expect((await getCollectionSuggestions(' RING', known))?.category).toMatchObject({ id: 3 });
  });

  test('related collections are there when more than five match', async () => {
    backend();
    const related = async (...all: string[]) => (await getCollectionSuggestions('ring', collections(...all)))?.related;
    // Three matches are too few, and the list is then missing rather than empty.
    expect(await related('Rings', 'Ring Box', 'Toe Rings')).toBeUndefined();
    expect(names(await related('Toe Rings', 'Rings', 'Nose Rings', 'Gold Rings', 'Kids Rings'))).toEqual(['Kids Rings']);
  });

  test('nothing is requested without a text or without collections; after a failure the text itself remains', async () => {
    // Set up before the first call, so that a request made too early would be counted.
    const requested = jest.spyOn(HomeApi, 'getPredictiveSearchRes').mockRejectedValue(new Error('offline'));
    expect(await getCollectionSuggestions(' ', [])).toBeNull();
    expect(await getCollectionSuggestions('ring', null)).toEqual({ recoList: [textItem('ring')] });
    // Has to stand before the last call, which does send a request.
    expect(requested).not.toHaveBeenCalled();
    expect((await getCollectionSuggestions('ring', []))?.recoList).toEqual([textItem('ring')]);
  });

  test('while more letters are typed, those that still fit stay', () => {
    const previous = { text: 'ri', found: { recoList: ['ri', 'rings', 'rice pearls'].map(textItem), category: { id: 1, name: 'Rings' } } };
    expect(names(suggestionsFor('ri', previous).recoList)).toEqual(['ri', 'rings', 'rice pearls']);
    // The typed text at the head is replaced by the new one, and "rice pearls" goes because it
    // doesn't contain "ring".
    expect(names(suggestionsFor('ring', previous).recoList)).toEqual(['ring', 'rings']);
    expect(suggestionsFor('ric', previous).category).toBeNull();
  });
});

describe('results', () => {
  // The quote inside the value is there to test the escaping.
  const metal = (applied: boolean): FilterGroup => ({ title: 'attributes.metal', filters: [{ value: '9" Silver', applied }] });
  // Sends a search that finds nothing and returns the request's fields together with the result,
  // so that one object shows both.
  const sentBody = async (...request: Parameters<typeof getSearchResults>) => {
    const search = jest.spyOn(ProductApi, 'getRetailSearchProducts').mockResolvedValue(plainAnswer({ products: [] }));
    const result = await getSearchResults(...request);
    // A test may call this twice on the same spy, so only the latest call counts.
    return { ...search.mock.lastCall?.[0], result };
  };

  test('a request carries only what was chosen, and quotes can’t break out of the filter', async () => {
    const plain = await sentBody('rings', 0, [metal(false)], SEARCH_SORTS[0], null);
    // Compares the keys, because order, customerId and filter must be absent altogether, not
    // merely undefined. The first sort is relevance, which isn't sent.
    expect(Object.keys(plain)).toEqual(['query', 'page', 'id', 'result']);
    expect(plain.result).toEqual({ products: [] });

    // The sent text has a single backslash before the inner quote; it is doubled here only because
    // of JavaScript's string syntax.
    const filter = 'attributes.metal: ANY("9\\" Silver")';
    const chosen = await sentBody('rings', 2, [metal(true)], SEARCH_SORTS[2], 77);
    expect(chosen).toMatchObject({ query: 'rings', page: 2, order: 'price desc', customerId: 77, filter, result: { filter_text: filter } });
  });

  test('facets become groups: the first, the price, the others, with the requested values chosen', () => {
    const facets = [
      { key: 'price', values: [{ minValue: 0, maxValue: 9000 }] },
      {
        key: 'attributes.shopFor',
        values: [
          { value: 'Men', count: 2 },
          { value: 'Women,Girls', count: 5 },
          { value: 'Kids', count: 2 },
        ],
      },
      null,
      { key: 'attributes.stone', values: [] },
      { key: 'brand', values: [{ value: 'RUVO' }] },
    ];
    // The price's value differs from the facet's on purpose: the range has to come from the
    // results, and only the chosen limits from the request.
    const requested: FilterGroup[] = [
      { title: 'attributes.shopFor', filters: [{ value: 'Men', applied: true }] },
      { title: 'Price', value: [0, 1], applied: [500, null] },
    ];
    const [first, price, ...others] = parseFacets(facets, requested);
    expect(first).toMatchObject({ title: 'attributes.shopFor', displayTitle: 'Shop For' });
    // "Women,Girls" has the highest count, 5, and is split in two. Men and Kids tie at 2 and keep
    // their order, as the sort is stable.
    expect(first.filters?.map(({ value, applied }) => value + (applied ? ' *' : ''))).toEqual(['Women', 'Girls', 'Men *', 'Kids']);
    expect(price).toEqual({ title: 'Price', value: [0, 9000], applied: [500, null] });
    // The null facet and the stone without values leave no group, and the price isn't repeated.
    expect(others.map(({ displayTitle }) => displayTitle)).toEqual(['brand']);
    expect(parseFacets([], null)).toEqual([{ title: 'Price', value: [0, 100000], applied: [null, null] }]);
  });
});

describe('recent searches', () => {
  test('the newest five, each name once, also when two are saved at once', async () => {
    // The saves start together but run one after another, or they would overwrite each other's
    // list. After "e" the list is e, d, c, b, a; the second "b" moves to the front, and "f" pushes
    // out "a".
    await Promise.all(['a', 'b', 'c', 'd', 'e', 'b', 'f'].map((name) => saveRecentSearch(textItem(name))));
    expect(names(await fetchRecentSearches())).toEqual(['f', 'b', 'e', 'd', 'c']);
    await clearRecentSearches();
    expect(await fetchRecentSearches()).toEqual([]);
  });

  // In turn: broken JSON, valid JSON that isn't a list, and a list without a usable entry.
  test.each(['{"broken', '{"items": []}', '[null, 3]'])('a stored %s is replaced by the next search', async (nonsense) => {
    await AsyncStorage.setItem('recent_searches', nonsense);
    expect(await fetchRecentSearches()).toEqual([]);
    await saveRecentSearch(textItem('rings'));
    // Reads the storage itself, to prove that the new list was really written.
    expect(JSON.parse((await AsyncStorage.getItem('recent_searches')) ?? '')).toEqual([textItem('rings')]);
  });
});
