/*
 * Walks through the profile screens as a new shopper, a signed-in one and a guest, and checks what
 * is shown, saved and left behind. The small finders pass over hidden matches, so that a hidden
 * element is neither clicked nor taken for a result. Failures are staged by intercepting requests,
 * mostly for one call, after which the same step is repeated against the real server. The checks
 * after a sign-out read the browser's local storage as well as the screen.
 */
import { expect, test, type Page } from '@playwright/test';
import { enterAsGuest, fillSignIn, newPhone, signIn } from './shopper';
import { untilIdle } from './waiting';

/**
 * Takes the first match, whereas the button and field finders below fail an action when two
 * visible elements fit.
 */
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();
/**
 * For a name given as a pattern, exact has no effect, so such a pattern must carry its own
 * anchors.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name }).filter({ visible: true });
const chip = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const openAccount = (page: Page) => page.getByTestId('profile_tab').filter({ visible: true }).click();

type Vendors = { ruvoVendors: { engagement: { simulatePushClick(click: object): void } } };

/** Opens a screen by a push message, as no button leads to some of them. */
const tapPush = (page: Page, pageToOpen: string) =>
  page.evaluate((payload) => (window as unknown as Vendors).ruvoVendors.engagement.simulatePushClick({ data: { payload } }), { pageToOpen });

/**
 * The title must be the button's whole name, so a bare title works only while the field is empty.
 * The day is given as year-month-day, as a date input demands: 2020-05-04 then turns the name into
 * "Anniversary, 04-05-2020".
 */
async function pickDay(page: Page, title: string, day: string) {
  await button(page, title).click();
  await page.locator('input[type=date]').fill(day);
  await button(page, 'DONE').click();
}

test('a new shopper gives her name, later proves her e-mail and tells the rest, and wins a scratch card', async ({ page }) => {
  const phone = newPhone();
  const email = `asha+${phone}@example.com`;
  await page.goto('/');
  await fillSignIn(page, phone);
  await button(page, 'Save').click();
  await expect(shown(page, 'Last name is needed to proceed')).toBeVisible();
  // The digit and the small letters are deliberate input: the account must show "Meera Iyer".
  await field(page, 'First Name').fill('mee7ra');
  await field(page, 'Last Name').fill('iyer');
  await button(page, 'Save').click();

  await openAccount(page);
  await expect(shown(page, 'Meera Iyer')).toBeVisible();
  await expect(shown(page, '60% profile completed')).toBeVisible();
  await button(page, 'Complete Profile').click();

  // Takes a function and not a finished code, because the code is asked for only after SEND OTP
  // has been pressed.
  const verify = async (password: () => Promise<string>) => {
    await field(page, 'Email').fill(email);
    await button(page, 'SEND OTP').click();
    // The keys go to whatever has the focus, so typing has to wait for the box.
    await expect(page.getByTestId('otp_box_1')).toBeFocused();
    await expect(button(page, 'RESEND OTP')).toBeDisabled();
    await page.keyboard.type(await password());
    await button(page, 'VERIFY OTP').click();
  };
  await verify(async () => '1');
  await expect(shown(page, 'Incorrect or expired OTP')).toBeVisible();
  // A wrong code empties the address too, which is why verify fills it in again on its second run.
  await expect(field(page, 'Email')).toHaveValue('');
  await verify(async () => (await (await page.request.get('/api/demo/otp', { params: { email } })).json()).data.otp);
  await expect(shown(page, 'Verified successfully')).toBeVisible();
  await expect(field(page, 'Email')).not.toBeEditable();

  await chip(page, 'Female').click();
  await pickDay(page, 'Birthday', '1994-03-02');
  await pickDay(page, 'Anniversary', '2020-05-04');
  // The picker starts at the field's day, and an invalid day is not accepted.
  await button(page, 'Anniversary, 04-05-2020').click();
  await expect(page.locator('input[type=date]')).toHaveValue('2020-05-04');
  // The input itself takes this day, as its format is right. The refusal comes when DONE is
  // pressed.
  await page.locator('input[type=date]').fill('1066-05-04');
  await button(page, 'DONE').click();
  await expect(shown(page, 'Select a valid date')).toBeVisible();
  await page.keyboard.press('Escape');
  await chip(page, 'Birthday').click();
  await pickDay(page, 'b. When is the occasion?', '2030-07-06');
  await chip(page, 'Mother').click();
  // Only the first save is cut off. The second Save is pressed without filling in anything again,
  // so the form must have kept its entries.
  await page.route('**/updateProfile', (route) => route.abort(), { times: 1 });
  await button(page, 'Save').click();
  await expect(shown(page, 'The shop isn’t answering')).toBeVisible();
  await button(page, 'Save').click();

  // Leaves the card unscratched. It must still count as won, and show up as one available card on
  // the account.
  await page.getByRole('dialog', { name: 'Scratch card' }).getByRole('button', { name: 'Back' }).click();
  await expect(shown(page, 'Scratch card added to your rewards section')).toBeVisible();
  await expect(button(page, 'Birthday, 02-03-1994')).toBeDisabled();
  await page.getByTestId('header_back_EditProfile').click();
  await expect(shown(page, phone)).toBeVisible();
  await expect(shown(page, /1\s+scratch card available/)).toBeVisible();
  await expect(button(page, 'Complete Profile')).toBeHidden();
});

