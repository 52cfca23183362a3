/*
 * Files returns, exchanges, replacements, warranty claims and re-platings through forms that are
 * opened by a simulated push. `claimOn` signs in first and picks an order by its status, since the
 * later calls need the stored token and the forms need the order's data. The tests then compare
 * three things: what the form says, which requests left the page, and which status the server
 * gives the item afterwards. Several make a step fail on purpose, to show that a second try
 * repeats neither a courier nor a payment.
 */
import { expect, test, type Page } from '@playwright/test';
import { signIn } from './shopper';

// The one-page forms, which only the server's links and pushes open.

const PHOTO = 'src/assets/logo.png';

/**
 * Takes the last match, as screens opened earlier can stay in the page with buttons of the same
 * name.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

function open(page: Page, pageToOpen: string, data: unknown) {
  // The data is turned into text twice: `pageData` must itself be a JSON string, and the whole
  // click is then written into the script as a literal. Null therefore arrives as the text "null".
  const click = { data: { payload: { pageToOpen, pageData: JSON.stringify(data) } } };
  return page.evaluate(`window.ruvoVendors.engagement.simulatePushClick(${JSON.stringify(click)})`);
}

async function load(page: Page, path: string) {
  // Requests made from the test don't get the header that the app adds, so the token is taken from
  // storage. This works only after signing in.
  const xaccesstoken = (await page.evaluate(() => localStorage.getItem('token'))) ?? '';
  return (await (await page.request.get(`/api/${path}`, { headers: { xaccesstoken } })).json()).data;
}

/** Signs in, and returns a line of her orders with the data that the forms need. */
async function claimOn(page: Page, status: string) {
  await signIn(page);
  const rows: { id: number; name: string; item: { item_status: string } }[] = await load(page, 'apps/orders/fetchOrderItems?page=1');
  // Searches the first page of orders only. If no item there has the status, `orderMini` is
  // undefined and the next line throws.
  const orderMini = rows.find(({ item }) => item.item_status === status)!;
  const orderDetails = await load(page, `apps/orders/orderDetailsV2?id=${orderMini.id}`);
  // Asks the server anew at each call, so a test can compare the status after the form has
  // finished.
  const statusNow = async () => (await load(page, `v2/features/orders/getItemStatusFromOrderId?order_id=${orderMini.id}`))[0].item_status;
  // The form gets just the first item, which keeps the expected requests at one line.
  return { data: { orderMini, orderDetails, orderItems: orderDetails.items.slice(0, 1) }, statusNow };
}

/**
 * Call it before the form is used, as earlier requests are not recorded. The pattern must not have
 * the g flag, because `test` would then remember its position between addresses.
 */
function sentTo(page: Page, name: RegExp) {
  const bodies: unknown[] = [];
  page.on('request', (request) => name.test(request.url()) && bodies.push(request.postDataJSON()));
  return bodies;
}

async function addPhoto(page: Page, place: number, source?: string) {
  // Starts waiting before the click, since the chooser may open at once or only after a source
  // such as Gallery is picked.
  const chooser = page.waitForEvent('filechooser');
  await page.getByTestId('warranty_image_upload_action_0').click();
  if (source) await button(page, source).click();
  await (await chooser).setFiles(PHOTO);
  // `place` counts from zero. Waiting for the picture keeps the next upload, or the sending, from
  // starting too early.
  await expect(page.getByTestId(`warranty_image_item_0_${place}`)).toBeVisible();
}

async function chooseIssue(page: Page, category: string, issue: string) {
  await page.getByRole('combobox', { name: 'Select Issue Category' }).click();
  await page.getByRole('option', { name: category }).click();
  // Without the exact match this name would also find Select Issue Category.
  await page.getByRole('combobox', { name: 'Select Issue', exact: true }).click();
  await page.getByRole('option', { name: issue }).click();
}

