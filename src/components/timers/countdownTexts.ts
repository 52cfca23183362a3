const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** A number, rounded down, with at least two digits. */
export const digits = (count: number) => String(Math.floor(count)).padStart(2, '0');

/** The text of a countdown with this many milliseconds left; null if it is over, or if its end isn't a valid time. */
export type CountdownText = (remaining: number) => string | null;

/** Minutes and seconds, as 04:09. */
export const clockText: CountdownText = (remaining) =>
  remaining >= 0 ? `${digits(remaining / MINUTE)}:${digits((remaining % MINUTE) / SECOND)}` : null;

/** The two largest units: "01d 02h ", "02h 03m", "03m 04s". */
export const offerText: CountdownText = (remaining) => {
  if (!(remaining > 0)) return null;
  const hasDays = remaining >= DAY;
  const hasHours = remaining % DAY >= HOUR;
  return [
    hasDays && `${digits(remaining / DAY)}d `,
    hasHours && `${digits((remaining % DAY) / HOUR)}h `,
    !hasDays && `${digits((remaining % HOUR) / MINUTE)}m`,
    !hasHours && ` ${digits((remaining % MINUTE) / SECOND)}s`,
  ]
    .filter(Boolean)
    .join('');
};

/** All three units, as "05h 11m 59s". */
export const fullText: CountdownText = (remaining) =>
  remaining >= 0 ? `${digits(remaining / HOUR)}h ${digits((remaining % HOUR) / MINUTE)}m ${digits((remaining % MINUTE) / SECOND)}s` : null;
