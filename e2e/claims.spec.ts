/*
 * Walks a browser through the claims a shopper can make on an order: return, exchange,
 * replacement, warranty, paid re-plating and refund. The tests open an order through openOrder or
 * openDelivered, which sign in a new shopper and pick a row of the fetchOrderItems answer by a
 * predicate, and most then go from step to step with the one "next" button. Routes make uploads
 * and filings fail, stall or lose their answer, and lists of sent requests, begun before the
 * action, show how often something was filed or paid. What happens outside the page, such as a
 * pickup or a late payment, is done through asStaff.
 */
import { expect, test, type Page } from '@playwright/test';
import { signIn } from './shopper';
import { asStaff, withGateways } from './staff';

const PHOTO = 'src/assets/app/favicon.png';

/**
 * Among equal names the last visible one in the document is taken. A regular expression ignores
 * `exact`, so /Return/ finds a button whose name merely contains that word.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const next = (page: Page) => page.getByTestId('claim_next_button');
/**
 * The name is matched as a part of the label, so "Bandra" finds an address that goes on after it.
 * Two radios that both contain the text would make the click fail.
 */
const choose = (page: Page, name: string) => page.getByRole('radio', { name }).click();
/**
 * An order can fill more than one row, as it does after a return of only some pieces, hence the
 * first.
 */
const rowOf = (page: Page, order: string) => page.getByTestId('order_row').filter({ hasText: order }).first();

/**
 * The text "Leave pending" tells the gateway's dialog from other open dialogs, so the app's own
 * "Retry" or "Cancel" can't be hit by mistake.
 */
const atGateway = (page: Page, name: string) =>
  page.getByRole('dialog').filter({ hasText: 'Leave pending' }).last().getByRole('button', { name, exact: true }).click();

/**
 * Holds just those fields of a fetchOrderItems row that the predicates and openOrder read.
 */
type Row = { name: string; order_status: string; tags: string; total_items: number; item: { item_status: string } };

/** Opens the details of the first matching order of a new shopper, and returns its name. */
async function openOrder(page: Page, isWanted: (row: Row) => boolean): Promise<string> {
  // Must come before the init script below, which affects later page loads and not the one already
  // open.
  await signIn(page);
  // A device that has kept the login and lost the profile must still allow every claim.
  await page.addInitScript(() => {
    // Runs before the page's own scripts at every later load, so a page.goto('/') within a test
    // starts without settings and profile too. The fallback '{}' keeps JSON.parse working where
    // nothing is stored yet.
    const { settings: _, ...state } = JSON.parse(localStorage.getItem('persist:root1.6') ?? '{}');
    localStorage.setItem('persist:root1.6', JSON.stringify(state));
    localStorage.removeItem('user_profile');
  });
  // The login is written to storage some time after signing in. Loading another page before
  // order_count is there could lose it. While the key is absent the result is undefined, and the
  // wait goes on.
  await page.waitForFunction(() => localStorage.getItem('persist:root1.6')?.includes('order_count'));
  // The wait for the answer starts together with the navigation, because a quick answer would be
  // missed if it started afterwards.
  const [answer] = await Promise.all([page.waitForResponse('**/fetchOrderItems*'), page.goto('/account/orders')]);
  // If no order fits the predicate, find gives undefined and the test stops here with a TypeError,
  // before anything is claimed.
  const { name } = ((await answer.json()).data as Row[]).find(isWanted)!;
  await reopen(page, name);
  return name;
}

async function searchFor(page: Page, order: string) {
  const search = page.getByPlaceholder('Search your products here');
  // The first character of the name is left out of the search, so "#1001" would be typed as
  // "1001". The full name is still expected in the row.
  await search.fill(order.slice(1));
  await search.press('Enter');
  // Waits for the filtered list. Without this, the caller could click a row of the old list just
  // as it is replaced.
  await expect(page.getByTestId('order_row').first()).toContainText(order);
}

async function reopen(page: Page, order: string) {
  await searchFor(page, order);
  await rowOf(page, order).getByText(order).click();
}

async function openDelivered(page: Page, isWanted: (row: Row) => boolean): Promise<string> {
  const order = await openOrder(page, isWanted);
  // Until the piece's card is complete, the buttons below it move.
  for (const part of ['Win a scratch card', 'View Authenticity Certificate', 'View Care Tip By RUVO']) {
    await expect(page.getByText(part).filter({ visible: true }).first()).toBeVisible();
  }
  return order;
}

