/** The most characters that a field holds of its own text. */
export const MOST_KEPT = 100;
const REFUSED = /[^A-Za-z0-9 \r\n!@#$%^*_|.,]+/g;

export const stripEmojis = (text: string) => text.replace(REFUSED, '');

export const fitsLines = (text: string, maxLines?: number) => text.split('\n').length <= (maxLines || 1);

/** What a field that holds its own text keeps, and so what its screen is told. */
export const keptText = (text: string) => text.slice(0, MOST_KEPT);