test('a warranty claim whose last step fails books no second courier', async ({ page }) => {
  const { data, statusNow } = await claimOn(page, 'archived');
  const couriers = sentTo(page, /initiateWarranty/);
  await open(page, 'WarrantyWebViewScreen', { ...data, mode: 'Warranty' });
  await expect(page.frameLocator('iframe').getByText('How the warranty works')).toBeVisible();
  await button(page, 'I Understand').click();

  const send = page.getByTestId('warranty_action_button');
  // The form is sent too early on purpose: first without the consent, then without a photo.
  await send.click();
  await expect(page.getByText('Please check the box to continue')).toBeVisible();
  await page.getByTestId('warranty_terms_checkbox').click();
  await send.click();
  await expect(page.getByText('Upload atleast 1 image')).toBeVisible();
  await addPhoto(page, 0);
  await chooseIssue(page, 'Damaged', 'Stone Falling');

  // Only the first filing fails. By then the courier is already booked, so the second try has to
  // go on from there.
  await page.route('**/newWarranty', (route) => route.abort(), { times: 1 });
  await send.click();
  await expect(page.getByText('Oops! Something went wrong!')).toBeVisible();
  await send.click();
  await expect(page.getByText('Warranty Initiated')).toBeVisible();
  // A list of one proves that both tries together booked a single courier.
  expect(couriers).toMatchObject([{ line_items: [{ issueText: 'Stone Falling', selectedImages: [expect.any(String)] }] }]);
  expect(await statusNow()).toBe('warranty requested');
});

for (const mode of ['Return', 'Exchange']) {
  test(`"${mode}" asks for the issue's photo, and is filed once`, async ({ page }) => {
    const { data, statusNow } = await claimOn(page, 'delivered');
    // The end of the pattern accepts addresses that finish in /initiate or /initiateReturn, and
    // leaves out /initiateWarranty.
    const claims = sentTo(page, /\/initiate(Return)?$/);
    await open(page, 'ReplaceAndExchange', { ...data, mode });
    await page.getByTestId('warranty_terms_checkbox').click();
    await chooseIssue(page, 'Size issue', 'Too small');
    await page.getByTestId('warranty_action_button').click();
    await expect(page.getByText(`Upload atleast 1 images for "${data.orderItems[0].title}"`)).toBeVisible();
    await addPhoto(page, 0, 'Gallery');
    // Two quick taps, of which only one may be filed.
    await page.getByTestId('warranty_action_button').dblclick();
    await expect(page.getByText(`${mode} Initiated`, { exact: true })).toBeVisible();
    // Category and issue are joined here, whereas the warranty claim sends the issue alone.
    expect(claims).toMatchObject([{ line_items: [{ issueText: 'Size issue - Too small' }] }]);
    expect(await statusNow()).toBe(`${mode.toLowerCase()} requested`);
  });
}

test('where no courier comes, nothing is filed and the form says so', async ({ page }) => {
  const { data, statusNow } = await claimOn(page, 'delivered');
  // The address passed along has a pincode from which the shop can't collect, so the claim has to
  // stop before anything is filed.
  await open(page, 'ReplaceAndExchange', { ...data, mode: 'Replacement', custom_address: { zipcode: '000000' } });
  await page.getByTestId('warranty_terms_checkbox').click();
  await chooseIssue(page, 'Did not like', 'Product is very fragile');
  await page.getByTestId('warranty_action_button').click();
  await expect(page.getByText('Replacement Claim')).toBeVisible();
  await expect(page.getByText('We can’t collect from this pincode yet')).toBeVisible();
  // An unchanged status shows that the refusal is more than a message on the screen.
  expect(await statusNow()).toBe('delivered');
});

