/*
 * Checks what pressing the cart button on a reel's card does to the count and which message
 * follows. Each case seeds the cart, answers the product requests from a test shop, presses the
 * button and compares the label with the messages shown.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { basicCallToActionAlert } from '@/components/alerts';
import { changeCart } from '@/shopper/cart';
import { openTestShop } from '@/shopper/testShop';
import { store } from '@/store';
import { showAlert } from '@/utils/toast';
import { ProductContainer } from './ProductContainer';

// Only this one alert is replaced; the rest of the module stays real, so other components that
// import it keep working.
jest.mock('@/components/alerts', () => ({ ...jest.requireActual('@/components/alerts'), basicCallToActionAlert: jest.fn() }));
jest.mock('@/utils/toast');

const ring = { id: 1, title: 'Ring', price: 999 };
const variant = { id: 11, price: 999 };

beforeEach(() => jest.clearAllMocks());

// Each row gives the count before, the server's success flag, the count after and the expected
// toast, where null means that the confirmation is expected instead.
test.each([
  ['confirms one more', 6, true, 7, null],
  ['reports no success when the cart takes no more', 7, true, 7, 'Your cart takes up to 7 of the same piece.'],
  ['shows an error when the server refuses the details', 3, false, 3, 'There is some error. please try again.'],
])('a reel’s card %s', async (_what, before, success, after, toast) => {
  const { instead } = openTestShop();
  instead['apps/productScreen/fetchProductMini'] = () => ({ data: ring });
  instead['apps/productScreen/fetchProductDetails'] = () => ({ success, data: { content: {}, variants: [variant] } });
  // The seeded line has the same product and variant as the server's answer, so a successful press
  // raises this line from 6 to 7.
  await changeCart(() => [{ ...ring, variant, quantity: before }]);
  render(
    <Provider store={store}>
      <ProductContainer item={ring} />
    </Provider>,
  );

  fireEvent.press(screen.getByText(`Added (${before})`));
  await waitFor(() => expect(toast ? showAlert : basicCallToActionAlert).toHaveBeenCalled());
  expect(await screen.findByText(`Added (${after})`)).toBeTruthy();
  // Comparing the whole list of calls also catches a toast that is shown twice, or one beside the
  // confirmation.
  expect(jest.mocked(showAlert).mock.calls).toEqual(toast ? [[toast]] : []);
  expect(basicCallToActionAlert).toHaveBeenCalledTimes(toast ? 0 : 1);
});