/**
 * Returns once the file is handed over, not once it is uploaded. Callers wait for the photo or the
 * error themselves, and one test relies on this to act during an upload.
 */
async function addPhoto(page: Page) {
  await page.getByTestId('claim_photo_add').click();
  // The chooser event has to be awaited before the click that causes it, or it may be missed.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button(page, 'Gallery').click()]);
  await chooser.setFiles(PHOTO);
}

/**
 * Begins at the step before the pieces and ends at the one after them. The disabled button in
 * between shows that the step with the pieces is open and nothing is chosen in advance.
 */
async function chooseFirstPiece(page: Page) {
  await next(page).click();
  await expect(next(page)).toBeDisabled();
  await page.getByTestId('claim_item_0').click();
  await next(page).click();
}

/**
 * Returns a live list that grows with each matching request, so it must be called before the
 * action it watches. The path may match anywhere in the URL, and requests that a route later
 * aborts count as well.
 */
const count = (page: Page, path: string) => {
  const sent: string[] = [];
  page.on('request', (request) => request.url().includes(path) && sent.push(request.url()));
  return sent;
};

/**
 * Delivered alone is not enough: an order with "Gold" or "POS" in its tags is passed over, even if
 * its piece has arrived.
 */
const isReturnable = ({ item, tags }: Row) => item.item_status === 'delivered' && !/Gold|POS/.test(tags);

test('a return with a photo outlasts uploads that fail or stall, and shows in its order', async ({ page }) => {
  const order = await openDelivered(page, isReturnable);
  await button(page, /Return/).click();
  await button(page, 'I want to return my product').click();
  await chooseFirstPiece(page);
  await choose(page, 'Damaged');
  await choose(page, 'Stones fell after use');
  await next(page).click();

  // Without a photo there is no way on from this step.
  await expect(next(page)).toBeDisabled();
  for (const photo of ['claim_photo_0', 'claim_photo_1']) {
    await addPhoto(page);
    await expect(page.getByTestId(photo)).toBeVisible();
  }
  // After the first click the second photo can move up into the place of the first. The double
  // click checks that it is not removed too: of two photos, one must remain.
  await button(page, 'Remove photo 1').dblclick();
  // The digit in the pattern keeps claim_photo_add out of the count.
  await expect(page.getByTestId(/^claim_photo_\d/)).toHaveCount(1);
  // The server answers normally here but reports no success, which is another case than a broken
  // connection.
  await page.route('**/offline/uploadImage', (route) => route.fulfill({ json: { success: false } }));
  await addPhoto(page);
  await expect(page.getByText('Something went wrong while uploading the image').last()).toBeVisible();
  let answer = () => {};
  // The route added last is asked first, so this one replaces the failing answer above. It holds
  // the upload until answer() is called, and answer gets its real function only when the request
  // arrives.
  await page.route('**/offline/uploadImage', (route) => new Promise<void>((resolve) => (answer = resolve)).then(() => route.continue()));
  await addPhoto(page);
  await expect(next(page)).toBeDisabled();
  const cancel = button(page, 'Cancel the upload');
  // A trial click waits until the button could be pressed but doesn't press it, so the upload is
  // surely under way for the next tap.
  await cancel.click({ trial: true });
  // With force, Playwright skips its own checks and taps the add button even if it would not count
  // as clickable during an upload.
  await page.getByTestId('claim_photo_add').click({ force: true });
  await expect(page.getByTestId('claim_photo_add')).toBeFocused();
  // The second click falls on whatever is there once the upload is cancelled, and must do no harm.
  // The one photo that was kept is enough to go on.
  await cancel.dblclick();
  await expect(next(page)).toBeEnabled();
  // Lets the cancelled upload reach the shop after all. Its late answer must not bring the photo
  // back, which the request below confirms.
  await Promise.all([page.waitForResponse('**/offline/uploadImage'), answer()]);
  await next(page).click();

  await expect(page.getByRole('radio', { name: /Indiranagar/ })).toBeChecked();
  // Another address than the preselected one is taken, so the zip in the request proves that the
  // choice counts.
  await choose(page, 'Bandra');
  await next(page).click();
  await expect(heading(page, 'T&C Return')).toBeVisible();
  const [request] = await Promise.all([page.waitForRequest('**/initiateReturn'), next(page).click()]);
  // toMatchObject compares arrays by length too, so exactly one image may be sent: the removed,
  // the failed and the cancelled photo are all absent. The reason is both choices joined,
  // "Damaged" and "Stones fell after use", with " - " between them.
  expect(request.postDataJSON()).toMatchObject({
    reason: 'Damaged - Stones fell after use',
    line_items: [{ quantity: 1, selectedImages: [expect.stringContaining('http')] }],
    custom_address: { zip: '400050' },
  });
  await expect(heading(page, 'Return Initiated')).toBeVisible();

  await button(page, 'Close').click();
  await expect(
    page
      .getByTestId('order_row')
      .filter({ hasText: order })
      .filter({ hasText: /return requested/i }),
  ).toBeVisible();
  // This change happens at the shop, not in the page, so the page has to fetch it with "Refresh".
  // Enter is used to cover the keyboard as well.
  await asStaff(page, 'claims/move', { order, to: 'picked up' });
  await button(page, 'Refresh').press('Enter');
  await expect(page.getByText(/return picked up/i)).toBeVisible();
});

