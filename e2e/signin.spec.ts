/*
 * Signs shoppers in and up by phone and one-time password, on the start screen, from the profile
 * tab and in a sheet over another screen. Each test takes its own random number and reads the
 * password through passwordFor, which must be called after the app has requested one. fillSignIn
 * covers the plain case; the other tests go step by step to reach wrong input, referral codes and
 * failing requests between the steps. Requests are awaited by a promise created before the press
 * that sends them.
 */
import { expect, test, type Page } from '@playwright/test';
import { enterAsGuest, fillSignIn, newPhone, passwordFor } from './shopper';

const field = (page: Page) => page.getByTestId('login_phone_input');
const firstBox = (page: Page) => page.getByTestId('otp_box_1');
/**
 * The same text may be on the screen more than once, and an expectation on several matches would
 * fail, so the first one is taken.
 */
const expectText = (page: Page, text: string) => expect(page.getByText(text).first()).toBeVisible();

test('a new shopper signs up by invitation, after a wrong number and a wrong password', async ({ page }) => {
  // Must come before the page is opened, so that the countdown for resending runs on the clock
  // that the test can move.
  await page.clock.install();
  await page.goto('/');
  await field(page).fill(newPhone());
  await page.getByText('Request OTP').click();
  await expect(firstBox(page)).toBeFocused();

  // The first number was the wrong one. From here on the password belongs to this number.
  const phone = newPhone();
  await page.getByTestId('login_edit_button').click();
  await expect(firstBox(page)).toBeHidden();
  await field(page).fill(phone);
  await page.getByText('Request OTP').click();
  await expect(firstBox(page)).toBeFocused();
  // Five of six digits leave the button disabled; the sixth completes the password.
  await page.keyboard.type('12345');
  await expect(page.getByTestId('login_action_button')).toBeDisabled();
  await page.keyboard.type('6');
  await page.getByText('Verify').click();
  await expectText(page, 'Incorrect or expired OTP. Please try again.');
  // The tap puts the caret before the digit.
  await page.getByTestId('otp_box_3').click({ position: { x: 2, y: 20 } });
  // The last digit goes, wherever the caret is: 123456 becomes 12345. Had the 2 before the caret
  // been removed and the rest moved up, box 5 would hold 6.
  await page.keyboard.press('Backspace');
  await expect(page.getByTestId('otp_box_6')).toHaveValue('');
  await expect(page.getByTestId('otp_box_5')).toHaveValue('5');

  await expect(page.getByTestId('resend_button')).toBeDisabled();
  // Runs the page's timers through 31 seconds without waiting for them. The button is disabled
  // before and can be pressed after, which starts a new countdown.
  await page.clock.runFor(31_000);
  await page.getByTestId('resend_button').click();
  await expect(page.getByText(/^00:/)).toBeVisible();
  await expect(firstBox(page)).toBeFocused();

  await page.getByText('I have a referral code').click();
  await page.getByTestId('login_referral_input').fill('nobody');
  await page.getByText('APPLY').click();
  await expectText(page, 'Invalid referral code');
  await page.getByTestId('login_referral_input').fill('sparkle');
  await page.getByText('APPLY').click();
  await expect(page.getByText('APPLY')).toBeHidden();

  await firstBox(page).click();
  // The whole password arrives as one input without key presses, much as when it is pasted, so the
  // first box has to spread it over the others. It is fetched only now because a new one was
  // requested above.
  await page.keyboard.insertText(await passwordFor(page, phone));
  const verified = page.waitForRequest(/verifyLoginOtp/);
  await page.getByText('Verify').click();
  // Typed in small letters, the code is sent in capitals.
  expect((await verified).url()).toContain('used_referral=SPARKLE');
  await expectText(page, 'Create Profile');
});

test('who signs up some time after a friend’s link is invited by her, and a code that she gets wrong is asked about', async ({ page }) => {
  const phone = newPhone();
  await page.goto('/refer/sparkle');
  await page.getByText('Skip', { exact: true }).click();
  await page.getByTestId('profile_tab').click();
  await field(page).fill(phone);
  await page.getByText('Request OTP').click();
  const code = page.getByTestId('login_referral_input');
  // The code from the link has survived skipping the sign-in and changing tabs.
  await expect(code).toHaveValue('sparkle');
  // "APPLY" is not pressed, so the wrong code is noticed only at "Verify", which asks before going
  // on.
  await code.fill('sparkel');
  await firstBox(page).click();
  await page.keyboard.insertText(await passwordFor(page, phone));
  await page.getByText('Verify').click();
  await expectText(page, 'Do you want to continue?');
  await page.getByText('No', { exact: true }).click();
  // After "No" the password is still in its boxes, so correcting the code is enough. The space at
  // its end does no harm.
  await code.fill('sparkle ');
  const verified = page.waitForRequest(/verifyLoginOtp/);
  await page.getByText('Verify').click();
  expect((await verified).url()).toContain('used_referral=SPARKLE');
  await expectText(page, 'Create Profile');
});

