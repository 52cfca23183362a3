/*
 * Tests the page's logic without rendering it. The section order and the merging of extras are
 * called directly, while most other tests open a page with `openProduct` against a test shop,
 * where an entry in `instead` replaces the answer of one path. The cart and `vendorCalls` outlive
 * a single test, so they are emptied before each test of an open page. The last test builds its
 * page by hand and empties the cart itself.
 */
import type { EngravingConfig } from '@/api/personalisation';
import type { ProductInfo } from '@/api/productPage';
import { REMOTE_CONFIG_DEFAULTS } from '@/config/remoteConfig';
import { reasonForOwnPage } from '@/features/cards/personalPieces';
import { go } from '@/navigation/go';
import { vendorCalls } from '@/platform/vendors/record';
import { cartContents, changeCart } from '@/shopper/cart';
import { updateCartItems } from '@/shopper/cartLines';
import { openTestShop } from '@/shopper/testShop';
import { registerToastFunction } from '@/utils/toast';
import { asShown, withAnswer } from './extras';
import { openProduct, type Chosen } from './openProduct';
import { pageStore, type Page, type PageState } from './page';
import { buyingEngraved } from './personal/buyingEngraved';
import { nameWriter } from './personal/nameWriter';
import { getSectionOrder } from './sections/order';

describe('the order of sections', () => {
  const SERVER = ['edt'];
  // The product is always a ring, so `type` decides whether the remote order applies to it. Only
  // the first two keys are compared, which leaves the rest of the built-in order free to change.
  const order = (type: string, remote: string, product_page_order: string[]) =>
    getSectionOrder(
      { product: { id: 1, product_type: 'Rings' }, details: { product_page_order } },
      { product_page_order_type: type, new_product_page_order: remote },
    ).slice(0, 2);

  // The blank in ' edt' is intended: the remote text is split at its commas, but not trimmed.
  test.each([
    ['the remote one for its type, as it stands', 'Rings', 'swatch, edt', SERVER, ['swatch', ' edt']],
    ['the built-in one when the remote has a single key', 'Rings', 'swatch', SERVER, ['details', 'personalised-preview']],
    ['the server’s when the remote is empty', 'Rings', '', SERVER, SERVER],
    ['the server’s for another type', 'Anklets', 'swatch,edt', SERVER, SERVER],
    ['the built-in one when nobody has any', '', '', [], ['details', 'personalised-preview']],
  ])('is %s', (_, type, remote, server, expected) => expect(order(type, remote, server)).toEqual(expected));
});

describe('the extras', () => {
  test('of another variant keep the fields that it lacks, but not the former’s prices and made-to-order options', () => {
    const kept = { info_title: 'Silver', photo_booth_active: true, new_images: [{ url: 'a' }] };
    // The three fields added to `kept` were calculated for the former variant, so they must be
    // gone after the next answer.
    const previous = withAnswer(
      {},
      { ...kept, wallet_offer: { effective_price: 9 }, price_breakup_new: { total: ['9'] }, mto_customization: { a: 1 } },
    );
    // Holds values that count as unfilled: the empty title must not replace "Silver", and neither
    // the date 0 nor a box with just one empty step may add a field.
    const next = withAnswer(previous, { info_title: '', new_images: [{ url: 'a' }], sale_end_date: 0, build_your_box_config: { steps: [{}] } });
    expect(next).toEqual(kept);
    // `toBe` compares identity. The new answer brings an equal array, but the former object has to
    // stay, or components that read it would render for nothing.
    expect(next.new_images).toBe(previous.new_images);
  });

  const answer: ProductInfo = { show_promo_offer: true, banner_config: { url: 'server' } };
  // The product's id is the number 7 and the remote one is the text "7", and they still match. In
  // the last row the remote JSON can't be parsed: the banner is then left out, and the server's
  // doesn't take its place.
  test.each([
    [{}, true, 'server'],
    [{ pdp_show_wallet_redemption_offer: 'no' }, false, 'server'],
    [{ pdp_custom_banner_product_id: '7', pdp_custom_banner_config: '{"url":"remote"}' }, true, 'remote'],
    [{ pdp_custom_banner_product_id: '7', pdp_custom_banner_config: '{' }, true, undefined],
  ])('follow the remote values %j', (values, promo, banner) => {
    const shown = asShown(answer, 7, { ...REMOTE_CONFIG_DEFAULTS, ...values });
    expect([shown.show_promo_offer, shown.banner_config?.url]).toEqual([promo, banner]);
  });

  test('list the colours from rose gold to silver', () => {
    const swatch = ['Silver', 'Golden', 'Rose Gold', 'Black'].map((color) => ({ id: color, color }));
    expect(asShown({ swatch }, 7, REMOTE_CONFIG_DEFAULTS).swatch?.map(({ id }) => id)).toEqual(['Rose Gold', 'Black', 'Golden', 'Silver']);
  });
});

