/*
 * Sends campaigns to an open page and checks what the visitor then sees, from the cart reminder
 * and its coupon to scratch cards and a banner. Carts, profiles and the dates of earlier visits
 * are prepared first, through requests or localStorage, and a staff helper then sends the campaign
 * while the page is open. Those that address one visitor need her id from visitorOf, which is read
 * after she has entered. The tests follow the effect into the checkout, the order or the cart that
 * remains.
 */
import { expect, test, type APIResponse, type Page } from '@playwright/test';
import { checkoutButton, lineOf, plainLines, withStoredCart } from './cartLines';
import { button, cartOf, chooseCash, expectPlaced } from './ordering';
import { enterAsGuest, fillSignIn, newPhone, passwordFor, signIn } from './shopper';
import { asStaff, sendCampaign, visitorOf, withRemoteValues } from './staff';
import { untilIdle } from './waiting';

const DAY = 24 * 60 * 60 * 1000;

const dialog = (page: Page, name: string) => page.getByRole('dialog', { name });
const reminder = (page: Page) => dialog(page, 'Special discounts on your cart');
/**
 * Groups digits the Indian way, so 123456 becomes ₹1,23,456, which has to match the text on the
 * page exactly.
 */
const rupees = (amount: number) => `₹${amount.toLocaleString('en-IN')}`;

/** Changes the profile of the shopper whose token is in the answer. */
async function changeProfile(page: Page, signedIn: APIResponse, profile: object) {
  // The token is read from data.token in the body of the answer, so any request whose answer is
  // passed in here has to return one there.
  await page.request.post('/api/apps/users/updateProfile', { headers: { xaccesstoken: (await signedIn.json()).data.token }, data: { profile } });
}

test('the cart reminder takes its coupon to the checkout, and the gold that it left out stays in the cart', async ({ page }) => {
  const [first, second] = await plainLines(page, 2);
  const gold = await lineOf(page, 'aurora-lab-diamond-pendant-in-14kt-gold');
  // Sets up three cases: a line of two pieces, a gold line that the reminder must leave out, and a
  // line that is not selected but must still be listed.
  await withStoredCart(page, [{ ...first, quantity: 2, gift_card: true }, gold, { ...second, isSelected: false }]);
  await signIn(page);
  await sendCampaign(page, 'Cart reminder');
  // An array makes the match exact in number and order: two rows, the first with its quantity, and
  // none for the gold pendant.
  await expect(reminder(page).getByRole('listitem')).toHaveText([new RegExp(`X2.*${first.title}`), new RegExp(second.title)]);

  const total = page.getByTestId('checkout_bar_total');
  const plain = Number((await total.innerText()).replace(/\D/g, ''));
  await button(page, 'Apply').click();
  await expect(page.getByText('Congratulations you have saved ₹200')).toBeVisible();
  await expect(total).toHaveText(rupees(plain - 200));
  // Taking the coupon off must restore the full total, and applying it again must take off 200
  // once. From 2,499 the total goes to 2,299, back to 2,499 and again to 2,299.
  await button(page, 'Remove').click();
  await expect(total).toHaveText(rupees(plain));
  await button(page, 'Apply').click();
  await expect(total).toHaveText(rupees(plain - 200));

  // Only the first request is aborted, so the first press shows the error and the second goes on
  // to the checkout.
  await page.route('**/internationalShippingExcluded', (route) => route.abort(), { times: 1 });
  await checkoutButton(page).click();
  await expect(page.getByText('Oops! Something went wrong. Please try again').last()).toBeVisible();
  await checkoutButton(page).click();
  await chooseCash(page);
  await expect(page.getByText(rupees(plain - 200)).first()).toBeVisible();
  const pending = page.waitForRequest('**/createTempOrder*');
  await button(page, 'Place Order').click();
  // The amount is sent in hundredths of a rupee: a total of 2,299 after the coupon is sent as
  // 229900.
  expect((await pending).postDataJSON().amount_in_cents).toBe((plain - 200) * 100);
  await expectPlaced(page);
  // The two lines of the reminder were ordered, which leaves the gold one. Polled because the cart
  // may shrink a little after the order is placed.
  await expect.poll(() => cartOf(page)).toBe(1);
});