test('a guest signs in from the tabs and takes the cart along', async ({ page }) => {
  const phone = newPhone();
  // The number has an account beforehand, so this is a sign-in and not a sign-up.
  await page.request.post('/api/demo/shopper', { data: { phone } });
  await enterAsGuest(page);
  await page.getByTestId('profile_tab').click();
  await expect(field(page)).toBeVisible();
  // Written while the app is already running, so the piece is uploaded only if the storage is read
  // after this point.
  await page.evaluate(() => localStorage.setItem('cartItems', '{"items":[{"id":"guest-piece","title":"A ring","quantity":2}]}'));

  // Waits for the upload that contains this very piece. The body is looked at only when the
  // address fits, as other requests may have none.
  const uploaded = page.waitForRequest((request) => request.url().includes('cart/add') && request.postData()!.includes('guest-piece'));
  await fillSignIn(page, phone);
  await expect(field(page)).toBeHidden();
  // The token shows that the cart was uploaded as the shopper and no longer as a guest.
  expect((await uploaded).headers().xaccesstoken).toBeTruthy();
  await expect(page.getByTestId('home_tab')).toBeVisible();
});

test('on a bad connection every press gets one response, and nothing is lost', async ({ page }) => {
  let sent = 0;
  let connection: 'slow' | 'dead' = 'dead';
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  // Both kinds of request are counted together, and connection is read anew for each, so the test
  // can change it midway. Once release has been called, the promise stays resolved, and later
  // "slow" requests pass without a wait.
  await page.route(/appLogin|verifyLoginOtp/, async (route) => {
    sent += 1;
    if (connection === 'dead') return route.abort();
    await released;
    return route.continue();
  });
  const phone = newPhone();
  const button = page.getByTestId('login_action_button');
  await page.goto('/');
  await field(page).fill('12');
  await expect(button).toBeDisabled();
  // Long enough to enable the button but not a valid number. The count below shows that nothing
  // was sent for it.
  await field(page).fill('12345');
  await button.click();
  await expectText(page, 'Please enter a valid email or phone number');

  await field(page).fill(phone);
  await button.click();
  await expectText(page, 'Oops! something went wrong.');
  await expect(field(page)).toBeEditable();

  connection = 'slow';
  await button.dblclick();
  await expect(button.getByRole('progressbar')).toBeVisible();
  release();
  await expect(firstBox(page)).toBeFocused();
  // One aborted request and one for the double click make two; a second request from the double
  // click would make three.
  expect(sent).toBe(2);

  connection = 'dead';
  await page.keyboard.type(await passwordFor(page, phone));
  await page.keyboard.press('Enter');
  await expectText(page, 'Oops! something went wrong.');
  connection = 'slow';
  // The password is not typed again: it must have outlasted the failure.
  await button.click();
  await expectText(page, 'Create Profile');
  // Two more than before: the aborted verification and the repeated one.
  expect(sent).toBe(4);
});

test('a sheet signs in over the screen that asks, and its corner leads back there', async ({ page }) => {
  const phone = newPhone();
  await page.request.post('/api/demo/shopper', { data: { phone } });
  await page.goto('/gallery.html#signin');
  await page.getByRole('button', { name: 'Write a review' }).click();
  await expectText(page, 'Login/Sign up to add a review');
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(field(page)).toBeHidden();

  await page.getByRole('button', { name: 'Checkout' }).click();
  await field(page).fill(phone);
  await page.getByText('Request OTP').click();
  // Looked for inside the dialog, to show that the password is asked for in the sheet and not on a
  // screen of its own.
  await expect(page.getByRole('dialog').getByTestId('otp_box_1')).toBeFocused();
  await page.keyboard.type(await passwordFor(page, phone));
  await page.getByText('CHECKOUT SECURELY').click();
  await expectText(page, 'Signed in');
  await expect(field(page)).toBeHidden();

  await page.getByRole('button', { name: 'Win' }).click();
  // With a shopper signed in, the same kind of button gives a message instead of the sheet.
  await expectText(page, 'You are already logged in.');
  await page.getByRole('button', { name: 'Logout' }).click();
  await expectText(page, 'You have been logged out successfully.');
  await expect(field(page)).toBeEditable();
});
