/*
 * Renders cards and the size modal with the shared store and checks what the shopper then sees,
 * which requests went out and where navigation led. Tests that need a server open a test shop and
 * replace its answers by request path through `shop.instead`; this has to happen before the press
 * that sends the request. Toasts, navigation and the membership share are replaced by mocks or
 * spies, so their calls can be compared. Most cases concern timing: late answers, double taps and
 * cards that get another product.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Profiler, type ReactElement } from 'react';
import { Provider } from 'react-redux';
import * as membership from '@/config/membership';
import { go } from '@/navigation/go';
import { PageStrip } from '@/platform/PageStrip';
import type { CartItem, ProductMini } from '@/records';
import { openTestShop } from '@/shopper/testShop';
import { store } from '@/store';
import { addCartItemsAction, addWishlistItemsAction } from '@/store/actions';
import { registerToastFunction } from '@/utils/toast';
import { ProductCard } from './ProductCard';
import { VariantModal } from './VariantModal';

/**
 * The product's id doubles as its default variant's id. `more` is spread last, so a test can
 * override any of the defaults.
 */
const ring = (id: number, more: Partial<ProductMini> = {}): ProductMini => ({ id, title: `Ring ${id}`, price: 999, default_variant_id: id, ...more });
/**
 * Rerendering through the same wrapper keeps the card's place in the tree, so React updates the
 * mounted card instead of making a new one.
 */
const inShop = (cards: ReactElement) => <Provider store={store}>{cards}</Provider>;

test('adding a product to the cart or the wishlist rerenders only its card', () => {
  const rendered: string[] = [];
  render(
    inShop(
      <>
        {[1, 2, 3].map((id) => (
          <Profiler key={id} id={`${id}`} onRender={(card) => rendered.push(card)}>
            <ProductCard item={ring(id)} index={id} />
          </Profiler>
        ))}
      </>,
    ),
  );
  // Forgets the first render of the three cards, so that only rerenders are left to compare.
  rendered.length = 0;
  // `void` makes the callback return undefined, so `act` never gets the dispatch's result to wait
  // for.
  act(() => void store.dispatch(addCartItemsAction([{ ...ring(2), quantity: 3 } as CartItem])));
  expect(screen.getByText('Added (3)')).toBeTruthy();
  act(() => void store.dispatch(addWishlistItemsAction([ring(3)])));
  expect(screen.getByLabelText('Remove from wishlist')).toBeTruthy();
  // Card 2 answers the cart change and card 3 the wishlist change. Card 1, or a second entry for
  // either of the others, would fail the comparison.
  expect(rendered).toEqual(['2', '3']);
});

test('a card that a list reuses for another product forgets the earlier one, even if its answer comes late', async () => {
  const shop = openTestShop();
  // Each stock check fails in this test, so a press on "Add To Cart" ends with the product being
  // sold out.
  shop.instead['apps/productScreen/checkStock1'] = () => ({ success: false });
  shop.instead['v4/screens/products/productDetails'] = () => ({ data: { product_mini: ring(4), variants: [{ id: 4 }] } });
  const toast = jest.fn();
  registerToastFunction(toast);

  const { rerender } = render(inShop(<ProductCard item={ring(4)} />));
  fireEvent.press(screen.getByText('Add To Cart'));
  expect(await screen.findByText('Notify Me')).toBeTruthy();
  // The mounted card now gets ring 5. Its sold-out state belongs to ring 4 and must not survive
  // the change.
  rerender(inShop(<ProductCard item={ring(5)} />));
  expect(screen.getByText('Add To Cart')).toBeTruthy();

  // Nothing is awaited between this press and the next rerender, so the answer about ring 5
  // arrives when the card already shows ring 6.
  fireEvent.press(screen.getByText('Add To Cart'));
  rerender(inShop(<ProductCard item={ring(6)} />));
  // The card says so right after it has handled the answer.
  await waitFor(() => expect(toast.mock.calls).toEqual(Array(2).fill(['Oops! Product is out of stock', 'plain'])));
  // Two toasts mean that the answers for rings 4 and 5 have both been handled, yet ring 6 can
  // still be added.
  expect(screen.getByText('Add To Cart')).toBeTruthy();
});

test('a second tap while the stock is checked puts no second ring into the box', async () => {
  const shop = openTestShop();
  shop.instead['apps/productScreen/fetchProductDetails'] = () => ({ data: { variants: [{ id: 12, title: '12' }] } });
  const onSelect = jest.fn();
  render(inShop(<VariantModal visible buildBoxMode item={ring(1, { product_type: 'Rings' })} onSelect={onSelect} />));
  const add = await screen.findByText('Add To Box');
  // Both presses come without a wait between them, so the second one falls into the first one's
  // stock check.
  fireEvent.press(add);
  fireEvent.press(add);
  await waitFor(() => expect(onSelect).toHaveBeenCalled());
  expect(shop.countRequests('checkStock')).toBe(2);
  // Comparing the whole list of calls also fails if the variant is selected twice.
  expect(onSelect.mock.calls).toEqual([[12, true]]);
});

