/*
 * Runs the help pages, the store locator and the referral link as a shopper would, in a real
 * browser. Answers, chat and forms are embedded frames, so the tests reach into them with frame
 * locators. Failures are staged with routes that abort a request once, after which the same button
 * is pressed again and has to succeed. Device position and clipboard access are granted or
 * withheld on the browser context, before the screen that needs them is opened.
 */
import { expect, test, type Page } from '@playwright/test';
import { button, field } from './ordering';
import { enterAsGuest, newPhone, passwordFor, signIn } from './shopper';

/**
 * Takes the first visible match, because the same words may also stand in a hidden or second
 * element, and a locator with several matches would fail the assertion.
 */
const shown = (page: Page, text: string | RegExp) => expect(page.getByText(text).filter({ visible: true }).first()).toBeVisible();

/** What a script in the frame can read of the app's storage. */
const storageOf = (page: Page, selector: string) =>
  page
    .frameLocator(selector)
    .locator('body')
    .evaluate(() => {
      // A frame of a foreign or opaque origin gets an exception as soon as it touches the parent's
      // storage. A frame that may read returns the joined keys instead, so even an empty storage
      // gives a result other than 'barred'.
      try {
        return Object.keys(parent.localStorage).join();
      } catch {
        return 'barred';
      }
    });

test('an answer is found in the articles and in the chat, and neither can read the app', async ({ page }) => {
  await enterAsGuest(page);
  await page.getByTestId('stores_tab').waitFor();
  await page.goto('/faq');

  // Only the first request is aborted. The second press of the same button therefore gets its
  // articles, which shows that the failure message is no dead end.
  await page.route('**/get-faq-contents.html', (route) => route.abort(), { times: 1 });
  await button(page, 'Returns and refunds').click();
  await shown(page, 'Unable to fetch articles at this moment. Please try later');
  await button(page, 'Returns and refunds').click();
  await button(page, 'When do I get my refund?').click();
  const article = 'iframe[title="When do I get my refund?"]';
  await expect(page.frameLocator(article).getByText(/Once the piece is back/)).toBeVisible();
  expect(await storageOf(page, article)).toBe('barred');

  await button(page, 'Chat With Us').click();
  const chat = page.frameLocator('[data-testid=generic_webview]');
  await chat.getByRole('textbox').fill('can I cancel?');
  await chat.getByText('Send').click();
  await expect(chat.getByText(/until it is shipped/)).toBeVisible();
  expect(await storageOf(page, '[data-testid=generic_webview]')).toBe('barred');

  await page.getByTestId('webview_back_button').click();
  // Answering No must leave the conversation as it was, so the earlier reply is looked for again.
  // Only Yes closes the chat, and the article from which it was opened has to be there still.
  await button(page, 'No').click();
  await expect(chat.getByText(/until it is shipped/)).toBeVisible();
  await page.getByTestId('webview_back_button').click();
  await button(page, 'Yes').click();
  await expect(page.locator(article)).toBeVisible();
});

test('the help centre grows with its answers, and its form files a guest’s ticket', async ({ page }) => {
  await enterAsGuest(page);
  await page.getByTestId('stores_tab').waitFor();
  await page.goto('/help');
  const centre = page.frameLocator('[data-testid=support_page_webview]');
  await centre.getByText('How can I pay?').click();
  await expect(centre.getByText('addresses outside India')).toBeVisible();
  // The function runs inside the frame, so innerHeight is the frame's own height. A difference
  // below two pixels means that the frame is as tall as its content. It is polled, since the
  // height may follow the opened answer a moment later.
  await expect.poll(() => centre.locator('body').evaluate((body) => Math.abs(body.scrollHeight - innerHeight))).toBeLessThan(2);

  await button(page, 'Create Support Ticket').click();
  const form = page.frameLocator('[data-testid=generic_webview]');
  await form.getByLabel('Your e-mail').fill('mira@example.com');
  await form.getByLabel('Subject').fill('A loose clasp');
  await form.getByLabel('What happened?').fill('It opens by itself.');
  await form.getByText('Submit').click();
  await expect(form.getByText(/Your ticket has the number \d+/)).toBeVisible();
});