test('an exchange from a pincode without pickup is not placed, and says so', async ({ page }) => {
  // Covers every address that begins this way, so a request filed as another kind of claim would
  // be noticed too.
  const filed = count(page, 'orderFeatures/initiate');
  await openDelivered(page, isReturnable);
  await button(page, /Return/).click();
  await page.getByTestId('claim_mode_exchange').click();
  await chooseFirstPiece(page);
  await choose(page, 'Others');
  await page.getByPlaceholder('Additional comments').fill('I would rather have gold');
  await next(page).click();

  await page.getByRole('checkbox', { name: 'Delivery address same as pickup address' }).click();
  await button(page, 'Add New Address').click();
  // Pressed with the form still empty, to see that it names the missing field and doesn't move on.
  await next(page).click();
  await expect(page.getByText('Please add first name to continue.')).toBeVisible();
  const typed = {
    'Full Name': 'Meera Nair',
    'Address Line 1': 'Police Bazar',
    'Address Line 2': '7',
    Pincode: '793001',
    Phone: '9876543210',
    Email: 'meera@example.com',
  };
  for (const [name, text] of Object.entries(typed)) await page.getByRole('dialog').getByRole('textbox', { name }).fill(text);
  // The town is never typed; it follows from the pincode 793001. Waiting for it keeps "next" from
  // being pressed before the lookup is done.
  await expect(page.getByRole('textbox', { name: 'Town/City' })).toHaveValue('Shillong');
  await next(page).click();

  await expect(heading(page, 'T&C Exchange')).toBeVisible();
  await Promise.all([page.waitForRequest('**/orderDetailsV2*'), next(page).click()]);
  await expect(heading(page, 'Request not placed')).toBeVisible();
  await expect(page.getByText('We can’t collect from this pincode yet')).toBeVisible();
  await expect(page.getByTestId('claim_success_animation')).toBeHidden();
  // Checked only after the refusal is on the screen, when a wrongly sent request would already be
  // in the list.
  expect(filed).toEqual([]);
});

/**
 * Starts at the photo step and ends at the terms, whatever the kind of claim. Each photo must be
 * visible before the next is added, so that number and place agree: with 2 photos, claim_photo_0
 * and then claim_photo_1.
 */
async function addPhotosAndAddress(page: Page, photos: number) {
  for (let place = 0; place < photos; place++) {
    await addPhoto(page);
    await expect(page.getByTestId(`claim_photo_${place}`)).toBeVisible();
  }
  await next(page).click();
  await page.getByRole('checkbox', { name: 'Delivery address same as pickup address' }).click();
  await next(page).click();
  await expect(page.getByRole('heading', { name: /^T&C/ })).toBeVisible();
}

test('a warranty claim that fails after the courier is booked books no second one', async ({ page }) => {
  const booked = count(page, 'initiateWarranty');
  await openDelivered(page, ({ order_status }) => order_status === 'archived');
  await button(page, /Claim Warranty/).click();
  await chooseFirstPiece(page);
  await choose(page, 'Stone issue');
  await choose(page, 'A stone fell out');
  await next(page).click();
  await addPhotosAndAddress(page, 2);
  // Fails the first filing only. The courier has been booked by then, so the claim is left half
  // done.
  await page.route('**/newWarranty', (route) => route.abort(), { times: 1 });
  await next(page).click();
  await expect(button(page, 'Retry')).toBeVisible();
  // This time the shop accepts it, but the answer is lost.
  await page.route('**/newWarranty', (route) => route.fetch().then(() => route.abort()));
  await button(page, 'Retry').click();
  await expect(heading(page, 'Warranty Initiated')).toBeVisible();
  // One booking for two tries at filing: the retry has to go on with the courier it already has.
  expect(booked).toHaveLength(1);
});

