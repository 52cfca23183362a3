import { ordinal } from '../wording';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
/** How far India's time is ahead of UTC. Orders before five in the afternoon there are packed the same day. */
const INDIA = 5.5 * HOUR;
const LAST_ORDER = 17 * HOUR;

/** The app states the same number, wherever the piece is sent. */
export const MADE_TO_ORDER_DAYS = 28;

const isLate = (now: number) => (now + INDIA) % DAY >= LAST_ORDER;

/** Days until a piece arrives if it is ordered now and the parcel takes `daysToShopper`. Page, card, cart and order all use it. */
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
