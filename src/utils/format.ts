import { scriptUpdates } from '@/platform/vendors/scriptUpdates';

export { getFormatedText } from './richText';

/** Milliseconds since 1970 as a number or as digits in a text, a date, or a text that `Date` can parse. */
type TimeValue = number | string | Date | null | undefined;

const DAY_MS = 24 * 60 * 60 * 1000;
const MONTHS = ['Jan', 'Feb', 'March', 'April', 'May', 'June', 'July', 'Aug', 'Sept', 'Oct', 'Nov', 'Dec'];

const twoDigits = (part: number) => `${part}`.padStart(2, '0');
const isMissing = (value: unknown) => value === null || value === undefined || value === '';
/** NaN for a missing value, as a price that the server left out is not 0. */
const toNumber = (value: unknown) => (isMissing(value) ? NaN : Number(value));

/** Null when the value is missing or no valid time. */
function toDate(time: TimeValue): Date | null {
  if (isMissing(time)) return null;
  const date = new Date(typeof time === 'string' && /^-?\d+$/.test(time) ? Number(time) : (time as string | number | Date));
  return Number.isNaN(date.getTime()) ? null : date;
}

// Amounts and counts

/** 1234567 reads 12,34,567.00. The currency sign is the caller's. */
export function formatIndianCurrency(amount: number | string | null | undefined, showDecimals = true, decimals = 2): string {
  if (amount === null || amount === undefined || !Number.isFinite(Number(amount))) return '';
  const places = showDecimals ? (decimals === 1 ? 1 : 2) : 0;
  const [whole, fraction] = Number(amount).toFixed(places).split('.');
  const grouped = whole.replace(/\B(?=(\d{2})*\d{3}$)/g, ',');
  return fraction === undefined ? grouped : `${grouped}.${fraction}`;
}

/** A price as the shopper reads it, without paise. */
export const rupees = (price: number | string | null | undefined): string => `₹${formatIndianCurrency(price, false)}`;

export function formatReviewsCount(count: number | string | null | undefined): string | 0 {
  const reviews = toNumber(count);
  if (!reviews) return 0;
  const inUnits = (unit: number) => (reviews / unit).toFixed(reviews % unit >= unit / 10 ? 1 : 0);
  if (reviews < 1000) return `${reviews}`;
  return reviews < 1000000 ? `${inUnits(1000)}k` : `${inUnits(1000000)}L`;
}

type Review = { rating?: number | string | null; review?: string | null } | null;

/** Not in use. */
export function avgRating(reviews: Review[] | null | undefined): string | 0 {
  if (!Array.isArray(reviews)) return 0;
  if (reviews.length === 0) return '5.0';
  const sum = reviews.reduce((total, review) => total + (Math.trunc(Number(review?.rating)) || 0), 0);
  return (sum / reviews.length).toFixed(1);
}

/** Not in use. */
export const ReviewsLength = (reviews: Review[] | null | undefined): number =>
  Array.isArray(reviews) ? reviews.filter((review) => review?.review).length : 0;

export const getPercentageOf = (percent: number, value: number): number => Math.trunc((percent / 100) * value);
export const getFloatPercentageOf = (percent: number, value: number): string => ((percent / 100) * value).toFixed(1);
export const getFloatPercentageOfNew = (percent: number, value: number): number => Number(getFloatPercentageOf(percent, value));

/** The discount on the MRP in whole percent; "0" when the price is no lower, or when either is missing. */
export function getOfferPercentage(price: number | string | null | undefined, mrp: number | string | null | undefined): string {
  const [now, before] = [toNumber(price), toNumber(mrp)];
  return now < before && before > 0 ? (100 - (now / before) * 100).toFixed(0) : '0';
}

// Times and dates. Texts that are compared or stored are in UTC, those that a shopper reads in local time.

export function humanReadbleDate(time: TimeValue, short = false): string {
  const date = toDate(time);
  if (!date) return '';
  const day = `${MONTHS[date.getMonth()]} ${twoDigits(date.getDate())}`;
  return short ? day : `${day}, ${date.getFullYear()}`;
}

const localDay = (date: Date, separator: string) => [twoDigits(date.getDate()), twoDigits(date.getMonth() + 1), date.getFullYear()].join(separator);

export function humanReadbleDatePicker(time: TimeValue, separator = '-'): string {
  const date = toDate(time);
  return date ? localDay(date, separator) : '';
}

