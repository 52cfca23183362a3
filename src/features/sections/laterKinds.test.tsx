/*
 * Renders the lazily loaded kinds against a test shop and the real store, and checks what a
 * shopper would see. Answers are set per address in `shop.instead`, and have to be there before
 * the render, press or dispatch that triggers the request. The countdown tests use fake timers
 * instead of a shop, and the last table tests the height calculation of web strips without
 * rendering.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { openTestShop } from '@/shopper/testShop';
import { store } from '@/store';
import type { SectionHost } from './host';
import type { Kind } from './kindInputs';
import { BoughtTogether, CategoryRail, NewTimer, SameDay, Tabs, Timer } from './laterKinds';
import type { DynamicSection } from './types';
import { sizeAfter } from './WebviewStrip';

// An empty module takes the place of the web page component, as the import of `WebviewStrip` is
// needed just for `sizeAfter`.
jest.mock('@/platform/WebPage', () => ({}));

/**
 * Only `pageName` is filled in by default. The cast hides absent host fields from the type
 * checker, so a test has to pass those that its component needs.
 */
const renderKind = (Component: Kind, section: DynamicSection, host: Partial<SectionHost> = {}) =>
  render(
    <Provider store={store}>
      <Component section={section} sectionIndex={0} host={{ pageName: 'test', ...host } as SectionHost} />
    </Provider>,
  );

/**
 * The id equals the title, so a test can put a shown product in the cart by its title.
 */
const piece = (title: string) => ({ id: title, title, price: 999 });
const BY_HANDLE = 'apps/sharing/productsByHandle';

// Fake timers left on would stall the later tests, which wait for real promises and timeouts.
afterEach(() => jest.useRealTimers());

describe('countdowns', () => {
  const HOUR = 3_600_000;
  const timed = (expiry_at: DynamicSection['expiry_at']) => ({ title: 'Sale', expiry_at, items: [{ url: 'x' }] });
  // The clock starts at hour 1000, which leaves room for an end in the past, such as hour 999.
  beforeEach(() => jest.useFakeTimers({ now: 1000 * HOUR }));

  // 184 seconds are 3 minutes and 4 seconds, hence 26, 03 and 04. In the second case 61 seconds
  // make both minutes and seconds 01, and `getByText` throws when two elements match, so just the
  // hours are checked.
  test.each([
    [26 * HOUR + 184_000, ['26', '03', '04']],
    [100 * HOUR + 61_000, ['100']],
  ])('%d ms before the end, days are shown as hours', (left, figures) => {
    renderKind(Timer, timed(Date.now() + left));
    for (const figure of figures) expect(screen.getByText(figure)).toBeTruthy();
  });

  // `zeros` is the number of boxes that show 00 after the end: hours, minutes and seconds for
  // `Timer`, and none once `NewTimer` has gone. It also tells whether the title remains.
  test.each([
    ['the boxes stay at zero', Timer, 3],
    ['the new section disappears', NewTimer, 0],
  ])('at the end %s', (_what, Component, zeros) => {
    renderKind(Component, timed(Date.now() + 1500));
    expect(screen.getByText('01')).toBeTruthy();
    // With 1500 ms left the seconds read 01; 2000 ms later the end has passed. `act` applies the
    // state changes that the timers cause before the next check.
    act(() => void jest.advanceTimersByTime(2000));
    expect(screen.queryAllByText('00')).toHaveLength(zeros);
    expect(!!screen.queryByText('Sale')).toBe(zeros > 0);
  });

  // An end of null or in the past hides both kinds, while a section with no end at all is shown.
  test.each([
    [null, false],
    [999 * HOUR, false],
    [undefined, true],
  ])('with the end %s the section shows: %s', (end, shows) => {
    // The query comes from each render's own result, because the first component is still mounted
    // when the second is rendered.
    for (const Component of [Timer, NewTimer]) expect(!!renderKind(Component, timed(end)).queryByText('Sale')).toBe(shows);
  });
});

