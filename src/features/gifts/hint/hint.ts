import { accepted } from '@/api/answers';
import { HomeApi } from '@/api/home';
import { fetchToken } from '@/api/identity';
import { ProductApi } from '@/api/products';
import { askVariants, variantOf } from '@/features/cards/stockLevels';
import { store } from '@/store';
import type { Id, ProductMini } from '@/records';

/** `dateTime` is the day as DD-MM-YYYY. */
export type Recipient = { name: string; partnerName: string; phoneNumber: string; dateTime: string };

/** The keys of what is missing or wrong, in the form's order. */
export function validateForm({ name, partnerName, phoneNumber, dateTime }: Recipient): (keyof Recipient)[] {
  const passes = {
    name: name.trim().length >= 3,
    partnerName: partnerName.trim().length >= 3,
    phoneNumber: /^\d{10}$/.test(phoneNumber.trim()),
    dateTime: !!dateTime.trim(),
  };
  return (Object.keys(passes) as (keyof Recipient)[]).filter((key) => !passes[key]);
}

/** The backend is told 18:00 UTC of the day, whatever the device's time zone. */
export function convertStrToDate(day: string): number {
  const [date, month, year] = day.split('-').map(Number);
  return Date.UTC(year, month - 1, date, 18);
}

export const scheduleHint = ({ name, partnerName, phoneNumber, dateTime }: Recipient, products: ProductMini[]) =>
  accepted(
    HomeApi.scheduleWishlistShare({
      name,
      partner_name: partnerName,
      phone: phoneNumber,
      product_ids: products.map(({ id }) => id),
      schedule_time: convertStrToDate(dateTime),
    }),
  );

/** Only the shop's "no" counts as sold out. */
const isInStock = ({ id, type }: ProductMini, variant: Id) =>
  ProductApi.checkStock({ id, variant_id: variant, quantity: 1, ...(type !== undefined && type !== null && { onlyStock: 'yes' }) }).then(
    ({ data }) => data.success !== false,
    () => true,
  );

/** The wishes that a hint can name: those in stock, and none for a guest. Without any, the hint is not offered. Never rejects. */
export async function wishesToHint(): Promise<ProductMini[]> {
  if (!(await fetchToken())) return [];
  const wishes = store.getState().cart.wishlistItems;
  const found = await askVariants(wishes.filter((wish) => !variantOf(wish))).catch(() => null);
  if (!found) return [];
  const inStock: ProductMini[] = [];
  // One at a time: nobody waits for this, and the home page is loading beside it.
  for (const wish of wishes) {
    const variant = variantOf(wish) ?? found.find(({ product }) => product === wish)?.variant;
    if (!variant || (await isInStock(wish, variant))) inStock.push(wish);
  }
  return inStock;
}