describe('a gold ring that is sold out in her size', () => {
  // The card is first rendered without `jewellery_type`; the metal arrives with the answer to
  // `productDetails`.
  const FINE_RING = ring(21, { product_type: 'Rings', jewellery_type: 'gold' });
  const SIZES = [
    { id: 8, title: '8', sku: 'GD1', price: 999 },
    { id: 14, title: 'Size 14', sku: 'GD1-14', price: 1299 },
  ];

  // Goes as far as pressing "Buy Now" for the sold-out size 14. What happens next depends on
  // `mto_customization`, so the callers check it.
  async function choose14(mto_customization: object) {
    const shop = openTestShop();
    shop.instead['v4/screens/products/productDetails'] = () => ({ data: { product_mini: FINE_RING, variants: SIZES } });
    shop.instead['apps/productScreen/fetchProductDetails'] = () => ({ data: { variants: SIZES } });
    shop.instead['apps/productScreen/checkStock1'] = () => ({ success: false });
    shop.instead['v2/products/productInfo'] = () => ({ data: { mto_customization } });
    // Recommended products come without their metal.
    render(inShop(<ProductCard item={ring(21)} />));
    fireEvent.press(screen.getByText('Add To Cart'));
    fireEvent.press(await screen.findByText('Size 14'));
    fireEvent.press(await screen.findByText('Buy Now'));
  }

  test.each([
    [
      'Buy Now',
      'Select Ring Size',
      'to',
      ['Cart', { data: { variant: { sku: 'GD1-14', price: 1299 }, mtoConfig: { size: '14', metal: '14kt', price: 1299 } } }],
    ],
    ['Customize', 'Select Ring Size (Indian)', 'push', ['ProductPage', { data: { id: 21, isChooseMto: true }, chosen: { variantTitle: 'Size 14' } }]],
  ] as const)('is made in that size and at its price: "%s", with the option "%s"', async (button, option, way, expected) => {
    const opened = jest.spyOn(go, way).mockImplementation(() => undefined);
    // The option's own value is 8, but the expected size is the chosen 14. The metal goes in as
    // "14KT" and is expected as "14kt".
    await choose14({ [option]: '8', 'Choice of Metal': '14KT' });
    expect(await screen.findByText(/Ring Size/)).toHaveTextContent('Ring Size: 14');
    fireEvent.press(screen.getByText(button));
    // `toMatchObject` permits further fields in the arguments, but the list must hold exactly one
    // call.
    expect(opened.mock.calls).toMatchObject([expected]);
  });

  test('asks for another one if the shop doesn’t make it', async () => {
    const toast = jest.fn();
    registerToastFunction(toast);
    await choose14({});
    await waitFor(() => expect(toast).toHaveBeenCalledWith('Oops! Product is out of stock. Please select a different variant.', 'plain'));
    // The sizes are offered again, and the one found to be sold out now has "Notify Me".
    fireEvent.press(await screen.findByText('Size 14'));
    expect(await screen.findByText('Notify Me')).toBeTruthy();
  });
});

test.each([
  ['a price of 0', { price: 0, app_price: 0 }, null],
  ['only an app price', { price: 0, app_price: 749 }, '₹749'],
  [
    'fields of the wrong kind',
    { price: '899', new_secondary_tag: 'x', get_it_by_data: 'soon', low_res_images: 'x', metafield_tags: {}, offer: 'x', title: null },
    '₹899',
  ],
])('a product with %s', (_case, fields, price) => {
  // These props switch on the carousel, offer, sale and delivery parts, so that the odd fields are
  // really read.
  render(inShop(<ProductCard item={ring(7, fields as object)} showCarousel wishMode hideSaleEnd={false} />));
  // The price text has an array as its children, hence `arrayContaining`. A null price expects no
  // text with ₹ at all.
  expect(screen.queryByText(/₹/)?.props.children ?? null).toEqual(price && expect.arrayContaining([price]));
});

test('the members’ price is shown without separators', () => {
  // A share of 0.1 takes 129.9 off 1299, which leaves 1169.1, shown as ₹1169.
  const share = jest.spyOn(membership, 'useZennoPercentage').mockReturnValue(0.1);
  render(inShop(<ProductCard item={ring(8, { price: 1299 })} />));
  expect(screen.getByText('₹1169')).toBeTruthy();
  share.mockRestore();
});

test('pulling the first picture backwards leaves it the current one', () => {
  jest.useFakeTimers();
  render(inShop(<ProductCard item={ring(9, { low_res_images: ['front', 'side'] })} showCarousel />));
  // Reads the props anew each time, because a rerender may have replaced the handlers.
  const strip = () => screen.UNSAFE_getByType(PageStrip).props;
  act(() => strip().onDragStart());
  // Rounded, -0.6 would be -1, which is no index of the two pictures.
  act(() => strip().onMove(-0.6));
  act(() => jest.advanceTimersByTime(1000));
  jest.useRealTimers();
  expect(screen.getByText('••', { includeHiddenElements: true })).toBeTruthy();
});