test('a paid re-plating that was not filed is filed at the next opening, without a second payment', async ({ page }) => {
  const { data, statusNow } = await claimOn(page, 'closed');
  // The price is 99 for each piece, so a line of two costs 198.
  const claim = { ...data, price: 99 * data.orderItems[0].quantity };
  // Two separate lists, because payments and filings have to be counted independently: the filing
  // may be repeated, the payment may not.
  const [payments, requests] = [sentTo(page, /generate\w+Token/), sentTo(page, /newTempReplating/)];
  await open(page, 'ReplateForm', claim);
  // One after the other, as each photo is expected at the next place.
  for (const place of [0, 1, 2, 3]) await addPhoto(page, place);

  await button(page, 'Pickup from another address').click();
  await button(page, 'Proceed').click();
  await expect(page.getByText('Please enter full name')).toBeVisible();
  const typed = { name: 'Mira Shah', phone: '9876501234', email: 'mira@example.com', address1: '7 Palm Grove', pincode: '400050' };
  // The keys are part of the test ids: `pincode` fills new_address_pincode_input.
  for (const [field, text] of Object.entries(typed)) await page.getByTestId(`new_address_${field}_input`).fill(text);
  // The city comes from the pincode, and the form is not complete until it is there.
  await expect(page.getByTestId('new_address_city_input')).toHaveValue('Mumbai');

  // Fails each filing until `unroute` is called further down, so the payment succeeds while the
  // request stays unfiled.
  await page.route('**/newTempReplating', (route) => route.abort());
  await button(page, 'Proceed').click();
  await button(page, 'Refuse').click();
  await expect(page.getByText('Payment Failed', { exact: true })).toBeVisible();
  await button(page, 'Retry').click();
  await button(page, 'Pay').click();
  // Exactly one filing was tried after the payment, and it failed.
  await expect.poll(() => requests.length).toBe(1);
  await expect(button(page, 'Retry')).toBeVisible();
  await page.getByTestId('header_back_Replating').click();
  // The home page tries it too.
  await expect.poll(() => requests.length).toBe(2);
  await page.unroute('**/newTempReplating');
  // Opening the form again is enough: the paid request is filed without any further tap.
  await open(page, 'ReplateForm', claim);
  await expect(page.getByText('Lifetime plating request raised')).toBeVisible();
  expect(payments, 'the refused one and the paid one').toHaveLength(2);
  // The last filing still carries the pickup address typed before the payment, although the form
  // was closed in between. The return address remains a different one.
  expect(requests.at(-1)).toMatchObject({ data: { pickup_address: { address1: '7 Palm Grove' }, return_address: { first_name: 'Asha' } } });
  expect(await statusNow()).toBe('replating requested');
});

test('a warranty is registered by the order’s number', async ({ page }) => {
  const { data } = await claimOn(page, 'delivered');
  await open(page, 'RegisterWarrantyScreen', null);
  await page.getByRole('checkbox').click();
  await page.getByTestId('register_warranty_order_id_input').fill('999999999');
  await button(page, 'Register for Warranty').click();
  await expect(page.getByText('We couldn’t find this order')).toBeVisible();
  // Keeps only the digits of the order's name, so #1234 would be typed as 1234.
  await page.getByTestId('register_warranty_order_id_input').fill(data.orderMini.name.replace(/\D/g, ''));
  await button(page, 'Register for Warranty').click();
  await expect(page.getByText('Warranty Registered')).toBeVisible();
});

test('every claim screen opens without data', async ({ page }) => {
  await signIn(page);
  // The order matters: `ReplateForm` has to be the last to open, as the Proceed button tapped at
  // the end is the one on its screen.
  const shown = {
    WarrantyWebViewScreen: 'I Understand',
    RefreshForm: 'Initiate Warranty Claim',
    ReplaceAndExchange: 'Nothing to send back',
    BulletScreen: 'RUVO may turn down a claim',
    ConfirmReturn: 'Initiate Replacement',
    WarrantySuccess: 'Continue Shopping',
    ReturnInitiated: 'Replacement Initiated',
    ReplateForm: 'RUVO Replating Policy',
  };
  for (const [route, text] of Object.entries(shown)) {
    // Null stands for a push without data. The screens are opened one after another without going
    // back, so each must also cope with the others beneath it.
    await open(page, route, null);
    await expect(page.getByText(text)).toBeVisible();
  }
  await button(page, 'Proceed').click();
  await expect(page.getByText('Please choose the items in your order history first').last()).toBeVisible();
});