test('a reminder that comes on another screen shows the cart as it is on her return, and its offer ends', async ({ page }) => {
  // Installed before any page loads, so the countdown runs on a clock that the test can move.
  await page.clock.install();
  await withStoredCart(page, await plainLines(page, 1));
  await enterAsGuest(page);
  const to = await visitorOf(page);
  await asStaff(page, 'campaigns/push', { to, pageToOpen: 'Cart' });
  await asStaff(page, 'campaigns/send', { to, campaign: 'Cart reminder' });
  // Raises the quantity from one to two on the cart screen, so the X2 expected after going back
  // shows that the reminder reads the current cart and not the one it was sent with.
  await page.getByRole('button', { name: /^One more of/ }).click();
  await page.goBack();
  await expect(reminder(page).getByText('X2')).toBeVisible();
  await expect(page.getByText('Coupon expires in')).toBeVisible();
  // Read as minutes and seconds, so five minutes pass at once.
  await page.clock.fastForward('05:00');
  await expect(page.getByText('Coupon expires in')).toBeHidden();
  await button(page, 'Close').click();
  await expect(reminder(page)).toBeHidden();
});

test('campaigns that are not for this visitor open nothing, and a banner leads to its screen', async ({ page }) => {
  await withRemoteValues(page, { show_bottom_sheet_on_home_page: 'no' });
  await withStoredCart(page, await plainLines(page, 1));
  await enterAsGuest(page);
  const to = await visitorOf(page);
  // Each send is awaited before the next, which keeps the quiz last.
  for (const campaign of ['Cart reminder', 'Gender', 'Hint to a partner', 'Gift quiz']) await asStaff(page, 'campaigns/send', { to, campaign });
  // The quiz loads slowest, so any other campaign would have opened before it.
  await expect(dialog(page, 'Gift finder')).toBeVisible();
  await button(page, 'Close').click();
  // That no dialog is open proves something only once the page has settled, as a late one could
  // still appear.
  await untilIdle(page);
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await asStaff(page, 'campaigns/banner', { to, pageToOpen: 'ProductPage', pageData: '{"handle":"golden-crescent-ring"}' });
  await expect(page.getByTestId('product_page_title')).toHaveText('Golden Crescent Ring');
});

test('the gender that completes a profile earns a scratch card, and a save that fails says so', async ({ page }) => {
  const phone = newPhone();
  const shopper = await page.request.post('/api/demo/shopper', { data: { phone } });
  // Everything here is filled in but the gender, so saving the gender is the step that completes
  // the profile.
  await changeProfile(page, shopper, {
    gender: '',
    anniversary_date: '05-03-2020',
    second_occasion: 'Diwali',
    second_occasion_date: '08-11-2026',
    surprise_list: 'Rings',
  });
  await signIn(page, phone);
  // Sends the campaign anew on each call, so the second attempt doesn't depend on what the failed
  // one left open.
  const save = async () => {
    await sendCampaign(page, 'Gender');
    await page.getByRole('radio', { name: 'Female' }).click();
    await button(page, 'Save and Earn').click();
  };
  await page.route('**/updateProfile', (route) => route.fulfill({ json: { success: false } }), { times: 1 });
  await save();
  await expect(page.getByText('Oops! Something went wrong. Please try again').last()).toBeVisible();
  await save();
  await expect(dialog(page, 'Scratch card')).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.getByText('Scratch card added to your rewards section').last()).toBeVisible();
});

test('the third day in a row earns a scratch card', async ({ page }) => {
  // Lists the day before yesterday and then yesterday, as day/month/year in UTC. On 10 March 2025
  // that is 08/03/25 and 09/03/25, and opening the page adds the third day.
  const days = [2, 1].map((ago) =>
    new Date(Date.now() - ago * DAY).toLocaleDateString('en-GB', { timeZone: 'UTC', day: '2-digit', month: '2-digit', year: '2-digit' }),
  );
  // The sample shoppers already have this reward, so a new one signs up.
  const phone = newPhone();
  // The login is requested first, because the one-time password that the next request sends
  // belongs to it.
  await page.request.get(`/api/apps/users/appLogin?type=phone&phone=${phone}`);
  const signedUp = await page.request.get(`/api/apps/users/verifyLoginOtp?type=phone&phone=${phone}&otp=${await passwordFor(page, phone)}`);
  await changeProfile(page, signedUp, { first_name: 'Ira' });
  // Init scripts run before the page's own, so the dates are already stored when the app first
  // looks for them.
  await page.addInitScript((stored) => localStorage.setItem('appOpenDates', stored), JSON.stringify(days));
  await page.goto('/');
  await fillSignIn(page, phone);
  await expect(dialog(page, 'Scratch card')).toBeVisible();
});
