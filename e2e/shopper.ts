import { expect, type Page } from '@playwright/test';

/** A random phone number, so that no other test uses the same. */
export const newPhone = () => `7${String(Math.floor(Math.random() * 1e9)).padStart(9, '0')}`;

/** The one-time password that the shop has just sent there. */
export async function passwordFor(page: Page, phone: string): Promise<string> {
  const answer = await page.request.get(`/api/demo/otp?phone=${phone}`);
  return (await answer.json()).data.otp;
}

/** Opens the shop without an account. */
export async function enterAsGuest(page: Page): Promise<void> {
  await page.goto('/');
  await page.getByText('Skip', { exact: true }).click();
}

/** Completes the sign-in that is on the screen, in any of its variants. */
export async function fillSignIn(page: Page, phone: string): Promise<void> {
  await page.getByTestId('login_phone_input').fill(phone);
  await page.getByText('Request OTP').click();
  await expect(page.getByTestId('otp_box_1')).toBeFocused();
  await page.keyboard.type(await passwordFor(page, phone));
  await page.getByText(/^(Verify|Login|CHECKOUT SECURELY)$/).click();
}

/** Creates a shopper for this test, with a name, addresses, orders, money and coins, and signs her in. Ends on the home page. */
export async function signIn(page: Page, phone = newPhone()): Promise<string> {
  await page.request.post('/api/demo/shopper', { data: { phone } });
  await page.goto('/');
  await fillSignIn(page, phone);
  await expect(page.getByTestId('login_phone_input')).toBeHidden();
  return phone;
}
