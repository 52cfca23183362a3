/*
 * Uses the shop's own staff page to read a password that was just requested and to set a remote
 * value, then checks the value in the served configuration. The key contains the random phone
 * number and is removed at the end.
 */
import { expect, test } from '@playwright/test';
import { newPhone, passwordFor } from './shopper';
import { asStaff } from './staff';

test('the shop’s own page shows a one-time password and switches a remote value', async ({ page }) => {
  const phone = newPhone();
  // No screen reads this key, as other journeys use the same shop.
  const key = `trial_${phone}`;
  // Fetches the configuration again at each call; a key that isn't set gives undefined.
  const served = async () => (await (await page.request.get('/api/remote-config.json')).json())[key];
  await page.request.get(`/api/apps/users/appLogin?phone=${phone}&type=phone`);
  await page.goto('/api/demo/staff');
  // Only the last four digits are shown: 7012345678 appears as "…5678", followed by its password.
  await expect(page.getByRole('row', { name: `…${phone.slice(-4)} ${await passwordFor(page, phone)}` })).toBeVisible();

  const form = page.locator('form', { has: page.getByRole('button', { name: 'Set', exact: true }) });
  await form.getByRole('button').click();
  await expect(page.getByRole('status')).toContainText('A key is made of');
  await form.getByLabel('Key').fill(key);
  await form.getByLabel('Value').fill('yes');
  await form.getByRole('button').click();
  await expect(page.getByRole('row', { name: `${key} yes` })).toBeVisible();
  expect(await served()).toBe('yes');

  await asStaff(page, 'remoteConfig/unset', { key });
  expect(await served()).toBeUndefined();
});
