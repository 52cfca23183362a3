/*
 * Drives the gallery in a real browser, one component family per test. The hash of the address
 * picks the family, `open` waits until its first heading shows, and `press` then works the demo
 * buttons that bring up toasts, sheets and dialogs. Most checks ask for roles, names and focus, so
 * they also hold the components to what a screen reader or keyboard gets. `isOnTop` adds what
 * visibility checks can't tell: which of two overlapping layers is in front.
 */
import { expect, test, type Locator, type Page } from '@playwright/test';

// Tests the shared components in the gallery, which shows them in all their states.

async function open(page: Page, family: string) {
  // When only the hash differs from the current address, this doesn't load the page anew, so
  // script state and open toasts survive it.
  await page.goto(`/gallery.html#${family}`);
  await expect(page.getByRole('heading').first()).toBeVisible();
}
/**
 * Without `exact`, a name also matches as part of a longer one, and the click fails as soon as two
 * buttons match.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** Whether nothing covers the element. During the check, elements that let taps through count too. */
const isOnTop = (piece: Locator) =>
  piece.evaluate((element) => {
    // `elementFromPoint` skips elements with `pointer-events: none`. This style makes it find
    // them, so a cover that lets taps through isn't overlooked.
    const solid = document.head.appendChild(document.createElement('style'));
    solid.textContent = '* { pointer-events: auto !important }';
    const { x, y, width, height } = element.getBoundingClientRect();
    // Only the centre is probed. If it lies outside the viewport the result is null, `contains`
    // returns false, and the element counts as covered.
    const seen = document.elementFromPoint(x + width / 2, y + height / 2);
    solid.remove();
    return element.contains(seen);
  });

test('every family opens, and no dead picture is left on its page', async ({ page }) => {
  const failures: string[] = [];
  // Registered before the page opens, so errors during loading are collected too. They are
  // compared at the end, after every tab has been visited.
  page.on('pageerror', ({ message }) => failures.push(message));
  await open(page, 'buttons');
  for (const tab of await page.getByRole('tab').all()) {
    const family = await tab.textContent();
    await tab.click();
    await expect(tab).toHaveAttribute('aria-selected', 'true');
    await expect(page.getByRole('heading').first()).toBeVisible();
    // A picture that failed is `complete` but has no width. One that is still loading isn't
    // complete and doesn't count.
    const dead = () => page.evaluate(() => Array.from(document.images).filter((image) => image.complete && !image.naturalWidth).length);
    // Polled, because a component may need a moment to replace a picture that failed.
    await expect.poll(dead, { message: `dead pictures in ${family}` }).toBe(0);
  }
  expect(failures).toEqual([]);
});

test('on a small phone the seal behind the discount of an offer is as far above the text as below it', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await open(page, 'products');
  const [seal, percent, off] = await page
    .getByText('OFF', { exact: true })
    .first()
    .locator('xpath=../*')
    .evaluateAll((parts) => parts.map((part) => part.getBoundingClientRect()));
  // With a seal from 100 to 140 and text from 108 to 131, the gaps are 8 and 9. They differ by 1,
  // which passes.
  expect(Math.abs(percent.top - seal.top - (seal.bottom - off.bottom))).toBeLessThan(2);
});

test('toasts, alerts and dialogs lie above an open sheet', async ({ page }) => {
  await open(page, 'alerts');
  await press(page, 'Open a sheet');
  await press(page, 'Toast in the sheet');
  // A locator is looked up afresh at each use, so this one also finds the later toast at the end
  // of the test.
  const toast = page.getByRole('alert');
  await expect(toast).toHaveText('Shown above the sheet');
  await expect.poll(() => isOnTop(toast)).toBe(true);

  await press(page, 'Alert over the sheet');
  await expect.poll(() => isOnTop(page.getByText('This lies above the sheet.'))).toBe(true);
  await press(page, 'Cancel');
  await expect(page.getByText('This lies above the sheet.')).toBeHidden();

  await press(page, 'Dialog over the sheet');
  // Escape must not dismiss this dialog. Only its own button does, and the click below needs it
  // still open.
  await page.keyboard.press('Escape');
  await expect(page.getByRole('alertdialog')).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(page.getByRole('alertdialog')).toBeHidden();

  await press(page, 'Toast and close');
  // The button sits in the sheet, so its absence shows that the sheet has gone before the toast is
  // checked.
  await expect(page.getByText('Toast and close')).toBeHidden();
  await expect(toast).toHaveText('Outlives the sheet');
});

