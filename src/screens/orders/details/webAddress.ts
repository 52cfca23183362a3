/** The address when it is a web page's: one of another kind could run as the app. */
export const webAddress = (address: unknown): string => (typeof address === 'string' && /^https?:\/\//i.test(address) ? address : '');
