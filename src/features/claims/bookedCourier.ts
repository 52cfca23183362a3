/** The courier that is booked for a warranty claim not yet filed. The device keeps it, so that no later try books a second. */
import { warrantyPickupKey } from '@/config/storageKeys';
import type { Id, UserAddress } from '@/records';
import { pincodeOf } from '../addresses/addressHelpers';
import type { Claim } from './claim';
import { keep, keptUnder } from './unfiled';

export type Booking = {
  awb?: string;
  shiprocket_id?: Id;
  at: number;
  /** The claim was sent and no answer told what became of it. */
  mayBeFiled?: boolean;
  wasRefused?: boolean;
};

/** An order's bookings, by parcel. */
type Bookings = Partial<Record<string, Booking>>;

/** A pickup takes no longer, so an older booking brings no courier. */
const PICKUP_MS = 4 * 24 * 60 * 60 * 1000;

const placeOf = (address?: UserAddress | null) => address && (address.id ?? [address.address1, pincodeOf(address)]);

const parcelOf = ({ lines, pickup, delivery }: Claim) => JSON.stringify([lines.map(({ order_item_id }) => order_item_id), placeOf(pickup), placeOf(delivery)]);

export async function bookingFor(claim: Claim): Promise<Booking | undefined> {
  const booking = (await keptUnder<Bookings>(warrantyPickupKey(claim.order.id)))?.[parcelOf(claim)];
  return booking && Date.now() - booking.at < PICKUP_MS ? booking : undefined;
}

/** One refusal may pass. After a second the shop won't have this booking, and the next try books anew. */
export const afterRefusal = (booking: Booking): Booking | undefined => (booking.wasRefused ? undefined : { ...booking, wasRefused: true });

/** Without a booking, the parcel's is forgotten. */
export async function keepBooking(claim: Claim, booking?: Booking): Promise<void> {
  const key = warrantyPickupKey(claim.order.id);
  const bookings = { ...(await keptUnder<Bookings>(key)), [parcelOf(claim)]: booking };
  await keep(key, Object.values(bookings).some(Boolean) ? bookings : null);
}
