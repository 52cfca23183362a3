/*
 * Opens a list of screens with data from the demo catalogue and a signed-in shopper's orders, and
 * expects none of them to show a fault. The list is built first, as plain data and functions that
 * haven't run yet. `tour` then opens each screen, runs its steps in order, and looks for faults
 * after each step.
 */
import { findByHandle, products } from '../demo/catalogue';
import { reviewsOf } from '../demo/catalogue/reviews';
import { FAQ } from '../demo/content/faq';
import { PAGES } from '../demo/content/pages';
import { orderDetail, orderRow } from '../demo/shoppers/orderViews';
import { openWire, SHOP, type TestShopper } from '../demo/wire';
import { PATIENCE_MS, press, rub, scrollThrough, signIn, startApp } from './phone';
import { tour, type Visit } from './routes';

/**
 * Makes steps without running them: a press needs its screen, which `tour` opens first.
 */
const pressing = (...names: (string | RegExp)[]) => names.map((name) => () => press(name));

/**
 * Builds the data that the order and claim screens take, from her first order whose first line has
 * this status. The demo account must hold such an order. Only the first item goes into the claim.
 */
function claimOn({ account }: TestShopper, status: string) {
  const order = account.orders.find(({ lines }) => lines[0].item_status === status)!;
  const orderDetails = orderDetail(order, SHOP);
  return { orderMini: orderRow(order, order.lines[0], SHOP), orderDetails, orderItems: orderDetails.items?.slice(0, 1) };
}

/** Screens with the demo shop's data. The steps open their sheets, pickers and players. */
function visitsOf(shopper: TestShopper): Visit[] {
  const bangle = findByHandle('golden-gulmohar-bangle')!;
  const pendant = products.find(({ jewelleryType }) => jewelleryType === 'personalised')!;
  const delivered = claimOn(shopper, 'delivered');
  // Each picture becomes an entry of its own that keeps its review, so a review with two pictures
  // gives two entries with the same `item`. A review without pictures gives none.
  const images = reviewsOf(bangle, SHOP, { picturesOnly: true }).flatMap((item) => item.image_urls?.map((src) => ({ src, item, index: 0 })) ?? []);
  return [
    { name: 'ProductPage', data: { id: bangle.id }, steps: [scrollThrough, ...pressing('Show Video 2', 'carousel_item_image_0')] },
    { name: 'PersonalizedPage', data: { id: pendant.id }, steps: [scrollThrough] },
    { name: 'Reviews', data: { id: bangle.id, title: bangle.title }, steps: [scrollThrough] },
    { name: 'ReviewImageListScreen', data: { id: bangle.id }, steps: [scrollThrough] },
    { name: 'ReviewImageScreen', data: { images, index: 0 } },
    { name: 'WriteReviews', data: { id: bangle.id, title: bangle.title }, steps: [scrollThrough] },
    { name: 'FaqCategory', data: FAQ },
    { name: 'FaqDetail', data: FAQ[0].articles[0] },
    { name: 'LoyaltyScreen', steps: [scrollThrough, ...pressing('Tap to scratch'), () => rub('Scratch the card')] },
    { name: 'EditProfile', steps: [scrollThrough, ...pressing('date_picker_show_hide_button')] },
    { name: 'OrderDetails', data: delivered.orderMini, steps: [scrollThrough, ...pressing(/Return/)] },
    { name: 'ReplaceAndExchange', data: { ...delivered, mode: 'Exchange' }, steps: [scrollThrough] },
    { name: 'WarrantyWebViewScreen', data: { ...claimOn(shopper, 'archived'), mode: 'Warranty' }, steps: [scrollThrough] },
    { name: 'Reels' },
    ...Object.keys(PAGES).map((pageName): Visit => ({
      name: 'DynamicSectionPage',
      data: { pageName, displayTitle: pageName },
      steps: [scrollThrough],
    })),
  ];
}

test(
  'screens with real data are sound to their end, and so are the sheets, pickers and players that open on them',
  async () => {
    const shopper = openWire().newShopper();
    startApp();
    await signIn(shopper);
    // `tour` returns only the screens that have faults, so an empty object means that all are
    // sound. Visits with the same name, such as the content pages, share one key.
    expect(await tour(visitsOf(shopper))).toEqual({});
  },
  PATIENCE_MS,
);
