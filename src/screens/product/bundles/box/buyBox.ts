import { Refusal } from '@/api/answers';
import type { BoxConfig } from '@/api/productPage';
import { fetchStock } from '@/features/cards/productRequests';
import { createCartItem } from '@/features/cart/freshLines';
import type { CartItem } from '@/records';
import { showAlert } from '@/utils/toast';
import type { Page } from '../../page';
import { reportOnProduct } from '../../reports';
import { SOME_ERROR } from '../pieces';
import { minimumOf, shortfallOf, singleUnits } from './boxRules';

/** Asks the shop to notify the shopper when the box is back in stock. The page's own thanks are a sheet that isn't rendered here, so a toast replaces it. */
async function requestNotice(page: Page): Promise<void> {
  await page.buyNow();
  if (page.get().sheet !== 'thanks') return;
  page.closeSheet();
  showAlert("Thank you for your interest in the product. We'll notify you when the product is back in stock!");
}

/** Checks the stock of the box itself. The button becomes "Notify Me" only if the server answers that it is sold out. */
async function checkItemStock(page: Page): Promise<void> {
  const { product, variant } = page.get();
  const answer = await fetchStock(product.id, variant.id).catch(() => Promise.reject(new Refusal('Failed to check stock, please try again.')));
  const isOut = answer.success !== true;
  page.change({ stock: { ...page.get().stock, isKnown: true, isOut } });
  if (isOut) throw new Refusal('Product is Out Of Stock');
}

/** Opens the cart with a filled box, or rejects with the reason why that isn't possible. */
export async function handleCheckout(page: Page, entries: CartItem[], config: BoxConfig): Promise<void> {
  const { product, variant, stock } = page.get();
  if (stock.isOut) return requestNotice(page);

  const units = singleUnits(entries);
  if (units.length < minimumOf(config)) throw new Refusal(`Add atleast ${minimumOf(config)} products to proceed ahead`);
  await checkItemStock(page);
  const shortfall = shortfallOf(units, config);
  if (shortfall) throw new Refusal(`Add item worth Rs ${shortfall} more.`);

  reportOnProduct('BuyNowBYOBClicked', product, { items: entries });
  const box = await createCartItem(product.id, variant.id).catch(() => null);
  if (!box) throw new Refusal(SOME_ERROR);
  const { discount_data, image_url } = config;
  await page.buyNow({ box: { items: [...entries, box], UiItems: [...units, box], discount_data, image_url: image_url || product.image_url } });
}
