import { entry } from '../lookup';
import { arrivalDays } from './delivery';
import { ratingSummary } from './reviews';
import type { Product } from './types';
import { stockOf } from './index';

/** The attributes that a listing offers as filters, under the names that the app shows and sends back. */
export const ATTRIBUTES = {
  metal: (product: Product) => [product.metal],
  color: (product: Product) => [product.colour],
  stone: (product: Product) => [product.stone],
  style: (product: Product) => [product.style],
  occasion: (product: Product) => product.occasions,
  gender: (product: Product) => [product.gender],
} satisfies Record<string, (product: Product) => string[]>;

/** Requests may also filter by these, though no listing offers them. */
const FILTERABLE = {
  ...ATTRIBUTES,
  product_type: ({ productType }: Product) => [productType],
  shop_for: ({ gender }: Product) => (gender === 'Mens' ? ['Men'] : gender === 'Womens' ? ['Women'] : ['Women', 'Men']),
};

const DELIVERY: Record<string, number> = { 'Get it by Today': 0, 'Get it by Tomorrow': 1, 'Get It In 2 days': 2 };

const PICKS: Record<string, (product: Product) => boolean> = {
  bestseller_60: ({ popularity }) => popularity > 0.78,
  popular_30: ({ popularity }) => popularity > 0.6,
  trending: ({ popularity, age }) => popularity > 0.45 && age < 365,
  fast_selling: (product) => product.popularity > 0.5 && stockOf(product.variants[0].id) < 30,
  price_drop: ({ onOffer }) => onOffer,
};

/** Days until a piece reaches the shopper. Undefined if it is out of stock or her place unknown. */
export const daysFromShelf = (product: Product, daysToShopper: number | undefined) =>
  daysToShopper === undefined || !stockOf(product.variants[0].id) ? undefined : arrivalDays(product, daysToShopper);

/** The price on the card, by which listings are filtered and sorted. */
const price = ({ variants: [{ price, app_price }] }: Product) => app_price || price;

const listOf = (value: unknown): string[] => (Array.isArray(value) ? value.map(String) : typeof value === 'string' && value ? value.split(',') : []);
const bound = (value: unknown, otherwise: number) =>
  value === undefined || value === null || value === '' || Number.isNaN(Number(value)) ? otherwise : Number(value);

/** Keeps the pieces that meet every group of a filter; within a group one value is enough. Unknown keys filter nothing. */
export function filterProducts(products: Product[], filter: Record<string, unknown>, daysToShopper?: number): Product[] {
  const [low, high] = [bound(filter.min_price, 0), bound(filter.max_price, Infinity)];
  const groups = Object.entries(FILTERABLE).flatMap(([key, read]) => {
    const wanted = new Set(listOf(filter[key]));
    return wanted.size ? [(product: Product) => read(product).some((value) => wanted.has(value))] : [];
  });
  const picks = listOf(filter.custom).flatMap((name) => entry(PICKS, name) ?? []);
  const within = listOf(filter.delivery).flatMap((text) => entry(DELIVERY, text) ?? []);
  return products.filter((product) => {
    if (price(product) < low || price(product) > high) return false;
    if (!groups.every((passes) => passes(product))) return false;
    if (picks.length && !picks.some((passes) => passes(product))) return false;
    return !within.length || (daysFromShelf(product, daysToShopper) ?? Infinity) <= Math.max(...within);
  });
}

const discount = ({ variants: [{ price, compare_at_price }] }: Product) => 1 - price / compare_at_price;
/** The rating, weighted so that a single five-star review doesn't outrank a hundred good ones. */
const standing = (product: Product) => {
  const { avg_review, review_count } = ratingSummary(product);
  return (avg_review * review_count + 4 * 12) / (review_count + 12);
};

const ORDERS: Record<string, (a: Product, b: Product) => number> = {
  latest: (a, b) => a.age - b.age,
  bestsellers: (a, b) => b.popularity - a.popularity,
  price: (a, b) => price(a) - price(b),
  price_desc: (a, b) => price(b) - price(a),
  'price desc': (a, b) => price(b) - price(a),
  discount: (a, b) => discount(b) - discount(a),
  top_rated: (a, b) => standing(b) - standing(a),
};

/** An unknown order leaves the products in the collection's own. */
export const sortProducts = (products: Product[], order: unknown) => {
  const compare = entry(ORDERS, order);
  return compare ? [...products].sort(compare) : products;
};

/** How many pieces have each value, most frequent first. */
export function countValues(products: Product[], read: (product: Product) => string[]): { value: string; count: number }[] {
  const counts = new Map<string, number>();
  for (const product of products) for (const value of read(product)) if (value) counts.set(value, (counts.get(value) ?? 0) + 1);
  return [...counts].map(([value, count]) => ({ value, count })).sort((a, b) => b.count - a.count || a.value.localeCompare(b.value));
}

export const priceRange = (products: Product[]): [low: number, high: number] =>
  products.reduce<[number, number]>(
    ([low, high], product) => [Math.min(low, price(product)), Math.max(high, price(product))],
    [products.length ? Infinity : 0, 0],
  );

/** The filters that a listing offers. Groups in which all pieces are the same are left out. */
export function filterOptions(products: Product[], daysToShopper?: number): { key: string; value: string[] | number }[] {
  const [low, high] = priceRange(products);
  const groups = Object.entries(ATTRIBUTES)
    .map(([key, read]) => ({ key, value: countValues(products, read).map(({ value }) => value) }))
    .filter(({ value }) => value.length > 1);
  const delivery = Object.keys(DELIVERY).filter((text) => filterProducts(products, { delivery: [text] }, daysToShopper).length);
  return [
    ...groups,
    ...(delivery.length ? [{ key: 'delivery', value: delivery }] : []),
    { key: 'min_price', value: low },
    { key: 'max_price', value: high },
  ];
}
