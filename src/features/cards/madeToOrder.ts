const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];
const SUFFIXES: Record<number, string> = { 1: 'st', 21: 'st', 31: 'st', 2: 'nd', 22: 'nd', 3: 'rd', 23: 'rd' };
const USUAL_DAYS = 28;

/** Writes a date like "22nd Feb". */
export function formatDateWithSuffix(date: Date): string {
  const day = date.getDate();
  return `${day}${SUFFIXES[day] ?? 'th'} ${MONTHS[date.getMonth()]}`;
}

/** When a piece that is ordered now will be delivered. `days` is how long the shop says it takes, if it does. */
export function deliveryDate(now: Date, days: unknown): string {
  const date = new Date(now);
  date.setDate(date.getDate() + (Number(days) || USUAL_DAYS));
  return formatDateWithSuffix(date);
}

export type MtoOption = { title: string; value: unknown };

/** The options as a list, in the server's order. A ring's size, if the shopper has chosen one, replaces the usual one. */
export const convertObjectToArray = (options: unknown, size?: string): MtoOption[] =>
  options && typeof options === 'object'
    ? Object.entries(options).map(([title, value]) => ({ title, value: (title.includes('Select Ring Size') && size) || value }))
    : [];
