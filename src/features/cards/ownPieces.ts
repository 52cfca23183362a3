import { ProductApi } from '@/api/products';
import type { ProductMini } from '@/records';

// A piece that carries the shopper's names or photo can be sold only by its own page, which asks for them.

export const isMadePersonal = ({ jewellery_type }: ProductMini) => jewellery_type === 'personalised';

/** A guess for when the extras can't be had: such a piece waits for them, and all others stay on sale. */
export const speaksOfPhoto = ({ title, handle, product_type, tags }: ProductMini) => /photo/i.test([title, handle, product_type, tags].join());

/** No summary tells of the photo for sure; only the page's extras do. */
export const needsPhoto = (product: ProductMini): Promise<boolean> =>
  ProductApi.getProductInfo(product.id, product.price).then(
    ({ data: { data: extras } }) => (extras ? extras.photo_booth_active === true : speaksOfPhoto(product)),
    () => speaksOfPhoto(product),
  );

export const onItsOwnPage = ({ title = 'This piece' }: ProductMini, what: 'name' | 'photo') =>
  `${title} is made with your ${what}. Please add it from its own page.`;

/** Why a piece can't be added just as it is; nothing for a plain one. */
export async function whyNotPlain(product: ProductMini): Promise<string | undefined> {
  if (product.isPersonalised || isMadePersonal(product)) return onItsOwnPage(product, 'name');
  return (await needsPhoto(product)) ? onItsOwnPage(product, 'photo') : undefined;
}
