import { addButtonAction } from '@/analytics/reports';
import { Refusal } from '@/api/answers';
import { ProductApi } from '@/api/products';
import { putIntoCart } from '@/shopper/addToCart';
import type { CartItem, ProductMini } from '@/records';

// A piece that carries the shopper's names or photo can be sold only by its own page, which asks for them.

export const isMadePersonal = ({ jewellery_type }: ProductMini) => jewellery_type === 'personalised';

/** A guess for when the extras can't be had: such a piece waits for them, and all others stay on sale. */
export const mentionsPhoto = ({ title, handle, product_type, tags }: ProductMini) => /photo/i.test([title, handle, product_type, tags].join());

/** No summary tells of the photo for sure; only the page's extras do. */
export const needsPhoto = (product: ProductMini): Promise<boolean> =>
  ProductApi.getProductInfo(product.id, product.price).then(
    ({ data: { data: extras } }) => (extras ? extras.photo_booth_active === true : mentionsPhoto(product)),
    () => mentionsPhoto(product),
  );

export const ownPageMessage = ({ title = 'This piece' }: ProductMini, what: 'name' | 'photo') =>
  `${title} is made with your ${what}. Please add it from its own page.`;

/** Why a piece can't be added just as it is; nothing for a plain one. */
export async function reasonForOwnPage(product: ProductMini): Promise<string | undefined> {
  if (product.isPersonalised || isMadePersonal(product)) return ownPageMessage(product, 'name');
  return (await needsPhoto(product)) ? ownPageMessage(product, 'photo') : undefined;
}

/** The add of a button away from the piece's page. Rejects with what stands in the way, in words for the shopper. */
export async function addAwayFromPage(line: CartItem): Promise<void> {
  const obstacle = (await reasonForOwnPage(line)) ?? (await putIntoCart(line)).obstacle;
  if (obstacle) throw new Refusal(obstacle);
  addButtonAction('add_cart', 'reel_page', { name: line.title, id: line.id });
}
