import { addButtonAction } from '@/analytics/reports';
import { Refusal } from '@/api/answers';
import { ProductApi } from '@/api/products';
import type { CartItem, ProductMini } from '@/records';
import { putIntoCart } from '@/shopper/addToCart';

// A piece with the shopper's name or photo can be added to the cart only from its own page, which asks for them.

export const isMadePersonal = ({ jewellery_type }: ProductMini) => jewellery_type === 'personalised';

/** Whether a product's texts mention a photo: a guess for when its details can't be loaded, so that all others can still be bought. */
export const mentionsPhoto = ({ title, handle, product_type, tags }: ProductMini) => /photo/i.test([title, handle, product_type, tags].join());

/** Whether a piece needs the shopper's photo. The summary of a product doesn't tell, so its details are loaded. */
export const needsPhoto = (product: ProductMini): Promise<boolean> =>
  ProductApi.getProductInfo(product.id, product.price).then(
    ({ data: { data: details } }) => (details ? details.photo_booth_active === true : mentionsPhoto(product)),
    () => mentionsPhoto(product),
  );

export const ownPageMessage = ({ title = 'This piece' }: ProductMini, what: 'name' | 'photo') =>
  `${title} is made with your ${what}. Please add it from its own page.`;

/** The message for a piece that can be added only from its own page; undefined for any other. */
export async function reasonForOwnPage(product: ProductMini): Promise<string | undefined> {
  if (product.isPersonalised || isMadePersonal(product)) return ownPageMessage(product, 'name');
  return (await needsPhoto(product)) ? ownPageMessage(product, 'photo') : undefined;
}

/** Adds a line to the cart from a button outside the product's page. If that isn't possible, it rejects with a message for the shopper. */
export async function addAwayFromPage(line: CartItem): Promise<void> {
  const obstacle = (await reasonForOwnPage(line)) ?? (await putIntoCart(line)).obstacle;
  if (obstacle) throw new Refusal(obstacle);
  addButtonAction('add_cart', 'reel_page', { name: line.title, id: line.id });
}
