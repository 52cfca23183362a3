import { ProductApi } from '@/api/products';
import type { Id, ProductImage, ProductMini } from '@/records';

type DetailPicture = { src?: string | null };

/** The pictures of a cart line: the product's main one, then the others from its details. */
export function setImages(pictures: unknown, start: ProductImage[]): ProductImage[] {
  if (!Array.isArray(pictures) || pictures.length === 0) return start;
  const main = start[0]?.image;
  const others = (pictures as DetailPicture[])
    .filter((picture) => picture?.src !== main)
    .map((picture) => ({ image: picture?.src, viewType: 'image' }));
  return [...start, ...others].filter((entry): entry is ProductImage => typeof entry.image === 'string' && entry.image !== '');
}

export type PriceRange = { min: number | null; max: number | null };

const asKey = (type: string) => type.toLowerCase().replaceAll(' ', '');

/** Not in use. Whether one of the values is among a product's tags. */
export function findTagFilterIndex(values: string[], tags: ProductMini['tags']): boolean {
  if (!tags) return false;
  return values.some((value) => tags.includes(value === 'Gold' ? 'Color_Gold' : value));
}

/** Not in use. The products of the chosen types, colours, stones and prices. An empty choice matches all products. */
export function filterProducts(
  products: ProductMini[],
  types: string[],
  colours: string[],
  stones: string[],
  { min, max }: PriceRange,
): ProductMini[] {
  const wanted = types.map(asKey);
  return products.filter(
    ({ product_type, tags, price }) =>
      (wanted.length === 0 || (!!product_type && wanted.includes(asKey(product_type)))) &&
      (colours.length === 0 || findTagFilterIndex(colours, tags)) &&
      (stones.length === 0 || findTagFilterIndex(stones, tags)) &&
      (min === null || max === null || (min <= Number(price) && Number(price) <= max)),
  );
}

function compare(a: unknown, b: unknown): number {
  if ((a as number) > (b as number)) return 1;
  return (b as number) > (a as number) ? -1 : 0;
}

/** Not in use. Sorts the given list in place and returns it. Pass a copy if the list is in use. */
export function sortingProducts(products: ProductMini[], field: string, order: string): ProductMini[] {
  products.sort((a, b) => compare(a[field], b[field]));
  return order === 'desc' ? products.reverse() : products;
}

export type FilterOption = { id: number; title: string; isSelected: boolean };

/** Not in use. */
export const capitalizeFirstLetter = (text: string): string => (text ? text[0].toUpperCase() + text.slice(1) : text);

const options = (titles: string): FilterOption[] =>
  titles
    .split(',')
    .filter(Boolean)
    .map((title, index) => ({ id: index + 1, title: capitalizeFirstLetter(title.replace(/\s+/g, ' ').trim()), isSelected: false }));

/** Not in use. Turns a collection's comma-separated filter texts into lists of options. */
export const setFiltersDataNew = (types: string, stones: string, colours: string) => ({
  productType: options(types),
  stoneType: options(stones),
  colorType: options(colours),
});

const SHARES_FOR_REWARD = 5;

/** How many products the shopper has shared; 0 if the request fails. */
export async function getProductListFromStorage(): Promise<number> {
  try {
    const { data: answer } = await ProductApi.getSharedProductCount();
    return answer.data || 0;
  } catch {
    return 0;
  }
}

/** Records a share. Returns whether the shopper has now shared enough products for a reward. */
export async function addProductToStorage(productId: Id): Promise<boolean> {
  try {
    const { data: answer } = await ProductApi.addShareProduct({ product_id: productId });
    return answer.success === true && (await getProductListFromStorage()) >= SHARES_FOR_REWARD;
  } catch {
    return false;
  }
}
