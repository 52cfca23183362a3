/** How many characters a field keeps if it keeps its text itself. */
export const MOST_KEPT = 100;
const REFUSED = /[^A-Za-z0-9 \r\n!@#$%^*_|.,]+/g;

export const stripEmojis = (text: string) => text.replace(REFUSED, '');

export const fitsLines = (text: string, maxLines?: number) => text.split('\n').length <= (maxLines || 1);

/** The text that such a field keeps and reports. */
export const keptText = (text: string) => text.slice(0, MOST_KEPT);
