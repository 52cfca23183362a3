/*
 * Follows reviews from the product page to the form and back, along with the picture carousel and
 * its zoom. Most tests open a product and scroll down to its reviews; those that write one sign in
 * first and add photos through the browser's file chooser. Requests are cut off, held back or
 * answered by the test to stage a failure or a slow upload, and the body of the posted review
 * shows what was really sent. Where a test looks for its own review again, the text carries the
 * current time, so that it can't be mixed up with another.
 */
import { expect, test, type FileChooser, type Page } from '@playwright/test';
import sharp from 'sharp';
import { signIn } from './shopper';
import { scrollDownTo } from './waiting';

const FILMED = 'golden-gulmohar-bangle';
const PHOTO = 'src/assets/images/login_bg.jpg';
const POST = '**/addMobileReview';

const shown = (page: Page, id: string) => page.getByTestId(id).filter({ visible: true });
const words = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/**
 * Stars count from 1 and their ids from 0, so star 4 is the button ending in 3. Where several
 * products can be rated, the first one is meant. The spelling of the id must stay as the app has
 * it.
 */
const star = (page: Page, number: number) => shown(page, `editbale_review_button_${number - 1}`).first();
/**
 * The box includes the zoom, so a picture at double size measures twice as wide. Rounding allows a
 * comparison with whole pixels, and a picture without a box gives 0.
 */
const widthOf = async (page: Page) => Math.round((await page.getByTestId('zoom_page_0').locator('img').boundingBox())?.width ?? 0);

async function open(page: Page, handle = FILMED) {
  await page.goto(`/products/${handle}`);
  await expect(page.getByTestId('carousel_item_image_0')).toBeVisible();
}

async function openForm(page: Page, handle: string) {
  await signIn(page);
  await open(page, handle);
  await scrollDownTo(page, shown(page, 'product_review_all'));
  await shown(page, 'product_review_all').click();
  // The words must be inside a checkbox, so the same words elsewhere don't count as the form being
  // ready.
  await expect(words(page, 'Perfect gift').and(page.getByRole('checkbox').locator('*'))).toBeVisible();
}

/**
 * Takes a path or a file held in memory. The wait for the chooser must begin before the click that
 * opens it.
 */
async function addPhoto(page: Page, photo: Parameters<FileChooser['setFiles']>[0] = PHOTO) {
  await words(page, 'Upload Images/Videos of your jewellery').click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByTestId('custom_alert_negative_action').click();
  await (await chooser).setFiles(photo);
}

test('a review’s photo doesn’t tell where she lives', async ({ page }) => {
  const picture = sharp(PHOTO);
  // Writes a place into a copy of the photo: 12 degrees, 58 minutes and 30 seconds north, each as
  // a fraction.
  const buffer = await picture.withExif({ IFD3: { GPSLatitudeRef: 'N', GPSLatitude: '12/1 58/1 30/1' } }).toBuffer();
  // sharp drops such data unless told otherwise, so this makes sure that the test starts with a
  // photo that has it.
  expect((await sharp(buffer).metadata()).exif).toBeDefined();
  await openForm(page, 'golden-haldi-studs');
  const answer = page.waitForResponse('**/offline/uploadImage');
  await addPhoto(page, { name: 'home.jpg', mimeType: 'image/jpeg', buffer });
  const { data } = await (await answer).json();
  // Fetches the stored file by the address in the answer, so the check covers what the shop hands
  // out and not just what the page sent.
  const stored = await sharp(await (await page.request.get(data.url)).body()).metadata();
  const { width, height } = await picture.metadata();
  // The size must be unchanged, so the data may not be lost merely because the picture was scaled
  // down.
  expect(stored).toMatchObject({ width, height });
  expect(stored.exif).toBeUndefined();
});

