import { expect, type Page } from '@playwright/test';

const ALL_JEWELLERY = '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e23';

export type Line = { id: string; handle: string; title: string; quantity: number; variant: { id: string; title: string; price: number } };

/** Lines of plain silver pieces of which the shop has plenty. */
export async function plainLines(page: Page, count: number): Promise<Line[]> {
  const ask = async (path: string, data?: object) => (await (await page.request.fetch(`/api/${path}`, { method: data ? 'POST' : 'GET', data })).json()).data;
  const lines: Line[] = [];
  for (let number = 1; lines.length < count; number++) {
    const products = await ask('apps/homeScreen/collectionProductsNew', { collection_id: ALL_JEWELLERY, page: number });
    expect(products).not.toHaveLength(0);
    for (const { id, jewellery_type, product_type } of products) {
      if (lines.length === count || jewellery_type !== 'silver' || !['Rings', 'Earrings', 'Bracelets'].includes(product_type)) continue;
      const { product_mini, variants } = await ask(`v4/screens/products/productDetails?mini=yes&id=${id}`);
      const stock = await ask(`apps/productScreen/checkStock1?id=${id}&variant_id=${variants[0].id}&quantity=1`);
      if (stock.active_quantity >= 15) lines.push({ ...product_mini, variant: variants[0], quantity: 1 });
    }
  }
  return lines;
}

/** The device holds these lines when the app is next opened; a signed-in shopper's are then sent to the shop. */
export const withStoredCart = (page: Page, items: object[]) =>
  page.addInitScript((stored) => {
    if (!sessionStorage.getItem('cartWasFilled')) localStorage.setItem('cartItems', stored);
    sessionStorage.setItem('cartWasFilled', 'yes');
  }, JSON.stringify({ items }));

export const checkoutButton = (page: Page) => page.getByRole('button', { name: 'Checkout Securely' });

export async function openCart(page: Page): Promise<void> {
  await page.goto('/collections/rings');
  // The home page, which has a cart button too, is passed on the way.
  await expect(page.getByTestId('CollectionPage_0_product_card')).toBeVisible();
  await page.getByRole('button', { name: /^Cart/ }).click();
}

/** One of this piece, as a line: of its first variant, or of the one `at` that place. */
export async function lineOf(page: Page, handle: string, at = 0): Promise<Line> {
  const ask = async (path: string) => (await (await page.request.get(`/api/${path}`)).json()).data;
  const { id } = await ask(`apps/sharing/getProductFromHandle?handle=${handle}`);
  const { product_mini, variants } = await ask(`v4/screens/products/productDetails?mini=yes&id=${id}`);
  return { ...product_mini, variant: variants[at], quantity: 1 };
}