test('a ticket survives a failure, and reaches the desk without the login token', async ({ page }) => {
  await signIn(page);
  await page.goto('/ticket');
  await button(page, 'Create Ticket').click();
  await shown(page, 'Please select an issue to proceed');
  await page.getByRole('combobox').click();
  await page.getByRole('option', { name: 'Refunds' }).click();
  // Four letters are refused and the five of 'Late!' further down are accepted, so both sides of
  // the limit are tried.
  await field(page, 'Describe your issue').fill('Late');
  await button(page, 'Create Ticket').click();
  await shown(page, 'Issue description must be atleast 5 letters');
  await field(page, 'Describe your issue').fill('Late!');

  // After this failure the form isn't filled again. The next press can only send 'Late!' if the
  // form has kept it.
  await page.route('**/add-ticket-from-other-source.html/**', (route) => route.abort(), { times: 1 });
  await button(page, 'Create Ticket').click();
  await shown(page, 'Oops! Something went wrong. Please try again');

  // Started before the press, so that the request can't slip by, and after the aborted attempt, so
  // that it isn't that one which is caught.
  const sent = page.waitForRequest(/add-ticket/);
  await button(page, 'Create Ticket').click();
  await shown(page, /^A ticket with id \d+ has been created/);
  expect((await sent).postDataJSON()).toMatchObject({ title: 'Refunds', ticket_details: 'Late!', disposition: 'Mobile App' });
  // Playwright gives header names in lower case, so the name must be written that way here. The
  // shopper is signed in, as a guest would make this check say little.
  expect(Object.keys((await sent).headers())).not.toContain('xaccesstoken');
  await button(page, 'Continue Shopping').click();
  await expect(page.getByTestId('stores_tab')).toBeVisible();
});

test('the locator begins at the device, and a picked place counts before it', async ({ page, context }) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 12.93, longitude: 77.6 });
  await enterAsGuest(page);
  await page.getByTestId('stores_tab').click();
  await shown(page, 'Found 2 stores near you');
  // The pattern fits both stores and first() takes the one that comes earlier in the document, so
  // this checks the order of the list, not just that the store is in it.
  await expect(page.getByText(/^RUVO (Jayanagar|Indiranagar)$/).first()).toHaveText('RUVO Jayanagar');

  await field(page, 'Enter city/pincode/locality').fill('koregaon');
  await page.getByRole('button', { name: /Koregaon Park, Pune/ }).click();
  await shown(page, 'RUVO Koregaon Park');
  await button(page, 'See Designs').click();
  await expect(page.getByRole('heading', { name: 'RUVO Koregaon Park' })).toBeVisible();
});

/** Presses Enter, as the field's suggestions may cover the button. */
async function searchStores(page: Page, place: string) {
  const box = field(page, 'Enter city/pincode/locality');
  await box.fill(place);
  await box.press('Enter');
}

test('with the position refused, the locator lists all stores and finds by pincode', async ({ page, context }) => {
  // An empty list grants nothing, and the browser then refuses the position instead of asking for
  // it.
  await context.grantPermissions([]);
  await enterAsGuest(page);
  await page.getByTestId('stores_tab').click();
  await shown(page, 'RUVO Indiranagar');
  await button(page, 'Locate me').click();
  await shown(page, 'Location Permission Denied');
  await button(page, 'Cancel').click();

  await searchStores(page, '110017');
  await shown(page, 'Found 3 stores near you');
  // An unknown place must not leave an empty screen: the message appears and a store of the full
  // list is still shown.
  await searchStores(page, 'Atlantis');
  await shown(page, 'We have no store near there yet');
  await shown(page, 'RUVO Indiranagar');
});

test('while the browser’s question stays unanswered, the locator finds by pincode', async ({ page }) => {
  // Init scripts run before the page's own. The permission stays at 'prompt' and neither callback
  // of the position request is ever called, so a search that waited for the position would hang.
  await page.addInitScript(() => {
    navigator.permissions.query = async () => ({ state: 'prompt' }) as PermissionStatus;
    navigator.geolocation.getCurrentPosition = () => undefined;
  });
  await enterAsGuest(page);
  await page.getByTestId('stores_tab').click();
  await shown(page, /^Allow your location/);
  await searchStores(page, '110017');
  await shown(page, 'Found 3 stores near you');
});

test('a friend signs up through a shared link and gets the coins that the page promised', async ({ page, context, browser, baseURL }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await signIn(page);
  await page.route('**/getReferralAmount*', (route) => route.abort(), { times: 1 });
  await page.goto('/invite');
  await button(page, 'Try Again').click();
  await shown(page, /They get 300 coins/);
  await page.getByRole('button', { name: /^Copy the link/ }).click();
  await shown(page, 'Referral link copied successfully.');
  const link = await page.evaluate(() => navigator.clipboard.readText());

  // A page made by the browser gets a context of its own, without the storage of the first
  // shopper. It doesn't take over the test's settings either, hence the address and viewport are
  // passed on.
  const friend = await browser.newPage({ baseURL, viewport: page.viewportSize() });
  const phone = newPhone();
  await friend.goto(link);
  await friend.getByTestId('login_phone_input').fill(phone);
  await friend.getByText('Request OTP').click();
  await friend.getByText('APPLY').click();
  await expect(friend.getByText('APPLY')).toBeHidden();
  await friend.getByTestId('otp_box_1').click();
  await friend.keyboard.insertText(await passwordFor(friend, phone));
  // The amount is read from the answer to the sign-in itself. It must equal the 300 coins that the
  // invitation page named.
  const verified = friend.waitForResponse(/verifyLoginOtp/);
  await friend.getByText('Verify').click();
  expect((await (await verified).json()).data.userProfile.promotional_wallet_balance).toBe(300);
  await friend.close();
});
