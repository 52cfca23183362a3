import { expect, type Page } from '@playwright/test';

/** Does what a button of the shop's own page does: `asStaff(page, 'remoteConfig/set', { key, value })`. All journeys share the shop. */
export async function asStaff(page: Page, action: string, values: Record<string, string | number> = {}): Promise<void> {
  const answer = await page.request.post(`/api/demo/staff/${action}`, { data: values });
  expect(await answer.json()).toMatchObject({ success: true });
}

/** The id by which the shop knows this journey's shopper or guest. */
export async function visitorOf(page: Page): Promise<string> {
  const known = await page.waitForFunction(() => JSON.parse(localStorage.getItem('user_profile') ?? '{}').id || localStorage.getItem('guest_id'));
  return known.jsonValue();
}

/** A campaign of the shop's own page, for this journey alone. */
export const sendCampaign = async (page: Page, campaign: string) => asStaff(page, 'campaigns/send', { to: await visitorOf(page), campaign });

/** All calls to the stand-ins of outside services, oldest first. */
export const vendorCalls = (page: Page): Promise<{ service: string; call: string; values: unknown[] }[]> =>
  page.evaluate(() => Reflect.get(window, 'ruvoVendorCalls'));

/** The Razorpay or the Cashfree set for this journey alone; call it before the cart is opened. */
export async function withGateways(page: Page, set: 'razorpay' | 'cashfree'): Promise<void> {
  await page.route('**/apps/finalPaymentGateways', (route) => route.continue({ url: `${route.request().url()}?set=${set}` }));
}

/** Remote values for this journey alone; call it before the app is opened. */
export async function withRemoteValues(page: Page, values: Record<string, string>): Promise<void> {
  const held = await (await page.request.get('/api/remote-config.json')).json();
  await page.route('**/remote-config.json', (route) => route.fulfill({ json: { ...held, ...values } }));
}
