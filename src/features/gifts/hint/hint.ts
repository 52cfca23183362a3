import { accepted } from '@/api/answers';
import { HomeApi } from '@/api/home';
import { fetchToken } from '@/api/identity';
import { ProductApi } from '@/api/products';
import type { Errors } from '@/components/forms';
import { fetchVariants, variantOf } from '@/features/cards/stockLevels';
import type { Id, ProductMini } from '@/records';
import { store } from '@/store';
import { isPhoneNumber } from '@/utils/checks';

/** `dateTime` is the day as DD-MM-YYYY. */
export type Recipient = { name: string; partnerName: string; phoneNumber: string; dateTime: string };

export const validateForm = ({ name, partnerName, phoneNumber, dateTime }: Recipient): Errors<Recipient> => ({
  name: name.trim().length < 3 && 'Name must be more than 3 characters.',
  partnerName: partnerName.trim().length < 3 && 'Partner name must be more than 3 characters.',
  phoneNumber: !isPhoneNumber(phoneNumber.trim()) && 'Phone number must be 10 digits.',
  dateTime: !dateTime.trim() && 'Please select a valid date and time.',
});

/** The backend expects 18:00 UTC of the day, whatever the device's time zone. */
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

/** True unless the server says that the variant is out of stock: a failed request doesn't count. */
const isInStock = ({ id, type }: ProductMini, variant: Id) =>
  ProductApi.checkStock({ id, variant_id: variant, quantity: 1, ...(type !== undefined && type !== null && { onlyStock: 'yes' }) }).then(
    ({ data }) => data.success !== false,
    () => true,
  );

/** The wishlist products that a hint can include: those in stock, and none for a guest. If there are none, the hint isn't offered. Never rejects. */
export async function wishesToHint(): Promise<ProductMini[]> {
  if (!(await fetchToken())) return [];
  const wishes = store.getState().cart.wishlistItems;
  const found = await fetchVariants(wishes.filter((wish) => !variantOf(wish))).catch(() => null);
  if (!found) return [];
  const inStock: ProductMini[] = [];
  // One request at a time: nothing waits for the result, and the home page is loading at the same time.
  for (const wish of wishes) {
    const variant = variantOf(wish) ?? found.find(({ product }) => product === wish)?.variant;
    if (!variant || (await isInStock(wish, variant))) inStock.push(wish);
  }
  return inStock;
}
