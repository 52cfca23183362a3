import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { PageSection } from '@/api/home';
import { updateToken } from '@/api/identity';
import { logout } from '@/shopper/logout';
import { updateRecentlyViewedItems } from '@/shopper/recentlyViewed';
import { openTestShop } from '@/shopper/testShop';
import { store } from '@/store';
import { setUserProfileAction } from '@/store/actions';
import { registerToastFunction } from '@/utils/toast';
import type { CelebVideosModalProps } from './celebrity/CelebVideosModal';
import { DynamicHomeContent, type DynamicHomeContentProps } from './DynamicHomeContent';

/**
 * The props of the film's latest render. Jest moves `jest.mock` above the imports and lets its
 * factory use outer variables only if their names begin with "mock", so the prefix has to stay.
 */
let mockFilm: CelebVideosModalProps | undefined;
// The film's component is available at once here, without waiting for its code to load.
jest.mock('@/components/async/useOpenedCode', () => ({
  useOpenedCode: () => ({
    CelebVideosModal: (props: CelebVideosModalProps) => {
      mockFilm = props;
      return null;
    },
  }),
}));

/**
 * `props` comes last, so a test can also replace the page name.
 */
const page = (data: PageSection[], props: DynamicHomeContentProps = {}) => (
  <Provider store={store}>
    <DynamicHomeContent data={data} pageName="test" {...props} />
  </Provider>
);

const ring = { id: 1, title: 'Ring', price: 999 };

// The recorded film must be cleared, or one from an earlier test would pass for a film opened in
// the current one.
beforeEach(() => {
  openTestShop().instead['apps/homeScreen/collectionProductsNew'] = () => ({ data: [ring] });
  mockFilm = undefined;
});

// An empty `hidden` means that the row has nothing to check for absence.
test.each<[what: string, section: PageSection, props: DynamicHomeContentProps, shown: string, hidden: string]>([
  ['products', { type: 'products', title: 'Rail', items: [ring] }, {}, 'View More', ''],
  ['products without their link', { type: 'products', title: 'Rail', items: [ring], additional_data: { viewMore: false } }, {}, 'Rail', 'View More'],
  ['a collection', { type: 'collection', title: 'Rail', items: [], collection_id: 5 }, {}, 'Ring', ''],
  [
    'extras under the parent’s title',
    { type: 'custom', custom_type: 'Addon Section (Cart Only)', title: 'Rail' },
    { addonItems: [ring], addonTitle: 'Extras' },
    'Extras',
    'Rail',
  ],
  ['the number of waiting scratch cards', { type: 'loyalty_comp' }, {}, '1 scratch cards(s) are waiting to be claimed', ''],
])('a page shows %s', async (_what, section, props, shown, hidden) => {
  // One of the two rewards is already scratched, so the banner has to count 1. The current time
  // makes the list count as fresh, since `useLoyaltyActiveRewards` reloads one older than half an
  // hour.
  store.dispatch({
    type: 'SET_USER_ACTIVE_REWARDS',
    payload: {
      rewards: [
        { id: 1, reward_id: 1 },
        { id: 2, reward_id: 2, scratched: true },
      ],
      last_updated: Date.now(),
    },
  });
  render(page([section], props));
  expect(await screen.findByText(shown)).toBeTruthy();
  // For an empty `hidden` the expression is the empty string, which is falsy, so the check passes
  // without a search.
  expect(hidden && screen.queryByText(hidden)).toBeFalsy();
});

test('recently viewed pieces disappear when the shopper signs out', async () => {
  // The shopper is signed in before the ring is viewed, so that the signing out has something to
  // remove.
  await updateToken('asha');
  store.dispatch(setUserProfileAction({ id: 7 }));
  await updateRecentlyViewedItems(ring);
  render(page([{ type: 'custom', custom_type: 'Recently Viewed' }]));
  expect(await screen.findByText('Ring')).toBeTruthy();
  // The asynchronous `act` waits for the sign-out and its state updates before the screen is
  // searched.
  await act(async () => logout());
  expect(screen.queryByText('Ring')).toBeNull();
});

test('a rail without products isn’t shown', async () => {
  render(
    page([
      { type: 'products', title: 'Rail', items: [] },
      { type: 'products', title: 'Next rail', items: [ring] },
    ]),
  );
  // Waiting for the second rail shows that the page has been drawn. Without it, the missing title
  // could just mean that nothing was rendered yet.
  await screen.findByText('Next rail');
  expect(screen.queryByText('Rail')).toBeNull();
});

test('a page that is loaded again also loads the products of its collections again', async () => {
  const shop = openTestShop();
  // Replaces the shop's answer for the requests that follow. What is already on the screen doesn't
  // change.
  const answer = (title: string) => (shop.instead['apps/homeScreen/collectionProductsNew'] = () => ({ data: [{ ...ring, title }] }));
  const section = { type: 'collection', collection_id: 5 };
  answer('Old ring');
  const { rerender } = render(page([section]));
  await screen.findByText('Old ring');
  answer('New ring');
  // The same section object is passed again beside a new one, so the old ring must stay although
  // the shop would now answer with the new one.
  rerender(page([section, { type: 'heading', title: 'More' }]));
  await screen.findByText('More');
  expect(screen.getByText('Old ring')).toBeTruthy();
  // A copy with equal content is a new object, as after a real reload of the page, and this is
  // what has to start the second request.
  rerender(page([{ ...section }]));
  expect(await screen.findByText('New ring')).toBeTruthy();
  expect(shop.countRequests('collectionProductsNew')).toBe(2);
});