test('a film plays only while its slide is in view', async ({ page }) => {
  await open(page);
  const film = page.locator('video');
  await expect(film).toHaveCount(0);
  await button(page, 'Show Video 2').click();
  // A time above 0 shows that the film really runs, not just that its element exists.
  await expect.poll(() => film.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(0);
  await scrollDownTo(page, shown(page, 'product_review_all'));
  await expect(film).toHaveCount(0);
});

test('a picture is zoomed by double click, wheel, pinch and double tap, and holds its page meanwhile', async ({ page }) => {
  await open(page);
  await page.getByTestId('carousel_item_image_0').click();
  await expect(words(page, 'pinch to zoom').first()).toBeVisible();
  // An unzoomed picture fills the width of the window, so the other widths are measured against
  // this one.
  const whole = page.viewportSize()!.width;
  const isWide = (width: number) => expect.poll(() => widthOf(page)).toBe(width);
  await isWide(whole);

  await page.mouse.dblclick(200, 400);
  await isWide(2 * whole);
  // Drags 360 pixels to the left, far enough to leave the page if the zoomed picture didn't hold
  // it.
  await page.mouse.move(380, 400);
  await page.mouse.down();
  await page.mouse.move(20, 400, { steps: 6 });
  await page.mouse.up();
  await expect(page.getByTestId('zoom_page_0')).toBeInViewport({ ratio: 0.99 });
  await page.mouse.wheel(0, 600);
  await isWide(whole);

  // Playwright's mouse can't put down two fingers, so the touches go through the DevTools
  // protocol, which needs Chromium.
  const screen = await page.context().newCDPSession(page);
  await screen.send('Emulation.setTouchEmulationEnabled', { enabled: true });
  // One entry in xs is one finger, at a fixed height of 400. An empty list lifts them all.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', xs: number[], timestamp?: number) =>
    screen.send('Input.dispatchTouchEvent', { type, timestamp, touchPoints: xs.map((x, id) => ({ x, y: 400, id })) });
  // The fingers start 60 pixels apart and end 240 apart, four times as far, yet the picture must
  // stop at double width.
  await touch('touchStart', [170, 230]);
  for (const reach of [50, 80, 120]) await touch('touchMove', [200 - reach, 200 + reach]);
  await touch('touchEnd', []);
  await isWide(2 * whole);
  // The taps carry their own times, in seconds, so they count as 0.1 seconds apart even if the
  // machine is slow.
  const now = Date.now() / 1000;
  for (const at of [now, now + 0.1]) {
    await touch('touchStart', [200], at);
    await touch('touchEnd', [], at + 0.02);
  }
  await isWide(whole);

  // Looked up inside the dialog, as the carousel has buttons with such names too. Picture 4 is
  // page 3, as the ids count from 0.
  await page.getByRole('dialog').getByRole('button', { name: 'Show Picture 4' }).click();
  await expect(page.getByTestId('zoom_page_3')).toBeInViewport({ ratio: 0.99 });
  await page.keyboard.press('Escape');
  // The film is number 2 and keeps its place in the count, so Picture 3 has index 2 in both the
  // carousel and the zoom.
  await button(page, 'Show Picture 3').click();
  await page.getByTestId('carousel_item_image_2').click();
  await expect(page.getByTestId('zoom_page_2')).toBeInViewport({ ratio: 0.99 });
});

test('a guest reads all reviews, sorts them and looks at the pictures', async ({ page }) => {
  await open(page);
  await scrollDownTo(page, shown(page, 'product_review_see_all'));
  await expect(shown(page, 'review_card')).toHaveCount(5);

  // Sorting fails once, and the label must then still name the old order.
  await page.route('**/products/reviews?*', (route) => route.abort(), { times: 1 });
  await words(page, 'Most Recent').click();
  await expect(page.getByRole('option')).toHaveText(['Top Reviews', 'Most Recent']);
  await words(page, 'Top Reviews').click();
  await expect(words(page, /Are you online/)).toBeVisible();
  await expect(words(page, 'Most Recent')).toBeVisible();

  // Needed again, as the route above was used up by the failed sort. This time the first load of
  // the full list fails.
  await page.route('**/products/reviews?*', (route) => route.abort(), { times: 1 });
  await shown(page, 'product_review_see_all').click();
  await button(page, 'Try Again').click();
  await expect(words(page, /Based on [1-9]\d+ reviews/)).toBeVisible();
  await expect(button(page, 'Write a review')).toBeInViewport();

  // The wait is set up before the sort is chosen, or a quick request could slip by. The pattern
  // needs page before order in the address.
  const secondPage = page.waitForRequest(/reviews\?.*page=2&order=rating/);
  await words(page, 'Most Recent').click();
  await words(page, 'Top Reviews').click();
  await secondPage;

  await shown(page, 'review_image_2').click();
  // nth counts from 0, so this is the fifth picture. Previous is still disabled there, so the
  // viewer doesn't run through the pictures before it.
  await button(page, 'Customer picture').nth(4).click();
  await expect(button(page, 'Previous')).toBeDisabled();
  await button(page, 'Next').click();
  await expect(button(page, 'Previous')).toBeEnabled();

  await shown(page, 'header_back_ReviewImageScreen').click();
  await shown(page, 'header_back_ReviewImageListScreen').click();
  await button(page, 'Write a review').click();
  await expect(words(page, 'Login/Sign up to add a review')).toBeVisible();
});

test('a shopper writes a review with a photo, rates another purchase and wins a card for a third review', async ({ page }) => {
  test.slow();
  await openForm(page, 'silver-neem-ring');
  const submit = shown(page, 'write_review_action_button');
  const text = `It came a day early ${Date.now()}`;
  // Two words bring up the hint. The text filled in next has six, counting the number at its end.
  await shown(page, 'write_review_description_input').fill('Lovely ring');
  await expect(words(page, 'Write at least 5 words')).toBeVisible();
  await shown(page, 'write_review_description_input').fill(text);
  await star(page, 4).click();
  await page.getByRole('checkbox', { name: 'Perfect gift' }).click();

  // She submits while the photo is still uploading.
  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  // Holds the upload until release is called. Waiting for its request below makes sure that Submit
  // is pressed while it is under way.
  await page.route('**/offline/uploadImage', (route) => held.then(() => route.continue()), { times: 1 });
  const uploading = page.waitForRequest('**/offline/uploadImage');
  await addPhoto(page);
  await uploading;
  const posted = page.waitForRequest(POST);
  await submit.click();
  release();
  // Further fields may be present, but the lists must match in full: exactly one tag and one
  // picture. The picture's address shows that the post waited for the upload.
  expect((await posted).postDataJSON()).toMatchObject({
    review: text,
    rating: 4,
    review_tag_ids: ['4'],
    image_urls: [expect.stringMatching(/\.jpg$/)],
  });

  await expect(words(page, 'Rate your recent purchases')).toBeVisible();
  // A refusal in the body of a successful answer: its message must be shown and the star taken
  // back. The next rating reaches the server.
  await page.route(POST, (route) => route.fulfill({ json: { success: false, message: 'Not just now' } }), { times: 1 });
  await star(page, 5).click();
  await expect(words(page, 'Not just now')).toBeVisible();
  await expect(star(page, 5)).not.toBeChecked();
  await star(page, 3).click();
  await expect(words(page, 'The product rated successfully')).toBeVisible();

  await words(page, 'Add Now').first().click();
  await expect(shown(page, 'recent_purchase')).toHaveCount(0);
  await expect(words(page, 'Add image/video review for better rewards')).toBeVisible();
  // The rating given in the list must be carried over into the form.
  await expect(star(page, 3)).toBeChecked();
  await shown(page, 'write_review_description_input').fill('Lovely');
  await submit.click();
  await expect(page.getByRole('dialog', { name: 'Scratch card' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(submit).toHaveCount(0);

  await open(page, 'silver-neem-ring');
  await scrollDownTo(page, shown(page, 'product_review_all'));
  await expect(shown(page, 'review_card').filter({ hasText: text }).getByRole('button', { name: 'Customer picture' })).toBeVisible();
  await shown(page, 'product_review_all').click();
  await expect(words(page, 'You have already reviewed this item. Thank you')).toBeVisible();
  await expect(submit).toHaveCount(0);
});

test('a review that does not arrive is kept, goes once when it is sent again, and stays on the page when the sort fails', async ({ page }) => {
  test.slow();
  await openForm(page, 'golden-haldi-studs');
  const submit = shown(page, 'write_review_action_button');
  const text = `Small and very well made ${Date.now()}`;
  await shown(page, 'write_review_description_input').fill(text);
  await star(page, 5).click();
  await addPhoto(page);
  await expect(shown(page, 'image_box_0')).toBeVisible();

  // The first post never arrives, so the text and the photo must still be in the form for another
  // try.
  await page.route(POST, (route) => route.abort(), { times: 1 });
  await submit.click();
  await expect(words(page, 'Oops! Something went wrong. Please try again')).toBeVisible();
  await expect(shown(page, 'write_review_description_input')).toHaveValue(text);
  await expect(shown(page, 'image_box_0')).toBeVisible();

  // Counting starts after the failed post, so the double click below must add exactly one.
  let posts = 0;
  page.on('request', (request) => void (request.url().endsWith('addMobileReview') && posts++));
  await submit.dblclick();
  await shown(page, 'header_back_RecentPurchased').click();
  const own = shown(page, 'review_card').filter({ hasText: text });
  await expect(own).toHaveCount(1);
  expect(posts).toBe(1);

  await page.route('**/products/reviews?*', (route) => route.abort(), { times: 1 });
  await words(page, 'Most Recent').click();
  await words(page, 'Top Reviews').click();
  await expect(words(page, /Are you online/)).toBeVisible();
  // Counts at once and without retrying, so a card that vanished for a moment after the failed
  // sort would be noticed.
  expect(await own.count()).toBe(1);
});

test('photos taken out while Submit waits are not sent, one whose upload stalls too, and the card that the review wins is claimed', async ({
  page,
}) => {
  test.slow();
  await openForm(page, 'golden-haldi-studs');
  const submit = shown(page, 'write_review_action_button');
  await shown(page, 'write_review_description_input').fill('Light enough for every day');
  await star(page, 5).click();
  await submit.click();
  await words(page, 'Add Now').first().click();
  await expect(shown(page, 'recent_purchase')).toHaveCount(0);
  await shown(page, 'write_review_description_input').fill('Lovely');
  await star(page, 5).click();
  await addPhoto(page);
  await expect(shown(page, 'image_box_0')).toBeVisible();

  // The handler neither passes the request on nor answers it, so uploads from here on never end.
  await page.route('**/offline/uploadImage', () => undefined);
  await addPhoto(page);
  await expect(shown(page, 'image_box_1').getByRole('progressbar')).toBeVisible();
  const posted = page.waitForRequest(POST);
  await submit.click();
  // Taking out the first photo moves the second one to box 0, so the next click on the same box
  // removes the stalled one.
  await shown(page, 'image_box_0').click();
  await expect(shown(page, 'image_box_1')).toHaveCount(0);
  await shown(page, 'image_box_0').click();
  // Submit was pressed before the photos were removed. The post must go out without waiting for
  // the stalled upload, and with no pictures.
  expect((await posted).postDataJSON().image_urls).toEqual([]);

  // Enter does the scratching here, so no dragging is needed to claim the card.
  await button(page, 'Scratch the card').press('Enter');
  await words(page, 'Add to your wallet').click();
  await expect(words(page, 'Coins added to your wallet')).toBeVisible();
  await expect(submit).toHaveCount(0);
});
