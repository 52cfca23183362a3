/** Only http(s) addresses, else an empty text: a "javascript:" address would run with the app's rights. */
export const webAddress = (address: unknown): string => (typeof address === 'string' && /^https?:\/\//i.test(address) ? address : '');