/** DD-MM-YYYY, in the device's own calendar. */
export const convertDateToStr = (date: Date): string => localDay(date, '-');

/** Not in use. */
export function humanReadbleDateHours(time: TimeValue): string {
  const date = toDate(time);
  return date ? `${localDay(date, '/')} ${date.getHours()}:${date.getMinutes()}:${date.getSeconds()}` : '';
}

export const getReadableDate = (date: unknown): string => (date instanceof Date && !Number.isNaN(date.getTime()) ? localDay(date, '/') : '');

export function getTimeAgo(time: TimeValue, now = Date.now()): string {
  const elapsed = now - (toDate(time)?.getTime() ?? now);
  if (elapsed < 0) return 'Future date';
  const minutes = Math.floor(elapsed / 60000);
  const hours = Math.floor(minutes / 60);
  const days = Math.floor(hours / 24);
  const months = Math.floor(days / 30.44);
  const years = Math.floor(months / 12);
  const units: [number, string][] = [
    [years, 'Year'],
    [months, 'Month'],
    [days, 'Day'],
    [hours, 'Hour'],
    [minutes, 'Minute'],
  ];
  const largest = units.find(([count]) => count > 0);
  if (!largest) return 'Just now';
  const [count, unit] = largest;
  return `${count} ${unit}${count === 1 ? '' : 's'} ago`;
}

/** DD-MM-YYYY as noon UTC of that day. */
export const formateDate = (day: string | null | undefined): string => (day ? `${day.split('-').reverse().join('-')}T12:00:00Z` : '');

export function convertDateStringToDate(day: string | null | undefined): Date | null {
  if (!day) return null;
  const [date, month, year] = day.split('-').map(Number);
  return new Date(year, month - 1, date);
}

/** Not in use. D:M:YYYY */
export function getDateString(time: TimeValue): string {
  const date = toDate(time);
  return date ? [date.getUTCDate(), date.getUTCMonth() + 1, date.getUTCFullYear()].join(':') : '00:00:00';
}

/** DD/MM/YY */
export const formatDate = (date: Date): string => [date.getUTCDate(), date.getUTCMonth() + 1, date.getUTCFullYear() % 100].map(twoDigits).join('/');

/** Whether the second DD/MM/YY is the day right after the first. */
export function areConsecutive(first: string, second: string): boolean {
  const midnight = (text: string) => {
    const [day, month, year] = text.split('/').map(Number);
    return Date.UTC(2000 + year, month - 1, day);
  };
  return midnight(second) - midnight(first) === DAY_MS;
}

/** Whole years from a date to now. */
export function getAge(birth: string | number | Date, now = new Date()): number {
  const date = new Date(birth);
  const months = now.getMonth() - date.getMonth();
  const beforeBirthday = months < 0 || (months === 0 && now.getDate() < date.getDate());
  return now.getFullYear() - date.getFullYear() - (beforeBirthday ? 1 : 0);
}

// Other texts

function resizedPicture(url: string | null | undefined, size: string): string {
  if (typeof url !== 'string' || !url) return '';
  const folders = url.split('/');
  const [name, ...endings] = folders.pop()!.split('.');
  return [...folders, [`${name}_${size}`, ...endings].join('.')].join('/').split('?v=')[0];
}

/** Not in use. The address of a picture's 450 by 450 copy. */
export const imageResizing = (url: string | null | undefined): string => resizedPicture(url, '450x450');
/** Not in use. */
export const imageResizing1000 = (url: string | null | undefined): string => resizedPicture(url, '1000x1000');

/** Not in use. */
export const capitalizeFirstLetter = (text: string | null | undefined): string =>
  text && text.length > 1 ? text[0].toUpperCase() + text.slice(1) : '';

/** "rings by metal" reads "Rings By Metal". */
export const capitalizeWords = (text: string): string => text.replace(/(^|\s)\S/g, (start) => start.toUpperCase());

/** The app's version, followed by the revision of the running script update. */
export async function getAppVersion(): Promise<string> {
  const [{ appVersion }, update] = await Promise.all([scriptUpdates.getConfiguration(), scriptUpdates.getUpdateMetadata()]);
  return `v${appVersion}${update ? ` rev.${update.label.slice(1)}` : ''}`;
}

export const getVersionName = async (): Promise<string> => (await scriptUpdates.getConfiguration()).appVersion;