test('a paid re-plating whose filing fails is filed after a restart, without another payment', async ({ page }) => {
  // Each try at the gateway asks for a new token, so the length of this list is the number of
  // payments begun.
  const payments = count(page, 'generateRazorpayToken');
  await withGateways(page, 'razorpay');
  const order = await openDelivered(page, ({ order_status }) => order_status === 'closed');
  await button(page, /Avail Replating/).click();
  await chooseFirstPiece(page);
  await addPhotosAndAddress(page, 4);

  // Set before paying, so that the payment succeeds and the filing after it doesn't.
  await page.route('**/newTempReplating', (route) => route.abort());
  await next(page).click();
  await page
    .getByText(/Net ?banking/i)
    .first()
    .click();
  await page.getByText('HDFC').first().click();
  await atGateway(page, 'Refuse');
  await expect(page.getByText('Payment Failed', { exact: true })).toBeVisible();
  await button(page, 'Retry').click();
  await atGateway(page, 'Pay');
  // The money is paid but nothing is filed. From here "Retry" repeats the filing alone, and no
  // gateway may open again.
  await expect(next(page)).toHaveText('Retry');
  await Promise.all([page.waitForRequest('**/newTempReplating'), next(page).click()]);
  await expect(next(page)).toHaveText('Retry');

  // The home page files what was paid for. Here the shop answers only when she is looking at the order.
  let answer = () => {};
  // Takes the aborting route away, so that the request held by the next one can in the end reach
  // the shop.
  await page.unroute('**/newTempReplating');
  await page.route('**/newTempReplating', (route) => new Promise<void>((resolve) => (answer = resolve)).then(() => route.continue()));
  // Loading the home page is the restart. The filing must go out by itself, without a press of any
  // button.
  await Promise.all([page.waitForRequest('**/newTempReplating'), page.goto('/')]);
  // The way to the order goes through the app's own links. Another page.goto would reload the page
  // and cut off the held request.
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByText('Order History').filter({ visible: true }).click();
  await reopen(page, order);
  // As long as the shop has not answered, the order still offers the re-plating. The offer goes
  // only with the confirmed filing.
  await expect(button(page, /Avail Replating/)).toBeVisible();
  answer();
  await expect(page.getByText(`Your replating request for order ${order} has been placed.`)).toBeVisible();
  await expect(button(page, /Avail Replating/)).toBeHidden();
  expect(payments, 'the refused one and the paid one').toHaveLength(2);
  // Going back loads the list anew. Searching before that answer could find the row in its old
  // state.
  await Promise.all([page.waitForResponse('**/fetchOrderItems*'), page.goBack()]);
  await searchFor(page, order);
  await expect(rowOf(page, order)).toContainText(/replating requested/i);
});

for (const mode of ['Exchange', 'Replacement']) {
  test(`"${mode}" is filed once, and shows in its order`, async ({ page }) => {
    const filed = count(page, 'orderFeatures/initiate');
    const order = await openDelivered(page, isReturnable);
    await button(page, /Return/).click();
    // The test id can't be built from the name, since "Replacement" goes with claim_mode_replace.
    await page.getByTestId(mode === 'Exchange' ? 'claim_mode_exchange' : 'claim_mode_replace').click();
    await chooseFirstPiece(page);
    await choose(page, 'Size issue');
    await choose(page, 'Too small');
    await next(page).click();
    await addPhotosAndAddress(page, 1);
    // The second click comes while the first request may still be running, and must not file
    // another claim.
    await next(page).dblclick();
    await expect(heading(page, `${mode} Initiated`)).toBeVisible();
    expect(filed).toHaveLength(1);
    await button(page, 'Close').click();
    await expect(
      page
        .getByTestId('order_row')
        .filter({ hasText: order })
        .filter({ hasText: `${mode} requested` }),
    ).toBeVisible();
  });
}

