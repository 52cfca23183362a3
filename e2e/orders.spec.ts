import { expect, test, type Page } from '@playwright/test';
import { checkoutButton, openCart, plainLines, withStoredCart } from './cartLines';
import { enterAsGuest, newPhone, signIn } from './shopper';
import { asStaff } from './staff';
import { scrollDownTo } from './waiting';

const ROWS = '**/fetchOrderItems*';
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
const rows = (page: Page) => page.getByTestId('order_row');
const searchBox = (page: Page) => page.getByPlaceholder('Search your products here');
const refresh = (page: Page) => button(page, 'Refresh').press('Enter');

async function openHistory(page: Page, moreOrders = 0) {
  const { token } = (await (await page.request.post('/api/demo/shopper', { data: { phone: newPhone(), moreOrders } })).json()).data;
  await page.addInitScript((login) => localStorage.setItem('token', login), token);
  await page.goto('/account/orders');
}

async function filterBy(page: Page, status: string) {
  await button(page, 'Filters').click();
  await page.getByRole('radio', { name: status }).click();
  await button(page, 'Apply').click();
}

test('an order from the checkout is in the history, and follows its parcel to the cashback', async ({ page }) => {
  const [line] = await plainLines(page, 1);
  await withStoredCart(page, [line]);
  await signIn(page);
  await openCart(page);
  await checkoutButton(page).click();
  await page.getByRole('radio', { name: /Cash on Delivery/ }).click();
  const [placed] = await Promise.all([page.waitForResponse('**/createOrder'), button(page, 'Place Order').click()]);
  const [order] = /#ZX\d+/.exec(await placed.text())!;
  await expect(page.getByRole('heading', { name: 'Order Placed!' })).toBeVisible();

  await page.goto('/account/orders');
  await expect(rows(page).first()).toContainText(/Verifying Payment.*Order Payment Pending/);
  const row = rows(page).filter({ hasText: order });
  await expect(row).toContainText('Confirmed');
  await expect(row).toContainText(line.title);

  await asStaff(page, 'orders/move', { order, to: 'delivered' });
  await refresh(page);
  await expect(row).toContainText(/Delivered to Asha Rao.*\d RUVO Coins Earned/);
  await row.getByRole('button', { name: 'Add Now' }).click();
  await expect(page.getByTestId('my_orders_list_container')).toBeHidden();
});

test('search and filters narrow the rows, a search that finds nothing leaves them, and further pages follow the rows', async ({ page }) => {
  const asked: string[] = [];
  page.on('request', (request) => request.url().includes('fetchOrderItems') && asked.push(new URL(request.url()).search));
  await openHistory(page, 20);
  await filterBy(page, 'In Transit');
  await expect(rows(page)).toHaveText([/^In Transit/]);

  await searchBox(page).fill('no such piece');
  await searchBox(page).press('Enter');
  await expect(page.getByText('No orders found for Applied filter')).toBeVisible();
  await expect(rows(page)).toHaveText([/^In Transit/]);

  await searchBox(page).fill('');
  await filterBy(page, 'Delivered');
  await expect(rows(page).first()).toContainText('Delivered to');
  await searchBox(page).fill('never sent');
  await Promise.all([page.waitForResponse(/page=2/), scrollDownTo(page, page.getByTestId('order_item_22_price_text'))]);
  expect(asked.filter((query) => query.includes('page=2'))).toEqual(['?page=2&item_status=delivered']);
});

test('a first load that fails offers another try, and a reload that fails keeps the rows', async ({ page }) => {
  await page.route(ROWS, (route) => route.abort());
  await openHistory(page);
  await expect(button(page, 'Try Again')).toBeVisible();
  await page.unroute(ROWS);
  await button(page, 'Try Again').click();
  await expect(rows(page).first()).toBeVisible();

  await page.route(ROWS, (route) => route.fulfill({ json: { success: false } }));
  await refresh(page);
  await expect(page.getByText('Unable to fetch order history at the moment. Please try again.')).toBeVisible();
  await expect(rows(page).first()).toBeVisible();
});

test('a guest is asked to sign in', async ({ page }) => {
  await enterAsGuest(page);
  await expect(page.getByText('Add To Cart').first()).toBeVisible();
  await page.goto('/account/orders');
  await expect(page.getByText('Login to view orders')).toBeVisible();
  await button(page, 'Login').click();
  await expect(page.getByTestId('login_phone_input')).toBeVisible();
});