test('a photo that did not go up is taken back, one that did stays, and nothing stays after a sign-out', async ({ page }) => {
  await signIn(page);
  await openAccount(page);
  await button(page, 'View Details').click();
  // An image with an inline SVG source doesn't count as a photo, so a count of 0 means that none
  // is shown.
  const photo = page.getByTestId('profile_picture').filter({ visible: true }).locator('img:not([src^="data:image/svg"])');
  const choose = async () => {
    await button(page, 'Change profile photo').click();
    // The wait starts together with the click, as a chooser that opened before it would be missed.
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button(page, 'GALLERY').click()]);
    await chooser.setFiles('src/assets/app/favicon.png');
  };

  // The request itself succeeds and the refusal stands in the body, so checking the status alone
  // would miss it.
  await page.route('**/updateDp', (route) => route.fulfill({ json: { success: false } }), { times: 1 });
  await choose();
  await expect(shown(page, 'Oops! Something went wrong. Please try again')).toBeVisible();
  await expect(photo).toHaveCount(0);

  await Promise.all([page.waitForResponse('**/updateDp'), choose()]);
  await page.getByTestId('header_back_EditProfile').click();
  // The address must point to the uploaded file, so a local preview would not pass.
  await expect(photo).toHaveAttribute('src', /\/uploads\//);

  await button(page, 'Logout').click();
  await button(page, 'Proceed').click();
  await expect(shown(page, 'You have been logged out successfully.')).toBeVisible();
  await expect.poll(() => page.evaluate(() => /Asha|uploads\//.test(JSON.stringify(localStorage)))).toBe(false);
  await openAccount(page);
  await expect(page.getByTestId('login_phone_input')).toBeVisible();
});

test('the profile page lists the orders, and answers that arrive after the sign-out restore none of her data', async ({ page }) => {
  // The promise runs its function at once, so release is already the real resolver when the next
  // line is reached.
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  const late: Promise<unknown>[] = [];
  const holdBack = (url: RegExp) =>
    page.route(url, async (route) => {
      // The server is asked straight away, while she is signed in, but the page gets the answer
      // only after release is called.
      const answered = route.fetch().then((response) => released.then(() => route.fulfill({ response })));
      late.push(answered);
      await answered;
    });

  await holdBack(/getMyAddresses/);
  await signIn(page);
  await expect(page.getByTestId('profile_tab')).toBeVisible();
  // Held from here on only, so that profile requests made before the tab appeared are not blocked.
  await holdBack(/fetch(Secondary)?Profile/);
  await Promise.all([page.waitForRequest(/fetchOrders\?page=1/), tapPush(page, 'Profile')]);
  await shown(page, 'Order History').click();
  await expect(page.getByTestId('order_row').first()).toContainText('Order ID');
  await shown(page, /^Settings$/).click();
  await button(page, 'Logout').click();
  await button(page, 'Proceed').click();
  await expect(shown(page, 'You have been logged out successfully.')).toBeVisible();

  // At least three answers must be waiting. Without them the checks below would pass and prove
  // nothing.
  expect(late.length).toBeGreaterThan(2);
  release();
  await Promise.all(late);
  await tapPush(page, 'Profile');
  await expect(shown(page, 'Login to View')).toBeVisible();
  // The poll ends at the first good reading, so the page must first have dealt with the late
  // answers.
  await untilIdle(page);
  await expect.poll(() => page.evaluate(() => /Asha|Lakeview/.test(JSON.stringify(localStorage)))).toBe(false);
});

test('a guest who wants to refer a friend signs in and comes back to her code', async ({ page }) => {
  const phone = newPhone();
  await page.request.post('/api/demo/shopper', { data: { phone } });
  await enterAsGuest(page);
  await expect(page.getByTestId('profile_tab')).toBeVisible();
  await tapPush(page, 'SettingsNew');
  await shown(page, 'Refer and Earn').click();
  await button(page, 'Login').click();
  await fillSignIn(page, phone);
  // Nothing navigates after the sign-in, so the app itself must lead back to the code.
  await expect(button(page, /^Copy the code RV/)).toBeVisible();
});
