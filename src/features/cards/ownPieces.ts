import { ProductApi } from '@/api/products';
import type { ProductMini } from '@/store/models';

// A piece that carries the shopper's names or photo can be sold only by its own page, which asks for them.

export const isMadePersonal = ({ jewellery_type }: ProductMini) => jewellery_type === 'personalised';

/** No summary tells of the photo; only the page's extras do. Without their answer the piece is a plain one. */
export const needsPhoto = ({ id, price }: ProductMini): Promise<boolean> =>
  ProductApi.getProductInfo(id, price).then(
    ({ data: answer }) => answer.data?.photo_booth_active === true,
    () => false,
  );

export const onItsOwnPage = ({ title = 'This piece' }: ProductMini, what: 'name' | 'photo') =>
  `${title} is made with your ${what}. Please add it from its own page.`;

/** Why a piece can't be added just as it is; nothing for a plain one. */
export async function whyNotPlain(product: ProductMini): Promise<string | undefined> {
  if (product.isPersonalised || isMadePersonal(product)) return onItsOwnPage(product, 'name');
  return (await needsPhoto(product)) ? onItsOwnPage(product, 'photo') : undefined;
}