test('the keyboard reaches buttons and boxes and presses them', async ({ page }) => {
  await open(page, 'buttons');
  await page.getByRole('tab').last().focus();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alert')).toHaveText('Pressed');

  await open(page, 'choices');
  // `open` changed only the hash here. The reload makes the boxes start from a fresh page.
  await page.reload();
  const box = page.getByRole('checkbox', { name: 'Silver rings' }).first();
  await box.focus();
  // The order matters: Space ticks the empty box, then Enter clears it. A box that ignored Enter
  // would stay at 'true' and fail.
  for (const [key, state] of [
    ['Space', 'true'],
    ['Enter', 'false'],
  ]) {
    await page.keyboard.press(key);
    await expect(box).toHaveAttribute('aria-checked', state);
  }
});

test('a field says what is wrong until it is right', async ({ page }) => {
  await open(page, 'inputs');
  const [pincode, fault] = [page.getByRole('textbox', { name: 'Pincode' }), page.getByText('Please enter a 6 digit pincode')];
  await expect(fault).toBeVisible();
  await pincode.fill('400001');
  await expect(fault).toBeHidden();
  // Leaves 40000, five digits, so the message has to return.
  await pincode.press('Backspace');
  await expect(fault).toBeVisible();
});

test('a drop-down opens where it fits, takes a choice, and closes without one', async ({ page }) => {
  await open(page, 'inputs');
  const reason = page.getByRole('combobox').last();
  await reason.click();
  const lost = page.getByRole('option', { name: 'Stone fell out' });
  // A ratio of 1 demands that the whole option is in view, not just an edge of it.
  await expect(lost).toBeInViewport({ ratio: 1 });
  await page.keyboard.press('Escape');
  await expect(lost).toBeHidden();
  await reason.click();
  await lost.click();
  await expect(reason).toHaveText('Stone fell out');
});

test('a countdown ends once, and leaves nothing behind', async ({ page }) => {
  // Must come before `open`, so that the page's timers run on the controlled clock from the start.
  await page.clock.install();
  await open(page, 'timers');
  // Matches only a countdown with less than a minute left. Other timers on the page have another
  // text and don't disturb the counts.
  const offer = page.getByRole('timer').filter({ hasText: /^00m \d\ds$/ });
  await expect(offer).toHaveCount(1);
  await page.clock.runFor(13_000);
  await expect(offer).toHaveCount(0);
  // Unlike `runFor`, this fires each due timer at most once, as after a device wakes up. A
  // countdown that merely subtracted a second per tick would still be running.
  await page.clock.fastForward(230_000);
  await expect(page.getByRole('alert')).toHaveText('Time is up');
  // Time enough for the toast to go. A countdown that ended again would bring it back.
  await page.clock.runFor(5000);
  await expect(page.getByRole('alert')).toBeHidden();
});

test('a form leads to its first error, and asks over itself before it is left', async ({ page }) => {
  await open(page, 'forms');
  await press(page, 'New address');
  const form = page.getByRole('dialog', { name: 'New address' });
  await form.getByLabel('Name').fill('Asha');
  await press(page, 'Save');
  await expect(form.getByLabel('Mobile')).toBeFocused();
  await expect(form.getByText('Please enter a valid pincode')).toBeVisible();
  // The letter has to be dropped without costing a digit: 56a0001 becomes 560001, which fills in
  // the city.
  await form.getByLabel('Pincode').pressSequentially('56a0001');
  await expect(form.getByLabel('City')).toHaveValue('Bengaluru');
  await expect(form.getByText('Please enter a valid pincode')).toBeHidden();

  await page.keyboard.press('Escape');
  await page.getByRole('dialog', { name: 'Are you sure?' }).getByRole('button', { name: 'Leave' }).click();
  await expect(page.getByLabel('Mobile')).toBeHidden();
  // Focus must pass back through two closed layers, the question and the form, to the button that
  // opened them.
  await expect(page.getByRole('button', { name: 'New address' })).toBeFocused();
});

test('a closed sheet gives the focus back, also when a field in it took it at once', async ({ page }) => {
  await open(page, 'forms');
  await press(page, 'Delivery pincode');
  await expect(page.getByRole('dialog', { name: 'Delivery pincode' }).getByRole('textbox')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('button', { name: 'Delivery pincode' })).toBeFocused();
});
