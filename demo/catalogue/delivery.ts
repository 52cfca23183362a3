import { ordinal } from '../wording';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
/** The workshop works by Indian time and packs what is ordered before five in the afternoon the same day. */
const INDIA = 5.5 * HOUR;
const LAST_ORDER = 17 * HOUR;

/** As the app says it, wherever the piece goes. */
export const MADE_TO_ORDER_DAYS = 28;

const isLate = (now: number) => (now + INDIA) % DAY >= LAST_ORDER;

/** Days until a piece that is ordered now arrives where a parcel takes `daysToShopper`. Page, card, cart and order all go by this. */
export const arrivalDays = ({ deliveryDays }: { deliveryDays: number }, daysToShopper: number, now = Date.now()) =>
  daysToShopper + deliveryDays - 1 + (isLate(now) ? 1 : 0);

type NearbyStore = { name: string; link: string };

/** "Free Delivery by Monday, 5th June. Order within 5 hours 12 minutes. or Buy today at <a href="https://...">Indiranagar</a>" */
export function deliverySentence(days: number, nearby: NearbyStore[], now: number): string {
  const local = now + INDIA;
  const timeOfDay = local % DAY;
  const minutesLeft = Math.floor((LAST_ORDER + (isLate(now) ? DAY : 0) - timeOfDay) / 60_000);
  const arrival = new Date(local + days * DAY);
  const name = (options: Intl.DateTimeFormatOptions) => arrival.toLocaleDateString('en-GB', { ...options, timeZone: 'UTC' });
  const date = `${name({ weekday: 'long' })}, ${ordinal(arrival.getUTCDate())} ${name({ month: 'long' })}`;
  const stores = nearby.map(({ name: store, link }) => `<a href="${link}">${store}</a>`).join(', ');
  return `Free Delivery by ${date}. Order within ${Math.floor(minutesLeft / 60)} hours ${minutesLeft % 60} minutes. ${stores && `or Buy today at ${stores}`}`.trim();
}
