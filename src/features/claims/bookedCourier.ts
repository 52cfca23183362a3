/**
 * A warranty claim first books a courier and is then filed. The booking is stored until the claim is filed, so that another attempt
 * doesn't book a second courier.
 */
import { warrantyPickupKey } from '@/config/storageKeys';
import type { Id, UserAddress } from '@/records';
import { pincodeOf } from '../addresses/addressHelpers';
import type { Claim } from './claim';
import { save, load } from './unfiled';

export type Booking = {
  awb?: string;
  shiprocket_id?: Id;
  at: number;
  /** The claim was sent, and it is unknown whether the shop has filed it. */
  mayBeFiled?: boolean;
  wasRefused?: boolean;
};

/** The bookings of one order, by `parcelOf`. */
type Bookings = Partial<Record<string, Booking>>;

/** A courier comes within four days, so an older booking is no longer valid. */
const PICKUP_MS = 4 * 24 * 60 * 60 * 1000;

const addressKeyOf = (address?: UserAddress | null) => address && (address.id ?? [address.address1, pincodeOf(address)]);

const parcelOf = ({ lines, pickup, delivery }: Claim) =>
  JSON.stringify([lines.map(({ order_item_id }) => order_item_id), addressKeyOf(pickup), addressKeyOf(delivery)]);

export async function bookingFor(claim: Claim): Promise<Booking | undefined> {
  const booking = (await load<Bookings>(warrantyPickupKey(claim.order.id)))?.[parcelOf(claim)];
  return booking && Date.now() - booking.at < PICKUP_MS ? booking : undefined;
}

/** After a second refusal the booking is dropped, as the shop may not accept it. The next attempt books a new courier. */
export const afterRefusal = (booking: Booking): Booking | undefined => (booking.wasRefused ? undefined : { ...booking, wasRefused: true });

/** Without a `booking`, deletes the stored one. */
export async function keepBooking(claim: Claim, booking?: Booking): Promise<void> {
  const key = warrantyPickupKey(claim.order.id);
  const bookings = { ...(await load<Bookings>(key)), [parcelOf(claim)]: booking };
  await save(key, Object.values(bookings).some(Boolean) ? bookings : null);
}