test('a re-plating that Cashfree refuses says so, and is filed when paid at the second try', async ({ page }) => {
  const filed = count(page, 'newTempReplating');
  await withGateways(page, 'cashfree');
  await openDelivered(page, ({ order_status }) => order_status === 'closed');
  await button(page, /Avail Replating/).click();
  await chooseFirstPiece(page);
  await addPhotosAndAddress(page, 4);
  await next(page).click();
  await atGateway(page, 'Refuse');
  await expect(page.getByText('Payment Failed', { exact: true })).toBeVisible();
  // A refused payment must not file anything. The list is read after the failure is shown and
  // before the second try.
  expect(filed).toEqual([]);
  await button(page, 'Retry').click();
  await atGateway(page, 'Pay');
  await expect(heading(page, 'Replating Initiated')).toBeVisible();
  expect(filed).toHaveLength(1);
});

test('a re-plating whose payment is undecided says so, and is filed at the next start once the money is there', async ({ page }) => {
  const payments = count(page, 'generateCFToken');
  await withGateways(page, 'cashfree');
  const order = await openDelivered(page, ({ order_status }) => order_status === 'closed');
  await button(page, /Avail Replating/).click();
  await chooseFirstPiece(page);
  await addPhotosAndAddress(page, 4);
  // The token's answer is kept because its orderId is needed below to capture this very payment.
  const [token] = await Promise.all([page.waitForResponse('**/generateCFToken*'), next(page).click()]);
  await atGateway(page, 'Leave pending');
  await expect(next(page)).toHaveText('Check again');
  await expect(page.getByText('We are still waiting for your payment')).toBeVisible();
  // Asking again while the payment is still open changes nothing: after "Wait" the same button is
  // back.
  await next(page).click();
  await button(page, 'Wait').click();
  await expect(next(page)).toHaveText('Check again');

  await asStaff(page, 'payments/capture', { payment: (await token.json()).data.orderId });
  // Only the profile tells whose payment it is, and here no other answer of the start brings it.
  await page.route('**/fetchSecondaryProfile*', (route) => route.abort());
  await page.goto('/');
  await expect(page.getByText(`Your replating request for order ${order} has been placed.`)).toBeVisible();
  // A single token in all: the filing at the next start rests on the first payment, not on a new
  // one.
  expect(payments).toHaveLength(1);
});

test('one of three pieces is returned, and the other two stay with the shopper', async ({ page }) => {
  // The predicate asks for an order of exactly three items that is not tagged BYOB, because the
  // quantity is reduced within a single line.
  const order = await openDelivered(page, (row) => isReturnable(row) && row.total_items === 3 && !row.tags.includes('BYOB'));
  await button(page, /Return/).click();
  await page.getByTestId('claim_mode_return').click();
  await next(page).click();
  await page.getByTestId('claim_item_0').click();
  // The quantity begins at all three, so two presses lead through 2 to 1. Each value is awaited
  // before the next press.
  for (const left of ['2', '1']) {
    await button(page, 'Fewer').click();
    await expect(page.getByTestId('claim_item_quantity')).toHaveText(left);
  }
  await next(page).click();
  await choose(page, 'Did not like');
  await choose(page, 'Product is very fragile');
  await next(page).click();
  await expect(page.getByRole('radio', { name: /Indiranagar/ })).toBeChecked();
  await next(page).click();
  await expect(heading(page, 'T&C Return')).toBeVisible();
  await next(page).click();
  await expect(heading(page, 'Return Initiated')).toBeVisible();
  await Promise.all([page.waitForResponse('**/fetchOrderItems*'), button(page, 'Close').click()]);
  await searchFor(page, order);
  // The list demands exactly two rows in this order. The negative lookahead makes sure that the
  // second one is delivered without also saying that a return was requested.
  await expect(page.getByTestId('order_row').filter({ hasText: order })).toHaveText([/return requested/i, /^(?!.*return requested).*delivered/i]);
});