describe('an open page', () => {
  const variants = [
    { id: 'V1', sku: 'GD1', price: 1999, app_price: 1499 },
    { id: 'V2', sku: 'GD2', price: 2999, app_price: 0 },
  ];
  // Keeps the app from navigating and records where it would have gone.
  const push = jest.spyOn(go, 'push').mockImplementation(() => undefined);
  // Resolves at once if the stock is known, else at the first notification that finds it known.
  // The listener stays subscribed, which does no harm, as resolving a promise again has no effect.
  const stockKnown = (page: Page) =>
    new Promise<void>((resolve) => (page.get().stock.isKnown ? resolve() : page.subscribe(() => page.get().stock.isKnown && resolve())));

  // Opens a page whose stock has loaded. The answers are set before `openProduct`, which requests
  // them right away. Passing `info: null` makes the extras fail with status 500, whereas the
  // default is an empty answer.
  async function opened({ product = {}, info = {} as ProductInfo | null, offered = variants, chosen = undefined as Chosen } = {}) {
    const shop = openTestShop();
    shop.instead['v4/screens/products/productDetails'] = () => ({ data: { product_mini: { id: 'P', price: 1999, ...product }, variants: offered } });
    shop.instead['v2/products/productInfo'] = () => (info ? { data: info } : { status: 500 });
    // Cards pass both. The handle counts only without an id, so an unknown one must do no harm.
    const page = (await openProduct({ id: 'P', handle: 'none' }, go, chosen)).page!;
    await stockKnown(page);
    return { page, shop };
  }

  beforeEach(async () => {
    openTestShop();
    await changeCart(() => []);
    push.mockClear();
    vendorCalls.length = 0;
  });
  // One test uses fake timers, and the others would hang on them if it failed before it could
  // restore them.
  afterEach(() => jest.useRealTimers());

  const sizes = [
    { ...variants[0], title: '10' },
    { ...variants[1], title: 'Size 17' },
  ];
  // An anklet with a single variant has no pair at index 1 and falls back to the first. "Size 24"
  // matches no title, so the first variant is taken there too.
  test.each([
    ['Anklets', variants, undefined, 'V2'],
    ['Anklets', [variants[0]], undefined, 'V1'],
    ['Rings', variants, undefined, 'V1'],
    ['Rings', sizes, 'Size 17', 'V2'],
    ['Rings', sizes, 'Size 24', 'V1'],
  ])('of %s starts on the right variant', async (product_type, offered, variantTitle, expected) => {
    const chosen = variantTitle ? { variantTitle, names: [] } : undefined;
    expect((await opened({ product: { product_type }, offered, chosen })).page.get().variant.id).toBe(expected);
  });

  test('shows no amount that was calculated for another variant’s price', async () => {
    const info = { wallet_offer: { effective_price: 900 }, price_breakup_new: { total: ['1999'] }, info_title: 'Silver' };
    const { page, shop } = await opened({ info });
    // This request stays open, so the expectations below see what the page shows before the new
    // variant's extras arrive.
    shop.instead['v2/products/productInfo'] = () => new Promise(() => undefined);
    // V2 is given V1's price of 1999 here, so the amounts still fit and stay. V3 costs 2999, so
    // the offer and the breakdown go, while the title remains.
    page.setActiveVariant({ ...variants[1], price: 1999 });
    expect(page.get().info).toEqual(info);
    page.setActiveVariant({ id: 'V3', price: 2999 });
    expect(page.get().info).toEqual({ info_title: 'Silver' });
  });

  test('reports the visit and opens although its extras hang, and shows them when they arrive', async () => {
    jest.useFakeTimers();
    const shop = openTestShop();
    shop.instead['v4/screens/products/productDetails'] = () => ({ data: { product_mini: { id: 'P' }, variants } });
    // Stands in until the request is made, when it is replaced by that promise's `resolve`. The
    // test can then answer at a moment of its choice.
    let answer = (_: object) => {};
    shop.instead['v2/products/productInfo'] = () => new Promise((resolve) => (answer = resolve));
    let page: Page | undefined;
    openProduct({ id: 'P' }, go).then((found) => (page = found.page));
    // After 4000 ms the page is still waiting for its extras, though the visit has been reported.
    // After 5500 ms in all, the time limit has passed and it opens with empty extras.
    await jest.advanceTimersByTimeAsync(4000);
    expect(page).toBeUndefined();
    expect(vendorCalls.filter(({ values }) => values[0] === 'view_item')).toHaveLength(1);
    await jest.advanceTimersByTimeAsync(1500);
    expect(page?.get().info).toEqual({});
    answer({ data: { info_title: 'Silver' } });
    // Advancing by 0 ms lets the pending promise callbacks run, so that the late answer reaches
    // the page.
    await jest.advanceTimersByTimeAsync(0);
    expect(page?.get().info).toEqual({ info_title: 'Silver' });
  });

  test('sells at the app’s price, and once for two quick presses', async () => {
    const { page } = await opened();
    // Both calls start before either has finished, so a quantity of 1 shows that the second was
    // ignored. The line keeps the product's price of 1999, and its variant carries the `app_price`
    // of 1499.
    await Promise.all([page.addToCart(false), page.addToCart(false)]);
    expect(await cartContents()).toMatchObject([{ id: 'P', quantity: 1, price: 1999, variant: { id: 'V1', price: 1499 } }]);
    expect(vendorCalls.map(({ values }) => values[0])).toEqual(expect.arrayContaining(['GoldAdd2Cart', 'SilverPDPAddTocart', 'AddToCart']));
  });

  test('says when the cart takes no more, and reports no success', async () => {
    const { page } = await opened();
    await page.addToCart(false);
    await updateCartItems(() => ({ quantity: 7 }));
    // `registerToastFunction` serves as the promise's executor, so `resolve` becomes the toast
    // function and the promise yields the first message. It must be registered before the press
    // that causes the toast.
    const toast = new Promise(registerToastFunction);
    expect(await page.addToCart(false)).toBe(false);
    expect(await toast).toContain('up to 7');
  });

  test('"−" reduces the line with the page’s photo, or else the variant’s, or else the product’s', async () => {
    const { page } = await opened();
    const line = (id: string, photo_booth_image?: string) => ({ id: 'P', quantity: 1, variant: { id }, photo_booth_image });
    // The page shows V1 with ma.png. The first tap removes the exact match although it is last,
    // the second finds no such photo and takes the other line of V1, and the third is left with V2
    // of the same product.
    await changeCart(() => [line('V2'), line('V1', 'us.png'), line('V1', 'ma.png')]);
    page.change({ photo: 'ma.png' });
    const left: unknown[] = [];
    for (let taps = 0; taps < 3; taps++) {
      await page.onRemoveFromCart();
      left.push((await cartContents()).map(({ variant, photo_booth_image }) => photo_booth_image ?? variant?.id));
    }
    expect(left).toEqual([['V2', 'us.png'], ['V2'], []]);
  });

  test('does not carry one variant’s "sold out" over to another whose stock can’t be loaded', async () => {
    const { page, shop } = await opened();
    // The answer is replaced before the variant is set, as choosing a variant starts the stock
    // request.
    const choose = async (variant: (typeof variants)[number], answer: object) => {
      shop.instead['apps/productScreen/checkStock1'] = () => answer;
      page.setActiveVariant(variant);
      await stockKnown(page);
      return page.get().stock.isOut;
    };
    expect(await choose(variants[1], { success: false })).toBe(true);
    expect(await choose(variants[0], { status: 500 })).toBe(false);
  });

  test.each([
    ['Silver Heart Pendant', true],
    ['Silver Keepsake Photo Pendant', false],
  ])('without its extras sells "%s": %s', async (title, isSold) => {
    const { page, shop } = await opened({ product: { title }, info: null });
    expect(await reasonForOwnPage(page.get().product)).toEqual(isSold ? undefined : expect.stringContaining('its own page'));
    expect(await page.addToCart(false)).toBe(isSold);
    // Once the extras have loaded, they decide.
    shop.instead['v2/products/productInfo'] = () => ({ data: {} });
    expect(await page.addToCart(false)).toBe(true);
  });

  test('sells a box only if it is filled', async () => {
    const { page } = await opened({ info: { build_your_box_config: { steps: [{}], categories: [{}] } } });
    await page.addToCart(false);
    await page.buyNow();
    // Neither button may do anything without a box: the cart stays empty and no screen is opened.
    expect([await cartContents(), push.mock.calls]).toEqual([[], []]);

    const items = [{ id: 'A', quantity: 2 }];
    await page.buyNow({ box: { items, UiItems: [], discount_data: { code: 'BOX' } } });
    expect(push).toHaveBeenCalledWith('Cart', expect.objectContaining({ data: items, isByob: true, byobDiscountData: { code: 'BOX' } }));
  });
});

