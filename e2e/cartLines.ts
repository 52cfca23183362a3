import { expect, type Page } from '@playwright/test';

const ALL_JEWELLERY = '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e23';

export type Line = { id: string; handle: string; title: string; quantity: number; variant: { id: string; title: string; price: number } };

/** Lines of plain silver pieces of which the shop has plenty. */
export async function plainLines(page: Page, count: number): Promise<Line[]> {
  const load = async (path: string, data?: object) =>
    (await (await page.request.fetch(`/api/${path}`, { method: data ? 'POST' : 'GET', data })).json()).data;
  const lines: Line[] = [];
  for (let number = 1; lines.length < count; number++) {
    const products = await load('apps/homeScreen/collectionProductsNew', { collection_id: ALL_JEWELLERY, page: number });
    expect(products).not.toHaveLength(0);
    for (const { id, jewellery_type, product_type } of products) {
      if (lines.length === count || jewellery_type !== 'silver' || !['Rings', 'Earrings', 'Bracelets'].includes(product_type)) continue;
      const { product_mini, variants } = await load(`v4/screens/products/productDetails?mini=yes&id=${id}`);
      const stock = await load(`apps/productScreen/checkStock1?id=${id}&variant_id=${variants[0].id}&quantity=1`);
      if (stock.active_quantity >= 15) lines.push({ ...product_mini, variant: variants[0], quantity: 1 });
    }
  }
  return lines;
}

/** Stores these lines on the device before the app opens. If the shopper is signed in, the app then sends them to the shop. */
export const withStoredCart = (page: Page, items: object[]) =>
  page.addInitScript((stored) => {
    if (!sessionStorage.getItem('cartWasFilled')) localStorage.setItem('cartItems', stored);
    sessionStorage.setItem('cartWasFilled', 'yes');
  }, JSON.stringify({ items }));

export const checkoutButton = (page: Page) => page.getByRole('button', { name: 'Checkout Securely' });

export async function openCart(page: Page): Promise<void> {
  await page.goto('/collections/rings');
  // Waits for the listing, as the home page opens first and has a cart button too.
  await expect(page.getByTestId('CollectionPage_0_product_card')).toBeVisible();
  await page.getByRole('button', { name: /^Cart/ }).click();
}

/** A cart line with one piece of this product: its first variant, or the one at index `at`. */
export async function lineOf(page: Page, handle: string, at = 0): Promise<Line> {
  const load = async (path: string) => (await (await page.request.get(`/api/${path}`)).json()).data;
  const { id } = await load(`apps/sharing/getProductFromHandle?handle=${handle}`);
  const { product_mini, variants } = await load(`v4/screens/products/productDetails?mini=yes&id=${id}`);
  return { ...product_mini, variant: variants[at], quantity: 1 };
}
