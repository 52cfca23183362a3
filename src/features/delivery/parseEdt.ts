export type NearbyStore = { href: string; name: string };

export type DeliveryEstimate = {
  /** The first sentence. If the message has no time limit for ordering, everything it says about the delivery. */
  sentence: string;
  /** The day of arrival, as "Mon, 5 Jun". */
  date?: string;
  /** Orders until this time are delivered on that day. */
  orderWithinTime?: number;
  nearbyStores: NearbyStore[];
};

const ANCHOR = /<a\s+(?:[^>]*?\s+)?href="([^"]*)"[^>]*>(.*?)<\/a>/gi;

/** Only https links are accepted, as a tap opens them. */
const parseStringToObjects = (message: string): NearbyStore[] =>
  [...message.matchAll(ANCHOR)].map(([, href, name]) => ({ href: href.trim(), name })).filter(({ href }) => /^https:\/\/\S/i.test(href));

function convertToShortDayAndMonth(date: string) {
  const [, weekday, day, month] = /(\w+), (\d{1,2})[a-z]{2} (\w+)/i.exec(date) ?? [];
  return weekday ? `${weekday.slice(0, 3)}, ${day} ${month.slice(0, 3)}` : date;
}

function parseDeliveryString(part: string, now: number): Omit<DeliveryEstimate, 'nearbyStores'> {
  const [first, second = ''] = part.split('. ');
  const left = /(\d+) hours (\d+) minutes/.exec(second);
  if (!left) return { sentence: part };
  const date = /by (.+)$/.exec(first)?.[1];
  return { sentence: first, date: date && convertToShortDayAndMonth(date), orderWithinTime: now + (Number(left[1]) * 60 + Number(left[2])) * 60_000 };
}

/** Reads "Free Delivery by Monday, 5th June. Order within 5 hours 12 minutes. or Buy today at <a href="…">Saket</a>". */
export function parseEdt(message: string, now: number): DeliveryEstimate {
  const [delivery] = message.split('or Buy today at');
  return { ...parseDeliveryString(delivery, now), nearbyStores: parseStringToObjects(message) };
}
