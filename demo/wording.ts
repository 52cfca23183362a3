/** 1499 reads "₹1,499". */
export const rupees = (amount: number) => `₹${amount.toLocaleString('en-IN')}`;

/** "1st", "12th", "23rd". */
export function ordinal(count: number): string {
  // The last two digits come first because 11, 12 and 13 take "th" in every hundred: 112 leaves 12
  // and reads "112th", while 122 leaves 22, then 2, and reads "122nd".
  const ending = count % 100 > 10 && count % 100 < 14 ? 'th' : (({ 1: 'st', 2: 'nd', 3: 'rd' } as Record<number, string>)[count % 10] ?? 'th');
  return `${count}${ending}`;
}

/** A text as HTML. */
export const escaped = (text: string | number) => String(text).replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
