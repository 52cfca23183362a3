import { dataOf } from '@/api/answers';
import { CartApi } from '@/api/cart';
import { fetchToken } from '@/api/identity';
import { files } from '@/platform/files';
import { sharing } from '@/platform/share';
import type { CartItem } from '@/records';
import { cartContents } from '@/shopper/cart';
import type { PageState } from './page';

// Each function rejects if its download or request fails.

/** Not in use. Shares the product's first picture, without a link to the product. */
export async function shareFirstPicture({ details }: Pick<PageState, 'details'>): Promise<void> {
  const address = details.images?.[0]?.src;
  if (!address) return;
  const picture = await files.download(address, 'image.jpg');
  await sharing.open({ title: 'Share via', message: `Check out this image!\n${picture}`, picture });
}

/** Not in use. The cart as stored on the server. The device's own cart isn't changed. */
export async function serverCartLines(): Promise<CartItem[]> {
  const rows = await dataOf(CartApi.fetchCartWishItemV2('cart'), []);
  return rows.map(({ id, item }) => ({ ...item, row_id: id }) as CartItem).filter(({ id, price }) => id && price);
}

/** Not in use. The lines that can be bought: an account's from the server, a guest's from the device. */
export async function liveCartLines(): Promise<CartItem[]> {
  const lines = await ((await fetchToken()) ? serverCartLines() : cartContents());
  return lines.filter(({ variant, quantity }) => variant && quantity > 0);
}
