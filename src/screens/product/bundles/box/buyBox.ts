import { Refusal } from '@/api/answers';
import type { BoxConfig } from '@/api/productPage';
import { askStock } from '@/features/cards/productRequests';
import { createCartItem } from '@/features/cart/freshLines';
import type { CartItem } from '@/records';
import { showAlert } from '@/utils/toast';
import type { Page } from '../../page';
import { reportOnProduct } from '../../reports';
import { SOME_ERROR } from '../pieces';
import { fewestOf, shortfallOf, unitsOf } from './boxRules';

/** The page files the notice; its thanks are a sheet that only the ordinary view draws. */
async function askForNotice(page: Page): Promise<void> {
  await page.buyNow();
  if (page.get().sheet !== 'thanks') return;
  page.closeSheet();
  showAlert("Thank you for your interest in the product. We'll notify you when the product is back in stock!");
}

/** Of the box itself. Only an answer turns the button to "Notify Me". */
async function checkItemStock(page: Page): Promise<void> {
  const { product, variant } = page.get();
  const answer = await askStock(product.id, variant.id).catch(() => Promise.reject(new Refusal('Failed to check stock, please try again.')));
  const isOut = answer.success !== true;
  page.change({ stock: { ...page.get().stock, isKnown: true, isOut } });
  if (isOut) throw new Refusal('Product is Out Of Stock');
}

/** Takes a filled box to the cart, or rejects with what stands in the way. */
export async function handleCheckout(page: Page, entries: CartItem[], config: BoxConfig): Promise<void> {
  const { product, variant, stock } = page.get();
  if (stock.isOut) return askForNotice(page);

  const units = unitsOf(entries);
  if (units.length < fewestOf(config)) throw new Refusal(`Add atleast ${fewestOf(config)} products to proceed ahead`);
  await checkItemStock(page);
  const shortfall = shortfallOf(units, config);
  if (shortfall) throw new Refusal(`Add item worth Rs ${shortfall} more.`);

  reportOnProduct('BuyNowBYOBClicked', product, { items: entries });
  const box = await createCartItem(product.id, variant.id).catch(() => null);
  if (!box) throw new Refusal(SOME_ERROR);
  const { discount_data, image_url } = config;
  await page.buyNow({ box: { items: [...entries, box], UiItems: [...units, box], discount_data, image_url: image_url || product.image_url } });
}
