// Takes the README's picture: screens of the release build, with the demo shop's sample shopper.
import { Buffer } from 'node:buffer';
import { join } from 'node:path';
import { install, root } from './tools.mjs';

install();
/**
 * Loaded here rather than with the imports above, because static imports are resolved before
 * install() runs and would fail where the packages are still missing.
 */
const { default: sharp } = await import('sharp');
const { openStage } = await import('./bench/bench.mjs');

const [WIDTH, HEIGHT, GAP, CORNER] = [414, 861, 24, 28];
const PHONE = '9999999999';

async function signIn(page) {
  await page.goto('/');
  await page.getByTestId('login_phone_input').fill(PHONE);
  await page.getByText('Request OTP').click();
  // Typing goes to whichever element has the focus, so the first box must have it before the code
  // is entered.
  await page.getByTestId('otp_box_1').and(page.locator(':focus')).waitFor();
  // The demo shop hands out the code it made for this number, so it can be asked for only after
  // the request above.
  await page.keyboard.type((await (await page.request.get(`/api/demo/otp?phone=${PHONE}`)).json()).data.otp);
  await page.getByText(/^(Verify|Login)$/).click();
}

/** Each function opens its screen from the one before, and returns an element that is there once the screen has loaded. */
const SCREENS = [
  (page) => signIn(page).then(() => page.getByText('Shop by category')),
  (page) => page.goto('/collections/rings').then(() => page.getByTestId('CollectionPage_0_product_card')),
  (page) => page.goto('/products/rose-gold-dewdrop-pendant-with-chain').then(() => page.getByRole('button', { name: 'Buy Now' })),
  (page) =>
    page
      .getByRole('button', { name: 'Buy Now' })
      .click()
      .then(() => page.getByRole('button', { name: 'Checkout Securely' })),
  async (page) => {
    await page.goto('/');
    await page.getByText('RUVO Tavin').click();
    return page.getByText('Your Jackpot Timeline');
  },
];

/**
 * A mask: dest-in keeps the screenshot only where this rectangle is opaque, which cuts off the
 * corners. It has to be as large as the viewport.
 */
const rounded = Buffer.from(`<svg width="${WIDTH}" height="${HEIGHT}"><rect width="${WIDTH}" height="${HEIGHT}" rx="${CORNER}"/></svg>`);
const { address, browser, shop } = await openStage();
try {
  const page = await browser.newPage({ baseURL: address, viewport: { width: WIDTH, height: HEIGHT } });
  const pictures = [];
  // One after another on the same page, since later screens rely on the sign-in and on the page
  // left open before them.
  for (const open of SCREENS) {
    // Several elements may match, and waitFor accepts only one, hence first().
    await (await open(page)).first().waitFor();
    // Pictures fade in, and sums count up.
    await page.waitForTimeout(2500);
    pictures.push(
      await sharp(await page.screenshot())
        .composite([{ input: rounded, blend: 'dest-in' }])
        .toBuffer(),
    );
  }
  // A gap lies before, between and after the pictures: five screens make 24 + 5 × 438 = 2214 wide
  // and 861 + 48 = 909 high.
  const strip = { width: GAP + pictures.length * (WIDTH + GAP), height: HEIGHT + 2 * GAP, channels: 3, background: '#F6E7EA' };
  const places = pictures.map((input, place) => ({ input, left: GAP + place * (WIDTH + GAP), top: GAP }));
  await sharp({ create: strip }).composite(places).webp({ quality: 86 }).toFile(join(root, 'docs/screens.webp'));
} finally {
  shop.kill();
  await browser.close();
}
