/*
 * Checks that the gift wrap box and the add button put the right lines into the cart. The product
 * is opened through `openProduct` against a test shop with replaced answers, the real bar is
 * rendered around that page, and the result is read from the cart itself and not from the screen.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { go } from '@/navigation/go';
import { cartContents, changeCart } from '@/shopper/cart';
import { openTestShop } from '@/shopper/testShop';
import { store } from '@/store';
import { openProduct } from '../openProduct';
import { PageContext } from '../page';
import { FooterButtonsNew } from './FooterButtonsNew';

/**
 * The first test compares sizes by identity, so pass these constants and not copies.
 */
const SMALL = { id: 'small', price: 999 };
const LARGE = { id: 'large', price: 999 };

/**
 * `giftExcluded` answers which ids take no gift wrap. It may return a promise, which lets a test
 * hold the answer back. The answers must be in place before `openProduct` runs.
 */
async function openRing(giftExcluded: () => object | Promise<object>) {
  const shop = openTestShop();
  shop.instead['v4/screens/products/productDetails'] = () => ({
    data: { product_mini: { id: 'P', price: 999, product_type: 'Rings' }, variants: [SMALL, LARGE] },
  });
  shop.instead['v2/products/productInfo'] = () => ({ data: {} });
  shop.instead['v2/giftExcluded'] = giftExcluded;
  const page = (await openProduct({ id: 'P' }, go)).page!;
  render(
    <Provider store={store}>
      <PageContext value={page}>
        <FooterButtonsNew />
      </PageContext>
    </Provider>,
  );
  return page;
}

/**
 * Turns each cart line into a short text, such as "2 small, wrapped", so that one comparison
 * covers quantity, variant and wrap.
 */
const wraps = async () =>
  (await cartContents()).map(({ variant, quantity, gift_card }) => `${quantity} ${variant?.id}${gift_card ? ', wrapped' : ''}`);

async function add() {
  // The button is disabled until the stock is known, and a press before that would add nothing.
  await waitFor(() => expect(screen.getByTestId('product_add_to_cart_button')).toBeEnabled());
  await act(async () => fireEvent.press(screen.getByTestId('product_add_to_cart_button')));
}

// Empties the cart, as lines left by one test would change the quantities in the next.
beforeEach(() => changeCart(() => []));

test('a ticked gift wrap is kept for the sizes that take one, and left out of the others', async () => {
  const page = await openRing(() => ({ data: [LARGE.id] }));
  fireEvent.press(await screen.findByRole('checkbox', { name: /Gift wrap/ }));
  const choose = async (size: typeof SMALL) => {
    await act(async () => page.setActiveVariant(size));
    await waitFor(() => expect(screen.queryAllByRole('checkbox')).toHaveLength(size === LARGE ? 0 : 1));
  };
  // The excluded size comes first on purpose: the tick made on the small size has to survive the
  // visit to the large one, where the box is hidden.
  await choose(LARGE);
  await add();
  await choose(SMALL);
  await add();
  await waitFor(async () => expect(await wraps()).toEqual(['1 large', '1 small, wrapped']));
});

test('one more of a wrapped piece stays wrapped while the shop hasn’t said what takes no gift wrap', async () => {
  await changeCart(() => [{ id: 'P', quantity: 1, variant: SMALL, gift_card: true }]);
  // This promise never settles, so the exclusions stay unknown for the whole test.
  await openRing(() => new Promise(() => {}));
  await add();
  await waitFor(async () => expect(await wraps()).toEqual(['2 small, wrapped']));
});