/** Presses "Next" twice, the second time as soon as the step with this title is there. The clock stands still, so that tap is a quick one on any machine. */
async function tapTwice(page: Page, title: string) {
  // Waits until the button is there and has stopped moving, because the position measured next is
  // used for both taps.
  await next(page).click({ trial: true });
  const { x, y, width, height } = (await next(page).boundingBox())!;
  // Clicks a point and not an element, so the second tap hits whatever the new step shows in that
  // place. A locator would wait for a usable button and spoil the test.
  const tap = () => page.mouse.click(x + width / 2, y + height / 2);
  // The clock can only be moved forward. The extra second keeps the target in the future while the
  // call is on its way. The test must have called clock.install before.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await tap();
  await expect(heading(page, title)).toBeVisible();
  await tap();
  await expect(heading(page, title)).toBeVisible();
  await page.clock.resume();
}

test('a second tap or Enter presses nothing of the step that has just opened', async ({ page }) => {
  await openDelivered(page, isReturnable);
  await button(page, /Return/).click();
  await button(page, 'I want to return my product').click();
  await next(page).click();
  await page.getByTestId('claim_item_0').click({ trial: true });
  await page.clock.install();
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await button(page, 'Back').press('Enter');
  await expect(heading(page, 'Return Policy')).toBeVisible();
  // With the time standing still, this Enter follows at once. It must not act on the step that the
  // first one opened, so "Return Policy" stays.
  await button(page, 'Back').press('Enter');
  await expect(heading(page, 'Return Policy')).toBeVisible();
  await page.clock.resume();

  await chooseFirstPiece(page);
  await choose(page, 'Did not like');
  await choose(page, 'Product is very fragile');
  await tapTwice(page, 'Select pickup address for Return');
  await expect(page.getByRole('radio', { name: /Indiranagar/ })).toBeChecked();
  await tapTwice(page, 'T&C Return');
  await next(page).click();
  await expect(heading(page, 'Return Initiated')).toBeVisible();
});

test('a piece is returned while the return of another from the same box is still on its way', async ({ page }) => {
  const sent: { line_items: { title: string }[] }[] = [];
  let answer = () => {};
  await page.route('**/initiateReturn', async (route) => {
    sent.push(route.request().postDataJSON());
    // Only the first return is held back; the second goes straight through. The function is set in
    // the same run as the push above, so once sent has one entry, answer() does release it.
    if (sent.length === 1) await new Promise<void>((resolve) => (answer = resolve));
    await route.continue();
  });
  await openOrder(page, ({ tags }) => tags.includes('BYOB'));
  // Until all cards are complete, the buttons below them move.
  await expect(page.getByText('View Care Tip By RUVO')).toHaveCount(3);
  // Stops with the reason chosen and not yet sent, so that the answer to the first return can
  // arrive in the middle of the second claim.
  const fillIn = async (piece: number) => {
    await button(page, /Return/).click();
    await button(page, 'I want to return my product').click();
    await next(page).click();
    await page.getByTestId(`claim_item_${piece}`).click();
    await next(page).click();
    await choose(page, 'Did not like');
    await choose(page, 'Product is very fragile');
  };
  const send = async () => {
    await next(page).click();
    await expect(page.getByRole('radio', { name: /Indiranagar/ })).toBeChecked();
    await next(page).click();
    await expect(heading(page, 'T&C Return')).toBeVisible();
    await next(page).click();
  };
  await fillIn(0);
  await send();
  await expect.poll(() => sent.length).toBe(1);
  await button(page, 'Close').click();
  await fillIn(1);
  await Promise.all([page.waitForResponse('**/refundStatus'), answer()]);
  await expect(page.getByText(`Return Initiated for ${sent[0].line_items[0].title}`)).toBeVisible();
  // The news about the first piece must leave the choices for the second untouched.
  await expect(page.getByRole('radio', { name: 'Product is very fragile' })).toBeChecked();
  await send();
  await expect(heading(page, 'Return Initiated')).toBeVisible();
  // Two different titles show that each request named its own piece, and that the second did not
  // repeat the first.
  expect(new Set(sent.map(({ line_items: [{ title }] }) => title)).size).toBe(2);
});

test('a refund that she has just claimed on another device is refused, and then no longer offered', async ({ page }) => {
  await openOrder(page, ({ item }) => item.item_status === 'refunded');
  await page.route('**/refundSms', async (route) => {
    // Sends the claim once and drops the answer, as the other device would have. The page's own
    // request then reaches the shop second and is refused.
    await route.fetch();
    await route.continue();
  });
  await button(page, 'Claim Refund').click();
  await expect(page.getByText('No refund is waiting to be claimed')).toBeVisible();
  await expect(button(page, 'Claim Refund')).toBeHidden();
});