test('an engraved product bought by "Buy Now" is in the cart only once, and the purchase names that line', async () => {
  openTestShop();
  await changeCart(() => []);
  const addOn = { id: 'N' } as EngravingConfig;
  const opening = { product: { id: 'N' }, details: {}, variant: { id: 'V' }, finalPrice: 900 };
  // The cast covers the fields that this opening lacks. `pageStore` fills in most of them with its
  // defaults.
  const page = pageStore({ ...opening, names: ['Mira'] } as PageState);
  const push = jest.fn();
  const { buyNow, addToCart, onRemoveFromCart } = buyingEngraved(page, { addOn, finish: {}, ...nameWriter(page, addOn) }, { ...go, push });
  await buyNow({});
  await buyNow({});
  const [kept] = await cartContents();
  expect(kept).toMatchObject({ quantity: 1, variant: { price: 900, properties: { Text: 'Mira' } } });
  // Both purchases must name the same `line_id`, which shows that the second reused the line of
  // the first.
  expect(push.mock.calls).toEqual([1, 2].map(() => ['Cart', { data: expect.objectContaining({ line_id: kept.line_id }) }]));

  // Another name makes another line. Removing must take away Tara's, which the page now shows, and
  // leave Mira's as it was.
  page.change({ names: ['Tara'] });
  await addToCart(false);
  await onRemoveFromCart();
  expect(await cartContents()).toEqual([kept]);
});