test('a tab whose request fails shows no products, and a late answer isn’t shown in another tab', async () => {
  const shop = openTestShop();
  const answer = (give: (typeof shop.instead)[string]) => (shop.instead['apps/homeScreen/collectionProductsNew'] = give);
  const cards = ['Rings', 'Studs', 'Chains'].map((title) => ({ title, collection: { id: title } }));
  answer(() => ({ data: [piece('A ring')] }));
  renderKind(Tabs, { additional_data: { cards } });
  await screen.findByText('A ring');

  let release = () => {};
  // Resolves when the request for 'Studs' arrives. `release` is assigned before `requested()` is
  // called, so it holds the real resolver by the time the wait ends.
  const isRequested = new Promise<void>((requested) =>
    answer(() => new Promise((resolve) => ((release = () => resolve({ data: [piece('A stud')] })), requested()))),
  );
  fireEvent.press(screen.getByText('Studs'));
  await act(() => isRequested);
  // The order is the point: 'Studs' is still unanswered when 'Chains' is pressed and fails, and
  // only then does the answer for 'Studs' arrive.
  answer(() => ({ status: 500 }));
  fireEvent.press(screen.getByText('Chains'));
  release();
  await waitFor(() => expect(!!screen.queryByLabelText('Loading')).toBe(false));
  // Product titles start with 'A ' and tab titles don't, so this finds products of any tab.
  expect(screen.queryByText(/^A /)).toBeNull();

  answer(() => ({ data: [piece('A chain')] }));
  fireEvent.press(screen.getByText('Try Again'));
  expect(await screen.findByText('A chain')).toBeTruthy();
});

test('recommendations for the cart are requested once it has a line, and then stay', async () => {
  const shop = openTestShop();
  const fill = (...ids: string[]) => act(() => void store.dispatch({ type: 'ADD_CART_ITEMS', payload: ids.map((id) => ({ id, quantity: 1 })) }));
  shop.instead['secondary/retail/getFBT'] = () => ({ prods: ['/products/chain'] }) as object;
  shop.instead[BY_HANDLE] = () => ({ data: [piece('A chain')] });
  renderKind(BoughtTogether, {});
  fill('ring');
  await screen.findByText('A chain');
  // The recommended piece itself is now in the cart, yet it stays in the rail and no second
  // request is sent.
  fill('ring', 'A chain');
  expect(screen.getByText('A chain')).toBeTruthy();
  expect(shop.countRequests('getFBT')).toBe(1);
});

test('only a collection that the retail service knows gets a rail of its category', async () => {
  const shop = openTestShop();
  shop.instead['secondary/retail/getCategoryReco'] = () => ({ prods: ['/products/ring'] }) as object;
  shop.instead[BY_HANDLE] = () => ({ data: [piece('A ring')] });
  // Both rails are mounted, so the count of 1 below shows that the unknown collection sent no
  // request.
  renderKind(CategoryRail, {}, { collectionId: 'another' });
  renderKind(CategoryRail, {}, { collectionId: '975ae91a-d013-4338-a483-4577b6c816b4' });
  await screen.findByText('A ring');
  expect(shop.countRequests('getCategoryReco')).toBe(1);
});

test('the rail for same-day delivery requests the pieces for the pincode, and others for another pincode', async () => {
  openTestShop().instead['apps/productScreen/fetchFilteredProducts'] = () => ({ data: [piece('A ring')] });
  store.dispatch({ type: 'SET_PINCODE', payload: { pincode: '560038' } });
  renderKind(SameDay, { collection_id: 5 });
  await screen.findByText('A ring');
  // `findLast` takes the newest matching call, as the mock may also hold earlier ones.
  const [, request] = jest.mocked(fetch).mock.calls.findLast(([address]) => String(address).includes('fetchFilteredProducts'))!;
  expect(JSON.parse(String(request?.body))).toEqual({ delivery: ['Get it by Today'], collection_id: 5, page: 1, pincode: '560038' });

  openTestShop().instead['apps/productScreen/fetchFilteredProducts'] = () => ({ data: [piece('A stud')] });
  // The new answer is already in place, because the changed pincode triggers a request.
  act(() => void store.dispatch({ type: 'SET_PINCODE', payload: { pincode: '110001' } }));
  await screen.findByText('A stud');
  expect(screen.queryByText('A ring')).toBeNull();
});

// Messages are applied in order, from a height of 100. In the second case 180 adds 80, the
// repeated 180 fits, and so 260 may add 80 again. In the last case 116 adds 16 and 132 would add
// the same 16 with no fit between, so the height stays at 116.
test.each([
  ['follows a page that grows and shrinks', ['300', '900', '450.5'], 450],
  ['grows by the same step again once the page has fitted', ['180', '180', '260'], 260],
  ['ignores messages that are no height', ['300', 'ready', '-5', '0', '12px'], 300],
  ['stops growing for a page that is always a little higher than its window', ['116', '132', '132'], 116],
])('a web strip %s', (_what, messages, height) => {
  expect(messages.reduce(sizeAfter, { height: 100, step: 0 }).height).toBe(height);
});
