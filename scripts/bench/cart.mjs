/*
 * Measures how fast a full cart opens and how many of its lines change with a small edit. The
 * visitor signs in and loads a listing with an empty cart; only then is the cart filled through
 * the API, so the tap has to fetch the lines. The counts of changed rows come last, on the open
 * cart.
 */
import { countChanged } from './countChanged.mjs';
import { untilSeen, whenSeen } from './seen.mjs';
import { signIn } from './shopper.mjs';

const LINES = 20;
const SETTLE_MS = 2000;
const ALL_JEWELLERY = '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e23';
const ROW = Array.from({ length: LINES }, (_, at) => `[data-testid="cart_item_${at}"]`).join(',');
const FIRST = '[data-testid="cart_item_0"]';
/** A transparent layer takes all taps while the cart is being checked. */
const UNVEILED = 'body:not(:has([data-testid="cart_veil"]))';

/**
 * Binds the requests to the page's own context. With `data` it posts, without it it gets, and it
 * hands back only the `data` field of the answer.
 */
const asking =
  ({ request }) =>
  async (path, data, headers) =>
    (await (await request.fetch(`/api/${path}`, { method: data ? 'POST' : 'GET', data, headers })).json()).data;

/** As if on another device, so that this one has nothing to show before the answer. The second line is gift-wrapped. */
async function fillCart(ask, token) {
  const products = await ask('apps/homeScreen/collectionProductsNew', { collection_id: ALL_JEWELLERY, page: 1 });
  for (const [at, { id }] of products.slice(0, LINES).entries()) {
    const { product_mini, variants } = await ask(`v4/screens/products/productDetails?mini=yes&id=${id}`);
    const item = { ...product_mini, variant: variants[0], quantity: 1, gift_wrap: at === 1 };
    await ask('v2/features/cart/add', { item_type: 'cart', user_type: 'registered', item }, { xaccesstoken: token });
  }
}

async function cart({ page, address }) {
  const ask = asking(page);
  const token = await signIn(page);
  // The wait is set up together with the navigation, since an answer that came before it would be
  // missed.
  await Promise.all([page.waitForResponse('**/cart/fetch*'), page.goto(`${address}collections/rings`)]);
  await page.getByTestId('CollectionPage_0_product_card').waitFor();
  const opener = page.getByRole('button', { name: /^Cart/ });
  await page.waitForTimeout(2 * SETTLE_MS);
  await fillCart(ask, token);
  // Both watch the same opening of the cart: one until the first line is there, the other until
  // the veil is gone too.
  const [usable, { sinceTap, sinceAnswer }] = await Promise.all([whenSeen(page, [FIRST, UNVEILED]), untilSeen(page, opener, [FIRST], /cart\/fetch/)]);

  // A trial click waits until the button can be tapped but doesn't tap it, so nothing is changed
  // yet.
  await page.getByTestId('cart_add_0').click({ trial: true });
  const byStep = await countChanged(page, ROW, async () => {
    await Promise.all([page.waitForResponse('**/cart/update'), page.getByTestId('cart_add_0').click()]);
    await page.waitForTimeout(SETTLE_MS);
  });
  // Focused beforehand, so that only the keystroke counts and not the change of focus.
  await page.getByTestId('cart_gift_message_1').focus();
  const byKey = await countChanged(page, ROW, async () => {
    await page.keyboard.press('a');
    await page.waitForTimeout(SETTLE_MS);
  });
  return {
    'From the tap to the first line, ms': sinceTap,
    'From the last answer that it needs, ms': sinceAnswer,
    'From the tap until the lines can be changed, ms': usable.sinceTap,
    'Rows that change with one "+"': byStep,
    'Rows that change with one keystroke in a gift message': byKey,
  };
}

export const title = `A cart of ${LINES} lines, with the slower processor`;
/**
 * `visits` works without its bench, as it doesn't use `this`.
 */
export const measure = ({ visits }) => visits(cart);