test('a celebrity’s film opens again when the shopper returns from a product in it, and no other film does', async () => {
  const film = { videoUrl: 'film', name: 'Meher' };
  const tiles = [{ type: 'images', items: [{ url: 'x', itemTitle: 'Film', celebSelectionData: film }] }];
  const { rerender } = render(page(tiles, { route: { params: {} } }));
  fireEvent.press(await screen.findByText('Film'));
  // The film's `refId` is kept for later, as the product's page hands it back in the route's
  // params.
  const { refId, onClose } = mockFilm!;
  act(onClose);

  // Imitates the return from a product's page: the params name the film to reopen and say that all
  // its products were shown.
  const back = (to: string) => rerender(page(tiles, { route: { params: { fromModal: true, refFromPdp: to, videoData: film, fromViewAll: true } } }));
  // Cleared so that the next check sees only a film rendered after the return.
  mockFilm = undefined;
  back('another');
  expect(mockFilm).toBeUndefined();
  fireEvent.press(screen.getByText('Film'));
  // A film opened by a press starts without the list of all products, although the params still
  // contain `fromViewAll`.
  expect(mockFilm).toMatchObject({ autoOpenViewAll: false });
  act(onClose);
  // Now the params name this very film, so it opens without a press and with its list.
  back(refId);
  expect(mockFilm).toMatchObject({ data: film, autoOpenViewAll: true });
});

test('a rail of given products shows the prices of the latest refresh', async () => {
  // Each call builds a new list around a ring with the same id, so only the price differs between
  // the two renders.
  const rail = (price: number) => page([{ type: 'products', items: [{ ...ring, price }] }]);
  render(rail(999));
  await screen.findByText(/₹999/);
  screen.rerender(rail(799));
  expect(await screen.findByText(/₹799/)).toBeTruthy();
});

test('a section that failed is shown again after a successful refresh', async () => {
  // React can't render a plain object as a child, so the first title makes the section fail. The
  // id stays 1, so the second render repairs the same section rather than adding another.
  const tiles = (itemTitle: unknown) => page([{ id: 1, type: 'images', items: [{ url: 'x', itemTitle }] }]);
  render(tiles({ not: 'a text' }));
  await screen.findByText('Oops! Something went wrong!');
  screen.rerender(tiles('Rings'));
  expect(await screen.findByText('Rings')).toBeTruthy();
});

test('"Recently Viewed" is read again when its screen is shown again', async () => {
  let isFocused = true;
  const listeners = new Set<() => void>();
  // The least of a navigation object that this test needs. Listeners are kept without regard to
  // the event, and `focus` calls them all after changing the flag, so they find the new value in
  // `isFocused`.
  const navigation = {
    isFocused: () => isFocused,
    addListener: (_event: string, listener: () => void) => (listeners.add(listener), () => listeners.delete(listener)),
  };
  const focus = (isOn: boolean) =>
    act(() => {
      isFocused = isOn;
      [...listeners].forEach((listener) => listener());
    });

  await updateRecentlyViewedItems(ring);
  render(<NavigationContext value={navigation as never}>{page([{ type: 'custom', custom_type: 'Recently Viewed' }])}</NavigationContext>);
  await screen.findByText('Ring');
  focus(false);
  // The second piece is viewed while the screen is out of focus, so it can only appear if the list
  // is read again on return.
  await act(() => updateRecentlyViewedItems({ ...ring, id: 2, title: 'Anklet' }));
  focus(true);
  expect(await screen.findByText('Anklet')).toBeTruthy();
});

test('a filter whose products can’t be loaded shows an error and is deselected', async () => {
  openTestShop().instead['apps/productScreen/fetchFilteredProducts'] = () => ({ status: 500 });
  const filters = [{ title: 'Rose Gold', filter: { color: ['Rose Gold'] } }];
  render(page([{ type: 'products', items: [ring], collection_id: 5, additional_data: { filters } }]));
  const isSelected = () => screen.getByRole('button', { name: 'Rose Gold' }).props['aria-pressed'];
  // The promise's `resolve` is registered as the toast function, so the first message settles it.
  // This has to happen before the press, or the message could be missed.
  const toast = new Promise(registerToastFunction);
  fireEvent.press(screen.getByText('Rose Gold'));
  // The chip is selected at once, before the answer arrives; only the failure takes the selection
  // back.
  expect(isSelected()).toBe(true);
  expect(await toast).toBe('Oops! Something went wrong');
  await waitFor(() => expect(isSelected()).toBe(false));
  // The products from before the filter are still there after the failure.
  expect(screen.getByText('Ring')).toBeTruthy();
});
